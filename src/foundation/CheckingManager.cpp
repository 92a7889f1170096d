#include "foundation/CheckingManager.h"

#include "foundation/DataManager.h"

void CheckingManager::reload() {
    outGameCheck = DataManager::get().loadData(outGameCheckKey, false);
    badGimmickTime = DataManager::get().loadData(badGimmickTimeKey, "0");
}
