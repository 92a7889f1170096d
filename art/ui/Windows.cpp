/*
 * Draws the frames that other things are placed in, from whole windows to bars and check boxes.
 * Each look takes a `Face` and fits its shapes to the picture's size, mostly by laying a panel or
 * a well and then adding trim, icon and words on top, so the order of calls decides what covers
 * what. Letters in the picture's name, asked through `has`, choose variants such as the side of a
 * tail or the open tab. `windowLooks` hands the functions out by name.
 */
#include "ui/Pieces.h"
#include "ui/Scenery.h"
#include "ui/Symbols.h"

// Windows, cards and plates. The game writes on them in brown, so whatever lies under its texts stays light.
namespace art::ui {
namespace {

constexpr double titleBand = 41, awningHeight = 54;

void titleBandTrim(const Face& f, Color color) {
    for (const double x : {26., f.w() - 26}) {
        f.c.circle({x, 24}, 5).fill(color.darker(.3));
        // The smaller, lighter disc sits .8 up and to the left of the darker one, which makes the
        // stud look raised and lit from there.
        f.c.circle({x - .8, 23.2}, 3.4).fill(color.lighter(.7));
    }
}

void dialog(const Face& f) {
    const Color band = f.color.lighter(.42);
    panel(f, f.body(), band, titleBand, paper, 5);
    titleBandTrim(f, band);
    symbol(f, f.icon(), {56, 24}, 28);
    // Margins of 80 on both sides keep the title centred and clear of the icon, which covers 42 to
    // 70.
    write(f, f.words, {80, 8, f.w() - 160, 32}, 23);
}

// A dialog with a tail to whoever speaks: at the left, or in a picture named "r" at the right.
void speakerDialog(const Face& f) {
    constexpr double tail = 36;
    const bool right = f.picture.has("r");
    // `cut` takes left, top, right and bottom. Only the side with the tail gives up 36.
    const Rect body = f.body().cut(right ? 0 : tail, 0, right ? tail : 0, 0);
    const Color band = f.color.lighter(.42);
    const double root = right ? body.right() - 8 : body.x + 8, tip = right ? f.w() - 4 : 4, y = f.h() / 2;
    // The tail starts 8 inside the body and is drawn first, so the panel covers its root and no
    // seam shows.
    f.c.polygon({{root, y - 26}, {tip, y + 6}, {root, y + 22}}).fill(band);
    panel(f, body, band, titleBand, paper, 5);
    symbol(f, f.icon(), {body.x + 32, 25}, 28);
}

void woodenWindow(const Face& f, Rect r) {
    const Rect sheet = panel(f, r, color::wood, 0, paper, 10);
    f.shape(sheet.inset(4), 9).stroke(honey.faded(.5), 1.5);
}

void window(const Face& f) { woodenWindow(f, f.body()); }

void shopFront(const Face& f) {
    // The window starts 10 lower than the body so that the awning, drawn over it, stands out above
    // its top edge.
    woodenWindow(f, f.body().cut(3, 10, 3, 0));
    awning(f, {3, 3, f.w() - 6, awningHeight}, f.color);
    if (!f.words.empty()) ribbon(f, Rect::around({f.w() / 2, 33}, 340, 54), color::orange, f.words);
}

// A picnic, for all the times that no banner stands in the window.
void breakWindow(const Face& f) {
    shopFront(f);
    // The cut of 78 at the top keeps the view below the awning, which ends at 57, and the ribbon,
    // which ends at 60.
    const Rect view = f.whole().cut(34, 78, 34, 32);
    f.shape(view, 16).clip([&] {
        sky(f, view, 0x8FD0F2, 0xE6F6F4);
        f.c.circle(view.at(.14, .2), 26).fill(0xFFE27A);
        cloud(f.c, view.at(.42, .17), 84);
        cloud(f.c, view.at(.8, .24), 110);
        // The farther hills come first and start higher, at 118 against 160, so the nearer ones
        // cover their foot.
        hills(f, view.cut(0, 118, 0, 0), 0xB4DE96, 1);
        hills(f, view.cut(0, 160, 0, 0), 0x93D07A, 2);
        f.c.emojiOn("🌳", view.at(.12, .7), 104, {.outline = 2});
        f.c.emojiOn("🌷", view.at(.9, .78), 44, {.outline = 2});
        f.c.ellipse(view.at(.52, .81), 150, 40).paint(0xF4897B);
        f.c.ellipse(view.at(.52, .81), 134, 31).stroke(card, 3);
        f.c.emojiOn("🍵", view.at(.42, .87), 88, {.outline = 2});
        f.c.emojiOn("🍡", view.at(.63, .87), 84, {.outline = 2});
    });
    // Drawn after the clip has ended, so the full width of the line shows and covers the cut edge
    // of the scene.
    f.shape(view, 16).stroke(color::wood, 3);
}

// Two tabs stand on it; the chosen one is open towards the paper.
void tabbedWindow(const Face& f) {
    const Rect tabs[] = {{54, 6, 304, 70}, {364, 6, 304, 70}};
    const bool second = f.picture.has("r");
    // `second` serves as an index: without "r" it is 0, so tab 0 is chosen and `!second` picks tab
    // 1. The resting tab is drawn first, and the window then covers its lower part.
    f.shape(tabs[!second].cut(0, 4, 0, 0), 16).vertical(color::beige.lighter(.3), color::beige.darker(.3));
    f.c.outlined([&] {
        woodenWindow(f, f.body().cut(0, 47, 0, 0));
        // Drawn after the window and without its lowest 16, the chosen tab covers the frame's top
        // edge where they meet. Sharing one outline with the window keeps a line from parting
        // them.
        f.shape(tabs[second].cut(0, 0, 0, 16), 16).vertical(f.color.lighter(.3), f.color).stroke(color::outline, 2);
    });
}

// Negative cuts push the left, right and lower edges 40 outwards, so only the top edge of the
// frame is meant to show.
void halfPanel(const Face& f) { panel(f, f.body().cut(-40, 0, -40, -40), color::wood, 0, 0xFBE6BC, 10); }

// Returns the sheet inside the frame, for callers that draw on it. A header of 0 leaves out the
// title band.
Rect cardIn(const Face& f, Rect r, double header) { return panel(f, r, f.color.lighter(.42), header, card, 4); }

void plainCard(const Face& f) { cardIn(f, f.body(), 0); }
// Cards lower than 150 get a band of 35 instead of 41, which leaves more room for their contents.
void titledCard(const Face& f) { cardIn(f, f.body(), f.h() < 150 ? 35 : titleBand); }

// By night the thing on show is in its night look.
void showCard(const Face& f) {
    const Rect sheet = cardIn(f, f.body(), f.h() > 300 ? titleBand : 0).inset(1);
    f.picture.has("ef") ? eveningBehind(f, sheet) : skyBehind(f, sheet);
}

// Laid out from the top at fixed heights: the disc spans 60 to 180, the ribbon 189 to 227 and the
// well 234 to 406, so the picture has to be taller than that. The face's colour goes to the ribbon
// alone.
void lockedCard(const Face& f) {
    panel(f, f.body(), 0xD9CBB8, titleBand, 0xF3EBDD, 4);
    write(f, "? ? ?", {20, 10, f.w() - 40, 28}, 22);
    f.c.circle({f.w() / 2, 120}, 60).fill(0xE6DAC6);
    symbol(f, "lock", {f.w() / 2, 118}, 80);
    ribbon(f, Rect::around({f.w() / 2, 208}, 190, 38), f.color, f.words);
    well(f, {15, 234, f.w() - 30, 172}, card);
}

void veil(const Face& f) {
    f.c.setOutline(0);
    f.shape(f.whole().inset(1), 18).fill(color::outline.faded(.36));
    // The strip is 28 high and centred 26 above the lower edge, so it ends 12 above it.
    const Rect note = Rect::around({f.w() / 2, f.h() - 26}, f.w() - 24, 28);
    f.pill(note).fill(f.color).stroke(color::outline, 2);
    symbol(f, f.icon(), note.at(0, 0) + Point{15, -16}, 32);  // clear of the strip of another veil on this one
    label(f, f.words, note.cut(8, 2, 8, 2), 16, f.color);
}

void dailyMission(const Face& f) {
    plainCard(f);
    well(f, {10, 97, f.w() - 20, 68}, 0xECF6DA, 10);
}

void townMission(const Face& f) {
    plainCard(f);
    well(f, {110, 114, f.w() - 120, 48}, 0xECF6DA, 10);
    // 138 is the middle of the well, 114 + 48 / 2; the two have to move together.
    symbol(f, "💡", {130, 138}, 28);
}

// Three rows, each with a place for its stamp.
void conditions(const Face& f) {
    panel(f, f.body(), honey, 29, card, 4);
    write(f, f.words, {20, 6, f.w() - 40, 24}, 19);
}

void stampPlace(const Face& f) {
    f.c.setOutline(0);
    well(f, f.whole().inset(3), 0xF3E6CC, 8);
}

// One frame cut into its left end, a column to stretch and its right end.
void goodsFrame(const Face& f) {
    // The card is 400 wide and the picture shows a piece of it. With "l" it starts at 3 and its
    // left end shows; with "r" it runs from -373 to 27 and its right end shows; otherwise it runs
    // from -200 to 200, which puts both ends outside a narrow picture.
    const double left = f.picture.has("l") ? 3 : f.picture.has("r") ? -373 : -200;
    const Rect sheet = cardIn(f, {left, 3, 400, f.h() - 6}, 0);
    well(f, sheet.cut(10, 166, 10, 18), 0xFBEBC8);
    f.shape({sheet.x + 6, f.h() - 30, sheet.w - 12, 13}, 5).vertical(color::wood.lighter(.3), color::wood).edge();
}

void plate(const Face& f) {
    panel(f, f.body(), f.color.lighter(.3), 0, card, 3.5);
    // Size and distance from the left both follow the height: a plate 50 high has an icon of 31
    // centred at x = 31.
    symbol(f, f.icon(), {f.h() * .62, f.h() / 2}, f.h() * .62);
}

// Names stand 22 or 30 below its top.
void namePlate(const Face& f) { panel(f, f.body().cut(0, 0, 0, 8), f.color.lighter(.3), 0, card, 3.5); }

void hollow(const Face& f) {
    f.c.setOutline(0);
    well(f, f.whole().inset(1), f.color.lighter(.78));
    symbol(f, f.icon(), {25, f.h() / 2}, 28);
}

void note(const Face& f) {
    f.c.setOutline(0);
    f.shape(f.body(), 12).stroke(f.color, 2.5);
}

void strip(const Face& f) {
    f.shape(f.body(), 9).vertical(f.color.lighter(.12), f.color.darker(.12));
    f.c.setOutline(2);
}

void listRow(const Face& f) { panel(f, f.body(), f.on() ? color::coral : honey, 0, f.on() ? 0xFFF0B8 : card, 4); }

void speech(const Face& f) {
    // The 24 taken from the left make room for the tail, whose tip is at x = 4.
    const Rect r = f.body().cut(24, 0, 0, 0);
    bubble(f, r, {4, f.h() * .42}, honey);
    f.shape(r.inset(6), 29).vertical(card, paper).stroke(honey.darker(.4), 1.5);
}

void groove(const Face& f) {
    f.c.setOutline(2);
    well(f, f.whole().inset(2), 0xE9D5AE, 99);
}

void barFill(const Face& f) {
    f.c.setOutline(0);
    // Thin bars keep nearly their full height, as an inset of 3 would eat most of them: 30 becomes
    // 24, but 10 becomes 9.
    const Rect r = f.whole().inset(f.h() > 20 ? 3 : .5);
    f.pill(r).vertical(f.color.lighter(.35), f.color.darker(.1));
    // The gloss takes 1 - .14 - .6 = .26 of the bar's height, near the top, and stops short of
    // both ends by .4 of that height. The bar must be longer than .8 of its height for any gloss
    // to remain.
    f.pill(r.cut(r.h * .4, r.h * .14, r.h * .4, r.h * .6)).fill(shine.faded(.45));
}

void rule(const Face& f) {
    f.c.setOutline(0);
    f.pill(f.whole().inset(1)).fill(f.color);
}

// Stretches 9 beyond the body at top and bottom, to keep the rounded ends out of sight.
void pole(const Face& f) { f.shape(f.body().cut(1, -9, 1, -9)).column(f.color); }

void checkBox(const Face& f) {
    f.c.setOutline(2);
    well(f, f.whole().inset(5), f.on() ? 0xFFF2B0 : card, 6);
}

void black(const Face& f) {
    f.c.setOutline(0);
    f.shape(f.whole()).fill(0x000000);
}

// For pictures that are meant to stay empty. The painter still returns true for them, so they
// count as drawn.
void nothing(const Face&) {}

}  // namespace

// The keys are the words in the `look` column of interface.tsv, and a row with an unknown one
// fails while the table is read. A renamed key has to change in both places.
Looks windowLooks() {
    return {{"dialog", dialog},
            {"speakerDialog", speakerDialog},
            {"window", window},
            {"shopFront", shopFront},
            {"breakWindow", breakWindow},
            {"tabbedWindow", tabbedWindow},
            {"halfPanel", halfPanel},
            {"card", plainCard},
            {"titledCard", titledCard},
            {"showCard", showCard},
            {"lockedCard", lockedCard},
            {"veil", veil},
            {"dailyMission", dailyMission},
            {"townMission", townMission},
            {"conditions", conditions},
            {"stampPlace", stampPlace},
            {"goodsFrame", goodsFrame},
            {"plate", plate},
            {"namePlate", namePlate},
            {"hollow", hollow},
            {"note", note},
            {"strip", strip},
            {"listRow", listRow},
            {"speech", speech},
            {"groove", groove},
            {"barFill", barFill},
            {"rule", rule},
            {"pole", pole},
            {"checkBox", checkBox},
            {"black", black},
            {"nothing", nothing}};
}

}  // namespace art::ui
