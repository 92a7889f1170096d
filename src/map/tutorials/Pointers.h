#pragma once

#include "engine/sprite/Sprite.h"
#include "engine/widget/Button.h"

struct AreaMap;

// With what the map's tutorials lead the eye. An `overlay` is that of the page on show.

// As large as the map; it dims what lies on it below z: at 0 the landscape, so that the tiles stand out.
engine::Ref<engine::Node> addMapVeil(AreaMap& map, int z);

// These last as long as the page.
void veilMap(AreaMap& map, int z);
void shade(engine::Button& button);

void addInstruction(engine::Node& overlay, std::string_view picture);  // along the bottom of the screen

void pointAtTile(engine::Node& overlay, const AreaMap& map, int tile);  // for as long as the map stands still

// The finger follows the button, and shows only while that does. Over a veil, a copy stands for the button.
void pointAt(engine::Node& overlay, engine::Button& button, bool withCopy = false);
