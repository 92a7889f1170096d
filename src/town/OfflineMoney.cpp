#include "town/OfflineMoney.h"

#include "town/GameManager.h"

namespace {

constexpr auto pendingKey = "out_game_money";

}  // namespace

void putOfflineMoneyAside() {
    const TrillionNumber earned = GameManager::get().getOfflineMoney();
    if (earned > 0) saveAmount(pendingKey, pendingOfflineMoney() + earned);
}

TrillionNumber pendingOfflineMoney() { return loadAmount(pendingKey); }

void payOfflineMoney(bool twice) {
    const TrillionNumber amount = pendingOfflineMoney();
    saveAmount(pendingKey, 0);
    GameManager::get().addMoney(twice ? amount * 2.f : amount, true, true);
}
