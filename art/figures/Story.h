#pragma once

#include "figures/Cast.h"
#include "kit/Canvas.h"

namespace art {

// The family drawn large: in the opening, as guides, on buttons and dialogs.
void paintFamily(Canvas& c, const Shot& shot);

}  // namespace art
