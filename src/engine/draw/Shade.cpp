#include "engine/draw/Shade.h"

namespace engine {
namespace {

constexpr uint32_t opacity = nightTint.opacity, whole = 255 * 255;

constexpr uint32_t share(uint32_t value) { return (value + whole / 2) / whole; }

template <class Channel>
uint32_t withChannels(uint32_t pixel, uint32_t alpha, const Channel& channel) {
    constexpr Color tint = nightTint.color;
    return alpha << 24 | channel(pixel >> 16 & 255, tint.r) << 16 | channel(pixel >> 8 & 255, tint.g) << 8 |
           channel(pixel & 255, tint.b);
}

// The tint multiplies the copy, so black stays black.
uint32_t underOverlay(uint32_t pixel) {
    const uint32_t alpha = pixel >> 24;
    return withChannels(pixel, alpha + share(opacity * alpha * (255 - alpha)), [&](uint32_t value, uint32_t tint) {
        return share(value * (whole - opacity * alpha + opacity * tint));
    });
}

// Right only on a ground that is veiled too.
uint32_t underVeil(uint32_t pixel) {
    const uint32_t alpha = pixel >> 24;
    return withChannels(pixel, alpha, [&](uint32_t value, uint32_t tint) {
        return share(value * (255 - opacity) * 255 + opacity * tint * alpha);
    });
}

}  // namespace

uint32_t shaded(uint32_t pixel, Shade shade) {
    if (shade == Shade::none) return pixel;
    return shade == Shade::overlay ? underOverlay(pixel) : underVeil(pixel);
}

void bake(std::span<uint32_t> pixels, Shade shade) {
    if (shade == Shade::none) return;
    // Most pixels are like the one before.
    uint32_t last = 0, lastShaded = 0;
    for (uint32_t& pixel : pixels) {
        if (pixel != last) lastShaded = shaded(last = pixel, shade);
        pixel = lastShaded;
    }
}

}  // namespace engine
