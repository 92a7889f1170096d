/*
 * Turns spots in a three-dimensional scene into points on the canvas and draws solids as flat
 * faces. What is placed goes through at(), which adds the origin to step(); bare directions go
 * through step() alone. Box walls, roofs and wall drawings get their tone from shaded(), while
 * round bodies are outlined with ellipse arcs and take their shading from the shape. Nothing sorts
 * by depth, so the order of calls decides what covers what.
 */
#include "kit/Iso.h"

#include <algorithm>

namespace art {
namespace {

// A level circle of radius r reaches r * sqrt 2 sideways, at x = -y, and that times the slope up
// and down: radius 100 gives half axes of 141.4 and 67.
constexpr double discWidth = std::numbers::sqrt2, discHeight = discWidth * isoSlope;
constexpr double topLight = .14, rightShade = .3;

// Runs from the far lower corner along the foot to the front edge, then up and back. shaded()
// needs the first three not to lie in one line.
Spots wallCorners(const Box& box, Side side) {
    const auto [low, high] = box;
    const Spot far = side == Side::Left ? Spot{low.x, high.y, 0} : Spot{high.x, low.y, 0};
    return {{far.x, far.y, low.z}, {high.x, high.y, low.z}, high, {far.x, far.y, high.z}};
}

Spots topCorners(const Box& box) {
    const auto [low, high] = box;
    return {{low.x, low.y, high.z}, {high.x, low.y, high.z}, high, {low.x, high.y, high.z}};
}

}  // namespace

Iso Iso::onTiles(Canvas& canvas, bool turned, int tilesX, int tilesY) {
    // The front corner lies half of both sides away from the middle, 45 pixels down for each tile:
    // 90 for one tile, 135 for 2 by 1.
    return {canvas, {canvas.width() / 2., canvas.height() - (tilesX + tilesY) * tileSide * isoSlope / 2}, turned};
}

Point Iso::step(Spot spot) const {
    // Without the origin, so it serves for directions too. Turning swaps the parts of x and y
    // sideways but leaves the height on the screen alone.
    return {turned_ ? spot.y - spot.x : spot.x - spot.y, (spot.x + spot.y) * isoSlope - spot.z};
}

Point Iso::at(Spot spot) const { return origin_ + step(spot); }

Shape Iso::line(const Spots& spots) const {
    Points points;
    for (const Spot spot : spots) points.push_back(at(spot));
    return canvas.line(points);
}

Shape Iso::polygon(const Spots& corners) const { return line(corners).close(); }

Shape Iso::disc(Spot centre, double radius) const {
    return canvas.ellipse(at(centre), radius * discWidth, radius * discHeight);
}

Color Iso::shaded(Color color, const Spots& corners) const {
    const Spot a = corners[1] - corners[0], b = corners[2] - corners[1];
    Spot normal{a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
    const double length = std::hypot(normal.x, normal.y, normal.z);
    if (length == 0) return color;
    // A step along (1, 1, 2 * isoSlope) does not move on the screen, so that is the line of sight.
    // Its product with the normal tells which side is seen, and corners may run either way round.
    const bool facesViewer = normal.x + normal.y + 2 * isoSlope * normal.z > 0;
    normal = normal * ((facesViewer ? 1 : -1) / length);
    // Turning and mirroring each swap which axis points right; together they cancel out.
    const double rightwards = turned_ != canvas.isMirrored() ? normal.y : normal.x;
    // Unturned, a box gets 0 on the left wall, -.3 on the right one and +.14 on top. The product
    // with abs keeps the sign of faces that look down.
    return color.toned(topLight * normal.z * std::abs(normal.z) - rightShade * rightwards);
}

Shape Iso::face(const Spots& corners, Color color) const { return polygon(corners).paint(shaded(color, corners)); }

void Iso::box(const Box& box, Color walls, Color top) const {
    face(wallCorners(box, Side::Left), walls);
    face(wallCorners(box, Side::Right), walls);
    face(topCorners(box), top);
}

Shape Iso::taperShape(Spot foot, double radius, double topRadius, double height) const {
    // The sides touch both ellipses where their tangents meet.
    const double lean = std::asin(std::clamp((radius - topRadius) * discHeight / std::max(height, .01), -1., 1.));
    return canvas.arc(at(foot), radius * discWidth, radius * discHeight, -lean, pi + lean)
        .arc(at(foot + Spot{0, 0, height}), topRadius * discWidth, topRadius * discHeight, pi + lean, 2 * pi - lean)
        .close();
}

void Iso::taper(Spot foot, double radius, double topRadius, double height, Color color) const {
    taperShape(foot, radius, topRadius, height).column(color);
    // A cone has no lid: its upper arc of radius 0 is just a line to the tip.
    if (topRadius > 0) disc(foot + Spot{0, 0, height}, topRadius).paint(color.lighter(topLight));
}

Shape Iso::dome(Spot foot, double radius, double height, Color color) const {
    // The front half of the foot's ellipse, then an upper half as wide that rises `height` pixels
    // above the foot.
    return canvas.arc(at(foot), radius * discWidth, radius * discHeight, 0, pi)
        .arc(at(foot), radius * discWidth, height, pi, 2 * pi)
        .close()
        .ball(color);
}

void Iso::hipped(const Box& box, double insetX, double insetY, Color color) const {
    // At most half the size, so that opposite sides meet in a ridge or point instead of crossing.
    const Spot inset{std::min(insetX, box.size().x / 2), std::min(insetY, box.size().y / 2), 0};
    const Spots eaves = topCorners(box.between(box.low.z, box.low.z));
    const Spots top = topCorners({box.low + inset, box.high - inset});
    // The two hidden sides come first, the two in front cover them. Each face starts with one top
    // corner and two eaves, which still give a normal when the top has shrunk to a point.
    for (const int i : {3, 0, 1, 2}) face({top[i], eaves[i], eaves[(i + 1) % 4], top[(i + 1) % 4]}, color);
    face(top, color);
}

void Iso::onWall(const Box& box, Side side, const std::function<void(double, double)>& drawing) const {
    const bool left = side == Side::Left;
    const Spot corner = left ? Spot{box.low.x, box.high.y, box.high.z} : box.high;
    // White in the wall's shade becomes the tint, by which shapes multiply their colours.
    canvas.tinted(shaded(0xFFFFFF, wallCorners(box, side)), [&] {
        // The right wall starts at the front edge and runs back along -y, so x still goes
        // rightwards.
        onPlane(corner, left ? Spot{1, 0, 0} : Spot{0, -1, 0}, {0, 0, -1},
                [&] { drawing(left ? box.size().x : box.size().y, box.size().z); });
    });
}

void Iso::onPlane(Spot origin, Spot xStep, Spot yStep, const Drawing& drawing) const {
    canvas.mapped(at(origin), step(xStep), step(yStep), drawing);
}

void Iso::upright(Spot foot, const Drawing& drawing) const {
    canvas.mapped(at(foot), {turned_ ? -1 : 1, 0}, {0, 1}, drawing);
}

void Iso::shadow(const Box& box) const {
    const double length = std::min(box.size().z * .2, 22.);
    // Whichever axis runs to the right on the screen. The length stops growing at a height of 110.
    const Spot cast = turned_ ? Spot{0, length, 0} : Spot{length, 0, 0};
    const Box plan = box.between(box.low.z, box.low.z).grown(3);
    polygon(topCorners({plan.low, plan.high + cast})).shadow();
}

void Iso::shadow(Spot foot, double radius) const {
    canvas.ellipse(at(foot) + Point{radius * .15, 0}, radius * discWidth, radius * discHeight).shadow();
}

}  // namespace art
