/*
 * Paints the counters, chips, signs and pointing hands that lie over the map. The counters and
 * area chips build on the same capsule, over whose left end a sign or chip is then laid, so the
 * order of painting matters. The shell and the hands are drawn around an origin of their own and
 * then moved, turned or mirrored into place. Several functions set the outline on the canvas, in
 * some cases as their last step.
 */
#include "ui/Pieces.h"
#include "ui/Symbols.h"

// What lies over the map. The places are those at which the game writes names and sums.
namespace art::ui {
namespace {

void capsule(const Face& f, Rect r, Color color) {
    f.pill(r).vertical(color.lighter(.35), color);
    // The inset of 3 leaves that much of the outer pill as a coloured rim.
    f.pill(r.inset(3)).vertical(paper, card).stroke(color.darker(.45), 1.2);
}

// The sign covers the capsule's left end.
void counterIn(const Face& f, Rect r, Color color, const std::string& sign, double larger = 4) {
    // The capsule starts 8 further right than its rectangle, so the sign stands out. For the money
    // in the purse the capsule begins at 14, while the sign, 41 + 10 = 51 wide around 27.5, begins
    // at 2.
    capsule(f, r.cut(8, 0, 0, 0), color);
    symbol(f, sign, r.at(0, .5) + Point{r.h / 2 + 1, -1}, r.h + larger);
}

void purse(const Face& f) {
    counterIn(f, {6, 11, 264, 41}, color::green, "money", 10);
    counterIn(f, {275, 11, 152, 41}, color::gold, "gold");
}

void counter(const Face& f) { counterIn(f, f.body().cut(0, 2, 0, 1), f.color, f.icon()); }

// The area's name stands on a coloured chip at the left, after the icon if there is one.
void chipAndCapsule(const Face& f, double chipWidth) {
    // The left end is at 20 and disappears under the chip, which must therefore be painted second.
    capsule(f, {20, f.h() - 35.5, f.w() - 23, 33}, color::wood);
    const Rect chip{2.5, 2.5, chipWidth, f.h() - 5};
    f.shape(chip, 11).vertical(f.color.lighter(.75), f.color.lighter(.35)).stroke(color::outline, 1.2);
    symbol(f, f.icon(), {22, f.h() / 2}, 26);
    f.c.setOutline(2);
}

// With an icon the chip is 37 wider, since the icon takes up the space from 9 to 35.
void areaChip(const Face& f) { chipAndCapsule(f, f.icons.empty() ? 66 : 103); }

void areaIncome(const Face& f) {
    chipAndCapsule(f, 82);
    // The coin lies just right of the chip, which ends at 84.5, and at the middle height of the
    // capsule: h - 35.5 + 33 / 2 = h - 19.
    symbol(f, "coin", {104, f.h() - 19}, 25);
}

void news(const Face& f) {
    const Rect slip = f.whole().cut(-20, 6, 2, 6);  // the rest parts it from the next one
    panel(f, slip, f.color, 0, card, 2);
    // The strip begins at the frame's edge, not at that of the slip, which lies 20 outside it.
    f.c.rect(0, slip.y + 2, 26, slip.h - 4).vertical(f.color.lighter(.2), f.color);
    f.c.circle({18, f.h() / 2}, 4).fill(color::white);
    f.c.setOutline(2);
}

void miniMission(const Face& f) {
    panel(f, f.body(), f.color.lighter(.3), 19, card, 4);
    for (const int i : {-1, 0, 1}) symbol(f, "star", {f.w() / 2 + i * 20, 12.5}, i ? 14 : 19);
}

void attention(const Face& f) {
    f.c.circle(f.middle(), f.w() / 2 - 3).fill(color::white);
    f.c.circle(f.middle(), f.w() / 2 - 5).vertical(0xFF7A66, 0xE53B3B);
    f.c.text("!", f.middle(), {.size = 24, .color = color::white});
}

void fever(const Face& f) {
    f.c.setOutline(0);
    f.pill(f.whole().inset(2)).fill(f.frame() == 1 ? f.color : color::orange).stroke(color::outline, 2);
    label(f, f.words, f.whole().cut(8, 3, 8, 3), 17, f.color);
}

void valve(Canvas& c, Point hinge, double height, Color dye) {
    Shape fan = c.path(hinge);
    for (int i = 0; i < 7; ++i) {
        const Point rim = polar(1, pi + (i + .5) * pi / 7);
        // Seven small arcs form the scalloped rim. Each spans .9 pi and is turned with its place,
        // so its middle, 1.07 pi for the first, points away from the hinge.
        fan.arc(hinge + Point{rim.x * 28, rim.y * height - 3}, 7, 7, pi * .62 + i * pi / 7, pi * 1.52 + i * pi / 7);
    }
    fan.close().ball(dye);
    // The ribs run to the notches between the lobes, hence whole steps here and half steps above,
    // and six ribs for seven lobes.
    for (int i = 1; i < 7; ++i) {
        const Point rim = polar(1, pi + i * pi / 7);
        c.line({hinge, hinge + Point{rim.x * 28, rim.y * height - 3}}).stroke(dye.darker(.35), 1.2);
    }
}

// It brings its own rock, for its place in the sea depends on the screen. The pearl lies at (30, 44).
void shell(const Face& f) {
    Canvas& c = f.c;
    const bool open = f.picture.has("harvestable");
    // Only the foam and the valve grow with the breath; the rock and the lower half keep still.
    const double breath = f.frame() == 1 ? 0 : 3;
    c.below([&] { c.ellipse({38, 84}, 35 + breath / 2, 13 + breath / 3).fill(color::white.faded(.75)); });
    c.blob({{6, 84}, {10, 64}, {30, 56}, {52, 64}, {62, 76}, {70, 86}, {54, 93}, {22, 93}}).ball(0xE9D3B8);
    c.star({53, 81}, 8).paint(color::coral);
    c.at({30, 55}, .8, [&] {
        // Open, the valve stands behind the lower half and must come first. Closed, it is painted
        // last and lies over it. At its largest its top is at 55 - 60 * .8 = 7, still inside the
        // frame.
        if (open) valve(c, {0, -9}, 38 + breath, f.color.darker(.08));
        c.ellipse({0, 0}, 33, 14).ball(f.color.darker(.2));
        if (open) c.ellipse({0, -4}, 28, 9).paint(0xFFE9EE);
        if (!open) valve(c, {0, 5}, 24 + breath, f.color);
    });
    c.setOutline(1.6);
}

void pearl(const Face& f) {
    f.c.setOutline(0);
    symbol(f, "pearl", f.middle(), 25);
    sparkle(f.c, f.frame() == 1 ? Point{22, 8} : Point{8, 21}, 7);
}

// With its fingertip at the origin, pointing up.
void hand(Canvas& c) {
    c.rect(-8, 50, 32, 12, 4).paint(color::coral);
    // From the outermost finger inwards, so that each overlaps the one beyond it. The palm then
    // covers their lower ends.
    for (int i = 2; i >= 0; --i) c.rect(5 + i * 7.5, 20 + i * 2.5, 10, 22, 5).paint(color::white);
    c.rect(-8, 30, 37, 22, 11).fill(color::white);
    c.line({{-17, 31}, {-5, 44}}).stroke(color::white, 11);
    c.rect(-6, 0, 12, 42, 6).fill(color::white);
}

void finger(const Face& f) {
    const bool down = f.picture.has("under");
    // "under" is asked first and wins over "l". Half a turn makes the hand point down.
    const double angle = down ? pi : f.picture.has("l") ? -.6 : .6;
    // The place is given before the turn: a tip 29 above the middle ends up 29 below it.
    const Point tip = f.middle() - (down ? Point{0, 29} : Point{7, 37});  // a slanted one reaches into its corner
    f.c.rotated(f.middle(), angle, [&] {
        const auto pointing = [&] { f.c.at(tip, .93, [&] { hand(f.c); }); };
        // The mirroring takes place inside the turn, so "r" changes the side of the thumb and not
        // the slant.
        f.picture.has("r") ? f.c.mirrored(f.w() / 2, pointing) : pointing();
    });
}

void pinch(const Face& f) {
    const double reach = f.picture.has("expansion") ? 46 : 20;
    const auto side = [&] {
        // The tips move along a slanting line from (80, 80): a reach of 20 gives (100, 66), one of
        // 46 gives (126, 47.8). Mirrored at x = 80, they are 40 or 92 apart.
        const Point tip{80 + reach, 80 - reach * .7};
        f.c.below([&] { f.c.circle(tip, 17).fill(color::yellow.faded(.6)).stroke(color::white, 3); });
        f.c.at(tip, 1, [&] { hand(f.c); });
    };
    side();
    f.c.mirrored(80, side);
}

}  // namespace

Looks hudLooks() {
    return {{"purse", purse},           {"counter", counter}, {"areaChip", areaChip},
            {"areaIncome", areaIncome}, {"news", news},       {"miniMission", miniMission},
            {"attention", attention},   {"fever", fever},     {"shell", shell},
            {"pearl", pearl},           {"finger", finger},   {"pinch", pinch}};
}

}  // namespace art::ui
