/*
 * Feeds counts into the regular, newer and hidden missions and checks what comes out: states,
 * news, badges and saved values. Reading a bonus with true as the last argument also claims it,
 * which changes what later calls return, so the order of the calls matters within a test.
 */
#include "missions/Achievements.h"
#include "missions/DailyMissions.h"
#include "missions/MissionsFixture.h"
#include "missions/ShopMissions.h"
#include "missions/TownMissions.h"

namespace {

class Achievements : public MissionsFixture {};

TEST_F(Achievements, NothingIsCompleteAtTheFirstStart) {
    forgetEverything();
    EXPECT_FALSE(isNewMission(-1));
    EXPECT_EQ(getCompletedTown(), 0);
    EXPECT_EQ(getCompletedDaily(), 0);
    EXPECT_EQ(getMiniMission(), -1);
    EXPECT_FALSE(isNewShopMission(0));
}

TEST_F(Achievements, NewsComeWhenTheTargetIsMetButNotWhenItIsJumped) {
    // Empties the news already waiting, so that the check below sees only what these counts cause.
    takeNews();
    missionAdd(87, -1, 150);
    EXPECT_EQ(getMissionBonus(87, false, false), MissionState::complete);
    // Mission 87 was completed by one step of 150 and mission 7 stops at 9, so neither may cause
    // news. The single count that follows brings mission 7 exactly to its target.
    missionAdd(7, -1, 9);
    EXPECT_THAT(takeNews(), testing::IsEmpty());

    missionAdd(7, -1, 1);
    EXPECT_THAT(takeNews(), testing::ElementsAre(NewsId::missionDone));
}

TEST_F(Achievements, MissionNineteenNeedsTenOfBothKinds) {
    missionAdd(19, 0, 10);
    missionAdd(19, 1, 9);
    // The two counters are judged separately: 10 and 9 do not pass, although their sum is well
    // above ten.
    EXPECT_EQ(getMissionBonus(19, false, false), MissionState::running);
    missionAdd(19, 1, 1);
    EXPECT_EQ(getMissionBonus(19, false, true), MissionState::complete);
    // Claiming overwrites the first counter with -1 and leaves the second at 10, so the first
    // alone records the claim.
    EXPECT_EQ(saved("mission_percent_19_0"), "-1");
    EXPECT_EQ(saved("mission_percent_19_1"), "10");
}

TEST_F(Achievements, HiddenOnesOpenAndCountOnlyInTheirSeason) {
    const struct {
        int id;
        std::vector<int> events;
    } cases[] = {{4, {22}}, {7, {23}}, {9, {24}}, {36, {23, 24}}, {11, {0, 22, 23, 24}}, {25, {}}, {53, {}}};
    for (const auto& [id, events] : cases) {
        for (const int event : {0, 22, 23, 24}) {
            game().missions.hidden.set(id, HiddenMission::notOpened);
            game().eventId = event;
            // This count comes before the mission is opened and must be lost. The expected value
            // in season is therefore 1, from the count after opening, and not 2.
            hideMissionAdd(id, false);
            hideMissionAdd(id, true);
            hideMissionAdd(id, false);
            // Mission 36 lists events 23 and 24, so it reaches 1 in those two and is out of sight
            // in 0 and 22. An empty list means out of sight in all four.
            const int expected = std::ranges::count(events, event) ? 1 : HiddenMission::outOfSight;
            EXPECT_EQ(getHideMission(id, false), expected) << id << " in event " << event;
        }
    }
}

TEST_F(Achievements, AHiddenOneStaysInSightAfterItsSeasonOnlyIfComplete) {
    game().eventId = SeasonEventId::christmas2021;
    for (const int id : {5, 7}) {
        hideMissionAdd(id, true);
        hideMissionAdd(id, false);
    }
    game().eventId = SeasonEventId::none;
    // Both missions got one count in season. That completes 5 but not 7, so 5 can still be claimed
    // once the event is over.
    EXPECT_EQ(getHideMission(7, false), HiddenMission::outOfSight);
    EXPECT_EQ(getHideMission(5, true), 2);
    EXPECT_EQ(getHideMission(5, false), HiddenMission::claimed);
}

TEST_F(Achievements, ABadGimmickCountsOnceHoweverLongItStays) {
    game().badGimmick[2] = 3;
    // The gimmick stays active through five checks, as it would over five frames, yet must add
    // just one.
    for (int frame = 0; frame < 5; ++frame) checkBadGimmickMission();
    EXPECT_EQ(saved("mission_percent_39"), "1");
    EXPECT_EQ(getMissionBonus(40, false, false), MissionState::running);
}

TEST_F(Achievements, TheBadgeFollowsWhatCanBeClaimed) {
    getMissionBonus(0, false, true);
    EXPECT_FALSE(isNewMission(-1));
    newMissionAdd(6);
    // Index 0 answers for the newer missions and index 1 for the regular ones, while -1 takes in
    // both.
    EXPECT_TRUE(isNewMission(0));
    EXPECT_FALSE(isNewMission(1));

    getNewMissionBonus(6, true);
    game().progress.townLv = 1;
    EXPECT_FALSE(isNewMission(0));
    EXPECT_TRUE(isNewMission(1));
    getMissionBonus(0, true, true);
    EXPECT_FALSE(isNewMission(-1));
}

}  // namespace
