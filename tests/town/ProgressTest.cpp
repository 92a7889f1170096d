/*
 * Follows a town upwards: shops gain levels and unlock others, money fills the target, and
 * reaching it leads to a new level or area. The order of calls is the core of most tests: money is
 * added, townLvupIfDue reports the level and marks what it brings, and nextTown then opens the
 * area. Restarts and crashes between these steps check that an area opens once, that its layout is
 * not overwritten and that no money counts twice.
 */
#include <gmock/gmock.h>

#include "missions/NewMarks.h"
#include "missions/TownMissions.h"
#include "missions/Unlocks.h"
#include "support/TownFixture.h"
#include "town/ItemNames.h"
#include "town/Layout.h"
#include "town/ShopLevels.h"
#include "town/Tutorials.h"

using namespace BuildType;
using namespace items;
using testing::Contains;
using testing::ElementsAre;

namespace {

class ProgressTest : public TownFixture {
protected:
    ProgressTest() { startInEmpty(4); }

    // One more than the target, so that it is passed and not just met.
    static void earnTarget() { game().addMoney(game().progress.targetMoney + 1, true, false); }
    static int townMission(int row, int index) { return getTownStatus(row, index, false); }
};

TEST_F(ProgressTest, LevelsCostMoneyAndNewDesignsGold) {
    std::vector<int> redesigned;
    game().onShopDesignChanged = [&](int id) { redesigned.push_back(id); };
    place(ramenShop, 0);
    lvup(ramenShop.number);
    EXPECT_EQ(game().getMyMoney(), 6000 - 200);

    raiseShop(ramenShop.number, 99);
    giveMoney(1'000'000);
    game().addGold(29);
    // With 29 gold the step to level 100 is refused; it takes 30. The money stays at 5,800 +
    // 1,000,000, so this step costs gold alone.
    lvup(ramenShop.number);
    EXPECT_EQ(getShopLv(ramenShop.number), 99);
    game().addGold(1);
    lvup(ramenShop.number);
    EXPECT_EQ(getShopLv(ramenShop.number), 100);
    EXPECT_EQ(game().getMyGold(), 0);
    EXPECT_EQ(game().getMyMoney(), 1'005'800);
    EXPECT_EQ(getShopDesignLv(ramenShop.number, -1), 2);
    EXPECT_EQ(townMission(0, 11), TownMissionStatus::openUnseen);

    // One above the highest level, to see it held at 500.
    raiseShop(ramenShop.number, 501);
    EXPECT_EQ(getShopLv(ramenShop.number), 500);
    EXPECT_EQ(townMission(0, 11), TownMissionStatus::completeUnseen);
    EXPECT_THAT(redesigned, ElementsAre(0, 0));
}

TEST_F(ProgressTest, EachShopHasItsOwnMiniMissions) {
    // Shop number, area and first mission. The missions are emptied before each case, so the saved
    // text holds only the three that level 100 opens: shop 1 gives 18, 19 and 20.
    const int cases[][3] = {{0, 4, 0}, {1, 4, 18}, {19, 9, 105}, {18, 12, 1006}, {1040, 4, 228}, {2005, 4, 1033}};
    for (const auto& [id, area, first] : cases) {
        game().changeArea(area);
        game().missions.mini.replace({});
        raiseShop(id, 100);
        EXPECT_EQ(services->data.loadData("minimission", ""),
                  std::to_string(first) + "!" + std::to_string(first + 1) + "!" + std::to_string(first + 2) + "!");
    }
    // The level was raised in area 12 only, and area 11 keeps its own.
    EXPECT_EQ(getShopDesignLv(firstAreaShop.number, 12), 2);
    EXPECT_EQ(getShopDesignLv(firstAreaShop.number, 11), 1);
}

TEST_F(ProgressTest, ShopsUnlockEachOther) {
    for (int copy = 0; copy < 2; ++copy) placeAnywhere(ramenShop);
    EXPECT_FALSE(isUnlocked(fishMarket));
    // The third ramen shop is the one that opens both; two were not enough.
    placeAnywhere(ramenShop);
    EXPECT_TRUE(isUnlocked(fishMarket) && isUnlocked(riceShop));
    EXPECT_THAT(takeNews(), Contains(NewsId::shopUnlocked));
    EXPECT_EQ(townMission(9, 0), TownMissionStatus::openUnseen);

    for (int copy = 0; copy < 2; ++copy) placeAnywhere(fishMarket);
    raiseShop(fishMarket.number, 50);
    EXPECT_FALSE(isUnlocked(vegetableShop)) << "it needs the first area's own shop too";
    placeAnywhere(firstAreaShop);
    EXPECT_TRUE(isUnlocked(vegetableShop) && isUnlocked(flowerShop) && isUnlocked(tofuShop));
}

TEST_F(ProgressTest, EveryOddLevelLeadsToTheNextTown) {
    // The order in which areas open. Level 2n + 1 leads to areas[n], so level 1 opens area 2 and
    // level 21 opens area 13.
    const int areas[] = {2, 7, 9, 5, 3, 8, 6, 1, 11, 12, 13};
    for (int n = 0; n < 11; ++n) {
        setTownLevel(2 * n + 1);
        EXPECT_EQ(game().townLvupIfDue(), std::nullopt);
        earnTarget();
        EXPECT_EQ(game().getTownPercent(), 100);
        game().startBuildMode(0, shop);
        EXPECT_EQ(game().townLvupIfDue(), std::nullopt) << "not while the player builds";
        game().cancelBuilding();
        ASSERT_EQ(game().townLvupIfDue(), 2 * n + 1);
        ASSERT_TRUE(game().progress.targetFlags[TownTarget::nextArea]);
        game().nextTown();

        const int area = areas[n];
        // A new area starts with ruins on a tenth of its tiles, ten in area 7 with its 100 tiles.
        EXPECT_EQ(std::ssize(loadLayout(area)), Grid(area).tileCount() / 10);
        EXPECT_EQ(game().getTownPercent(), 0);
        EXPECT_TRUE(isFirstEnter(area));
        // Asking before the visit leaves the area marked as new. Only the same call after
        // changeArea ends the first visit, so the checks around it must keep their order.
        const int opened = getUnlockedTown(area);
        game().changeArea(area);
        EXPECT_TRUE(isFirstEnter(area));
        EXPECT_GE(getUnlockedTown(area), opened + 3);
        EXPECT_FALSE(isFirstEnter(area));
    }
}

TEST_F(ProgressTest, ATownThatWasPassedByTellsItsStoryAtItsFirstVisit) {
    setTownLevel(18);
    for (const int area : {11, 1, 6}) {
        EXPECT_TRUE(isFirstEnter(area));
        game().changeArea(area);
        EXPECT_TRUE(isFirstEnter(area));
        EXPECT_EQ(townMission(area, 1), TownMissionStatus::openUnseen);
        // Entering alone does not end the first visit; here it is the start in that area that
        // does.
        restart();
        EXPECT_FALSE(isFirstEnter(area));
    }
    for (const int area : {4, 10, 12}) EXPECT_FALSE(isFirstEnter(area)) << area;
}

TEST_F(ProgressTest, WhatWasDoneForATownBeforeItOpensStillCountsAfterARestart) {
    townAdd(9, 0, true);
    // Read before the second call, so the count after the restart has to include what was added
    // for the town.
    const int done = getCompletedTown();
    townAdd(9, 0, false);
    restart();
    EXPECT_EQ(getCompletedTown(), done + 1);
}

TEST_F(ProgressTest, RankSixOpensTheCedarsAlsoAtAStart) {
    setTownLevel(5);
    earnTarget();
    game().townLvupIfDue();
    EXPECT_EQ(townMission(4, 2), TownMissionStatus::openUnseen);
    // Locks the mission by hand, like a save that never got it. The start has to open it again
    // from the level alone.
    game().missions.town[4].set(2, TownMissionStatus::locked);
    restart();
    EXPECT_EQ(townMission(4, 2), TownMissionStatus::openUnseen);
}

TEST_F(ProgressTest, AnAreaOpensOnceAlthoughTheGameEndedUnderTheDialog) {
    setTownLevel(3);
    earnTarget();
    ASSERT_EQ(game().townLvupIfDue(), 3);
    step();
    // Twice, because the first load could repair something that a second one then counts again.
    for (int ends = 0; ends < 2; ++ends) {
        crash();
        EXPECT_EQ(game().progress.openAreaCount, 2);
        EXPECT_TRUE(game().progress.targetFlags[TownTarget::nextArea]) << "for the map that announces it";
    }
    game().nextTown();
    EXPECT_EQ(game().progress.openAreaCount, 3);
    EXPECT_EQ(game().progress.newestAreaMoney, 0);
    EXPECT_EQ(game().missions.regular[54], 1);
    EXPECT_THAT(takeNews(), Contains(NewsId::areaOpened));
    const Layout ruins = loadLayout(7);
    EXPECT_EQ(ruins.size(), 10u);

    game().addMoney(5, true, false);
    // The ruins are laid once, when the area opens. A start may neither lay them anew nor reset
    // the money earned since.
    restart();
    EXPECT_EQ(loadLayout(7), ruins);
    EXPECT_EQ(game().progress.newestAreaMoney, 5);
}

TEST_F(ProgressTest, AnAreaThatIsAskedForALevelEarlyStillOpens) {
    setTownLevel(1);
    earnTarget();  // while the dialog of the rise to level 1 is still open
    // Without the flag that townLvupIfDue sets, nextTown does nothing, and the area can still open
    // afterwards.
    game().nextTown();
    EXPECT_EQ(game().progress.openAreaCount, 1);
    ASSERT_EQ(game().townLvupIfDue(), 1);
    EXPECT_TRUE(game().progress.targetFlags[TownTarget::nextArea]);
}

TEST_F(ProgressTest, ARestoredTownIsNotRuinedByTheAreaCountOfTheOneBefore) {
    setTownLevel(1);
    const Layout built = {{ramenShop, 9}};
    saveLayout(2, built);
    // Puts another town into the saved data while the running game still counts one open area. The
    // load must take the higher count from the level and not treat area 2 as newly opened, which
    // would lay ruins over the shop and reset the money.
    services->data.saveData("townLv", 2);
    services->data.saveData("newest_area_money", 777);
    game().initData();
    EXPECT_EQ(game().progress.openAreaCount, 2);
    EXPECT_EQ(loadLayout(2), built);
    EXPECT_EQ(game().progress.newestAreaMoney, 777);
}

TEST_F(ProgressTest, ATownThatClimbsAgainKeepsWhatWasBuilt) {
    const Layout built = {{ramenShop, 9}};
    // A layout that already exists for the area must win over the ruins nextTown would lay.
    saveLayout(2, built);
    setTownLevel(1);
    earnTarget();
    ASSERT_EQ(game().townLvupIfDue(), 1);
    game().nextTown();
    EXPECT_EQ(game().progress.openAreaCount, 2);
    EXPECT_EQ(loadLayout(2), built);
}

TEST_F(ProgressTest, TheMoneyOfTheAreaBeforeGivesNoLevelAway) {
    for (int level : {15, 19, 21}) {
        setTownLevel(level);
        // Far more than many later targets. The surplus belongs to the area before and must not
        // fill the bar of the new one, not even after a restart.
        game().addMoney(game().progress.targetMoney * 1e9f, true, false);
        ASSERT_EQ(game().townLvupIfDue(), level);
        game().addMoney(1, true, false);  // under the dialog
        game().nextTown();
        EXPECT_EQ(game().townLvupIfDue(), std::nullopt) << level;
        restart();
        EXPECT_EQ(game().townLvupIfDue(), std::nullopt) << level;
    }
}

TEST_F(ProgressTest, TheBarStaysFullHoweverFarTheTargetIsPassed) {
    game().addMoney(250'000, true, false);
    // 250,000 is half of a first target of 500,000; what goes beyond the target is held at 100.
    EXPECT_EQ(game().getTownPercent(), 50);
    game().addMoney(1'000'000'000'000, true, false);
    EXPECT_EQ(game().getTownPercent(), 100);
}

TEST_F(ProgressTest, ALevelBringsItsMaterials) {
    setTownLevel(17);
    earnTarget();
    game().townLvupIfDue();
    // What the level brings is listed as soon as the level is reached, but object 100 stays locked
    // until unlockAreaLimit is called.
    EXPECT_THAT(game().getAreaPublics(), ElementsAre(ferryPier));
    EXPECT_EQ(game().getAreaMaterials().size(), 4u);
    EXPECT_FALSE(isUnlocked(object, 100));
    game().unlockAreaLimit();
    EXPECT_TRUE(isUnlocked(object, 100));
    EXPECT_TRUE(addNewSub(object, -1, -1));
}

}  // namespace
