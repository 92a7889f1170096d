#pragma once

#include "engine/scene/Stage.h"
#include "services/Game.h"

// Along whose edges the controls of the header and the footer stand: the safe area, but at least of the design's
// width. A tablet's is narrower, and would put them into the town.
inline engine::Rect hudArea() {
    const engine::Rect device = engine::Stage::get().view.safeArea.cutTo({{}, Game::SCREEN_SIZE});
    const float width = std::min(device.w, std::max(Game::SCREEN_SAFE_WIDTH, Game::SCREEN_BASE_SIZE.w));
    return {device.middle().x - width / 2, device.y, width, device.h};
}
