/*
 * Folds the night tint into premultiplied pixels in whole numbers: factors are scaled by 255 * 255
 * and rounded once, at the end.
 */
#include "engine/draw/Shade.h"

namespace engine {
namespace {

constexpr uint32_t opacity = nightTint.opacity, whole = 255 * 255;

constexpr uint32_t share(uint32_t value) { return (value + whole / 2) / whole; }

// The tint multiplies the copy, so black stays black.
uint32_t underOverlay(uint32_t pixel) {
    constexpr Color tint = nightTint.color;
    const uint32_t alpha = pixel >> 24;
    const auto channel = [&](int shift, uint32_t part) {
        return share((pixel >> shift & 255) * (whole - opacity * alpha + opacity * part)) << shift;
    };
    // Opaque stays 255, for the second term is then 0; alpha 100 at opacity 178 becomes 100 + 42 =
    // 142.
    const uint32_t covered = alpha + share(opacity * alpha * (255 - alpha));
    return covered << 24 | channel(16, tint.r) | channel(8, tint.g) | channel(0, tint.b);
}

}  // namespace

void bake(std::span<uint32_t> pixels, Shade shade) {
    if (shade == Shade::none) return;
    // Most pixels are like the one before.
    uint32_t last = 0, lastShaded = 0;
    // The starting pair holds without a call, since a pixel of 0 is shaded to 0.
    for (uint32_t& pixel : pixels) {
        if (pixel != last) lastShaded = underOverlay(last = pixel);
        pixel = lastShaded;
    }
}

}  // namespace engine
