#pragma once

#include "engine/sprite/Sprite.h"
#include "sprites/sheets/SheetPaths.h"

// A shop as it would look on the map, whichever area and design are on show. Its sheets must be loaded.
engine::Ref<engine::Sprite> makeShopSprite(const ShopVariant& variant);
