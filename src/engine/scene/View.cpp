/*
 * Scales a design size by its tighter side: a design of 1000 by 1000 in 2000 by 1000 pixels shows
 * 2000 by 1000 points.
 */
#include "engine/scene/View.h"

namespace engine {

View View::fit(int pixelWidth, int pixelHeight, Size design) {
    const float w = float(pixelWidth), h = float(pixelHeight);
    const bool fixedWidth = w / h < design.w / design.h;
    const Size size = fixedWidth ? Size(design.w, design.w * h / w) : Size(design.h * w / h, design.h);
    return {pixelWidth, pixelHeight, size, fixedWidth ? w / design.w : h / design.h, Rect({}, size)};
}

}  // namespace engine
