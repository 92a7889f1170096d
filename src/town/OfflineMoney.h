#pragma once

#include "foundation/TrillionNumber.h"

// What the time away has earned waits in the save until the player takes it, however the game ends meanwhile.

TrillionNumber getOfflineMoney();  // for the time since the game was left; pays nothing
void putOfflineMoneyAside();       // once for each absence
TrillionNumber pendingOfflineMoney();
void payOfflineMoney(bool twice);
