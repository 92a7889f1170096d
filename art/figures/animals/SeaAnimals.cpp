/*
 * Draws sea animals, each with its own function chosen from the table at the end through
 * drawByTable. Tails, fins and arms are mostly painted before the body, so that it covers their
 * roots, and the face comes near the end. Beat swings flukes, bobs heads and bends fins. Some
 * kinds lay ripples first; the others are drawn without water or shadow. flukes() and
 * paintWithBelly() are shared by several of the figures.
 */
#include "figures/Framing.h"
#include "figures/animals/Creature.h"

namespace art {
namespace {

using namespace color;

// Two leaves spread from the root along positive x before the turn: size 14 puts their tips at 14
// along and 10.5 to either side. Beat swings them by up to .3 radians for each unit.
void flukes(const Creature& k, Point root, double angle, double size) {
    turnedAt(k.c, root, angle + k.beat * .3, [&] {
        for (const double side : {-1, 1})
            k.c.leaf({-2, 0}, {size, side * size * .75}, size * .75).paint(k.coat.darker(.12));
    });
}

// The white ellipse may be wider than the animal because the clip trims it to the body. edge()
// comes after the clip, so the outline lies over the white.
void paintWithBelly(const Creature& k, Shape body, Point belly) {
    body.ball(k.coat).clip([&] { k.c.ellipse(belly, 32, 11).fill(white); }).edge();
}

void whale(const Creature& k) {
    Canvas& c = k.c;
    drawRipples(c, 46);
    flukes(k, {35, -34}, -1.2, 14);
    paintWithBelly(k, c.blob({{-38, -16}, {-28, -42}, {2, -42}, {22, -22}, {35, -36}, {33, -12}, {6, -1}, {-26, -2}}),
                   {-16, -3});
    c.leaf({0, -14}, {13, -3}, 10).paint(k.coat.darker(.15));
    k.face({-18, -25}, .62);
    k.hat({-14, -28}, 42);
    // The spout appears only in a happy mood and with no things listed for the animal, as the hat
    // sits near the same place.
    if (k.stance.mood.eyes == Eyes::Happy && k.animal.things.empty())
        bothSides(
            c,
            [&] {
                c.path({-12, -45}).curveTo({-10, -74}, {2, -62}).tube(sky, 5);
            },
            -12);
}

void dolphin(const Creature& k) {
    Canvas& c = k.c;
    drawRipples(c, 40);
    // Only the animal rocks. The ripples were drawn before this turn, so the water stays level.
    c.rotated({0, -24}, k.beat * .2, [&] {
        flukes(k, {32, -13}, .9, 12);
        c.polygon({{-4, -44}, {14, -58}, {14, -38}}).paint(k.coat.darker(.15));
        // The snout goes under the body, which hides its inner end.
        c.line({{-28, -23}, {-42, -20}}).tube(k.coat.lighter(.4), 8);
        paintWithBelly(k, c.blob({{-34, -26}, {-20, -45}, {10, -43}, {34, -12}, {12, -20}, {-18, -14}}), {-14, -13});
        c.leaf({-4, -23}, {6, -8}, 9).paint(k.coat.darker(.15));
        k.face({-19, -31}, .5);
    });
}

void fish(const Creature& k) {
    Canvas& c = k.c;
    flukes(k, {22, -30}, 0, 19);
    c.leaf({-10, -44}, {16, -54}, 14).paint(k.coat.darker(.2));
    c.ellipse({-3, -30}, 28, 19)
        .ball(k.coat)
        .clip([&] {
            // Drawn inside the body's clip, so bands may run past the outline. Without the word
            // "stripes" each x gets two small arcs one above the other, as scales.
            for (const double x : {0, 13})
                k.animal.colors.has("stripes")
                    ? c.arc({x - 12, -30}, 14, 24, -1.2, 1.2).stroke(k.animal.colorOf("stripes"), 5)
                    : c.arc({x - 4, -37}, 6, 6, -1.4, 1.4)
                          .arc({x - 4, -25}, 6, 6, -1.4, 1.4)
                          .stroke(k.coat.darker(.4), 1.2);
        })
        .edge();
    k.face({-17, -32}, .5);
}

// One curve is used twice, as a thick body and then as a thin pale line along it. Head and flukes
// are placed at its two ends, so moving an end point means moving them too.
void eel(const Creature& k) {
    k.c.curve({{36, -10}, {16, -8}, {-14, -30}, {2, -48}, {18, -30}, {-10, -8}, {-30, -22}, {-27, -54}})
        .tube(k.coat.lighter(.15), 13)
        .stroke(k.coat.lighter(.55), 3);
    flukes(k, {36, -10}, -.2, 11);
    k.c.ellipse({-27, -58}, 15, 13).ball(k.coat.lighter(.15));
    k.face({-28, -59}, .55);
}

void turtle(const Creature& k) {
    Canvas& c = k.c;
    drawRipples(c, 42);
    // Flippers swing by 8 at beat 1, and the shell painted next covers their tops.
    for (const double x : {-10, 20}) c.leaf({x, -14}, {x + 8 + k.beat * 8, 1}, 12).paint(k.coat);
    c.path({-18, -11}).curveTo({-18, -48}, {34, -48}, {34, -11}).curveTo({8, -5}, {-18, -11}).ball(brown);
    for (const Point plate : {Point{8, -29}, {-5, -18}, {21, -18}}) c.star(plate, 7, 3, 1).paint(wood);
    c.circle({-26, -22 + k.beat}, 14).ball(k.coat);
    k.face({-27, -23 + k.beat}, .52);
}

void seal(const Creature& k) {
    Canvas& c = k.c;
    // One word turns the seal into an otter, which gets a shell to hold, a raised flipper, a pale
    // head and no spots.
    const bool otter = k.animal.what.has("otter");
    drawRipples(c, 43 + k.beat * 2);
    flukes(k, {30, -13}, -.5, 12);
    c.ellipse({6, -14}, 28, 13).ball(k.coat);
    if (otter) c.emoji("🐚", {8, -27 + k.beat * 2}, 18, {.outline = 1});
    for (const Point spot : {Point{8, -20}, {19, -15}, {10, -10}})
        if (!otter) c.circle(spot, 2.4).fill(grey);
    // Painted after the shell, so the otter's flipper lies over it. The tip is at y = -26 for the
    // otter and -1 for the seal.
    c.leaf({-6, -14}, {4, otter ? -26 : -1}, 10).paint(k.coat.darker(.1));
    c.ellipse({-20, -24 + k.beat}, 19, 17).ball(otter ? beige : k.coat);
    // Keeps the mood's eyes but fixes the mouth. Head, face and nose all add the same beat, or
    // they would drift apart.
    drawFace(c, {-22, -25 + k.beat}, .62, {k.stance.mood.eyes, Mouth::Full});
    c.ellipse({-22, -22.5 + k.beat}, 2.4, 1.7).fill(ink);
}

void ray(const Creature& k) {
    Canvas& c = k.c;
    c.path({4, -40}).curveTo({14, -58}, {30, -58}).tube(k.coat, 3.4);
    // Shared by the fin ends and the white patches, so the patches stay on the tips: y is -40 at
    // beat 1 and -20 at beat -1.
    const double tip = -30 - k.beat * 10;
    c.path({-4, -10})
        .curveTo({-26, -10}, {-44, tip})
        .curveTo({-20, -46}, {2, -46})
        .curveTo({22, -46}, {44, tip})
        .curveTo({20, -10}, {-4, -10})
        .ball(k.coat.lighter(.12))
        .clip([&] { bothSides(c, [&] {
                        c.circle({46, tip}, 12).fill(white);
                    }); })
        .edge();
    k.face({-3, -25}, .6);
}

void octopus(const Creature& k) {
    Canvas& c = k.c;
    bothSides(c, [&] {
        // The outer arms go first and the inner ones overlap them. Tips curl higher the further
        // out they are: at rest -16.2 for x = 34 and -8.4 for x = 8.
        for (const double x : {34, 22, 8})
            c.path({x * .3, -24}).curveTo({x * .6, 2}, {x + 4, -2}, {x + 2, -6 - x * .3 + k.beat * 4}).tube(k.coat, 9);
    });
    c.ellipse({0, -40}, 25, 23).ball(k.coat);
    k.face({-2, -36}, .75);
    k.hat({0, -40}, 52);
}

void starfish(const Creature& k) {
    k.c.star({0, -27}, 27, 5, .52).tube(k.coat, 9).fill(k.coat);
    // Dots sit 72 degrees apart, and taking off pi / 2 puts the first one straight up.
    for (int i = 0; i < 5; ++i) k.c.circle(Point{0, -27} + polar(21, i * pi * .4 - pi / 2), 2).fill(white);
    k.face({0, -28}, .52);
}

void urchin(const Creature& k) {
    k.c.star({0, -28}, 32, 16, .55).paint(black);
    // Covers the middle of the star, so only the spikes beyond 19 show.
    k.c.circle({0, -28}, 19).ball(k.coat);
    k.face({-1, -29}, .6);
}

void anemone(const Creature& k) {
    // Nine tentacles fan out 1.2 radians to either side of straight up; the middle one ends at {0,
    // -56}. The column drawn next hides their roots.
    for (int i = -4; i <= 4; ++i)
        k.c.path({i * 3, -24}).curveTo({i * 4, -44}, Point{0, -24} + polar(32, i * .3 - pi / 2)).tube(k.coat, 7);
    k.c.rect(-18, -30, 36, 30, 11).column(coral);
    k.face({-1, -18}, .55);
}

void crab(const Creature& k) {
    Canvas& c = k.c;
    if (k.animal.what.has("hermit")) c.emoji("🐚", {12, -36}, 50, {.outline = 1});
    for (const double side : {-1, 1}) {
        mirroredIf(c, side < 0, [&] {
            // Taking side into lift makes the two sides move against each other, which is why
            // bothSides is not used here.
            const double lift = side * k.beat * 4;
            for (const double x : {22, 29, 35}) c.line({{12, -14}, {x - 2, -14 + lift}, {x, -2}}).tube(k.coat, 4);
            c.line({{18, -22}, {30, -32 + lift}}).tube(k.coat, 5);
            // The arc covers 5.4 of about 6.28 radians and closes through its centre, which leaves
            // a notch at the top: the open claw.
            c.path({31, -40 + lift}).arc({31, -40 + lift}, 10, 11, -1.1, 4.3).close().ball(k.coat);
        });
    }
    c.ellipse({0, -20}, 23, 16).ball(k.coat);
    k.face({0, -22}, .65);
    k.hat({0, -22}, 40);
}

// clang-format off
constexpr Drawer seaAnimals[] = {
    {"whale", whale}, {"dolphin", dolphin}, {"fish|carp", fish}, {"eel", eel}, {"turtle", turtle},
    {"seal|sea otter", seal}, {"ray", ray}, {"octopus", octopus}, {"starfish", starfish}, {"urchin", urchin},
    {"anemone", anemone}, {"crab", crab},
};
// clang-format on

}  // namespace

// Returns false, with nothing drawn, when no row matches.
bool drawSeaAnimal(Canvas& c, const Animal& animal, const Stance& stance) {
    return drawByTable(c, animal, stance, seaAnimals);
}

}  // namespace art
