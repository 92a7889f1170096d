#pragma once

#include <initializer_list>

#include "engine/sprite/Sprite.h"

// One rounded rectangle of a plate, shaded from top to bottom.
struct PlateLayer {
    float inset;  // from the plate's edge
    engine::Color top, bottom;
    float raised = 0;  // its lower edge lies this much higher still
};

// A rounded plate, its layers from back to front. It is painted for the screen's own pixels, so the device's dialogs
// are sharp at any resolution and need no picture of the game's.
engine::Ref<engine::Sprite> makePlate(engine::Size size, float radius, std::initializer_list<PlateLayer> layers);
