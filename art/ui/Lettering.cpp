#include <stdexcept>

#include "core/Strings.h"
#include "ui/Pieces.h"
#include "ui/Symbols.h"

// Pictures that are mostly words or digits.
namespace art::ui {
namespace {

// Draws the icon at the left and answers the rest.
Rect afterIcon(const Face& f, Rect r) {
    if (f.icons.empty()) return r;
    const double size = std::min(r.h, 56.);
    symbol(f, f.icon(), r.at(0, .5) + Point{size / 2, 0}, size);
    return r.cut(size + 3, 0, 0, 0);
}

void caption(const Face& f) {
    f.c.setOutline(0);
    write(f, f.words, afterIcon(f, f.whole().inset(1)), std::min(f.h() * .74, 30.));
}

void heading(const Face& f) {
    f.c.setOutline(0);
    write(f, f.words, f.whole().inset(1), f.h() * .66, ink, 0);
}

void whiteCaption(const Face& f) {
    f.c.setOutline(0);
    label(f, f.words, f.whole().cut(4, 1, 4, 3), f.h() * .66, f.color);
}

void tabCaption(const Face& f) {
    f.c.setOutline(0);
    const Rect box = f.whole().cut(3, 1, 3, 3);
    if (f.on()) return label(f, f.words, box, 23, f.color);
    write(f, f.words, box, 23);
}

void title(const Face& f) {
    f.c.setOutline(1);
    ribbon(f, f.whole().inset(2), f.color, f.words);
}

void poster(const Face& f) {
    f.c.setOutline(0);
    headline(f, f.words, f.whole().inset(2), std::min(f.h() * .72, 88.), f.color);
}

void tag(const Face& f) {
    if (f.words.empty() && f.icons.empty()) return;
    f.c.setOutline(2);
    const Rect r = f.whole().inset(2.5);
    f.pill(r).vertical(f.color.lighter(.25), f.color);
    label(f, f.words, afterIcon(f, r.cut(r.h * .24, 1, r.h * .28, 1)), std::min(r.h * .72, 26.), f.color);
}

void emblem(const Face& f) {
    f.c.setOutline(2);
    f.shape(f.whole().inset(2.5), 9).vertical(f.color.lighter(.6), f.color.lighter(.15));
    for (size_t i = 0; i < f.icons.size(); ++i)
        symbol(f, f.icon(i), f.whole().at((i + 1.) / (f.icons.size() + 1), .5), f.h() - 10);
}

void stampIn(const Face& f, Rect r, double radius) {
    f.c.setOutline(0);
    f.c.rotated(r.centre(), -.2 * f.h() / std::max(f.w(), f.h() * 1.4), [&] {
        const double line = std::clamp(r.h * .06, 2., 5.);
        f.shape(r, radius).fill(color::white.faded(.88)).stroke(f.color, line);
        if (r.h > 50) f.shape(r.inset(line * 1.6), radius - line * 1.6).stroke(f.color, line * .4);
        write(f, f.words, r.inset(r.h > 50 ? line * 3 : line * 1.5), r.h * .7, f.color);
    });
}

void stamp(const Face& f) { stampIn(f, f.body().cut(f.w() * .03, f.h() * .09, f.w() * .03, f.h() * .09), f.h() * .18); }
void seal(const Face& f) { stampIn(f, f.body(), f.h() / 2 - 3); }

void said(const Face& f) {
    f.c.setOutline(0);
    write(f, f.words, f.whole().inset(4), 32, ink, 0);
}

// The cat is part of it: else it would be the father who mews.
void miaow(const Face& f) {
    bubble(f, f.body().cut(176, 8, 0, 8), {150, f.h() * .45});
    symbolIn(f, "cat_info.png", {-20, 4, 200, f.h() - 8});
    symbol(f, "paw", {f.w() - 62, f.h() / 2}, 56);
    write(f, f.words, f.whole().cut(196, 20, 96, 20), 46);
}

void balloon(const Face& f) {
    const Rect r = f.body().cut(0, 0, 0, std::min(f.h() * .2, 18.));
    bubble(f, r, {f.w() / 2, f.h() - 3}, f.color.lighter(.8));
    write(f, f.words, afterIcon(f, r.cut(9, 3, 9, 3)), std::min(r.h * .6, 27.));
}

void instruction(const Face& f) {
    const Rect sheet = panel(f, f.body().cut(0, f.h() * .07, 0, f.h() * .07), f.color.lighter(.3), 0, card, 5);
    write(f, f.words, afterIcon(f, sheet.cut(16, 5, 16, 5)), 29);
}

void emptyList(const Face& f) {
    f.c.setOutline(0);
    well(f, f.whole().inset(1), 0xF9E6BE, 22);
    write(f, f.words, afterIcon(f, f.whole().cut(26, 10, 26, 10)), 26);
}

constexpr Color figureLine = 0x42261A;

// Figures are read on paper, on buttons and over the map alike.
void paintFigure(Shape letters, Color color, double line) {
    letters.stroke(figureLine, 2 * line).vertical(color.lighter(.6), color);
}

void figure(const Face& f, const std::string& text, Rect cell) {
    const bool wide = text.size() > 1;
    const TextStyle style{.size = cell.h * (wide ? .78 : .93),
                          .maxWidth = cell.w - (wide ? 4.5 : 2.5),
                          .language = text == "秭" || text == "亿" ? Language::Simplified : Language::Japanese};
    paintFigure(f.c.letters(text, cell.centre(), style), f.color, cell.h < 22 ? 1.6 : 2.1);
}

// As wide as its cell allows, so that a number holds together. The cell's sides stay empty: filtering reaches over
// them.
void digit(const Face& f, const std::string& text, Rect cell) {
    constexpr double emptySide = .75, inkShare = .86;  // of a digit's advance
    const double line = std::clamp(cell.h * .095, 1.7, 2.8);
    const TextStyle style{.size = cell.h * .93};
    const double room = cell.w - 2 * (emptySide + line);
    const double stretch = std::min(1.25, room / (f.c.textWidth("0", style) * inkShare));
    f.shape(cell.cut(emptySide, 0, emptySide, 0)).clip([&] {
        f.c.mapped(cell.centre(), {stretch, 0}, {0, 1},
                   [&] { paintFigure(f.c.letters(text, {}, style), f.color, line); });
    });
}

// The words are the characters, one a cell; the description begins with the size of a cell.
void digits(const Face& f) {
    f.c.setOutline(0);
    const double width = f.w() / f.words.size();
    const std::vector<int> cell = numbersIn(f.picture.what());
    if (cell.empty() || width != cell.front()) throw std::runtime_error("the characters do not match the cells");
    for (size_t i = 0; i < f.words.size(); ++i) digit(f, f.words.substr(i, 1), {i * width, 0, width, f.h()});
}

void glyph(const Face& f) {
    f.c.setOutline(0);
    figure(f, f.icon(), f.whole());
}

// A letter between two groups of digits must not read as one more digit: it is smaller, stands on their foot, and has
// a gap behind it. The small letters come after the capitals, and mean far more: they lie on a green disc.
void unitLetter(const Face& f) {
    f.c.setOutline(0);
    const Point at{f.w() * .4, f.h() * .58};
    if (std::islower(f.icon().front())) {
        f.c.circle(at, f.h() * .35).vertical(0x4CCB8F, 0x1E9A66).stroke(figureLine, 1.6);
        f.c.letters(f.icon(), at - Point{0, f.h() * .03}, {.size = f.h() * .56}).fill(color::white);
        return;
    }
    const TextStyle style{.size = f.h() * .68, .maxWidth = f.w() * .58};
    paintFigure(f.c.letters(f.icon(), {f.w() * .38, f.h() * .6}, style), f.color, 2.2);
}

}  // namespace

Looks letteringLooks() {
    return {{"caption", caption},
            {"heading", heading},
            {"whiteCaption", whiteCaption},
            {"tabCaption", tabCaption},
            {"title", title},
            {"poster", poster},
            {"tag", tag},
            {"emblem", emblem},
            {"stamp", stamp},
            {"seal", seal},
            {"said", said},
            {"miaow", miaow},
            {"balloon", balloon},
            {"instruction", instruction},
            {"emptyList", emptyList},
            {"digits", digits},
            {"glyph", glyph},
            {"unitLetter", unitLetter}};
}

}  // namespace art::ui
