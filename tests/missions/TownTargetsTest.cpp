/*
 * A town level is due when its targets are met: money, and on some levels completed missions and
 * shops as well. The helpers meet one target at a time, and `rise` takes the level and moves to
 * the next area where the targets say so. The tests go through the first level with one mission
 * missing, through missions that are already fulfilled when they open, and through the whole climb
 * to the last level.
 */
#include "missions/MissionsFixture.h"
#include "missions/TownMissions.h"
#include "missions/Unlocks.h"
#include "town/ItemNames.h"
#include "town/ShopExtras.h"
#include "town/Tutorials.h"
#include "town/tables/MissionTables.h"

namespace {

class TownTargets : public MissionsFixture {
protected:
    // The extra 1 takes the earnings past the target instead of just up to it.
    void earnTheTarget() {
        game().addMoney(game().progress.targetMoney, true, false);
        game().addMoney(TrillionNumber(1), true, false);
    }

    void buildShops(int count) {
        const int tiles = Grid(game().nowArea).tileCount();
        // Shop numbers 0 to 4 take turns, so tile 7 gets shop 2. A tile that refuses its shop is
        // passed over, since the loop goes by the number standing. More shops than `count` at the
        // start would fail the check below.
        for (int tile = 0; tile < tiles && getShopNum(-1) < count; ++tile) {
            place({BuildType::shop, tile % 5}, tile);
        }
        ASSERT_EQ(getShopNum(-1), count);
    }

    // Of those that play has opened so far.
    void completeMissions(int total) {
        for (int row = 0; row <= areaTotal; ++row) {
            // Row 0 belongs to no single area and is used from the beginning; the others are
            // skipped until their area is unlocked.
            if (row > 0 && getUnlockedTown(row) < 0) continue;
            for (int index = 0; index < TOWN_MISSION_BONUS[row].size(); ++index) {
                // The total is asked again before each call, because a call need not complete a
                // mission.
                if (getCompletedTown() < total) townAdd(row, index, false);
            }
        }
        ASSERT_GE(getCompletedTown(), total);
    }

    // As the HUD and its dialog do it.
    bool rise() {
        if (!game().townLvupIfDue()) return false;
        game().unlockAreaLimit();
        // The flag belongs to the targets just met. Without it the level rises and the town stays
        // in its area.
        if (!game().progress.targetFlags[TownTarget::nextArea]) return true;
        game().nextTown();
        game().changeArea(areaOpenedAs(game().progress.openAreaCount));
        EXPECT_TRUE(isFirstEnter(game().nowArea));
        return true;
    }
};

TEST_F(TownTargets, LevelOneTakesThreeMissionsAndTheBeginnerIsToldSo) {
    buildShops(2);
    completeMissions(2);
    earnTheTarget();
    // Shops and money suffice here, so the missing third mission alone holds the level back.
    EXPECT_FALSE(rise());
    EXPECT_EQ(game().pendingTutorial, TutorialId::rankMissions);

    completeMissions(3);
    restart();  // the targets are not saved
    EXPECT_TRUE(rise());
    EXPECT_EQ(game().progress.townLv, 1);
}

TEST_F(TownTargets, AMissionIsContentWithWhatStandsBeforeItOpens) {
    saveLayout(firstArea, {{items::giantDuck, 30}});
    saveLayout(7, {{items::goldenTower, 30}, {items::dutchWindmill, 50}});
    setTownLevel(8);
    for (int area : {2, 7}) {
        game().changeArea(area);
        EXPECT_TRUE(isFirstEnter(area));
    }
    // This level opens the missions of area 7, whose buildings were saved before the start.
    game().townLvup();
    EXPECT_EQ(getTownStatus(7, 0, false), TownMissionStatus::completeUnseen);
    EXPECT_EQ(getTownStatus(7, 2, false), TownMissionStatus::openUnseen) << "it takes three windmills";

    // The duck stands in the first area, but area 7 is on show. The mission completes only on the
    // return there.
    EXPECT_EQ(getTownStatus(0, 17, false), TownMissionStatus::openUnseen);
    game().changeArea(firstArea);
    EXPECT_EQ(getTownStatus(0, 17, false), TownMissionStatus::completeUnseen);
}

TEST_F(TownTargets, AllLevelsCanBeClimbedAndOpenEveryArea) {
    const struct {
        int area, missions, shops;
    } towns[] = {{4, 3, 2},   {2, 10, 4},  {7, 15, 6}, {9, 20, 8},   {5, 25, 10}, {3, 30, 12},
                 {8, 35, 14}, {6, 45, 18}, {1, 0, 0},  {11, 55, 25}, {12, 0, 0},  {13, 0, 0}};
    for (int level = 0; level < maxTownLevel; ++level) {
        SCOPED_TRACE(level);
        // A town lasts two levels, so level 5 still belongs to entry 2, area 7. Zero shops means
        // that money alone is asked for.
        const auto& town = towns[level / 2];
        ASSERT_EQ(game().nowArea, town.area);
        ASSERT_EQ(game().progress.townLv, level);
        EXPECT_GT(getUnlockedTown(town.area), 0);
        EXPECT_EQ(getUnlockedTown(13) >= 0, level >= 22);

        const bool asksForShops = level % 2 == 0 && town.shops > 0;
        if (asksForShops) {
            completeMissions(town.missions);
            // One shop short on purpose: with the money earned the rise must still fail, and the
            // last shop must be what allows it.
            buildShops(town.shops - 1);
        }
        EXPECT_FALSE(rise());
        earnTheTarget();
        if (asksForShops) {
            EXPECT_FALSE(rise());
            buildShops(town.shops);
        }
        ASSERT_TRUE(rise());
    }
    EXPECT_TRUE(isUnlocked(BuildType::property, 24));
    EXPECT_EQ(getTownStatus(13, 5, false), TownMissionStatus::openUnseen);
    // At the highest level even a met target must not raise the town further.
    earnTheTarget();
    EXPECT_FALSE(rise());
}

}  // namespace
