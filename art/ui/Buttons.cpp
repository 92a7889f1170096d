#include "ui/Pieces.h"
#include "ui/Symbols.h"

namespace art::ui {
namespace {

constexpr Color resting = 0xF7E7C6;  // of what is not chosen

double letterSize(Rect top) { return std::clamp(top.h * .56, 19., 28.); }

// Puts the icon at the left end, or in the middle when there are no words, and answers the room left for those.
Rect placeIcon(const Face& f, Rect top) {
    const double margin = std::min(top.h * .3, 12.);
    if (f.icons.empty()) return top.cut(margin, top.h * .12, margin, top.h * .12);
    const double size = std::min(top.h * .74, top.w * (f.words.empty() ? .74 : .22));
    symbol(f, f.icon(), f.words.empty() ? top.centre() : top.at(0, .5) + Point{margin * .7 + size / 2, 0}, size);
    return top.cut(margin * .7 + size + 3, top.h * .12, margin, top.h * .12);
}

void lettered(const Face& f, Rect top) { label(f, f.words, placeIcon(f, top), letterSize(top), f.color); }

// "on" is pressed.
void button(const Face& f) { lettered(f, key(f, f.body(), f.color, f.on())); }
void squareButton(const Face& f) { lettered(f, key(f, f.body(), f.color, f.on(), std::min(f.w(), f.h()) * .2)); }

// "on" is chosen.
void choice(const Face& f) {
    const Rect top = key(f, f.body(), f.on() ? f.color : resting, false, std::min(16., f.h() * .26));
    if (f.on()) return lettered(f, top);
    write(f, f.words, placeIcon(f, top), letterSize(top));
}

// The game puts a check box on its left end.
void filter(const Face& f) {
    f.c.setOutline(0);
    write(f, f.words, f.whole().cut(26, 0, 0, 0), 20, ink, 0);
}

// A sub-category, as a switch of the filter and as a tag under a name plate.
void category(const Face& f) {
    if (f.picture.has("btn")) return choice(f);
    f.c.setOutline(2);
    f.pill(f.whole().inset(2.5)).vertical(card, f.color.lighter(.6));
    write(f, f.words, f.whole().cut(10, 3, 10, 3), 17);
}

// Leaves the rows that reach into its window free.
void tab(const Face& f) {
    lettered(f, key(f, f.body().cut(0, 4, 0, 3), f.picture.has("on") ? f.color : resting, false, 15));
}

// A tab that is not chosen, with its caption.
void captionedTab(const Face& f) { write(f, f.words, key(f, f.body().cut(0, 4, 0, 3), resting, false, 15), 23); }

void sideTab(const Face& f) {
    const Rect top = key(f, f.body().cut(-24, 0, 0, 0), f.color, f.on(), 16).cut(24, 0, 0, 0);
    symbol(f, f.icon(), top.at(.44, .27), 36);
    label(f, f.words, top.cut(2, top.h * .5, 7, 8), 18, f.color);
}

// A coloured key in a cream ring; words hang across its lower edge.
void badgeIn(const Face& f, Color color, bool pressed, double roundness) {
    const double side = std::min(f.w(), f.h()) - 6, ring = side * .055;
    const Rect r = Rect::around(f.middle(), side, side);
    f.shape(r, side * roundness).vertical(color::white, color::beige);
    const Rect top = key(f, r.inset(ring), color, pressed, side * roundness - ring);
    if (f.words.empty()) return symbol(f, f.icon(), top.centre(), side * .62);
    symbol(f, f.icon(), top.at(.5, .41), side * .6);
    const Rect band{3, r.bottom() - side * .27, f.w() - 6, side * .27};
    f.pill(band).vertical(color::white, paper).stroke(color::outline, 1.6);
    write(f, f.words, band.cut(6, 1, 6, 1), side * .19);
}

void round(const Face& f) { badgeIn(f, f.color, f.on(), .5); }
void tile(const Face& f) { badgeIn(f, f.color, f.on(), .26); }
// "off" is pressed or out of use.
void command(const Face& f) { badgeIn(f, f.on() ? f.color : f.color.mixed(color::grey, .55), !f.on(), .5); }
// "on" is lit.
void lamp(const Face& f) { badgeIn(f, f.on() ? f.color : color::beige, !f.on(), .5); }

void shakingTile(const Face& f) {
    f.c.rotated(f.middle(), f.frame() == 1 ? -.1 : .1, [&] { f.c.at(f.middle() * .06, .94, [&] { tile(f); }); });
}

// The game writes the price right of the sign.
void price(const Face& f) {
    const Rect top = key(f, f.body(), f.color);
    symbol(f, f.icon(), top.at(0, .5) + Point{27, 0}, 38);
    label(f, f.words, Rect::around(top.at(.5, .55), 30, 30), 22, f.color);
}

// A line of words above the sign of a price or reward, whose digits the game writes.
void priceBelow(const Face& f, double signX, double signY) {
    const Rect top = key(f, f.body(), f.color, false, 18);
    label(f, f.words, {12, top.y + 5, f.w() - 24, 24}, 19, f.color);
    symbol(f, f.icon(), {signX, signY}, 30);
}

void claim(const Face& f) { priceBelow(f, 26, 55); }
void upgrade(const Face& f) { priceBelow(f, 52, 60); }
void productDraw(const Face& f) { priceBelow(f, 80, 47); }

// The game adds the number of copies in the upper right and the price below it.
void levelUp(const Face& f) {
    key(f, f.body(), f.color, false, 18);
    symbol(f, "up", {24, 20}, 22);
    symbol(f, "shop", {60, 20}, 26);  // "Lv" before the number would read as so many levels at once
    symbol(f, "coin", {24, 51}, 27);
}

void lotteryDraw(const Face& f) {
    const Rect top = key(f, f.body(), f.color);
    label(f, f.words, {18, 12, 82, 42}, 27, f.color);
    symbol(f, "gold", {117, 35}, 30);
    symbol(f, "capsule", {f.w() - 52, top.centre().y}, 44);
}

void stacked(const Face& f) {
    const Rect top = key(f, f.body(), f.color, f.on(), 18);
    symbol(f, f.icon(), top.at(.5, .34), top.h * .52);
    label(f, f.words, top.cut(8, top.h * .62, 8, 4), 20, f.color);
}

void spent(const Face& f) {
    f.c.setOutline(0);
    well(f, f.body(), 0xEADDC4, 18);
    if (f.words.empty()) return symbol(f, f.icon(), f.middle(), 44);
    symbol(f, f.icon(), f.body().at(.5, .36), 38);
    write(f, f.words, f.body().cut(8, 54, 8, 6), 19, color::brown);
}

void knob(const Face& f) {
    f.c.circle(f.middle(), f.h() / 2 - 4).ball(f.color);
    f.c.circle(f.middle(), f.h() / 2 - 12).fill(color::white);
}

void dot(const Face& f) {
    f.c.setOutline(1.5);
    f.c.circle(f.middle(), f.h() / 2 - 2.5).fill(f.on() ? f.color : resting);
}

void icon(const Face& f) {
    f.c.setOutline(0);
    symbolIn(f, f.icon(), f.whole().inset(1));
}

// For signs that are wider than high.
void wideIcon(const Face& f) {
    f.c.setOutline(0);
    symbol(f, f.icon(), f.middle(), std::min(f.w() - 2, f.h() * 1.15));
}

void medal(const Face& f) {
    const Point centre = f.middle() + Point{0, -7};
    const auto tail = [&] { f.c.polygon({{24, 48}, {42, 56}, {32, 80}, {26, 71}, {15, 72}}).paint(color::red); };
    tail();
    f.c.mirrored(centre.x, tail);
    f.c.puff(centre, 33, 33, 14).ball(f.color);
    f.c.circle(centre, 22).vertical(f.color.darker(.2), f.color.lighter(.3)).edge();
    f.c.star(centre, 16).paint(f.color.lighter(.65));
}

void stars(const Face& f) {
    f.c.setOutline(0);
    for (int i = 0; i < f.frame(); ++i) symbol(f, "star", f.middle() + Point{(i - (f.frame() - 1) / 2.) * 28, 0}, 31);
}

}  // namespace

Looks buttonLooks() {
    return {{"button", button},
            {"squareButton", squareButton},
            {"choice", choice},
            {"filter", filter},
            {"category", category},
            {"tab", tab},
            {"captionedTab", captionedTab},
            {"sideTab", sideTab},
            {"round", round},
            {"tile", tile},
            {"command", command},
            {"lamp", lamp},
            {"shakingTile", shakingTile},
            {"price", price},
            {"claim", claim},
            {"upgrade", upgrade},
            {"productDraw", productDraw},
            {"levelUp", levelUp},
            {"lotteryDraw", lotteryDraw},
            {"stacked", stacked},
            {"spent", spent},
            {"knob", knob},
            {"dot", dot},
            {"icon", icon},
            {"wideIcon", wideIcon},
            {"medal", medal},
            {"stars", stars}};
}

}  // namespace art::ui
