/*
 * Compares the town after each frame with the frame before, so that buildings and money change
 * only in ways the rules allow. check takes a Snapshot, holds it against the last one for
 * buildings and prices, and then tests the present alone: the saved layout, the pictures on the
 * map and the log of missing things. The last snapshot and the buildings remembered for each area
 * live in the watch, so it has to see the frames in order. expectEverythingShown stands apart and
 * counts the nodes that can be seen.
 */
#include "app/monkey/TownWatch.h"

#include <gmock/gmock.h>

#include "app/monkey/Accounts.h"
#include "driver/Finder.h"
#include "engine/core/Log.h"
#include "engine/scene/Stage.h"
#include "map/AreaMap.h"
#include "map/MainLayer.h"
#include "support/GameFixture.h"
#include "support/TownFixture.h"  // prints items
#include "town/GameManager.h"
#include "town/Layout.h"
#include "ui/UILayer.h"

using namespace engine;

struct TownWatch::Snapshot {
    int area = 0, openAreas = 0;
    Layout layout;
    std::vector<Item> owned;  // sorted; what stands or is lifted, without the paving
    int paved = 0;
    Placement placement{firstArea};
    bool removing = false;   // a finger is on the button that removes the lifted building
    bool resetting = false;  // the family tidies up after the area has been emptied
    Accounts accounts;
};

namespace {

using Snapshot = TownWatch::Snapshot;

// Both must hold for the same node: a finger rests on it, and it shows the picture for removal.
bool isRemoving() {
    return GameFixture::hud().visitFromFront([](Node& node) {
        return Stage::get().touches.isHeldBy(node) && node.describe().picture.ends_with("btn_remove.png");
    });
}

Snapshot takeSnapshot(const Snapshot* last) {
    const GameManager& game = GameManager::get();
    Snapshot now;
    now.area = game.nowArea;
    now.openAreas = game.progress.openAreaCount;
    for (const Build& build : game.builds) {
        now.layout.push_back(BuildRecord::of(build));
        // Paving is only counted, so the lists of owned items stay free of it in every comparison.
        build.isFlat() ? void(++now.paved) : now.owned.push_back(build.getItem());
    }
    now.placement = game.placement;
    // A lifted building is added back, so lifting and putting down leave the list as it was.
    if (game.placement.isMoving) now.owned.push_back(game.placement.cursor.getItem());
    // set_difference needs sorted input, and equal towns must give equal lists whatever the order
    // of building.
    std::ranges::sort(now.owned);
    now.removing = game.placement.isMoving && isRemoving();
    now.resetting = GameFixture::hud().dialogs[Container::clear].visible && !visibleNodes("UI/bg_blue.png").empty();
    now.accounts = Accounts::ofNow(last ? &last->accounts : nullptr);
    return now;
}

// Works by number, not just by kind: two shops and a tree without one shop leave one shop and the
// tree.
std::vector<Item> without(const std::vector<Item>& items, const std::vector<Item>& others) {
    std::vector<Item> rest;
    std::ranges::set_difference(items, others, std::back_inserter(rest));
    return rest;
}

// A new item was in hand, as opposed to one being moved, and the layout of the same area changed.
// A recipe changes the layout as well, so it is ruled out.
bool hasBought(const Snapshot& before, const Snapshot& after) {
    const bool hadItInHand = before.placement.buildMode && !before.placement.isMoving;
    const bool combined = after.accounts.combined > before.accounts.combined;
    return hadItInHand && !combined && before.area == after.area && before.layout != after.layout;
}

void expectNoneLostOrDoubled(const Snapshot& before, const Snapshot& after) {
    const Build& inHand = before.placement.cursor;
    const std::vector<Item> none, thatOne{inHand.getItem()};
    // Exactly one new item is expected after a purchase, and otherwise none. Bought paving does
    // not appear in this list.
    EXPECT_EQ(without(after.owned, before.owned), hasBought(before, after) && !inHand.isFlat() ? thatOne : none);
    if (after.accounts.combined > before.accounts.combined) return;  // a recipe takes buildings
    // Something may vanish only if it was the lifted building and a finger was on the removing
    // button in the frame before.
    EXPECT_THAT(without(before.owned, after.owned), testing::AnyOf(none, before.removing ? thatOne : none));
    EXPECT_GE(after.paved, before.paved);
}

void expectOnePictureEach() {
    const std::vector<Build>& builds = GameManager::get().builds;
    const Buildings& buildings = GameFixture::hud().mainLayer->map().buildings;
    for (int index = 0; index < std::ssize(builds); ++index) {
        if (builds[index].isFlat()) continue;
        const Buildings::Standing* standing = buildings.find(index);
        // ASSERT leaves the function at the first mismatch, which matters because the next line
        // uses the pointer that was tested here.
        ASSERT_TRUE(standing && standing->build.getItem() == builds[index].getItem() && standing->body->inScene());
        ASSERT_TRUE(standing->build.standsAs(builds[index]));
    }
}

}  // namespace

// Defined here because the snapshot that the watch owns is complete only in this file, and
// destroying it needs the whole type.
TownWatch::TownWatch() = default;
TownWatch::~TownWatch() = default;

void TownWatch::check() {
    // The new snapshot is taken while last_ still holds the old one, whose prices it may reuse;
    // only then do they change places. On the first call there is no old one, and the comparisons
    // are left out.
    const auto before = std::exchange(last_, std::make_unique<Snapshot>(takeSnapshot(last_.get())));
    const Snapshot& after = *last_;
    if (before) {
        expectSameBuildings(*before, after);
        expectFairPrices(before->accounts, after.accounts, hasBought(*before, after));
    }
    // What is saved must match what stands, after every frame and not just at the end.
    EXPECT_TRUE(loadLayout(after.area) == after.layout);
    expectOnePictureEach();
    EXPECT_THAT(MissingLog::get().lines, testing::IsEmpty());
}

void TownWatch::expectSameBuildings(const Snapshot& before, const Snapshot& after) {
    // Stored on each comparison, so when the area changes, the entry for the one just left holds
    // its final state.
    owned_[before.area] = before.owned;
    // Only the frame in which the tidying begins demands an empty area; the frames after it are
    // compared in the usual way.
    if (!before.resetting && after.resetting) {
        EXPECT_THAT(after.owned, testing::IsEmpty());
    } else if (before.area == after.area) {
        expectNoneLostOrDoubled(before, after);
    } else if (owned_.contains(after.area)) {
        EXPECT_EQ(after.owned, owned_[after.area]);
    }
}

void TownWatch::expectEverythingShown() const {
    const GameManager& game = GameManager::get();
    const AreaMap& map = GameFixture::hud().mainLayer->map();
    const int tiles = map.layout.grid.tileCount();
    const auto isBuilding = [&](const Ref<Node>& node) { return node->z() > tiles && node->tag >= 0; };
    // Such a node may be hidden while its building is still owned, so it counts as shown. It is
    // matched by location, which the node carries as its tag.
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
    // Paving is left out of the expected number: ten builds with three flat ones must give seven
    // nodes.
    EXPECT_EQ(shown, std::ranges::count(game.builds, false, &Build::isFlat));
}
