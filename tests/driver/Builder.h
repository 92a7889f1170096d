#pragma once

#include <cstdint>

#include "town/GameManager.h"

// Builds in the area on show by the town's own rules, but at no cost. The map is not told.

// Runs a purchase on borrowed means, and leaves the wallet as it was.
void atNoCost(const TrillionNumber& price, const std::function<void()>& purchase);

// Takes the item in hand and holds its anchor over that tile; false when that is off the board.
bool holdItem(Item item, int tile, bool turned = false);
// False when the rules refuse the place.
bool placeItem(Item item, int tile, bool turned = false);

// Each on the next tile where it may stand; what is in its way is removed.
void makeRoomFor(std::initializer_list<Item> items);

// Covers every free tile: items of every size that fits, as many different ones as there is room for, some of them
// turned, and paving alone on 2 of 19 tiles. The same seed gives the same town.
void fillArea(uint32_t seed = 1);
