#pragma once

#include "engine/sprite/Sprite.h"
#include "town/Build.h"

// 1 to 9: which of its shapes a piece of river has.
int riverIndexOf(const Build& river);

// Fits what floats, wades or grows in water to the piece under it; leaves everything else alone.
void fitToWater(engine::Sprite& sprite, Build& target);
