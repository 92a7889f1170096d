#pragma once

#include <functional>
#include <initializer_list>

#include "kit/Color.h"
#include "kit/Point.h"

namespace art {

class Canvas;
using Drawing = std::function<void()>;

inline constexpr double edgeWidth = 1.6;  // of the lines inside a sprite

struct ColorStop {
    double at;
    Color color;
};

// The path that a canvas began last; it lasts until the next one. Calls chain: c.circle(p, 9).fill(red).edge().
class Shape {
public:
    explicit Shape(Canvas& canvas) : canvas_(canvas) {}

    Shape& moveTo(Point to);
    Shape& lineTo(Point to);
    Shape& curveTo(Point control, Point to);
    Shape& curveTo(Point control1, Point control2, Point to);
    Shape& arc(Point centre, double radiusX, double radiusY, double fromAngle, double toAngle);
    Shape& close();

    Shape& fill(Color color);
    Shape& gradient(Point from, Point to, std::initializer_list<ColorStop> stops);
    Shape& radial(Point centre, double radius, std::initializer_list<ColorStop> stops);
    Shape& vertical(Color top, Color bottom);
    Shape& stroke(Color color, double width = edgeWidth);
    // A line in a darker shade of the last fill.
    Shape& edge();
    Shape& edge(double width);

    // Filled and edged: flat; rounded like a column; rounded like a ball. The light comes from the left.
    Shape& paint(Color color);
    Shape& column(Color color);
    Shape& ball(Color color);
    // A thick line with an edge of its own: poles, limbs, ropes.
    Shape& tube(Color color, double width);

    // Fills on the layer below, as a shadow on the ground.
    Shape& shadow(double opacity = .2);
    Shape& erase();
    // Draws only inside the shape, which can be edged afterwards.
    Shape& clip(const Drawing& drawing);

private:
    struct Extent {
        Point low, high;
    };
    Extent extent() const;

    Canvas& canvas_;
    Color lastFill_ = color::brown;
};

}  // namespace art
