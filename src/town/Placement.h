#pragma once

#include "town/Build.h"

// The item in the player's hand: bought from the catalogue, or lifted from the map.
struct Placement {
    Build cursor;
    bool buildMode = false;
    bool isMoving = false;  // it was lifted: putting it down is free
    int originTile = -1;    // from here, where it may always go back
    bool originTurned = false;
    int touchingPos = 0;            // the cell under the finger
    bool shopPairAdjacent = false;  // dry cleaner and grill bar stood side by side; a town mission asks

    explicit Placement(int area) : cursor(area, -1, -1, 0) {}
    bool isAtOrigin() const {
        return isMoving && cursor.getLocation() == originTile && cursor.getTurn() == originTurned;
    }
};
