#include "missions/MissionsFixture.h"

namespace {

class Achievements : public MissionsFixture {};

TEST_F(Achievements, NothingIsCompleteAtTheFirstStart) {
    forgetEverything();
    EXPECT_FALSE(game().isNewMission(-1));
    EXPECT_EQ(game().getCompletedTown(), 0);
    EXPECT_EQ(game().getCompletedDaily(), 0);
    EXPECT_EQ(game().getMiniMission(), -1);
    EXPECT_FALSE(game().isNewShopMission(0));
}

TEST_F(Achievements, NewsComeWhenTheTargetIsMetButNotWhenItIsJumped) {
    takeNews();
    game().missionAdd(87, -1, 150);
    EXPECT_EQ(game().getMissionBonus(87, false, false), MissionState::complete);
    game().missionAdd(7, -1, 9);
    EXPECT_THAT(takeNews(), testing::IsEmpty());

    game().missionAdd(7, -1, 1);
    EXPECT_THAT(takeNews(), testing::ElementsAre(NewsId::missionDone));
}

TEST_F(Achievements, MissionNineteenNeedsTenOfBothKinds) {
    game().missionAdd(19, 0, 10);
    game().missionAdd(19, 1, 9);
    EXPECT_EQ(game().getMissionBonus(19, false, false), MissionState::running);
    game().missionAdd(19, 1, 1);
    EXPECT_EQ(game().getMissionBonus(19, false, true), MissionState::complete);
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
            game().hideMissionAdd(id, false);
            game().hideMissionAdd(id, true);
            game().hideMissionAdd(id, false);
            const int expected = std::ranges::count(events, event) ? 1 : HiddenMission::outOfSight;
            EXPECT_EQ(game().getHideMission(id, false), expected) << id << " in event " << event;
        }
    }
}

TEST_F(Achievements, AHiddenOneStaysInSightAfterItsSeasonOnlyIfComplete) {
    game().eventId = SeasonEventId::christmas2021;
    for (const int id : {5, 7}) {
        game().hideMissionAdd(id, true);
        game().hideMissionAdd(id, false);
    }
    game().eventId = SeasonEventId::none;
    EXPECT_EQ(game().getHideMission(7, false), HiddenMission::outOfSight);
    EXPECT_EQ(game().getHideMission(5, true), 2);
    EXPECT_EQ(game().getHideMission(5, false), HiddenMission::claimed);
}

TEST_F(Achievements, ABadGimmickCountsOnceHoweverLongItStays) {
    game().badGimmick[2] = 3;
    for (int frame = 0; frame < 5; ++frame) game().checkBadGimmickMission();
    EXPECT_EQ(saved("mission_percent_39"), "1");
    EXPECT_EQ(game().getMissionBonus(40, false, false), MissionState::running);
}

TEST_F(Achievements, TheBadgeFollowsWhatCanBeClaimed) {
    game().getMissionBonus(0, false, true);
    EXPECT_FALSE(game().isNewMission(-1));
    game().newMissionAdd(6);
    EXPECT_TRUE(game().isNewMission(0));
    EXPECT_FALSE(game().isNewMission(1));

    game().getNewMissionBonus(6, true);
    game().progress.townLv = 1;
    EXPECT_FALSE(game().isNewMission(0));
    EXPECT_TRUE(game().isNewMission(1));
    game().getMissionBonus(0, true, true);
    EXPECT_FALSE(game().isNewMission(-1));
}

}  // namespace
