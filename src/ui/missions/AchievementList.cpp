/*
 * Turns the game's mission state into the lists that the achievements menu shows, and passes
 * claims back by kind. Entries are copies of the state at the time of listing, so after a claim
 * the lists have to be made again.
 */
#include "ui/missions/AchievementList.h"

#include "missions/Achievements.h"
#include "town/GameManager.h"
#include "town/tables/MissionTables.h"

using enum Achievement::Kind;

// The same functions answer questions when their last argument is false, as in the lists below;
// true makes the claim. A rank matches no line and nothing happens.
void Achievement::claim() const {
    if (kind == regular) getMissionBonus(id, false, true);
    if (kind == newer) getNewMissionBonus(id, true);
    if (kind == hidden) getHideMission(id, true);
}

std::vector<Achievement> listAchievements() {
    std::vector<Achievement> list;
    for (int id = 0; id < std::ssize(MISSION_MAX);) {
        // A newer mission's listPosition is its index in the finished list. With position 3, it
        // follows regular missions 0 to 2, and regular mission 3 moves to index 4. The id advances
        // only when a regular mission is added. Positions must differ, and must be reached while
        // regular missions remain, or the entry is left out.
        const auto between = std::ranges::find(NEWT_MISSION_DATA, int(list.size()), &NewMissionGoal::listPosition);
        if (const int row = int(between - NEWT_MISSION_DATA.begin()); between != NEWT_MISSION_DATA.end()) {
            list.push_back({newer, row, getNewMissionBonus(row, false)});
        } else {
            list.push_back({regular, id, getMissionBonus(id, false, false)});
            ++id;
        }
    }
    for (int id = 0; id < std::ssize(HIDE_MISSION_DATA); ++id) {
        // The count may also be one of the HiddenMission marks, so these are compared before or in
        // place of the target.
        const int count = getHideMission(id, false);
        if (count == HiddenMission::notOpened || count == HiddenMission::outOfSight) continue;
        const int unclaimed = count >= HIDE_MISSION_DATA[id].target ? MissionState::complete : MissionState::running;
        list.push_back({hidden, id, count == HiddenMission::claimed ? MissionState::claimed : unclaimed});
    }
    return list;
}

std::vector<Achievement> listRanks() {
    constexpr int mostEntries = 12;
    GameManager& game = GameManager::get();
    std::vector<Achievement> list;
    // Ranks use the odd numbers here: entry 3 asks for 7. The menu shows that entry's gift under
    // the even number 6.
    for (int i = 0; i < std::min(game.progress.openAreaCount, mostEntries); ++i)
        list.push_back({rank, i, getMissionBonus(2 * i + 1, true, false)});
    return list;
}

std::vector<int> undiscoveredMissions() {
    std::vector<int> ids;
    // Only notOpened counts here; missions marked outOfSight appear neither in this list nor in
    // listAchievements.
    for (int id = 0; id < std::ssize(HIDE_MISSION_DATA); ++id)
        if (getHideMission(id, false) == HiddenMission::notOpened) ids.push_back(id);
    return ids;
}
