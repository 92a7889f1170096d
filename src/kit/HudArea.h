#pragma once

#include "engine/scene/Stage.h"
#include "services/Game.h"

inline constexpr float headerHeight = 95;  // of the controls along the upper edge

// Along whose edges the controls stand: all of the screen that the device leaves free.
inline engine::Rect hudArea() { return engine::Stage::get().view.safeArea.cutTo({{}, Game::SCREEN_SIZE}); }
