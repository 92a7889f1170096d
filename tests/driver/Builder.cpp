/*
 * Fills a town for tests through the game's own build mode. Filler deals tiles and items from
 * shuffled decks, place() makes sure the ground is free, and placeItem() takes the item in hand,
 * buys it inside atNoCost() and lets go of it. Each attempt to place ends with cancelBuilding(),
 * so nothing stays in hand for the next one.
 */
#include "driver/Builder.h"

#include <map>
#include <random>

#include "town/ItemTraits.h"
#include "town/Prices.h"
#include "town/ShopIds.h"
#include "town/tables/CatalogueTables.h"

namespace {

constexpr int plentyOfGold = 10'000;

// Deals its cards in a random order, and starts over when all have been out.
template <class Card>
class Deck {
public:
    // The end counts as a position too: three cards offer places 0 to 3.
    void add(Card card, std::mt19937& chance) { cards_.insert(cards_.begin() + chance() % (cards_.size() + 1), card); }
    // The remainder needs at least one card, so an empty deck must not be dealt from.
    Card next() { return cards_[dealt_++ % cards_.size()]; }
    int size() const { return int(cards_.size()); }

private:
    std::vector<Card> cards_;
    size_t dealt_ = 0;
};

std::vector<Item> allItems() {
    std::vector<Item> items;
    for (int shop : allShopIds) items.push_back({BuildType::shop, shop});
    for (int facility = 0; facility < facilityCount; ++facility) items.push_back({BuildType::facility, facility});
    const auto addTab = [&](const auto& tab) {
        for (const CategoryRow& row : tab) items.push_back(row.item);
    };
    addTab(GROUND_CATEGORY);
    addTab(NATURE_CATEGORY);
    addTab(PROPERTY_CATEGORY);
    addTab(OBJECT_CATEGORY);
    return items;
}

class Filler {
public:
    explicit Filler(uint32_t seed) : chance_(seed) {
        for (int tile = 0; tile < grid_.tileCount(); ++tile) {
            if (!grid_.isDisabled(tile)) tiles_.add(tile, chance_);
        }
        for (Item item : allItems()) {
            if (!isKnownItem(item, grid_.area)) continue;
            const Build build(grid_.area, item.type, item.number, 0);
            // An item that is not flat goes into two decks, this one by size and one for the last
            // pass of fill(); flat ones go into paving_ alone.
            if (!build.isFlat()) bySize_[build.getSize()].add(item, chance_);
            (build.isFlat() ? paving_ : item.type == BuildType::shop ? shops_ : others_).add(item, chance_);
        }
    }

    void fill() {
        // One item of each size, as long as it takes no more than a quarter of the tiles: 100
        // tiles admit sizes up to 25.
        for (auto& [size, items] : bySize_) {
            if (size <= tiles_.size() / 4) placeSomewhere(items.next());
        }
        for (int i = 0; i < tiles_.size() * 2 / 19; ++i) placeSomewhere(paving_.next());
        // This many deals in a row visit each tile once, wherever the deck stands. The inner loop
        // ends only when the tile is taken, so the decks must hold something that fits on a single
        // free tile.
        for (int i = 0; i < tiles_.size(); ++i) {
            const int tile = tiles_.next();
            while (isFree(tile)) place((chance_() % 4 == 0 ? shops_ : others_).next(), tile);
        }
    }

private:
    bool isFree(int tile) const { return game_.getTouchBuild(tile, false, true) < 0; }

    bool place(Item item, int tile) {
        if (item.type == BuildType::shop && game_.isOverTile(item.number)) return false;
        const bool turned = chance_() % 2;
        // A trial hold, to learn which cells the item would cover; it is cancelled before
        // placeItem() takes the item up again.
        bool fits = holdItem(item, tile, turned);
        const Build& held = game_.placement.cursor;
        for (int cell = 0; fits && cell < held.getSize(); ++cell) fits = isFree(held.getTileNum(cell));
        game_.cancelBuilding();
        return fits && placeItem(item, tile, turned);
    }

    void placeSomewhere(Item item) {
        for (int i = 0; i < tiles_.size(); ++i) {
            if (place(item, tiles_.next())) return;
        }
    }

    GameManager& game_ = GameManager::get();
    // Reads game_, which must therefore be declared above it.
    const Grid grid_{game_.nowArea};
    std::mt19937 chance_;
    Deck<int> tiles_;
    Deck<Item> paving_, shops_, others_;
    std::map<int, Deck<Item>, std::greater<>> bySize_;  // the largest first, while there is room
};

}  // namespace

void atNoCost(const TrillionNumber& price, const std::function<void()>& purchase) {
    GameManager& game = GameManager::get();
    const Wallet before = game.wallet;
    game.wallet.money += price;
    game.wallet.gold += plentyOfGold;
    purchase();
    game.wallet = before;
    game.hud.lastMoneyChange = 0;
    game.saveMoney(0, false);
    game.addGold(0);
}

bool holdItem(Item item, int tile, bool turned) {
    GameManager& game = GameManager::get();
    game.startBuildMode(item.number, item.type);
    // Turned before it is located, so the location is tested with the item as it will stand.
    if (turned) game.setBuildingTurn();
    return !game.setBuildingLocation(tile, true);
}

bool placeItem(Item item, int tile, bool turned) {
    GameManager& game = GameManager::get();
    bool placed = holdItem(item, tile, turned) && game.canMove();
    if (placed) atNoCost(getBuildPrice(item.type, item.number), [&] { placed = game.canBuild(); });
    game.cancelBuilding();
    return placed;
}

void makeRoomFor(std::initializer_list<Item> items) {
    GameManager& game = GameManager::get();
    int tile = 0;
    for (const Item item : items) {
        do {
            game.getTouchBuild(tile, true, false);
            // Picking up and cancelling clears the tile. The tile number rises after success as
            // well: an item placed on tile 2 makes the next one start at 3.
            game.cancelBuilding();
        } while (!placeItem(item, tile++));
    }
}

void fillArea(uint32_t seed) { Filler(seed).fill(); }
