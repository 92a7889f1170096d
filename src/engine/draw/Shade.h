#pragma once

#include <cstdint>
#include <span>

#include "engine/core/Color.h"

namespace engine {

// What is laid over pictures at night. Such overlays cost nothing: they are folded into what they cover.
inline constexpr Tint nightTint{hex("05204a"), 178};

// What has been folded into a picture.
enum class Shade : uint8_t {
    none,
    overlay,  // a copy of itself in the night's tint
};
inline constexpr int shadeCount = 2;

// Makes of each premultiplied pixel the one that, blended once, gives what it and its shade give one after the other.
void bake(std::span<uint32_t> pixels, Shade shade);

}  // namespace engine
