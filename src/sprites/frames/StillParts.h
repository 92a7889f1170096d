#pragma once

#include "sprites/Part.h"

// Adds the parts that lie on an item's still frame, and gives the whole its night look.
void addStillParts(engine::Sprite& sprite, const Look& look);
