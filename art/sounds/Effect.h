#pragma once

#include "core/Table.h"
#include "sounds/Mix.h"

namespace art::sounds {

// A row of effects.tsv as a finished sound of that length.
Mix playEffect(const Row& effect, double seconds, bool loop);

}  // namespace art::sounds
