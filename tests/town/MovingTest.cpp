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
        Layout layout;
        for (const Build& build : game().builds) layout.push_back(BuildRecord::of(build));
        return layout;
    }
};

TEST_F(MovingTest, ATapFindsTheTopmostItem) {
    place(meadowGround, 9);
    EXPECT_EQ(game().getTouchBuild(9, false, false), -1);
    EXPECT_EQ(game().getTouchBuild(9, false, true), 0);
    place(roundLeafTree, 9);
    ASSERT_TRUE(place(redRug, 9));  // later, but on a lower layer
    EXPECT_EQ(game().getTouchBuild(9, false, false), 1);
}

TEST_F(MovingTest, ALiftedItemIsNeverLost) {
    const BuildRecord darkRiver{straightRiver, 9, true, false};
    hold(darkRiver.item, 9, true);
    setBuildLight(-1);
    game().canBuild();
    game().cancelBuilding();

    const std::function<void()> interruptions[] = {
        [&] { step(), crash(), crash(); },
        [&] { crash(); },
        [&] { restart(); },
        [&] { game().changeArea(2), step(), crash(), game().changeArea(4); },
        [&] { game().putBackLifted(), game().cancelBuilding(), restart(); },
        [&] { game().startBuildMode(0, shop), game().cancelBuilding(); },
    };
    for (const auto& interrupt : interruptions) {
        step();
        ASSERT_EQ(game().getTouchBuild(9, true, false), 0);
        game().setBuildingTurn();
        game().setBuildingLocation(30, true);
        ASSERT_TRUE(loadLayout(4).empty());
        interrupt();
        EXPECT_THAT(standing(), ElementsAre(darkRiver));
    }
}

TEST_F(MovingTest, MovingIsFreeAndRemovingIsFinal) {
    place(pennyCandyStore, 0);
    const TrillionNumber money = game().getMyMoney();
    game().getTouchBuild(0, true, false);
    EXPECT_EQ(getShopNum(pennyCandyStore.number), 0);
    game().setBuildingLocation(5, true);
    ASSERT_TRUE(game().canBuild());
    restart();
    EXPECT_THAT(standing(), ElementsAre(BuildRecord{pennyCandyStore, 5}));
    EXPECT_EQ(game().getMyMoney(), money);

    game().getTouchBuild(5, true, false);
    game().cancelBuilding();
    restart();
    EXPECT_TRUE(standing().empty());
}

TEST_F(MovingTest, NewGroundTakesThePlaceOfOld) {
    place(tulipCarpet, 9);
    place(ramenShop, 9);
    place(dirtPath, 9);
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
    EXPECT_EQ(countStanding(game(), {beachMorningGlory.to(spiralSeashells), silverVineTree, catPond}), 2);

    setSeason(SeasonEventId::halloween2021);
    expected.halloweenCount = 1;
    EXPECT_EQ(game().counts, expected);
}

TEST_F(MovingTest, AfterAnyBuildingTheTownIsAsALoadWouldMakeIt) {
    startInEmpty(9);
    setSeason(SeasonEventId::halloween2021);
    const std::vector<ListedItem> items = readItemTable();
    std::mt19937 random(5);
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
            if (i % 2 && !game().canBuild()) game().putBackLifted();
            game().cancelBuilding();
        }
        const auto before = state();
        game().reloadStage();
        ASSERT_TRUE(state() == before) << "round " << round;
    }
    EXPECT_GT(game().getBuildPileSize(), 100);
}

}  // namespace
