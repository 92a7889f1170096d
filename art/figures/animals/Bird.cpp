/*
 * Draws a bird by matching the animal's words to a species row and painting it with that row's
 * measures. draw() first settles whether the bird floats, flies or stands, which decides its
 * height, its shadow or ripples, its legs and its clip. It then hands over to upright() for
 * Upright kinds and to level() for the others. Painting runs from back to front, so the order of
 * calls decides what covers what. y grows downward, so a minus sign lifts a part.
 */
#include "figures/Framing.h"
#include "figures/animals/Animal.h"

namespace art {
namespace {

using namespace color;

// Walks is never tested by name: it is the case left when the other three do not apply.
enum class Habit { Walks, Flies, Floats, Upright };

struct Species {
    std::string_view words;
    Habit habit;
    // legs is also the height of a standing body, since draw() lifts the body by it. Floating
    // kinds hold 0 because legs() is not called for them. upright() reads neither neck nor beak.
    double neck, legs, beak;  // lengths
    Color beakColor;
};

// clang-format off
constexpr Species species[] = {
    {"goose",                  Habit::Walks,   17,  9, 11, orange},
    {"swan",                   Habit::Floats,  24,  0, 11, orange},
    {"duckling",               Habit::Floats,   0,  0,  7, orange},
    {"duck|mallard",           Habit::Floats,   5,  0, 11, orange},
    {"stork|ibis",             Habit::Walks,   16, 22, 22, red},
    {"kingfisher",             Habit::Flies,    0,  6, 17, black},
    {"crow|raven",             Habit::Flies,    0,  7, 12, grey},
    {"sparrow|seagull",        Habit::Flies,    0,  6,  7, gold},
    {"jay|grouse|bird",        Habit::Walks,    0,  7,  7, gold},
    {"penguin|owl",            Habit::Upright,  0,  3,  7, orange},
};
// clang-format on

class Bird {
public:
    // Keeps references, so canvas, species row, animal and stance must outlive the Bird. drawBird
    // uses it up within one expression.
    Bird(Canvas& c, const Species& kind, const Animal& animal, const Stance& stance)
        : c(c),
          kind(kind),
          animal(animal),
          stance(stance),
          coat(animal.colorOf("body|back")),
          belly(animal.colors.colorOf("belly|breast").value_or(coat.lighter(.55))) {}

    void draw() {
        const bool afloat =
            kind.habit == Habit::Floats || stance.posture == Posture::Swimming || animal.what.has("swimming");
        // Flying kinds take to the air in the walking posture. In other postures they stand on
        // their legs, unless afloat.
        const bool flying = kind.habit == Habit::Flies && stance.posture == Posture::Walking;
        // afloat is asked first, so a bird that is both floats. With stride 1 a floating body
        // sinks by 6 and a flying one rises by 13, while a standing crow stays at 7 whatever the
        // stride.
        const double rise = afloat ? -7 + stance.stride : flying ? 16 - stance.stride * 3 : kind.legs;
        afloat ? drawRipples(c, 36 + stance.stride * 3) : groundShadow(c, flying ? 14 : 22);
        if (!afloat && !flying) legs();
        // For a floating bird the clip ends at y = -2, which cuts the sunken underside off at the
        // water. Otherwise it ends at 20 and leaves the body whole.
        c.rect(-90, -150, 180, afloat ? 148 : 170).clip([&] {
            c.at({3, -rise}, 1, [&] {
                kind.habit == Habit::Upright ? upright() : level(flying || stance.posture == Posture::Upright);
            });
        });
    }

private:
    void legs() {
        for (const double side : {-1, 1}) {
            // The sign of stride picks the foot that lifts: stride 1 puts the right foot at y = -4
            // and leaves the left at -1.
            const Point foot{3 + side * (6 - stance.stride * 4), -1 - std::max(0., side * stance.stride * 3)};
            // The leg starts 6 above the body's origin, and the body painted later hides that end.
            c.line({{3 + side * 5, -kind.legs - 6}, foot}).tube(orange, 3.2);
            c.ellipse(foot - Point{2.5, 0}, 6, 2.6).paint(orange);
        }
    }

    // Before turning, the wing lies along positive x with its tip at length, so a negative angle
    // raises the tip.
    void wing(Point shoulder, double angle, double length) {
        turnedAt(c, shoulder, angle, [&] {
            c.path({-3, 0})
                .curveTo({-2, -11}, {length * .7, -10}, {length, -3})
                .curveTo({length * .8, 9}, {0, 13}, {-3, 0})
                .paint(coat.darker(.16));
            for (const double y : {-2, 3}) c.line({{length * .5, y}, {length * .8, y - 1}}).stroke(coat.darker(.55), 1);
        });
    }

