/*
 * Paints the Ferris wheel, carousel, skating rink and ski resort on an isometric canvas and hands
 * the painters out by name. A painter asks with t.is which layer is wanted; a name it doesn't test
 * for gets the main picture. Parts that cover people, such as near fences and tubs, can so be
 * painted apart from what lies behind them. Wheel and ski lift place their parts at the game's
 * points through fromCorner, while t.step, t.phase and t.sway drive the movement.
 */
#include "people/tables/Gondolas.h"
#include "things/Building.h"
#include "things/Creatures.h"
#include "things/Families.h"
#include "things/Pieces.h"

// The game moves people along fixed points of these pictures, so some are drawn by those points.
namespace art::things {
namespace {

using namespace color;

// From the frame's lower left corner, y upwards, as the game counts.
Point fromCorner(const Thing& t, double x, double y) {
    // The origin lies in the middle of the footprint, whose width on screen is length plus depth.
    // With a sum of 400, the corner (0, 0) becomes (-200, 200 * isoSlope); y is subtracted because
    // canvas y grows downwards.
    const double footprint = t.length() + t.depth();
    return {x - footprint / 2, footprint * isoSlope / 2 - y};
}

// Bars and roof are left out of the "front" layer but the tub is not, so a rider painted between
// the two layers sits inside.
void gondola(Thing& t, Point seat, Color color) {
    if (!t.is("front")) {
        for (const int x : {-34, 34}) t.c.line({seat + Point{x, 20}, seat + Point{x, -56}}).tube(white, 5);
        t.c.arc(seat - Point{0, 56}, 44, 26, pi, 2 * pi).close().ball(color);
    }
    t.c.arc(seat + Point{0, 20}, 44, 54, 0, pi).close().ball(color);
    bulb(t, seat + Point{0, 44}, 7, cream);
}

void ferrisWheel(Thing& t) {
    const Point hub = fromCorner(t, 285, 480);
    if (!t.is("front")) {
        t.shadow(130, 300);
        t.box({}, 130, 300, 14, stone);
        t.c.line({t.at({-40, -110, 14}), hub, t.at({-40, 110, 14})}).tube(silver, 15);
        t.c.mapped(hub, {1, -isoSlope}, {0, 1}, [&] {
            // Spokes stand pi / 6 apart, so a phase of 1 would lay each on the next one's place
            // and the turn repeats without a jump.
            for (int i = 0; i < 12; ++i) t.c.line({{}, polar(190, (i + t.phase()) * pi / 6)}).tube(white, 6);
            for (const int radius : {110, 190}) t.c.circle({}, radius).tube(coral, 11);
            for (int i = 0; i < 24; ++i) bulb(t, polar(190, i * pi / 12), 5, pastels[(i + t.step) % 6]);
        });
        t.c.line({t.at({40, -110, 14}), hub, t.at({40, 110, 14})}).tube(silver, 15);
        t.c.star(hub, 36).ball(yellow);
    }
    for (int i = 0; i < 6; ++i) {
        // The cars' places come from a table, one column for each step, not from the angle of the
        // spokes, so t.step must stay inside that table.
        const engine::Vec2 place = gondolaPlaces[i][t.step];
        gondola(t, fromCorner(t, place.x, place.y), rainbow[i]);
    }
}

void carousel(Thing& t) {
    constexpr double radius = 170, ceiling = 276;
    if (t.is("ceiling")) {
        canopy(t, up(ceiling), radius, 140, purple, orange, t.phase() * 2);
        // Angles from .2 to 2.94 cover just the near half of the rim, where the sine is positive.
        // The 240 is 170 times the square root of 2, the half-width such a circle has in this
        // projection.
        return spread(11, .2, 2.94, [&](double a, int i) {
            bulb(t, {240 * std::cos(a), 114 * std::sin(a) - ceiling}, 6, pastels[(i + t.step) % 6]);
        });
    }
    if (t.is("horse"))
        return ring(
            4, 116,
            [&](Spot at, int i) {
                t.post(at + up(24), ceiling - 24, 6, gold);
                // A horse on the near side, where x + y is positive, is mirrored against one on
                // the far side, since the two sides of a turning ring move opposite ways. The i *
                // .5 keeps neighbours from rising together.
                t.c.mapped(t.at(at + up(40 + 8 * t.sway(i * .5))), {at.x + at.y > 0 ? .74 : -.74, 0}, {0, .74},
                           [&] { beast(t); });
            },
            t.phase());
    t.shadow(radius);
    t.iso.cylinder({}, radius, 24, purple);
    t.iso.disc(up(24), radius - 14).paint(cream);
    ring(
        8, 110, [&](Spot at, int) { t.iso.disc(at + up(24), 14).fill(lilac); }, t.phase());
    t.iso.cylinder(up(24), 32, ceiling - 24, orange);
    t.glow({0, -90}, 220, lamp, .35);
}

constexpr double iceLevel = 90;  // where the skaters' blades are

void rinkFence(Thing& t, bool near) {
    const auto onRim = [&](int i) {
        // Cube roots push the circle out towards a rectangle with round corners. At i = 4 the
        // angle is 40.5 degrees and the point (164, 238), where a plain ellipse would give (137,
        // 179). Point 40 falls on point 0, which closes the fence.
        const Point unit = polar(1, (i + .5) * pi / 20), square{std::cbrt(unit.x), std::cbrt(unit.y)};
        return Spot{square.x * 180, square.y * 275, iceLevel};
    };
    if (!near) {
        Spots rim;
        for (int i = 0; i < 40; ++i) rim.push_back(onRim(i));
        t.iso.polygon(rim).vertical(sky.lighter(.4), ice).edge();
        strew(9, {0, -iceLevel}, 250, 110, [&](Point at, int i) { t.c.arc(at, 46, 15, i, i + 3.5).stroke(white, 3); });
    }
    for (int i = 0; i < 40; ++i) {
        const Spot from = onRim(i), to = onRim(i + 1);
        // Walking round the rim, y grows faster than x along the near side. Comparing that with
        // near sends a segment to one of the two passes, so none is painted twice or lost: i = 0
        // is near, i = 20 is far.
        if ((to.y - from.y > to.x - from.x) != near) continue;
        t.iso.face({from, to, to + up(34), from + up(34)}, i % 2 ? white : sky);
        t.rod({from + up(34), to + up(34)}, 7, red);
        if (i % 2) bulb(t, t.at(from + up(42)), 5, pastels[i / 2 % 6]);
    }
}

void skatingRink(Thing& t) {
    if (!t.is("front")) {
        // The fence reaches 180 and 275 from the middle, so a deck of 372 by 562 leaves 6 outside
        // it on each side.
        const Box deck = Box::on({}, 372, 562, iceLevel);
        t.iso.box(deck, wood, snow);
        for (const Side side : {Side::Left, Side::Right})
            t.iso.onWall(deck, side, [&](double width, double height) {
                courses(t.c, width, height, 94, 22.5, timber);
                valance(t.c, width, 22, int(width / 40), white, snow);
            });
        rinkFence(t, false);
    }
    rinkFence(t, true);
}

void snowyFir(Thing& t, Point foot) {
    t.c.at(foot, 1, [&] {
        t.post({}, 24, 14, timber);
        // Tiers go up from z = 22 over 57 to 92, each painted over the one below. A snow cone
        // starts 34 up its tier and is 36 high, so both end at the same tip, 70 above the tier's
        // foot.
        spread(3, 22, 92, [&](double z, int i) {
            t.iso.cone(up(z), 36 - i * 8, 70, pine);
            t.iso.cone(up(z + 34), 18 - i * 4, 36, snow);
        });
    });
}

// The chairs hang this far below the ropes, which bend only where the wheels of a pylon carry them.
constexpr double hanger = 59;
// These are points for the chair, not the rope. downRope starts at the top, upRope in the valley;
// the short gentle pieces, such as from x = 700 to 610, pass over a pylon.
constexpr Point downRope[] = {{800, 1280}, {700, 1240}, {610, 1200}, {510, 960}, {430, 920}, {330, 650}},
                upRope[] = {{480, 490}, {625, 810}, {725, 860}, {805, 1090}, {895, 1140}, {935, 1180}};

Point onRope(const Thing& t, Point chair) { return fromCorner(t, chair.x, chair.y + hanger); }

void liftRopes(Thing& t) {
    t.c.above([&] {
        for (const auto& rope : {downRope, upRope}) {
            Points points;
            // In the braced list the arrays decay to pointers and lose their length, so the count
            // is written out here; both ropes must keep six points.
            for (int i = 0; i < 6; ++i) points.push_back(onRope(t, rope[i]));
            t.c.line(points).stroke(black, 4);
        }
    });
}

// Its cross-arm reaches from one rope to the other.
void liftPylon(Thing& t, Point down, Point up) {
    const Point left = onRope(t, down), right = onRope(t, up), top = left.towards(right, .5);
    t.c.line({top, top + Point{0, 236}}).tube(slate, 17);
    t.c.ellipse(top + Point{8, 238}, 34, 12).shadow();
    t.c.line({left + Point{0, 10}, right + Point{0, 10}}).tube(slate, 13);
    for (const Point end : {left, right})
        spread(5, -44, 44, [&](double x, int) { t.c.circle(end + Point{x, 8 - x * .48}, 7).paint(silver); });
    bulb(t, top - Point{0, 4}, 10, t.step ? red : yellow);
}

void liftPylons(Thing& t) {
    // A pylon's ends lie about midway between two rope points: 470, 940 is the middle of 510, 960
    // and 430, 920. Move a pylon and its rope points together.
    liftPylon(t, {655, 1222}, {850, 1118});
    liftPylon(t, {470, 940}, {675, 835});
}

void skiSlope(Thing& t) {
    const auto at = [&](double x, double y) { return fromCorner(t, x, y); };
    Shape hill = t.c.path(at(8, 360))
                     .curveTo(at(120, 760), at(480, 1300), at(900, 1280))
                     .curveTo(at(1500, 1330), at(1730, 1100), at(1702, 450))
                     .lineTo(at(760, 6))
                     .close();
    hill.gradient(at(400, 900), at(1700, 500), {{0, snow}, {.55, snow}, {1, 0xC4D8F0}}).clip([&] {
        t.c.curve({at(1060, 1220), at(1200, 980), at(1090, 720), at(900, 440), at(640, 230), at(340, 250)})
            .stroke(0xDCEBFA, 280);
        for (const int shift : {-70, -52, 50, 68})
            t.c.curve({at(1150 + shift, 1060), at(1240 + shift, 930), at(1020 + shift, 780), at(1100 + shift, 600),
                       at(860 + shift, 440), at(690 + shift, 230)})
                .stroke(0xB5CFEC, 4);
    });
    for (const Point tree : {Point{1380, 1110},
                             {1490, 980},
                             {1560, 790},
                             {1450, 690},
                             {1610, 560},
                             {1470, 470},
                             {120, 380},
                             {1330, 370},
                             {1150, 270}})
        snowyFir(t, at(tree.x, tree.y));
    spread(4, 0, 1, [&](double v, int i) {
        const Point foot = at(1180 - v * 400 + (i % 2 ? 150 : -130), 850 - v * 560);
        t.c.line({foot, foot - Point{0, 70}}).tube(timber, 5);
        t.c.polygon({foot - Point{0, 70}, foot + Point{44, -54}, foot - Point{0, 38}}).paint(i % 2 ? red : blue);
    });
    t.c.outlined([&] { liftPylons(t); }, outlineWidth);
    liftRopes(t);
}

// Red, under what is left of the snow.
void stationRoof(Thing& t, const Box& hall, double rise) {
    const Box roof = hall.stacked(rise);
    // y runs from -1 to 1 along the ridge, down from 0 at the ridge to 1 at the eaves. Both scale
    // the high corner alone, so the hall has to be centred on the origin.
    const auto onSlope = [&](double y, double down) {
        return t.at({roof.high.x * down, roof.high.y * y, roof.high.z - rise * down});
    };
    gabledRoof(t, roof, red, wood, 3);
    Shape drift = t.c.path(onSlope(-1, 0)).lineTo(onSlope(1, 0)).lineTo(onSlope(1, .5));
    // Control points swing between .78 and .28 while the ends stay at .5, which makes the snow's
    // edge wavy. Six pieces of a third each take y from 1 to about -1.
    for (int i = 0; i < 6; ++i) drift.curveTo(onSlope(.83 - i * .333, i % 2 ? .28 : .78), onSlope(.667 - i * .333, .5));
    drift.close().paint(snow);
}

// Two halls side by side: the chairs leave by one door and arrive at the other.
void topStation(Thing& t, Point foot) {
    t.c.at(foot, 1, [&] {
        const Box hall = t.box({}, 116, 80, 86, wood);
        t.iso.onWall(hall, Side::Left,
                     [&](double w, double h) { t.c.arch(12, 6, w - 24, h - 6).paint(timber.darker(.4)); });
        t.iso.onWall(hall, Side::Right, [&](double w, double) { window(t, {w / 2, 44}, 38, 30); });
        stationRoof(t, hall, 32);
    });
}

// Hides where the chairs turn round. The skiers come back to its door.
void valleyStation(Thing& t) {
    t.c.at(fromCorner(t, 430, 440), 1, [&] {
        const Box hall = t.box({}, 190, 220, 226, wood);
        for (const Side side : {Side::Left, Side::Right})
            t.iso.onWall(hall, side, [&](double w, double h) {
                courses(t.c, w, h, w, 22, timber);
                if (side == Side::Left) return void(t.c.arch(20, h - 140, 84, 140).paint(timber.darker(.4)));
                for (const double y : {64., h - 62})
                    spread(2, w * .28, w * .72, [&](double x, int) { window(t, {x, y}, 52, 50); });
            });
        stationRoof(t, hall, 104);
        t.facingLeft({0, 112, 224}, [&] {
            for (const int side : {-1, 1})
                t.c.line({{side * 30, 52}, {-side * 20, -46}, {-side * 20, -60}}).tube(side < 0 ? yellow : blue, 11);
        });
    });
}

void skiResort(Thing& t) {
    if (t.is("spotlight")) return strew(4, {130, -240}, 420, 380, [&](Point at, int) { t.glow(at, 330, cream, .3); });
    if (t.is("chair")) {
        // The bar starts hanger above the origin, the same distance that onRope adds, so the chair
        // meets the rope.
        t.c.path({0, -hanger}).lineTo({0, -44}).lineTo({-30, -36}).lineTo({-30, 30}).tube(slate, 6);
        t.c.rect(-36, -4, 62, 26, 6).paint(red);
        return void(t.c.rect(-38, 24, 74, 14, 6).paint(red));
    }
    if (t.is("fence"))
        return spread(4, -60, 60, [&](double y, int i) {
            t.post({0, y, 0}, 54, 7, timber);
            if (i < 3) t.box({0, y + 20, 18}, 2, 36, 28, orange);
        });
    if (t.is("pillar")) return liftPylons(t);
    if (t.is("back")) return topStation(t, fromCorner(t, 870, 1280));
    if (t.is("front")) return topStation(t, fromCorner(t, 982, 1225));
    if (t.is("lift")) return valleyStation(t);
    skiSlope(t);
}

}  // namespace

Models rideModels() {
    return {
        {"ferrisWheel", ferrisWheel}, {"carousel", carousel}, {"skatingRink", skatingRink}, {"skiResort", skiResort}};
}

}  // namespace art::things
