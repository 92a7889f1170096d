#pragma once

#include "land/Patterns.h"

namespace art {

// The edges of a tile that a road or river reaches, as seen unturned.
enum Arm { UpperLeft = 1, LowerRight = 2, UpperRight = 4, LowerLeft = 8 };

// The middle line from the tile's centre out through those edges; two that meet at a corner make a curve.
Shape course(Canvas& c, int arms);
Pattern road(int arms, bool zebra = false);

// Every piece has water at the centre of the tile, where plants and boats stand. Unturned, a straight river runs
// from the lower left to the upper right.
void paintRiver(Canvas& c, int piece, bool turned, int step);
void paintSea(Canvas& c, int piece, int step);

}  // namespace art
