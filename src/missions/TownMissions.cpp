/*
 * Keeps the statuses of the town missions and decides when the town may rise a level or open its
 * next area. townAdd opens a mission or completes it, getTownStatus marks it as seen, and
 * getTownBonus pays for it once. Each completion raises doneTownMissions and passes through
 * checkTarget, which sets the flags that allow a level-up. Statuses are compared by order, so
 * their values must keep rising from locked to claimed.
 */
#include "missions/TownMissions.h"

#include <algorithm>

#include "missions/PlacementMissions.h"
#include "town/GameManager.h"
#include "town/ShopManager.h"
#include "town/Tutorials.h"
#include "town/tables/MissionTables.h"
#include "town/tables/RankTables.h"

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

// openAreaCount starts at 1 and the target tables at 0, hence town - 1. Any target other than
// missions and shops is taken as money, which must exceed its goal, not just equal it.
bool isReached(const TownProgress& progress, int target) {
    const int town = progress.openAreaCount;
    if (target == TownTarget::missions) return progress.doneTownMissions >= AREA_TARGET_MISSION[town - 1];
    if (target == TownTarget::shops) return shopsIn(areaOpenedAs(town)) >= AREA_TARGET_SHOP[town - 1];
    return progress.newestAreaMoney > progress.targetMoney;
}

}  // namespace

int getTownStatus(int row, int index, bool markSeen) {
    GameManager& game = GameManager::get();
    const int status = game.missions.town[row][index];
    if (markSeen && isUnseen(status)) game.missions.town[row].set(index, status + 1);
    return status;
}

void townAdd(int row, int index, bool open) {
    GameManager& game = GameManager::get();
    const int status = game.missions.town[row][index];
    if (open) {
        if (status != TownMissionStatus::locked) return;
        // Set before checkStanding, which may complete this mission at once and can do so only if
        // it is no longer locked.
        game.missions.town[row].set(index, TownMissionStatus::openUnseen);
        game.addNews(NewsId::townMissionOpened);
        checkStanding();
    } else if (status == TownMissionStatus::openUnseen || status == TownMissionStatus::open) {
        // Counted before checkTarget, so that the mission just done is included in the comparison.
        ++game.progress.doneTownMissions;
        checkTarget(TownTarget::missions);
        game.missions.town[row].set(index, TownMissionStatus::completeUnseen);
        game.addNews(NewsId::townMissionDone);
    }
}

void getTownBonus(int row, int index) {
    GameManager& game = GameManager::get();
    const int status = game.missions.town[row][index];
    if (status != TownMissionStatus::completeUnseen && status != TownMissionStatus::complete) return;
    // Claimed before the gold is added; a second call finds neither complete status and pays
    // nothing.
    game.missions.town[row].set(index, TownMissionStatus::claimed);
    game.addGold(TOWN_MISSION_BONUS[row][index]);
}

bool isNewTown() {
    const GameManager& game = GameManager::get();
    return countInRow(game.missions, Missions::commonRow, isUnseen) > 0 ||
           countInRow(game.missions, game.nowArea, isUnseen) > 0;
}

int getFinishTown(int row) {
    return countInRow(GameManager::get().missions, row,
                      [](int status) { return status >= TownMissionStatus::completeUnseen; });
}

int getUnlockedTown(int area) {
    const GameManager& game = GameManager::get();
    // -1 tells an area that is not open yet from an open one with no unlocked missions, which
    // gives 0.
    if (openingRankOf(area) > game.progress.openAreaCount) return -1;
    return countInRow(game.missions, area, [](int status) { return status >= TownMissionStatus::openUnseen; });
}

void checkTarget(int kind) {
    GameManager& game = GameManager::get();
    auto& reached = game.progress.targetFlags;
    const int level = game.progress.townLv;
    // Each area spans two levels: with three areas open the first is 2 * (3 - 1) = 4. Level 4 asks
    // for money, shops and missions, level 5 for money alone, and level 5 also opens the next
    // area.
    const int firstLevelOfTown = 2 * (game.progress.openAreaCount - 1);
    if (level >= maxTownLevel) return;
    if (game.progress.openAreaCount < game.progress.areasOfLevel())
        return;  // the money is still that of the area before

    const bool opensArea = level == firstLevelOfTown + 1;
    if (opensArea || level == moneyOnlyLevel || level >= firstLateLevel) {
        if (!isReached(game.progress, TownTarget::money)) return;
        reached[TownTarget::levelUp] = true;
        if (opensArea) reached[TownTarget::nextArea] = true;
        return;
    }
    if (level != firstLevelOfTown) return;

    // Only the target asked about is tested; the others count by flags set in earlier calls, and
    // nothing here clears a flag. Each kind must therefore be reported when its own figures
    // change.
    if (isReached(game.progress, kind)) reached[kind] = true;
    if (!reached[TownTarget::money] || !reached[TownTarget::shops]) return;
    if (reached[TownTarget::missions]) {
        reached[TownTarget::levelUp] = true;
        // The lesson below waits while a building is in hand, and may no longer be true by then.
        if (game.pendingTutorial == TutorialId::rankMissions) {
            game.pendingTutorial = TutorialId::none;
            game.finishedTutorials.set(TutorialId::rankMissions, true);
        }
    } else if (level == 0 && game.currentTutorial != TutorialId::rankMissions && !getTutor(TutorialId::rankMissions)) {
        // A beginner who lacks only the missions is told so.
        game.pendingTutorial = TutorialId::rankMissions;
    }
}

int getCompletedTown() { return GameManager::get().progress.doneTownMissions; }
