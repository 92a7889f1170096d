#pragma once

#include "engine/sprite/Sprite.h"
#include "town/Figure.h"

// Guests whom only an item brings say who they are, and the books know them once it stands on the map.
void introduce(engine::Sprite* guest, Figure who);  // null when the guest stays away
void enterGuests(const engine::Sprite& item);
