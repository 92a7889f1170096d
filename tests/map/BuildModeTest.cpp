/*
 * Builds, moves, turns and pays for items through the buttons of build mode, and checks the tiles,
 * the money and the place offered for the next copy. The fixture starts each test on a cleared
 * area. A test chooses an item for a tile, may drag or turn it, and confirms with the decide
 * button. The game then offers another copy on a free neighbour until the money runs out or the
 * player cancels. Shops and other buildings need a pause while they rise, so scripts have to wait
 * before confirming again, while paving goes on at once.
 */
#include <gmock/gmock.h>

#include "driver/Finder.h"
#include "map/MapFixture.h"
#include "town/ItemNames.h"

using namespace engine;
using namespace items;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

const std::string decide = "btn_decision_on.png", cancel = "btn_cancel_on.png", rotate = "btn_rotation_on.png";
constexpr Item path = dirtPath, tree = roundLeafTree;

class BuildMode : public MapFixture {
protected:
    BuildMode() { clearArea(); }

    // Far above what the tests spend, so that price never ends a series of copies early.
    static void makeRich() { game().wallet.money = TrillionNumber("1000000000000000000000000"); }
};

TEST_F(BuildMode, ShopsAreBuiltCopyAfterCopyWhileTheMoneyLasts) {
    ASSERT_EQ(money(), 6000);
    const std::string buyFirstShop = "tap btn_put_shop.png; wait 0.4; tap 140 85; wait 0.4";
    tapTile(27);
    play(buyFirstShop);
    EXPECT_EQ(count("btn_put_shop.png"), 0);
    // Choosing a shop costs nothing; the price is taken when its place is confirmed.
    EXPECT_EQ(money(), 6000);

    play("tap " + decide);
    EXPECT_EQ(money(), 5000);
    // The buttons are gone while the shop rises and come back with the next copy.
    EXPECT_EQ(count(decide), 0);
    play("wait 1.1");
    // Read again because the first shop may have earned something during the wait.
    const int before = money();
    play("tap " + decide);
    EXPECT_EQ(money(), before - 2400);
    EXPECT_THAT(tilesOf(ramenShop), ElementsAre(27, 28));

    play("wait 1.2");
    // A third shop would cost 3600, more than is left, so build mode ends by itself.
    EXPECT_TRUE(layer().isHome());
    EXPECT_EQ(count(decide) + count("ground_target.png"), 0);
    EXPECT_EQ(count("shop_01_r_lv1.png"), 2);

    tapTile(10);
    play(buyFirstShop);
    // Without enough money the tap in the menu must not start placing. The menu stays open, so
    // later one tap on the shop is enough.
    EXPECT_FALSE(game().placement.buildMode);
    // Waits for the shops to earn the price, with a limit so that a town without income fails
    // instead of running forever.
    for (int second = 0; second < 600 && money() < 3600; ++second) play("wait 1");
    play("tap 140 85; wait 0.4");
    EXPECT_EQ(layer().menuMode, MenuMode::placing);
}

TEST_F(BuildMode, EachIncomeRisesOverItsShopAndIsPaidAlsoWithoutTheHeader) {
    put(ramenShop, 18);
    put(ramenShop, 21);
    const std::string gain = game().getGain(ramenShop.number, true).toNumString();
    const auto awaitIncome = [&] {
        const int before = money();
        // Goes frame by frame to stop in the very frame of payment. Both shops pay together, hence
        // twice the gain.
        for (int frame = 0; frame < 3600 && money() == before; ++frame) play("step");
        EXPECT_EQ(money(), before + 2 * std::stoi(gain));
    };

    awaitIncome();
    const Value shown = play("look \"" + gain + '"')["nodes"];
    // The list is read by position below, so its size is settled first. The shop on 21 comes
    // before the one on 18.
    ASSERT_EQ(shown.list().size(), 2u);
    EXPECT_NEAR(*shown.list()[0]["x"].number(), map().tileToPos(21).x, 10);
    EXPECT_NEAR(*shown.list()[1]["x"].number(), map().tileToPos(18).x, 10);
    EXPECT_GT(*shown.list()[1]["y"].number(), map().tileToPos(18).y);

    layer().hudShown = false;
    // Gives the labels of the first income time to fade, or they would be counted at the end.
    play("wait 1.3");
    awaitIncome();
    EXPECT_EQ(count(gain), 0);
}

