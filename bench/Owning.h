#pragma once

class GameManager;

// The highest town level, with every material unlocked and every special item won.
void ownEverything(GameManager& game);
