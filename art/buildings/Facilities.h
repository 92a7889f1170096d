#pragma once

#include "kit/Picture.h"

namespace art {

bool paintFacility(Canvas& c, const Picture& picture);

}  // namespace art
