/*
 * Reads both copies anew from the save; a missing key gives false or "0".
 */
#include "foundation/CheckingManager.h"

#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"

void CheckingManager::reload() {
    outGameCheck = DataManager::get().loadData(saveKey::returned, false);
    badGimmickTime = DataManager::get().loadData(saveKey::badGimmickTime, "0");
}
