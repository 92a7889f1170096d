/*
 * Works out what the time away has earned, keeps it in the save and pays it out on request.
 * putOfflineMoneyAside() adds to any sum still pending, and payOfflineMoney() clears that sum
 * before it pays.
 */
#include "town/OfflineMoney.h"

#include "engine/core/Clock.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "town/GameManager.h"

namespace {

constexpr auto pendingKey = "out_game_money";
constexpr int64_t leastSecondsAway = 300, mostSecondsAway = 21'600;
constexpr float offlineShare = 0.1f;  // of the time, and again of its income

}  // namespace

TrillionNumber getOfflineMoney() {
    const int64_t left = DataManager::get().loadData(saveKey::leaveTime, int64_t(0));
    const int64_t away = left > 0 ? engine::Clock::get().now() - left : 0;
    // A clock set back gives a negative time and ends here too.
    if (away < leastSecondsAway) return 0;
    // Six hours or more count as 21600 * 0.1 = 2160 seconds, and a tenth of their income is paid.
    return GameManager::get().outGameMoney(long(float(std::min(away, mostSecondsAway)) * offlineShare)) * offlineShare;
}

void putOfflineMoneyAside() {
    const TrillionNumber earned = getOfflineMoney();
    if (earned > 0) saveAmount(pendingKey, pendingOfflineMoney() + earned);
}

TrillionNumber pendingOfflineMoney() { return loadAmount(pendingKey); }

void payOfflineMoney(bool twice) {
    const TrillionNumber amount = pendingOfflineMoney();
    saveAmount(pendingKey, 0);
    GameManager::get().addMoney(twice ? amount * 2.f : amount, true, true);
}
