/*
 * Computes sample pictures, so that the benchmarks need no image files. paintShape asks depthIn
 * for each pixel how deep it lies, and derives coverage and shading from that. Equal arguments
 * give equal pixels.
 */
#include "Samples.h"

#include <algorithm>
#include <cmath>

using namespace engine;

namespace {

// How many pixels inside the shape a point lies; x and y run from -1 to 1.
float depthIn(Shape shape, float x, float y, PixelSize size) {
    const float radius = float(std::min(size.width, size.height)) / 2;
    switch (shape) {
    case Shape::diamond: return (1 - std::abs(x) - std::abs(y)) * radius + 1;
    case Shape::house: return std::min(0.85f - std::abs(x), 0.96f - std::abs(y) - 0.45f * std::abs(x)) * radius;
    case Shape::ball: return (0.95f - std::sqrt(x * x + y * y)) * radius;
    case Shape::meadow: break;
    }
    // The meadow has no edge: every point counts as equally deep.
    return radius;
}

}  // namespace

Pixels paintShape(Shape shape, PixelSize size, unsigned seed) {
    // The multiplication spreads neighbouring seeds over the colours, and the mask keeps each
    // channel at 96 or more.
    const uint32_t color = seed * 2654435761u | 0x606060;
    Pixels picture(size.width, size.height);
    for (int y = 0; y < size.height; ++y) {
        for (int x = 0; x < size.width; ++x) {
            // Measures at the middle of the pixel: in a width of 100, x = 0 becomes -0.99.
            const float depth = depthIn(shape, (2.f * x + 1) / size.width - 1, (2.f * y + 1) / size.height - 1, size);
            if (depth <= 0) continue;
            const float alpha = std::min(depth, 1.f);
            const float light = depth < 3                            ? 0.4f
                                : x / 22 % 3 == 1 && y / 26 % 2 == 0 ? 0.7f
                                                                     : 1 - 0.2f * y / size.height;
            // The channels are multiplied by alpha here, so the picture is premultiplied.
            const auto channel = [&](int shift) { return uint32_t((color >> shift & 255) * light * alpha) << shift; };
            picture.at(x, y) = uint32_t(255 * alpha) << 24 | channel(16) | channel(8) | channel(0);
        }
    }
    return picture;
}