TEST_F(BuildMode, ButtonsTappedTwiceOrWhileClosingChargeOnce) {
    choose(ramenShop, 27);
    // The position is noted beforehand because the button disappears after the first tap, and a
    // second tap by name would not find it.
    const Value button = play("look " + decide)["nodes"].list()[0];
    const std::string tapDecide =
        "tap " + std::to_string(*button["x"].number()) + ' ' + std::to_string(*button["y"].number());
    play(tapDecide + ';' + tapDecide);
    EXPECT_EQ(money(), 5000);

    // decide and rotate are tapped while cancel is already closing the menu, and neither may act
    // any more.
    play("wait 1.1; tap " + cancel + "; tap " + decide + "; tap " + rotate + "; wait 0.4");
    EXPECT_THAT(tilesOf(ramenShop), ElementsAre(27));
    EXPECT_TRUE(layer().isHome());
}

TEST_F(BuildMode, CancellingWhileTheBuildingRisesLeavesNoButtons) {
    choose(ramenShop, 27);
    play("tap " + decide);
    layer().cancelAllMenu();
    // Longer than the rise takes, so buttons for a next copy would have had time to appear.
    play("wait 1.5");
    EXPECT_TRUE(layer().isHome());
    EXPECT_EQ(count(decide) + count("ground_target.png"), 0);
}

TEST_F(BuildMode, TheItemIsDraggedAndTurnedAndRefusedOnATakenTile) {
    put(tree, 20);
    choose(ramenShop, 27);
    // The drag begins on a tile where the item does not stand, so it must not pull the item along.
    dragTile(40, 41);  // not by the item
    EXPECT_EQ(game().getBuildingLocation(), 27);

    dragTile(27, 20);
    // Tile 20 holds the tree, so the confirmation is refused and costs nothing.
    press(decide);
    EXPECT_EQ(money(), 6000);

    dragTile(20, 10);
    press(rotate);
    press(decide);
    EXPECT_THAT(tilesOf(ramenShop), ElementsAre(10));
    EXPECT_TRUE(game().builds.back().getTurn());
}

TEST_F(BuildMode, TheNextCopyWaitsOnAFreeNeighbour) {
    makeRich();
    struct Case {
        int tile;
        std::vector<int> taken;
        int next;
    };
    // The neighbours are tried in the order +1, -1, +8, -8 and never across the end of a row. From
    // 16 with 17 taken, 15 belongs to the row before, so the answer is 24. From 0 with 1 and 8
    // taken nothing is left, and the copy stays on 0.
    for (const auto& [tile, taken, next] :
         std::vector<Case>{{27, {28}, 26}, {15, {}, 14}, {16, {17}, 24}, {27, {28, 26, 35}, 19}, {0, {1, 8}, 0}}) {
        clearArea();
        for (int other : taken) put(ruinedShop, other);
        choose(ramenShop, tile);
        press(decide);
        EXPECT_EQ(game().getBuildingLocation(), next) << tile;
        layer().cancelAllMenu();
    }
}

TEST_F(BuildMode, PavingGoesOnWithoutAPauseAndDressesItsTiles) {
    makeRich();
    choose(path, 24);
    // No waits between the taps: each copy has to be ready for the next confirmation at once.
    play("tap " + decide + "; tap " + decide + "; tap " + decide);
    press(cancel);
    EXPECT_THAT(tilesOf(path), ElementsAre(24, 25, 26));
    EXPECT_EQ(count("mat_tile_02_r.png"), 3);
    // The three paved tiles lose their plain picture, which leaves 64 - 3.
    EXPECT_EQ(count("mat_tile_01_l.png"), 61);

    tapTile(25);
    EXPECT_EQ(layer().menuMode, MenuMode::buildMenu);
}

