#pragma once

#include "engine/picture/Pixels.h"
#include "kit/Color.h"

// Work on finished pixels.
namespace art {

using engine::Pixels;

// Without the transparent margin.
Pixels trimmed(const Pixels& picture);
// Clears loose white dots, such as the stars round a mountain: a line round each would make it a clod.
void dropSpecks(Pixels& picture);
Pixels padded(const Pixels& picture, int margin);
// Lays a line of even width behind the edge of all that is drawn.
void addOutline(Pixels& picture, double width, Color color);
// Both pictures have the same size.
void layOver(Pixels& picture, const Pixels& top);
void multiply(Pixels& picture, Color factor);
// Keeps light and shade but gives everything one hue: a statue of stone, gold or snow from any drawing.
void recolor(Pixels& picture, Color material);

}  // namespace art
