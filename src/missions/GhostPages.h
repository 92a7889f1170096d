#pragma once

#include "town/ItemNames.h"

// The ghosts of Halloween 2021, from the tree sprite to the neon sign, are pages of the book of people.
inline constexpr int firstGhostEntry = 155, ghostCount = 13;

// Who has found them all gets its recipe.
inline constexpr int ghostRewardShop = items::ghostStoryTavern.number;
