/*
 * Draws faces out of eyes, cheeks and a mouth, each chosen by a mood. The calls go from the whole
 * face down to single eyes, and the colour of the coat travels along to decide whether lines are
 * dark or pale. Layers count: cheeks come first, then pale patches on dark coats, then eyes, then
 * the mouth. Coordinates are measured from the point between the eyes, with y growing downward,
 * and the paired parts rely on that point being the axis of the mirror.
 */
#include "figures/Face.h"

#include "figures/Framing.h"

namespace art {
namespace {

constexpr Color throat = 0x9B3540, tongue = 0xF58C8C, blush = 0xFF7F7F, gleam = 0xFFFFFF;

// All offsets and radii grow with `size`, so the gleams keep their place in the eye.
void openEye(Canvas& c, Point at, double size, Color iris) {
    c.ellipse(at, 3.9 * size, 5.1 * size).fill(ink);
    c.ellipse(at + Point{0, .9} * size, 2.9 * size, 3.4 * size).vertical(ink, iris.lighter(.1));
    c.circle(at + Point{-1.2, -1.9} * size, 1.55 * size).fill(gleam);
    c.circle(at + Point{1.5, 2} * size, .7 * size).fill(gleam.faded(.85));
}

// `side` is -1 for the left eye.
void drawEye(Canvas& c, Eyes eyes, Point at, double side, Color iris, Color lines) {
    // A closed eye as one curved line. A negative bend arches it upward, a positive one lets it
    // hang, and the corners move a quarter as far the other way.
    const auto lid = [&](double bend) {
        c.path(at + Point{-4.2, -bend / 4}).curveTo(at + Point{0, bend}, at + Point{4.2, -bend / 4}).stroke(lines, 2);
    };
    // In a wink only the right eye closes; the left goes on below as a plain open eye.
    if (eyes == Eyes::Happy || (eyes == Eyes::Wink && side > 0)) return lid(-5.5);
    if (eyes == Eyes::Shut) return lid(4.5);
    // The white must lie under the eye, which is then drawn at .82, about 3.2 by 4.2, so that a
    // rim of white stays visible.
    if (eyes == Eyes::Wide) c.ellipse(at, 5.2, 6.2).fill(gleam).stroke(ink, 1.1);
    openEye(c, at, eyes == Eyes::Wide ? .82 : eyes == Eyes::Starry ? 1.18 : 1, iris);
    if (eyes == Eyes::Starry) c.star(at + Point{-.8, -1.4}, 3.8, 4, .38).fill(gleam);
    // Multiplying by `side` mirrors the brow. Its inner end is the higher one here, at -10 against
    // -7.4; for the sly eye below it is the lower one, which gives the scowl.
    if (eyes == Eyes::Sad) c.line({at + Point{side * 4.5, -7.4}, at + Point{side * -3, -10}}).stroke(lines, 1.5);
    if (eyes == Eyes::Sly) c.line({at + Point{side * 5.5, -7}, at + Point{side * -4.5, -3}}).stroke(lines, 2.6);
}

void openMouth(Canvas& c, double width, double depth) {
    c.path({-width, -1})
        .curveTo({0, 0}, {width, -1})
        .curveTo({width, depth}, {-width, depth}, {-width, -1})
        .fill(throat)
        .clip([&] {
            // The tongue is larger than the opening: for a laugh, with a depth of 8, it reaches
            // down to 6.8 + 3.75 = 10.55. The clip cuts it off, and the outline drawn afterwards
            // covers the cut.
            c.circle({0, depth * .85}, width * .75).fill(tongue);
        })
        .stroke(ink, 1.1);
}

// A positive bend smiles and a negative one frowns. For 3.6 the corners rise to -.9 while the
// middle is pulled down.
void mouthLine(Canvas& c, double width, double bend) {
    c.path({-width, -bend / 4}).curveTo({0, bend}, {width, -bend / 4}).stroke(ink, 1.5);
}

}  // namespace

void drawEyes(Canvas& c, Eyes eyes, double spread, Color iris, Color lines) {
    for (const double side : {-1, 1}) drawEye(c, eyes, {side * spread, 0}, side, iris, lines);
}

void drawMouth(Canvas& c, Mouth mouth, Point at) {
    c.at(at, 1, [&] {
        switch (mouth) {
        case Mouth::Smile: mouthLine(c, 4, 3.6); break;
        case Mouth::Flat: mouthLine(c, 2.6, .4); break;
        case Mouth::Frown: mouthLine(c, 3.2, -2.6); break;
        case Mouth::Laugh: openMouth(c, 5, 8); break;
        case Mouth::Oh: c.ellipse({0, 1.6}, 2.8, 3.5).vertical(throat, tongue).stroke(ink, 1.1); break;
        case Mouth::Full: c.curve({{-4, 0}, {-2, 1.6}, {0, 0}, {2, 1.6}, {4, 0}}).stroke(ink, 1.4); break;
        case Mouth::Tongue:
            // Drawn before the line of the mouth, so that the lip runs across the top of the
            // tongue.
            c.ellipse({1, 3}, 2.6, 3.4).paint(tongue);
            mouthLine(c, 4.5, 2);
            break;
        case Mouth::Teeth:
            c.path({-7, -1}).lineTo({7, -2}).curveTo({5, 7}, {-5, 7}, {-7, -1}).fill(gleam).stroke(ink, 1.2);
            for (const double x : {-2.3, 2.3}) c.line({{x, -1.4}, {x, 4}}).stroke(ink, .8);
            break;
        }
    });
}

void drawCheeks(Canvas& c, double spread, double y, double strength) {
    // Mirrored at x = 0, so the caller's origin must lie in the middle of the face.
    bothSides(c, [&] { c.ellipse({spread, y}, 4.8, 3.2).fill(blush.faded(strength)); });
}

void drawEyesOn(Canvas& c, Color coat, Eyes eyes, double spread, std::optional<Color> iris) {
    drawCheeks(c, spread + 6, 7.5);
    // Dark eyes would vanish on a dark coat, so a larger patch goes beneath them, in the iris
    // colour if one is given. Happy and shut eyes are mere lines and only need the pale line
    // colour.
    if (isDark(coat) && eyes != Eyes::Happy && eyes != Eyes::Shut)
        bothSides(c, [&] { c.ellipse({spread, 0}, 5.4, 6.3).fill(iris.value_or(color::cream)); });
    drawEyes(c, eyes, spread, iris.value_or(hazel), isDark(coat) ? color::cream : ink);
}

void drawFaceOn(Canvas& c, Color coat, Mood mood) {
    // With a spread of 11 the cheeks sit at 17 and reach out to 21.8, inside the half width of 30
    // of a head 60 wide.
    drawEyesOn(c, coat, mood.eyes, 11);
    drawMouth(c, mood.mouth, {0, 8});
}

void drawFace(Canvas& c, Point at, double scale, Mood mood) {
    // White isn't dark, so this face has dark lines and no patches.
    c.at(at, scale, [&] { drawFaceOn(c, color::white, mood); });
}

}  // namespace art
