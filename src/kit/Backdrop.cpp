/*
 * Draws a veil over the whole screen, whose strength follows the scale of its dialog.
 */
#include "kit/Backdrop.h"

#include "engine/draw/DrawList.h"
#include "services/Game.h"

using namespace engine;

bool Backdrop::init(uint8_t fullOpacity) {
    setPictures("UI/bg_blackout.png", "", "", PictureSource::file);  // one point
    scale = {Game::SCREEN_SIZE.w, Game::SCREEN_SIZE.h};
    opacity = fullOpacity;
    return true;
}

void Backdrop::draw(DrawList& list, const Transform& world) const {
    const Size screen = Game::SCREEN_SIZE;
    // With opacity 200 and a dialog at half size this gives 100; the clamp holds it at 200 if the
    // dialog overshoots.
    const auto strength = uint8_t(std::lround(opacity * std::clamp(world.a / screen.w, 0.f, 1.f)));
    if (picture() && strength > 0) list.picture(*picture(), {screen.w, 0, 0, screen.h}, {color, strength});
}
