/*
 * Draws fences, walls, borders, bridge railings, rafts and sea defences, one function per model,
 * with fenceModels handing them out by name. A model reads its options from the Thing through has,
 * number, word and is, then paints from the back to the front, since later paint covers earlier
 * paint. The fences share the constants line and half: they lay a shadow first, then rails and
 * uprights spaced by pales, and several end with trimmings for the optional extras. Borders work
 * in two stages: borderRoute lists the spots in painting order and borderPiece draws one piece on
 * each.
 */
#include <algorithm>

#include "things/Families.h"
#include "things/Pieces.h"

// Fences and walls stand along the tile's upper left edge and fill it from end to end, so that a row joins up.
namespace art::things {
namespace {

using namespace color;

// The fence runs along y at x = line, from -half to half. A larger x or y is nearer to the viewer.
constexpr double line = -82, half = tileSide / 2;

// Cuts the edge into count equal cells and calls back at the middle of each. With 4 the spots lie
// half / 2 apart and the outer ones half / 4 from the ends, so the spacing carries on across the
// joint to the next tile.
void pales(int count, const std::function<void(Spot, int)>& call) {
    spread(count, -half + half / count, half - half / count, [&](double y, int i) { call({line, y, 0}, i); });
}

// Lies 3 behind the fence line, so uprights painted afterwards stand in front of it.
void rail(const Thing& t, double z, double thickness, Color color) {
    t.box({line - 3, 0, z}, 4, tileSide, thickness, color);
}

// Flat on the fence, (0, 0) on the ground at its left end.
void onFence(const Thing& t, const Drawing& drawing) { t.facingRight({line, half, 0}, drawing); }

void fenceShadow(const Thing& t) { t.shadow(8, t.length() - 6, {line + 2, 0, 0}); }

// Has to come last in a fence, because roses, rope, badges and flames lie over the finished pales.
void trimmings(Thing& t) {
    if (t.has("roses"))
        pales(4, [&](Spot at, int i) {
            // Odd clumps sit 18 higher than even ones, and each blossom 4 above the middle of its
            // clump.
            clump(t.c, t.at(at + up(24 + i % 2 * 18)), 16, 12, leaf);
            blossom(t.c, "rose", t.at(at + up(28 + i % 2 * 18)), 9, red);
        });
    if (t.has("rope")) sacredRope(t.c, t.at({line, half - 8, 52}), t.at({line, 8 - half, 52}), 8);
    if (!t.symbol().empty()) pales(3, [&](Spot at, int i) { t.badge(t.at(at + up(32)), 28, i); });
    if (t.c.isNight()) pales(2, [&](Spot at, int) { flame(t, t.at(at + up(58)), 18, lilac); });
}

void picketFence(Thing& t) {
    const int count = int(t.number("count", 7));
    const double height = t.number("tall", 66), w = t.number("wide", 9), tip = t.number("tip", 11);
    fenceShadow(t);
    // The rails sit at fractions of the height, so they follow the "tall" option.
    for (const double z : {.22, .58}) rail(t, height * z, 8, t.color().darker(.12));
    pales(count, [&](Spot at, int i) {
        // Up is negative here, so the random part can only shorten a pale: with a height of 66 the
        // top lies between -66 and -53. It is drawn once per pale, before the loop over depth, so
        // that both layers end at the same height.
        const double top = -height + (t.has("ragged") ? t.random.between(0, 13) : 0);
        // Each pale is painted twice, a dark copy 3 behind the line and the coloured one 1 in
        // front, which gives the board its thickness.
        for (const int depth : {-3, 1})
            t.facingRight(at + Spot{depth, 0, 0}, [&] {
                // w is half the width of a pale: the default 9 makes a board 18 wide.
                Shape pale = t.c.path({-w, 0}).lineTo({-w, top + tip});
                if (t.has("round"))
                    pale.arc({0, top + tip}, w, tip, pi, 2 * pi);
                else
                    pale.lineTo({0, top}).lineTo({w, top + tip});
                pale.lineTo({w, 0}).close().paint(t.color(i).toned(depth > 0 ? i % 2 * -.05 : -.25));
                // The dark back layer gets no pencil point.
                if (!t.has("pencils") || depth < 0) return;
                t.c.polygon({{-w, top + tip}, {0, top}, {w, top + tip}}).paint(beige);
                // The lead shares its apex with the beige cone and has .4 of its width and height,
                // so both have the same slope. With a tip of 11 it starts 4.4 below the point.
                t.c.polygon({{-w * .4, top + tip * .4}, {0, top}, {w * .4, top + tip * .4}}).fill(t.color(i));
            });
        if (t.has("pearls")) t.ball(at + up(height), 7, cream);
    });
    trimmings(t);
}

void latticeFence(Thing& t) {
    constexpr double height = 62;
    const double gap = t.number("gap", 24);
    fenceShadow(t);
    const auto mesh = [&] {
        // Starts a full height left of the fence, so that slanting wires also fill the lower left
        // corner. Each x gives one crossing pair. The gap must be above zero, or the loop would
        // not end.
        for (double x = -height; x < tileSide; x += gap)
            t.c.line({{x, -6}, {x + height, -height}})
                .moveTo({x + height, -6})
                .lineTo({x, -height})
                .tube(t.color(), t.number("wide", 5));
    };
    // The clip cuts off wires that run past the ends and keeps the mesh between 8 and 58 above the
    // ground.
    onFence(t, [&] { t.c.rect(0, -height + 4, tileSide, height - 12).clip(mesh); });
    // These rails span 5 to 11 and 55 to 61, so they hide the cut edges of the mesh at 8 and 58.
    // They must be painted after it.
    for (const double z : {5., height - 7}) rail(t, z, 6, t.color());
    for (const double y : {5 - half, 0., half - 5}) {
        t.box({line, y, 0}, 9, 9, height + 4, t.color());
        if (t.has("knobs")) t.ball({line, y, height + 9}, 6, gold);
    }
}

void ironFence(Thing& t) {
    fenceShadow(t);
    for (const int z : {10, 48}) rail(t, z, 4, t.color());
    pales(9, [&](Spot at, int i) {
        // Nine bars with the even ones tall means that both ends of the tile have a tall bar.
        const double height = i % 2 ? 58 : 64;
        t.post(at, height, 4, t.color());
        // The spearhead starts 4 below the top of the bar, so no gap shows between them.
        t.c.leaf(t.at(at + up(height - 4)), t.at(at + up(height + 13)), 8).paint(t.color(1));
    });
    trimmings(t);
}

void railFence(Thing& t) {
    fenceShadow(t);
    for (const int z : {24, 48}) {
        // A slack rope hangs in two curves that meet at the middle post, drawn down by control
        // points 20 lower. A stiff rail is one rod whose near end is raised by "skew".
        if (t.has("slack"))
            t.c.path(t.at({line, -half, z}))
                .curveTo(t.at({line, -half / 2, z - 20}), t.at({line, 0, z}))
                .curveTo(t.at({line, half / 2, z - 20}), t.at({line, half, z}))
                .tube(straw, 6);
        else
            t.rod({{line, 4 - half, z}, {line, half - 4, z + t.number("skew")}}, 13, t.color().lighter(.12));
    }
    // The posts stand 3 in front of the line and are painted last, to cover the rope's joint and
    // the ends of the rails.
    for (const double y : {9 - half, 0., half - 9}) t.iso.cylinder({line + 3, y, 0}, 6.5, 64, t.color());
}

void caneFence(Thing& t) {
    const double height = t.number("tall", 72);
    fenceShadow(t);
    // Heights repeat every 2 canes and tones every 3, so the row repeats only after 6.
    pales(15, [&](Spot at, int i) { t.iso.cylinder(at, 4.6, height - i % 2 * 6, t.color().toned(i % 3 * .07)); });
    for (const double z : {height * .25, height * .68}) {
        t.rod({{line + 6, 3 - half, z}, {line + 6, half - 3, z}}, 8, t.color().darker(.2));
        // The knots lie at line + 7, just in front of the rod at line + 6 that they seem to tie.
        pales(3, [&](Spot at, int) { t.c.star(t.at(at + Spot{7, 0, z}), 7, 4, .4).fill(black); });
    }
    trimmings(t);
}

void sweetFence(Thing& t) {
    fenceShadow(t);
    rail(t, 22, 7, t.color(1));
    pales(6, [&](Spot spot, int i) {
        const Point at = t.at(spot);
        t.glow(at - Point{0, 40}, 40, t.color().lighter(.5), .35);
        if (t.has("ice")) {
            // The points of the ice alternate between 62 and 78 high.
            const double top = -62 - i % 2 * 16;
            t.c.polygon({at + Point{-9, 2}, at + Point{-14, top + 20}, at + Point{0, top}, at + Point{14, top + 20},
                         at + Point{9, 2}})
                .column(t.color());
            t.c.line({at + Point{-2, -4}, at + Point{-2, top + 8}}).stroke(white, 2);
            // Ends this upright only. The other spots still get their turn, and the candy cane
            // below is skipped.
            return;
        }
        // The arc starts at angle pi, which is 60 straight above the foot, so the shaft rises
        // upright before it bends over the top.
        t.c.path(at).arc(at + Point{10, -60}, 10, 11, pi, 2.1 * pi).tube(white, 10);
        spread(5, -6, -62, [&](double y, int) {
            t.c.line({at + Point{-3, y + 2}, at + Point{3, y - 2}}).stroke(t.color(), 5);
        });
    });
}

void curtain(Thing& t) {
    fenceShadow(t);
    // Drawn downward from 72 above the ground, the cloth is 64 long and ends 8 above it. The rod
    // follows, to cover its upper edge.
    t.facingRight({line, half, 72}, [&] { stripes(t.c, tileSide, 64, 8, t.color(), white); });
    t.rod({{line, -half, 72}, {line, half, 72}}, 6, t.color());
    for (const double y : {3 - half, half - 3}) t.post({line, y, 0}, 80, 7, wood);
}

// Works on the face of the wall, with (0, 0) at its top left and y running down. The positions are
// fixed and do not grow with the wall. The poster reaches down to 58, which fits the default
// height of 70.
void wallMarks(Thing& t) {
    Canvas& c = t.c;
    if (t.has("vents"))
        for (const int x : {47, 142}) c.puff({x, 27}, 13, 6, 4).fill(black);
    // wallEyes keeps the same three points in its own list, so a change here must be made there
    // too.
    if (t.has("gaps"))
        for (const Point at : {Point{36, 24}, {96, 44}, {152, 22}}) c.rectAround(at, 36, 20, 6).fill(black);
    if (t.has("hole")) c.star({95, 36}, 32, 7, .72).paint(black);
    if (t.has("ivy"))
        strew(22, {95, 26}, 84, 24, [&](Point at, int i) { c.heart(at, 8).paint(leaf.toned(i % 3 * .1 - .1)); });
    if (t.has("poster")) c.polygon({{70, 10}, {116, 12}, {116, 44}, {104, 58}, {70, 58}}).paint(cream);
    const auto sign = [&] { c.emoji(t.symbol(), {93, 33}, 34); };
    // The sign is painted in one of two ways: plainly, or through shine with a glow when a poster
    // hangs there and the lights are on.
    if (!t.has("poster") || !t.lightsOn()) return sign();
    t.shine(sign);
    t.glow({93, 33}, 60, orange);
}

void wall(Thing& t) {
    const double height = t.number("tall", 70), thickness = 14;
    fenceShadow(t);
    const Box body = t.box({line, 0, 0}, thickness, t.length(), height, t.color());
    t.iso.onWall(body, Side::Right, [&](double w, double h) {
        // A tiled wall gets a stone band along its foot. Other walls get courses of bricks .38 as
        // high as they are long, about 12 for the default 31.7.
        if (t.has("tiled"))
            t.c.rect(0, h - 14, w, 14).paint(stone);
        else
            courses(t.c, w, h, t.number("brick", 31.7), t.number("brick", 31.7) * .38, t.color(1));
        wallMarks(t);
    });
    if (t.has("tiled")) {
        t.iso.hipped(Box::on({line, 0, height}, 24, t.length(), 11), 12, 0, slate);
        // One ridge of tiles for about every 15 of length: 190 gives 12. Each rod runs from the
        // top of the roof to its eaves, 12 out, half the roof's width of 24.
        spread(int(t.length() / 15), 6 - t.length() / 2, t.length() / 2 - 6, [&](double y, int) {
            t.rod({{line, y, height + 11}, {line + 12, y, height}}, 4, slate.lighter(.25));
        });
    } else {
        t.box({line, 0, height}, thickness + 3, t.length(), 4, t.color().lighter(.25));
    }
    if (!t.has("pillar")) return;
    t.box({line + 3, 0, 0}, 30, 34, height + 10, t.color().darker(.1));
    // The figure's foot is set 4 below the top of the pillar, which is height + 10.
    t.stand(t.at({line + 3, 0, height + 6}), 38);
}

// Eyes that look out of the gaps of a wall, drawn as a model of their own. Line + 7 is the front
// of a wall 14 thick, and 70 is its default height, so the eyes meet the gaps of a wall of that
// size.
void wallEyes(Thing& t) {
    constexpr Point gaps[] = {{36, 24}, {96, 44}, {152, 22}};
    t.c.setOutline(0);
    t.facingRight({line + 7, half, 70}, [&] {
        t.shine([&] {
            for (const int side : {-7, 7}) {
                // "gap" is an index into the list above and must be 0, 1 or 2.
                const Point at = gaps[int(t.number("gap"))] + Point{side, 0};
                t.c.ellipse(at, 6, 7).fill(lamp);
                // While sway stays within -1 and 1, the pupil reaches at most 2.5 + 3 = 5.5
                // sideways and stays inside the eye's 6.
                t.c.circle(at + Point{2.5 * t.sway(), 0}, 3).fill(black);
            }
        });
    });
}

// Lists the spots for the pieces of a border. Eight steps of v run along an edge, and the shape
// decides which steps count and whether a second arm is added. A shape not named here gives a full
// row along the upper left edge.
Spots borderRoute(std::string_view shape) {
    Spots route;
    spread(8, 12 - half, half - 12, [&](double v, int i) {
        // "end" leaves out the first three steps and "gap" the middle two.
        const bool isShort = (shape == "end" && i < 3) || (shape == "gap" && i > 2 && i < 5);
        // A quarter circle of radius 164 round (82, 82): step 0 gives (-82, 82) and step 7 gives
        // (82, -82).
        if (shape == "curve")
            route.push_back({82 - 164 * std::cos(i * pi / 14), 82 - 164 * std::sin(i * pi / 14), 0});
        else if (shape == "square")
            route.insert(route.end(), {{-58, v * .7, 0}, {58, v * .7, 0}, {v * .7, -58, 0}, {v * .7, 58, 0}});
        else if (!isShort)
            route.push_back({shape == "near" || shape == "bend" ? 78 : line + 2, v * (shape == "bend" ? .96 : 1), 0});
        // Both second arms leave out the step next to the corner, where the first arm already has
        // a piece.
        if (shape == "corner" && i > 0) route.push_back({v, line + 2, 0});
        if (shape == "bend" && i < 7) route.push_back({v, 79, 0});
    });
    // Far spots come first, so that near pieces are painted over them. This also makes the last
    // spot the nearest one, where border puts its post.
    std::ranges::stable_sort(route, {}, [](Spot spot) { return spot.x + spot.y; });
    return route;
}

// The index only varies the look: tones step through -.05, .03 and .11, and logs of the default
// height stand 26, 33 or 40 high.
void borderPiece(Thing& t, Spot spot, int index) {
    const std::string_view kind = t.word("of");
    const Point at = t.at(spot);
    const Color color = t.color().toned(index % 3 * .08 - .05);
    if (kind == "logs") return t.iso.cylinder(spot, 10, t.number("tall", 26) + index % 3 * 7, color);
    if (kind == "stones") return rock(t.c, at + Point{0, 3}, 34, 22 + index % 2 * 5, color);
    if (kind == "bricks") return void(t.box(spot, 21, 22, 18, color));
    if (kind == "posts") {
        t.box(spot, 19, 23, 9, color);
        t.iso.hipped(t.box(spot + up(9), 13, 13, 46, color).stacked(6), 7, 7, color);
        return;
    }
    // The kinds below are set on this pale rock. An unknown kind ends up as the bare rock.
    rock(t.c, at + Point{0, 3}, 34, 15, cream);
    if (kind == "coral") coralBranch(t.c, at - Point{0, 8}, 26 + index % 2 * 10, color);
    if (kind == "stars") t.c.star(at - Point{0, 20}, 16, 5, .45).ball(t.color(index));
    if (kind == "glass") blossom(t.c, "berry", at - Point{0, 18}, 12, color);
    if (kind == "weed") tuft(t.c, at - Point{0, 8}, 36, color);
}

void border(Thing& t) {
    const Spots route = borderRoute(t.word("shape"));
    // The pieces of a square lie at 58, half of 116, and so on the rim of this bed. It has to be
    // painted before them.
    if (t.word("shape") == "square") t.box({}, 116, 116, 12, timber);
    for (size_t i = 0; i < route.size(); ++i) borderPiece(t, route[i], i);
    // The back of the route exists for every shape, as even "end" keeps five spots.
    if (t.has("post"))
        t.ball(t.box(route.back() + Spot{3, -3, 0}, 24, 24, t.number("post"), t.color()).top() + up(8), 11, stone);
    // Three treads 22 deep and 22 apart touch each other and go down 21, 14, 7 towards the viewer.
    if (t.has("steps"))
        spread(3, -56, -12, [&](double x, int i) { t.box({x, 0, 0}, 22, 80, 21 - i * 7, t.color().lighter(.15)); });
}

void railing(const Thing& t, double y, double z) {
    for (const double height : {20., 42.}) t.box({0, y, z + height}, tileSide, 5, 7, t.color());
    for (const double x : {8 - half, 0., half - 8}) {
        t.box({x, y, z}, 11, 11, 54, t.color());
        if (t.has("caps")) t.ball({x, y, z + 60}, 7, gold);
    }
}

// People cross along x. The game lays the railing of the family over a bridge as its near side.
void footbridge(Thing& t) {
    if (t.has("deck")) {
        t.shadow(178, 150);
        // Ten planks 19 wide, with the outer centres 9.5 from the edges.
        spread(10, 9.5 - half, half - 9.5, [&](double x, int i) {
            t.box({x, -2, 0}, 19, 168, 8, t.color(1).toned(i % 3 * .06));
        });
    }
    // This is the far railing. It stands on top of the deck, 8 high, or on the ground if there is
    // none.
    railing(t, -80, t.has("deck") ? 8 : 0);
}

void raft(Thing& t) {
    const double width = t.number("wide", 176);
    if (t.has("logs")) {
        for (const double side : {-1, 1})
            t.rod({{side * width / 3, -84, -4}, {side * width / 3, 84, -4}}, 24, timber.lighter(.15));
        return spread(6, -62, 62, [&](double y, int i) {
            // Odd planks are shifted by 4, so the ends do not line up.
            t.box({i % 2 * 4., y, 4}, width + 14, 20, 5, t.color().toned(i % 3 * .07));
        });
    }
    // Rounds to whole planks, then stretches them to fill the width: 176 gives 7 planks of about
    // 25.1.
    const int planks = int(width / 25);
    spread(planks, 12.5 - width / 2, width / 2 - 12.5, [&](double x, int i) {
        t.box({x, 0, -3}, width / planks, 176, 7, t.color().toned(i % 3 * .07));
    });
}

void seaWall(Thing& t) {
    const double length = t.length() - 8, width = t.number("wide", length), height = t.number("tall", 44);
    if (t.is("sea"))
        t.c.below([&] {
            // Foam along the two sides that face the viewer. Its width follows sway.
            t.iso.polygon({{-width / 2, length / 2, 0}, {width / 2, length / 2, 0}, {width / 2, -length / 2, 0}})
                .stroke(white, 9 + 3 * t.sway());
        });
    if (t.has("steps")) {  // people stand on the landing, over the middle of the tile
        // The landing ends at y = 15, where the first step begins. The four steps, 19 deep, go on
        // to 91 and fall by a fifth of the height each: 35.2, 26.4, 17.6 and 8.8 for a height of
        // 44.
        t.box({0, -38, 0}, width, 106, height, stone);
        return spread(4, 24.5, 81.5, [&](double y, int i) {
            t.box({0, y, 0}, width, 19, height * (4 - i) / 5, stone);
        });
    }
    // A ramp needs two faces: the triangle at its right side and the slope from full height at y =
    // -91 to the ground at 91. Like the steps, it returns before the paving, weed and bollards.
    if (t.has("slope")) {
        t.iso.face({{width / 2, -91, 0}, {width / 2, 91, 0}, {width / 2, -91, height}}, stone);
        t.iso.face({{-width / 2, -91, height}, {width / 2, -91, height}, {width / 2, 91, 0}, {-width / 2, 91, 0}},
                   stone);
        return;
    }
    const Box body = t.box({}, width, length, height, stone);
    // Maps the paving onto the top, starting from its far corner.
    t.iso.onPlane({-width / 2, -length / 2, height}, {1, 0, 0}, {0, 1, 0},
                  [&] { courses(t.c, width, length, 91, 61, grey); });
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(body, side, [&](double w, double h) { t.c.rect(0, h - 9, w, 9).fill(pine.faded(.45)); });
    if (!t.has("bollards")) return;
    for (const double y : {-.3, .3}) {
        t.iso.cylinder({width / 2 - 22, y * length, height}, 7, 16, black);
        t.iso.dome({width / 2 - 22, y * length, height + 16}, 10, 9, yellow);
    }
}

void waveBlocks(Thing& t) {
    if (t.is("sea"))
        wake(t, {}, 140, 62);
    else
        t.shadow(84);
    // The far block comes first and the near one last, so their legs overlap properly.
    for (const Point at : {Point{0, -56}, {-66, -20}, {66, -22}, {0, 10}}) {
        for (const Point leg : {Point{22, -6}, {0, -44}, {-36, 22}, {32, 26}}) {
            // The tone depends on how far the leg leans sideways, from about .22 at -36 to -.19 at
            // 32, so the four legs of a block differ.
            t.c.line({at, at + leg}).tube(stone.toned(-leg.x * .006), 30);
            t.c.ellipse(at + leg * 1.08, 11, 10).paint(stone.lighter(.3));
        }
    }
}

void foldingScreen(Thing& t) {
    fenceShadow(t);
    spread(4, -88, 44, [&](double y, int i) {
        // Even panels run from the line to 18 in front of it and odd ones back again, so
        // neighbours meet at a shared edge and the screen zigzags.
        const Spot from{line + (i % 2 ? 18 : 0), y, 0}, to{line + (i % 2 ? 0 : 18), y + 44, 0};
        t.iso.polygon({from, to, to + up(132), from + up(132)})
            .vertical(t.color().lighter(i % 2 * .3), t.color().darker(.1))
            .stroke(black, 4);
        t.badge(t.at(from.towards(to, .5) + up(56 + i % 2 * 30)), 24);
    });
}

}  // namespace

Models fenceModels() {
    return {{"picketFence", picketFence},
            {"latticeFence", latticeFence},
            {"ironFence", ironFence},
            {"railFence", railFence},
            {"caneFence", caneFence},
            {"sweetFence", sweetFence},
            {"curtain", curtain},
            {"wall", wall},
            {"wallEyes", wallEyes},
            {"border", border},
            {"footbridge", footbridge},
            {"raft", raft},
            {"seaWall", seaWall},
            {"waveBlocks", waveBlocks},
            {"foldingScreen", foldingScreen}};
}

}  // namespace art::things
