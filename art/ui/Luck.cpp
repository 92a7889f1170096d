/*
 * Paints the moving and the still parts of three games, one function a picture. Each painter takes
 * a Face and reads its size, frame, progress, colour, words or icons from it; none keeps anything
 * between calls, so an animation is the same painter called with another frame or progress.
 * Panels, ribbons and lettering come from the shared pieces, and luckLooks() hands the painters
 * out under their names.
 */
#include "ui/Pieces.h"
#include "ui/Symbols.h"

// Games of chance: the lottery drum, the lucky wheel and the New Year fortune.
namespace art::ui {
namespace {

// Eight triangles share the axle, and the index modulo 8 joins the last corner to the first. An
// even number of sides is needed for red and cream to alternate all the way round.
void drum(Canvas& c, Point axle, double turn) {
    Points corners;
    for (int i = 0; i < 8; ++i) corners.push_back(axle + polar(116, turn + i * pi / 4));
    for (int i = 0; i < 8; ++i)
        c.polygon({axle, corners[i], corners[(i + 1) % 8]}).paint(i % 2 ? color::cream : color::red);
    c.polygon(corners).tube(color::wood, 14);
    for (const Point corner : corners) c.circle(corner, 6).ball(color::gold);
    // Triangle i has its middle at i + .5 eighths, so even i with + 1.5 puts the stars on
    // triangles 1, 3, 5 and 7, the cream ones.
    for (int i = 0; i < 8; i += 2) c.star(axle + polar(74, turn + (i + 1.5) * pi / 4), 13).paint(color::yellow);
}

// Two turns of the crank. The ball leaves it above the tray.
void lotteryDrum(const Face& f) {
    Canvas& c = f.c;
    const Point axle{160, 170};
    const double turn = -f.progress() * 4 * pi;
    c.rect(14, 346, 276, 34, 10).column(color::wood);
    c.rect(20, 326, 100, 26, 9).column(color::teal);
    // An eighth of pi more than the crank makes the drum start with a flat side up instead of a
    // corner. The legs and the crank follow it, to lie in front.
    c.outlined([&] { drum(c, axle, turn + pi / 8); });
    c.outlined([&] {
        c.line({{132, 346}, axle, {236, 346}}).tube(color::wood.lighter(.2), 22);
        c.circle(axle, 22).ball(color::gold);
        const Point grip = axle + polar(62, turn);
        c.line({axle, grip}).tube(color::silver, 13);
        c.circle(grip, 16).ball(color::teal);
    });
}

void ball(const Face& f) {
    // The shine sits up and to the left in proportion to the radius: a face 60 wide gives radius
    // 26 and moves it by about 9 and 12. The symbol is drawn last, over it.
    const double radius = f.w() / 2 - 4;
    f.c.circle(f.middle(), radius).ball(f.color);
    f.c.ellipse(f.middle() - Point{radius * .36, radius * .46}, radius * .24, radius * .16).fill(shine.faded(.85));
    symbol(f, f.icon(), f.middle(), radius);
}

void completeBonus(const Face& f) {
    // The panel starts 12 lower so that the ribbon, which runs from 3 to 37, straddles its upper
    // rim.
    panel(f, f.body().cut(0, 12, 0, 0), color::gold, 0, card, 4);
    ribbon(f, Rect::around({f.w() / 2, 20}, 200, 34), f.color, f.words);
}

void marqueeLights(const Face& f) {
    f.c.setOutline(0);
    // Neighbours differ by one index, so one is lit and the next dark, and a step of one frame
    // swaps them all.
    const auto bulb = [&](Point at, int index) {
        const bool lit = (index + f.frame()) % 2;
        f.c.circle(at, 5.5).paint(lit ? color::lamp.lighter(.5) : color::orange);
        if (lit) f.c.glow(at, 11, color::lamp, .9);
    };
    // Both sides use the same index, so left and right blink together. Number and spacing are
    // fixed: the columns end at 84 + 11 * 40 = 524, and only the right column and the bottom row
    // follow the face's size.
    for (int i = 0; i < 12; ++i)
        for (const double x : {11.5, f.w() - 11.5}) bulb({x, 84 + i * 40}, i);
    for (int i = 0; i < 13; ++i) bulb({40 + i * 40, f.h() - 9}, i);
}

void wheelRim(const Face& f) {
    const double radius = f.w() / 2 - 3;
    f.c.circle(f.middle(), radius).ball(color::red);
    for (int i = 0; i < 24; ++i) f.c.circle(f.middle() + polar(radius - 8, i * pi / 12), 4).fill(color::lamp);
    f.c.polygon({f.whole().at(.5, 0) + Point{-19, 4}, f.whole().at(.5, 0) + Point{19, 4}, {f.w() / 2, 27}})
        .fill(color::yellow)
        .stroke(color::outline, 2.5);
}

// The prizes run against the clock from the top; the game writes their amounts nearer to the hub.
void wheelDisc(const Face& f) {
    const double radius = f.h() / 2 - 8;
    for (int slot = 0; slot < 8; ++slot) {
        // Slot 0 is turned by -22.5 degrees and slot 7 by -337.5, so the line between them stands
        // at the top.
        const double turn = -(slot + .5) * pi / 4;
        // Slots 6 and 7 have dyes of their own; only 0 to 5 are looked up among the pastels.
        const Color dye = slot == 7   ? color::gold.lighter(.2)
                          : slot == 6 ? color::cream
                                      : color::pastels[slot].lighter(.25);
        // Each wedge is drawn upright, 45 degrees wide about the top, and then turned with its
        // symbol, whose foot therefore points to the hub.
        f.c.rotated(f.middle(), turn, [&] {
            f.c.path(f.middle())
                .arc(f.middle(), radius, radius, -pi * .625, -pi * .375)
                .close()
                .fill(dye)
                .stroke(color::white, 3);
            symbol(f, f.icon(slot), f.middle() - Point{0, 141}, 48);
        });
    }
}

void besideWheel(const Face& f) {
    f.c.setOutline(0);
    // Half of 130 is 65, so the symbol ends 3 above the lower edge.
    symbol(f, f.icon(), {78, f.h() - 68}, 130);
}

// Drawn around the origin, so the caller has to move it into place. The stick comes first and
// reaches 10 into the box, where the gold band hides its end: 26 out means from -126 to -90.
void fortuneBox(const Face& f, double stickOut) {
    Canvas& c = f.c;
    if (stickOut > 0) c.rect(-6, -100 - stickOut, 12, stickOut + 10, 4).paint(color::straw);
    c.rect(-52, -100, 104, 200, 10).column(color::red);
    for (const int x : {-26, 26}) c.line({{x, -98}, {x, 98}}).stroke(color::red.darker(.4), 2);
    for (const int y : {-100, 82}) c.rect(-54, y, 108, 18, 5).column(color::gold);
    c.rect(-23, -56, 46, 112, 5).paint(color::cream);
    write(f, f.words, Rect::around({}, 40, 100), 38, color::wine);
}

// The game turns the first frame itself; the others show it tipped, with the stick sliding out.
void fortuneCylinder(const Face& f) {
    if (f.frame() == 1) return f.c.at(f.middle(), 1.15, [&] { fortuneBox(f, 0); });
    // At .88 of a half turn the opening points down. The shift by 18 is turned as well, so it
    // lifts the box and leaves room for the stick below.
    f.c.rotated(f.middle(), pi * .88, [&] {
        f.c.at(f.middle() + Point{0, 18}, .8, [&] { fortuneBox(f, f.frame() == 2 ? 26 : 66); });
    });
}

void fortuneStick(const Face& f) {
    f.shape(f.body(), 6).column(color::straw);
    // Cutting the height less 50 off the bottom keeps the red end the same length on a stick of
    // any size.
    f.shape(f.body().cut(0, 0, 0, f.h() - 50), 6).column(color::red);
}

void festiveWindow(const Face& f) {
    const Rect sheet = panel(f, f.body(), color::red, 0, card, 12);
    f.shape(sheet.inset(6), 8).stroke(color::gold, 2.5);
}

// The heading stands between the card's two texts.
void fortuneCard(const Face& f) {
    festiveWindow(f);
    ribbon(f, Rect::around({243, 135}, 300, 46), color::red, f.words);
}

void fortunePicture(const Face& f) {
    f.c.setOutline(0);
    const Point centre = f.middle() + Point{20, 0};
    f.c.puff(centre, 172, 172, 16).fill(f.color.lighter(.55)).stroke(color::gold, 4);
    rays(f.c, centre, 160, 12, shine);
    symbol(f, f.icon(), centre, 190);
    // Steps of 2.1 radians are about a third of a turn, which spreads the three small icons
    // evenly.
    for (int i = 0; i < 3; ++i) symbol(f, f.icon(1), centre + polar(128, .7 + i * 2.1), 62);
}

void fortuneName(const Face& f) {
    panel(f, f.body(), color::gold, 0, color::cream, 4);
    write(f, f.words, f.body().inset(8), 50, color::red);
}

void verse(const Face& f) {
    f.c.setOutline(0);
    // Line breaks count towards the size: four lines at 25 need 112.5 of height, and in a lower
    // box write() makes them smaller.
    write(f, f.words, f.whole().inset(4), 25);
}

}  // namespace

Looks luckLooks() {
    return {{"lotteryDrum", lotteryDrum},     {"ball", ball},
            {"completeBonus", completeBonus}, {"marqueeLights", marqueeLights},
            {"wheelRim", wheelRim},           {"wheelDisc", wheelDisc},
            {"besideWheel", besideWheel},     {"fortuneCylinder", fortuneCylinder},
            {"fortuneStick", fortuneStick},   {"festiveWindow", festiveWindow},
            {"fortuneCard", fortuneCard},     {"fortunePicture", fortunePicture},
            {"fortuneName", fortuneName},     {"verse", verse}};
}

}  // namespace art::ui
