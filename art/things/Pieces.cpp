/*
 * Provides the parts that several models share: water, fire, lanterns, cords, faces, wrappings and
 * wall patterns. Pieces that take only a Canvas look the same in every frame, while those that
 * take a Thing can follow its step, phase, sway and lights. Cords of every kind go through
 * festoon, which works out the points and calls back for what hangs there. Within a piece the
 * order of drawing is its depth, so what should lie in front comes last.
 */
#include "things/Pieces.h"

namespace art::things {

using namespace color;

void waterIn(const Thing& t, Shape shape, Point centre, double reach, Color color) {
    // The ripples are strewn wider than the surface may be, and the clip cuts them at its edge.
    // The rim is stroked afterwards, so that neither the fill nor the ripples cover it.
    shape.vertical(color.darker(.16), color.lighter(.18)).clip([&] {
        strew(3 + int(reach / 16), centre, reach, reach * isoSlope, [&](Point at, int i) {
            const double width = 9 + 4 * t.sway(i * .3);
            t.c.arc(at + Point{5 * t.sway(i * .37), 0}, width, 3.5, .2, pi - .2).stroke(color.lighter(.7), 2.4);
        });
    });
    shape.stroke(color.darker(.6));
}

void basin(const Thing& t, Spot foot, double radius, double height, Color wall, Color liquid) {
    t.iso.cylinder(foot, radius, height, wall);
    // The rim takes 4 plus 9% of the radius, up to 15: a radius of 50 leaves 50 - 8.5 = 41.5 for
    // the liquid. The radius must be above about 4.4, or nothing is left inside.
    const double inner = radius - std::min(4 + radius * .09, 15.);
    waterIn(t, t.iso.disc(foot + up(height), inner), t.at(foot + up(height)), inner * 1.25, liquid);
}

void jet(Thing& t, Point from, Point to, double rise, double width, Color color) {
    // A curve with one control point passes halfway to it, hence twice the rise: between level
    // ends a rise of 40 puts the control point 80 up and the middle of the stream 40 up.
    const Point peak = from.towards(to, .55) - Point{0, rise * 2 + (to.y - from.y) * .5};
    t.c.above([&] {
        t.shine([&] {
            t.c.path(from).curveTo(peak, to).stroke(color.darker(.25).faded(.75), width + 2).stroke(color, width - 1);
            for (int i = 0; i < 3; ++i) {
                // As the phase runs from 0 to 1, each drop moves to where the next one began, so
                // the animation loops without a jump. The nested towards calls keep the drops on
                // the curve.
                const double along = (i + t.phase()) / 3;
                t.c.circle(from.towards(peak, along).towards(peak.towards(to, along), along), width * .55).fill(white);
            }
            t.c.puff(to, width * (2 + .4 * t.sway()), width, 6, t.step).fill(white.faded(.9));
        });
    });
}

void wake(const Thing& t, Point centre, double radiusX, double radiusY) {
    t.c.below([&] {
        const double swell = 1 + .06 * t.sway();
        t.c.ellipse(centre, radiusX, radiusY).fill(water.darker(.25).faded(.45));
        t.c.puff(centre, radiusX * swell, radiusY * swell, 12, t.step * .3).stroke(white.faded(.85), 3.5);
    });
}

void steam(const Thing& t, Point foot, double height, Color color) {
    t.c.above([&] {
        for (int i = 0; i < 4; ++i) {
            // Four puffs share one path, a quarter apart. As risen goes from 0 to 1, a puff of
            // height 92 grows from 9.2 to about 21 and its opacity falls from .85 to .25, which
            // softens its jump back to the foot.
            const double risen = (i + t.phase()) / 4, size = height * (.1 + .13 * risen);
            t.c.puff(foot + Point{std::sin(risen * 7) * height * .09, -height * risen * .8}, size * 1.15, size, 7, i)
                .fill(color.faded(.85 - .6 * risen));
        }
    });
}

void flame(Thing& t, Point foot, double height, Color color) {
    // All tongues stand on the same foot and differ only in height and shade. They must be drawn
    // from the largest to the smallest, or the outer one would hide the bright core.
    const auto tongue = [&](double h, Color shade) {
        const Point tip = foot + Point{h * .13 * t.sway(), -h * (1 + .07 * t.sway(.2))};
        t.c.path(tip)
            .curveTo(foot + Point{h * .1, -h * .6}, foot + Point{h * .7, -h * .05}, foot)
            .curveTo(foot + Point{-h * .7, -h * .05}, foot + Point{-h * .15, -h * .6}, tip)
            .fill(shade);
    };
    t.shine([&] {
        tongue(height, color);
        tongue(height * .68, color.mixed(yellow, .7).lighter(.2));
        tongue(height * .36, cream);
    });
    t.glow(foot - Point{0, height * .4}, 30 + height * 1.1, color.lighter(.4));
}

void sparkle(Thing& t, Point centre, double radius, Color color) {
    t.c.above([&] { t.c.lit([&] { t.c.sparkle(centre, radius).fill(color); }); });
}

void bulb(Thing& t, Point centre, double radius, Color color) {
    t.shine([&] { t.c.circle(centre, radius).ball(color.lighter(t.lightsOn() ? .4 : .1)); });
    t.glow(centre, radius * 2.4 + 8, color);
}

// Stacked from the ground up with small overlaps: the shaft starts at 14, is 76 high and ends at
// 90, inside the slab that begins at 88.
void stoneLantern(Thing& t) {
    t.shadow(40);
    t.iso.cylinder({}, 30, 14, stone);
    t.iso.taper(up(14), 15, 12, 76, stone);
    t.box(up(88), 52, 52, 12, stone);
    const Box chamber = t.box(up(100), 36, 36, 40, stone);
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(chamber, side, [&](double, double) {
            t.shine([&] { t.c.rect(8, 14, 20, 20, 3).fill(t.lightsOn() ? lamp : black); });
        });
    t.iso.hipped(t.box(up(148), 58, 58, 5, stone).stacked(30), 24, 24, stone);
    t.ball(up(190), 11, stone);
    for (const Point at : {Point{-20, -160}, {-24, -8}}) t.c.puff(at, 15, 7, 7).fill(leaf);
    t.glow({0, -124}, 60);
}

void paperLantern(Thing& t, Point at, double r, Color color) {
    Canvas& c = t.c;
    // The black strip is taller than the paper body, 1.25 r against 1.1 r from the centre, so only
    // its ends show as caps. With r = 20 that is 3 at the top and 3 at the bottom.
    c.rectAround(at, r * .9, r * 2.5, 2).paint(black);
    t.shine([&] {
        const Color core = t.lightsOn() ? color.mixed(lamp, .8) : color.lighter(.3);
        c.ellipse(at, r, r * 1.1).radial(at, r * 1.1, {{0, core}, {1, color}}).edge();
        // The outer ribs are narrower, .82 against .97, because the ellipse has drawn in at that
        // height.
        for (const double y : {-.55, 0., .55})
            c.arc(at + Point{0, y * r}, r * (y ? .82 : .97), r * .16, 0, pi).stroke(color.darker(.3).faded(.6), 1);
    });
    t.glow(at, r * 2.8, color.mixed(lamp, .6), .45);
}

void festoon(Canvas& c, Point from, Point to, double sag, int count, const std::function<void(Point, int)>& hang) {
    // The control point lies twice the sag below the middle, so the cord itself hangs down by
    // exactly the sag there.
    const Point low = from.towards(to, .5) + Point{0, sag * 2};
    c.path(from).curveTo(low, to).stroke(timber, 2);
    // Evaluates the same curve that was stroked, so the items sit on the cord. They keep half a
    // gap from the ends: five hang at .1, .3, .5, .7 and .9. The callback gets the point and a
    // running index.
    spread(count, .5 / count, 1 - .5 / count,
           [&](double t, int i) { hang(from.towards(low, t).towards(low.towards(to, t), t), i); });
}

void fairyLights(Thing& t, Point from, Point to, double sag, int count) {
    constexpr Color hues[] = {lamp, coral, sky, lime, pink, orange, lilac, mint};
    festoon(t.c, from, to, sag, count,
            [&](Point at, int i) { bulb(t, at, 4.5, hues[(i + t.step) % std::size(hues)]); });
}

void pennant(Canvas& c, Point top, double size, Color color) {
    c.polygon({top - Point{size * .45, 0}, top + Point{size * .45, 0}, top + Point{0, size}}).paint(color);
}

void sacredRope(Canvas& c, Point from, Point to, double width) {
    // The number of strands follows the rope's proportions: 200 long and 20 wide gives 13. They
    // are drawn after the paper streamers and cover their upper ends, and both festoons need the
    // same sag to stay together.
    const int twists = int((to - from).length() / width * 1.3);
    festoon(c, from, to, width * .7, 3, [&](Point at, int) {
        c.line({at, at + Point{-3, 13}, at + Point{4, 15}, at + Point{-2, 26}, at + Point{5, 28}, at + Point{1, 36}})
            .tube(white, 7);
    });
    festoon(c, from, to, width * .7, twists,
            [&](Point at, int) { c.rotated(at, .6, [&] { c.ellipse(at, width * .45, width * .7).ball(straw); }); });
}

void bow(Canvas& c, Point at, double size, Color color) {
    // Tails come first, then the loops, and the knot last to hide where they all meet.
    for (const int side : {-1, 1}) {
        c.line({at, at + Point{side * size * .55, size * .95}}).tube(color, size * .36);
        c.blob({at, at + Point{side * size * .9, -size * .55}, at + Point{side * size, size * .35}}).ball(color);
    }
    c.circle(at, size * .26).ball(color);
}

void smile(Canvas& c, Point at, double size, bool asleep) {
    for (const int side : {-1, 1}) {
        const Point eye = at + Point{side * size * .4, 0};
        c.ellipse(eye + Point{side * size * .2, size * .27}, size * .16, size * .1).fill(coral.faded(.5));
        // A sleeping face gets closed lids in place of pupils; the cheeks above and the mouth
        // below the loop are the same for both.
        if (asleep) {
            c.arc(eye, size * .14, size * .11, pi, 2 * pi).stroke(outline, 1 + size * .04);
            continue;
        }
        c.ellipse(eye, size * .1, size * .13).fill(outline);
        c.circle(eye - Point{size * .03, size * .05}, size * .04).fill(white);
    }
    c.arc(at + Point{0, size * .24}, size * .15, size * .13, .2, pi - .2).stroke(outline, 1 + size * .03);
}

void catEars(Canvas& c, Point head, double r, Color color) {
    for (const int side : {-1, 1}) {
        // Coordinates are in units of r with y pointing up, and side mirrors x, so one set of
        // corners serves both ears.
        const auto at = [&](double x, double y) { return head + Point{side * x * r, -y * r}; };
        c.polygon({at(.95, .2), at(.88, 1.25), at(.15, .75)}).paint(color);
        c.polygon({at(.78, .5), at(.76, 1.02), at(.4, .76)}).fill(pink);
    }
}

void pumpkin(Thing& t, Point centre, double r) {
    Canvas& c = t.c;
    const auto at = [&](double x, double y) { return centre + Point{x, y} * r; };
    c.line({at(0, -.6), at(0, -1.04)}).tube(pine, r * .24);
    // The ribs go from the outside in, so the middle one lies on top. The outer ones are also
    // lower: .82 - .52 * .52 * .3 is about .74 of r.
    for (const double x : {-.52, .52, -.27, .27, 0.}) c.ellipse(at(x, 0), r * .5, r * (.82 - x * x * .3)).ball(orange);
    t.shine([&] {
        const Color hollow = t.lightsOn() ? lamp.mixed(white, .25 + .25 * t.sway()) : timber.darker(.4);
        for (const int side : {-1, 1})
            c.polygon({at(side * .58, -.05), at(side * .16, -.05), at(side * .36, -.42)}).fill(hollow);
        c.polygon({at(-.62, .16), at(-.3, .27), at(-.2, .38), at(-.08, .29), at(.08, .29), at(.2, .38), at(.3, .27),
                   at(.62, .16), at(.35, .56), at(-.35, .56)})
            .fill(hollow);
    });
    t.glow(centre, r * 1.7, orange, .4);
}

void parcel(const Thing& t, Spot foot, double size, Color paper, Color ribbon) {
    const double half = size / 2, height = size * .85;
    t.box(foot, size, size, height, paper);
    // Each ribbon climbs one side and crosses the lid to the opposite edge. The two together form
    // the cross on which the bow sits; the far sides get no ribbon.
    for (const Spot way : {Spot{half, 0, 0}, Spot{0, half, 0}})
        t.rod({foot + way + up(2), foot + way + up(height), foot - way + up(height)}, size * .16, ribbon);
    bow(t.c, t.at(foot + up(height + 5)), size * .34, ribbon);
}

void shell(Canvas& c, Point hinge, double radius, Color color) {
    // The ribs fan out around the hinge from the steepest angles to the upright one, which ends up
    // in front.
    for (const double angle : {-1., 1., -.66, .66, -.33, .33, 0.})
        c.rotated(hinge, angle, [&] {
            c.path(hinge)
                .arc(hinge - Point{0, radius * .82}, radius * .18, radius * .18, pi, 2 * pi)
                .close()
                .vertical(color.lighter(.4), color)
                .edge(1.2);
        });
}

void wheel(Canvas& c, Point hub, double radius, Color tyre, Color spokes) {
    c.circle(hub, radius).paint(tyre);
    c.circle(hub, radius * .66).paint(spokes.darker(.25));
    // Four lines through the hub, 45 degrees apart, make eight spokes. The cap drawn after them
    // hides the crossing.
    for (int i = 0; i < 4; ++i)
        c.line({hub - polar(radius * .62, i * pi / 4), hub + polar(radius * .62, i * pi / 4)})
            .stroke(spokes, radius * .12);
    c.circle(hub, radius * .2).paint(spokes);
}

// Expects brick sizes above 0, as both loops advance by them. All joints are gathered in one path
// and stroked once.
void courses(Canvas& c, double width, double height, double brickWidth, double brickHeight, Color joint) {
    Shape joints = c.path({});
    for (int row = 0; row * brickHeight < height - 1; ++row) {
        const double top = row * brickHeight, bottom = std::min(top + brickHeight, height);
        if (row > 0) joints.moveTo({0, top}).lineTo({width, top});
        // Odd rows start half a brick in, so the joints are staggered. With width 100 and bricks
        // of 40, even rows have joints at 40 and 80, odd rows at 20 and 60; one at 100 would fall
        // on the edge and is left out.
        for (double x = brickWidth * (row % 2 ? .5 : 1); x < width - 1; x += brickWidth)
            joints.moveTo({x, top}).lineTo({x, bottom});
    }
    joints.stroke(joint, 1.4);
}

void stripes(Canvas& c, double width, double height, int count, Color first, Color second) {
    // Width is a double, so the stripes divide it without rounding and meet edge to edge. The
    // outline follows the loop so that no stripe covers it.
    for (int i = 0; i < count; ++i) c.rect(width * i / count, 0, width / count, height).fill(i % 2 ? second : first);
    c.rect(0, 0, width, height).stroke(first.darker(.8));
}

}  // namespace art::things
