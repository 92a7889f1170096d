#pragma once

#include "town/Item.h"

class GameManager;

// Some materials of the pearl island can be combined only once their shop mission is taken on.
bool waitsForShopMission(const GameManager& game, Item material);
