#pragma once

#include <vector>

#include "town/Item.h"

// The prizes that come in sets: who owns what, and what that puts into the catalogue.

void loadSpItems();
void ownSpItem(int group, int entry);
bool isSPItemGet(int group, int entry);
bool isSpGroupComplete(int group);
bool isSameSpItem(int group, int type, int n);  // an owned prize holds that piece; n is counted from 2000
bool isSPMaterialGet(int type, int number);     // facilities too by 2000 + their number
bool isSPMaterialGet(Item item);
std::vector<int> getSPItemNumbers(int type);  // the owned materials, in the order of the catalogue
int getSetNumber(int type, int number);       // -1 for an item of no set