TEST_F(BuildMode, AHouseRisesBehindTheFenceThatStandsThere) {
    put(whitePicketFence, 18);
    choose(redBrickHouse, 18);
    press(decide);
    play("wait 1.2");
    // The fence was put first, yet the house has to take the earlier place in the list, so the
    // indices below are 0 for the house and 1 for the fence.
    ASSERT_EQ(game().builds[0].getItem(), redBrickHouse);
    const std::vector<Ref<Node>> shown = map().mapNode->children();
    // Finds the sprite's place among the map's children by comparing addresses.
    const auto placeOf = [&](int index) { return std::ranges::find(shown, &spriteOf(index), &Ref<Node>::get); };
    EXPECT_LT(placeOf(0), placeOf(1));
    EXPECT_EQ(spriteOf(0).opacity, 255);
    EXPECT_TRUE(spriteOf(0).visible);
}

TEST_F(BuildMode, PavingReplacesOtherFloorsOnlyWhereThePlayerMovesIt) {
    makeRich();
    for (const int tile : {45, 46, 47}) put(path, tile);
    choose(tulipCarpet, 44);
    // The copies start right next to the path and have to go round it, since the game chooses
    // their tiles itself.
    for (int copy = 0; copy < 5; ++copy) press(decide);
    EXPECT_THAT(tilesOf(path), ElementsAre(45, 46, 47));
    EXPECT_GT(tilesOf(tulipCarpet).size(), 3u);

    // Here the player picks the tile himself, and the path on 46 gives way.
    dragTile(game().getBuildingLocation(), 46);
    press(decide);
    EXPECT_THAT(tilesOf(path), ElementsAre(45, 47));
}

TEST_F(BuildMode, CopiesNeitherVanishInEachOtherNorCoverOtherRugs) {
    makeRich();
    game().wallet.gold = 100'000;
    for (const Item item : {whitePicketFence, longWhiteWall, redRug, roundGardenPlaza}) {
        SCOPED_TRACE(testing::PrintToString(item.number));
        clearArea();
        put(item == roundGardenPlaza ? starShowRing : blueRug, 38);
        choose(item, 36);
        // The comma keeps the wait inside the loop, so each copy has risen before the next is
        // confirmed.
        for (int copy = 0; copy < 10; ++copy) press(decide), play("wait 1.1");
        layer().cancelAllMenu();
        play("wait 0.4");

        std::vector<int> tiles;
        for (const Build& build : game().builds) {
            // A fence or a wall may stand on the blue rug, so its tiles count only against the red
            // rug.
            if (build.getItem() == blueRug && item != redRug) continue;
            for (int cell = 0; cell < build.getSize(); ++cell) tiles.push_back(build.getTileNum(cell));
        }
        EXPECT_GE(tiles.size(), 10u);
        std::ranges::sort(tiles);
        // After sorting, equal tiles lie side by side, so a single pair means that two items share
        // a tile.
        EXPECT_EQ(std::ranges::adjacent_find(tiles), tiles.end()) << testing::PrintToString(tiles);
    }
}

TEST_F(BuildMode, ACopyWithoutAFreeNeighbourWaitsToBeMovedOrTurned) {
    makeRich();
    // Tells by the number of builds whether the confirmation was accepted, whatever the buttons
    // show.
    const auto places = [&] {
        const int before = game().getBuildPileSize();
        press(decide);
        play("wait 1.1");
        return game().getBuildPileSize() > before;
    };
    const auto surround = [&](Item item) {
        clearArea();
        // These are the four neighbours of 27. The item is chosen on the free tile 20 and dragged
        // in, and its first copy fills the last gap.
        for (const int tile : {19, 26, 28, 35}) put(item, tile);
        choose(item, 20);
        dragTile(20, 27);
        EXPECT_TRUE(places());
    };
    surround(whitePicketFence);
    EXPECT_EQ(game().getBuildingLocation(), 27);
    const TrillionNumber before = game().wallet.money;
    // The copy waits on the fence that was just built. Confirming must neither build nor charge,
    // until it is turned or moved.
    EXPECT_FALSE(places());
    EXPECT_TRUE(game().wallet.money == before);
    press(rotate);
    EXPECT_TRUE(places()) << "a corner";
    layer().cancelAllMenu();
    play("wait 0.4");

    surround(whitePicketFence);
    EXPECT_FALSE(places());
    dragTile(27, 28);
    EXPECT_TRUE(places()) << "the player may do as he likes";
    layer().cancelAllMenu();
    play("wait 0.4");

    surround(pinkFlowerPatch);
    // Unlike fences, two flower patches fit on one tile, so the next copy moves on although 28 is
    // taken.
    EXPECT_EQ(game().getBuildingLocation(), 28) << "there is room for two";
    EXPECT_TRUE(places());
}

