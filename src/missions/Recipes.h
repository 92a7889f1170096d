#pragma once

#include <vector>

#include "town/Item.h"

// Which recipes of the pearl island are locked, done, or ready to be combined.

bool waitsForShopMission(Item material);  // some can be combined only once their shop mission is taken on
bool lockCombineShop(int index);
void unlockCombineShop(int index);
std::vector<int> getCombinedNumbers(int type, bool iconsOnly);  // as they were made; `iconsOnly`: one a set
void checkAllCombine();
