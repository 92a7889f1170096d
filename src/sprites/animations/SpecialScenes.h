#pragma once

#include "engine/sprite/Sprite.h"

// The short scene that a few items play once when the map makes them.
void setBuildSpriteWithSpAnimation(engine::Sprite* sprite, int index);
