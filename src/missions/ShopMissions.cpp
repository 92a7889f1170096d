// Goals that raise one shop's income for good, and the small rewards for shop levels.
#include "missions/MissionIds.h"
#include "missions/PlacementRule.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ShopGoals.h"
#include "town/ShopManager.h"
#include "town/tables/MissionTables.h"

namespace {

using namespace ShopMissionStatus;
using namespace items;

struct MiniReward {
    long money;
    int gold;
};

// For shop levels 10, 50 and 100.
constexpr MiniReward miniRewards[] = {{10'000, 5}, {100'000, 5}, {1'000'000, 10}};

// What stands already need not be built again after the mission is taken on.
bool standsAlready(const GameManager& game, int n) {
    using namespace rules;
    if (n == ShopMissionId::chinatownPieces) return game.bonusSetItems() > 0;
    return n == ShopMissionId::riceHarvest && countStanding(game, goldenRicePlants) >= 9 &&
           countStanding(game, thatchedFarmhouse) > 0;
}

void achieve(GameManager& game, int n) {
    game.missions.shop.set(n, achievedUnseen);
    openSequel(game, SHOP_MISSION_DATA[n].shop);
    ShopManager::get().resetMissionIncrease(game.bonusSetItems());
    game.addNews(NewsId::shopMissionDone);
}

}  // namespace

void GameManager::shopMissionFinish(int n, int step) {
    const int status = missions.shop[n];
    const bool isTaken = status == takenUnseen || status == taken;
    if (step == ShopMissionStep::open && status == notOpened) {
        missions.shop.set(n, openUnseen);
        addNews(NewsId::shopMissionOpened);
    } else if (step == ShopMissionStep::takeOn && (status == openUnseen || status == open)) {
        missions.shop.set(n, takenUnseen);
        if (standsAlready(*this, n)) achieve(*this, n);
    } else if (step == ShopMissionStep::achieve && isTaken) {
        achieve(*this, n);
    } else if (step == ShopMissionStep::switchOff && isTaken) {
        missions.shop.set(n, open);
        const ShopMission& mission = SHOP_MISSION_DATA[n];
        if (mission.kind == ShopMission::choice) ShopManager::get().resetExtra(mission.shop, -1);
    }
}

int GameManager::getShopMissionStatus(int n, bool markSeen) {
    const int status = missions.shop[n];
    const bool isUnseen = status == openUnseen || status == takenUnseen || status == achievedUnseen;
    if (markSeen && isUnseen) missions.shop.set(n, status + 1);
    return status;
}

bool GameManager::isNewShopMission(int kind) const {
    for (int n = 0; n < std::ssize(SHOP_MISSION_DATA); ++n) {
        const int status = missions.shop[n];
        if ((kind == 0 || kind == 1) && (status == openUnseen || status == achievedUnseen)) return true;
        if ((kind == 0 || kind == 2) && status == takenUnseen) return true;
    }
    return false;
}

void GameManager::addMiniMission(int id) { missions.mini.append({id}); }

int GameManager::getMiniMission() const { return missions.mini.empty() ? -1 : missions.mini.records().front().first; }

int GameManager::getMiniMissionBonus() {
    const int id = getMiniMission();
    if (id < 0) return 0;
    const auto& waiting = missions.mini.records();
    missions.mini.replace({waiting.begin() + 1, waiting.end()});

    const MiniReward& reward = miniRewards[(id < firstLateMiniMission ? id : id - firstLateMiniMission) % 3];
    addMoney(TrillionNumber(reward.money), true, true);
    addGold(reward.gold);
    return reward.gold;
}
