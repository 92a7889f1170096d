#pragma once

#include "things/Look.h"

namespace art::things {

// Each file of models offers them under the names that things.tsv uses.
Models fenceModels();
Models fountainModels();
Models gateModels();
Models groundModels();
Models houseModels();
Models lightModels();
Models overlayModels();
Models plantModels();
Models seatModels();
Models stallModels();
Models statueModels();
Models streetModels();
Models towerModels();
Models treeModels();

inline constexpr Models (*families[])() = {fenceModels,  fountainModels, gateModels,  groundModels, houseModels,
                                           lightModels,  overlayModels,  plantModels, seatModels,   stallModels,
                                           statueModels, streetModels,   towerModels, treeModels};

}  // namespace art::things
