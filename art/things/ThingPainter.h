/*
 * Makes the painter for the items described in a data table.
 */
#pragma once

#include "kit/Picture.h"

namespace art {

Painter makeThingPainter(const std::string& data);

}  // namespace art
