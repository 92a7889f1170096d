#pragma once

#include "engine/picture/Pixels.h"

namespace engine {

// A picture as one byte a pixel. What no colour of the palette comes near is kept as it is, so the loss is bounded.
struct Paletted {
    static constexpr int mostColors = 255;
    static constexpr uint8_t literal = 255;  // the index of "the next of the literals"
    // How far a channel may be off: where bands would show, and in the mixed pixels along edges, where nothing does.
    // Transparent pixels stay transparent and opaque ones opaque.
    static constexpr int smoothTolerance = 1, edgeTolerance = 10;

    std::vector<uint32_t> colors;
    std::vector<uint8_t> indices;
    std::vector<uint32_t> literals;
};

Paletted paletted(const Pixels& picture);

}  // namespace engine
