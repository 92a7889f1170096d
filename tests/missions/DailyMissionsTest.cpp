/*
 * Moves a fake clock through local dates and checks which daily and season missions open, complete
 * and show a mark. addDaily() picks up the date, so it has to follow a change of the clock before
 * the state is read. Completion goes through dailyComplete() and is read back with
 * getDailyStatus() and getCompletedDaily().
 */
#include "engine/core/Clock.h"
#include "missions/DailyMissions.h"
#include "missions/MissionsFixture.h"

namespace {

class DailyMissions : public MissionsFixture {
protected:
    // The time is taken as local to the clock's zone, so setZone() has to be called first if the
    // zone matters.
    void setLocalTime(const engine::LocalTime& time) { clock.set(clock.epochOf(time)); }

    // getSeasonNumber(-1) gives how many are open, and an index from 0 gives the mission at that
    // place.
    std::vector<int> seasonMissions() {
        std::vector<int> opened;
        for (int k = 0; k < getSeasonNumber(-1); ++k) opened.push_back(getSeasonNumber(k));
        return opened;
    }
};

TEST_F(DailyMissions, TheSecondDayBeginsAtLocalMidnightAndTheLastIsTheTwentySecond) {
    clock.setZone(9);
    // In zone 9 this is 15:30 on April 30 in Greenwich, so a day counted in Greenwich time would
    // be saved as 2022/4/30.
    setLocalTime({2022, 5, 1, 0, 30});  // still April in Greenwich
    forgetEverything();
    EXPECT_EQ(saved("first_daily_day"), "2022/5/1");

    setLocalTime({2022, 5, 1, 23, 59});
    addDaily();
    // Mission 2 belongs to the second day, so completing it now must have no effect, neither at
    // once nor after midnight and a restart.
    dailyComplete(false, 2);
    EXPECT_EQ(getDailyDay(), 1);
    EXPECT_EQ(getCompletedDaily(), 0);

    setLocalTime({2022, 5, 2, 0, 0});
    addDaily();
    restart();
    EXPECT_EQ(getCompletedDaily(), 0);
    dailyComplete(false, 2);
    EXPECT_EQ(getCompletedDaily(), 1);

    // The clock goes on to May 29, but the day number must stop at 22.
    for (int day = 3; day < 30; ++day) {
        setLocalTime({2022, 5, day});
        addDaily();
    }
    EXPECT_EQ(getDailyDay(), 22);
}

TEST_F(DailyMissions, SeasonMissionsOpenOnTheirDatesIn2021) {
    const struct {
        engine::LocalTime date;
        std::vector<int> opened;
    } days[] = {
        {{2021, 2, 13}, {}},
        {{2021, 2, 14}, {0, 1}},
        {{2021, 2, 21}, {}},
        {{2021, 2, 22}, {2, 3}},
        {{2021, 2, 28}, {2, 3}},
        {{2021, 3, 3}, {4, 5}},
        {{2021, 3, 14}, {6, 7}},
        {{2021, 9, 30}, {9, 10}},
        {{2021, 9, 15}, {8, 9, 10}},
        {{2021, 10, 1}, {11, 12, 13, 14}},
        {{2021, 10, 31}, {11, 12, 13, 14, 15}},
        {{2021, 12, 24}, {16}},
        {{2021, 12, 25}, {16}},
        {{2021, 12, 26}, {}},
        {{2022, 2, 25}, {}},
    };
    for (const auto& [date, opened] : days) {
        setLocalTime(date);
        // Starting from nothing for each date keeps the cases independent, so they need not be in
        // calendar order.
        forgetEverything();
        addDaily();
        EXPECT_EQ(seasonMissions(), opened) << date.year << "/" << date.month << "/" << date.day;
        // The notice is set only on a date that opens at least one mission.
        EXPECT_EQ(saved("season_notice"), opened.empty() ? "" : "1");
    }
}

TEST_F(DailyMissions, EachChangeShowsItsMarkOnce) {
    EXPECT_TRUE(isNewDaily());
    // Reading with true marks the status as seen. Both missions of the first day must be read
    // before the common mark goes out.
    for (const int n : {0, 1}) EXPECT_EQ(getDailyStatus(false, n, true), DailyStatus::openUnseen);
    EXPECT_FALSE(isNewDaily());

    dailyComplete(false, 1);
    EXPECT_TRUE(isNewDaily());
    EXPECT_EQ(getDailyStatus(false, 1, true), DailyStatus::completeUnseen);
    EXPECT_EQ(getDailyStatus(false, 1, true), DailyStatus::complete);
    EXPECT_FALSE(isNewDaily());
}

TEST_F(DailyMissions, ATextCanSayThatThereIsNoMission) {
    // The asset must be in place before restart(), which loads the texts again. With no_data as
    // its text, mission 1 has no status and completing it does not count, so the total is 1.
    putAsset("locale/localized_ja.json", R"({"DAILY_MISSION1": ["Lay a path"], "DAILY_MISSION2": ["no_data"]})");
    restart();
    for (const int n : {0, 1}) dailyComplete(false, n);
    EXPECT_EQ(getDailyStatus(false, 1, false), DailyStatus::none);
    EXPECT_EQ(getCompletedDaily(), 1);
}

}  // namespace
