/*
 * Moves shop missions through their statuses and queues the small rewards for shop levels.
 * shopMissionFinish takes a step only from the statuses that allow it and ignores it otherwise, so
 * reporting the same event again changes nothing. The statuses live in GameManager's
 * missions.shop, where getShopMissionStatus turns an unseen status into its seen one. Mini
 * missions wait in a list of their own, oldest first, and leave it when getMiniMissionBonus pays
 * them.
 */
#include "missions/ShopMissions.h"

#include "missions/MissionIds.h"
#include "missions/PlacementMissions.h"
#include "town/GameManager.h"
#include "town/ShopGoals.h"
#include "town/ShopManager.h"
#include "town/tables/MissionTables.h"

namespace {

using namespace ShopMissionStatus;

struct MiniReward {
    long money;
    int gold;
};

// For shop levels 10, 50 and 100.
constexpr MiniReward miniRewards[] = {{10'000, 5}, {100'000, 5}, {1'000'000, 10}};

void achieve(GameManager& game, int n) {
    game.missions.shop.set(n, achievedUnseen);
    openSequel(SHOP_MISSION_DATA[n].shop);
    ShopManager::get().resetMissionIncrease(game.bonusSetItems());
    game.addNews(NewsId::shopMissionDone);
}

}  // namespace

void shopMissionFinish(int n, int step) {
    GameManager& game = GameManager::get();
    const int status = game.missions.shop[n];
    const bool isTaken = status == takenUnseen || status == taken;
    if (step == ShopMissionStep::open && status == notOpened) {
        game.missions.shop.set(n, openUnseen);
        game.addNews(NewsId::shopMissionOpened);
    } else if (step == ShopMissionStep::takeOn && (status == openUnseen || status == open)) {
        // The new status is stored before achieve or checkStanding runs: the achieve step is
        // accepted only for a mission already taken on, and what stands in the area may meet the
        // demand at once.
        game.missions.shop.set(n, takenUnseen);
        // The pieces of the set pay in all areas.
        if (n == ShopMissionId::chinatownPieces && game.bonusSetItems() > 0) achieve(game, n);
        checkStanding();
    } else if (step == ShopMissionStep::achieve && isTaken) {
        achieve(game, n);
    } else if (step == ShopMissionStep::switchOff && isTaken) {
        game.missions.shop.set(n, open);
        const ShopMission& mission = SHOP_MISSION_DATA[n];
        if (mission.kind == ShopMission::choice) ShopManager::get().resetExtra(mission.shop, -1);
    }
}

int getShopMissionStatus(int n, bool markSeen) {
    GameManager& game = GameManager::get();
    const int status = game.missions.shop[n];
    const bool isUnseen = status == openUnseen || status == takenUnseen || status == achievedUnseen;
    // Adding 1 relies on each unseen status being directly followed by its seen one. The caller
    // still gets the old status, so it can show the mission as new this once.
    if (markSeen && isUnseen) game.missions.shop.set(n, status + 1);
    return status;
}

bool isNewShopMission(int kind) {
    const GameManager& game = GameManager::get();
    for (int n = 0; n < std::ssize(SHOP_MISSION_DATA); ++n) {
        const int status = game.missions.shop[n];
        if ((kind == 0 || kind == 1) && (status == openUnseen || status == achievedUnseen)) return true;
        if ((kind == 0 || kind == 2) && status == takenUnseen) return true;
    }
    return false;
}

void addMiniMission(int id) { GameManager::get().missions.mini.append({id}); }

int getMiniMission() {
    const GameManager& game = GameManager::get();
    return game.missions.mini.empty() ? -1 : game.missions.mini.records().front().first;
}

int getMiniMissionBonus() {
    GameManager& game = GameManager::get();
    const int id = getMiniMission();
    if (id < 0) return 0;
    const auto& waiting = game.missions.mini.records();
    game.missions.mini.replace({waiting.begin() + 1, waiting.end()});

    // Early and late ids both run through the three rewards in turn: an early id 4 gives 4 % 3 =
    // 1, so 100'000 money and 5 gold.
    const MiniReward& reward = miniRewards[(id < firstLateMiniMission ? id : id - firstLateMiniMission) % 3];
    game.addMoney(TrillionNumber(reward.money), true, true);
    game.addGold(reward.gold);
    return reward.gold;
}
