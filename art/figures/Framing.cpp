/*
 * Fits drawings into a canvas and holds the light, water, shadow and mirroring helpers that
 * figures share. To fit a figure, its sketch is first run on a small trial canvas to find its
 * extent, then the scale is reduced if needed, the foot is shifted inside the margins, and the
 * sketch is run again on the real canvas. A sketch must therefore draw the same thing both times
 * and keep no count of its calls.
 */
#include "figures/Framing.h"

#include <algorithm>

namespace art {
namespace {

struct Extent {
    Point low, high;
};

// Of what is solid: shadows and glows may run off the frame. Measured on a small trial drawing.
Extent measure(Fonts& fonts, const Sketch& sketch) {
    constexpr int size = 200;
    constexpr double scale = .5;
    // At half scale the trial covers x from -200 to 200 and y from -300 to 100 round the foot.
    // What lies beyond isn't measured.
    constexpr Point origin{size / 2, size * .75};
    constexpr uint32_t solid = 0x90000000;
    Canvas trial(size, size, fonts);
    // The outline is left out of the measurement because the margin in drawWithin makes room for
    // it.
    trial.setOutline(0);
    trial.at(origin, scale, [&] { sketch(trial); });
    const Pixels pixels = trial.finish();
    // Starts inside out, so that the first solid pixel sets both corners.
    Extent extent{{size, size}, {0, 0}};
    for (int y = 0; y < size; ++y) {
        for (int x = 0; x < size; ++x) {
            if (pixels.data[y * size + x] < solid) continue;
            extent.low = {std::min<double>(extent.low.x, x), std::min<double>(extent.low.y, y)};
            // One more than the pixel's index, for its far edge. Solid columns 80 to 119 give 80
            // and 120, which become -40 and 40 in the figure's own units.
            extent.high = {std::max(extent.high.x, x + 1.), std::max(extent.high.y, y + 1.)};
        }
    }
    // Nothing solid was drawn. A small box stands in, since drawWithin divides by the size.
    if (extent.high.x == 0) return {{-1, -1}, {1, 0}};
    return {(extent.low - origin) * (1 / scale), (extent.high - origin) * (1 / scale)};
}

// Moves `at` only as far as keeps low and high inside the margins. With at 10, low -40, high 40,
// room 200 and margin 4.5 it gives 44.5; anything from 44.5 to 155.5 stays as it is.
double nudged(double at, double low, double high, double room, double margin) {
    return std::min(std::max(at, margin - low), room - margin - high);
}

void drawWithin(Canvas& c, const Extent& extent, Point foot, double scale, const Sketch& sketch) {
    const Point size = extent.high - extent.low;
    const double margin = 2.8 + 1.7 * scale;  // for the outline, which is bolder round large figures
    // The scale must be settled before the foot, because the extent is multiplied by it below.
    // Once shrunk, the figure has a place that satisfies both margins.
    scale = std::min({scale, (c.width() - 2 * margin) / size.x, (c.height() - 2 * margin) / size.y});
    foot = {nudged(foot.x, extent.low.x * scale, extent.high.x * scale, c.width(), margin),
            nudged(foot.y, extent.low.y * scale, extent.high.y * scale, c.height(), margin)};
    drawAt(c, foot, scale, [&] { sketch(c); });
}

}  // namespace

void drawAt(Canvas& c, Point foot, double scale, const Drawing& drawing) {
    // The width falls with the root of the scale, 1.3 up to a scale of 1 and .65 at 4, so lines
    // don't thicken as fast as the figure grows.
    c.setEdges({.width = 1.3 / std::sqrt(std::max(scale, 1.)), .warmth = .5});
    c.at(foot, scale, drawing);
}

void place(Canvas& c, Point foot, double scale, const Sketch& sketch) {
    drawWithin(c, measure(c.fonts(), sketch), foot, scale, sketch);
}

void stand(Canvas& c, double scale, const Sketch& sketch) {
    // The gap below the foot begins to grow above a scale of 1.25; at 2 it is 14.4 instead of 9.
    place(c, {c.width() / 2., c.height() - groundMargin * std::max(1., scale * .8)}, scale, sketch);
}

void fillFrame(Canvas& c, double largestScale, const Sketch& sketch) {
    const Extent extent = measure(c.fonts(), sketch);
    // Shifts the foot so that the drawing, not the foot, is centred: an extent from -20 to 60 at a
    // scale of 1 puts the foot 20 left of the middle.
    const double centre = (extent.low.x + extent.high.x) / 2 * largestScale;
    drawWithin(c, extent, {c.width() / 2. - centre, c.height() * .94}, largestScale, sketch);
}

void drawHalo(Canvas& c, double strength) {
    const double radius = std::min(c.width(), c.height()) / 2.;
    const auto disc = [&] {
        // Fades to nothing exactly at the radius, so the disc shows no edge.
        c.circle(c.middle(), radius)
            .radial(c.middle(), radius, {{.3, color::lamp.faded(strength)}, {1, color::lamp.faded(0)}});
    };
    c.below([&] { c.lit(disc); });
}

void groundShadow(Canvas& c, double radius) { c.ellipse({0, -1}, radius, std::min(6.5, radius * .3)).shadow(); }

void drawRipples(Canvas& c, double radius) {
    c.below([&] {
        c.ellipse({0, -5}, radius, radius * .24).fill(color::ice.faded(.35)).stroke(color::white.faded(.5), 1.6);
        c.ellipse({0, -5}, radius * .72, radius * .16).stroke(color::white.faded(.3), 1.4);
    });
}

void drawTubWall(Canvas& c, double radius, double height) {
    // Runs along the lower half of the rim and back along the base, which is 3 narrower on each
    // side. Draw it after whoever sits in the tub, so that it hides their lower part.
    c.arc({0, -height}, radius, 9, 0, pi).arc({0, -6}, radius - 3, 9, pi, 0).close().column(color::wood);
    c.arc({0, -height / 2 - 2}, radius - 1.5, 9, 0, pi).stroke(color::timber, 2.4);
}

void mirroredIf(Canvas& c, bool mirrored, const Drawing& drawing) { mirrored ? c.mirrored(0, drawing) : drawing(); }

void bothSides(Canvas& c, const Drawing& drawing, double axisX) {
    drawing();
    c.mirrored(axisX, drawing);
}

void turnedAt(Canvas& c, Point origin, double angle, const Drawing& drawing) {
    // The two directions are where the x and y axes end up; they stay at right angles and of
    // length 1, so nothing is stretched. With y downward, a positive angle turns clockwise.
    c.mapped(origin, polar(1, angle), polar(1, angle + pi / 2), drawing);
}

}  // namespace art
