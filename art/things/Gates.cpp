/*
 * Draws gates and bridges out of rods, boxes and flat outlines, with a Thing supplying sizes,
 * colours and options. Thin arches sample one curve, onArch, for frame and trimming alike, massive
 * gates stack slices of an outline through solidGate, and bridges take their height from humpAt.
 * For arch, lightTunnel and longBridge the front variant draws just a part, placed by the same
 * formulas as the whole so that the two line up. Later paint covers earlier paint, hence far parts
 * come first.
 */
#include "buildings/Roofs.h"
#include "things/Building.h"
#include "things/Families.h"
#include "things/Pieces.h"

// Gates span y and are walked through along x. Bridges are crossed along y.
namespace art::things {
namespace {

using namespace color;

// Half the width of the opening: the feet stand at -span and span.
double spanOf(const Thing& t) { return t.number("span", 76); }

// From the far foot over the top to the near one.
Spot onArch(const Thing& t, double along) {
    // Here along runs from 0 to 1 over two straight legs and the bow. With the defaults a leg is
    // 174 and the bow about 238.8, so .5 gives 293.4, an angle of pi / 2 and the spot {0, 0, 250}.
    // Spans over 130 keep a rise of 130, which flattens the bow into an ellipse.
    const double span = spanOf(t), rise = std::min(span, 130.), leg = t.number("tall", 250) - rise;
    const double bow = pi * (span + rise) / 2, gone = along * (2 * leg + bow);
    if (gone < leg) return {0, -span, gone};
    if (gone > leg + bow) return {0, span, 2 * leg + bow - gone};
    const double angle = (gone - leg) / bow * pi;
    return {0, -span * std::cos(angle), leg + rise * std::sin(angle)};
}

Spots archLine(const Thing& t, double x, double from = 0) {
    Spots spots;
    spread(40, from, 1, [&](double along, int) { spots.push_back(onArch(t, along) + Spot{x, 0, 0}); });
    return spots;
}

void archTrimming(Thing& t, Point at, int index) {
    const std::string_view kind = t.word("of");
    const Color color = t.accent(index);
    if (kind == "balloons") {
        for (const int side : {-1, 1})
            blossom(t.c, "berry", at + Point{side * 11, side * (index % 2 * 10 - 5)}, 16,
                    t.accent(index + (side > 0) * 2));
    } else if (kind == "pumpkins") {
        pumpkin(t, at, 25);
    } else if (kind == "ice") {
        t.c.star(at, 30, 4, .62).column(color);
    } else if (kind == "coral") {
        coralBranch(t.c, at + Point{0, 12}, 36, color);
        blossom(t.c, "berry", at, 7, white);
    } else if (kind == "bulbs") {
        bulb(t, at, 6, t.accent(index + t.step));
    } else if (!kind.empty()) {
        // Kinds not named above get leaves with a bulb or flower, and an empty kind leaves the
        // arch bare. Wisteria is turned by pi about place so that it hangs: drawn 22 above, it
        // ends up 22 below.
        clump(t.c, at, 22, 19, kind == "fir" ? pine : leaf);
        const Point place = at + Point{index % 2 * 12 - 6, 0};
        if (kind == "wisteria")
            t.c.rotated(place, pi, [&] { blossom(t.c, "spike", place - Point{0, 22}, 16, color); });
        else if (kind == "fir")
            bulb(t, place, 7, color);
        else
            blossom(t.c, "rose", place, 11 + (index + t.step) % 2 * 2, color);
    }
}

void archCrest(Thing& t, Point top) {
    if (t.has("lamp")) bulb(t, top + Point{0, 34}, 15, cream);
    if (t.has("bow")) bow(t.c, top, 30, red);
    if (!t.symbol().empty()) t.badge(top - Point{0, 8 + 4 * t.sway()}, 96);
    if (!t.has("digit")) return;
    t.shine([&] {
        t.c.puff(top, 42, 42, 12).ball(yellow);
        t.c.text(t.word("digit"), top, {.size = 58, .color = red, .border = 3, .borderColor = white});
    });
    t.glow(top, 90);
}

void arch(Thing& t) {
    // The front variant starts at the top, so frame and trimming cover the near half only.
    const double from = t.is("front") ? .5 : 0;
    const int count = int(t.number("count", 19));
    if (!t.is("front"))
        for (const double side : {-1, 1}) t.shadow(20, {0, side * spanOf(t), 0});
    if (t.has("trellis"))
        spread(20, from + .02, .98, [&](double along, int) {
            t.rod({onArch(t, along) - Spot{14, 0, 0}, onArch(t, along) + Spot{14, 0, 0}}, 5, t.color());
        });
    for (const double x : t.has("trellis") ? std::vector<double>{-14, 14} : std::vector<double>{0})
        t.rod(archLine(t, x, from), t.number("wide", 8), t.color());
    // Counts along the whole arch even for front, so a trimming keeps its index, and with it its
    // colour and tilt, in both variants.
    spread(count, .025, .975, [&](double along, int i) {
        if (along >= from) archTrimming(t, t.at(onArch(t, along)), i);
    });
    archCrest(t, t.at(onArch(t, .5)));
}

// A bower of white timber under a low bow, overgrown from both feet.
void roseBower(Thing& t) {
    const double span = spanOf(t), height = 170, deep = 22, eaves = span + 20;
    // A parabola, 220 high in the middle and 170 at the eaves. Posts, beams, rafters and the roses
    // on top take their height from it and so stay joined if it changes. At the default span the
    // posts reach about 189.
    const auto roof = [&](double x, double y) {
        const double v = y / eaves;
        return Spot{x, y, height + 50 * (1 - v * v)};
    };
    const auto bloom = [&](Spot at, int i) {
        clump(t.c, t.at(at), 25, 20, leaf.toned(i % 3 * .1 - .1));
        const Point shift{i % 2 * 16 - 8, i % 3 * 5 - 5};
        blossom(t.c, "rose", t.at(at) - shift * 1.4, 9, t.accent(i + 1));
        blossom(t.c, "rose", t.at(at) + shift, 13, t.accent(i));
    };
    const auto side = [&](double y) {
        t.shadow(2 * deep + 14, 20, {0, y, 0});
        t.rod({{-deep, y, 0}, roof(-deep, y)}, 10, t.color());
        for (const int z : {28, 66, 104, 142}) t.rod({{-deep, y, z}, {deep, y, z}}, 6, t.color());
        t.rod({{deep, y, 0}, roof(deep, y)}, 10, t.color());
        // Roses cycle between the front post, the back post and a place just behind the front: x
        // is 22, -22, then 10.
        spread(8, 34, height + 10, [&](double z, int i) { bloom({i % 3 == 1 ? -deep : deep - i % 3 * 6, y, z}, i); });
    };
    side(-span);
    side(span);
    for (const double x : {-deep, deep}) {
        Spots beam;
        spread(15, -eaves, eaves, [&](double y, int) { beam.push_back(roof(x, y)); });
        t.rod(beam, 9, t.color());
    }
    spread(7, 14 - eaves, eaves - 14, [&](double y, int) {
        t.rod({roof(-deep - 14, y) + up(8), roof(deep + 14, y) + up(8)}, 8, t.color());
    });
    spread(13, 20 - eaves, eaves - 20, [&](double y, int i) { bloom(roof(i % 3 * 17 - 17, y) + up(18), i); });
}

void lightTunnel(Thing& t) {
    spread(6, -160, 160, [&](double y, int hoop) {
        t.c.at(t.at({0, y, 0}), 1, [&] {
            // Mirroring swaps left and right on screen, which turns an arch spanning y into one
            // spanning x, so this way runs along y. The front variant leaves out the hoops and
            // keeps the first seven of 13 bulbs.
            t.c.mirrored(0, [&] {
                if (!t.is("front")) t.rod(archLine(t, 0), 5, t.color());
                spread(13, .03, .97, [&](double along, int i) {
                    if (!t.is("front") || along < .55)
                        bulb(t, t.at(onArch(t, along)), 5 + (i + t.step) % 2, t.accent(hoop + t.step));
                });
            });
        });
    });
}

// A thick wall with a way through it, built of slices from the back to the front.
void solidGate(Thing& t, double thickness, const std::function<Shape()>& outline, const Drawing& face) {
    // The outline is a callback because its shape has to be built anew inside the transform of
    // each slice. A thickness of 30 gives 20 slices about 1.6 apart, close enough to look solid.
    spread(int(thickness / 1.5), -thickness / 2, thickness / 2, [&](double x, int) {
        t.facingRight({x, 0, 0}, [&] { outline().fill(t.color().lighter(.18)); });
    });
    // The face is clipped to the outline, so it may paint past the wall or across the doorway. The
    // edge is drawn after it to stay visible.
    t.facingRight({thickness / 2, 0, 0}, [&] { outline().paint(t.color().darker(.12)).clip(face).edge(); });
}

// The wall must begin at its left foot and arrive, still open, at the right one. The path then
// goes on around the doorway and closes. The arc's centre is at span - height, so 58 and 226 give
// a centre of -168 and a top of -226.
Shape withDoorway(Shape wall, double span, double height) {
    return wall.lineTo({span, 0}).arc({0, span - height}, span, span, 0, -pi).lineTo({-span, 0}).close();
}

void brickArch(Thing& t) {
    for (const int y : {-76, 76}) t.shadow(30, 30, {0, y, 0});
    const auto outline = [&] {
        return withDoorway(t.c.path({-92, 0})
                               .lineTo({-92, -270})
                               .lineTo({-56, -270})
                               .curveTo({0, -340}, {56, -270})
                               .lineTo({92, -270})
                               .lineTo({92, 0}),
                           58, 226);
    };
    solidGate(t, 30, outline, [&] {
        t.c.at({-92, -320}, 1, [&] { courses(t.c, 184, 320, 30, 14, t.color().lighter(.35)); });
        t.c.arc({0, -168}, 64, 64, pi, 2 * pi).tube(cream, 16);
        for (const int x : {-75, 75}) t.c.rectAround({x, -10}, 36, 20).paint(stone);
        t.c.circle({0, -268}, 20).paint(cream);
        t.c.star({0, -268}, 14).paint(gold);
    });
    // The cap starts at the shoulder height of 270 and is 9 thick, and a bulb of size 15 rests on
    // it: 270 + 9 + 15 = 294.
    for (const int y : {-74, 74}) {
        t.box({0, y, 270}, 36, 40, 9, cream);
        bulb(t, t.at({0, y, 294}), 15, cream);
    }
}

// A clock tower astride the way.
void clockGate(Thing& t) {
    constexpr double wall = 230;
    for (const int y : {-72, 72}) t.shadow(46, 34, {0, y, 0});
    const auto outline = [&] {
        return withDoorway(t.c.path({-88, 0}).lineTo({-88, -wall}).lineTo({88, -wall}).lineTo({88, 0}), 54, 184);
    };
    solidGate(t, 44, outline, [&] {
        t.c.at({-88, -wall}, 1, [&] { courses(t.c, 176, wall, 34, 17, t.color().lighter(.35)); });
        t.c.arc({0, -130}, 60, 60, pi, 2 * pi).tube(t.color(1), 13);
    });
    const Box room = Box::on(up(wall), 92, 132, 104);
    // The skirt straddles the wall's top, from 222 to 238. It must come before the room, whose
    // walls cover its inner part.
    paintSkirtRoof(t.iso, room.between(wall - 8, wall + 8), {Roof::Hip, Cover::Tiles, t.color(1)}, 12);
    t.iso.box(room, t.color());
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(room, side, [&](double w, double h) { clockFace(t, {w / 2, h * .5}, 36); });
    const Spot crest = paintRoof(t.iso, room, {Roof::Hip, Cover::Tiles, t.color(1)}, 96);
    t.stand(t.at(crest) + Point{0, 14 + t.step * 3}, 60);
}

void catGate(Thing& t) {
    t.shadow(24, 180);
    const auto outline = [&] {
        return withDoorway(t.c.path({-88, 0})
                               .curveTo({-108, -190}, {-82, -232})
                               .lineTo({-78, -300})
                               .lineTo({-32, -262})
                               .curveTo({0, -270}, {32, -262})
                               .lineTo({78, -300})
                               .lineTo({82, -232})
                               .curveTo({108, -190}, {88, 0}),
                           56, 168);
    };
    // The patches are plain circles that overrun the ears until the clip trims them. The smile at
    // -214 clears the doorway's top at -168.
    solidGate(t, 22, outline, [&] {
        t.c.circle({70, -262}, 52).fill(orange);
        t.c.circle({-78, -272}, 44).fill(black);
        smile(t.c, {0, -214}, 84);
    });
}

void moonGate(Thing& t) {
    t.shadow(40, 170);
    foliage(t.c, t.at({-30, 0, 190}), 104, 120, 0xE8603F, 12);
    t.box({}, 50, 160, 20, stone);
    solidGate(
        t, 26,
        [&] {
            // The inner circle runs backwards to make a hole, and moveTo starts it without a
            // joining line. The ring is 30 wide, and the gold line at 119 follows its middle.
            return t.c.circle({0, -150}, 134).moveTo({104, -150}).arc({0, -150}, 104, 104, 0, -2 * pi);
        },
        [&] {
            t.c.circle({0, -150}, 119).stroke(gold, 5);
        });
    for (const Point at : {Point{-90, -210}, {84, -300}, {96, -70}}) t.badge(at, 60);
}

void torii(Thing& t) {
    const double span = spanOf(t), height = t.number("tall", 240), girth = t.number("wide", 9),
                 reach = span + girth * 4.5;
    const auto pillar = [&](double y) {
        t.shadow(girth * 2, {0, y, 0});
        t.iso.cylinder({0, y, 0}, girth * 1.3, 26, t.color(1));
        t.iso.taper({0, y, 26}, girth, girth * .85, height - 36, t.color());
    };
    // Far pillar, beam, near pillar: in this order the beam passes in front of one and behind the
    // other.
    pillar(-span);
    t.box(up(height - girth * 6.5), girth, 2 * reach - girth * 3, girth * 1.6, t.color());
    pillar(span);
    t.box(up(height - girth * 5), girth, girth * 2.8, girth * 3.8, t.color(2));
    for (const int layer : {0, 1})
        for (const double x : {-girth * .7, 0., girth * .7})
            t.facingRight({x, 0, height - girth * 1.6 * (1 - layer)}, [&] {
                const double w = reach - (1 - layer) * girth, h = girth * 1.6;
                // The lower layer is shorter by girth at both ends. With a girth of 9, h is 14.4,
                // so the underside's ends lie 8.6 up while its middle dips about .7, which gives
                // the upward sweep.
                t.c.path({-w, -h * .6})
                    .curveTo({0, h * .7}, {w, -h * .6})
                    .lineTo({w + 5, -h * 1.6})
                    .curveTo({0, -h * .4}, {-w - 5, -h * 1.6})
                    .close()
                    .paint(t.color(layer).toned(x > 0 ? -.1 : .15));
            });
    if (t.has("moss"))
        for (const double y : {-span, span * .5}) t.c.puff(t.at({0, y, height + 10}), 18, 8, 7).fill(leaf);
    if (t.has("rope")) sacredRope(t.c, t.at({8, span, height - girth * 7}), t.at({8, -span, height - girth * 7}), 13);
}

void roofedGate(Thing& t) {
    const double height = t.number("tall", 210);
    for (const int y : {-72, 72}) {
        t.shadow(22, {0, y, 0});
        t.box({0, y, 0}, 28, 28, 26, t.color(2));
        t.iso.cylinder({0, y, 26}, 9, height - 26, t.color());
    }
    t.box(up(height - 36), 14, 170, 36, t.color());
    for (const int y : {-44, 44}) paperLantern(t, t.at({8, y, height - 58}), 13, red);
    // The far roof, the panel, the near roof and the top roof overlap in this order. The panel
    // runs from height - 20 to height + 42, where the top roof starts.
    sweptRoof(t, Box::on({0, -62, height}, 52, 70, 24), t.color(1));
    t.iso.box(Box::on(up(height - 20), 18, 76, 62), gold, t.color());
    sweptRoof(t, Box::on({0, 62, height}, 52, 70, 24), t.color(1));
    sweptRoof(t, Box::on(up(height + 42), 60, 120, 30), t.color(1));
    if (t.has("coral"))
        for (const int y : {-72, 72}) coralBranch(t.c, t.at({26, y, 0}), 90, pink);
}

// A parabola that is highest in the middle and 0 at both ends. A steep above 1 pushes it into the
// cap, for a level stretch between steeper ramps: with steep 2 and rise 60, the point halfway to
// an end is still at 60.
double humpAt(const Thing& t, double y) {
    const double v = 2 * y / t.length();
    return t.number("rise") * std::min(1., t.number("steep", 1) * (1 - v * v));
}

void bridgeSide(Thing& t, double x) {
    const double end = t.length() / 2 - 6;
    Spots deck, rail;
    spread(41, -end, end, [&](double y, int) {
        deck.push_back({x, y, humpAt(t, y)});
        rail.push_back({x, y, humpAt(t, y) + 44});
    });
    if (t.has("towers")) {
        for (size_t i = 0; i < deck.size(); i += 2) t.rod({deck[i], rail[i]}, 7, t.color());
        t.rod(deck, 16, t.color().darker(.2));
        t.rod(rail, 10, t.color());
        const double y = end * .68, top = 290;
        // The curve's control point at 10 pulls the cable down from 270 to 140 in the middle, not
        // to 10 itself. The towers are painted afterwards and cover its bends.
        t.c.path(t.at({x, -end, 20}))
            .lineTo(t.at({x, -y, top - 20}))
            .curveTo(t.at({x, 0, 10}), t.at({x, y, top - 20}))
            .lineTo(t.at({x, end, 20}))
            .tube(straw, 7);
        for (const double at : {-y, y})
            t.iso.hipped(t.box({x, at, 0}, 26, 26, top, t.color()).grown(6).stacked(22), 20, 20, slate);
        return;
    }
    t.facingRight({x, 0, 0}, [&] {
        // In this view y becomes -x, so the path begins at y = -end, as the rail does. The bottom
        // edge returns around an opening 130 to each side and rise - 30 high, so end has to exceed
        // 130 and rise 30.
        Shape side = t.c.path({end, 0});
        for (const Spot spot : rail) side.lineTo({-spot.y, -spot.z});
        side.lineTo({-end, 0}).arc({}, 130, t.number("rise") - 30, pi, 2 * pi).close().paint(t.color().darker(.15));
        side.clip([&] {
            t.c.at({-end, -280}, 1, [&] { courses(t.c, 2 * end, 280, 38, 17, t.color().lighter(.3)); });
            t.c.arc({}, 136, t.number("rise") - 24, pi, 2 * pi).tube(stone, 20);
        });
    });
    t.rod(rail, 16, stone);
}

void longBridge(Thing& t) {
    const double side = t.number("wide", 72), end = t.length() / 2 - 6;
    // An end of 240 gives 20 planks of 24. It has to be at least 12, or planks would be 0.
    const int planks = int(end / 12);
    if (!t.is("front")) {
        t.shadow(2 * side, 2 * end);
        bridgeSide(t, -side);
        // The last plank starts one plank short of the end and so finishes on it. Neighbours take
        // the height of their shared edge from humpAt, which leaves no gap between them.
        spread(planks, -end, end - 2 * end / planks, [&](double y, int i) {
            const double next = y + 2 * end / planks;
            t.iso.face({{-side, y, humpAt(t, y)},
                        {side, y, humpAt(t, y)},
                        {side, next, humpAt(t, next)},
                        {-side, next, humpAt(t, next)}},
                       t.color(1).toned(i % 3 * .06));
        });
    }
    // Drawn in both variants, and last, because the near side stands in front of the deck.
    bridgeSide(t, side);
}

}  // namespace

// A new drawing stays out of reach of other files until it has a name here.
Models gateModels() {
    return {{"arch", arch},
            {"roseBower", roseBower},
            {"lightTunnel", lightTunnel},
            {"brickArch", brickArch},
            {"catGate", catGate},
            {"clockGate", clockGate},
            {"moonGate", moonGate},
            {"torii", torii},
            {"roofedGate", roofedGate},
            {"longBridge", longBridge}};
}

}  // namespace art::things
