/*
 * Draws the small signs of the interface, and reaches emoji, picture frames and items through the
 * same names. Each sign is a function that paints around the origin, and a table pairs it with its
 * name. `symbol` judges the name, then scales and outlines a sign, sets an emoji, or hands a
 * borrowed picture to `symbolIn`, which sends all other names back. That exchange ends because
 * both ask `isBorrowed` about the same name. `stand` skips the choice and takes borrowed pictures
 * only.
 */
#include "ui/Symbols.h"

#include "core/Strings.h"
#include "ui/Pieces.h"

// Signs are drawn within 50 of the origin and outlined together afterwards.
namespace art::ui {
namespace {

constexpr Color white = color::white;
constexpr Color nickel = 0xDDE8EE;

// The rim runs from light to dark and the inner plate from dark to light, so the plate looks sunk
// into the metal.
void disc(Canvas& c, Point at, double radius, Color metal) {
    c.circle(at, radius).vertical(metal.lighter(.45), metal.darker(.2)).edge(3);
    c.circle(at, radius * .74).vertical(metal.darker(.12), metal.lighter(.25)).stroke(metal.darker(.35), 3);
}

void coinAt(Canvas& c, Point at, double radius) {
    disc(c, at, radius, nickel);
    for (int i = 0; i < 4; ++i)
        c.rotated(at, i * pi / 2, [&] { c.heart(at - Point{0, radius * .28}, radius * .29).fill(color::green); });
}

void goldAt(Canvas& c, Point at, double radius) {
    disc(c, at, radius, 0xFFC926);
    c.star(at + Point{0, radius * .04}, radius * .56, 5, .52).stroke(0xD98A1A, 6).fill(0xFFF6B8);
}

void coin(Canvas& c) { coinAt(c, {}, 46); }
void gold(Canvas& c) { goldAt(c, {}, 46); }

void money(Canvas& c) {
    for (const double angle : {-.4, -.14})
        c.rotated({-19, 10}, angle, [&] {
            c.rect(-34, -19, 76, 41, 5).vertical(0xB4E39A, 0x7CC474).edge(3);
            c.rect(-28, -13, 64, 29, 4).stroke(0xE9F9D8, 2.5);
            c.circle({4, 1.5}, 9).fill(0x4E9E58);
        });
    coinAt(c, {-9, 21}, 18);
    coinAt(c, {22, 17}, 22.5);
}

void goldHeap(Canvas& c) {
    // Bars 14 high rise in steps of 13, so each overlaps the one below by 1 and no gap shows.
    // Their tops lie at 24, 11, -2, -15 and -28, and the odd ones shift right by 3.
    for (int i = 0; i < 5; ++i) c.rect(-2 + i % 2 * 3, 24 - i * 13, 46, 14, 6).column(0xFFC926).edge(3);
    goldAt(c, {-13, 3}, 35);
    sparkle(c, {-32, -24}, 13);
}

void ticketOf(Canvas& c, Color dye, std::string_view stamp) {
    c.rotated({}, -.16, [&] {
        c.path({-45, -26})
            .lineTo({45, -26})
            .arc({45, 0}, 9, 9, 1.5 * pi, pi / 2)
            .lineTo({45, 26})
            .lineTo({-45, 26})
            .arc({-45, 0}, 9, 9, pi / 2, -pi / 2)
            .close()
            .vertical(dye.lighter(.3), dye);
        c.rect(-29, -19, 58, 38, 6).fill(color::cream);
        c.emoji(stamp, {}, 33);
    });
}

void ticket(Canvas& c) { ticketOf(c, color::rose, "🐱"); }
void eventTicket(Canvas& c) { ticketOf(c, color::green, "🎅"); }

void pearl(Canvas& c) {
    c.circle({}, 44).radial({-14, -16}, 70, {{0, shine}, {.45, 0xFBE6F0}, {.8, 0xD8C6EE}, {1, 0xB9D6F0}});
    c.ellipse({-15, -18}, 12, 9).fill(shine);
}

void paw(Canvas& c) {
    c.blob({{0, -2}, {26, 20}, {22, 38}, {0, 34}, {-22, 38}, {-26, 20}}).fill(color::pink);
    for (const Point toe : {Point{-35, -8}, {-14, -29}, {14, -29}, {35, -8}}) c.ellipse(toe, 11, 14).fill(color::pink);
}

void cross(Canvas& c) { c.line({{-28, -28}, {28, 28}}).moveTo({28, -28}).lineTo({-28, 28}).stroke(white, 22); }
void check(Canvas& c) { c.line({{-34, 2}, {-10, 28}, {35, -27}}).stroke(white, 22); }
void tick(Canvas& c) { c.line({{-34, 2}, {-10, 28}, {35, -27}}).stroke(0x58C84E, 22); }
void play(Canvas& c) { c.polygon({{-20, -32}, {34, 0}, {-20, 32}}).fill(white).stroke(white, 12); }

// Points right; `next`, `back` and `up` only colour and turn it. The stroke in the fill's own
// colour widens the shape by 4.5 on each side, which still has to stay within 50.
void arrowIn(Canvas& c, Color color) {
    c.polygon({{40, 0}, {4, -35}, {4, -14}, {-38, -14}, {-38, 14}, {4, 14}, {4, 35}}).fill(color).stroke(color, 9);
}

void next(Canvas& c) { arrowIn(c, color::orange); }
void back(Canvas& c) {
    c.rotated({}, pi, [&] { arrowIn(c, white); });
}
void up(Canvas& c) {
    // y grows downwards, so a negative quarter turn takes the tip from the right to the top.
    c.rotated({}, -pi / 2, [&] { arrowIn(c, color::yellow); });
}
void down(Canvas& c) { c.polygon({{-36, -22}, {36, -22}, {0, 24}}).stroke(color::coral, 16).fill(color::coral); }

void rotate(Canvas& c) {
    for (const double angle : {0., pi})
        c.rotated({}, angle, [&] {
            c.arc({}, 32, 32, pi * 1.12, pi * 1.75).stroke(white, 14);
            c.polygon({{38, -4}, {39, -35}, {10, -13}}).fill(white).stroke(white, 5);
        });
}

void move(Canvas& c) {
    for (int i = 0; i < 4; ++i)
        c.rotated({}, i * pi / 2, [&] {
            c.line({{0, 0}, {28, 0}}).stroke(white, 13);
            c.polygon({{46, 0}, {28, -15}, {28, 15}}).fill(white).stroke(white, 4);
        });
}

void chevron(Canvas& c) { c.line({{-28, 14}, {0, -16}, {28, 14}}).stroke(white, 20); }
void chevronDown(Canvas& c) {
    c.rotated({}, pi, [&] { chevron(c); });
}
void chevronLeft(Canvas& c) {
    c.rotated({}, -pi / 2, [&] { chevron(c); });
}

void bars(Canvas& c) {
    for (const int y : {-27, 0, 27}) c.line({{-32, y}, {32, y}}).stroke(white, 15);
}

void grid(Canvas& c) {
    // `i / 3` is a whole division that gives the row before it is scaled: i = 4 is column 1 of row
    // 1, so its card is centred at {0, 19}.
    for (int i = 0; i < 6; ++i) c.rectAround({(i % 3 - 1) * 32, i / 3 * 38 - 19}, 23, 29, 4).fill(white);
}

void cards(Canvas& c) {
    for (const int x : {-23, 23}) c.rectAround({x, 0}, 36, 70, 6).fill(white);
}

// With one point up, a star of radius 44 reaches 44 above its centre but only about 35.6 below.
// Moving it down by 4 balances that: it spans -40 to 39.6.
void starIn(Canvas& c, Color color) { c.star({0, 4}, 44, 5, .52).stroke(color, 9).vertical(color.lighter(.55), color); }

void star(Canvas& c) { starIn(c, 0xFFC926); }
void emptyStar(Canvas& c) { starIn(c, color::beige); }

void lock(Canvas& c) {
    // The lower edge of the closed shackle, at y 0, is hidden by the body, which starts at -12 and
    // so has to be drawn after it.
    c.arc({0, -20}, 21, 22, pi, 2 * pi).lineTo({21, 0}).lineTo({-21, 0}).close().stroke(color::silver, 12);
    c.rect(-36, -12, 72, 58, 12).vertical(color::yellow, color::gold.darker(.1)).edge(3);
    c.circle({0, 11}, 8).fill(color::timber);
    c.line({{0, 12}, {0, 29}}).stroke(color::timber, 8);
}

void mark(Canvas& c, std::string_view text) { c.text(text, {}, {.size = 105, .color = white}); }
void question(Canvas& c) { mark(c, "?"); }
void exclamation(Canvas& c) { mark(c, "!"); }
void info(Canvas& c) { mark(c, "i"); }

void shop(Canvas& c) {
    c.rect(-37, -18, 74, 60, 3).fill(color::cream);
    c.rect(10, 8, 19, 34, 2).paint(color::brown);
    c.rect(-29, 8, 31, 22, 2).paint(color::sky);
    c.rect(-35, -42, 70, 16, 4).paint(color::wood);
    for (int i = 0; i < 5; ++i) {
        // Stripes are 15 wide at the top and 18.5 at the scallops, so the awning flares. For i =
        // 0, x is -2.5: the top runs from -37.5 to -22.5, and the arc around -37 spans -46.25 to
        // -27.75. The radius 9.25 is half of 18.5, which lets neighbouring scallops meet.
        const double x = i - 2.5;
        c.path({x * 15, -28})
            .lineTo({(x + 1) * 15, -28})
            .arc({(x + .5) * 18.5, -6}, 9.25, 9, 0, pi)
            .close()
            .paint(i % 2 ? white : color::red);
    }
}

void shopUp(Canvas& c) {
    c.at({-9, 2}, .88, [&] { shop(c); });
    // An outline of its own sets the arrow off from the shop behind it.
    c.outlined([&] { c.at({29, 12}, .55, [&] { up(c); }); });
}

void bin(Canvas& c) {
    c.arc({0, -34}, 13, 10, pi, 2 * pi).stroke(color::silver, 8);
    c.polygon({{-31, -20}, {31, -20}, {25, 44}, {-25, 44}}).vertical(white, color::silver);
    for (const int x : {-13, 0, 13}) c.line({{x, -6}, {x * .85, 32}}).stroke(color::slate, 6);
    c.rect(-40, -34, 80, 14, 6).column(white);
}

void seeThrough(Canvas& c) {
    c.leaf({-48, 0}, {48, 0}, 62).fill(white);
    c.circle({}, 22).fill(color::navy);
    c.circle({-7, -7}, 7).fill(white);
}

void gear(Canvas& c) {
    // The teeth reach inwards to 16 from the centre, and the disc of radius 34, drawn next, covers
    // their inner ends.
    for (int i = 0; i < 8; ++i) c.rotated({}, i * pi / 4, [&] { c.rect(-10, -46, 20, 30, 5).fill(color::silver); });
    c.circle({}, 34).vertical(white, color::silver);
    c.circle({}, 14).paint(color::slate);
}

void wheel(Canvas& c) {
    for (int i = 0; i < 6; ++i) c.path({}).arc({}, 42, 42, i * pi / 3, (i + 1) * pi / 3).fill(color::pastels[i]);
    c.circle({}, 43).stroke(white, 8);
    c.emoji("🐱", {}, 48, {.outline = 2.5});
}

void capsule(Canvas& c) {
    c.circle({}, 44).ball(white);
    // Half a circle closed by a straight seam through the middle; starting at .85 pi rather than
    // pi tilts the seam.
    c.arc({}, 44, 44, pi * .85, pi * 1.85).close().ball(color::yellow);
}

void garden(Canvas& c) {
    c.emoji("🌳", {-10, -6}, 84);
    c.emoji("🌷", {28, 20}, 52, {.outline = 2.5});
}

// clang-format off
constexpr std::pair<std::string_view, void (*)(Canvas&)> signs[] = {
    {"coin", coin}, {"money", money}, {"gold", gold}, {"goldHeap", goldHeap}, {"ticket", ticket},
    {"eventTicket", eventTicket}, {"pearl", pearl}, {"paw", paw}, {"cross", cross}, {"check", check}, {"tick", tick},
    {"play", play}, {"next", next}, {"back", back}, {"up", up}, {"down", down}, {"rotate", rotate}, {"move", move},
    {"chevron", chevron}, {"chevronDown", chevronDown}, {"chevronLeft", chevronLeft}, {"bars", bars}, {"grid", grid},
    {"cards", cards}, {"star", star}, {"emptyStar", emptyStar}, {"lock", lock}, {"question", question},
    {"exclamation", exclamation}, {"info", info}, {"shop", shop}, {"shopUp", shopUp}, {"bin", bin},
    {"seeThrough", seeThrough}, {"gear", gear}, {"wheel", wheel}, {"capsule", capsule}, {"garden", garden},
};
// clang-format on

bool isBorrowed(const std::string& name) { return name.ends_with(".png") || contains(name, ":"); }

// Needs a portfolio in the picture, as the pointer is followed unchecked. A name without ".png" is
// taken for an item even if it has no colon, which matters to `stand`, the one caller that does
// not ask `isBorrowed` first. The result is a reference, so the sample has to stay in the
// portfolio while it is drawn.
const Portfolio::Sample& borrowed(const Face& f, const std::string& name) {
    Portfolio& portfolio = *f.picture.portfolio;
    return name.ends_with(".png") ? portfolio.frame(name) : portfolio.item(name);
}

}  // namespace

void symbol(const Face& f, const std::string& name, Point centre, double size) {
    if (name.empty()) return;
    if (isBorrowed(name)) return symbolIn(f, name, Rect::around(centre, size, size));
    // The outline grows with the sign between two limits: size 28 gets 1.2, size 52 gets 2 and
    // size 80 gets 2.4.
    const double line = std::clamp(size / 26, 1.2, 2.4);
    // In UTF-8 a first byte with its high bit set begins a character outside ASCII, so the name is
    // an emoji. The names of the signs are all ASCII.
    if (name[0] & 0x80) return f.c.emoji(name, centre, size - line * 2, {.outline = line});
    const auto sign = std::ranges::find(signs, name, [](const auto& entry) { return entry.first; });
    if (sign == std::end(signs)) throw std::runtime_error("there is no sign \"" + name + "\"");
    // Signs are about 100 across, so dividing by 100 gives the scale, and taking off `line` first
    // leaves room for half an outline on either side. Size 80 gives (80 - 2.4) / 100 = .776.
    f.c.outlined([&] { f.c.at(centre, (size - line) / 100, [&] { sign->second(f.c); }); }, line);
}

void symbolIn(const Face& f, const std::string& name, Rect box) {
    if (!isBorrowed(name)) return symbol(f, name, box.centre(), std::min(box.w, box.h));
    const Pixels& pixels = borrowed(f, name).pixels;
    // The smaller ratio keeps the proportions and fits both sides: 200 by 100 pixels in a box of
    // 50 by 50 take .25 and become 50 by 25.
    f.c.picture(pixels, box.centre(), std::min(box.w / pixels.width, box.h / pixels.height));
}

void stand(const Face& f, const std::string& name, Point foot, double scale) {
    const auto& [pixels, density] = borrowed(f, name);
    // `picture` takes a centre, so the foot is raised by half the drawn height. With 200 pixels at
    // density 2 and scale 1 the picture is 100 high and its centre lies 50 above the foot.
    f.c.picture(pixels, foot - Point{0, pixels.height * scale / density / 2}, scale / density);
}

}  // namespace art::ui
