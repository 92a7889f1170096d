/*
 * Sets a text as a row of equal cells cut from one strip picture. setText decodes the text once
 * into characters_; size multiplies their count by the cell width, and draw asks cellOf for each
 * one's place in the strip.
 */
#include "engine/sprite/Digits.h"

#include "engine/core/Utf8.h"
#include "engine/draw/DrawList.h"
#include "engine/sprite/Pictures.h"

namespace engine {

Ref<Digits> Digits::file(std::string_view text, std::string_view path, Size cell, char first) {
    return make<Digits>(text, Pictures::get().file(path), cell, first);
}

Digits::Digits(std::string_view text, FrameRef strip, Size cell, char first)
    : strip_(std::move(strip)), cell_(cell), first_(first) {
    anchor = {0.5, 0.5};
    setText(text);
}

void Digits::setText(std::string_view text) {
    auto characters = decodeUtf8(text);
    // Text that does not decode changes nothing, so text_ and characters_ stay in step.
    if (!characters) return;
    text_ = text;
    characters_ = std::move(*characters);
}

Size Digits::size() const { return {float(characters_.size()) * cell_.w, cell_.h}; }

Node::Description Digits::describe() const { return {strip_ ? strip_->name : "", text_}; }

std::optional<Rect> Digits::cellOf(char32_t character) const {
    if (!strip_ || cell_.w < 1 || cell_.h < 1) return {};
    const int columns = int(strip_->size.w / cell_.w), rows = int(strip_->size.h / cell_.h);
    const int index = int(character) - first_;
    if (index < 0 || index >= columns * rows) return {};
    // Rows count from the top, but y grows upwards. With cells of 10 by 20 in a strip of 100 by
    // 40, index 12 is column 2 of row 1, at (20, 0).
    return Rect({float(index % columns) * cell_.w, strip_->size.h - float(index / columns + 1) * cell_.h}, cell_);
}

void Digits::draw(DrawList& list, const Transform& world) const {
    for (size_t i = 0; i < characters_.size(); ++i) {
        const auto cell = cellOf(characters_[i]);
        if (!cell) continue;
        // Takes the cell from its place in the strip to i cell widths from the node's left edge.
        const Transform intoPlace{.tx = float(i) * cell_.w - cell->x, .ty = -cell->y};
        list.picture(*strip_, *cell, world * intoPlace, tint());
    }
}

}  // namespace engine
