#pragma once

#include "kit/Canvas.h"

namespace art {

inline constexpr double tileSide = 190;        // along x or y; on the screen a tile is 380 x 180
inline constexpr double isoSlope = 90. / 190;  // of an edge on the screen

// x runs to the lower right, y to the lower left, z up; one unit is one pixel sideways or upwards.
struct Spot {
    double x = 0, y = 0, z = 0;

    constexpr Spot() = default;
    template <class X, class Y, class Z>
    constexpr Spot(X x, Y y, Z z) : x(x), y(y), z(z) {}

    constexpr Spot operator+(Spot o) const { return {x + o.x, y + o.y, z + o.z}; }
    constexpr Spot operator-(Spot o) const { return {x - o.x, y - o.y, z - o.z}; }
    constexpr Spot operator*(double f) const { return {x * f, y * f, z * f}; }
    constexpr Spot towards(Spot o, double t) const { return *this + (o - *this) * t; }
};

using Spots = std::vector<Spot>;

// From its hidden corner to the upper front one.
struct Box {
    Spot low, high;

    static constexpr Box on(Spot foot, double sizeX, double sizeY, double height) {
        return {foot - Spot{sizeX / 2, sizeY / 2, 0}, foot + Spot{sizeX / 2, sizeY / 2, height}};
    }
    constexpr Spot size() const { return high - low; }
    constexpr Spot foot() const { return {(low.x + high.x) / 2, (low.y + high.y) / 2, low.z}; }
    constexpr Spot top() const { return foot() + Spot{0, 0, size().z}; }
    constexpr Box grown(double by) const { return {low - Spot{by, by, 0}, high + Spot{by, by, 0}}; }
    constexpr Box between(double z0, double z1) const { return {{low.x, low.y, z0}, {high.x, high.y, z1}}; }
    // Of the same plan, standing on this one.
    constexpr Box stacked(double height) const { return between(high.z, high.z + height); }
};

// The two walls in view, as they lie when the thing is not turned: Left faces +y, Right faces +x.
enum class Side { Left, Right };

// The isometric pen. Draw from back to front. A turned pen mirrors the thing but keeps the light on the left.
class Iso {
public:
    Iso(Canvas& canvas, Point origin, bool turned = false) : canvas(canvas), origin_(origin), turned_(turned) {}
    // With its origin in the middle of a footprint that touches the canvas's lower edge. The longer side of an
    // unturned footprint runs along y, to the upper right.
    static Iso onTiles(Canvas& canvas, bool turned = false, int tilesX = 1, int tilesY = 1);

    bool turned() const { return turned_; }
    Point at(Spot spot) const;

    Shape line(const Spots& spots) const;
    Shape polygon(const Spots& corners) const;
    // A level circle.
    Shape disc(Spot centre, double radius) const;
    // The colour as a flat face through the first three corners shows it.
    Color shaded(Color color, const Spots& corners) const;
    Shape face(const Spots& corners, Color color) const;

    void box(const Box& box, Color color) const { this->box(box, color, color); }
    void box(const Box& box, Color walls, Color top) const;
    void cylinder(Spot foot, double radius, double height, Color color) const {
        taper(foot, radius, radius, height, color);
    }
    void cone(Spot foot, double radius, double height, Color color) const { taper(foot, radius, 0, height, color); }
    void taper(Spot foot, double radius, double topRadius, double height, Color color) const;
    // The outline of such a body, to fill or clip by.
    Shape taperShape(Spot foot, double radius, double topRadius, double height) const;
    Shape dome(Spot foot, double radius, double height, Color color) const;
    // Fills the box up to a ridge or a point: the top is `inset` smaller on each side.
    void hipped(const Box& box, double insetX, double insetY, Color color) const;

    // Draws flat on a wall, in its shade: (0, 0) is its upper left corner, as seen unturned.
    void onWall(const Box& box, Side side, const std::function<void(double width, double height)>& drawing) const;
    // Draws flat on any plane: canvas x and y run along the two steps.
    void onPlane(Spot origin, Spot xStep, Spot yStep, const Drawing& drawing) const;
    // Draws flat on a level floor, canvas x and y being the pen's.
    void onFloor(double z, const Drawing& drawing) const { onPlane({0, 0, z}, {1, 0, 0}, {0, 1, 0}, drawing); }
    // Draws facing the viewer, (0, 0) on the spot; mirrored when turned.
    void upright(Spot foot, const Drawing& drawing) const;

    // On the ground, falling to the right.
    void shadow(const Box& box) const;
    void shadow(Spot foot, double radius) const;

    Canvas& canvas;

private:
    Point step(Spot spot) const;

    Point origin_;
    bool turned_;
};

}  // namespace art
