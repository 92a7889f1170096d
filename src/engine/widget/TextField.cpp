/*
 * Edits one line of text, held as code points in `letters_`, with a caret, a selection that is all
 * or nothing, and an input method's unfinished text in `composing_`. focus puts a Typist into the
 * stage's `typing`, through which events reach handle, and from there insert, erase or moveCaret.
 * These end in refresh, which rebuilds the label and scrolls it to the caret. handle alone reports
 * onChange, so setText and blur are silent.
 */
#include "engine/widget/TextField.h"

#include "engine/core/Utf8.h"
#include "engine/draw/Display.h"
#include "engine/draw/DrawList.h"
#include "engine/scene/Stage.h"
#include "engine/text/Fonts.h"
#include "engine/text/Typeface.h"

namespace engine {

namespace {

constexpr float caretWidth = 3;
constexpr double blinkSeconds = 0.5;

}  // namespace

// A type of its own, so that a field can tell whether the keyboard is still its.
struct TextField::Typist {
    TextField* field;

    void operator()(const Event& event) const { field->handle(event); }
};

TextField::TextField(Size size, std::string_view font, float fontSize)
    : size_(size), label_(Label::make("", font, fontSize)) {
    label_->anchor = {0, 0.5f};
}

std::string TextField::text() const { return encodeUtf8(with(composing_)); }

// Fonts have blanks of many widths, and other letters without a picture.
bool TextField::isBlank(char32_t letter) const {
    Typeface& face = Fonts::get().face(label_->style().font);
    return !Fonts::get().faceFor(letter, face).glyph(letter, {.size = label_->style().fontSize}).picture;
}

std::string TextField::visibleText() const {
    const auto marks = [this](char32_t letter) { return !isBlank(letter); };
    const std::u32string letters = with(composing_);
    const auto first = std::ranges::find_if(letters, marks);
    // The backward search stops at `first`. If there are blanks only, `first` is the end, nothing
    // is left to search and the result is empty.
    const auto last = std::find_if(letters.rbegin(), std::make_reverse_iterator(first), marks).base();
    return encodeUtf8({first, last});
}

// Without those that no font can show, such as emoji: they would stand there as boxes.
std::u32string TextField::printable(std::string_view text) const {
    Fonts& fonts = Fonts::get();
    Typeface& face = fonts.face(label_->style().font);
    // Text that cannot be decoded counts as empty.
    std::u32string letters = decodeUtf8(text).value_or(U"");
    std::erase_if(letters, [&](char32_t c) { return c < U' ' || c == 0x7f || !fonts.faceFor(c, face).has(c); });
    return letters;
}

void TextField::setText(std::string_view text) {
    letters_.clear();
    // A field once full would take nothing in, so this is reset before insert. The caret goes to 0
    // at once, because refresh and with insert at `caret_`, which must not lie beyond the letters.
    full_ = false;
    moveCaret(0);
    insert(printable(text));
}

void TextField::selectAll() {
    selected_ = !letters_.empty();
    refresh();
}

void TextField::focus() {
    // Outside the scene the wish is just noted, and entered calls this again.
    focusOnEntry_ = !inScene();
    if (focusOnEntry_) return;
    // This takes the place of another field's Typist, and that field's focused turns false by
    // itself.
    Stage::get().typing = Typist{this};
    if (Display* display = Display::getInstance()) display->startTyping([this] { return worldBounds(); });
    refresh();
}

void TextField::blur() {
    focusOnEntry_ = false;
    cancel(blink_);
    // A field that has lost `typing` to another must not stop the keyboard for it.
    if (!focused()) return;
    Stage::get().typing = nullptr;
    if (Display* display = Display::getInstance()) display->stopTyping();
    // Taken out of the field first, because insert clears `composing_` before it reads its
    // argument.
    insert(std::exchange(composing_, {}));  // it stood there like the rest
}

bool TextField::focused() const {
    const Typist* typist = Stage::get().typing.target<Typist>();
    return typist && typist->field == this;
}

void TextField::handle(const Event& event) {
    // Comparing the whole text keeps caret moves and refused letters from being reported as
    // changes.
    const std::string before = text();
    if (event.kind == Event::Kind::text) {
        insert(printable(event.text));
    } else if (event.kind == Event::Kind::composing) {
        // Unfinished text replaces a selection just as typed text does in insert.
        if (selected_ && !event.text.empty()) erase(0);
        composing_ = printable(event.text);
        refresh();
    } else if (event.kind == Event::Kind::key && composing_.empty()) {  // else the key is the input method's
        pressed(event.key);
    }
    if (text() != before) notify(onChange);
}

void TextField::pressed(Key key) {
    const int end = int(letters_.size());
    switch (key) {
    case Key::enter: return notify(onEnter);
    case Key::back: return notify(onBack);
    // At the start this passes -1, for which erase removes no single letter.
    case Key::backspace: return erase(caret_ - 1);
    case Key::erase: return erase(caret_);
    // With everything selected, left and right go to the ends of the text instead of one letter
    // on.
    case Key::left: return moveCaret(selected_ ? 0 : caret_ - 1);
    case Key::right: return moveCaret(selected_ ? end : caret_ + 1);
    case Key::home: return moveCaret(0);
    case Key::end: return moveCaret(end);
    case Key::selectAll: return selectAll();
    }
}

void TextField::moveCaret(int to) {
    caret_ = std::clamp(to, 0, int(letters_.size()));
    selected_ = false;
    refresh();
}

void TextField::insert(std::u32string_view letters) {
    composing_.clear();
    if (selected_ && !letters.empty()) erase(0);
    std::u32string longer = with(letters);
    // with adds letters in order and stops at the first that does not fit, so the growth is the
    // number taken in. Of three letters with room for two, two are kept and `full_` is set. From
    // then on even a narrower letter is refused, until erase or setText makes room.
    const size_t taken = longer.size() - letters_.size();
    full_ = full_ || taken < letters.size();
    letters_ = std::move(longer);
    caret_ += int(taken);
    refresh();
}

// What stands there once these have been typed, as far as there is room for them.
std::u32string TextField::with(std::u32string_view typed) const {
    std::u32string letters = letters_;
    for (size_t i = 0; i < typed.size() && !full_; ++i) {
        std::u32string longer = letters;
        // Letters are tried one at a time, each behind the one before it, so what fits is a
        // beginning of `typed` without gaps.
        longer.insert(caret_ + i, 1, typed[i]);
        if (!fits(longer)) break;
        letters = std::move(longer);
    }
    return letters;
}

void TextField::erase(int letter) {
    // After this no index is in range, so the next line does nothing, and moveCaret clamps the
    // caret to 0 whatever `letter` was.
    if (selected_) letters_.clear();
    if (letter >= 0 && letter < int(letters_.size())) letters_.erase(letter, 1);
    full_ = false;
    moveCaret(std::max(letter, 0));
}

bool TextField::fits(const std::u32string& letters) const {
    if (maxLength > 0 && int(letters.size()) > maxLength) return false;
    // The width is found by laying out a label in the same style. A limit of 0 or less means none,
    // here and for `maxLength`.
    return maxWidth <= 0 || make<Label>(encodeUtf8(letters), label_->style())->size().w <= maxWidth;
}

void TextField::refresh() {
    std::u32string shown = letters_;
    shown.insert(caret_, composing_);
    label_->setText(encodeUtf8(shown));
    // The caret stays in sight, and no room is left free behind a long text.
    const float room = size_.w - caretWidth, caret = before(caret_ + composing_.size());
    // Shifts the label no further than it must. In a field 100 wide the room is 97, so a caret at
    // 120 moves a label from 0 to -23. The next line pulls it back to the right when the text gets
    // shorter.
    const float start = std::clamp(label_->position.x, -caret, room - caret);
    label_->position = {std::clamp(start, std::min(0.f, room - label_->size().w), 0.f), size_.h / 2};
    // The caret shows at once after a change, and the old timer is cancelled so that its blinking
    // starts afresh.
    caretOn_ = true;
    cancel(blink_);
    if (focused()) blink_ = every(blinkSeconds, [this](float) { caretOn_ = !caretOn_; });
}

float TextField::before(size_t letter) const { return letter == 0 ? 0 : label_->cell(int(letter) - 1).right(); }

void TextField::draw(DrawList& list, const Transform& world) const {
    const float height = label_->style().fontSize * 1.2f, bottom = (size_.h - height) / 2;
    const float start = label_->position.x, caret = start + before(caret_ + composing_.size());
    list.pushClip(world.bounds({{}, size_}));
    if (focused() && selected_) list.solid({start, bottom, label_->size().w, height}, world, {selection, opacity});
    label_->ink = tint();
    label_->paint(list, world);
    // Unfinished text is marked by a line one point high, from the caret's place in `letters_` to
    // the end of what is being composed.
    if (focused() && !composing_.empty())
        list.solid({start + before(caret_), bottom, caret - start - before(caret_), 1}, world, tint());
    if (focused() && !selected_ && caretOn_) list.solid({caret, bottom, caretWidth, height}, world, tint());
    list.popClip();
}

Take TextField::touchBegan(const Touch& touch) {
    if (!accepts(touch)) return Take::no;
    focus();
    // Measured from the start of the label, which may be scrolled. The loop stops at the first
    // letter whose middle is not left of the finger, so a touch on the right half of a letter puts
    // the caret behind it.
    const float at = toLocal(touch.position).x - label_->position.x;
    int letter = 0;
    while (letter < int(letters_.size()) && label_->cell(letter).middle().x < at) ++letter;
    // While text is being composed the label also holds letters that are not in `letters_`, so its
    // cells do not give a place for the caret.
    if (composing_.empty()) moveCaret(letter);
    return taken();
}

void TextField::entered() {
    Widget::entered();
    if (focusOnEntry_) focus();
}

void TextField::left() {
    Widget::left();
    // A Typist holds a bare pointer to its field, so a field that leaves the scene gives up
    // `typing`.
    blur();
}

}  // namespace engine
