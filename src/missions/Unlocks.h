#pragma once

#include <vector>

#include "town/Item.h"

// What town ranks, shops and the material shop have made available. An `index` is counted from 1000.

bool isUnlocked(int type, int number);
bool isUnlocked(Item item);
void unlockShop(int id);
void unlockRanks();  // up to the town level
bool isUnlockMissionItem(int type, int number);
bool isUnlockedMaterial(int type, int index);
std::vector<int> getUnlockedMaterials(int type);  // their indexes, ascending
void unlockMaterial(int type, int index);
void unlockSetOf(int type, int index);  // the other members, if it belongs to a set
void checkUnlockSet();
void checkOverLockMaterial();
