/*
 * Counts progress in missions and pays gold for those that are complete. The counters live in
 * GameManager::missions: the adding functions raise them and post news when a target is met, and
 * the bonus functions report their state and, if asked to claim, mark them before paying. A
 * claimed mark is negative where `advance` and `stateOf` read it, which ends both counting and
 * paying. Seasonal ids count and open only during their event.
 */
#include "missions/Achievements.h"

#include <algorithm>
#include <climits>

#include "missions/MissionIds.h"
#include "missions/Rewards.h"
#include "town/FigureNames.h"
#include "town/GameManager.h"
#include "town/Season.h"
#include "town/tables/MissionTables.h"

namespace {

// Lies outside the range of real counts, so one number can hold both the progress and the fact
// that it has been paid for.
constexpr int claimedCounter = -1;
// The last rank limits only the search in hasRankReward; getRankBonus does not look at it.
constexpr int rankRewardGold = 10, lastRankWithBadge = 16;

using HiddenIds = ShortList<int, 19>;
constexpr HiddenIds halloweenIds = {3, 4, 31, 32, 33, 54, 55, 56, 57};
// This list fills all 19 places of HiddenIds, so one more id needs a larger capacity there.
constexpr HiddenIds christmasIds = {5, 6, 7, 34, 35, 36, 37, 38, 46, 47, 48, 49, 50, 58, 59, 60, 61, 62, 63};
// 36 is also among the Christmas ids and is in season during either event.
constexpr HiddenIds newYearIds = {8, 9, 36, 40, 41};
constexpr HiddenIds retiredIds = {25, 26, 27, 39, 42, 53};
constexpr HiddenIds lateAreaIds = {22, 23};
constexpr int areasForLateIds = 11;

// Retired ids are refused before any season is looked at. An id in none of the lists is in season
// all year; one in several needs only one of its events to be on.
bool isInSeason(int id) {
    if (retiredIds.contains(id)) return false;
    const bool halloween = halloweenIds.contains(id);
    const bool christmas = christmasIds.contains(id);
    const bool newYear = newYearIds.contains(id);
    if (!halloween && !christmas && !newYear) return true;
    return (halloween && isInHalloween()) || (christmas && isInXmas()) || (newYear && isInNewYear());
}

// Answers whether the counter has just met its target. A negative one does not count.
bool advance(RememberedNumbers& counters, int id, int amount, int target) {
    if (counters[id] < 0) return false;
    // 0LL makes the sum long long, so it cannot overflow before it is capped at INT_MAX.
    counters.set(id, int(std::min<long long>(0LL + counters[id] + amount, INT_MAX)));
    // Only an exact hit answers true, so steps of one bring the news once: with a target of 10,
    // going from 9 to 10 does and from 10 to 11 does not.
    return counters[id] == target;
}

int stateOf(int counter, bool isComplete) {
    if (counter == claimedCounter) return MissionState::claimed;
    return isComplete ? MissionState::complete : MissionState::running;
}

// The litter mission has two counters, and the smaller one decides: 10 and 4 against a target of
// 10 is still running. Its claimed mark is kept in the first of them, so that is the one handed to
// stateOf.
int regularState(const Missions& missions, int id) {
    if (id != MissionId::litter) return stateOf(missions.regular[id], missions.regular[id] >= MISSION_MAX[id]);
    return stateOf(missions.twoPart[0], std::min(missions.twoPart[0], missions.twoPart[1]) >= MISSION_MAX[id]);
}

int newerState(const Missions& missions, int id) {
    return stateOf(missions.newer[id], missions.newer[id] >= NEWT_MISSION_DATA[id].target);
}

bool isHiddenComplete(const Missions& missions, int id) { return missions.hidden[id] >= HIDE_MISSION_DATA[id].target; }

bool hasMissionReward(const Missions& missions) {
    for (int id = 0; id < std::ssize(MISSION_MAX); ++id) {
        if (regularState(missions, id) == MissionState::complete) return true;
    }
    for (int id = 0; id < std::ssize(NEWT_MISSION_DATA); ++id) {
        if (newerState(missions, id) == MissionState::complete) return true;
    }
    for (int id = 0; id < std::ssize(HIDE_MISSION_DATA); ++id) {
        if (isHiddenComplete(missions, id)) return true;
    }
    return false;
}

bool hasRankReward(const Missions& missions, int townLv) {
    // Looks at every second level from 0 that lies below the town's: at town level 5 these are 0,
    // 2 and 4.
    for (int level = 0; level <= lastRankWithBadge && level < townLv; level += 2) {
        if (missions.rankRewards[level] == 0) return true;
    }
    return false;
}

// A mark of 0 means that the reward has not been taken. The state returned is the one before the
// claim, so `complete` tells a claiming caller that gold was paid just now, and the next call
// answers `claimed`.
int getRankBonus(int level, bool claim) {
    GameManager& game = GameManager::get();
    const int mark = game.missions.rankRewards[level];
    const int state = stateOf(mark, mark == 0 && game.progress.townLv >= level);
    if (!claim || state != MissionState::complete) return state;
    game.missions.rankRewards.set(level, claimedCounter);
    game.addGold(rankRewardGold);
    return state;
}

}  // namespace

