#pragma once

class GameManager;

// What weeks of play would bring, at no cost.

// The highest town level, with every material unlocked and every special item won.
void ownEverything(GameManager& game);
// Every shop, facility and material that has a recipe.
void combineEverything(GameManager& game);
// Unlocks the shops that all areas share, and raises every shop to that level.
void raiseEveryShop(GameManager& game, int level);
