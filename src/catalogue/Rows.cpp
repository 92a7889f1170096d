/*
 * Works out, from the player's progress, which items the catalogue lists and in what order. Each
 * entry point gathers candidates from the tables and GameManager first and filters them last, and
 * builds its rows anew on every call. Facilities and materials that are locked drop out, but a
 * locked shop may stay in the list, so that its card can show a hint instead.
 */
#include "catalogue/Rows.h"

#include <algorithm>
#include <utility>

#include "catalogue/CategoryTicks.h"
#include "missions/NewMarks.h"
#include "missions/Recipes.h"
#include "missions/SpecialItems.h"
#include "missions/Unlocks.h"
#include "town/Catalogue.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/ShopIds.h"
#include "town/ShopLevels.h"
#include "town/ShopOrder.h"
#include "town/tables/AreaTables.h"
#include "town/tables/CatalogueTables.h"
#include "town/tables/PriceTables.h"

using namespace items;

namespace {

constexpr Item firstNature = greenLawn;

// These prizes are listed behind their relative from the material shop, once that is bought.
constexpr Item leader = redTulipRow;
constexpr ItemRange followers = yellowTulipRow.to(whiteTulipRow);

void append(Rows& rows, int type, const std::vector<int>& numbers, int base = 0) {
    for (const int number : numbers) rows.push_back({type, base + number});
}

// Up to the first locked one, each with the newer shops that belong behind it.
std::vector<int> commonShops() {
    std::vector<int> shops;
    bool lockedSeen = false;
    for (const int shop : commonShopsInOrder()) {
        // `std::exchange` runs only for a locked common shop. It returns false for the first,
        // which is still listed, and true for the second, which ends the loop. Newer shops do not
        // count as common here, so they never end it, even while locked.
        if (isCommonShop(shop) && isShopLocked(shop) && std::exchange(lockedSeen, true)) break;
        shops.push_back(shop);
    }
    return shops;
}

std::vector<int> areaShops(const GameManager& game) {
    if (game.nowArea == pearlIsland) return {};
    // In an area before pearlIsland whose AREA_ORDER is 3, the second shop comes at town level 2 *
    // 3 - 1 = 5; in one after it, at 2 * 3 - 3 = 3.
    const int secondFromLevel = 2 * AREA_ORDER[game.nowArea - 1] - (game.nowArea < pearlIsland ? 1 : 3);
    if (game.progress.townLv < secondFromLevel) return {firstAreaShop.number};
    return {firstAreaShop.number, secondAreaShop.number};
}

// What has a money price, with the later additions sorted in among them, and the gifts of the open areas.
Rows regularMaterials(const GameManager& game, int tab) {
    const int priced = int(priceList(tab).size());
    // One gift for every two town levels, rounded up: level 4 gives 2, level 5 gives 3.
    const int gifts = tab == areaGifts.type ? (game.progress.townLv + 1) / 2 : 0;
    Rows rows;
    if (tab == firstNature.type) rows.push_back(firstNature);
    // Runs one number past the last item, so that additions whose group equals priced + gifts
    // still land at the end. With 10 priced and 3 gifts, number 13 itself is not listed.
    for (Item item{tab, 0}; item.number <= priced + gifts; ++item.number) {
        for (const NewMaterial& addition : NEW_MATETIAL_DATA) {
            if (addition.item.type == tab && addition.group == item.number) rows.push_back(addition.item);
        }
        if (item != firstNature && item.number < priced + gifts) rows.push_back(item);
    }
    return rows;
}

// Guests from another type stand at the end of their set.
Rows prizeMaterials(int tab) {
    const auto setOf = [&](Item item) { return getSetNumber(item.type, item.number); };
    Rows rows;
    append(rows, tab, getSPItemNumbers(tab));
    for (const ChangedType& guest : CHANGE_TYPE) {
        if (guest.menuType != tab || !isSPMaterialGet(guest.item.type, guest.item.number)) continue;
        // Among sets 1, 2, 2, 3 a guest of set 2 goes right before the 3. This relies on the rows
        // being in ascending order of set.
        rows.insert(std::ranges::find_if(rows, [&](Item item) { return setOf(item) > setOf(guest.item); }), guest.item);
    }
    return rows;
}

// Moves only followers that stand after the leader, and keeps the order within both groups. It has
// to run once all sources are appended, or later followers would stay at the end. Without the
// leader nothing moves.
void gatherBehindLeader(Rows& rows) {
    const auto place = std::ranges::find(rows, leader);
    if (place != rows.end())
        std::stable_partition(place + 1, rows.end(), [](Item item) { return followers.contains(item); });
}

Rows ownedMaterials(const GameManager& game, int tab) {
    Rows rows = regularMaterials(game, tab);
    append(rows, tab, getUnlockedMaterials(tab), firstLockedNumber);
    std::ranges::copy(prizeMaterials(tab), std::back_inserter(rows));
    append(rows, tab, getCombinedNumbers(tab, false));
    gatherBehindLeader(rows);
    return rows;
}

bool isOnOffer(const GameManager& game, Item item, bool riverOnly) {
    return isUnlocked(item.type, item.number) && (!riverOnly || game.canBuildInRiver(item.type, item.number));
}

bool passes(const GameManager& game, Item item, const MaterialFilter& filter) {
    const int category = categoryOn(filter.ticks.tab(), item);
    if (category < 0 || !isOnOffer(game, item, filter.riverOnly)) return false;
    if (game.currentTutorial == TutorialId::materials) return true;  // no filter may hide what it asks for
    return filter.ticks.isTicked(category) && (!filter.bookmarkedOnly || isBookmarked(item.type, item.number));
}

}  // namespace

bool isShopLocked(int shop) {
    if (isNewCommonShop(shop)) return !isUnlocked(BuildType::shop, shop);
    if (!isCommonShop(shop) || shop == ramenShop.number) return false;
    // Common shops open in a chain: shop 5 stays locked while shop 4 has level 0, even if shop 5
    // itself is unlocked.
    return getShopLv(shop - 1) <= 0 || !isUnlocked(BuildType::shop, shop);
}

Rows shopRows(int category) {
    const GameManager& game = GameManager::get();
    if (game.currentTutorial == TutorialId::firstShop) return {ramenShop};
    Rows rows;
    append(rows, BuildType::shop, commonShops());
    append(rows, BuildType::shop, areaShops(game));
    append(rows, BuildType::shop, getCombinedNumbers(BuildType::shop, false));
    // Category 3 keeps sub type 2. Locked shops are filtered in the same way.
    if (category > 0) std::erase_if(rows, [&](Item shop) { return getShopSubType(shop.number) != category - 1; });
    return rows;
}

Rows facilityRows(bool riverOnly) {
    const GameManager& game = GameManager::get();
    Rows rows;
    for (Item item = policeBox; item.number < facilityCount; ++item.number) {
        if (isOnOffer(game, item, riverOnly)) rows.push_back(item);
    }
    return rows;
}

Rows materialRows(const MaterialFilter& filter) {
    const GameManager& game = GameManager::get();
    Rows rows = ownedMaterials(game, filter.ticks.tab());
    std::erase_if(rows, [&](Item item) { return !passes(game, item, filter); });
    return rows;
}
