/*
 * Draws the things that stand along a street, from machines and signs to stalls and road works,
 * and lists them by name in a table at the end. Most models are stacked by hand from boxes,
 * cylinders and tapers, so one part's start height is usually the sum of those below it. Details
 * go onto a side through onWall or facingRight, whose callbacks draw in flat coordinates of that
 * face. Parts are painted from back to front and have to stay in that order. Two helpers, a cone
 * and a striped bar, are shared by several models.
 */
#include "things/Building.h"
#include "things/Families.h"
#include "things/Pieces.h"

// Street furniture and signs.
namespace art::things {
namespace {

using namespace color;

void vendingMachine(Thing& t) {
    t.shadow(56, 92);
    t.box({}, 50, 86, 7, black);
    const Box body = t.box(up(7), 56, 92, 152, t.color());
    t.iso.onWall(body, Side::Left, [&](double w, double h) {
        // The rectangle serves only as a clip, keeping the thick wave inside the wall's edges.
        t.c.rect(0, 0, w, h).clip([&] {
            t.c.path({0, h * .7}).curveTo({w * .3, h * .3}, {w * .7, h * .8}, {w, h * .4}).stroke(white, 9);
        });
    });
    t.iso.onWall(body, Side::Right, [&](double w, double) {
        t.shine([&] {
            t.c.rect(8, 10, w - 16, 76, 4).paint(white);
            for (int i = 0; i < 10; ++i) {
                // Integer division picks the row and the remainder the column: bottle 7 is in row
                // 1, column 2, at x 46 and y 63.
                const Point at{19 + i % 5 * 13.5, 28 + i / 5 * 35};
                // Stepping by 3 through seven colours keeps neighbours apart: the first five are
                // 0, 3, 6, 2 and 5, and the bottle below differs by one.
                t.c.rectAround(at, 9, 21, 3).column(rainbow[i * 3 % 7]);
                t.c.rectAround(at + Point{0, 16}, 8, 3, 1).fill(teal);
            }
        });
        t.c.rect(12, 120, 52, 20, 4).paint(black);
        t.c.rect(66, 94, 15, 20, 3).paint(silver);
    });
    // The 28 is half the body's depth of 56, which puts the light on the front face.
    t.glow(t.at({28, 0, 110}), 90, white, .4);
}

void postBox(Thing& t) {
    t.shadow(32);
    t.iso.cylinder({}, 28, 12, stone);
    t.iso.cylinder(up(12), 23, 98, t.color());
    // The ears go on before the cap, which then covers their lower ends. The face waits until last
    // so that nothing hides it.
    if (t.has("ears")) catEars(t.c, {0, -114}, 33, t.color());
    t.iso.cylinder(up(106), 27, 7, t.color());
    t.iso.dome(up(113), 25, 26, t.has("snow") ? snow : t.color());
    t.c.rectAround({0, -76}, 36, 9, 4).paint(black);
    t.c.rectAround({0, -38}, 34, 24, 2).paint(white);
    t.c.line({{-16, -49}, {0, -36}, {16, -49}}).stroke(t.color(), 2);
    if (t.has("ears")) smile(t.c, {0, -116}, 28);
}

void trashCan(Thing& t) {
    t.shadow(32);
    t.iso.taper({}, 23, 29, 72, t.color());
    for (const int x : {-22, 0, 22})
        t.c.line({{x * .85, 4 - std::abs(x) * .2}, {x * 1.1, -48}}).stroke(t.color().darker(.4), 3);
    t.iso.cylinder(up(70), 31, 7, t.color().lighter(.15));
    t.iso.dome(up(77), 27, 22, t.color().lighter(.15));
    t.c.arc({0, -96}, 10, 10, pi, 2 * pi).tube(silver, 6);
    t.c.circle({0, -22}, 13).paint(white);
    t.c.emoji("♻", {0, -22}, 19);
}

// Takes its foot as an argument so that other models can place several. It does not fit the model
// table itself because of that second parameter.
void trafficCone(Thing& t, Spot foot) {
    t.shadow(40, 40, foot);
    t.box(foot, 40, 40, 5, red);
    // Each section begins where the last one ends, in height and in radius: 5 to 29, 29 to 46, 46
    // to 70, narrowing 15, 11, 8, 4. Change one and its neighbours have to follow.
    t.iso.taper(foot + up(5), 15, 11, 24, red);
    t.shine([&] { t.iso.taper(foot + up(29), 11, 8, 17, white); });
    t.iso.taper(foot + up(46), 8, 4, 24, red);
    t.glow(t.at(foot + up(40)), 56, coral);
}

void hazardBar(Thing& t, double z, double height, Color stripe, Color ground) {
    t.iso.onWall(t.box(up(z), 5, 140, height, ground), Side::Right, [&](double w, double h) {
        t.c.rect(0, 0, w, h).clip([&] {
            // Each stripe leans 10 to the right and is 15 wide, so those near the end overrun the
            // wall. The clip cuts them off there.
            spread(5, 0, w - 14, [&](double x, int) {
                t.c.polygon({{x, h}, {x + 10, 0}, {x + 25, 0}, {x + 15, h}}).fill(stripe);
            });
        });
    });
}

void cones(Thing& t) {
    if (!t.has("linked")) return trafficCone(t, {});
    // Both cones come before the bar, so it passes in front of them. The bar is 140 long and
    // reaches 70 to either side, just past the cones at 62.
    for (const int y : {-62, 62}) trafficCone(t, {0, y, 0});
    hazardBar(t, 56, 8, black, yellow);
}

void barrier(Thing& t) {
    t.shadow(40, 130);
    for (const int y : {-56, 56}) t.rod({{-20, y, 0}, {0, y, 84}, {20, y, 0}}, 7, silver);
    // With a height of 22 the boards cover 26 to 48 and 58 to 80, leaving a gap of 10 and staying
    // below the legs' peak at 84.
    for (const int z : {26, 58}) hazardBar(t, z, 22, t.color(), t.color(1));
    if (t.has("arrow"))
        t.facingRight({4, 0, 56}, [&] {
            t.c.polygon({{-38, -9}, {10, -9}, {10, -24}, {42, 0}, {10, 24}, {10, 9}, {-38, 9}}).paint(yellow);
        });
    for (const int y : {-56, 56}) bulb(t, t.at({0, y, 92}), 9, orange);
}

void signboard(Thing& t) {
    const double width = t.number("wide", 92), height = t.number("tall", 104), stem = t.number("stem", 34);
    t.shadow(18, width);
    for (const double side : {-1, 1}) t.post({-3, side * (width / 2 - 10), 0}, stem + height, 9, t.color(1));
    t.box(up(stem), 7, width, height, t.color(1));
    // The origin is the middle of the board, so the drawing inside is centred whatever the width
    // and height are.
    t.facingRight({4, 0, stem + height / 2}, [&] {
        t.c.rectAround({}, width - 12, height - 12, 4).paint(t.color());
        // Text replaces the emoji and its extras. Since this lambda also has a bare return further
        // down, the text call has to yield void as well.
        if (t.has("text")) return t.c.text(t.word("text"), {}, {.size = width * .66, .color = black});
        // The neck's end and the emoji share this value, so the head stays attached as the neck
        // grows: at step 2 both are 44 above the middle.
        const double stretch = t.has("neck") ? 30 + t.step * 7 : 0;
        if (t.has("neck")) {
            t.c.curve({{0, 36}, {-14, 18}, {14, 12 - stretch / 2}, {0, -stretch}}).tube(cream, 13);
            t.c.arc({0, 46}, 24, 18, pi, 2 * pi).close().paint(rose);
        }
        // Painted before the emoji, which then covers its root. The tip alternates between 34 and
        // 56 on even and odd steps.
        if (t.has("tongue")) t.c.line({{0, 10}, {6, 34 + t.step % 2 * 22}}).tube(rose, 17);
        t.c.emoji(t.symbol(), {0, -stretch}, std::min(width, height) * (t.has("neck") ? .5 : .66), {.outline = 1});
        if (!t.has("eye")) return;
        t.c.circle({0, -10}, 11).paint(white);
        t.c.circle({2, -10}, 5).fill(black);
    });
}

void signpost(Thing& t) {
    t.shadow(22);
    t.post({}, 150, 12, t.color());
    for (const int side : {-1, 1}) {
        // Multiplying by side mirrors the arm and also sets its height: the left one runs from
        // {20, -118} to {-56, -126}, the right one from {-20, -78} to {56, -86}.
        const Point from{side * -20, -98 + side * 20}, to{side * 56, -106 + side * 20};
        for (const Point end : {from, to})
            for (const int y : {-7, 7}) t.c.circle(end + Point{0, y}, 9).ball(t.color());
        t.c.line({from, to}).tube(t.color(), 14);
    }
    t.stand({0, -142}, 46);
}

void banners(Thing& t) {
    spread(int(t.number("count", 1)), -58, 58, [&](double y, int i) {
        t.shadow(14, {0, y, 0});
        t.iso.cylinder({0, y + 20, 0}, 10, 10, stone);
        t.post({0, y + 20, 8}, 168, 5, timber);
        t.facingRight({0, y + 18, 170}, [&] {
            // Cloth and strokes take neighbouring colours, i and i + 1, so the strokes stand out
            // if the thing's colours differ.
            t.c.path({}).lineTo({42, 0}).curveTo({48, 60}, {40, 122}).lineTo({0, 122}).close().paint(t.color(i));
            t.c.line({{0, 0}, {44, 0}}).tube(timber, 4);
            t.c.emoji(t.symbol(), {22, 36}, 32);
            spread(3, 72, 104, [&](double z, int) { t.c.line({{14, z}, {30, z}}).stroke(t.color(i + 1), 5); });
        });
    });
}

void birdFeeder(Thing& t) {
    const double height = t.number("tall", 104);
    t.shadow(24);
    t.post({}, height, 11, timber);
    t.box(up(height), 54, 54, 6, wood);
    // The closed house and the four open posts are both 44 tall and start at height + 6, so one
    // roof at height + 50 fits either.
    if (t.has("closed"))
        t.iso.onWall(t.box(up(height + 6), 42, 42, 44, wood), Side::Left, [&](double w, double) {
            t.c.circle({w / 2, 20}, 10).paint(black);
        });
    else
        grid(2, 2, 20, [&](Spot at, int) { t.post(at + up(height + 6), 44, 5, wood); });
    t.stand({6, -height + 6}, 34);
    gabledRoof(t, Box::on(up(height + 50), 44, 44, 24), t.color(), wood, 7);
}

void gumballMachine(Thing& t) {
    t.shadow(32);
    t.iso.taper({}, 30, 20, 70, red);
    t.c.circle({0, -34}, 10).ball(silver);
    t.c.arch(-9, -10, 18, 20).paint(black);
    t.c.circle({0, -110}, 46).ball(glass);
    // The balls are painted over the glass, not under it. The remainder keeps the index within
    // seven colours.
    strew(20, {0, -101}, 33, 26, [&](Point at, int i) { blossom(t.c, "berry", at, 8, rainbow[i % 7]); });
    t.iso.dome(up(150), 15, 15, red);
}

void phoneBox(Thing& t) {
    t.shadow(66, 66);
    t.box({}, 70, 70, 8, stone);
    const Box body = t.box(up(8), 62, 62, 160, t.color());
    // Both visible walls get the same windows, but only the right one shows the emoji.
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(body, side, [&](double w, double) {
            t.c.rect(8, 7, w - 16, 12, 2).paint(cream);
            for (const int y : {52, 104}) window(t, {w / 2, y}, w - 20, 48, t.color());
            if (side == Side::Right) t.c.emoji(t.symbol(), {w / 2, 60}, 30);
        });
    // The box call draws the cap and also hands back its Box, from which the roof's place is
    // derived.
    t.iso.hipped(t.box(up(168), 68, 68, 6, t.color()).stacked(14), 18, 18, t.color());
}

void beehives(Thing& t) {
    for (const int y : {-38, 38}) {
        t.shadow(54, 54, {0, y, 0});
        // The comparison counts as 0 or 1, so the hive at 38 has two storeys and the other three.
        // The lids below use the matching heights, 2 * 27 = 54 and 3 * 27 = 81.
        for (int i = 0; i < 3 - (y > 0); ++i) t.box({0, y, i * 27}, 52, 52, 27, i % 2 ? cream : wood);
        t.box({0, y, y > 0 ? 54 : 81}, 60, 60, 8, timber);
        t.rod({{27, y - 12, 9}, {27, y + 12, 9}}, 5, black);
    }
    for (const Point at : {Point{-56, -100}, {84, -36}, {-8, -138}}) t.badge(at, 28);
}

void busStop(Thing& t) {
    t.shadow(70, 120, {-20, 0, 0});
    // The wall's own height is passed as the height of a course, which leaves a single row and so
    // makes upright boards.
    t.iso.onWall(t.box({-52, 0, 0}, 6, 120, 118, wood), Side::Right,
                 [&](double w, double h) { courses(t.c, w, h, 15, h, brown); });
    t.box({-32, 0, 24}, 32, 108, 7, blue);
    for (const int y : {-57, 57}) t.post({6, y, 0}, 116, 8, timber);
    gabledRoof(t, Box::on({-22, 0, 118}, 62, 120, 24), t.color(), wood, 8);
    t.iso.cylinder({66, -34, 0}, 13, 14, stone);
    t.post({66, -34, 12}, 100, 6, silver);
    // The pole ends at 112 and the disc is centred at 124 with radius 24, so the disc covers the
    // pole's top.
    t.c.circle(t.at({66, -34, 124}), 24).fill(white).tube(orange, 6);
    t.badge(t.at({66, -34, 124}), 30);
}

void loudspeaker(Thing& t) {
    t.shadow(20);
    t.iso.cylinder({}, 16, 10, stone);
    t.post(up(8), 184, 9, grey);
    for (const int side : {-1, 1}) {
        t.c.path({0, -172})
            .curveTo({side * 30, -170}, {side * 54, -188})
            .lineTo({side * 54, -136})
            .curveTo({side * 30, -156}, {0, -158})
            .column(white);
        // Centred at -162 and reaching 26 up and down, the mouth spans -188 to -136, exactly the
        // outer edge of the horn.
        t.c.ellipse({side * 54, -162}, 11, 26).paint(slate);
    }
}

void barrels(Thing& t) {
    t.shadow(50, 160);
    for (int level = 0; level < 2; ++level)
        spread(3 - level, -54 + level * 27, 54 - level * 27, [&](double y, int i) {
            const Spot foot{0, y, level * 56};
            t.iso.cylinder(foot, 24, 54, cream);
            for (const int z : {8, 46}) t.c.arc(t.at(foot + up(z)), 34, 16, 0, pi).tube(straw, 5);
            t.c.text("吉", t.at(foot + up(11)), {.size = 24, .color = (i + level) % 2 ? red : navy});
        });
}

// Rows of plaques, charms, cards or the table's emoji under a little roof.
void rack(Thing& t) {
    t.shadow(24, 140);
    for (const int y : {-66, 66}) t.box({0, y, 0}, 9, 9, 140, t.color());
    for (const int z : {122, 86, 50}) {
        t.rod({{0, -66, z}, {0, 66, z}}, 6, t.color());
        spread(4, -45, 45, [&](double y, int i) {
            t.facingRight({4, y, z}, [&] {
                // The row's height is part of the index, so the second plaque at 86 asks for
                // number 87. Indices reach 125, and colour and symbol lookups must accept that.
                t.c.polygon({{-12, 8}, {0, 1}, {12, 8}, {12, 30}, {-12, 30}}).paint(t.accent(i + z));
                // Without a symbol of its own the thing gets a plain red dot on the plaques.
                if (t.symbol().empty())
                    t.c.circle({0, 18}, 4).fill(red);
                else
                    t.c.emoji(t.symbol(i + z), {0, 18}, 18);
            });
        });
    }
    gabledRoof(t, Box::on(up(142), 22, 140, 14), slate, t.color(), 7);
}

void offeringBox(Thing& t) {
    t.shadow(66, 120);
    const Box body = t.box({}, 62, 116, 58, t.color());
    t.iso.onWall(body, Side::Right, [&](double w, double h) {
        t.c.text("奉", {w / 2, h / 2}, {.size = 32, .color = gold, .border = 1});
    });
    t.iso.box(Box::on(up(58), 68, 122, 6), timber, black);
    // The slats lie on the lid, which starts at 58 and is 6 thick, hence 64.
    spread(5, -27, 27, [&](double x, int) { t.box({x, 0, 64}, 7, 122, 4, t.color()); });
}

void bellRope(Thing& t) {
    t.shadow(20, 100);
    for (const int y : {-46, 46}) t.box({0, y, 0}, 11, 11, 178, red);
    t.box(up(174), 13, 124, 12, red);
    // Runs upwards from the lowest bead, so each one overlaps the one beneath it. The bell comes
    // later and covers the upper end.
    spread(9, -36, -124, [&](double y, int i) { t.c.ellipse({0, y}, 8, 9).ball(i % 2 ? white : red); });
    t.c.rect(-9, -34, 18, 24, 3).column(straw);
    t.ball(up(148), 22, gold);
    t.c.line({{-12, -141}, {12, -141}}).stroke(timber, 3);
}

void surfboards(Thing& t) {
    t.shadow(30, 150);
    t.rod({{-14, -76, 0}, {-14, -76, 84}, {-14, 76, 84}, {-14, 76, 0}}, 9, wood);
    spread(3, -48, 48, [&](double y, int i) {
        // The foot is at x 8 and the tip at -10, so the board leans back against the frame painted
        // before it. The white stringer follows nearly the same slope.
        t.c.leaf(t.at({8, y, -4}), t.at({-10, y, 176}), 46).column(t.color(i));
        t.rod({{7, y, 10}, {-8, y, 160}}, 7, white);
    });
}

void piano(Thing& t) {
    t.shadow(66, 130);
    const Box body = t.box({-14, 0, 0}, 38, 130, 124, t.color());
    t.iso.onWall(body, Side::Right, [&](double w, double) { t.c.rect(w / 2 - 20, 22, 40, 30).paint(cream); });
    for (const int y : {-58, 58}) t.post({28, y, 0}, 52, 9, t.color());
    t.iso.box(Box::on({19, 0, 48}, 30, 130, 12), t.color(), white);
    spread(12, -56, 56, [&](double y, int i) {
        // Every fourth line is thin and runs the full depth to 33, as a gap between white keys;
        // the others are thick and stop at 21, as black keys. The 60 is the keyboard's top, 48 +
        // 12.
        t.iso.line({{6, y, 60}, {i % 4 ? 21 : 33, y, 60}}).stroke(black, i % 4 ? 4 : 1);
    });
    t.badge(t.at({6, -46, 106}), 44);
    t.post({-14, 40, 124}, 22, 8, cream);
    flame(t, t.at({-14, 40, 146}), 20, lilac);
}

void cementMixer(Thing& t) {
    t.shadow(50);
    t.rod({{0, -40, 0}, {0, -20, 62}, {0, 30, 62}, {0, 42, 0}}, 8, slate);
    // Only the drum is tilted, by .7 radians about a point on its axis. Frame and wheel are drawn
    // outside this block and stay upright.
    t.c.rotated({0, -84}, .7, [&] {
        t.iso.dome(up(62), 34, 4, orange);
        t.iso.cylinder(up(62), 34, 30, orange);
        t.iso.taper(up(92), 34, 21, 36, orange);
        // The dark mouth sits on the rim at 92 + 36 = 128, and its radius of 17 leaves a border
        // inside the rim's 21.
        t.iso.disc(up(128), 17).paint(grey.darker(.4));
    });
    t.facingRight({20, 26, 0}, [&] { wheel(t.c, {0, -18}, 19, black, silver); });
}

void roadWorks(Thing& t) {
    patch(t, 94, earth);
    t.iso.disc({-28, 46, 0}, 34).vertical(black, timber).edge();
    // Moves the origin to the digger's place, so tracks, cab and lamp use their own coordinates.
    // The arm and bucket below are outside it and use those of the whole scene.
    t.c.at(t.at({14, -46, 0}), 1, [&] {
        t.box({}, 60, 76, 20, black);
        const Box cab = t.box(up(22), 54, 62, 68, yellow);
        for (const Side side : {Side::Left, Side::Right})
            t.iso.onWall(cab, side, [&](double w, double) { window(t, {w / 2, 22}, w - 18, 28, yellow); });
        bulb(t, {0, -96}, 8, t.step % 2 ? red : orange);
    });
    // Both joints are worked out once, so the tube, the pin and the bucket stay together as they
    // swing. With a sway of 1 the elbow drops to -124 and the bucket to -16.
    const Point elbow{-40, -138 + 14 * t.sway()}, bucket{-82 + 12 * t.sway(.25), -44 + 28 * t.sway()};
    t.c.line({{30, -48}, elbow, bucket}).tube(yellow, 15);
    t.c.circle(elbow, 5).paint(black);
    t.c.arc(bucket, 22, 24, -.4, pi - .4).close().ball(slate);
    for (const Spot at : {Spot{74, 10, 0}, {40, 70, 0}}) t.c.at(t.at(at), .7, [&] { trafficCone(t, {}); });
}

}  // namespace

// The table holds functions that take only a Thing, so trafficCone and hazardBar, with their extra
// parameters, are reached through the models that call them.
Models streetModels() {
    return {{"vendingMachine", vendingMachine},
            {"postBox", postBox},
            {"trashCan", trashCan},
            {"cones", cones},
            {"barrier", barrier},
            {"signboard", signboard},
            {"signpost", signpost},
            {"banners", banners},
            {"birdFeeder", birdFeeder},
            {"gumballMachine", gumballMachine},
            {"phoneBox", phoneBox},
            {"beehives", beehives},
            {"busStop", busStop},
            {"loudspeaker", loudspeaker},
            {"barrels", barrels},
            {"rack", rack},
            {"offeringBox", offeringBox},
            {"bellRope", bellRope},
            {"surfboards", surfboards},
            {"piano", piano},
            {"cementMixer", cementMixer},
            {"roadWorks", roadWorks}};
}

}  // namespace art::things
