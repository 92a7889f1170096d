#pragma once

#include "engine/sprite/Sprite.h"

// Enters in the books whom chance has brought to an item of the map.
void enterGuests(const engine::Sprite& item);
