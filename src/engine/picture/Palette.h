#pragma once

#include "engine/picture/Pixels.h"

namespace engine {

// How far a channel may be off: where bands would show, and in the mixed pixels along edges, where nothing does.
// Transparent pixels stay transparent and opaque ones opaque.
struct Tolerance {
    int smooth = 1, edge = 10;
};

// A picture as one byte a pixel. What no colour of the palette comes near is kept as it is, so the loss is bounded.
struct Paletted {
    static constexpr int mostColors = 255;
    static constexpr uint8_t literal = 255;  // the index of "the next of the literals"

    std::vector<uint32_t> colors;
    std::vector<uint8_t> indices;
    std::vector<uint32_t> literals;
};

Paletted paletted(const Pixels& picture, Tolerance tolerance = {});

}  // namespace engine
