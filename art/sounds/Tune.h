#pragma once

#include "core/Table.h"
#include "sounds/Mix.h"

namespace art::sounds {

// A row of tunes.tsv, arranged in its row of styles.tsv, as a finished loop.
Mix playTune(const Row& tune, const Row& style);

}  // namespace art::sounds
