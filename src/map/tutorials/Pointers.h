#pragma once

#include "engine/sprite/Sprite.h"

struct AreaMap;

// With what the map's tutorials lead the eye.

// As large as the map; it dims what lies in `mapNode` below z.
engine::Ref<engine::Node> addMapVeil(AreaMap& map, int z);
