#pragma once

#include "kit/Picture.h"

namespace art {

// One of the eleven pieces of an area's background.
void paintBackground(Canvas& c, const Picture& piece);

}  // namespace art
