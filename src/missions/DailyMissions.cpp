/*
 * Offers two daily missions for each day of play, up to day 22, and season missions by the
 * calendar, and takes each from open through complete to claimed. Loading sets the day count that
 * the other calls rely on, so it comes first. Placement reports a finished mission, which must be
 * open to become complete, and the claim then pays it once. Looking at a mission moves it from an
 * unseen state to the seen one after it, which is what the counts for the new mark go by.
 */
#include "missions/DailyMissions.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "foundation/SaveKeys.h"
#include "foundation/Today.h"
#include "missions/Rewards.h"
#include "town/GameManager.h"
#include "town/tables/MissionTables.h"

namespace {

constexpr const char* dayKey = "daily_mission_day";
constexpr const char* firstDayKey = "first_daily_day";
constexpr const char* firstDayPendingKey = "first_daily_check";

constexpr int missionsPerDay = 2, lastDay = 22;
constexpr int seasonMissionCount = int(SEASON_MISSION_REWARD.size());

struct SeasonDates {
    int month, firstDay, lastDay;
    ShortList<int, 4> missions;
};

constexpr int seasonYear = 2021;
// Both end days count, and windows may overlap: 15 September opens missions 8, 9 and 10.
constexpr SeasonDates seasonCalendar[] = {
    {2, 14, 14, {0, 1}}, {2, 22, 28, {2, 3}},           {3, 3, 3, {4, 5}},  {3, 14, 14, {6, 7}}, {9, 1, 30, {9, 10}},
    {9, 15, 15, {8}},    {10, 1, 31, {11, 12, 13, 14}}, {10, 31, 31, {15}}, {12, 24, 25, {16}},
};

int statusOf(const Missions& missions, bool season, int n) {
    if (season) return missions.season[n];
    const char* texts = n % missionsPerDay == 0 ? "DAILY_MISSION1" : "DAILY_MISSION2";
    // A day may lack a mission, which shows in its text alone. Number 5 is looked up as entry 2 of
    // DAILY_MISSION2; with "no_data" it has no status that can be completed, claimed or counted.
    const bool exists = LocaleManager::get().find(texts, {n / missionsPerDay}).text() != "no_data";
    return exists ? missions.daily[n] : DailyStatus::none;
}

void setStatus(Missions& missions, bool season, int n, int status) {
    (season ? missions.season : missions.daily).set(n, status);
}

bool isUnseen(int status) { return status == DailyStatus::openUnseen || status == DailyStatus::completeUnseen; }

// Over the daily missions offered so far and all season missions.
int countMissions(const Missions& missions, bool (*counts)(int status)) {
    int count = 0;
    for (int n = 0; n < missionsPerDay * missions.dailyDay; ++n) count += counts(statusOf(missions, false, n));
    for (int n = 0; n < seasonMissionCount; ++n) count += counts(statusOf(missions, true, n));
    return count;
}

}  // namespace

void loadDailyMissions() {
    DataManager& data = DataManager::get();
    GameManager::get().missions.dailyDay = std::clamp(data.loadData(dayKey, 1), 1, lastDay);
    // True on the very first start alone. It notes that date, so that addDaily does not move on to
    // day 2 on the day the player began.
    if (!data.loadData(firstDayPendingKey, true)) return;
    data.saveData(firstDayKey, todayText());
    data.saveData(firstDayPendingKey, false);
}

void addDaily() {
    GameManager& game = GameManager::get();
    DataManager& data = DataManager::get();
    // Compares with the first day, not with the last call, so a second call on a later day would
    // move on again.
    if (game.missions.dailyDay < lastDay && data.loadData(firstDayKey, "") != todayText()) {
        data.saveData(dayKey, ++game.missions.dailyDay);
    }
    unlockSeasonMissionsOfToday();
}

void unlockSeasonMissionsOfToday() {
    const engine::LocalTime today = engine::Clock::get().local();
    if (today.year != seasonYear) return;
    for (const SeasonDates& dates : seasonCalendar) {
        if (today.month != dates.month || today.day < dates.firstDay || today.day > dates.lastDay) continue;
        for (const int n : dates.missions) unlockSeasonMission(n);
    }
}

void unlockSeasonMission(int n) {
    GameManager& game = GameManager::get();
    // Opening again must not throw back a mission that is already complete or claimed.
    if (game.missions.season[n] >= DailyStatus::openUnseen) return;
    game.missions.season.set(n, DailyStatus::openUnseen);
    DataManager::get().saveData(saveKey::seasonNoticeDue, true);
}

int getSeasonNumber(int k) {
    const GameManager& game = GameManager::get();
    int opened = 0;
    for (int n = 0; n < seasonMissionCount; ++n) {
        // Counts the opened missions until number `k`, from 0. With 2, 3 and 9 opened, k = 2 gives
        // 9. A negative `k` matches none and gets the count, 3; a `k` past the end gets 0.
        if (game.missions.season[n] >= DailyStatus::openUnseen && opened++ == k) return n;
    }
    return k < 0 ? opened : 0;
}

int getDailyStatus(bool season, int n, bool markSeen) {
    GameManager& game = GameManager::get();
    const int status = statusOf(game.missions, season, n);
    // Relies on the order of the states: each unseen one is directly followed by its seen one.
    if (markSeen && isUnseen(status)) setStatus(game.missions, season, n, status + 1);
    return status;
}

bool isNewDaily() { return countMissions(GameManager::get().missions, isUnseen) > 0; }

int getCompletedDaily() {
    return countMissions(GameManager::get().missions, [](int status) { return status >= DailyStatus::completeUnseen; });
}

void dailyComplete(bool season, int n) {
    GameManager& game = GameManager::get();
    // On day 3 the numbers 0 to 5 are on offer; later ones are ignored even if their pieces
    // already stand.
    if (!season && n >= missionsPerDay * game.missions.dailyDay) return;
    const int status = statusOf(game.missions, season, n);
    if (status != DailyStatus::openUnseen && status != DailyStatus::open) return;
    setStatus(game.missions, season, n, DailyStatus::completeUnseen);
    game.addNews(NewsId::dailyMissionDone);
}

void getDailyBonus(bool season, int n) {
    GameManager& game = GameManager::get();
    const int status = statusOf(game.missions, season, n);
    if (status != DailyStatus::completeUnseen && status != DailyStatus::complete) return;
    // Claimed before it is paid, so a repeated claim stops at the check above.
    setStatus(game.missions, season, n, DailyStatus::claimed);
    // The daily table goes by place in the day, then by day: number 5 reads [1][2].
    switch (season ? SEASON_MISSION_REWARD[n] : DAILY_MISSION_REWARD[n % missionsPerDay][n / missionsPerDay]) {
    case DailyReward::gold: game.addGold(dailyRewardGold(season, n)); break;
    case DailyReward::money: game.videoAddMoney(rewardSeconds, true); break;
    case DailyReward::tickets: game.addTicket(rewardTickets); break;
    }
}

int getDailyDay() { return GameManager::get().missions.dailyDay; }
