/*
 * Builds the shared pieces out of canvas shapes laid one over another, from back to front, so the
 * order of the calls inside a function decides what is seen. panel() and key() answer the area
 * that is left for content, and the caller draws into that. The three kinds of lettering take
 * their size from one common rule, which fits the words to a box. Nothing is remembered between
 * calls.
 */
#include "ui/Pieces.h"

#include "core/Strings.h"

namespace art::ui {
namespace {

// A line takes 1.15 of the letter size, less .1 for the last. Two lines in a box 60 high get at
// most 60 / 2.2, about 27, even if 32 was asked for. The width is only passed on as a limit.
TextStyle fitted(const Face& f, const std::string& words, Rect box, double size) {
    const double lines = split(words, "\n").size();
    return {.size = std::min(size, box.h / (lines * 1.15 - .1)), .maxWidth = box.w, .language = f.language};
}

}  // namespace

Rect panel(const Face& f, Rect r, Color rim, double header, Color inside, double rimWidth) {
    const double radius = std::min(r.w < 300 ? 16. : 22., r.h / 2);
    f.shape(r, radius).gradient(r.at(0, 0), r.at(0, 1), {{0, rim.lighter(.2)}, {.2, rim}, {1, rim.darker(.18)}});
    f.shape(r.inset(1.2), radius - 1).stroke(shine.faded(.4), 1.5);
    // The header counts from the panel's edge and replaces the upper rim, it is not added to it;
    // one narrower than the rim changes nothing.
    const Rect sheet = r.cut(rimWidth, std::max(rimWidth, header), rimWidth, rimWidth);
    // Taking the rim off the radius keeps the inner corners parallel to the outer ones: 22 with a
    // rim of 12 leaves 10.
    f.shape(sheet, std::max(4., radius - rimWidth)).vertical(inside.lighter(.55), inside).stroke(rim.darker(.55), 1.5);
    return sheet;
}

void well(const Face& f, Rect r, Color color, double radius) {
    radius = std::min(radius, r.h / 2);
    // The lighter shape has the same size but lies 2.5 lower, which leaves a dark edge at the top
    // as a shadow. The clip stops it from showing below.
    f.shape(r, radius).fill(color.darker(.2)).clip([&] { f.shape(r.cut(0, 2.5, 0, -2.5), radius).fill(color); });
}

void awning(const Face& f, Rect r, Color color) {
    // The lowest bit makes the number odd, so both outer stripes have the given colour, and at
    // least one. A width of 360 gives 8, then 9 stripes of 40.
    const int stripes = int(r.w / 44) | 1;
    const double width = r.w / stripes, hem = r.bottom() - 13;
    // One closed outline: along the top to the right, then back to the left in scallops. The drop
    // lowers only the hem, so the cloth with 5 shows as a shadow under the one with 0.
    const auto cloth = [&](double drop) {
        Shape shape = f.c.arc({r.x + 20, r.y + 20}, 20, 20, pi, 1.5 * pi);
        shape.arc({r.right() - 20, r.y + 20}, 20, 20, -pi / 2, 0);
        for (int i = stripes - 1; i >= 0; --i) shape.arc({r.x + (i + .5) * width, hem + drop}, width / 2, 13, 0, pi);
        return shape.close();
    };
    cloth(5).fill(color::brown.faded(.2));
    const auto weave = [&] {
        for (int i = 0; i < stripes; ++i) {
            const Color dye = i % 2 ? color::white : color;
            // One unit too wide, so that no gap shows between stripes; the next stripe or the clip
            // takes it away.
            f.c.rect(r.x + i * width, r.y, width + 1, r.h).vertical(dye.lighter(.25), dye);
        }
        f.c.rect(r.x, hem - 5, r.w, 20).fill(color.darker(.6).faded(.16));
    };
    cloth(0).clip(weave).stroke(color::outline, 2);
}

void ribbon(const Face& f, Rect r, Color color, const std::string& words) {
    const double tail = r.h * .55, drop = r.h * .16;
    const Rect band = r.cut(tail, 0, tail, drop);
    const auto end = [&] {
        // The tail reaches half its width behind the band, which is painted later and covers the
        // joint. At height 50 the band is 42 high and the tails run from 11.2 to 50.
        const double top = r.y + drop * 1.4, inner = band.x + tail * .5;
        f.c.polygon({{r.x, top},
                     {inner, top},
                     {inner, r.bottom()},
                     {r.x, r.bottom()},
                     {r.x + tail * .45, (top + r.bottom()) / 2}})
            .fill(color.darker(.3))
            .stroke(color::outline, 1.6);
    };
    end();
    f.c.mirrored(r.centre().x, end);
    f.shape(band, 7).vertical(color.lighter(.3), color).stroke(color::outline, 1.8);
    f.shape(band.inset(2.5), 5).stroke(shine.faded(.4), 1.2);
    label(f, words, band.cut(10, 2, 10, 2), band.h * .68, color);
}

Rect key(const Face& f, Rect r, Color color, bool pressed, double radius) {
    // Sinking moves the top without changing its height. At height 60 the lip is 5.4; pressed,
    // 3.78 goes off above and 1.62 stays below, so a label on the answered top only moves down.
    const double lip = std::clamp(r.h * .09, 2., 7.), sunk = pressed ? lip * .7 : 0;
    const Rect top = r.cut(0, sunk, 0, lip - sunk);
    // The default of 999 ends up here as half the shorter side, which gives fully round ends.
    radius = std::min({radius, top.w / 2, top.h / 2});
    if (pressed) color = color.darker(.16);
    f.shape(r.cut(0, sunk, 0, 0), radius).fill(color.darker(.35).mixed(color::timber, .22));
    const auto gloss = [&] {
        const double side = top.w < top.h * 1.3 ? radius * .42 + 2 : radius * .3 + 2;
        const Rect spot = top.cut(side, 3, side, top.h * .54);
        f.shape(spot, std::min(radius * .85, spot.h / 2)).vertical(shine.faded(pressed ? .2 : .5), shine.faded(.06));
    };
    f.shape(top, radius).vertical(color.lighter(.25), color.darker(.06)).clip(gloss);
    f.shape(top.inset(1), radius - 1).stroke(color.lighter(.5).faded(.7), 1.4);
    return top;
}

void bubble(const Face& f, Rect r, Point tip, Color color) {
    const double radius = std::min(34., r.h * .4), half = std::min(18., r.h * .2);
    // The tail grows from the point nearest to the tip inside the rounded corners. The tip must
    // lie outside that inner area, or the length divided by below is zero; the bubble must also be
    // at least two radii wide.
    const Point root{std::clamp(tip.x, r.x + radius, r.right() - radius),
                     std::clamp(tip.y, r.y + radius, r.bottom() - radius)};
    const Point along = tip - root, across = Point{-along.y, along.x} * (half * 1.6 / along.length());
    f.c.polygon({root + across, tip, root - across}).fill(color);
    f.shape(r, radius).fill(color);
}

void sparkle(Canvas& c, Point centre, double radius, Color color) { c.sparkle(centre, radius).fill(color); }

void cloud(Canvas& c, Point centre, double width, Color color) {
    c.cloud(centre, width).vertical(color, color.mixed(color::sky, .22));
}

void rays(Canvas& c, Point centre, double radius, int count, Color color, double turn) {
    Shape shape = c.path(centre);
    for (int i = 0; i < count; ++i) {
        // A wedge fills half of its step: with 12 rays, 15 degrees of light and 15 of gap. Going
        // back to the centre each time keeps them apart.
        const double angle = turn + 2 * pi * i / count;
        shape.arc(centre, radius, radius, angle, angle + pi / count).lineTo(centre);
    }
    shape.radial(centre, radius, {{0, color}, {.5, color.faded(.7)}, {1, color.faded(0)}});
}

void write(const Face& f, const std::string& words, Rect box, double size, Color color, double align) {
    TextStyle style = fitted(f, words, box, size);
    style.color = color;
    style.align = align;
    // The same align picks the point in the box and the side of the text that is set there, so 0
    // starts at the left edge.
    f.c.text(words, box.at(align, .5), style);
}

void label(const Face& f, const std::string& words, Rect box, double size, Color ground) {
    TextStyle style = fitted(f, words, box, size);
    style.color = color::white;
    // The border follows the fitted size, not the one asked for, so that small letters do not fill
    // up.
    style.border = std::clamp(style.size * .11, 1.8, 4.);
    style.borderColor = ground.darker(1).mixed(color::outline, .6);
    f.c.text(words, box.centre(), style);
}

void headline(const Face& f, const std::string& words, Rect box, double size, Color color) {
    // The box shrinks first to make room for the outlines. At size 80 in a box 100 high the rim is
    // 6, the white stroke 12 and the dark one 16.5; the lower copy gives the letters thickness.
    const double rim = std::min(size, box.h) * .075;
    const TextStyle style = fitted(f, words, box.cut(rim * 2, rim, rim * 2, rim), size);
    f.c.letters(words, box.centre() + Point{0, rim * .3}, style).stroke(color::outline, rim * 2 + 4.5);
    f.c.letters(words, box.centre() - Point{0, rim * .3}, style)
        .stroke(color::outline, rim * 2 + 4.5)
        .stroke(color::white, rim * 2)
        .vertical(color.lighter(.1), color.mixed(color * color, .7));
}

}  // namespace art::ui