void missionAdd(int id, int sub, int amount) {
    GameManager& game = GameManager::get();
    const int target = MISSION_MAX[id];
    // For litter, `sub` picks the half to count, 0 or 1, and `1 - sub` is the other. `advance`
    // must stay on the left of `&&`, as it does the counting: behind the test of the other half,
    // it would be skipped while that half is unfinished. Other missions ignore `sub`.
    const bool met = id == MissionId::litter ? advance(game.missions.twoPart, sub, amount, target) &&
                                                   game.missions.twoPart[1 - sub] == target
                                             : advance(game.missions.regular, id, amount, target);
    if (met) game.addNews(NewsId::missionDone);
}

void newMissionAdd(int id) {
    GameManager& game = GameManager::get();
    if (advance(game.missions.newer, id, 1, NEWT_MISSION_DATA[id].target)) game.addNews(NewsId::missionDone);
}

void hideMissionAdd(int id, bool open) {
    GameManager& game = GameManager::get();
    // Outside its season an id is neither opened nor counted, and its counter stays as it is.
    if (!isInSeason(id)) return;
    if (!open) {
        if (advance(game.missions.hidden, id, 1, HIDE_MISSION_DATA[id].target)) game.addNews(NewsId::missionDone);
        return;
    }
    // Opening works once. Without this test a repeated call would set progress already made back
    // to 0.
    if (game.missions.hidden[id] != HiddenMission::notOpened) return;
    game.missions.hidden.set(id, 0);
    if (id != HiddenMissionId::ducks) game.addNews(NewsId::hiddenMissionFound);  // that one is open from the start
}

int getMissionBonus(int id, bool sp, bool claim) {
    GameManager& game = GameManager::get();
    // With `sp` the id is a town level and not a mission.
    if (sp) return getRankBonus(id, claim);
    const int state = regularState(game.missions, id);
    if (!claim || state != MissionState::complete) return state;
    if (id == MissionId::litter) {
        // Marked in the first counter, where regularState looks for it; the second keeps its
        // count.
        game.missions.twoPart.set(0, claimedCounter);
    } else {
        game.missions.regular.set(id, claimedCounter);
    }
    game.addGold(goldByRarity[MISSION_RARE[id]]);
    return state;
}

int getNewMissionBonus(int id, bool claim) {
    GameManager& game = GameManager::get();
    const int state = newerState(game.missions, id);
    if (!claim || state != MissionState::complete) return state;
    // Marked before the gold is added, so a second claim finds `claimed` and pays nothing.
    game.missions.newer.set(id, claimedCounter);
    game.addGold(goldByRarity[NEWT_MISSION_DATA[id].rarity]);
    return state;
}

// What comes back depends on the call. Without a claim it is the counter, or outOfSight for a
// mission that is not to be listed. A successful claim gives the rarity, and a claim on a visible
// but unfinished mission gives -1.
int getHideMission(int id, bool claim) {
    GameManager& game = GameManager::get();
    const int counter = game.missions.hidden[id];
    // What was completed during its event stays in the list afterwards.
    if (!isHiddenComplete(game.missions, id)) {
        // The two late ids stay out of sight with 10 open areas and may appear from 11 on. A
        // mission already claimed is exempt from this and from the season, so it remains in the
        // list.
        const bool isEarly = lateAreaIds.contains(id) && game.progress.openAreaCount < areasForLateIds;
        if (counter != HiddenMission::claimed && (isEarly || !isInSeason(id))) return HiddenMission::outOfSight;
        return claim ? -1 : counter;
    }
    if (!claim) return counter;
    game.missions.hidden.set(id, HiddenMission::claimed);
    game.addGold(goldByRarity[HIDE_MISSION_DATA[id].rarity]);
    return HIDE_MISSION_DATA[id].rarity;
}

bool isNewMission(int scope) {
    GameManager& game = GameManager::get();
    // Asked for on every call, which does no harm: out of season it returns at once, and an opened
    // mission is not opened again.
    hideMissionAdd(HiddenMissionId::christmasPiece, true);  // it opens with the event itself
    // A negative scope asks for both kinds of reward, 0 for missions alone and a positive one for
    // ranks alone.
    return (scope <= 0 && hasMissionReward(game.missions)) ||
           (scope != 0 && hasRankReward(game.missions, game.progress.townLv));
}

// Called in every frame, so a mission that has met its target is left alone.
void checkBadGimmickMission() {
    GameManager& game = GameManager::get();
    // The last area is left out on purpose: whoever stays there counts for neither mission.
    for (int area = 0; area < areaTotal; ++area) {
        const int kind = game.badGimmick[area];
        // Two kinds of figure feed the same mission, and any other value gives -1, which counts
        // for none.
        const int id = kind == figures::sneakyPickpocket || kind == figures::wallScribbler ? MissionId::thievesStay
                       : kind == figures::noisyBiker                                       ? MissionId::bikersStay
                                                                                           : -1;
        // Each area adds one of its own, so two areas with the same kind add two in one frame. The
        // state is read anew for each area, so counting stops as soon as the target is met, even
        // within a frame.
        if (id >= 0 && regularState(game.missions, id) == MissionState::running) missionAdd(id, -1, 1);
    }
}
