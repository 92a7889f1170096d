#pragma once

#include "figures/Cast.h"
#include "kit/Canvas.h"

namespace art {

// Figures whose frame is as large as the item they live on, and who must sit at their place on it.
// False for all others.
bool paintLodger(Canvas& c, const Shot& shot);

}  // namespace art
