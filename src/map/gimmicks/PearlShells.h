#pragma once

#include "engine/sprite/Sprite.h"

struct AreaMap;

// The eight shells round the island. They fill and are harvested by themselves, as long as the map lasts.
void addPearlShells(AreaMap& map);

engine::Sprite* showFullShell(engine::Sprite& shell);  // answers its pearl
