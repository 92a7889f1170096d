/*
 * Tells from a saved moment whether the bank is full, and empties it for 300 seconds' worth of
 * income. Emptying does not ask whether it is full.
 */
#include "town/PiggyBank.h"

#include "foundation/Moments.h"
#include "foundation/SaveKeys.h"
#include "missions/Achievements.h"
#include "town/GameManager.h"

namespace {

constexpr int incomeSeconds = 300, fillSeconds = 1800;
constexpr int missions[] = {81, 82};

}  // namespace

bool isPiggyBankFull() { return secondsSince(saveKey::piggyBankTime) >= fillSeconds; }

void emptyPiggyBank() {
    GameManager::get().videoAddMoney(incomeSeconds, true);
    // Filling starts again from now.
    saveMoment(saveKey::piggyBankTime);
    for (int mission : missions) missionAdd(mission, -1, 1);
}
