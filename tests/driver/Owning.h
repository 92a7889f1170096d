#pragma once

// What weeks of play would bring, at no cost.

// The highest town level, with every material unlocked and every special item won.
void ownEverything();
// Every shop, facility and material that has a recipe.
void combineEverything();
// Unlocks the shops that all areas share, and raises every shop to that level.
void raiseEveryShop(int level);
