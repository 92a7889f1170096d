/*
 * Checks what lifting, moving, removing and loading do to the list of items in an area, above all
 * to its order. A test builds with place, lifts with getTouchBuild, then puts the item down with
 * canBuild or drops it with cancelBuilding, and compares the result with an expected list. Loading
 * must give the same list as building did, so several tests save a list in another order and
 * reload the stage to see it sorted.
 */
#include <gmock/gmock.h>

#include <random>

#include "support/TownFixture.h"
#include "town/BuildsByIndex.h"
#include "town/ItemNames.h"
#include "town/ItemTable.h"
#include "town/Layout.h"
#include "town/ShopExtras.h"

using namespace BuildType;
using namespace items;
using testing::ElementsAre;

namespace {

class MovingTest : public TownFixture {
protected:
    MovingTest() { startInEmpty(4); }

    static Layout standing() {
        // Keeps the order of the game's list, so comparing two of these also finds an item that
        // returned at the wrong position.
        Layout layout;
        for (const Build& build : game().builds) layout.push_back(BuildRecord::of(build));
        return layout;
    }
};

TEST_F(MovingTest, ATapFindsTheTopmostItem) {
    place(meadowGround, 9);
    // The result is an index into the list of items. Ground counts only when the third argument is
    // true, so bare ground gives -1 first and then 0.
    EXPECT_EQ(game().getTouchBuild(9, false, false), -1);
    EXPECT_EQ(game().getTouchBuild(9, false, true), 0);
    place(roundLeafTree, 9);
    ASSERT_TRUE(place(redRug, 9));  // later, but on a lower layer
    EXPECT_EQ(game().getTouchBuild(9, false, false), 1);
}

// A house with snow on it and a fence before that, among others.
TEST_F(MovingTest, ALiftedItemIsNeverLostNorBuriesWhatLayOnIt) {
    // The river is turned and has its light set before it is built, so the comparisons cover both
    // of these as well as the tile.
    const BuildRecord darkRiver{straightRiver, 9, true, false};
    hold(darkRiver.item, 9, true);
    setBuildLight(-1);
    // canBuild does more than ask: it puts the held item down if it fits. cancelBuilding then only
    // ends the building mode.
    game().canBuild();
    game().cancelBuilding();
    place(redBrickHouse, 18);
    place(snowCover, 26);
    place(whitePicketFence, 18);
    place(parkSnackShop, 36);
    place(redPennantString, 45);
    const Layout before = standing();
    ASSERT_EQ(before.size(), 6u);

    // Each way of breaking off a move must bring the item back. Where cancelBuilding is called,
    // the lifted item has to be put back first, by putBackLifted or by the start of another
    // building, because cancelling with it still in hand removes it for good. The trip to area 2
    // ends in area 4 again, since standing() reads the current area.
    const std::function<void()> interruptions[] = {
        [&] { step(), crash(), crash(); },
        [&] { crash(); },
        [&] { restart(); },
        [&] { game().changeArea(2), step(), crash(), game().changeArea(4); },
        [&] { game().putBackLifted(), game().cancelBuilding(), restart(); },
        [&] { game().startBuildMode(0, shop), game().cancelBuilding(); },
    };
    for (const int tile : {9, 26, 18, 36}) {
        for (const auto& interrupt : interruptions) {
            SCOPED_TRACE(tile);
            step();
            const int place = game().getTouchBuild(tile, true, false);
            game().setBuildingTurn();
            // Neither this turn nor this new tile may survive the interruption; the item returns
            // as it was before the lift.
            game().setBuildingLocation(30, true);
            // While an item is in hand the saved layout lacks it, so after a crash it can only
            // come back from a record kept apart from the layout.
            Layout left = before;
            left.erase(left.begin() + place);
            ASSERT_EQ(loadLayout(4), left);
            interrupt();
            EXPECT_EQ(standing(), before);
        }
        game().getTouchBuild(tile, true, false);
        EXPECT_TRUE(game().canBuild()) << "where it was";
        game().cancelBuilding();
        EXPECT_EQ(standing(), before);
    }
}

// An older save does not say where in the list it was.
TEST_F(MovingTest, AnItemLiftedInAnOlderGameReturns) {
    // Without a position in the record the returning item goes to the end, behind the shop that
    // already stands.
    place(ramenShop, 3);
    services->data.saveData("moving_build_data", "1_4_2243_18_4_1!");
    restart();
    EXPECT_THAT(standing(), ElementsAre(BuildRecord{ramenShop, 3}, BuildRecord{redBrickHouse, 18, true}));
}

// Also one that an older game has put behind them.
TEST_F(MovingTest, ALargeItemGoesUnderTheSmallerOnesOnItsTiles) {
    const auto items = [] {
        std::vector<Item> items;
        for (const Build& build : game().builds) items.push_back(build.getItem());
        return items;
    };
    place(floatingCherryPetals, 19);
    place(whitePicketFence, 18);
    place(roundLeafTree, 18);
    ASSERT_TRUE(place(redPennantString, 27));
    ASSERT_TRUE(place(longWhiteWall, 18)) << "beside the pennants";
    ASSERT_TRUE(place(parkSnackShop, 27));
    ASSERT_TRUE(place(bambooFence, 27));
    place(openPaddyField, 40);
    place(floatingCherryPetals, 40);
    ASSERT_TRUE(place(longWhiteWall, 40));
    // The wall on 18 goes in ahead of the fence and the tree, the snack shop ahead of the pennants
    // on 27, and the second wall ahead of the paddy field and petals on 40. Smaller things that
    // come later, like the bamboo fence, are simply added behind.
    const std::vector<Item> expected = {floatingCherryPetals, longWhiteWall,       whitePicketFence, roundLeafTree,
                                        parkSnackShop,        redPennantString,    bambooFence,      longWhiteWall,
                                        openPaddyField,       floatingCherryPetals};
    EXPECT_EQ(items(), expected);
    restart();
    EXPECT_EQ(items(), expected);

    // The house was saved after the fence on its tile. The load moves the fence back rather than
    // the house forward, so the ramen shop between them ends up first.
    saveLayout(4, {{whitePicketFence, 18}, {ramenShop, 3}, {redBrickHouse, 18}});
    game().reloadStage();
    EXPECT_THAT(items(), ElementsAre(ramenShop, redBrickHouse, whitePicketFence));
}

// So a tap on a house does not find the petals below it. An older game listed them as they came.
TEST_F(MovingTest, PetalsLieBetweenTheirDeckAndWhatStandsOnIt) {
    const Layout expected = {{straightRiver, 9},   {floatingWoodenDeck, 9},    {floatingCherryPetals, 9},
                             {deckLanternPost, 9}, {floatingCherryPetals, 26}, {redBrickHouse, 18}};
    // Two pairs are swapped here: petals and lantern post on tile 9, petals and house on 18. Tile
    // 26 is one row below 18 in this area of eight columns, so those petals lie under the house.
    saveLayout(4, {expected[0], expected[1], expected[3], expected[2], expected[5], expected[4]});
    game().reloadStage();
    EXPECT_EQ(standing(), expected);
    // A second load of a sorted list must leave it alone, or items would change places at each
    // start.
    game().reloadStage();
    EXPECT_EQ(standing(), expected);
    place(floatingCherryPetals, 18);
    EXPECT_EQ(getBuildNum(game().getTouchBuild(18, false, false)), redBrickHouse.number);
}

TEST_F(MovingTest, PetalsLieOnWhatIsFlatWhicheverCameFirst) {
    int tile = 0;
    Layout expected, underneath;
    // Each flat item gets a tile of its own, so the six groups of three cannot influence each
    // other. The petals are placed first and still have to end up last in their group.
    for (const Item flat : {redPicnicSheet, leekField, catFlowerBed, redMushroomRing, pinkSeashells, ghostGrassMound}) {
        place(floatingCherryPetals, tile);
        place(whitePicketFence, tile);
        ASSERT_TRUE(place(flat, tile));
        expected.insert(expected.end(), {{whitePicketFence, tile}, {flat, tile}, {floatingCherryPetals, tile}});
        underneath.insert(underneath.end(), {{floatingCherryPetals, tile}, {whitePicketFence, tile}, {flat, tile}});
        ++tile;
    }
    EXPECT_EQ(standing(), expected);
    saveLayout(4, underneath);
    game().reloadStage();
    EXPECT_EQ(standing(), expected);
}

// An older game listed them on top.
TEST_F(MovingTest, PetalsLieUnderWhatGlows) {
    const Layout expected = {
        {floatingCherryPetals, 9}, {christmasCampfire, 9}, {floatingCherryPetals, 26}, {fallenLeafPile, 26}};
    saveLayout(4, {expected[1], expected[0], expected[3], expected[2]});
    game().reloadStage();
    EXPECT_EQ(standing(), expected);
}

TEST_F(MovingTest, MovingIsFreeAndRemovingIsFinal) {
    place(pennyCandyStore, 0);
    const TrillionNumber money = game().getMyMoney();
    game().getTouchBuild(0, true, false);
    // A shop in hand does not count as standing, though its move costs nothing.
    EXPECT_EQ(getShopNum(pennyCandyStore.number), 0);
    game().setBuildingLocation(5, true);
    ASSERT_TRUE(game().canBuild());
    restart();
    EXPECT_THAT(standing(), ElementsAre(BuildRecord{pennyCandyStore, 5}));
    EXPECT_EQ(game().getMyMoney(), money);

    game().getTouchBuild(5, true, false);
    // Cancelling with a lifted item in hand removes it, and the restart shows that the removal was
    // saved.
    game().cancelBuilding();
    restart();
    EXPECT_TRUE(standing().empty());
}

TEST_F(MovingTest, NewGroundTakesThePlaceOfOld) {
    place(tulipCarpet, 9);
    place(ramenShop, 9);
    place(dirtPath, 9);
    // The path replaces the carpet but is listed at the end, behind the shop. The carpet must not
    // leave its nature count behind either.
    EXPECT_THAT(loadLayout(4), ElementsAre(BuildRecord{ramenShop, 9}, BuildRecord{dirtPath, 9}));
    EXPECT_EQ(game().amenities[4].natureCount, 0);
}

TEST_F(MovingTest, ItemsAreCountedForThePeople) {
    for (const Item item : {blueHydrangeaBush, silverVineTree, catnipPatch, hauntedTree, beachMorningGlory})
        placeAnywhere(item);
    placeAnywhere(catCafe);
    placeAnywhere(rubberPlayMat);
    placeAnywhere(snowCannon);
    ItemCounts expected{.christmasCount = 1, .set23Count = 1, .set14Count = 1, .catCount = 5};
    EXPECT_EQ(game().counts, expected);
    EXPECT_EQ(game().countStanding(hauntedTree), 1);
    // The list may hold a range as well as single items. The morning glory and the silver vine
    // tree stand and the cat pond does not, which makes 2.
    EXPECT_EQ(countStanding(game(), {beachMorningGlory.to(spiralSeashells), silverVineTree, catPond}), 2);

    // One of the items already standing counts for Halloween once the season is set; nothing is
    // placed in between.
    setSeason(SeasonEventId::halloween2021);
    expected.halloweenCount = 1;
    EXPECT_EQ(game().counts, expected);
}

TEST_F(MovingTest, AfterAnyBuildingTheTownIsAsALoadWouldMakeIt) {
    startInEmpty(9);
    setSeason(SeasonEventId::halloween2021);
    const std::vector<ListedItem> items = readItemTable();
    // The fixed seed lets a failing round be repeated.
    std::mt19937 random(5);
    // Area 9 has 12 by 12 tiles, so this can also pick one that is taken or too near the edge;
    // place may refuse.
    const auto anyTile = [&] { return int(random() % 144); };
    const auto state = [] {
        const Amenities& amenities = game().amenities[9];
        return std::tuple(standing(), game().counts, amenities.facilityPresent, amenities.natureCount,
                          amenities.bonusSetItems, game().usedShopTiles(), game().getUnitShopBonus(9),
                          game().getAreaMaterialBonus(8));
    };

    for (int round = 0; round < 40; ++round) {
        for (int i = 0; i < 60; ++i) place(items[random() % items.size()].item, anyTile(), random() % 2);
        for (int i = 0; i < 30; ++i) {
            if (game().getTouchBuild(anyTile(), true, true) < 0) continue;
            game().setBuildingLocation(anyTile(), true);
            // Odd turns are moves: the item is put down, or returned if it does not fit. Even
            // turns skip this, so the cancel below removes the item.
            if (i % 2 && !game().canBuild()) game().putBackLifted();
            game().cancelBuilding();
        }
        // These values were kept up to date step by step while building; the reload works them out
        // afresh from the saved layout. A difference means that some step forgot to add or take
        // away its share.
        const auto before = state();
        game().reloadStage();
        ASSERT_TRUE(state() == before) << "round " << round;
    }
    // Makes sure that the rounds did not just compare towns that were almost empty.
    EXPECT_GT(game().getBuildPileSize(), 100);
}

}  // namespace
