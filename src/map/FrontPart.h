#pragma once

#include "engine/sprite/Sprite.h"
#include "map/TileLayout.h"

class Build;

// The second sprite of an item that people pass through or over, drawn in front of them; or the light that an item
// throws on the ground.
struct FrontPart {
    engine::Ref<engine::Sprite> sprite;  // null for most items
    bool onGround = false;
};

// `body` is the item's sprite, in its place already. It gives up the parts that it was made with.
FrontPart splitFrontPart(engine::Sprite& body, const Build& build, const TileLayout& layout);
