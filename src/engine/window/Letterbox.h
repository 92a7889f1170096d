#pragma once

#include "engine/picture/Pixels.h"
#include "engine/scene/View.h"

namespace engine {

// Where the view's frame lies in a window of another size: in the middle, as large as fits.
class Letterbox {
public:
    Letterbox(const View& view, PixelSize window);

    PixelSize window() const { return window_; }
    const PixelRect& area() const { return area_; }
    Vec2 pointAt(Vec2 inWindow) const;  // from the window's top left corner to design points
    PixelRect inWindow(const Rect& points) const;

private:
    PixelSize window_;
    PixelRect area_;
    Transform toWindow_;
};

// The window that a design gets on a screen with so much room: most of it, in quarter steps of the design's size.
PixelSize firstWindowSize(Size design, PixelSize room);

// The same points on the pixels of that area, or on fewer: no more than `most` has, and no side beyond the longest.
View onPixels(View view, PixelSize area, PixelSize most, int longestSide);

}  // namespace engine
