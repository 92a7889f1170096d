/*
 * Draws flowers, foliage, grass, stones and small garden things out of puffs, leaves, curves and
 * polygons. The larger functions build on smaller ones: foliage strews clumps over a darker mass,
 * and blossom goes by a word to one of the helpers or to strokes of its own. Sizes and colours
 * come in as arguments, and later strokes cover earlier ones, so the order of the calls is part of
 * the picture. Screen y grows downwards, hence the minus signs before heights.
 */
#include "things/Pieces.h"

namespace art::things {
namespace {

// Shares the full turn equally among the leaves, the first pointing straight up because of the -pi
// / 2; with a count of 6 they stand 60 degrees apart.
void petals(Canvas& c, Point centre, double radius, int count, double width, Color color) {
    for (int i = 0; i < count; ++i)
        c.leaf(centre, centre + polar(radius, 2 * pi * i / count - pi / 2), width).fill(color).edge(1);
}

void cupBlossom(Canvas& c, Point at, double r, Color color) {
    c.ellipse(at - Point{0, r * .15}, r * .45, r * .85).paint(color.darker(.15));
    // The right petal comes first, so the left one overlaps it, and the opposite tones keep the
    // two apart.
    for (const int side : {1, -1})
        c.leaf(at + Point{-side * r * .1, r}, at + Point{side * r * .7, -r}, r * 1.15).paint(color.toned(-side * .08));
}

void ballBlossom(Canvas& c, Point at, double r, Color color) {
    c.puff(at, r, r * .92, 9).ball(color);
    strew(7, at, r * .72, r * .66, [&](Point p, int) { c.puff(p, r * .2, r * .2, 4).fill(color.lighter(.45)); });
}

void roseBlossom(Canvas& c, Point at, double r, Color color) {
    c.puff(at, r, r * .92, 6).paint(color);
    c.puff(at, r * .62, r * .56, 5, 1).fill(color.lighter(.2)).edge(1);
    // The curl stays open, as 5 radians fall short of a full turn of about 6.28.
    c.arc(at, r * .24, r * .2, 0, 5).stroke(color.darker(.6), 1.3);
}

}  // namespace

void clump(Canvas& c, Point centre, double radiusX, double radiusY, Color color) {
    // On a mirrored canvas the offset is turned round, so that the light still falls from the same
    // side once the picture is flipped.
    const double light = c.isMirrored() ? 1 : -1;
    Shape shape = c.puff(centre, radiusX, radiusY, 9, centre.x).fill(color.darker(.2));
    shape.clip([&] {
        c.puff(centre + Point{light * radiusX * .12, -radiusY * .26}, radiusX, radiusY * .95, 9, centre.y).fill(color);
        c.puff(centre + Point{light * radiusX * .28, -radiusY * .42}, radiusX * .46, radiusY * .32, 7, centre.x)
            .fill(color.lighter(.24));
    });
    // The outline waits until the clipped lights are on, or they would cover its inner half.
    shape.stroke(color.darker(.55), 1.4);
}

void foliage(Canvas& c, Point centre, double radiusX, double radiusY, Color color, int count) {
    // The more clumps, the smaller each one: radii 48 and 36 with 5 clumps give sqrt(345.6) * 1.5,
    // about 27.9. The cap of .8 of the smaller radius matters for low counts and keeps both
    // strewing radii below positive.
    const double size = std::min(std::sqrt(radiusX * radiusY / count) * 1.5, std::min(radiusX, radiusY) * .8);
    c.puff(centre, radiusX, radiusY, 13).ball(color.darker(.14));
    // Upside down, so that the upper clumps overlap the lower ones.
    strew(count, {}, radiusX - size * .88, radiusY - size * .76,
          [&](Point at, int) { clump(c, centre - at, size, size * .86, color.toned(.2 * at.y / radiusY)); });
}

void tuft(Canvas& c, Point foot, double height, Color color, int blades, double lean) {
    for (int i = 0; i < blades; ++i) {
        // Integer division pairs the blades from the outside in: 7 blades give -3, 3, -2, 2, -1,
        // 1, 0, each divided by 3.51. The upright middle blade is thus drawn last, over the
        // others.
        const double side = (i % 2 ? 1 : -1) * ((blades - i) / 2) / (blades / 2. + .01);
        const Point root = foot + Point{side * height * .1, 0};
        // Outer blades are shorter: at a side of .855 the tip reaches about 74 percent of the
        // height.
        const Point tip = foot + Point{(side * .5 + lean) * height, -height * (1 - .35 * side * side)};
        const double width = 2.5 + height * .045;
        c.path(root - Point{width, 0})
            .curveTo(root + Point{-width, -height * .6}, tip)
            .curveTo(root + Point{width * 1.4, -height * .5}, root + Point{width, 0})
            .close()
            .fill(color.toned(.12 - .3 * std::abs(side)))
            .edge(1.1);
    }
}

void blossom(Canvas& c, std::string_view kind, Point at, double r, Color color) {
    // A flower with much green and little blue is yellowish, and a yellow heart would be lost on
    // it.
    const Color heart = color.b < .45 && color.g > .7 ? color::brown : color::yellow;
    if (kind == "cup") return cupBlossom(c, at, r, color);
    if (kind == "ball") return ballBlossom(c, at, r, color);
    if (kind == "rose") return roseBlossom(c, at, r, color);
    if (kind == "plume") {
        c.leaf(at + Point{0, r}, at + Point{r * .7, -r * 1.5}, r * .8).ball(color);
    } else if (kind == "spike") {
        spread(5, r, -r * 1.2, [&](double y, int i) {
            c.puff(at + Point{0, y}, r * (.6 - i * .07), r * .42, 5).paint(color.lighter(i * .07));
        });
    } else if (kind == "bell") {
        c.arch(at.x - r * .7, at.y - r * .7, r * 1.4, r * 1.3).ball(color);
        c.puff(at + Point{0, r * .6}, r * .9, r * .3, 6).paint(color);
    } else if (kind == "berry") {
        c.circle(at, r).ball(color);
        c.circle(at - Point{r * .35, r * .35}, r * .22).fill(color::white.faded(.8));
    } else {
        // A word that matches no kind ends here too and gets the bare heart without petals.
        if (kind.empty()) c.puff(at, r, r, 5, -pi / 2).fill(color).edge(1.2);
        if (kind == "daisy") petals(c, at, r * 1.1, 11, r * .42, color);
        if (kind == "star") petals(c, at, r * 1.25, 6, r * .62, color);
        c.circle(at, r * .32).fill(heart).edge(1);
    }
}

// Stem and tip must differ, since the step along the curve is divided by its own length.
void frond(Canvas& c, Point stem, Point tip, double width, Color color) {
    const double length = (tip - stem).length();
    const Point bend = stem.towards(tip, .5) - Point{0, length * .42};
    // A point of the quadratic curve through repeated interpolation; it has to use the same bend
    // as the midrib drawn last, or the rib would leave the leaf.
    const auto along = [&](double t) { return stem.towards(bend, t).towards(bend.towards(tip, t), t); };
    Points edge{stem};
    for (const int side : {1, -1}) {
        // The outline runs up one side and back down the other, so the second pass takes t in
        // reverse. With 11 points the long teeth fall on the same places on both sides.
        spread(11, side > 0 ? .1 : .94, side > 0 ? .94 : .1, [&](double t, int i) {
            const Point ahead = along(t + .02) - along(t);
            const double reach = side * width * std::sin(pi * t) * (i % 2 ? .55 : 1) / ahead.length();
            edge.push_back(along(t) + Point{-ahead.y, ahead.x} * reach + ahead * (i % 2 ? 0 : 4));
        });
        if (side > 0) edge.push_back(tip);
    }
    c.polygon(edge).paint(color);
    c.path(stem).curveTo(bend, tip).stroke(color.lighter(.35), 1.8);
}

void rock(Canvas& c, Point foot, double width, double height, Color color) {
    // The skew depends on the place alone, so a rock keeps its form from one drawing to the next.
    const double skew = std::sin(foot.x * 3.1 + foot.y) * .12, light = c.isMirrored() ? -1 : 1;
    const auto at = [&](double x, double y) { return foot + Point{x * width * light, -y * height}; };
    Shape shape = c.blob({at(-.5, .12), at(-.4, .66), at(skew - .14, .98), at(skew + .22, .9), at(.45, .5),
                          at(.48, .04), at(.05, -.16), at(-.3, -.1)})
                      .fill(color);
    shape.clip([&] {
        // Both facets reach beyond the outline and are cut by the clip; they share the edge from
        // (.16, .5) to (.6, .8), so no gap opens between them.
        c.polygon({at(.6, .8), at(.16, .5), at(.06, -.3), at(.6, -.3)}).fill(color.darker(.28));
        c.polygon({at(-.5, .62), at(-.1, .48), at(.16, .5), at(.6, .8), at(0, 1.3)}).fill(color.lighter(.22));
    });
    shape.stroke(color.darker(.8));
}

void coralBranch(Canvas& c, Point foot, double height, Color color) {
    Shape shape = c.path(foot).lineTo(foot - Point{0, height});
    for (const double side : {-1., .9, -.5, .55}) {
        // The wide branches fork low and end at .15 + .4 = .55 of the height, the narrow ones at
        // .9, just below the top of the stem.
        const Point fork = foot - Point{0, height * (std::abs(side) > .7 ? .15 : .5)};
        shape.moveTo(fork).curveTo(fork + Point{side * height * .42, 0}, fork + Point{side * .45, -.4} * height);
    }
    shape.tube(color, 4 + height * .11);
}

void mushroom(Canvas& c, Point foot, double size, Color cap) {
    c.rect(foot.x - size * .3, foot.y - size, size * .6, size, size * .25).column(color::cream);
    const Point top = foot - Point{0, size * .8};
    // Both arcs have the same width, so the flat front rim runs into the high crown without a
    // step.
    c.arc(top, size, size * .3, 0, pi).arc(top, size, size * .85, pi, 2 * pi).close().ball(cap);
    for (const Point dot : {Point{-.5, -.2}, {.05, -.52}, {.5, -.12}})
        c.ellipse(top + dot * size, size * .15, size * .12).fill(cap.lighter(.8));
}

void melon(Canvas& c, Point centre, double radius) {
    c.circle(centre, radius).ball(color::green);
    for (const double width : {.25, .68})
        c.ellipse(centre, radius * width, radius * .96).stroke(color::pine.darker(.4), radius * .13);
}

void flowerpot(const Thing& t, Spot foot, double radius, double height, Color color) {
    t.shadow(radius, foot);
    t.iso.taper(foot, radius * .72, radius * .95, height * .75, color);
    // The rim starts at .72 of the height, a little below the end of the body at .75, which hides
    // the joint.
    t.iso.cylinder(foot + up(height * .72), radius * 1.04, height * .28, color);
    t.iso.disc(foot + up(height), radius * .84).paint(color::timber);
}

void patch(const Thing& t, double radius, Color color) {
    t.c.puff({0, 5}, radius * 1.41, radius * .67, 15).paint(color.darker(.25));
    t.c.puff({0, 0}, radius * 1.41, radius * .67, 15).fill(color).stroke(color.darker(.25));
}

}  // namespace art::things
