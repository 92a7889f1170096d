#pragma once

#include <initializer_list>

#include "engine/core/Color.h"
#include "engine/sprite/Frame.h"

// One rounded rectangle of a plate, shaded from top to bottom.
struct PlateLayer {
    float inset;  // from the plate's edge
    engine::Color top, bottom;
    float raised = 0;  // its lower edge lies this much higher still
};

// A rounded plate, its layers from back to front. The device's dialogs need no picture of the game's, and are sharp
// at any resolution.
engine::FrameRef paintPlate(engine::Size size, float radius, std::initializer_list<PlateLayer> layers);
