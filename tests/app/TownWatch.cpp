/*
 * Compares the town before and after a change and fails the running test when buildings, prices,
 * save or pictures no longer agree. A snapshot is taken on either side of the change, and the pair
 * goes to checks chosen by whether the area stayed the same, was emptied or was left for another.
 * Between calls only the buildings last seen in each area and a one-time leave to remove are kept.
 * The count of shown buildings stands apart, as it holds only on an idle map.
 */
#include "app/TownWatch.h"

#include <gmock/gmock.h>

#include "driver/Finder.h"
#include "engine/core/Log.h"
#include "foundation/SaveKeys.h"
#include "foundation/SavedList.h"
#include "map/AreaMap.h"
#include "map/MainLayer.h"
#include "support/GameFixture.h"
#include "town/GameManager.h"
#include "town/Layout.h"
#include "town/ShopIds.h"
#include "ui/UILayer.h"

using namespace engine;

namespace {

struct Snapshot {
    int area = 0;
    Layout layout;
    std::vector<Item> owned;  // sorted; what stands or is lifted, without the paving
    int paved = 0;
    Placement placement{firstArea};

    TrillionNumber money, earned, priceInHand;
    int gold = 0, shopLevels = 0;
    size_t openedWithGold = 0;
    bool onTheMap = true;               // no screen of the HUD is open: those give and take by rules of their own
    std::string moneyText, earnedText;  // these outlast a change of language, which groups the digits anew
    bool resetting = false;             // the family tidies up after the area has been emptied
};

Snapshot takeSnapshot() {
    const GameManager& game = GameManager::get();
    Snapshot now;
    now.area = game.nowArea;
    for (const Build& build : game.builds) {
        now.layout.push_back(BuildRecord::of(build));
        build.isFlat() ? void(++now.paved) : now.owned.push_back(build.getItem());
    }
    now.placement = game.placement;
    const Item inHand = game.placement.cursor.getItem();
    // A lifted building is missing from the game's list until it is set down; without this, each
    // lift would look like a loss.
    if (game.placement.isMoving) now.owned.push_back(inHand);
    // set_difference in without() needs sorted input, and so does comparing two lists regardless
    // of the order of building.
    std::ranges::sort(now.owned);

    now.money = game.getMyMoney();
    now.earned = loadAmount(saveKey::totalMoney);
    if (game.placement.buildMode) now.priceInHand = game.getBuildPrice(inHand.type, inHand.number);
    now.gold = game.getMyGold();
    for (int shop : allShopIds) now.shopLevels += game.getShopLv(shop);
    now.openedWithGold = SavedList::load("gold_buy_item", 2).records.size();
    now.moneyText = now.money.toNumString();
    now.earnedText = now.earned.toNumString();
    now.resetting = GameFixture::hud().dialogs[Container::clear].visible && !visibleNodes("UI/bg_blue.png").empty();
    now.onTheMap = !GameFixture::hud().isCovered();
    return now;
}

// Counts duplicates: two trees and a bench without one tree leave a tree and a bench. Both lists
// must be sorted.
std::vector<Item> without(const std::vector<Item>& items, const std::vector<Item>& others) {
    std::vector<Item> rest;
    std::ranges::set_difference(items, others, std::back_inserter(rest));
    return rest;
}

bool hasBought(const Snapshot& before, const Snapshot& after) {
    return before.placement.buildMode && !before.placement.isMoving && before.layout != after.layout;
}

// A purchase may add exactly the item in hand, and nothing else may appear. Paving is not in the
// owned lists, so buying it must leave them equal and show in the paved count instead. Only with
// leave to remove may the item in hand vanish, and then just one of it.
void expectNoneLostOrDoubled(const Snapshot& before, const Snapshot& after, bool mayRemove) {
    const Build& inHand = before.placement.cursor;
    const std::vector<Item> none, thatOne{inHand.getItem()};
    EXPECT_EQ(without(after.owned, before.owned), hasBought(before, after) && !inHand.isFlat() ? thatOne : none);
    EXPECT_THAT(without(before.owned, after.owned), testing::AnyOf(none, mayRemove ? thatOne : none));
    EXPECT_GE(after.paved, before.paved);
}

void expectFairPrices(const Snapshot& before, const Snapshot& after) {
    // What was there, plus what came in, less what is left. With 500 in hand, total earnings going
    // from 2000 to 2030, and 430 left, 100 was spent.
    const TrillionNumber spent =
        TrillionNumber(before.moneyText) + (after.earned - TrillionNumber(before.earnedText)) - after.money;
    // Raising a shop costs an amount the snapshot does not know, so the sum goes unchecked then,
    // unless something was also bought. A journey must cost nothing.
    const bool inOneArea = before.area == after.area, levelled = inOneArea && after.shopLevels > before.shopLevels;
    if (inOneArea && hasBought(before, after)) {
        EXPECT_EQ(spent.toNumString(), before.priceInHand.toNumString());
    } else if (!levelled) {
        EXPECT_EQ(spent.toNumString(), "0");
    }
    // Gold may fall only when a shop was raised or something was opened with gold.
    if (!levelled && after.openedWithGold == before.openedWithGold) {
        EXPECT_GE(after.gold, before.gold);
    }
}

void expectOnePictureEach() {
    const std::vector<Build>& builds = GameManager::get().builds;
    const Buildings& buildings = GameFixture::hud().mainLayer->map().buildings;
    for (int index = 0; index < std::ssize(builds); ++index) {
        if (builds[index].isFlat()) continue;
        const Buildings::Standing* standing = buildings.find(index);
        // The null test comes first, and a failure returns from here, so the next line can use the
        // pointer.
        ASSERT_TRUE(standing && standing->item == builds[index].getItem() && standing->body->inScene());
        ASSERT_EQ(standing->tile, builds[index].getLocation());
    }
}

}  // namespace

