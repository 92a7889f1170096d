#pragma once

#include "engine/sprite/Sprite.h"
#include "map/TileLayout.h"
#include "sprites/Look.h"
#include "sprites/scenery/SceneryCode.h"

// Gives the sprite of an item its anchor, place and scale on the map. `index` is the item's place in the area's
// list, -1 for the one in hand. The sprite comes at the scale that it was made with.
void setShopPosition(engine::Sprite& sprite, int index, const TileLayout& layout);

void applySceneryAdjustment(engine::Sprite& sprite, int code, bool turned);
