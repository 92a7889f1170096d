/*
 * Makes a painter for figure frames that returns false for unknown names.
 */
#pragma once

#include "kit/Picture.h"

namespace art {

Painter makeFigurePainter(const std::string& data);

}  // namespace art
