#pragma once

#include <array>
#include <cstdint>

#include "engine/core/Geometry.h"
#include "engine/picture/Pixels.h"

namespace engine {

// A block of a grid; all four sides belong to it.
struct Cells {
    int left, top, right, bottom;
};

// Which call has drawn last on each part of the screen, on a coarse grid: what comes later may be drawn by that call
// or any after it, and the picture stays the same.
class Cover {
public:
    void reset(PixelSize screen);
    Cells cellsOf(const Rect& pixels) const;

    int lastCallOn(const Cells& cells) const;
    void drawOn(const Cells& cells, int call);

private:
    static constexpr int columns = 64, rows = 48;

    Vec2 cellsPerPixel_;
    std::array<std::array<uint16_t, columns>, rows> lastCalls_{};
};

}  // namespace engine
