#pragma once

#include <string>

// What the texts say of the materials of the shop, the draws and the pearl island; empty where there is no such text.

std::string getLockedMaterialData(int type, int index, int field);  // a LockedField
int getLockedMaterialSize(int type);
std::string getPearlItemData(int type, int index, int field);  // a PearlField
int getPearlItemSize(int type);
std::string getSpItemName(int type, int index, int field);  // field 0 the name, 1 the frame
