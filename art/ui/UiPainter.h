/*
 * Makes the painter for the pictures listed in interface.tsv.
 */
#pragma once

#include "kit/Picture.h"

namespace art {

Painter makeUiPainter(const std::string& data);

}  // namespace art
