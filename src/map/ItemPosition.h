#pragma once

#include "engine/sprite/Sprite.h"
#include "map/TileLayout.h"

// Gives the sprite of an item its anchor, place and scale on the map. `index` is the item's place in the area's
// list, -1 for the one in hand. The sprite comes at the scale that it was made with.
void setShopPosition(engine::Sprite& sprite, int index, const TileLayout& layout);

// The codes of the scenery variants that lie over a larger item, and take its size once they are put down.
namespace SceneryCode {
enum : int { none = -1, overTwoTiles = 26, overTwoTilesTurned = 27, overFourTiles = 37, overThreeTiles = 39 };
}

// Items have no seasonal or scenery variants yet, so none asks to be moved.
inline int setSceneryLook(engine::Sprite&, int /*index*/) { return SceneryCode::none; }

void applySceneryAdjustment(engine::Sprite& sprite, int code, bool turned);

// What pictures are enlarged by on the map, the small set of sheets being 0.7 of the size.
float lowResScale();

// Too wide for one tile.
bool isWide(const engine::Sprite& sprite);