void TownWatch::during(const std::function<void()>& change) {
    const Snapshot before = takeSnapshot();
    change();
    const Snapshot after = takeSnapshot();

    // The leave is used up by this change even if nothing was removed, so it cannot excuse a later
    // loss.
    const bool mayRemove = std::exchange(mayRemove_, false);
    const bool emptied = !before.resetting && after.resetting;
    // Written at every step, so on a journey it holds the area as it was just before leaving,
    // ready for the return.
    owned_[before.area] = before.owned;
    // Asked first, for an emptied area would otherwise count as a loss of everything.
    if (emptied) {
        EXPECT_THAT(after.owned, testing::IsEmpty());
    } else if (before.area == after.area) {
        expectNoneLostOrDoubled(before, after, mayRemove);
    } else if (owned_.contains(after.area)) {
        EXPECT_EQ(after.owned, owned_[after.area]);
    }
    if (before.onTheMap && after.onTheMap) expectFairPrices(before, after);
    EXPECT_TRUE(loadLayout(after.area) == after.layout);
    expectOnePictureEach();
    EXPECT_THAT(MissingLog::get().lines, testing::IsEmpty());
}

void TownWatch::expectEverythingShown() const {
    const GameManager& game = GameManager::get();
    const AreaMap& map = GameFixture::hud().mainLayer->map();
    const int tiles = map.layout.grid.tileCount();
    // The tag of a building's node is its tile, which is how the vehicles below are matched; nodes
    // at or below the tile count in z are no buildings.
    const auto isBuilding = [&](const Ref<Node>& node) { return node->z() > tiles && node->tag >= 0; };
    const auto mayBeOnTour = [&](const Ref<Node>& node) {
        constexpr int vehicles[] = {2052, 2084, 2117, 2128};
        return std::ranges::any_of(game.builds, [&](const Build& build) {
            const Item item = build.getItem();
            return build.getLocation() == node->tag && item.type == BuildType::object && isIn(item.number, vehicles);
        });
    };
    const auto isSolid = [](const Ref<Node>& node) {  // some are only an unseen stand for their parts
        return node->opacity == 255 || (node->opacity == 0 && node->childCount() > 0);
    };
    int shown = 0;
    for (const Ref<Node>& node : map.mapNode->children())
        shown += isBuilding(node) && (node->visible || mayBeOnTour(node)) && isSolid(node);
    // Compares totals only: the builds that are not paving against the nodes that passed.
    EXPECT_EQ(shown, std::ranges::count(game.builds, false, &Build::isFlat));
}
