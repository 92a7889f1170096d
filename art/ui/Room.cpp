/*
 * Paints two rooms, and the things in them that have pictures of their own. A room starts with
 * wallAndFloor(), which fills the face, and then sets furniture at fixed coordinates, from the
 * wall forwards, because later things cover earlier ones. The small helpers share one habit:
 * shelves, chests and books are given the height at which one thing stands on another, so equal
 * numbers make them touch. The clock, the keepsake and the animals are separate pictures that
 * change with a state or a frame.
 */
#include "ui/Pieces.h"
#include "ui/Scenery.h"
#include "ui/Symbols.h"

// Indoors: the family's living room and the player's own room, with what stands in it.
namespace art::ui {
namespace {

// Everything is measured from floorY, where wall and floor meet. The outline is switched off here,
// also for what the caller draws next, unless that sets its own.
void wallAndFloor(const Face& f, double floorY) {
    Canvas& c = f.c;
    c.setOutline(0);
    c.rect(0, 0, f.w(), floorY).vertical(f.color.lighter(.6), f.color.lighter(.75));
    for (double x = 0; x < f.w(); x += 64) c.rect(x, 0, 32, floorY).fill(shine.faded(.28));
    // Starting 4 outside and ending 4 outside keeps the side edges of the panelling out of the
    // picture.
    c.rect(-4, floorY - 90, f.w() + 8, 90).paint(color::cream);
    for (double x = 12; x < f.w(); x += 94) c.rect(x, floorY - 70, 76, 50, 4).stroke(color::beige, 2.5);
    c.rect(0, floorY, f.w(), f.h() - floorY).vertical(color::wood.lighter(.1), color::wood.lighter(.35));
    int row = 0;
    // Each row of boards is 4 deeper than the one behind it (24, 28, 32), which makes the floor
    // come nearer. The remainder keeps its minus sign, so row 1 starts at -83 and row 3 at -9: the
    // joints are staggered and no gap opens at the left.
    for (double y = floorY, depth = 24; y < f.h(); y += depth, depth += 4, ++row)
        for (double x = -row * 83 % 240; x < f.w(); x += 240) c.rect(x, y, 240, depth).stroke(color::wood.darker(.15));
    // Last, because the two strips cover the upper edge of the panelling and the seam between wall
    // and floor.
    for (const double y : {floorY - 96, floorY - 8}) c.rect(-4, y, f.w() + 8, 11).paint(color::wood);
}

// y is the upper side, the same height that books() takes for its foot.
void plank(const Face& f, double left, double right, double y) {
    f.c.rect(left, y, right - left, 13, 4).vertical(color::wood.lighter(.3), color::wood).edge(2);
}

void wallShelf(const Face& f, double left, double right, double y) {
    // The brackets start 8 below the top of a plank that is 13 thick, so the plank has to come
    // after them to hide their ends.
    for (const double x : {left + 14, right - 24}) f.c.rect(x, y + 8, 10, 22, 4).paint(color::brown);
    plank(f, left, right, y);
}

void curtainedWindow(const Face& f, Rect r) {
    windowPane(f, r, color::sky);
    cloud(f.c, r.at(.32, .28), r.w * .26);
    // Places are fractions of the window; those below 0 or above 1 hang over its frame. Only the
    // left curtain is described, the right one is its mirror image.
    const auto curtain = [&] {
        f.c.path(r.at(-.1, -.06))
            .lineTo(r.at(.24, -.06))
            .curveTo(r.at(.2, .5), r.at(.02, .66))
            .curveTo(r.at(.1, .85), r.at(.08, 1.06))
            .lineTo(r.at(-.1, 1.06))
            .close()
            .column(color::coral);
    };
    // The sill goes before the curtains, which hang in front of it, and the rod after them, to
    // hide their upper edge.
    plank(f, r.x - 12, r.right() + 12, r.bottom());
    curtain();
    f.c.mirrored(r.centre().x, curtain);
    f.c.line({r.at(-.14, -.06), r.at(1.14, -.06)}).tube(color::brown, 9);
}

void rug(const Face& f, Point centre, double radiusX, double radiusY, Color color) {
    f.c.ellipse(centre, radiusX, radiusY).paint(color);
    // The rings shrink about twice as much in width as in height, to look as if they lay flat. The
    // radii must be larger than 50 and 24.
    f.c.ellipse(centre, radiusX - 20, radiusY - 10).stroke(color::cream, 6);
    f.c.ellipse(centre, radiusX - 50, radiusY - 24).fill(color.lighter(.3));
}

void chest(const Face& f, Rect r) {
    f.shape(r, 4).column(color::wood);
    // One drawer for each full 46 of height, but at least one: 130 gives 2, 78 gives 1.
    const int drawers = std::max(1, int(r.h / 46));
    for (int i = 0; i < drawers; ++i) {
        // The drawers share the height less 24. In a chest 130 high each gets 53, of which 6 is
        // the gap; the first starts at 18, clear of the plank on top.
        const Rect drawer{r.x + 9, r.y + 18 + i * (r.h - 24) / drawers, r.w - 18, (r.h - 24) / drawers - 6};
        f.shape(drawer, 4).paint(color::wood.lighter(.25));
        f.c.circle(drawer.centre(), 5).ball(color::gold);
    }
    plank(f, r.x - 6, r.right() + 6, r.y);
}

void books(const Face& f, Point left, int count) {
    for (int i = 0; i < count; ++i) {
        // Height and colour are computed from index and count, so a row looks the same each time
        // it is painted. Heights run from 44 to 59 in steps of 5, and the colour step of 3 goes
        // through all seven before one returns.
        const double height = 44 + (i * 7 + count) % 4 * 5;
        f.c.rect(left.x + i * 16, left.y - height, 15, height, 2)
            .paint(color::rainbow[(i * 3 + count) % 7].lighter(.2));
        f.c.rect(left.x + i * 16 + 3, left.y - height + 9, 9, 4).fill(color::cream);
    }
}

// The point is the middle of the table top. The legs come first and vanish behind it; with a
// radius of 44 they end 78 below that point.
void roundTable(const Face& f, Point top, double radiusX, double radiusY) {
    for (const double side : {-.67, .67})
        f.c.rect(top.x + side * radiusX - 8, top.y + 10, 16, radiusY + 24, 5).column(color::brown);
    // The lower, darker ellipse shows as the edge of the board, so it must be painted before the
    // upper one.
    for (const int drop : {10, 0})
        f.c.ellipse(top + Point{0, drop}, radiusX, radiusY).paint(color::wood.toned(drop > 0 ? -.15 : .4));
}

void framedPicture(const Face& f, Rect r, const std::string& subject) {
    f.shape(r, 3).fill(color::cream).tube(color::wood, 9);
    symbolIn(f, subject, r.inset(12));
}

void livingRoom(const Face& f) {
    wallAndFloor(f, 470);
    curtainedWindow(f, {440, 90, 260, 200});
    framedPicture(f, {150, 90, 130, 100}, "shop");
    wallShelf(f, 840, 1060, 170);
    books(f, {860, 170}, 7);
    // A symbol is placed by its middle: half of 58 below 143 is 172, just on the shelf at 170.
    symbol(f, "🕰", {1015, 143}, 58);
    rug(f, {568, 565}, 330, 58, color::teal.lighter(.2));
    chest(f, {20, 360, 150, 130});
    symbol(f, "🪴", {1070, 420}, 140);
}

// Shelves and table lie under the places where the game sets out the gifts, the book, the records and the clock.
void ownFurniture(const Face& f) {
    // Chests and bookcase all end at 560, for instance 424 + 136 and 270 + 290, so they stand on
    // one line. Moving one means changing its top and its height together.
    curtainedWindow(f, {60, 160, 180, 140});
    bunting(f, {400, 362}, {760, 362}, 10);
    wallShelf(f, 335, 552, 314);
    wallShelf(f, 672, 760, 314);
    chest(f, {222, 424, 130, 136});
    // The two chests overlap by 2, and this one lies in front.
    chest(f, {120, 482, 104, 78});
    // Three books lying on the chest, whose top is at 424: the lowest fills 414 to 424, and the
    // middle one is pushed 5 to the side.
    for (int i = 0; i < 3; ++i)
        f.c.rect(276 + i % 2 * 5, 414 - i * 10, 66, 10, 2).paint(color::rainbow[i * 2].lighter(.2));
    const Rect bookcase{790, 270, 200, 290};
    f.shape(bookcase, 6).fill(color::brown).tube(color::wood, 14);
    // The boards must match the feet of the books below: 354, 434 and 546.
    for (const double y : {354., 434., 546.}) plank(f, bookcase.x - 4, bookcase.right() + 4, y);
    books(f, {900, 354}, 5);
    books(f, {802, 434}, 4);
    books(f, {802, 546}, 6);
    symbol(f, "🧸", {940, 510}, 72);
    framedPicture(f, {1025, 322, 80, 96}, f.icon());  // below the missions button
    rug(f, {570, 668}, 310, 68, f.color.lighter(.1));
    roundTable(f, {572, 594}, 140, 44);
    roundTable(f, {298, 556}, 94, 36);
    symbol(f, "🪴", {1062, 520}, 130);
}

// Wide screens see more wall.
void ownRoom(const Face& f) {
    wallAndFloor(f, 540);
    // The furniture is laid out for a width of 1136 and moved as a whole to the middle: a face
    // 1400 wide shifts it by 132. A narrower face loses the same amount at both sides.
    f.c.at({(f.w() - 1136) / 2, 0}, 1, [&] { ownFurniture(f); });
}

void clock(const Face& f) {
    // The picture's "off" mark selects the night: dark dial, light marks and a moon.
    const bool night = f.picture.has("off");
    const Point centre = f.middle();
    const double radius = f.w() / 2 - 5;
    f.c.circle(centre, radius).ball(color::wood);
    f.c.circle(centre, radius * .82).paint(night ? color::navy : color::ice);
    const Color marks = night ? color::cream : ink;
    for (int hour = 0; hour < 12; ++hour) f.c.circle(centre + polar(radius * .7, hour * pi / 6), 2).fill(marks);
    // The symbol reaches from .05 to .61 of the radius below the middle, inside the ring of dots
    // at .7.
    symbol(f, night ? "🌙" : "☀", centre + Point{0, radius * .33}, radius * .56);
    // One line through the centre makes both hands, .4 and .58 long. They are fixed and do not
    // tell the time.
    f.c.line({centre + polar(radius * .4, pi * 1.17), centre, centre + polar(radius * .58, -pi * .22)})
        .stroke(marks, 4);
}

// Something to tap, with its name on a label.
void keepsake(const Face& f) {
    f.c.setOutline(0);
    // In frames other than the first the picture's box loses 4 at the top and the label turns
    // darker. The label is painted last, since the box reaches 12 behind it.
    const double sunk = f.frame() == 1 ? 0 : 4;
    symbolIn(f, f.icon(), f.whole().cut(2, 2 + sunk, 2, 12));
    const Rect band{2, f.h() - 24, f.w() - 4, 22};
    f.pill(band).fill(sunk ? honey : card).stroke(color::outline, 2);
    write(f, f.words, band.cut(6, 1, 6, 1), 16);
}

void piggyBank(const Face& f) {
    Canvas& c = f.c;
    // There is no common shift: each part adds the hop to its own height, so a new part must do
    // the same. The coin adds only .7 of it, and so the pig comes closer to the coin as it jumps.
    const double hop = f.frame() == 1 ? 0 : -4;
    symbol(f, "coin", {58, 17 + hop * .7}, 24);
    for (const int x : {32, 66}) c.rect(x, 70 + hop, 14, 16, 5).paint(color::pink.darker(.15));
    c.curve({{92, 52 + hop}, {102, 48 + hop}, {99, 40 + hop}, {95, 45 + hop}}).stroke(color::pink, 3);
    c.ellipse({56, 53 + hop}, 39, 28).ball(color::pink);
    c.polygon({{28, 36 + hop}, {30, 19 + hop}, {44, 30 + hop}}).paint(color::pink);
    c.ellipse({17, 56 + hop}, 9, 11).paint(color::rose.lighter(.3));
    c.circle({33, 47 + hop}, 3).fill(color::outline);
    c.line({{50, 31 + hop}, {67, 31 + hop}}).stroke(color::outline, 3.5);
}

void sleepingCat(const Face& f) {
    Canvas& c = f.c;
    const double breath = f.frame() == 1 ? 0 : 3;
    // Breathing in raises the middle by 1.5 and adds 1.5 to the radius, so the back goes from 38
    // to 35 while the belly stays at 86. The clip keeps the patches on the body.
    c.ellipse({84, 62 - breath / 2}, 50, 24 + breath / 2).ball(color::white).clip([&] {
        c.circle({100, 42}, 20).fill(color::orange);
        c.circle({130, 58}, 15).fill(color::black);
    });
    c.curve({{130, 72}, {116, 81}, {84, 80}}).tube(color::orange, 11);
    c.polygon({{17, 52}, {18, 28}, {37, 41}}).paint(color::orange);
    c.polygon({{65, 52}, {64, 28}, {45, 41}}).paint(color::black);
    // The head comes after the ears and covers their lower corners.
    c.ellipse({41, 62}, 29, 23).ball(color::white);
    for (const int x : {30, 52}) c.arc({x, 61}, 5, 4, 0, pi).stroke(color::outline, 2);
    c.circle({41, 69}, 2.4).fill(color::rose);
    // The same breath moves the letters right and up and makes them larger.
    c.above([&] { label(f, "z Z", {72 + breath, 8 - breath, 44, 22}, 18 + breath); });
}

}  // namespace

Looks roomLooks() {
    return {{"livingRoom", livingRoom}, {"ownRoom", ownRoom},     {"clock", clock},
            {"keepsake", keepsake},     {"piggyBank", piggyBank}, {"sleepingCat", sleepingCat}};
}

}  // namespace art::ui
