/*
 * Paints whole scenes, and smaller pieces such as a photo's edge and the app icon, with one
 * function for each look, and hands them out by name through backdropLooks. Parts are laid from
 * back to front, so a later call covers an earlier one: sky, hills and ground first, then houses
 * or props. town paints in fixed units and scales the result to its frame, while closedStreet uses
 * the same units unscaled. Scattered details draw their places from a Random seeded with a fixed
 * word.
 */
#include "kit/Random.h"
#include "ui/Pieces.h"
#include "ui/Scenery.h"
#include "ui/Symbols.h"

// Whole screens out of doors.
namespace art::ui {
namespace {

// The unit of both street scenes: positions, radii and widths below are chosen for it, so changing
// it alone would pull the sky and hills away from the houses and props.
constexpr double sceneWidth = 1136;

struct Prop {
    const char* name;
    Point foot;
    double scale;
};

// From back to front. The sky above the middle stays free for the game's name.
// clang-format off
constexpr Prop townProps[] = {
    {"nature:tallPoplarTree", {40, 430}, .3}, {"nature:roundLeafTree", {215, 440}, .27},
    {"nature:weepingCherryTree", {925, 440}, .3}, {"nature:tallPoplarTree", {1105, 425}, .3},
    {"shop:bookstore", {120, 492}, .42}, {"shop:iceCreamShop", {1020, 492}, .42},
    {"nature:broadOakTree", {395, 470}, .25}, {"nature:roundLeafTree", {745, 470}, .25},
    {"shop:vegetableShop", {300, 535}, .45}, {"shop:bakery", {840, 535}, .45}, {"shop:ramenShop", {568, 540}, .5},
    {"nature:weepingCherryTree", {45, 610}, .42}, {"nature:redMapleTree", {1095, 612}, .42},
    {"property:ironStreetLight", {440, 548}, .28}, {"property:redMailbox", {695, 548}, .24},
    {"front_001_01.png", {235, 592}, .55}, {"front_004_01.png", {415, 604}, .55},
    {"front_002_01.png", {500, 592}, .55}, {"front_017_01.png", {640, 606}, .55},
    {"front_007_01.png", {735, 596}, .55}, {"front_010_01.png", {915, 596}, .55},
};
// clang-format on

void meadowFlowers(const Face& f, Rect r, int count) {
    Random random("meadow");
    for (int i = 0; i < count; ++i) {
        // The offset counts from the centre, hence half the width and height.
        const Point at = r.centre() + random.inBox(r.w / 2, r.h / 2);
        f.c.puff(at, 5.5, 4.5, 5, i).fill(i % 3 ? color::white : color::pink);
        f.c.circle(at, 1.7).fill(color::gold);
    }
}

void townScene(const Face& f) {
    Canvas& c = f.c;
    sky(f, {0, 0, sceneWidth, 460}, 0x6EC3F0, 0xFFF6DC);
    // Each band is 13 wide and 13 smaller in radius than the last, so they touch without gaps.
    // Their feet at y 520 vanish under the meadow painted later, whose ellipse reaches up to about
    // 470 there.
    for (int i = 0; i < 6; ++i)
        c.arc({568, 520}, 470 - i * 13, 450 - i * 13, pi, 2 * pi).stroke(color::rainbow[i].lighter(.4).faded(.75), 13);
    // The first entry spells out its pair because the bare braces after it have no type of their
    // own.
    for (const auto& [at, width] :
         {std::pair{Point{150, 330}, 230}, {{990, 325}, 250}, {{130, 100}, 170}, {{1010, 70}, 130}, {{350, 42}, 90}})
        cloud(c, at, width);
    hills(f, {0, 335, sceneWidth, 305}, 0xA5DBC4, 1);
    hills(f, {0, 385, sceneWidth, 255}, 0xA9DC86, 2);
    c.ellipse({568, 700}, 900, 270).vertical(color::grass.lighter(.2), color::grass.darker(.25));
    // Runs 40 units past both sides, so the ends of the stroke stay out of sight.
    const auto street = [&] { return c.curve({{-40, 520}, {280, 572}, {568, 584}, {856, 572}, {1176, 520}}); };
    // The wider stroke goes first and leaves a border of 3 on either side of the sand.
    street().stroke(color::earth, 62).stroke(color::sand, 56);
    meadowFlowers(f, {0, 620, sceneWidth, 18}, 46);
    for (const Prop& prop : townProps) stand(f, prop.name, prop.foot, prop.scale);
    symbol(f, "🎈", {1040, 190}, 54);
    symbol(f, "🕊", {90, 215}, 44);
}

void town(const Face& f) {
    f.c.setOutline(0);
    // Only the scene is scaled. The headline comes after it, in the frame's own measure, and so
    // lies on top.
    f.c.at({}, f.w() / sceneWidth, [&] { townScene(f); });
    headline(f, f.words, Rect::around(f.whole().at(.5, .33), f.w() * .7, f.h() * .24), f.h() * .19, color::orange);
}

// r is the wall alone: the roof rises a fifth of its height above it and juts out at both sides.
void closedShop(const Face& f, Rect r, Color wall, Color roof, const std::string& trade) {
    Canvas& c = f.c;
    f.shape(r).vertical(wall, wall.darker(.15)).edge(2);
    c.polygon({r.at(-.04, 0), r.at(.1, -.2), r.at(.9, -.2), r.at(1.04, 0)}).vertical(roof.lighter(.2), roof).edge(2);
    for (const double across : {.24, .76}) windowPane(f, Rect::around(r.at(across, .18), 44, 56), 0xB4C6D4);
    const Rect shutter{r.x + 20, r.y + r.h * .52, r.w - 40, r.h * .48};
    f.shape(shutter).vertical(color::silver.darker(.25), color::silver).edge(2);
    for (double y = shutter.y + 12; y < shutter.bottom(); y += 12)
        c.line({{shutter.x, y}, {shutter.right(), y}}).stroke(color::grey, 1.5);
    // The tilt follows the shop's place in the street: about -.10 at x -14 and .09 at x 930, so no
    // two boards hang alike.
    c.rotated(shutter.centre(), r.x * .0002 - .1,
              [&] { f.shape(Rect::around(shutter.centre(), 110, 16), 2).paint(color::wood.mixed(color::grey, .3)); });
    // Painted after the shutter to hide its upper edge: on a wall 301 high the awning ends at 168
    // and the shutter begins at 157.
    awning(f, {r.x + 6, r.y + r.h * .4, r.w - 12, 48}, roof);
    c.circle(r.at(.5, .2), 27).paint(color::cream);
    c.emoji(trade, r.at(.5, .2), 36, {.material = color::beige});
}

// The street as the family finds it: every shutter is down.
void closedStreet(const Face& f) {
    f.c.setOutline(0);
    sky(f, {0, 0, sceneWidth, 480}, 0xA3CDE6, 0xFDEBD0);
    cloud(f.c, {220, 60}, 170);
    cloud(f.c, {840, 50}, 130);
    hills(f, {0, 230, sceneWidth, 300}, 0xB5D3BC, 3);
    f.c.rect(0, 470, sceneWidth, 170).vertical(0xDCCDB4, 0xCDBA9C);
    f.c.rect(-4, 462, sceneWidth + 8, 44).vertical(0xEDE3D0, 0xD9CDB8).edge(2);
    constexpr Color roofs[] = {color::red, color::teal, color::orange, color::blue, color::green};
    // One shop for each icon, so a picture may have at most five, the length of roofs.
    for (size_t i = 0; i < f.icons.size(); ++i) {
        // Uneven tops from a remainder: 175, 212, 199, 186 and 223. The height passed below makes
        // up the difference, so every shop ends at 476, on the pavement.
        const double top = 175 + i * 37 % 50;
        // Steps of 236 with walls of 218 leave gaps of 18. Five shops reach from -14 to 1148, past
        // both sides of the scene.
        closedShop(f, {i * 236. - 14, top, 218, 476 - top}, color::pastels[i].mixed(color::beige, .65),
                   roofs[i].mixed(color::stone, .45), f.icon(i));
    }
    Random random("leaves");
    for (int i = 0; i < 14; ++i) {
        const Point at = Point{568, 570} + random.inBox(560, 52);
        f.c.leaf(at, at + polar(22, random.around(.8)), 11).paint(i % 2 ? color::earth : color::straw);
    }
}

void openSky(const Face& f) {
    f.c.setOutline(0);
    sky(f, f.whole(), f.color, f.color.lighter(.7));
    Random random("clouds");
    // Four columns by three rows, each cloud shifted a little from its grid point. The columns
    // start at 0 and end at 1, so the outer clouds are centred near the frame's sides.
    for (int i = 0; i < 12; ++i) cloud(f.c, f.whole().at(i % 4 / 3., (i / 4 + .5) / 3) + random.inBox(70, 90), 170);
}

// Lies over the fortune's window, so all but its edges stays clear.
void newYearCurtain(const Face& f) {
    awning(f, {-30, -20, f.w() + 60, 112}, f.color);
    for (const double across : {.075, .925}) {
        f.c.line({f.whole().at(across, .13), f.whole().at(across, .2)}).stroke(color::timber, 3);
        symbol(f, "🏮", f.whole().at(across, .26), 110);
        symbol(f, "🎍", f.whole().at(across, .85), 180);
    }
    f.c.setOutline(0);
}

// The tinted, worn edge of an old photograph.
void oldPhoto(const Face& f) {
    f.c.setOutline(0);
    const Color sepia = 0x8A5A2B;
    // Stretches a square of the frame's height to its full width, which turns the round gradient
    // into an oval. The corners lie .71 of the height from the centre, beyond the radius of .62,
    // and so get the strongest tint.
    f.c.mapped(f.middle(), {f.w() / f.h(), 0}, {0, 1}, [&] {
        f.shape(Rect::around({}, f.h(), f.h()))
            .radial({}, f.h() * .62, {{.45, sepia.faded(.16)}, {1, sepia.faded(.7)}});
    });
    f.shape(f.whole()).stroke(color::cream, 36);
    f.c.rect(0, f.h() - 86, f.w(), 86).fill(color::cream);  // the date is written here, in black
}

void logo(const Face& f) {
    symbol(f, "shop", f.whole().at(.5, .28), 54);
    headline(f, f.words, f.whole().cut(2, 48, 2, 4), 44, f.color);
    f.c.setOutline(0);
}

// One shop under the sky: it must be known at 32 pixels.
void appIcon(const Face& f) {
    // The inset of 6 leaves room for the outer half of the rim, which is 8 wide.
    f.shape(f.whole().cut(6, 6, 6, 6), 52).vertical(0x6EC3F0, 0xFFF6DC).stroke(color::timber, 8);
    symbol(f, f.icon(0), f.middle(), f.w() * .8);
}

}  // namespace

// The functions above are local to this source, so a look can be reached from elsewhere only
// through its entry here.
Looks backdropLooks() {
    return {{"town", town},         {"closedStreet", closedStreet},
            {"openSky", openSky},   {"newYearCurtain", newYearCurtain},
            {"oldPhoto", oldPhoto}, {"logo", logo},
            {"appIcon", appIcon}};
}

}  // namespace art::ui
