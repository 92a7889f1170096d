#pragma once

#include "foundation/TrillionNumber.h"
#include "town/Item.h"

// What items cost, and whether the player can pay.

TrillionNumber getBuildPrice(int type, int num);
int getBuildGoldIfCan(int type, int num);  // -1 when it costs money
bool isTooLargeHere(Item item);            // the island has few tiles
bool canBuyBuild(int type, int num, bool charge);
bool canBuyLockedMaterial(int type, int index, bool buy);
