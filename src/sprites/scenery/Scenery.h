#pragma once

#include "engine/sprite/Sprite.h"

// Fits an item to what it stands on; answers a SceneryCode.
int setRiverSpAnimation(engine::Sprite* sprite, int index);
