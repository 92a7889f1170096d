/*
 * Builds and paints the current path of the canvas's cairo context. The path lives in that context
 * and not in the Shape, which remembers only its canvas and last fill. Fills and strokes keep the
 * path, so calls can be chained and an edge can follow a fill. Colours are multiplied by the
 * canvas's tint at the moment of painting.
 */
#include "kit/Shape.h"

#include <cairo.h>

#include <memory>

#include "kit/Canvas.h"

namespace art {
namespace {

using PathCopy = std::unique_ptr<cairo_path_t, decltype(&cairo_path_destroy)>;
// cairo allocates the copy; the pointer frees it with cairo's own function.
PathCopy copyPath(cairo_t* cairo) { return {cairo_copy_path(cairo), cairo_path_destroy}; }

void setPath(cairo_t* cairo, const PathCopy& path) {
    // Appending alone would add to whatever path is there.
    cairo_new_path(cairo);
    cairo_append_path(cairo, path.get());
}

void setColor(Canvas& canvas, Color color) {
    const Color c = color * canvas.tint();
    cairo_set_source_rgba(canvas.cairo(), c.r, c.g, c.b, c.a);
}

void fillWith(Canvas& canvas, cairo_pattern_t* pattern, std::initializer_list<ColorStop> stops) {
    for (const ColorStop& stop : stops) {
        const Color c = stop.color * canvas.tint();
        cairo_pattern_add_color_stop_rgba(pattern, stop.at, c.r, c.g, c.b, c.a);
    }
    cairo_set_source(canvas.cairo(), pattern);
    cairo_fill_preserve(canvas.cairo());
    // Takes over the caller's reference to the pattern; the context holds its own while the
    // pattern is its source.
    cairo_pattern_destroy(pattern);
}

}  // namespace

Shape& Shape::moveTo(Point to) {
    cairo_move_to(canvas_.cairo(), to.x, to.y);
    return *this;
}

Shape& Shape::lineTo(Point to) {
    cairo_line_to(canvas_.cairo(), to.x, to.y);
    return *this;
}

Shape& Shape::curveTo(Point control, Point to) {
    Point from;
    cairo_get_current_point(canvas_.cairo(), &from.x, &from.y);
    // cairo knows only curves with two controls; a single one equals two that lie two thirds of
    // the way to it. From (0, 0) over (30, 60) to (60, 0) they are (20, 40) and (40, 40).
    return curveTo(from.towards(control, 2. / 3), to.towards(control, 2. / 3), to);
}

Shape& Shape::curveTo(Point control1, Point control2, Point to) {
    cairo_curve_to(canvas_.cairo(), control1.x, control1.y, control2.x, control2.y, to.x, to.y);
    return *this;
}

Shape& Shape::arc(Point centre, double radiusX, double radiusY, double fromAngle, double toAngle) {
    // Scaling by 0 would put the context into an error state. The line to the centre is what gives
    // a cone its tip.
    if (radiusX == 0 || radiusY == 0) return lineTo(centre);
    cairo_t* cairo = canvas_.cairo();
    cairo_save(cairo);
    cairo_translate(cairo, centre.x, centre.y);
    // cairo_arc adds full turns to an end angle that is below the start, so falling angles need
    // the other function.
    cairo_scale(cairo, radiusX, radiusY);
    (toAngle < fromAngle ? cairo_arc_negative : cairo_arc)(cairo, 0, 0, 1, fromAngle, toAngle);
    // Before any stroke, or the line's width would be stretched along with the circle.
    cairo_restore(cairo);
    return *this;
}

Shape& Shape::close() {
    cairo_close_path(canvas_.cairo());
    return *this;
}

Shape& Shape::fill(Color color) {
    // Remembers the colour without the tint, because the edge made from it is tinted when drawn.
    setColor(canvas_, lastFill_ = color);
    cairo_fill_preserve(canvas_.cairo());
    return *this;
}

Shape& Shape::gradient(Point from, Point to, std::initializer_list<ColorStop> stops) {
    fillWith(canvas_, cairo_pattern_create_linear(from.x, from.y, to.x, to.y), stops);
    // The middle stop stands for the whole when an edge is drawn; of two stops that is the second.
    // There must be at least one.
    lastFill_ = stops.begin()[stops.size() / 2].color;
    return *this;
}

Shape& Shape::radial(Point centre, double radius, std::initializer_list<ColorStop> stops) {
    fillWith(canvas_, cairo_pattern_create_radial(centre.x, centre.y, 0, centre.x, centre.y, radius), stops);
    lastFill_ = stops.begin()[stops.size() / 2].color;
    return *this;
}

Shape& Shape::vertical(Color top, Color bottom) {
    const auto [low, high] = extent();
    return gradient(low, {low.x, high.y}, {{0, top}, {1, bottom}});
}

Shape& Shape::stroke(Color color, double width) {
    setColor(canvas_, color);
    cairo_set_line_width(canvas_.cairo(), width);
    cairo_stroke_preserve(canvas_.cairo());
    return *this;
}

// Strokes leave the last fill alone, so an edge after a stroke still matches the fill.
Shape& Shape::edge() { return edge(canvas_.edges().width); }
Shape& Shape::edge(double width) { return stroke(canvas_.edges().around(lastFill_), width); }

Shape& Shape::paint(Color color) { return fill(color).edge(); }

Shape& Shape::column(Color color) {
    auto [low, high] = extent();
    // A mirrored canvas swaps the sides, so the light end starts on the right to come out on the
    // left.
    if (canvas_.isMirrored()) std::swap(low.x, high.x);
    return gradient(low, {high.x, low.y}, {{0, color.lighter(.2)}, {.45, color}, {1, color.darker(.4)}}).edge();
}

Shape& Shape::ball(Color color) {
    const auto [low, high] = extent();
    const Point size = high - low;
    // The highlight sits a third in from the lit side and above the middle: for a box of 100 x 100
    // at (34, 28), with a radius of 85.
    const Point spot = low + Point{size.x * (canvas_.isMirrored() ? .66 : .34), size.y * .28};
    return radial(spot, size.length() * .6, {{0, color.lighter(.32)}, {.5, color}, {1, color.darker(.42)}}).edge();
}

Shape& Shape::tube(Color color, double width) {
    const EdgeStyle& edges = canvas_.edges();
    // The second stroke covers the middle of the first and leaves a rim of the edge's width on
    // both sides: width 10 with edge 1.6 gives 11.6 under 8.4.
    return stroke(edges.around(color), width + edges.width).stroke(color, std::max(width - edges.width, 1.));
}

Shape& Shape::shadow(double opacity) {
    // Copied because the fill happens inside below(), where the context is asked for again and the
    // path set anew.
    const PathCopy path = copyPath(canvas_.cairo());
    canvas_.below([&] {
        setPath(canvas_.cairo(), path);
        fill(color::shadow.faded(opacity));
    });
    return *this;
}

Shape& Shape::erase() {
    cairo_set_operator(canvas_.cairo(), CAIRO_OPERATOR_CLEAR);
    cairo_fill_preserve(canvas_.cairo());
    // Back to cairo's default, or later fills would clear as well.
    cairo_set_operator(canvas_.cairo(), CAIRO_OPERATOR_OVER);
    return *this;
}

Shape& Shape::clip(const Drawing& drawing) {
    cairo_t* cairo = canvas_.cairo();
    // Clipping consumes the path and the drawing begins others. cairo_restore brings back the clip
    // but not the path, hence the copy.
    const PathCopy path = copyPath(cairo);
    cairo_save(cairo);
    cairo_clip(cairo);
    drawing();
    cairo_restore(cairo);
    setPath(cairo, path);
    return *this;
}

Shape::Extent Shape::extent() const {
    Extent extent;
    // Measures the bare path without any line width; an empty one gives zeros.
    cairo_path_extents(canvas_.cairo(), &extent.low.x, &extent.low.y, &extent.high.x, &extent.high.y);
    return extent;
}

}  // namespace art
