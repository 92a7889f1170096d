#pragma once

#include "town/ItemNames.h"

inline constexpr int shopWithIslandMission = items::liquorStore.number;  // it waits for the pearl island's tutorial

inline constexpr int firstLateMiniMission = 1000;  // their ids start anew from here
bool isMiniMission(int id);

// What a shop's level-up means to the missions.
void countLevelUp(int newLevel);
void checkGoalsOfShop(int shop);
void openFirstShopMission(int shop);  // if the shop has come that far
void openSequel(int shop);            // of its first mission, if that is achieved and the shop high enough
void openShopMissionOfPrizes();
