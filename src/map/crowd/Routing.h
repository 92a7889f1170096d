#pragma once

class People;
class Streets;

namespace Route {
enum : int {
    blocked = -1,
    handled = -2,  // the walker has gone into a door, or stopped at a shop window
};
}

// The tile that a walker may step onto in that direction, or a Route. A tile that is answered must be taken: the
// walker knows by now whether it leads into a shop or up a ramp.
int getNextPoint(const Streets& streets, People& walker, int direction);

// Whether a gate or a bridge that is passed in that direction may end on the tile: in the street, or on a footbridge or
// under a lamp, but not at its closed side.
bool leadsOnto(const Streets& streets, int tile, int direction);
