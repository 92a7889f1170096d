#pragma once

#include "kit/Iso.h"
#include "kit/Random.h"
#include "things/Look.h"

namespace art::things {

// One frame of one item while its model draws it. (0, 0) is the middle of the footprint, on the canvas as for the
// isometric pen, and the thing is always drawn unturned: the canvas does the mirroring.
class Thing {
public:
    Thing(Canvas& canvas, const Look& look, const Picture& picture);

    bool has(std::string_view option) const { return look_.has(option); }
    std::string_view word(std::string_view option) const { return look_.word(option); }
    double number(std::string_view option, double otherwise = 0) const { return look_.number(option, otherwise); }
    // The table's colours in order; beyond the last they begin again.
    Color color(int index = 0) const;
    // The same without the first `skipped`.
    Color accent(int index, int skipped = 1) const;
    std::string_view symbol(int index = 0) const;
    // The footprint's sides along x and y.
    double depth() const { return look_.tilesX * tileSide; }
    double length() const { return look_.tilesY * tileSide; }

    // Whether the word stands in the frame's name: is("front").
    bool is(std::string_view word) const { return picture_.has(word); }
    // The numbers in the frame's name; 0 is the last, 1 the one before.
    int numberFromEnd(int index) const;
    // Through the animation, from 0 to below 1.
    double phase() const { return double(step % steps) / steps; }
    // Swings between -1 and 1 over the animation, and differs between any two frames.
    double sway(double offset = 0) const { return std::cos(2 * pi * (phase() + offset) + .4); }

    Point at(Spot spot) const { return iso.at(spot); }
    Box box(Spot foot, double sizeX, double sizeY, double height, Color color) const;
    void rod(const Spots& spots, double width, Color color) const { iso.line(spots).tube(color, width); }
    void post(Spot foot, double height, double width, Color color) const;
    void ball(Spot centre, double radius, Color color) const { c.circle(at(centre), radius).ball(color); }
    void shadow(double radius, Spot foot = {}) const { iso.shadow(foot, radius); }
    void shadow(double sizeX, double sizeY, Spot foot = {}) const { iso.shadow(Box::on(foot, sizeX, sizeY, 30)); }
    // Draws flat on an upright plane that faces the lower left or the lower right; y runs down from the spot.
    void facingLeft(Spot origin, const Drawing& drawing) const { iso.onPlane(origin, {1, 0, 0}, {0, 0, -1}, drawing); }
    void facingRight(Spot origin, const Drawing& drawing) const {
        iso.onPlane(origin, {0, -1, 0}, {0, 0, -1}, drawing);
    }
    // One of the table's emoji, standing on the point or centred on it.
    void stand(Point foot, double size, int index = 0) const;
    void badge(Point centre, double size, int index = 0) const;

    // Lamps burn in night frames, and always in things that the game never darkens.
    bool lightsOn() const { return c.isNight() || has("shines"); }
    Color pane() const { return lightsOn() ? color::lamp : color::glass; }
    void shine(const Drawing& drawing);
    // Nothing while the lights are off; kept inside the frame.
    void glow(Point centre, double radius, Color color = color::lamp, double strength = .6);
    bool hasShone() const { return hasShone_; }

    Canvas& c;
    const Iso iso;
    Random random;
    int step = 0, steps = 2;  // of the animation
    Pixels host;              // for an overlay: what it lies on, in the frame's own pixels

private:
    const Look& look_;
    const Picture& picture_;
    bool hasShone_ = false;
};

// Calls with `count` evenly spaced values from `first` to `last`, and their index.
void spread(int count, double first, double last, const std::function<void(double, int)>& call);
// Calls for `count` places on a level ring, the farthest first.
void ring(int count, double radius, const std::function<void(Spot, int)>& call, double turn = 0);
// Calls for the crossings of a square grid that reaches so far from the middle, the farthest first.
void grid(int countX, int countY, double reach, const std::function<void(Spot, int)>& call);
// Calls for `count` evenly strewn points of an ellipse, the highest first.
void strew(int count, Point centre, double radiusX, double radiusY, const std::function<void(Point, int)>& call);

constexpr Spot up(double z) { return {0, 0, z}; }

}  // namespace art::things
