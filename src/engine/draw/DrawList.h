#pragma once

#include "engine/core/Color.h"
#include "engine/core/Geometry.h"
#include "engine/scene/View.h"
#include "engine/sprite/Frame.h"

namespace engine {

// What one frame shows, back to front. The tree writes it, a display paints it, a test can read it.
// It points at frames without holding them, and is painted before any of them can go.
class DrawList {
public:
    void reset(const View& view);
    const View& view() const;

    // `world` leads from the frame's untrimmed box to design points. What lies off the screen is left out.
    void picture(const Frame& frame, const Transform& world, Tint tint);
    // Only that part of the box, in its place.
    void picture(const Frame& frame, const Rect& part, const Transform& world, Tint tint);
    void solid(const Rect& rect, const Transform& world, Tint tint);

    // Until the matching popClip, only what lies inside shows. Clips nest.
    void pushClip(const Rect& worldRect);
    void popClip();
};

}  // namespace engine
