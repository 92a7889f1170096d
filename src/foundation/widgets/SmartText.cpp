/*
 * Shows text whose marked spans can be coloured by tag, and which can grow while it is pressed.
 * setString splits markup into the shown text and its spans; the setTextColor calls work on those
 * spans and so come after it.
 */
#include "foundation/widgets/SmartText.h"

#include "engine/core/Utf8.h"

using namespace engine;

namespace {

constexpr Vec2 pressedScaleOffset{0.5f, 0.5f};

}  // namespace

Ref<SmartText> SmartText::create(std::string_view markup, std::string_view font, float size) {
    const Ref<SmartText> created = engine::make<SmartText>(TextStyle{std::string(font), size});
    created->setString(markup);
    return created;
}

void SmartText::setString(std::string_view markup) {
    if (markup == text()) return;
    std::optional<std::u32string> letters = decodeUtf8(markup);
    // Text that cannot be decoded leaves the old text and spans as they were.
    if (!letters) return;
    MarkedText parsed = parseMarkup(std::move(*letters));
    spans = std::move(parsed.spans);
    resetLetters();
    setText(parsed.shown);
}

void SmartText::setTextColor(Tint base) {
    if (spans.empty()) {
        ink = base;
        return;
    }
    int from = 0;
    for (const TextSpan& span : spans) {
        colorLetters(from, span.start, base.color);
        // Spans 2 to 5 and 7 to 9 in 12 letters leave 0 to 2, 5 to 7 and 9 to 12 for the base
        // colour. The maximum keeps overlapping spans from moving the start back.
        from = std::max(from, span.end);
    }
    colorLetters(from, length(), base.color);
}

void SmartText::setTextColor(std::string_view tagName, Color marked) {
    for (const TextSpan& span : spans) {
        if (span.tagName == tagName) colorLetters(span.start, span.end, marked);
    }
}

Ref<SmartText> SmartText::clone() const {
    const Ref<SmartText> copy = engine::make<SmartText>(style());
    copy->setText(text());
    copy->ink = ink;
    copy->touchScaleChangeEnabled = touchScaleChangeEnabled;
    return copy;
}

Take SmartText::touchBegan(const Touch& touch) {
    if (!touchScaleChangeEnabled || normalScale || !covers(touch.position)) return Take::no;
    // A filled normalScale also marks the press, so a second touch is refused until touchEnded
    // empties it.
    normalScale = std::exchange(scale, scale + pressedScaleOffset);
    return Take::swallow;
}

void SmartText::touchEnded(const Touch& touch) {
    if (normalScale) scale = *std::exchange(normalScale, std::nullopt);
}
