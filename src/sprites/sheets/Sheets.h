#pragma once

#include <string>

// Which sheets are loaded. Releasing spares what the area on show or the item in hand uses.

void addBuildPlist(int type, int num, bool remove);
void addAllBuildPlist();     // of all that stands in the area
void removeAllBuildPlist();  // of all types but shops
void addPlistWithType(int type);
void removePlistWithType(int type);  // for shops: also those of other areas, designs and times of day
void addLockPlist(int type);
void removeLockPlist(int type);
void addSPGachaPlist(int type);
void removeSPGachaPlist(int type);
void addCombinePlist(int type);
void removeCombinePlist(int type);
void removePlistWithName(const std::string& path);
bool isUsingPlist(int row);       // of PLIST_DATA
bool isUsingShop(int shop);       // -1: any
void loadSheetsOfNewShopLooks();  // from now on
