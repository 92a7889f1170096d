#pragma once

class GameManager;

// What a shop's level-up means to the missions.
void countLevelUp(GameManager& game, int newLevel);
void checkGoalsOfShop(GameManager& game, int shop);
