// The goals of each area, and the targets that decide when the town may rise.
#include <algorithm>

#include "town/GameManager.h"
#include "town/ShopManager.h"
#include "town/tables/AreaTables.h"
#include "town/tables/MissionTables.h"

namespace {

// From this level on, and at level 16, money is all that a level-up asks for.
constexpr int firstLateLevel = 20, moneyOnlyLevel = 16;

bool isUnseen(int status) {
    return status == TownMissionStatus::openUnseen || status == TownMissionStatus::completeUnseen;
}

int countInRow(const Missions& missions, int row, bool (*counts)(int status)) {
    int count = 0;
    for (int index = 0; index < TOWN_MISSION_BONUS[row].size(); ++index) count += counts(missions.town[row][index]);
    return count;
}

int shopsIn(int area) {
    int count = 0;
    for (int slot = 0; slot < shopSlotCount; ++slot)
        count += ShopManager::get().getNumberOfShop(slot, area, true, true);
    return count;
}

bool isReached(const TownProgress& progress, int target) {
    const int town = progress.openAreaCount;
    if (target == TownTarget::missions) return progress.doneTownMissions >= AREA_TARGET_MISSION[town - 1];
    if (target == TownTarget::shops) return shopsIn(areaOpenedAs(town)) >= AREA_TARGET_SHOP[town - 1];
    return progress.newestAreaMoney > progress.targetMoney;
}

}  // namespace

int GameManager::getTownStatus(int row, int index, bool markSeen) {
    const int status = missions.town[row][index];
    if (markSeen && isUnseen(status)) missions.town[row].set(index, status + 1);
    return status;
}

void GameManager::townAdd(int row, int index, bool open) {
    const int status = missions.town[row][index];
    if (open) {
        if (status != TownMissionStatus::locked) return;
        missions.town[row].set(index, TownMissionStatus::openUnseen);
        addNews(NewsId::townMissionOpened);
    } else if (status == TownMissionStatus::openUnseen || status == TownMissionStatus::open) {
        ++progress.doneTownMissions;
        checkTarget(TownTarget::missions);
        missions.town[row].set(index, TownMissionStatus::completeUnseen);
        addNews(NewsId::townMissionDone);
    }
}

void GameManager::getTownBonus(int row, int index) {
    const int status = missions.town[row][index];
    if (status != TownMissionStatus::completeUnseen && status != TownMissionStatus::complete) return;
    missions.town[row].set(index, TownMissionStatus::claimed);
    addGold(TOWN_MISSION_BONUS[row][index]);
}

bool GameManager::isNewTown() const {
    return countInRow(missions, Missions::commonRow, isUnseen) > 0 || countInRow(missions, nowArea, isUnseen) > 0;
}

int GameManager::getFinishTown(int row) const {
    return countInRow(missions, row, [](int status) { return status >= TownMissionStatus::completeUnseen; });
}

int GameManager::getUnlockedTown(int area) const {
    if (openingRankOf(area) > progress.openAreaCount) return -1;
    return countInRow(missions, area, [](int status) { return status >= TownMissionStatus::openUnseen; });
}

void GameManager::checkTarget(int kind) {
    auto& reached = progress.targetFlags;
    const int level = progress.townLv;
    const int firstLevelOfTown = 2 * (progress.openAreaCount - 1);
    if (level >= maxTownLevel) return;
    if (progress.openAreaCount < progress.areasOfLevel()) return;  // the money is still that of the area before

    const bool opensArea = level == firstLevelOfTown + 1;
    if (opensArea || level == moneyOnlyLevel || level >= firstLateLevel) {
        if (!isReached(progress, TownTarget::money)) return;
        reached[TownTarget::levelUp] = true;
        if (opensArea) reached[TownTarget::nextArea] = true;
        return;
    }
    if (level != firstLevelOfTown) return;

    if (isReached(progress, kind)) reached[kind] = true;
    if (!reached[TownTarget::money] || !reached[TownTarget::shops]) return;
    if (reached[TownTarget::missions]) {
        reached[TownTarget::levelUp] = true;
    } else if (level == 0 && currentTutorial != TutorialId::rankMissions && !getTutor(TutorialId::rankMissions)) {
        // A beginner who lacks only the missions is told so.
        pendingTutorial = TutorialId::rankMissions;
    }
}