    void level(bool spread) {
        // A full stoop cancels the neck: -33 - neck + 24 + neck is -9, so long-necked birds get
        // their heads as low as short ones.
        const Point face{-13 - stance.stoop * 11 + stance.stride,
                         -33 - kind.neck + stance.stoop * (24 + kind.neck) - stance.back * 3};
        // From behind, the body must cover the neck, so the head goes first. From the front it is
        // painted last.
        if (stance.back) head(face);
        if (spread) wing({-2, -24}, -1.5 + stance.stride * .5, 27);
        c.polygon({{12, -24}, {33, -31 + stance.wag * 2}, {30, -21}, {33, -19}, {18, -8}}).paint(coat.darker(.25));
        c.ellipse({0, -16}, 23, 17)
            .ball(coat)
            .clip([&] {
                if (!stance.back) c.ellipse({-12, -7}, 17, 13).fill(belly);
                // Marks of the coat's own colour would vanish, so they are darkened instead.
                if (const auto marks = animal.colors.colorOf("dots|stripes"))
                    for (const double x : {-8, 2, 12})
                        c.ellipse({x, -27}, 2.4, 5).fill(*marks == coat ? coat.darker(.6) : *marks);
            })
            .edge();
        // Repeats the centre and half-widths of the body ellipse above; change them together.
        c.at({0, -16}, 1, [&] { dressTrunk(c, animal, {23, 17}); });
        spread ? wing({3, -19}, -.75 + stance.stride * .75, 31) : wing({-1, -17}, stance.stride * .12, 22);
        if (!stance.back) head(face);
    }

    void head(Point at) {
        const Color color = animal.colorOf("head");
        if (kind.neck > 0) c.path({-10, -23}).curveTo({-17, -26 - kind.neck * .4}, at).tube(color, 13);
        if (animal.colors.has("ring")) c.line({{-19, -26}, {-6, -26}}).stroke(white, 3);
        c.at(at.towards({-11, -22}, kind.neck > 0 ? .7 : 1), .7, [&] { dressNeck(c, animal, stance.back); });
        turnedAt(c, at, stance.tilt - stance.stoop * .6, [&] {
            if (stance.back) beak({-11, -1});
            c.ellipse({}, 15.5, 14)
                .ball(color)
                .clip([&] {
                    if (const auto patch = animal.colors.colorOf("cheeks|face"); patch && !stance.back)
                        c.ellipse({-3, 5}, 13, 8).fill(*patch);
                })
                .edge();
            if (!stance.back) {
                if (animal.colors.has("brow")) c.ellipse({-3, -8}, 9, 2.6).fill(red);
                c.at({-3, -1}, .62, [&] { drawEyesOn(c, color, stance.mood.eyes, 10.5); });
                beak({-5, 5});
            }
            c.at({}, .68, [&] { dressHead(c, animal, stance.back); });
        });
    }

    void beak(Point root) {
        const bool open = stance.mood.mouth == Mouth::Laugh || stance.mood.mouth == Mouth::Oh;
        // The lower half goes first so that the upper one, with drop 1, covers its root. The curve
        // reaches only halfway to its control point: a beak of 11 ends about 9.5 in front of the
        // root.
        for (const double drop : {open ? 7. : 2.5, 1.})
            c.path(root + Point{3, -3})
                .curveTo(root + Point{-kind.beak * 2, drop * 2 - 1}, root + Point{3, 3})
                .close()
                .paint(kind.beakColor);
    }

    // Owls and penguins: all of one egg.
    void upright() {
        const bool owl = animal.what.has("owl"), spread = stance.posture == Posture::Upright;
        c.rotated({}, stance.stride * (owl ? .03 : .1), [&] {
            bothSides(c, [&] {
                // Folded wings hang at 1.15 radians, about 66 degrees below level.
                wing({17, -32}, spread ? -.4 + stance.stride * .4 : 1.15, 23);
                if (owl) c.polygon({{7, -56}, {20, -66}, {20, -46}}).paint(coat);
            });
            c.blob({{0, -60}, {19, -48}, {23, -16}, {0, 1}, {-23, -16}, {-19, -48}}).ball(coat);
            // The return leaves only this inner drawing. From behind, a tail takes the place of
            // belly, face and neckwear.
            if (stance.back) {
                c.polygon({{-3, -8}, {12, -8}, {8, 2}}).paint(coat.darker(.2));
                return;
            }
            c.ellipse({-3, -17}, 15, 15).fill(belly);
            c.at({-3 + stance.tilt * 16, -40}, 1, [&] {
                bothSides(c, [&] { c.circle({7.5, 0}, 10).fill(owl ? cream : white); });
                c.at({}, owl ? .95 : .7, [&] { drawEyes(c, stance.mood.eyes, owl ? 8 : 11, gold); });
                c.polygon({{-4, 4}, {4, 4}, {0, 10}}).paint(orange);
            });
            c.at({-1, -26}, 1.2, [&] { dressNeck(c, animal, false); });
        });
    }

    Canvas& c;
    const Species& kind;
    const Animal& animal;
    const Stance& stance;
    // belly must stay declared after coat: members are initialized in this order, and belly falls
    // back on a lighter coat.
    const Color coat, belly;
};

}  // namespace

// With no matching row nothing is drawn and the null pointer turns into false, so the caller can
// tell.
bool drawBird(Canvas& c, const Animal& animal, const Stance& stance) {
    const Species* kind = animal.what.firstOf(species);
    if (kind) Bird(c, *kind, animal, stance).draw();
    return kind;
}

}  // namespace art
