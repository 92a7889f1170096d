/*
 * Models of toys, fairground games and small machines, each painting one frame at the origin of
 * its Thing. Movement comes from the step, for poses that jump, or from phase and sway, for smooth
 * motion. Nothing is kept between frames, so each pose is worked out anew. Within a model, hidden
 * parts come first and the parts before them later.
 */
#include "things/Creatures.h"
#include "things/Families.h"
#include "things/Pieces.h"

// Toys, fairground games and small machines.
namespace art::things {
namespace {

using namespace color;

void spinningTop(Thing& t) {
    t.shadow(50);
    t.c.rotated({}, .14, [&] {
        t.c.polygon({{0, 4}, {-82, -68}, {82, -68}}).column(wood);
        t.iso.cylinder(up(74), 62, 18, red);
        // The largest disc comes first, or it would cover the others; radii 50, 38, 26 and 14, at
        // the body's top of 74 + 18 = 92.
        spread(4, 50, 14, [&](double radius, int i) { t.iso.disc(up(92), radius).paint(t.color(i)); });
        t.iso.cylinder(up(92), 6, 56, wood);
    });
}

void wateringCan(Thing& t) {
    t.shadow(48);
    // Handle and spout come before the body, which hides where they join it.
    t.c.ellipse({52, -56}, 36, 38).tube(silver.darker(.15), 10);
    t.c.line({{-40, -22}, {-104, -96}}).tube(silver, 17);
    t.c.rotated({-108, -100}, .8, [&] { t.c.ellipse({-108, -100}, 12, 22).ball(gold); });
    t.iso.taper({}, 42, 34, 96, silver);
    t.iso.disc(up(96), 22).paint(water);
    blossom(t.c, "daisy", {0, -26}, 22, yellow);
}

void messageBottle(Thing& t) {
    if (t.is("water"))
        wake(t, {}, 84, 34);
    else
        patch(t, 60, sand);
    // Rocks by .05 either side of a fixed tilt, around a point near the bottle's middle.
    t.c.rotated({0, -18}, -.35 + .05 * t.sway(), [&] {
        t.c.rect(62, -27, 22, 18, 4).paint(wood);
        t.c.rect(24, -30, 44, 24, 6).paint(mint);
        t.c.rect(-70, -46, 106, 56, 22).vertical(mint.lighter(.5), mint).edge();
        t.c.line({{-48, -14}, {14, -20}}).tube(cream, 20);
        t.c.line({{-17, -26}, {-15, -8}}).stroke(red, 5);
    });
}

// Blows what `of` names, bubbles or snow, to the upper left.
void blower(Thing& t) {
    const bool snows = t.word("of") == "snow";
    t.shadow(60, 60, {20, -20, 0});
    t.box({20, -20, 0}, 56, 56, 52, t.color());
    t.c.line({{50, -66}, {10, -84}}).tube(t.color(1), 46);
    t.c.ellipse({0, -88}, 14, 22).paint(slate);
    t.c.above([&] {
        t.shine([&] {
            for (int i = 0; i < 9; ++i) {
                // Each piece advances a ninth of the way per animation and stays below 1. Piece 4
                // at phase .5 is half way: in the second of three lanes, at {-62, -145}.
                const double flown = (i + t.phase()) / 9;
                const Point at{-16 - flown * 120 + i % 3 * 14, -100 - flown * (60 + i % 3 * 30)};
                if (snows)
                    t.c.puff(at, 9, 9, 6).fill(white).stroke(sky);
                else
                    t.c.circle(at, 8 + flown * 13).fill(pastels[i % 6].faded(.4)).stroke(white, 2.2);
            }
        });
    });
}

void topHat(Thing& t) {
    t.shadow(56);
    t.iso.taper({}, 46, 52, 110, black);
    t.c.arc({0, -76}, 68, 30, 0, pi).stroke(red, 18);
    t.iso.cylinder(up(110), 74, 6, black);
    t.iso.disc(up(116), 46).paint(wine);
    // The clip follows the front rim of the hat and opens upwards, so whoever sits inside is
    // hidden below the rim.
    t.c.arc({0, -116}, 65, 31, 0, pi).lineTo({-90, -320}).lineTo({90, -320}).clip([&] {
        t.c.at({0, -56}, 1.1, [&] { sitter(t); });
    });
}

void canToss(Thing& t) {
    t.shadow(50, 110, {-20, 30, 0});
    // The box is painted while the arguments are evaluated, so the stripes land on a finished
    // wall.
    t.iso.onWall(t.box({-20, 30, 0}, 46, 110, 46, white), Side::Right,
                 [&](double w, double h) { stripes(t.c, w, h, 7, red, white); });
    for (int level = 0; level < 3; ++level)
        spread(3 - level, level * 14 - 28, 28 - level * 14, [&](double y, int i) {
            t.iso.cylinder({-20, 30 + y, 46 + level * 30}, 11, 29, rainbow[(level * 3 + i) % 7]);
        });
    for (const Point at : {Point{36, 20}, {58, 8}}) blossom(t.c, "berry", at, 11, white);
}

// The same ball as those beside canToss; change both together.
void ball(Thing& t) { blossom(t.c, "berry", {}, 11, white); }

void roulette(Thing& t) {
    t.shadow(44);
    t.c.polygon({{0, -140}, {-46, 8}, {46, 8}}).column(purple);
    for (int i = 0; i < 8; ++i)
        t.c.path({0, -136})
            .arc({0, -136}, 76, 80, (i + t.step * .5) * pi / 4, (i + 1 + t.step * .5) * pi / 4)
            .close()
            .paint(i % 2 ? white : rainbow[(i + t.step) % 7]);
    t.c.ellipse({0, -136}, 78, 82).tube(gold, 9);
    t.ball(up(136), 12, gold);
    pennant(t.c, {0, -232}, 30, red);
}

void jackInTheBox(Thing& t) {
    // Closed at step 0, then springing between 70 and 50 while the lean goes from -18 through 0 to
    // 18 at step 3.
    const double sprung = t.step == 0 ? 0 : 50 + t.step % 2 * 20, lean = (t.step - 2) * 18;
    t.shadow(84, 84);
    // The open lid stands behind the box and so is painted before it.
    if (sprung > 0) t.box({-44, 0, 76}, 6, 84, 76, yellow);
    const Box body = Box::on({}, 84, 84, 76);
    t.iso.box(body, purple, sprung > 0 ? black : yellow);
    for (const Side side : {Side::Left, Side::Right})
        t.iso.onWall(body, side, [&](double w, double h) { t.c.star({w / 2, h / 2}, 26).paint(orange); });
    if (sprung == 0) return;
    // The lean grows with the square of the height, which bends the spring: at step 3 the ring at
    // v = .4 is only 2.9 aside, the last one 18.
    spread(6, 0, 1, [&](double v, int) { t.c.ellipse({lean * v * v, -80 - sprung * v}, 17, 7).tube(silver, 5); });
    t.c.puff({lean, -86 - sprung}, 40, 14, 9).paint(white);
    t.stand({lean, -88 - sprung}, 84);
}

void cannon(Thing& t) {
    // Kicks back in the firing frame alone. The confetti lies outside the shifted drawing and
    // doesn't move with it.
    const double recoil = t.step == 1 ? 10 : 0;
    t.shadow(56);
    t.c.at({recoil, 0}, 1, [&] {
        t.c.rotated({10, -52}, .6, [&] {
            t.c.rect(-92, -84, 150, 64, 28).vertical(red.lighter(.2), wine).edge();
            t.c.rect(-98, -90, 20, 76, 8).paint(gold);
            for (const int x : {-52, -12}) t.c.star({x, -56}, 13).fill(yellow);
        });
        wheel(t.c, {18, -26}, 40, blue, yellow);
    });
    if (t.step > 0)
        strew(12, {-90 - t.step * 8, -128 - t.step * 16}, 14 * t.step + 10, 12 * t.step + 10,
              [&](Point at, int i) { t.c.star(at, 9).paint(rainbow[i % 7]); });
}

void ghostMirror(Thing& t) {
    t.shadow(30, 100);
    // The path returns to the joint at height 20, so a single line draws both feet and the post.
    for (const int y : {-48, 48}) t.rod({{-18, y, 0}, {0, y, 20}, {18, y, 0}, {0, y, 20}, {0, y, 120}}, 8, timber);
    t.facingRight(up(120), [&] {
        t.c.ellipse({}, 46, 88).vertical(ice, lilac).tube(gold, 10);
        t.c.line({{-22, -30}, {2, -60}}).stroke(white, 5);
        t.shine([&] {
            // Fades in from nothing over .34 and .68 to full at step 3, where 1.02 is capped, and
            // trembles 3 to either side.
            t.c.translucent(std::min(t.step * .34, 1.), [&] { t.c.emoji(t.symbol(), {t.step % 2 * 6 - 3, 4}, 66); });
        });
    });
    t.glow({0, -120}, 110, lilac, .35);
}

}  // namespace

Models toyModels() {
    return {{"spinningTop", spinningTop},
            {"wateringCan", wateringCan},
            {"messageBottle", messageBottle},
            {"blower", blower},
            {"topHat", topHat},
            {"canToss", canToss},
            {"ball", ball},
            {"roulette", roulette},
            {"jackInTheBox", jackInTheBox},
            {"cannon", cannon},
            {"ghostMirror", ghostMirror}};
}

}  // namespace art::things
