#pragma once

class GameManager;

inline constexpr int shopWithIslandMission = 7;  // it waits for the pearl island's tutorial

// What a shop's level-up means to the missions.
void countLevelUp(GameManager& game, int newLevel);
void checkGoalsOfShop(GameManager& game, int shop);
void openFirstShopMission(GameManager& game, int shop);  // if the shop has come that far
void openShopMissionOfPrizes(GameManager& game);
