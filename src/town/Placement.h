#pragma once

#include "town/Build.h"

// The item in the player's hand: bought from the catalogue, or lifted from the map.
struct Placement {
    Build cursor;
    bool buildMode = false;
    bool isMoving = false;          // it was lifted: putting it down is free
    bool isStranded = false;        // the next copy found no free place: the player moves or turns it first
    Build origin;                   // as it stood then, and may always stand again
    int originPlace = -1;           // in the area's list
    int newest = -1;                // the place in the list of what was put down last
    int touchingPos = 0;            // the cell under the finger
    bool shopPairAdjacent = false;  // dry cleaner and grill bar stood side by side; a town mission asks

    explicit Placement(int area) : cursor(area, -1, -1, 0), origin(cursor) {}
    bool isAtOrigin() const { return isMoving && cursor.standsAs(origin); }
};
