#pragma once

#include "buildings/Look.h"
#include "kit/Iso.h"

namespace art {

constexpr double deckHeight = 30;  // above the water; the shop's house stands on it

// On its tile of water, with some of its wares.
void paintBoat(const Iso& iso, const Box& lot, const Look& look);

}  // namespace art
