#pragma once

#include <string_view>

#include "engine/sprite/Sprite.h"

// What the scenes before the town share.

inline constexpr double sceneFadeSeconds = 0.3;

// In the middle of the screen, and large enough to fill it.
void fillScreen(engine::Node& picture);
engine::Ref<engine::Sprite> makeScenery(std::string_view file);

// The game's name on its picture.
engine::Ref<engine::Node> makeTitlePicture();
