#pragma once

#include "town/ItemNames.h"

class GameManager;

inline constexpr int shopWithIslandMission = items::liquorStore.number;  // it waits for the pearl island's tutorial

inline constexpr int firstLateMiniMission = 1000;  // their ids start anew from here
bool isMiniMission(int id);

// What a shop's level-up means to the missions.
void countLevelUp(GameManager& game, int newLevel);
void checkGoalsOfShop(GameManager& game, int shop);
void openFirstShopMission(GameManager& game, int shop);  // if the shop has come that far
void openSequel(GameManager& game, int shop);  // of its first mission, if that is achieved and the shop high enough
void openShopMissionOfPrizes(GameManager& game);
