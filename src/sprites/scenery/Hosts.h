#pragma once

#include <vector>

#include "town/Build.h"

// The other items on the target's anchor tile, in the order in which they were put down.
std::vector<const Build*> itemsUnder(const Build& target);
