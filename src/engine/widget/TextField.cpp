#include "engine/widget/TextField.h"

#include "engine/core/Utf8.h"
#include "engine/draw/Display.h"
#include "engine/draw/DrawList.h"
#include "engine/scene/Stage.h"

namespace engine {

namespace {

constexpr float caretWidth = 2;
constexpr double blinkSeconds = 0.5;

std::u32string printable(std::string_view text) {
    std::u32string letters = decodeUtf8(text).value_or(U"");
    std::erase_if(letters, [](char32_t c) { return c < U' ' || c == 0x7f; });
    return letters;
}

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

std::string TextField::text() const { return encodeUtf8(letters_); }

void TextField::setText(std::string_view text) {
    letters_ = printable(text);
    const size_t offered = letters_.size();
    if (maxLength > 0) letters_ = letters_.substr(0, maxLength);
    for (; maxWidth > 0; letters_.pop_back()) {
        label_->setText(encodeUtf8(letters_));
        if (letters_.empty() || label_->size().w <= maxWidth) break;
    }
    full_ = letters_.size() < offered;
    composing_.clear();
    refresh();
}

void TextField::focus() {
    focusOnEntry_ = !inScene();
    if (focusOnEntry_) return;
    Stage::get().typing = Typist{this};
    if (Display* display = Display::getInstance()) display->startTyping(worldBounds());
    refresh();
}

void TextField::blur() {
    focusOnEntry_ = false;
    cancel(blink_);
    if (!focused()) return;
    Stage::get().typing = nullptr;
    if (Display* display = Display::getInstance()) display->stopTyping();
    composing_.clear();
    refresh();
}

bool TextField::focused() const {
    const Typist* typist = Stage::get().typing.target<Typist>();
    return typist && typist->field == this;
}

void TextField::handle(const Event& event) {
    if (event.kind == Event::Kind::text) {
        composing_.clear();
        full_ ? refresh() : edit(letters_ + printable(event.text));
    } else if (event.kind == Event::Kind::composing) {
        composing_ = encodeUtf8(printable(event.text));
        refresh();
    } else if (event.kind == Event::Kind::key && composing_.empty()) {  // else the key is the input method's
        pressed(event.key);
    }
}

void TextField::pressed(Key key) {
    if (key == Key::enter) notify(onEnter);
    if (key == Key::back) notify(onBack);
    if (key == Key::backspace && !letters_.empty()) edit(letters_.substr(0, letters_.size() - 1));
}

void TextField::edit(std::u32string letters) {
    const std::u32string before = letters_;
    setText(encodeUtf8(letters));
    if (letters_ != before) notify(onChange);
}

void TextField::refresh() {
    label_->setText(text());
    typedWidth_ = label_->size().w;
    label_->setText(text() + composing_);
    // The end of a long text stays in sight.
    label_->position = {std::min(0.f, size_.w - caretWidth - label_->size().w), size_.h / 2};
    caretOn_ = true;
    cancel(blink_);
    if (focused()) blink_ = every(blinkSeconds, [this](float) { caretOn_ = !caretOn_; });
}

void TextField::draw(DrawList& list, const Transform& world) const {
    list.pushClip(world.bounds({{}, size_}));
    label_->ink = tint();
    label_->paint(list, world);
    if (focused()) {
        const float height = label_->style().fontSize * 1.1f, bottom = (size_.h - height) / 2;
        const float typedEnd = label_->position.x + typedWidth_, end = label_->position.x + label_->size().w;
        if (!composing_.empty()) list.solid({typedEnd, bottom - 2, end - typedEnd, 1}, world, tint());
        if (caretOn_) list.solid({end, bottom, caretWidth, height}, world, tint());
    }
    list.popClip();
}

Take TextField::touchBegan(const Touch& touch) {
    if (!accepts(touch)) return Take::no;
    focus();
    return taken();
}

void TextField::entered() {
    Widget::entered();
    if (focusOnEntry_) focus();
}

void TextField::left() {
    Widget::left();
    blur();
}

}  // namespace engine
