/*
 * Paints products and prizes on square tiles. A product lays its tile first and then passes its
 * icons to ware, which finds a small drawing by the name before the slash, dyes it and scales it
 * to the wanted size, or falls back on an emoji or symbol. The drawings share one measure, about
 * 50 to each side of the origin with y running downwards, and build a thing from back to front.
 * The tile also sets the canvas's outline for what is painted after it.
 */
#include "core/Strings.h"
#include "ui/Pieces.h"
#include "ui/Symbols.h"

// Products and prizes on their tiles. Wares that no emoji shows are drawn within 50 of the origin, in any colour.
namespace art::ui {
namespace {

// Also the first step of the foods below, which then cover its middle. Its centre lies at y = 20,
// so the food has room above it.
void plate(Canvas& c, Color dye) {
    c.ellipse({0, 20}, 50, 25).paint(color::white);
    c.ellipse({0, 19}, 39, 17).stroke(dye, 3);
}

void bowl(Canvas& c, Color broth) {
    c.rect(-18, 34, 36, 10, 3).paint(color::wine);
    // Angles from 0 to pi give the lower half, because y grows downwards. The body covers the top
    // of the foot painted before it.
    c.arc({0, -4}, 47, 43, 0, pi).close().column(color::red);
    c.arc({0, 6}, 40, 18, .25, pi - .25).stroke(color::cream, 3);
    c.ellipse({0, -4}, 47, 21).paint(color::cream);
    // It is 7 narrower than the cream ellipse on either side, which leaves the rim.
    c.ellipse({0, -2}, 40, 16).paint(broth);
}

void noodles(Canvas& c, Color broth) {
    bowl(c, broth);
    // Four nested arches, 27, 21, 15 and 9 wide from the middle, lie on the broth, so the bowl
    // must be there first.
    for (int i = 0; i < 4; ++i) c.arc({-8, 4}, 27 - i * 6, 20 - i * 4.5, pi, 2 * pi).tube(0xFBE7A0, 6);
    // The factor 1.6 spreads the chopsticks: they are 7 apart in the bowl and 11.2 apart at the
    // outer ends.
    for (const int dy : {0, 7}) c.line({{12, -18 + dy}, {48, -44 + dy * 1.6}}).tube(color::wood, 5);
}

void pot(Canvas& c, Color stew) {
    // Painted first, so that the pot leaves only the two ends beyond 42 in sight as handles.
    c.rect(-50, 2, 100, 9, 4).paint(color::black);
    c.path({-42, -6}).curveTo({-44, 40}, {-30, 40}, {0, 40}).curveTo({30, 40}, {44, 40}, {42, -6}).column(color::slate);
    // The rim lies at y = -6, where the sides end, and closes the open top of the path.
    c.ellipse({0, -6}, 43, 20).paint(color::slate.lighter(.3));
    c.ellipse({0, -4}, 36, 15).paint(stew);
}

void heap(Canvas& c, Color food) {
    plate(c, color::sky);
    // The second arc starts at (33, 20), where the first one ends, which gives a high dome with a
    // shallow round base in one shape.
    c.arc({0, 20}, 33, 42, pi, 2 * pi).arc({0, 20}, 33, 11, 0, pi).ball(food);
    // The remainders scatter the crumbs in the same way each time: i = 3 gives 51 % 44 - 22 = -15
    // and 33 % 28 - 6 = -1. The limits of -22 to 21 and -6 to 21 keep them on the dome.
    for (int i = 0; i < 9; ++i) c.ellipse({i * 17 % 44 - 22, i * 11 % 28 - 6}, 3, 2).fill(food.toned(i % 2 ? .5 : -.4));
}

void balls(Canvas& c, Color food) {
    plate(c, color::coral);
    // The upper ball comes first, so the two in front overlap its lower edge.
    for (const Point at : {Point{0, -10}, {-20, 13}, {20, 13}}) c.ellipse(at, 21, 19).ball(food);
}

void bun(Canvas& c, Color dough) {
    c.rect(-46, 18, 92, 22, 8).column(color::straw);
    c.blob({{0, -34}, {32, -14}, {38, 18}, {0, 28}, {-38, 18}, {-32, -14}}).ball(dough);
    for (const int x : {-18, 0, 18}) c.path({0, -30}).curveTo({x, -24}, {x * 1.1, -10}).stroke(dough.darker(.35), 2.5);
}

void block(Canvas& c, Color food) {
    plate(c, color::blue);
    // The three faces meet at (4, -2), and each pair shares an edge. A corner that is moved must
    // be moved in each face that has it, or a gap opens.
    c.polygon({{-30, -12}, {4, -2}, {4, 30}, {-30, 20}}).paint(food);
    c.polygon({{4, -2}, {31, -14}, {31, 17}, {4, 30}}).paint(food.darker(.2));
    c.polygon({{-30, -12}, {-2, -23}, {31, -14}, {4, -2}}).paint(food.lighter(.4));
}

void cakes(Canvas& c, Color food) {
    plate(c, color::green);
    // From the bottom to the top, each 13 higher and 4 further right, so that an upper cake covers
    // the one beneath.
    for (int i = 0; i < 3; ++i) c.ellipse({i * 4 - 4, 17 - i * 13}, 34, 15).ball(food);
}

void skewers(Canvas& c, Color food) {
    for (const int x : {-17, 17})
        c.rotated({}, .35, [&] {
            c.line({{x, -46}, {x, 46}}).tube(color::straw, 5);
            // The pieces are 23 high and 22 apart, so they touch. The stick goes first and shows
            // below the lowest piece.
            for (const int y : {14, -8, -30}) c.rectAround({x, y}, 27, 23, 10).ball(food);
        });
}

void glass(Canvas& c, Color drink) {
    // The straw precedes the glass, which hides its lower end.
    c.line({{6, -10}, {14, -42}, {28, -47}}).tube(color::coral, 7);
    c.polygon({{-28, -30}, {28, -30}, {21, 46}, {-21, 46}}).paint(color::ice.lighter(.5));
    // The drink starts 12 below the brim, and its sides follow the taper of the glass.
    c.polygon({{-24, -18}, {24, -18}, {18, 41}, {-18, 41}}).vertical(drink.lighter(.3), drink);
    c.line({{-16, -10}, {-12, 32}}).stroke(shine.faded(.6), 4);
}

void sundae(Canvas& c, Color cream) {
    c.ellipse({0, 44}, 20, 5).paint(color::ice);
    c.rect(-4, 24, 8, 20).paint(color::ice);
    for (const Point at : {Point{0, -28}, {-15, -10}, {15, -10}})
        c.circle(at, 18).ball(at.x ? cream : cream.lighter(.5));
    c.arc({0, -4}, 34, 33, 0, pi).close().column(color::ice);
}

void popsicle(Canvas& c, Color ice) {
    // The stick starts at 20 and the ice, painted over it, ends at 25, so no gap shows.
    c.rect(-5, 20, 10, 28, 5).paint(color::straw);
    c.arch(-23, -47, 46, 72).column(ice);
}

void bottle(Canvas& c, Color dye) {
    c.path({-9, -38})
        .lineTo({9, -38})
        .curveTo({9, -16}, {23, -20}, {23, 0})
        .lineTo({23, 46})
        .lineTo({-23, 46})
        .lineTo({-23, 0})
        .curveTo({-23, -20}, {-9, -16}, {-9, -38})
        .column(dye);
    // The cap reaches down to -37 and so overlaps the neck, which starts at -38.
    c.rect(-11, -48, 22, 11, 3).paint(color::gold);
    c.rect(-23, 4, 46, 30).paint(color::cream);
}

void jar(Canvas& c, Color filling) {
    c.rect(-33, -26, 66, 70, 15).column(filling);
    c.rect(-29, -40, 58, 17, 5).column(color::gold);
    c.rect(-22, -4, 44, 32, 6).paint(color::cream);
}

void folded(Canvas& c, Color cloth) {
    // From the bottom up, each cloth 24 higher but 25 thick, so they touch. A width less by 4 and
    // a shift of 2 keep the pile centred.
    for (int i = 0; i < 3; ++i) {
        c.rect(-44 + i * 2, 16 - i * 24, 88 - i * 4, 25, 12).ball(i == 1 ? color::white : cloth);
        c.line({{-40 + i * 2, 29 - i * 24}, {14, 29 - i * 24}}).stroke(cloth.darker(.4), 2);
    }
}

void box(Canvas& c, Color lacquer) {
    c.rect(-46, -8, 92, 46, 6).column(lacquer);
    // The handle must precede the lid, which covers its lower end.
    c.rect(-16, -26, 32, 30, 7).stroke(color::slate, 6);
    c.rect(-48, -14, 96, 20, 6).paint(lacquer.lighter(.2));
    c.rect(-7, 0, 14, 14, 3).paint(color::silver);
}

void button(Canvas& c, Color dye) {
    for (const Point at : {Point{-18, -14}, {16, 14}}) {
        // Only the left button takes the dye; the other is yellow whatever the dye.
        c.circle(at, 29).ball(at.x < 0 ? dye : color::yellow);
        for (int i = 0; i < 4; ++i) c.circle(at + polar(9, pi / 4 + i * pi / 2), 3.5).fill(color::outline);
    }
}

void fan(Canvas& c, Color dye) {
    // Eight folds of .0875 pi fill the span from 1.15 to 1.85 pi, which the straw part below uses
    // too. Another number of folds needs another step: .7 divided by it.
    for (int i = 0; i < 8; ++i)
        c.path({0, 32})
            .arc({0, 32}, 56, 66, pi * (1.15 + i * .0875), pi * (1.2375 + i * .0875))
            .close()
            .paint(i % 2 ? dye : dye.lighter(.4));
    c.path({0, 32}).arc({0, 32}, 22, 26, pi * 1.15, pi * 1.85).close().paint(color::straw);
}

void electricFan(Canvas& c, Color dye) {
    c.rect(-5, 10, 10, 32).paint(color::white);
    c.ellipse({0, 42}, 26, 7).paint(color::white);
    c.circle({0, -12}, 35).paint(color::white);
    // The blades are 32 long in a disc of 35. The hub is painted last, over the point where they
    // meet.
    for (int i = 0; i < 4; ++i) c.leaf({0, -12}, Point{0, -12} + polar(32, i * pi / 2 + .4), 20).paint(dye);
    c.circle({0, -12}, 7).paint(color::white);
}

void dumbbell(Canvas& c, Color iron) {
    c.rotated({}, -.4, [&] {
        c.line({{-44, 0}, {44, 0}}).tube(color::silver, 11);
        for (const int x : {-30, 30}) c.rectAround({x, 0}, 22, 52, 8).column(iron);
    });
}

void campLantern(Canvas& c, Color tin) {
    c.arc({0, -24}, 27, 25, pi, 2 * pi).stroke(color::slate, 5);
    c.path({-21, -22}).curveTo({-19, -36}, {0, -36}).curveTo({19, -36}, {21, -22}).close().column(tin);
    c.rect(-22, -20, 44, 44, 13).vertical(0xFFF7C8, color::lamp).edge();
    c.path({0, -12}).curveTo({17, 8}, {8, 18}, {0, 18}).curveTo({-8, 18}, {-17, 8}, {0, -12}).ball(color::orange);
    c.ellipse({0, 12}, 4, 7).fill(0xFFF7C8);
    // The posts come before the base, which covers their lower ends.
    for (const int x : {-21, 21}) c.line({{x, -22}, {x, 24}}).stroke(color::slate, 4);
    c.rect(-27, 21, 54, 12, 4).paint(tin.lighter(.25));
    c.rect(-31, 31, 62, 16, 5).column(tin);
}

// Of a camera: it stands on its mount, the front glass above.
void zoomLens(Canvas& c, Color barrel) {
    // The lens is built upright and then tilted as a whole, so the numbers inside are those of a
    // standing lens. Each part overlaps the one below it by 2 to 4.
    c.rotated({}, .5, [&] {
        c.rect(-20, 34, 40, 12, 4).column(color::silver);
        c.rect(-27, 10, 54, 28, 5).column(barrel);
        c.rect(-24, 2, 48, 11).column(color::silver);
        for (int x = -16; x <= 16; x += 8) c.line({{x, 4}, {x, 11}}).stroke(color::red, 2.5);
        c.rect(-32, -32, 64, 36, 5).column(barrel);
        // These points are pairs, not places: x is the height of a ring and y half its length.
        // {-28, 31} gives a line from (-31, -28) to (31, -28).
        for (const Point ring : {Point{-28, 31}, {-24, 31}, {16, 26}, {22, 26}, {28, 26}})
            c.line({{-ring.y, ring.x}, {ring.y, ring.x}}).stroke(barrel.lighter(.4), 1.5);
        c.ellipse({0, -32}, 33, 15).paint(barrel.lighter(.15));
        c.ellipse({0, -31}, 25, 10.5)
            .radial({-7, -34}, 26, {{0, color::ice}, {.45, color::blue}, {1, color::navy}})
            .edge();
        c.ellipse({9, -29}, 8, 3.5).fill(color::purple.lighter(.3));
    });
}

void baseballGlove(Canvas& c, Color leather) {
    const Color web = leather.darker(.3);
    for (const auto& [tip, width] :
         {std::pair<Point, double>{{-36, -16}, 17}, {{-19, -34}, 18}, {{1, -39}, 18}, {{20, -32}, 17}})
        c.line({{tip.x * .35 - 4, 14}, tip}).tube(leather, width);
    c.line({{10, 26}, {39, -2}}).tube(leather, 18);
    c.blob({{-32, 2}, {0, -10}, {26, 6}, {24, 34}, {0, 46}, {-24, 36}}).ball(leather);
    c.line({{24, -20}, {38, -8}}).stroke(web, 4);
    c.circle({4, 8}, 20).ball(color::white);
    for (const int side : {-1, 1})
        c.arc({4. + side * 24, 8}, 14, 18, side < 0 ? -.9 : pi - .9, side < 0 ? .9 : pi + .9).stroke(color::red, 2.5);
}

// Clamped to a handlebar, with the lever for the thumb.
void bicycleBell(Canvas& c, Color metal) {
    c.line({{-46, 30}, {46, 30}}).tube(color::silver, 12);
    c.line({{-44, 30}, {-24, 30}}).tube(color::black, 17);
    c.rect(-10, 10, 20, 29, 5).paint(color::slate);
    c.line({{20, 6}, {41, -8}}).tube(color::slate, 8);
    c.circle({42, -9}, 8).ball(color::red);
    c.arc({0, 8}, 31, 40, pi, 2 * pi).close().ball(metal);
    // The band covers the flat lower edge of the dome, so it has to follow it.
    c.rect(-34, 5, 68, 10, 5).column(metal.lighter(.2));
    c.circle({0, -33}, 5).paint(metal.lighter(.3));
    c.arc({0, 8}, 22, 30, 1.1 * pi, 1.4 * pi).stroke(shine, 5);
}

// clang-format off
constexpr std::pair<std::string_view, void (*)(Canvas&, Color)> wares[] = {
    {"plate", plate}, {"bowl", bowl}, {"noodles", noodles}, {"pot", pot}, {"heap", heap}, {"balls", balls},
    {"bun", bun}, {"block", block}, {"cakes", cakes}, {"skewers", skewers}, {"glass", glass}, {"sundae", sundae},
    {"popsicle", popsicle}, {"bottle", bottle}, {"jar", jar}, {"folded", folded}, {"box", box}, {"button", button},
    {"fan", fan}, {"electricFan", electricFan}, {"dumbbell", dumbbell},
    {"campLantern", campLantern}, {"zoomLens", zoomLens}, {"baseballGlove", baseballGlove}, {"bicycleBell", bicycleBell},
};
// clang-format on

// A symbol; or, before a slash and a colour, a ware or an emoji in that colour.
void ware(const Face& f, const std::string& name, Point centre, double size) {
    const std::vector<std::string> parts = split(name, "/");
    if (parts.size() < 2) return symbol(f, name, centre, size);
    // The colour is read before the name is looked up, so a wrong colour word throws for wares and
    // emoji alike.
    const Color dye = paintNamed(parts[1]);
    const auto found = std::ranges::find(wares, parts[0], [](const auto& entry) { return entry.first; });
    // A name that is not in the table counts as an emoji. It is taken 4 smaller, nearly twice the
    // outline of 2.2.
    if (found == std::end(wares)) return f.c.emoji(parts[0], centre, size - 4, {.outline = 2.2, .material = dye});
    // The drawings are 100 across, so a size of 84 scales them by .84. The grouping gives the
    // parts one common outline.
    f.c.outlined([&] { f.c.at(centre, size / 100, [&] { found->second(f.c, dye); }); }, 2.2);
}

Rect tile(const Face& f) {
    const Rect sheet = panel(f, f.body(), f.color.lighter(.3), 0, f.color.lighter(.8), 3.5);
    f.c.circle(sheet.centre(), sheet.w * .44).fill(shine.faded(.55));
    // Set after the panel, so it concerns only what the caller paints on the tile.
    f.c.setOutline(2);
    return sheet;
}

// A second icon tells the flavour, or lies on the first if that is a vessel.
void product(const Face& f) {
    // This call also paints the tile, so it must come before both icons.
    const Point centre = tile(f).centre();
    ware(f, f.icon(), centre, 84);
    // Only the part before the slash counts, so a vessel is known in any colour. "noodles" is not
    // among them, though it draws a bowl: its second icon goes to the corner.
    const std::string vessel = split(f.icon(), "/").front();
    if (vessel == "plate") return ware(f, f.icon(1), centre, 62);
    // Raised by 16, the food reaches from 40 above the centre to 8 below it, so that its foot
    // stands in the broth.
    if (vessel == "bowl" || vessel == "pot") return ware(f, f.icon(1), centre - Point{0, 16}, 48);
    ware(f, f.icon(1), centre + Point{27, 27}, 42);
}

void unknownProduct(const Face& f) { symbol(f, "question", tile(f).centre(), 70); }

// Floors have no outline of their own, and pale ones would vanish.
void prize(const Face& f) {
    const Rect room = tile(f).inset(6);
    if (!f.icon().starts_with("ground:")) return symbolIn(f, f.icon(), room);
    f.c.outlined([&] { symbolIn(f, f.icon(), room); }, 1.2);
}

}  // namespace

// The wares are not listed here: they are reached through the icons of a product, not as looks.
Looks goodsLooks() { return {{"product", product}, {"unknownProduct", unknownProduct}, {"prize", prize}}; }

}  // namespace art::ui
