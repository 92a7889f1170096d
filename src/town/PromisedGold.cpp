/*
 * Keeps one amount of gold in the save until it is paid out; a new promise replaces the old one.
 */
#include "town/PromisedGold.h"

#include "foundation/DataManager.h"
#include "town/GameManager.h"

namespace {

constexpr auto promisedKey = "promised_gold";

}  // namespace

void promiseGold(int amount) { DataManager::get().saveData(promisedKey, amount); }

void payPromisedGold() {
    const int amount = DataManager::get().loadData(promisedKey, 0);
    if (amount <= 0) return;
    // Cleared before paying, so a second call finds 0 and pays nothing.
    promiseGold(0);
    GameManager::get().addGold(amount);
}
