/*
 * Remembers the latest call on each grid cell and errs towards overlap: two quads that share a
 * cell count as touching even where their pixels do not meet.
 */
#include "engine/draw/Cover.h"

#include <algorithm>

namespace engine {

void Cover::reset(PixelSize screen) {
    cellsPerPixel_ = {float(columns) / float(screen.width), float(rows) / float(screen.height)};
    lastCalls_ = {};
}

Cells Cover::cellsOf(const Rect& pixels) const {
    const auto column = [&](float x) { return int(std::clamp(x * cellsPerPixel_.x, 0.f, columns - 1.f)); };
    const auto row = [&](float y) { return int(std::clamp(y * cellsPerPixel_.y, 0.f, rows - 1.f)); };
    // On a screen 1280 wide a cell has 20 pixels, so 30 to 70 gives columns 1 to 3. What lies
    // outside falls on the border cells. With y counted downwards, top() is the lower edge.
    return {column(pixels.x), row(pixels.y), column(pixels.right()), row(pixels.top())};
}

int Cover::lastCallOn(const Cells& cells) const {
    uint16_t last = 0;
    for (int row = cells.top; row <= cells.bottom; ++row)
        for (int column = cells.left; column <= cells.right; ++column) last = std::max(last, lastCalls_[row][column]);
    return last;
}

void Cover::drawOn(const Cells& cells, int call) {
    for (int row = cells.top; row <= cells.bottom; ++row)
        std::fill_n(&lastCalls_[row][cells.left], cells.right - cells.left + 1, uint16_t(call));
}

}  // namespace engine
