#pragma once

// Gold that somebody is about to hand over. The promise is saved, so that no end of the game breaks it.
void promiseGold(int amount);
void payPromisedGold();  // once; at the start too, if the game ended before
