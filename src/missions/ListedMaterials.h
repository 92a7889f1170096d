#pragma once

// A material by its place in one of the player's lists, or for place -1 the list's length. Loops had better take the
// list: getSPItemNumbers, getUnlockedMaterials, getCombinedNumbers.

int getSPItemNumber(int type, int index);
int getUnlockedMaterial(int type, int index);
int getCombinedNumber(int type, int index, bool iconsOnly);
