#pragma once

class People;
class Streets;

// Gates, arches, tunnels and bridges are passed in one go. Both answer whether the walker has set out.

bool checkPeopleThroughMaterial(const Streets& streets, People& walker, int direction);  // the door on the next tile
bool peoplePathDoor(const Streets& streets, People& walker);  // on through the piece that it stands in
