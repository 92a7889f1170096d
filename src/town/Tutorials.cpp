/*
 * Records which tutorials are finished and opens the missions that follow from them or from a
 * first visit. endTutor marks one as done and then starts what hangs on it: free play after
 * levelUp, the island missions after pearlIsland. isFirstEnter does the like for areas, and takes
 * the state of their missions as its record of earlier welcomes. The tables name missions by their
 * row and index in missions.town, and townAdd opens them.
 */
#include "town/Tutorials.h"

#include "foundation/CheckingManager.h"
#include "foundation/DataManager.h"
#include "foundation/Moments.h"
#include "foundation/SaveKeys.h"
#include "missions/Achievements.h"
#include "missions/MissionIds.h"
#include "missions/TownMissions.h"
#include "town/GameManager.h"
#include "town/ShopGoals.h"

namespace {

// An initializer_list refers to its numbers without owning them, so a copy must not outlive the
// tables.
struct TownMissions {
    int row;
    std::initializer_list<int> indexes;
};

// An area may have several entries. The first must use the row numbered like the area, because
// isFirstEnter tests its first index there.
struct Welcome {
    int area;
    TownMissions missions;
};

// clang-format off
const TownMissions firstMissions[] = {{0, {4, 8, 9, 14, 15, 16, 18}}, {4, {0, 3, 7}}};

const TownMissions islandMissions[] = {
    {0, {20, 21, 22, 23, 25, 27, 28}}, {1, {7}}, {3, {6, 7}}, {4, {8, 9}}, {5, {9}}, {6, {5, 6}}, {8, {7}},
    {9, {8, 9, 10, 11}},
};

// What the first visit to an area opens, its own missions first.
const Welcome welcomes[] = {
    {1, {1, {1, 2, 3, 4}}},
    {1, {9, {5}}},
    {2, {2, {0, 1, 5, 6}}},
    {2, {0, {17}}},
    {3, {3, {0, 2, 3, 4, 5}}},
    {5, {5, {0, 1, 3, 4, 5, 6, 7, 10}}},
    {6, {6, {0, 1, 4}}},
    {7, {7, {1, 2, 3, 5, 6, 7}}},
    {8, {8, {0, 2, 3, 4, 5, 6}}},
    {9, {9, {1, 2, 3, 6, 7}}},
    {11, {11, {0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 14, 15}}},
    {12, {12, {0, 1, 2, 3, 4, 5, 6, 8, 11, 12}}},
    {13, {13, {0, 1, 2, 3, 4, 6, 7, 8, 10, 11, 12, 13}}},
};
// clang-format on

void open(GameManager& game, const TownMissions& missions) {
    for (int index : missions.indexes) townAdd(missions.row, index, true);
}

// From here on the town is the player's: it has goals, visitors and offers, and earns while the game is closed.
void beginFreePlay(GameManager& game) {
    missionAdd(MissionId::firstSteps, -1, 1);
    for (const TownMissions& missions : firstMissions) open(game, missions);

    for (const char* pause : {saveKey::badGimmickTime, saveKey::happyTime, saveKey::santaTime, saveKey::videoTime,
                              saveKey::circusVideoTime}) {
        saveMoment(pause);
    }
    CheckingManager::get().reload();
    DataManager& data = DataManager::get();
    data.saveData(saveKey::newShopTold, true);
    data.saveData(saveKey::mayRecordLeaving, true);
}

}  // namespace

bool getTutor(int id) { return GameManager::get().finishedTutorials[id]; }

void endTutor(int id) {
    GameManager& game = GameManager::get();
    game.finishedTutorials.set(id, true);
    game.currentTutorial = TutorialId::none;
    if (id == TutorialId::badGimmick || id == TutorialId::gold) game.addGold(0);  // saves what has come during them
    if (id == TutorialId::levelUp) beginFreePlay(game);
    if (id != TutorialId::pearlIsland) return;
    openIslandMissions();
    openFirstShopMission(shopWithIslandMission);
}

void openIslandMissions() {
    GameManager& game = GameManager::get();
    const auto isDone = [&](int row, int index) {
        return game.missions.town[row][index] >= TownMissionStatus::completeUnseen;
    };
    // These two continue older missions, so each opens only when the one before it is complete: 19
    // after 15 in row 0, 8 after 3 in row 5.
    if (isDone(0, 15)) townAdd(0, 19, true);
    if (isDone(5, 3)) townAdd(5, 8, true);
    for (const TownMissions& some : islandMissions) open(game, some);
}

// The open missions tell what has been told, for a town may be passed by and entered after newer ones.
bool isFirstEnter(int area) {
    GameManager& game = GameManager::get();
    const auto first = std::ranges::find(welcomes, area, &Welcome::area);
    if (first == std::end(welcomes) || openingRankOf(area) > game.progress.openAreaCount) return false;
    // The first mission leaves the locked state when the welcome opens it, so a second visit ends
    // here.
    if (game.missions.town[area][*first->missions.indexes.begin()] != TownMissionStatus::locked) return false;
    // For an area that is not on show it only answers, and leaves the welcome for the visit
    // itself.
    if (area != game.nowArea) return true;

    constexpr auto key = "newestStory";
    DataManager& data = DataManager::get();
    // max keeps the saved number from going back when an older town is entered late: with 5 saved,
    // an area of rank 3 offers 2 and 5 stays.
    data.saveData(key, std::max(data.loadData(key, 0), openingRankOf(area) - 1));
    if (area < pearlIsland) missionAdd(missionOfArea(area), -1, 1);
    for (const Welcome& welcome : welcomes) {
        if (welcome.area == area) open(game, welcome.missions);
    }
    return true;
}
