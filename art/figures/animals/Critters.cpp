/*
 * Draws small animals, each with its own function that stacks simple shapes from back to front.
 * drawCritter passes the table at the end to drawByTable, which picks a row by the animal's words
 * and calls its function with a Creature holding canvas, animal, stance, coat and beat. Beat
 * drives the motion, such as hopping, stretching and flapping. Faces drawn through k.face vanish
 * when seen from behind, while those drawn with drawFace stay.
 */
#include "figures/Framing.h"
#include "figures/animals/Creature.h"

namespace art {
namespace {

using namespace color;

// Must be called before the animal is painted, since it lies underneath. The word "leaf" wins over
// the swimming posture, and a plain shadow is what remains.
void leafBed(const Creature& k) {
    if (k.animal.what.has("leaf")) {
        k.c.leaf({38, -8}, {-42, -2}, 22).ball(leaf);
        return;
    }
    if (k.stance.posture == Posture::Swimming) return drawRipples(k.c, 36 + k.beat * 5);
    groundShadow(k.c, 27);
}

// Draws the right feeler and lets bothSides mirror it about head.x, so the pair stays centred on a
// head that is off the middle.
void feelers(const Creature& k, Point head, double length) {
    bothSides(
        k.c,
        [&] {
            k.c.path(head + Point{3, 0}).curveTo(head + Point{4, -length}, head + Point{9, -length}).stroke(ink, 1.4);
        },
        head.x);
}

void frog(const Creature& k) {
    Canvas& c = k.c;
    // Only the positive half of the beat lifts the frog, and only while walking: beat 1 gives a
    // hop of 12.
    const double hop = k.stance.posture == Posture::Walking ? std::max(0., k.beat) * 12 : 0;
    leafBed(k);
    // A negative beat presses the body down instead, by 2 at beat -1, as a crouch between hops.
    c.at({0, -hop + std::min(0., k.beat) * -2}, 1, [&] {
        bothSides(c, [&] {
            c.ellipse({20, -11}, 10, 10 + hop * .3).ball(k.coat.darker(.1));
            // The feet move down within the lifted body, so they trail: at a hop of 12 they rise
            // by only 4.8.
            c.ellipse({22, -2 + hop * .6}, 10, 3.6).paint(k.coat);
        });
        c.ellipse({0, -16}, 19, 15).ball(k.coat);
        if (!k.stance.back) c.ellipse({-2, -12}, 11, 10).fill(cream);
        bothSides(
            c,
            [&] {
                c.circle({11, -45}, 9).ball(k.coat);
            },
            -2);
        c.ellipse({-2, -33}, 24, 14).ball(k.coat);
        // The back gets spots; the return below then skips eyes, cheeks and mouth.
        if (k.stance.back)
            for (const Point spot : {Point{-6, -14}, {7, -11}, {3, -28}}) c.circle(spot, 3).fill(k.coat.darker(.4));
        if (k.stance.back) return;
        c.at({-3, -45}, .9, [&] {
            drawEyes(c, Eyes::Wide, 14);
            drawCheeks(c, 17, 14);
        });
        c.path({-13, -33}).curveTo({-3, -24}, {7, -33}).stroke(ink, 1.5);
    });
}

void snail(const Creature& k) {
    Canvas& c = k.c;
    // The front end stretches with the beat, from -24 at rest to -28 at beat 1. Feelers, neck and
    // face all hang on reach and so move together.
    const double reach = -24 - k.beat * 4;
    leafBed(k);
    bothSides(
        c,
        [&] {
            c.line({{reach + 4, -32}, {reach + 8, -46 + k.beat}}).tube(k.coat, 4);
        },
        reach);
    c.blob({{34, -4}, {0, -1}, {reach - 8, -6}, {reach - 11, -28}, {reach, -37}, {reach + 12, -28}, {0, -14}})
        .ball(k.coat);
    c.circle({9, -26}, 20).ball(k.animal.what.has("leaf") ? orange : brown.lighter(.15));
    Points spiral;
    // The radius grows from 1 to 16 and so stays inside the shell of 20, while the angle runs to
    // 11.25 radians, not quite two turns.
    for (int i = 0; i < 16; ++i) spiral.push_back(Point{9, -26} + polar(1 + i, i * .75));
    c.curve(spiral).stroke(timber, 1.6);
    if (!k.animal.things.empty()) c.leaf({6, -44}, {26, -55}, 11).paint(leaf);
    k.face({reach - 1, -25}, .45);
}

void butterfly(const Creature& k) {
    Canvas& c = k.c;
    const Color marks = k.animal.colorOf("spots|lines|eyes");
    turnedAt(c, {0, -46 + k.beat * 3}, -.3, [&] {
        // Squeezes x alone to fake the flap: the wings have 1.06 of their width at beat 1 and half
        // at beat -1. Body and head are drawn outside this mapping and keep their shape.
        c.mapped({}, {.78 + k.beat * .28, 0}, {0, 1}, [&] {
            bothSides(c, [&] {
                c.blob({{1, 0}, {22, 3}, {23, 20}, {8, 20}}).ball(k.coat.darker(.08));
                c.blob({{1, 0}, {10, -21}, {31, -25}, {29, -2}}).ball(k.coat);
                c.circle({20, -13}, 4.6).fill(marks);
                c.circle({15, 12}, 2.8).fill(marks);
            });
        });
        feelers(k, {0, -12}, 14);
        c.ellipse({0, 4}, 4, 13).ball(brown);
        c.circle({0, -10}, 7.5).ball(cream);
        drawFace(c, {0, -11}, .28);
    });
}

// A larger lift raises both wings of each side, since it is taken off their angles. Callers pass a
// share of the beat to flap, or a constant to hold still.
void clearWings(const Creature& k, Point root, double length, double lift) {
    bothSides(
        k.c,
        [&] {
            for (const double angle : {.25, -.3})
                k.c.leaf(root, root + polar(length, angle - lift), 12).paint(ice.lighter(.4));
        },
        root.x);
}

void dragonfly(const Creature& k) {
    turnedAt(k.c, {-6, -48}, k.stance.back ? -.8 : -2.1, [&] {
        clearWings(k, {}, 36, k.beat * .22);
        k.c.line({{0, 0}, {0, 40}}).tube(k.coat, 6);
        k.c.ellipse({}, 6.5, 10).ball(k.coat);
    });
    // The head is drawn outside the turn so that the face stays level. Its two places are set by
    // hand opposite the tail, so they must follow if the angles above change.
    const Point head = k.stance.back ? Point{-15, -57} : Point{-17, -42};
    k.c.circle(head, 11).ball(k.coat);
    k.face(head - Point{1, 1}, .42);
}

void beetle(const Creature& k) {
    Canvas& c = k.c;
    const bool flying = k.stance.posture == Posture::Upright;
    turnedAt(c, {0, -32}, -.25, [&] {
        bothSides(c, [&] {
            for (const double y : {-6, 4, 14})
                c.line({{10, y}, {22, y - 2}, {26, y + 4 + k.beat * (y == 4 ? -3 : 3)}}).tube(timber, 3);
            if (k.animal.colors.has("jaws")) c.path({5, -24}).curveTo({17, -36}, {4, -46}).tube(brick, 5);
        });
        if (k.animal.colors.has("horn"))
            c.line({{0, -22}, {0, -40}, {-6, -47}}).moveTo({0, -40}).lineTo({6, -47}).tube(brick, 5);
        // Painted before the body, so the wings come out from under it.
        if (flying) clearWings(k, {}, 38, k.beat * .3);
        c.ellipse({0, 6}, 17, 21).ball(k.coat);
        c.line({{0, -8}, {0, 26}}).stroke(k.coat.darker(.8), 1.3);
        c.ellipse({-8, 2}, 2.6, 7).fill(k.animal.colorOf("shine").lighter(.5));
        if (k.animal.what.has("cicada")) bothSides(c, [&] { c.leaf({5, -8}, {15 + k.beat * 5, 34}, 17).paint(ice); });
        c.ellipse({0, -16}, 15, 11).ball(k.coat);
        k.face({0, -17}, .5);
    });
}

void bat(const Creature& k) {
    Canvas& c = k.c;
    c.at({0, -50 - k.beat * 4}, 1, [&] {
        bothSides(c, [&] {
            // The turn sits inside bothSides, so the wings mirror each other and beat together,
            // while the body bobs by 4.
            turnedAt(c, {10, 4}, k.beat * .5, [&] {
                c.path({0, -4})
                    .curveTo({20, -26}, {42, -2})
                    .curveTo({32, -4}, {29, 7})
                    .curveTo({20, 1}, {15, 11})
                    .curveTo({8, 5}, {0, 9})
                    .ball(k.animal.colorOf("wings"));
            });
            c.polygon({{4, -16}, {17, -29}, {18, -7}}).paint(k.coat);
        });
        c.ellipse({}, 20, 19).ball(k.coat);
        k.face({-2, 0}, .68);
        k.hat({}, 40);
    });
}

// Reads nothing but the canvas, so coat, mood and beat make no difference to it.
void mosquito(const Creature& k) {
    Canvas& c = k.c;
    clearWings(k, {10, -54}, 36, .7);
    for (const double x : {0, 10, 20}) c.line({{x, -34}, {x - 6, -18}, {x - 1, -4}}).tube(black, 3);
    turnedAt(c, {17, -38}, .5, [&] {
        c.ellipse({}, 22, 13).ball(white).clip([&] {
            for (const double x : {-8, 3, 14}) c.line({{x, -14}, {x, 14}}).stroke(black, 5);
        });
    });
    c.polygon({{-20, -42}, {4, -42}, {-9, -22}}).paint(white);
    c.circle({-9, -56}, 18).ball(grey);
    drawFace(c, {-11, -59}, .7, mood::sly);
    c.polygon({{-13, -57}, {-44, -48}, {-13, -52}}).paint(red);
}

// clang-format off
constexpr Drawer critters[] = {
    {"frog", frog}, {"snail", snail}, {"butterfly|moth", butterfly}, {"dragonfly", dragonfly},
    {"beetle|cicada", beetle}, {"bat", bat}, {"mosquito", mosquito},
};
// clang-format on

}  // namespace

// Returns false, with nothing drawn, when no row matches.
bool drawCritter(Canvas& c, const Animal& animal, const Stance& stance) {
    return drawByTable(c, animal, stance, critters);
}

}  // namespace art
