/*
 * Builds outlines as paths in the current layer's cairo context and returns a Shape through which
 * the caller extends, fills or strokes them. The context has a single path, which emptyShape()
 * clears, so a shape must be used before the next one is begun. Straight figures go through
 * line(), smooth ones through spline() and round ones through arc(). Text takes its contours from
 * Fonts and is fitted and placed here.
 */
#include <cairo.h>

#include <algorithm>

#include "core/Strings.h"
#include "kit/Canvas.h"

namespace art {
namespace {

Shape emptyShape(Canvas& canvas) {
    cairo_new_path(canvas.cairo());
    return Shape(canvas);
}

// A spline through the points; its tangent at each runs parallel to the line between the neighbours.
Shape spline(Canvas& canvas, const Points& points, bool closed) {
    const int count = int(points.size());
    // Without points there is no points[0], and the remainder below would divide by zero.
    if (count == 0) return emptyShape(canvas);
    // Closed splines wrap round, so the last piece returns to the start. Open ones repeat their
    // end points: through (0, 0), (6, 0), (12, 6) the first piece has the control points (1, 0)
    // and (4, -1).
    const auto at = [&](int i) { return points[closed ? (i + count) % count : std::clamp(i, 0, count - 1)]; };
    Shape shape = canvas.path(points[0]);
    for (int i = 0; i < (closed ? count : count - 1); ++i)
        shape.curveTo(at(i) + (at(i + 1) - at(i - 1)) * (1. / 6), at(i + 1) - (at(i + 2) - at(i)) * (1. / 6),
                      at(i + 1));
    return shape;
}

}  // namespace

Shape Canvas::path(Point start) { return emptyShape(*this).moveTo(start); }

Shape Canvas::line(const Points& points) {
    Shape shape = emptyShape(*this);
    for (const Point point : points) shape.lineTo(point);
    return shape;
}

Shape Canvas::polygon(const Points& corners) { return line(corners).close(); }
Shape Canvas::curve(const Points& points) { return spline(*this, points, false); }
Shape Canvas::blob(const Points& points) { return spline(*this, points, true).close(); }

Shape Canvas::rect(double x, double y, double width, double height, double cornerRadius) {
    // At most half the shorter side, so that the corners never overlap: 100 by 20 with a radius of
    // 15 gets 10, a pill.
    const double r = std::max(0., std::min({cornerRadius, width / 2, height / 2}));
    return arc({x + width - r, y + r}, r, r, -pi / 2, 0)
        .arc({x + width - r, y + height - r}, r, r, 0, pi / 2)
        .arc({x + r, y + height - r}, r, r, pi / 2, pi)
        .arc({x + r, y + r}, r, r, pi, 1.5 * pi)
        .close();
}

Shape Canvas::rectAround(Point centre, double width, double height, double cornerRadius) {
    return rect(centre.x - width / 2, centre.y - height / 2, width, height, cornerRadius);
}

Shape Canvas::circle(Point centre, double radius) { return ellipse(centre, radius, radius); }

Shape Canvas::ellipse(Point centre, double radiusX, double radiusY) {
    return arc(centre, radiusX, radiusY, 0, 2 * pi).close();
}

Shape Canvas::arc(Point centre, double radiusX, double radiusY, double fromAngle, double toAngle) {
    return emptyShape(*this).arc(centre, radiusX, radiusY, fromAngle, toAngle);
}

Shape Canvas::arch(double x, double y, double width, double height) {
    // Too low for a half circle, the top becomes flatter: 40 wide and 15 high gives a rise of 15
    // instead of 20 and no walls.
    const double rise = std::min(width / 2, height);
    return arc({x + width / 2, y + rise}, width / 2, rise, pi, 2 * pi)
        .lineTo({x + width, y + height})
        .lineTo({x, y + height})
        .close();
}

Shape Canvas::star(Point centre, double radius, int tips, double waist) {
    Points corners;
    // Even corners are tips and odd ones lie at the waist; the quarter turn back puts the first
    // tip on top.
    for (int i = 0; i < 2 * tips; ++i)
        corners.push_back(centre + polar(i % 2 ? radius * waist : radius, i * pi / tips - pi / 2));
    return polygon(corners);
}

Shape Canvas::sparkle(Point centre, double radius) {
    Shape shape = path(centre + Point{radius, 0});
    for (int i = 1; i <= 4; ++i)
        shape.curveTo(centre + polar(radius * .16, (i - .5) * pi / 2), centre + polar(radius, i * pi / 2));
    return shape;
}

Shape Canvas::cloud(Point centre, double width) {
    const double unit = width / 100;
    // In hundredths of the width, the arcs reach from -34 - 16 = -50 to 37 + 13 = 50. The first
    // and last both end at 20 below the centre, so closing the path draws a flat base.
    return arc(centre + Point{-34, 6} * unit, 16 * unit, 14 * unit, pi / 2, 1.55 * pi)
        .arc(centre + Point{-10, -8} * unit, 22 * unit, 21 * unit, pi, 1.9 * pi)
        .arc(centre + Point{20, -3} * unit, 16 * unit, 15 * unit, 1.25 * pi, 1.95 * pi)
        .arc(centre + Point{37, 8} * unit, 13 * unit, 12 * unit, -pi / 2, pi / 2)
        .close();
}

Shape Canvas::heart(Point centre, double radius) {
    const auto at = [&](double x, double y) { return centre + Point{x, y} * radius; };
    return path(at(0, .9))
        .curveTo(at(-1.7, -.2), at(-.7, -1.35), at(0, -.45))
        .curveTo(at(.7, -1.35), at(1.7, -.2), at(0, .9))
        .close();
}

Shape Canvas::leaf(Point stem, Point tip, double width) {
    const Point along = tip - stem, belly = stem.towards(tip, .45);
    // At right angles to the leaf and `width` long. The lower bound avoids a division by zero when
    // stem and tip coincide.
    const Point across = Point{-along.y, along.x} * (width / std::max(along.length(), .01));
    return path(stem).curveTo(belly + across, tip).curveTo(belly - across, stem).close();
}

Shape Canvas::puff(Point centre, double radiusX, double radiusY, int bumps, double phase) {
    // More bumps are shallower: 13 have a depth of .1, so the path dips to .9 of the radius
    // between them, while 2 are held at .45.
    const double depth = std::min(.45, 1.3 / bumps);
    const auto at = [&](double bump, double reach) {
        const Point unit = polar(reach, phase + bump * 2 * pi / bumps);
        return centre + Point{unit.x * radiusX, unit.y * radiusY};
    };
    Shape shape = path(at(0, 1 - depth));
    for (int i = 0; i < bumps; ++i)
        shape.curveTo(at(i + .1, 1 + depth * .7), at(i + .9, 1 + depth * .7), at(i + 1, 1 - depth));
    return shape.close();
}

double Canvas::textWidth(std::string_view text, const TextStyle& style) const {
    double widest = 0;
    for (const std::string& line : split(text, "\n")) {
        double width = 0;
        for (const char32_t letter : codePoints(line)) width += fonts_.glyph(letter, style.language).advance;
        widest = std::max(widest, width);
    }
    return widest * style.size;
}

Shape Canvas::letters(std::string_view text, Point at, const TextStyle& style) {
    constexpr double narrowest = .8, lineHeight = 1.15, baselineBelowMiddle = .37;
    const double natural = textWidth(text, style);
    const double fit = style.maxWidth > 0 && natural > style.maxWidth ? style.maxWidth / natural : 1;
    // Narrowing alone goes down to .8 of the width; beyond that the height shrinks too. A text
    // twice as wide as allowed gets .5 of its width and .5 / .8 = .625 of its height. Under a
    // mirror the negative sizeX flips letters and direction back.
    const double sizeX = style.size * (isMirrored() ? -fit : fit), sizeY = style.size * std::min(1., fit / narrowest);
    const std::vector<std::string> lines = split(text, "\n");
    // Centres the block of lines: with two lines at sizeY 20 the baselines lie at -4.1 and 18.9
    // from the point.
    double y = at.y + sizeY * (baselineBelowMiddle - lineHeight * (lines.size() - 1) / 2);
    Shape shape = emptyShape(*this);
    for (const std::string& line : lines) {
        double x = at.x - textWidth(line, style) / style.size * sizeX * style.align;
        for (const char32_t letter : codePoints(line)) {
            const Fonts::Glyph& glyph = fonts_.glyph(letter, style.language);
            for (const Points& contour : glyph.contours) {
                // Otherwise the first lineTo would draw a line from the contour before.
                cairo_new_sub_path(cairo());
                for (const Point point : contour) shape.lineTo({x + point.x * sizeX, y + point.y * sizeY});
                shape.close();
            }
            x += glyph.advance * sizeX;
        }
        y += sizeY * lineHeight;
    }
    return shape;
}

void Canvas::text(std::string_view text, Point at, const TextStyle& style) {
    Shape shape = letters(text, at, style);
    // The stroke is centred on the contour, so half of it falls inside the letters. It is drawn at
    // double width and first, so that the fill covers the inner half.
    if (style.border > 0) shape.stroke(style.borderColor, 2 * style.border);
    shape.fill(style.color);
}

}  // namespace art
