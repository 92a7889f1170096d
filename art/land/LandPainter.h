/*
 * Offers the factory of the painter for land pictures.
 */
#pragma once

#include "kit/Picture.h"

namespace art {

Painter makeLandPainter(const std::string& data);

}  // namespace art
