#pragma once

// Goals that raise one shop's income for good, and the small rewards for shop levels. To the player they are the
// orders of the shops' owners; SHOP_MISSION_DATA (town/tables/MissionTables.cpp) says what each pays.

void shopMissionFinish(int n, int step);         // a ShopMissionStep
int getShopMissionStatus(int n, bool markSeen);  // a ShopMissionStatus
bool isNewShopMission(int kind);                 // unseen: 1 opened or achieved, 2 taken on, 0 any of these
void addMiniMission(int id);
int getMiniMission();       // the oldest, or -1
int getMiniMissionBonus();  // pays it; answers the gold
