#pragma once

#include "engine/core/Geometry.h"

namespace engine {

// How design points lie on the pixels of the frame. Fixed at the start.
struct View {
    int pixelWidth = 1136, pixelHeight = 640;
    Size size{1136, 640};  // visible, in points, from (0, 0)
    float pixelsPerPoint = 1;
    Rect safeArea{0, 0, 1136, 640};
    float dotsPerInch = 160;

    // The whole design size stays visible; the longer side of the frame shows more.
    static View fit(int pixelWidth, int pixelHeight, Size design);

    float inchesOf(float points) const { return points * pixelsPerPoint / dotsPerInch; }
};

}  // namespace engine
