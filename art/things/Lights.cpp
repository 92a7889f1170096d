/*
 * Draws lamps, lanterns, candles, signs and other lit objects, and hands them out by model name
 * through lightModels. A model gets a Thing, reads its options and builds the object mostly from
 * the ground up, so that later parts cover the joints of earlier ones. Parts that give light are
 * painted inside t.shine, and a halo usually follows with t.glow. The frame's step, phase and sway
 * drive the movement.
 */
#include "things/Families.h"
#include "things/Pieces.h"

namespace art::things {
namespace {

using namespace color;

// The corner helper works in units of r around the centre. With r = 21 the glass is 19.95 wide to
// either side at its top, 16.8 above the centre, and 12.6 at its bottom, 21 below it.
void lanternHead(Thing& t, Point at, double r, Color frame) {
    Canvas& c = t.c;
    const auto corner = [&](double x, double y) { return at + Point{x, y} * r; };
    t.shine([&] {
        // A flickering lantern also takes the lamp colour in step 1 while the lights are off; with
        // the lights on it stays lit in all steps.
        const Color glass = t.lightsOn() || (t.has("flickers") && t.step == 1) ? lamp : cream;
        c.polygon({corner(-.95, -.8), corner(.95, -.8), corner(.6, 1), corner(-.6, 1)})
            .radial(at, r * 1.3, {{0, white}, {1, glass.darker(.08)}})
            .stroke(frame, 3);
        for (const double x : {-.3, .3}) c.line({corner(x, -.8), corner(x * .65, 1)}).stroke(frame, 2);
    });
    c.circle(corner(0, -1.6), r * .2).ball(frame);
    c.path(corner(-1.25, -.75))
        .curveTo(corner(-.4, -1), corner(0, -1.55))
        .curveTo(corner(.4, -1), corner(1.25, -.75))
        .close()
        .column(frame);
    c.rectAround(corner(0, 1.08), r * 1.4, r * .26, 2).column(frame);
    t.glow(at, r * 4);
}

// A head option that is missing or matches none of the words tested here ends at the framed
// lantern in the last line.
void lampHead(Thing& t, Point at) {
    const std::string_view head = t.word("head");
    const double r = t.number("radius", 21);
    if (head == "globe") return bulb(t, at, r, t.color(1));
    if (head == "paper") {
        if (t.has("tassel")) t.c.line({at, at + Point{0, r * 2}}).tube(gold, 8);
        paperLantern(t, at, r, t.color(1));
        return t.c.emoji(t.symbol(), at, r * 1.1);
    }
    if (head == "star") {
        t.shine([&] { t.c.star(at, r * 1.5, 5, .52).ball(t.color(1).lighter(t.lightsOn() * .3)); });
        return t.glow(at, r * 4);
    }
    if (head == "flame") {
        t.c.arc(at + Point{0, 14}, 22, 16, 0, pi).close().column(t.color());
        return flame(t, at + Point{0, 14}, 50, t.color(1));
    }
    lanternHead(t, at, r, t.color());
}

void lampFoot(const Thing& t, double height) {
    t.shadow(22);
    t.iso.cylinder({}, 15, 8, t.color());
    // The flare shrinks with a short post: a height of 70 gives 28, and from 100 upwards it stays
    // at 40.
    t.iso.taper(up(8), 11, 6, std::min(40., height * .4), t.color());
    t.post(up(10), height - 10, 10, t.color());
    if (height > 120)
        for (const double z : {52., height - 22}) t.iso.cylinder(up(z), 7, 5, t.color().lighter(.15));
}

// The tall option is the height of the head's centre, not of the whole lamp. The post stops one
// radius lower, so that it ends under the head: 276 - 21 = 255 by default.
void lampPost(Thing& t) {
    const double height = t.number("tall", 276), r = t.number("radius", 21);
    lampFoot(t, height - r);
    if (t.has("twin")) {
        for (const int side : {-1, 1}) {
            t.c.path({0, 62 - height}).curveTo({side * 42, 66 - height}, {side * 42, r - height}).tube(t.color(), 7);
            lampHead(t, {side * 42, -height});
        }
        t.post(up(height - r), r + 18, 8, t.color());
        t.iso.cone(up(height + 14), 16, 20, t.color());
    } else if (t.has("hook")) {
        t.c.path({0, r - height})
            .curveTo({-6, -height - r * 3}, {50, -height - r * 3}, {50, -height - r})
            .tube(t.color(), 8);
        lampHead(t, {50, -height});
    } else {
        lampHead(t, {0, -height});
    }
    if (!t.has("wreath")) return;
    // Nine clumps .7 radians apart come to 6.3, about a full turn, so the wreath closes. The bow
    // goes on last, at the top of the ring, and switches between sizes 15 and 17 with the step.
    for (int i = 0; i < 9; ++i) clump(t.c, Point{0, 84 - height} + polar(24, i * .7), 12, 11, pine);
    bow(t.c, {0, 62 - height}, 15 + t.step % 2 * 2, red);
}

void roadLamp(Thing& t) {
    lampFoot(t, 220);
    t.c.path({0, -216}).curveTo({0, -290}, {56, -286}).tube(t.color(), 10);
    t.shine([&] { t.c.ellipse({68, -277}, 24, 10).ball(t.lightsOn() ? lamp : white); });
    t.c.arc({68, -279}, 31, 16, pi, 2 * pi).close().column(t.color());
    t.glow({68, -274}, 70);
}

void boxLantern(Thing& t) {
    const double bob = t.has("afloat") ? 2 * t.sway() : 0, height = t.number("tall", 52);
    if (t.has("afloat"))
        wake(t, {}, 62, 28);
    else
        t.shadow(44, 44);
    t.box(up(bob), 52, 52, 7, timber);
    t.shine([&] {
        // The returned box tells onWall where the walls are, so the light on them follows both the
        // height and the bobbing.
        const Box paper = t.box(up(7 + bob), 40, 40, height, t.color());
        for (const Side side : {Side::Left, Side::Right})
            t.iso.onWall(paper, side, [&](double w, double h) {
                t.c.rect(0, 0, w, h).radial({w / 2, h * .6}, h * .6, {{0, lamp}, {1, lamp.faded(0)}}).stroke(timber, 3);
            });
    });
    t.glow({0, -height * .6}, 80, lamp, .4);
}

void candle(Thing& t) {
    const std::string_view base = t.word("base");
    const double height = t.number("tall", 70);
    if (base == "lily")
        wake(t, {}, 66, 30);
    else
        t.shadow(36);
    if (base == "shell") shell(t.c, {0, -6}, 76, pink.lighter(.4));
    if (base == "lily")
        for (const double angle : {-1.4, 1.4, -.9, .9, -.4, .4})
            t.c.leaf({0, 8}, polar(58, angle - pi / 2), 26).ball(pink);
    else
        t.iso.cylinder({}, 32, 6, base == "glass" ? glass : base == "shell" ? cream : gold);
    t.iso.cylinder(up(5), 19, height, t.color());
    // A drip's y is its length down from the candle's top, and the cap at 0 stops it at the foot.
    // With height 70 the drip of 30 ends at -40; with height 20 it would end at 10 and is cut to
    // 0.
    for (const Point drip : {Point{-17, 22}, {4, 30}, {18, 18}})
        t.c.line({{drip.x, 4 - height}, {drip.x, std::min(drip.y - height, 0.)}}).stroke(t.color().lighter(.35), 7);
    if (base == "holly")
        spread(5, -38, 38, [&](double x, int i) {
            clump(t.c, {x, 10 - x * x * .008}, 14, 10, pine);
            blossom(t.c, "berry", {x, 6 - x * x * .008}, i % 2 ? 7 : 4, t.color(1));
        });
    if (base == "glass") t.c.above([&] { t.c.circle({0, -30}, 42).fill(glass.faded(.3)).stroke(white.faded(.8), 3); });
    flame(t, {0, -height - 6}, 34);
}

void lanternWall(Thing& t) {
    if (t.has("halo")) return spread(5, -130, 130, [&](double y, int) { t.glow(t.at({12, y, 116}), 110, lamp, .2); });
    t.shadow(20, 330);
    for (const int y : {-165, 0, 165}) t.box({0, y, 0}, 12, 12, 204, t.color());
    for (const int z : {196, 138, 80}) {
        t.box({4, 0, z}, 7, 350, 8, t.color());
        spread(7, -141, 141, [&](double y, int i) {
            // Integer division turns 196, 138 and 80 into 3, 2 and 1, so neighbouring rows start
            // with opposite colours. Other row heights may lose this chequered pattern.
            paperLantern(t, t.at({12, y, z - 22}), 17, (i + z / 58) % 2 ? red : cream);
        });
    }
}

// What the cord carries is `of`: bulbs, lanterns, pennants, stars, balloons or cranes.
void hangOnCord(Thing& t, Point at, int index) {
    // The kinds return one after another, and whatever is left ends as a star on a thread. Among
    // balloons, the odd indexes get a lantern instead.
    const std::string_view kind = t.word("of");
    if (kind == "pennants") return pennant(t.c, at, 27, t.accent(index));
    if (kind == "bulbs") return bulb(t, at + Point{0, 9}, 8 - (index + t.step) % 2, t.accent(index));
    if (kind == "lanterns" || (kind == "balloons" && index % 2))
        return paperLantern(t, at + Point{0, 20}, 15, t.accent(index));
    if (kind == "balloons") return void(t.c.ellipse(at - Point{0, 22}, 17, 21).ball(t.accent(index)));
    const double drop = kind == "stars" ? 22 + index % 2 * 22 : 100;
    t.c.line({at, at + Point{0, drop}}).stroke(timber, 1.5);
    if (kind == "cranes")
        return spread(6, 14, drop, [&](double y, int i) {
            t.c.polygon({at + Point{-13, y - 8}, at + Point{0, y - 3}, at + Point{13, y - 8}, at + Point{0, y + 9}})
                .paint(rainbow[(i + index) % 7]);
        });
    t.shine([&] { t.c.star(at + Point{0, drop}, 18 + (index + t.step) % 2 * 2, 6).ball(t.accent(index)); });
    t.glow(at + Point{0, drop}, 46);
}

void cord(Thing& t) {
    const double height = t.number("tall", 220);
    for (const int y : {-84, 84}) {
        t.shadow(12, {0, y, 0});
        t.post({0, y, 0}, height, 10, t.color());
        t.ball({0, y, height}, 8, t.color());
    }
    festoon(t.c, t.at({0, 84, height - 10}), t.at({0, -84, height - 10}), 16, int(t.number("count", 5)),
            [&](Point at, int i) { hangOnCord(t, at, i); });
}

void hangingStar(Thing& t) {
    for (const int x : {-170, 170}) t.post({x / 2, -x / 2, 0}, 330, 8, silver);
    fairyLights(t, {-170, -324}, {170, -324}, 14, 11);
    t.shine([&] { t.c.star({0, -268}, 50 + 3 * t.sway(), 5, .5).ball(yellow); });
    t.glow({0, -268}, 110);
}

void mirrorBall(Thing& t) {
    // The light frames hold only ten circling spots; the early return keeps the ball and its foot
    // out of them.
    if (t.is("light"))
        return t.c.above([&] {
            ring(
                10, 72, [&](Spot at, int i) { t.iso.disc(at, 12).fill(pastels[i % 6].faded(.7)); }, t.phase());
        });
    lampFoot(t, 230);
    t.shine([&] {
        t.c.circle({0, -256}, 42).ball(silver).clip([&] {
            // Tiles 10 wide and 12 apart, seven by seven, span -41 to 41 and so cover the ball of
            // radius 42, whose clip trims the corners. One tile in three takes a pastel, and the
            // step decides which third.
            for (int i = 0; i < 49; ++i)
                t.c.rect(i % 7 * 12 - 41, i / 7 * 12 - 297, 10, 10)
                    .fill((i * 5 + t.step) % 3 ? white.faded(.45) : pastels[(i + t.step) % 6]);
        });
    });
    t.glow({0, -256}, 110, lilac);
}

void telephonePole(Thing& t) {
    constexpr double height = 420;  // birds perch on its top and along both bars
    t.shadow(16);
    t.iso.taper({}, 9, 7, height, t.color());
    for (const double z : {height - 106, height - 72}) {
        t.box({0, 0, z}, 160, 6, 7, t.color().darker(.2));
        for (const int x : {-74, 74}) {
            t.c.above([&] {
                t.c.path(t.at({x, tileSide / 2, z + 16}))
                    .curveTo(t.at({x, 0, z + 16}), t.at({x, -tileSide / 2, z + 16}))
                    .stroke(black.faded(.8), 1.6);
            });
            t.iso.cylinder({x, 0, z + 7}, 3.5, 10, white);
        }
    }
    if (t.has("transformer")) t.iso.cylinder({-8, 16, 206}, 14, 44, silver);
    if (t.has("plate")) t.c.rectAround({0, -130}, 26, 66, 3).paint(t.color(1));
    if (t.has("plate"))
        t.badge({0, -130}, 22);
    else
        spread(3, 30, 62, [&](double z, int) { t.c.line({{-10, -z}, {10, -z - 8}}).stroke(yellow, 7); });
    // The lamp option does two jobs: its number goes to the canvas with the origin, and its
    // presence gives the hood color(1) instead of silver.
    t.c.at({0, -196}, t.number("lamp", 1), [&] {
        t.c.path({0, 0}).curveTo({30, -30}, {50, -12}).tube(grey, 5);
        bulb(t, {50, 6}, 9, cream);
        t.c.arc({50, 3}, 21, 16, pi, 2 * pi).close().column(t.has("lamp") ? t.color(1) : silver);
        t.glow({50, 16}, 80);
    });
}

void neonSign(Thing& t) {
    const double height = t.number("tall", 130), width = t.number("wide", 112), top = t.number("stem", 60) + height;
    t.shadow(20, width * .7);
    for (const double y : {-width * .3, width * .3}) t.post({0, y, 0}, top - 20, 10, grey);
    t.box(up(top - height), 14, width, height, t.color());
    t.facingRight({7, 0, top - height / 2}, [&] {
        t.shine([&] {
            t.c.rectAround({}, width - 16, height - 16, 14)
                .fill(t.color().darker(.2))
                .stroke(t.accent(t.step), 6)
                .stroke(white, 2);
            // The count is one symbol for each full 100 of height: the default 130 gives one, 200
            // gives two, and anything below 100 gives 0.
            spread(int(height / 100), -height * .22, height * .22, [&](double y, int i) {
                t.c.emoji(t.symbol(i), {0, y}, width * .62);
            });
        });
    });
    t.glow(t.at(up(top - height / 2)), height, t.accent(t.step), .45);
}

void stainedGlass(Thing& t) {
    t.shadow(30, 120);
    t.box({}, 30, 124, 18, stone);
    t.facingRight(up(18), [&] {
        t.shine([&] {
            t.c.arch(-52, -210, 104, 210).clip([&] {
                // Four columns of 26 and seven rows of 30 fill the 104 by 210 arch exactly.
                // Stepping by 3 modulo 7 gives panes next to each other, across or down, different
                // rainbow entries.
                for (int i = 0; i < 28; ++i)
                    t.c.rect(i % 4 * 26 - 52, i / 4 * 30 - 210, 26, 30)
                        .fill(rainbow[i * 3 % 7].lighter(.25))
                        .stroke(black, 2);
                t.c.puff({0, -150}, 34, 34, 8).fill(cream).stroke(black, 2.5);
                t.c.star({0, -150}, 20, 8).fill(gold).stroke(black, 2);
            });
        });
        t.c.arch(-52, -210, 104, 210).tube(stone, 12);
    });
    t.glow({0, -130}, 150, lilac, .4);
}

void lightTower(Thing& t) {
    constexpr double height = 450;
    // Things that are not "ef" run programme 0. An odd programme also varies the colours along a
    // row, while an even one keeps a row in one colour.
    const int programme = t.is("ef") ? t.numberFromEnd(1) + 2 * t.numberFromEnd(2) : 0;
    if (!t.is("star")) {
        t.shadow(88);
        t.iso.cylinder({}, 84, 14, white);
        t.iso.cone(up(14), 76, height - 14, t.color());
        spread(10, .06, .88, [&](double v, int row) {
            // Integer division thins the rows towards the tip: row 0 has 9 bulbs, row 4 has 6 and
            // row 9 has 3.
            spread(9 - row * 3 / 4, .15, pi - .15, [&](double angle, int i) {
                const Point unit = polar(104 * (1 - v), angle);
                // In row 2 at step 1, bulb 3 takes pastel (2 + 1 + 3 + 1) % 6 = 1 under programme
                // 1, but (2 + 1 + 0 + 2) % 6 = 5 under programme 2.
                bulb(t, {unit.x, unit.y * isoSlope - height * v}, 6,
                     pastels[(row + t.step + (programme % 2 ? i : 0) + programme) % 6]);
            });
        });
    }
    t.shine([&] { t.c.star({0, -height - 12}, t.is("star") ? 36 + t.step * 5 : 34).ball(yellow); });
}

}  // namespace

// Looks::add compares these keys with the model column of things.tsv, so a key and the lines that
// use it must change together.
Models lightModels() {
    return {{"lampPost", lampPost},
            {"roadLamp", roadLamp},
            {"stoneLantern", stoneLantern},
            {"boxLantern", boxLantern},
            {"candle", candle},
            {"lanternWall", lanternWall},
            {"cord", cord},
            {"hangingStar", hangingStar},
            {"mirrorBall", mirrorBall},
            {"telephonePole", telephonePole},
            {"neonSign", neonSign},
            {"stainedGlass", stainedGlass},
            {"lightTower", lightTower}};
}

}  // namespace art::things
