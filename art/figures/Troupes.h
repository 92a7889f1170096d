#pragma once

#include "figures/Cast.h"
#include "kit/Canvas.h"

namespace art {

// Figures of several bodies or with a show of their own: processions, the choir, what rises from the sea.
// False for all others.
bool paintTroupe(Canvas& c, const Shot& shot);

}  // namespace art
