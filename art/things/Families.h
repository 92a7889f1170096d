#pragma once

#include "things/Look.h"

namespace art::things {

// Each file of models offers them under the names that things.tsv uses.
Models fenceModels();
Models gateModels();
Models groundModels();
Models lightModels();
Models overlayModels();
Models plantModels();
Models seatModels();
Models streetModels();
Models treeModels();

inline constexpr Models (*families[])() = {fenceModels, gateModels, groundModels, lightModels, overlayModels,
                                           plantModels, seatModels, streetModels, treeModels};

}  // namespace art::things