TEST_F(BuildMode, OnlyTheFirstFacilityOfAKindMakesNews) {
    makeRich();
    game().wallet.gold = 1000;
    choose(recyclingCenter, 8);
    // Cleared after choosing, so what is found below comes from the confirmation.
    game().news = {};
    play("tap " + decide);
    EXPECT_THAT(game().news.shown(), testing::Contains(9));

    play("wait 1.1");
    game().news = {};
    play("tap " + decide);
    // Shows that the second one was really built; otherwise the missing news would prove nothing.
    EXPECT_EQ(game().getBuildPileSize(), 2);
    EXPECT_THAT(game().news.shown(), testing::Not(testing::Contains(9)));
}

TEST_F(BuildMode, ItsButtonsFollowTheMapAndStayOnTheScreen) {
    const auto placeOf = [&](const std::string& name) {
        const Value node = play("look " + name)["nodes"].list()[0];
        return Vec2{*node["x"].number(), *node["y"].number()};
    };
    choose(ramenShop, 27);
    play("pinch 568 200 100 400 0.2");
    const Vec2 before = placeOf(cancel);
    play("drag 200 100 300 100 0.5");
    // The map moves by 100 and the button must go with it, give or take a little for the drag's
    // start and end.
    EXPECT_NEAR(placeOf(cancel).x - before.x, 100, 15);

    play("drag 100 100 1100 100 0.5");
    EXPECT_LT(placeOf(rotate).x, 1136 - 40);
    play("drag 100 500 100 10 0.3; drag 100 500 100 10 0.3");
    // Makes sure that the item really has left the screen at the bottom, since the next check
    // means nothing otherwise.
    ASSERT_LT(map().cursor.aboveItem().y, 0);
    EXPECT_GT(placeOf(cancel).y, 40);
    press(cancel);
    EXPECT_THAT(game().builds, IsEmpty());
    EXPECT_TRUE(layer().isHome());
}

TEST_F(BuildMode, ItsButtonsStandClearOfTheItemOnBothSetsOfSheets) {
    for (const char* options : {"", "--device memory=1024"}) {
        for (const Item item : {ramenShop, pinkFlowerPatch, yellowFlowerPatch}) {
            enterTown(options);
            clearArea();
            choose(item, 27);
            // The button's lower edge may not lie below the item's upper edge, apart from one unit
            // of rounding.
            const float foot = visibleNodes(cancel).at(0)->worldBounds().y;
            EXPECT_GT(foot, map().cursor.item().worldBounds().top() - 1) << item.number << options;
        }
    }
}

TEST_F(BuildMode, ALikeItemMakesRoomWhileTheNewOneIsOverItsTile) {
    makeRich();
    constexpr Item bush = yellowFlowerPatch;
    put(bush, 28);
    const Vec2 centre = map().layout.centre(28);
    choose(bush, 27);
    // With the new one still on 27, the planted bush has the place of a single item. It shifts to
    // (0, -10) while they share the tile and returns when the other leaves.
    EXPECT_EQ(spriteOf(0).position, centre + Vec2(-40, -30));
    dragTile(27, 28);
    EXPECT_EQ(spriteOf(0).position, centre + Vec2(0, -10));
    EXPECT_EQ(map().cursor.item().position, centre + Vec2(-95, -55));
    dragTile(28, 27);
    EXPECT_EQ(spriteOf(0).position, centre + Vec2(-40, -30));
}

// The finger went on to the last column, where the two tiles of the store do not fit.
TEST_F(BuildMode, TheNextCopyStandsBesideTheLastAlsoAfterADragPastTheEdge) {
    clearArea();
    game().wallet.money = TrillionNumber("1000000000000000000000000");
    choose(sportsStore, 35);
    dragTile(35, 39);
    // 39 is the last column, so the store stops at 38 and covers 38 and 39.
    ASSERT_EQ(game().getBuildingLocation(), 38);
    press("btn_decision_on.png");
    // To the right there is no room, and 37 would overlap tile 38. The nearest place for two tiles
    // in that row is therefore 36 and 37.
    EXPECT_EQ(game().getBuildingLocation(), 36);
    EXPECT_TRUE(game().canMove());
}

}  // namespace
