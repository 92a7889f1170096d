/*
 * Paints a person's head from the front and from behind by laying shapes over one another, so the
 * order of calls decides what hides what. The words for the hair choose the pieces, and each view
 * puts them together in its own order. The front takes two calls, drawHairBehind for what the body
 * has to cover and drawHead for the rest, while drawHeadFromBehind does everything in one. Head
 * wear goes on last in both views. Points are measured from the middle of the head, with y growing
 * downwards.
 */
#include "figures/people/Head.h"

#include <algorithm>
#include <stdexcept>

#include "figures/Framing.h"

namespace art {
namespace {

constexpr Color hairTie = color::red;

Shape& paintHair(Shape&& shape, Color hair) {
    return shape.gradient({-22, -34}, {22, 24}, {{0, hair.lighter(.14)}, {.5, hair}, {1, hair.darker(.3)}}).edge();
}

void shadedHair(Shape shape, Color hair) { shape.vertical(hair.darker(.1), hair.darker(.34)).edge(); }

// The dome of hair, closed by a line of locks from right to left.
Shape crown(Canvas& c, const Points& locks, double bulge) {
    // The path starts at the left end of the locks and goes over the top to the right end, so
    // `locks` must run from right to left and must not be empty.
    Shape shape = c.path(locks.back());
    shape.curveTo({-37, -4}, {-33, -33}, {0, -33}).curveTo({33, -33}, {38, -4}, locks.front());
    for (size_t i = 1; i < locks.size(); ++i) {
        const Point step = locks[i] - locks[i - 1];
        // The control point is the middle of the step, pushed right and down whichever way the
        // step goes. From {27, 17} to {21, -7} with a bulge of .07, the middle {24, 5} moves to
        // {25.68, 5.42}.
        shape.curveTo(locks[i - 1] + step * .5 + Point{std::abs(step.y), std::abs(step.x)} * bulge, locks[i]);
    }
    return shape.close();
}

// The first match wins: a child's long hair gets the fringe of a bob, a grown-up's that of a bun.
// Plain messy or spiky hair and a child's short hair fall through to the last shape. There is a
// fringe for whatever comes in, so callers have to keep bald heads away.
Shape fringe(Canvas& c, const Person& person) {
    // clang-format off
    if (person.hair.has("bob|pigtails") || (person.hair.has("long") && person.child))
        return crown(c, {{27, 17}, {21, -7}, {8, -5}, {5, -13}, {3, -5}, {-13, -5}, {-15, -12}, {-17, -5}, {-26, -7},
                         {-29, 17}}, .07);
    if (person.hair.has("bun|long|ponytail|braid|topknot"))
        return crown(c, {{30, 8}, {24, -2}, {-9, -20}, {-27, -3}, {-30, 8}}, .17);
    if (person.hair.has("curls|afro"))
        return crown(c, {{30, 3}, {22, -9}, {10, -14}, {-3, -15}, {-16, -14}, {-26, -8}, {-30, 3}}, .32);
    if (!person.child && person.hair.has("short"))
        return crown(c, {{29, 6}, {24, 3}, {20, -15}, {-6, -11}, {-3, -16}, {-19, -11}, {-22, -15}, {-29, 4}}, .14);
    return crown(c, {{29, 6}, {24, 4}, {20, -10}, {9, -4}, {8, -13}, {-6, -4}, {-6, -13}, {-20, -4}, {-22, -11},
                     {-29, 5}}, .14);
    // clang-format on
}

void shine(Canvas& c, Color hair) {
    c.arc({0, -6}, 24, 20, -2.55, -1.95).stroke(hair.lighter(.5).faded(.8), 2.8);
    c.arc({0, -6}, 24, 20, -1.74, -1.62).stroke(hair.lighter(.5).faded(.8), 2.8);
}

void braid(Canvas& c, Point root, double sway, Color hair) {
    // Places along the braid, 7.5 apart, with sway moving the lower ones further sideways. From
    // {27, 17} without sway, the tip at 4.2 is {27, 48.5}.
    const auto at = [&](double i) { return root + Point{i * sway * 1.2, i * 7.5}; };
    c.leaf(at(2.4), at(4.2), 8).paint(hair);
    // From the bottom up, so that the upper beads overlap the lower ones.
    for (const int i : {2, 1, 0}) c.ellipse(at(i), 6 - i * .4, 5.4).ball(hair);
    c.ellipse(at(2.7), 3.6, 2).paint(hairTie);
}

void tail(Canvas& c, Point root, double angle, double size, Color hair) {
    turnedAt(c, root, angle, [&] {
        c.at({}, size, [&] {
            shadedHair(c.path({0, 0}).curveTo({16, -12}, {22, 16}, {9, 34}).curveTo({8, 22}, {-8, 20}, {0, 0}), hair);
            c.ellipse({2, 0}, 3.4, 4.6).paint(hairTie);
        });
    });
}

// What stands out round the head, the same from both sides.
void outline(Canvas& c, const Person& person, double sway) {
    const Color hair = person.hairColor;
    if (person.hair.has("afro")) c.puff({0, -12}, 43, 37, 13).ball(hair);
    if (person.hair.has("curls")) paintHair(c.puff({0, -6}, 38, person.female ? 34 : 30, 12), hair);
    if (person.hair.has("topknot")) c.ellipse({2, -37}, 6, 9).ball(hair);
    if (person.hair.has("pigtails")) bothSides(c, [&] { tail(c, {29, -12}, sway * .14 - .1, .88, hair); });
    if (person.hair.has("spiky"))
        for (int i = -3; i <= 3; ++i)
            turnedAt(c, {0, -3}, i * .42 + .08, [&] { c.polygon({{-9, -24}, {1, -42}, {9, -24}}).paint(hair); });
    if (person.hair.has("messy"))
        for (const double angle : {-1.35, -.85, -.1, .25, 1., 1.45})
            c.leaf(polar(22, angle * .8 - pi / 2), polar(41, angle - pi / 2), 9).paint(hair);
}

void bun(Canvas& c, Point at, Color hair) {
    c.circle(at, 12.5).ball(hair);
    c.arc(at, 7.5, 7.5, -2.9, -.7).stroke(hair.darker(.5), 1);
}

// Hair that hangs loose and ends in four locks.
Shape mane(Canvas& c, double length, double sway) {
    // Only the ends of the locks move with `sway`; the top stays put. `rise` lifts a point above
    // the full length: with a length of 36 and no sway, end(-29, 2) is {-29, 34}.
    const auto end = [&](double x, double rise) { return Point{x + sway, length - rise}; };
    return c.path({0, -32})
        .curveTo({-42, -32}, end(-41, 14), end(-29, 2))
        .curveTo(end(-21, -3), end(-15, 3))
        .curveTo(end(-8, -5), end(0, 2))
        .curveTo(end(8, -5), end(15, 3))
        .curveTo(end(22, -3), end(30, 2))
        .curveTo(end(42, 14), {42, -32}, {0, -32});
}

// Zero means that no hair hangs loose, and callers use the length as that test.
double maneLength(const Person& person) { return person.hair.has("long") ? 36 : person.hair.has("bob") ? 24 : 0; }

Shape skull(Canvas& c) {
    return c.path({0, -27})
        .curveTo({-20, -27}, {-30, -14}, {-30, 4})
        .curveTo({-30, 20}, {-17, 26}, {-2, 26})
        .curveTo({16, 26}, {30, 19}, {30, 2})
        .curveTo({30, -14}, {20, -27}, {0, -27});
}

void paintSkull(Canvas& c, Color skin) {
    skull(c).radial({-8, 2}, 42, {{0, skin.lighter(.12)}, {.66, skin}, {1, skin.mixed(0xC9705A, .35)}}).edge();
}

void ear(Canvas& c, Point at, Color skin) {
    c.ellipse(at, 4.6, 5.6).paint(skin);
    c.ellipse(at, 1.8, 2.6).fill(skin.mixed(0xD9705A, .35));
}

void whiskers(Canvas& c, const Person& person) {
    const Color hair = person.hairColor;
    if (!person.hair.has("moustache|beard")) return;
    bothSides(c, [&] {
        c.path({0, 5.6}).curveTo({5, 3.4}, {8, 7}, {11, 8}).curveTo({8, 11.4}, {2, 11}, {0, 8.4}).paint(hair);
    });
}

// The caller has already shifted the canvas to the middle of the face. A beard goes under the eyes
// and mouth, a moustache over the mouth, and the nose comes last. With either of them the mouth
// moves down from 10 to 12.4.
void features(Canvas& c, const Person& person, Mood mood) {
    const bool hairy = person.hair.has("moustache|beard");
    const bool eyesOpen = mood.eyes != Eyes::Happy && mood.eyes != Eyes::Shut && mood.eyes != Eyes::Wink;
    drawCheeks(c, 17.5, 8, mood.mouth == Mouth::Full ? .75 : .45);
    if (person.hair.has("beard"))
        c.blob({{-24, 6}, {-13, 10}, {0, 6}, {16, 10}, {32, 4}, {25, 21}, {2, 29}, {-19, 21}}).ball(person.hairColor);
    drawEyes(c, mood.eyes, 11.5);
    bothSides(c, [&] {
        if (person.female && eyesOpen) c.path({14.4, -2.4}).curveTo({15.8, -1.8}, {17, -2.6}).stroke(ink, 1.2);
        if (person.old) c.line({{17.5, 1.5}, {20, 2.5}}).stroke(person.skin.darker(.5), .9);
        // Leaves only this mirrored piece: sad and sly eyes get no brows here, but the mouth and
        // the rest still follow.
        if (mood.eyes == Eyes::Sad || mood.eyes == Eyes::Sly) return;
        const double y = mood.eyes == Eyes::Wide ? -11.5 : -9.5;
        c.path({8, y}).curveTo({11.5, y - 2}, {15, y}).stroke(person.hairColor.darker(.4), person.female ? 1 : 1.7);
    });
    drawMouth(c, mood.mouth, {0, hairy ? 12.4 : 10});
    whiskers(c, person);
    c.ellipse({-.4, 4.6}, hairy ? 2.8 : 1.4, hairy ? 2.1 : 1).fill(person.skin.mixed(0xD9705A, .5));
}

// Person takes head wear without checking it, so a name that no style knows comes to light here,
// when the head is painted.
void wearAll(Canvas& c, const Person& person, bool back) {
    for (const Phrase& thing : person.headwear)
        if (!drawHeadwear(c, thing, back, person.hairColor)) throw std::runtime_error("unknown head wear");
}

// Decides about a bun: under such a hat it is left out from the front, and from behind it drops
// from -27 to 6.
bool isCovered(const Person& person) {
    return std::ranges::any_of(person.headwear, [](const Phrase& thing) { return thing.has("hat|hood|helmet|cap"); });
}

void braids(Canvas& c, const Person& person, double sway) {
    if (person.hair.has("braid")) braid(c, {27, 17}, sway, person.hairColor);
    if (person.hair.has("braids")) braid(c, {-27, 17}, sway, person.hairColor);
}

}  // namespace

void drawHairBehind(Canvas& c, const Person& person, double sway) {
    if (const double length = maneLength(person)) shadedHair(mane(c, length, sway), person.hairColor);
    if (person.hair.has("ponytail")) tail(c, {25, -21}, sway * .14 - .1, 1.15, person.hairColor);
    if (person.hair.has("bun") && !isCovered(person)) bun(c, {8, -35}, person.hairColor);
    outline(c, person, sway);
}

void drawHead(Canvas& c, const Person& person, Mood mood) {
    paintSkull(c, person.skin);
    const bool bald = person.hair.has("bald");
    // The shadow of the fringe is the same shape 2.6 lower, clipped to the skull so that it does
    // not spill past the face. It has to come before the features, and the fringe itself after
    // them to lie over the brows.
    if (!bald)
        skull(c).clip([&] { c.at({0, 2.6}, 1, [&] { fringe(c, person).fill(person.skin.mixed(0xC9705A, .28)); }); });
    c.at({faceShift, 5}, 1, [&] { features(c, person, mood); });
    if (!bald) paintHair(fringe(c, person), person.hairColor);
    shine(c, bald ? person.skin : person.hairColor);
    if (!maneLength(person) && !person.hair.has("pigtails")) ear(c, {29, 8}, person.skin);
    braids(c, person, 0);
    wearAll(c, person, false);
}

void drawHeadFromBehind(Canvas& c, const Person& person, double sway) {
    const Color hair = person.hairColor;
    const double length = maneLength(person);
    outline(c, person, sway);
    // Comes before the skull, which then covers all but the part that sticks out at the jaw.
    if (person.hair.has("beard")) c.ellipse({-16, 19}, 14, 11).paint(hair);
    paintSkull(c, person.skin);
    if (length) {
        paintHair(mane(c, length, sway), hair);
    } else if (!person.hair.has("bald")) {
        paintHair(crown(c, {{31, 10}, {21, 20}, {10, 22}, {-1, 22}, {-12, 19}, {-19, 3}, {-31, -1}}, .2), hair);
    }
    if (!length) ear(c, {-22, 8}, person.skin);
    // The strands end 6 above the hem of loose hair, but no higher than 13: at 30 for long hair,
    // 18 for a bob and 13 for the rest.
    if (!person.hair.has("bald"))
        for (const double x : {-10, 5, 19})
            c.path({4 + x * .3, -16}).curveTo({x * 1.2, -4}, {x, std::max(13., length - 6)}).stroke(hair.darker(.5), 1);
    shine(c, person.hair.has("bald") ? person.skin : hair);
    if (person.hair.has("bun")) bun(c, {7, isCovered(person) ? 6 : -27}, hair);
    if (person.hair.has("ponytail")) tail(c, {7, -11}, sway * .2 + .15, 1.25, hair);
    braids(c, person, sway);
    wearAll(c, person, true);
}

}  // namespace art
