/*
 * Lays out what GL reads for each corner of a quad, with its colour premultiplied.
 */
#pragma once

#include <array>

#include "engine/core/Color.h"

namespace engine {

struct Vertex {
    float x, y;  // pixels
    float u, v;  // shares of the texture
    std::array<uint8_t, 4> color;
};

constexpr std::array<uint8_t, 4> premultiplied(Tint tint) {
    // Adding 127 rounds to the nearest: 200 at opacity 128 gives 25727 / 255, thus 100.
    const auto times = [&](uint8_t channel) { return uint8_t((channel * tint.opacity + 127) / 255); };
    return {times(tint.color.r), times(tint.color.g), times(tint.color.b), tint.opacity};
}

}  // namespace engine
