#pragma once

#include <vector>

#include "town/Fevers.h"

// What a frame has brought, for the map and the HUD to show.
struct TownFrame {
    std::vector<int> earners;  // places in `builds`
    FeverTick fevers;
};
