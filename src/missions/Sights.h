#pragma once

class GameManager;

// Hidden missions for what is to be seen in the area on show: asked at each load and placement, and at nightfall.
void checkSights(GameManager& game);

bool attractsFireflies(const GameManager& game);
