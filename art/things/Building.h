#pragma once

#include "things/Thing.h"

// What huts, towers and stalls need beside the walls and roofs of the shops.
namespace art::things {

// Each roof fills its box. The ridge of a gabled one runs along y, above a gable that faces the lower left.
void gabledRoof(const Thing& t, const Box& box, Color roof, Color gable, double overhang = 12);
// With upturned corners, as on a temple.
void sweptRoof(const Thing& t, const Box& box, Color color);
// A round roof of stripes with a scalloped hem.
void canopy(const Thing& t, Spot foot, double radius, double height, Color first, Color second, double turn = 0);
// A row of scallops that hangs from (0, 0).
void valance(Canvas& c, double width, double drop, int count, Color first, Color second);

// These draw flat on a wall.
void window(Thing& t, Point centre, double width, double height, Color frame = color::white);
void clockFace(Thing& t, Point centre, double radius);

}  // namespace art::things
