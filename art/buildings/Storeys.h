#pragma once

#include "buildings/Look.h"

namespace art {

// The floor at street level, with the door, if it has one, in its right wall.
void paintGroundFloor(const Iso& iso, const Box& box, const Look& look, bool hasDoor = true);
void paintUpperFloor(const Iso& iso, const Box& box, const Look& look);
// The far walls of a stall, seen from inside.
void paintStallBack(const Iso& iso, const Box& box, const Look& look);
// A round house from the ground to its roof; answers the spot on top.
Spot paintRoundHouse(const Iso& iso, Spot foot, double radius, const Look& look, bool twoStoreys);

}  // namespace art
