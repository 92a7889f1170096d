/*
 * Declares one function per family of models and gathers them in a table, so that code can go
 * through the families in a loop.
 */
#pragma once

#include "things/Look.h"

namespace art::things {

// Each file of models offers them under the names that things.tsv uses.
Models fenceModels();
Models festiveModels();
Models fountainModels();
Models gateModels();
Models groundModels();
Models houseModels();
Models lightModels();
Models overlayModels();
Models plantModels();
Models playgroundModels();
Models rideModels();
Models seatModels();
Models stallModels();
Models statueModels();
Models streetModels();
Models towerModels();
Models toyModels();
Models treatModels();
Models treeModels();
Models vehicleModels();

// The table holds functions, not finished Models, so a family is built when its entry is called. A
// new family needs a declaration above and an entry here.
inline constexpr Models (*families[])() = {fenceModels, festiveModels, fountainModels, gateModels,   groundModels,
                                           houseModels, lightModels,   overlayModels,  plantModels,  playgroundModels,
                                           rideModels,  seatModels,    stallModels,    statueModels, streetModels,
                                           towerModels, toyModels,     treatModels,    treeModels,   vehicleModels};

}  // namespace art::things
