/*
 * Offers the maker of the painter for shops and public buildings.
 */
#pragma once

#include "kit/Picture.h"

namespace art {

Painter makeBuildingPainter(const std::string& data);

}  // namespace art
