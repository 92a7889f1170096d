#pragma once

#include "kit/Picture.h"

namespace art {

// The public buildings with a plan of their own; false for those that are drawn like shops.
bool paintFacility(Canvas& c, const Picture& picture);

}  // namespace art
