#pragma once

#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "engine/picture/Pixels.h"

inline constexpr uint32_t blackPixel = 0xff000000, whitePixel = 0xffffffff;
inline constexpr uint32_t redPixel = 0xffff0000, greenPixel = 0xff00ff00, bluePixel = 0xff0000ff;

// The pixel whose lower left corner is that design point, in a picture with one pixel to the point.
inline uint32_t pixelAt(const engine::Pixels& picture, int x, int y) { return picture.at(x, picture.height - 1 - y); }

// In the channel where they differ most.
inline int distance(uint32_t a, uint32_t b) {
    int most = 0;
    for (const int shift : {0, 8, 16, 24})
        most = std::max(most, std::abs(int(a >> shift & 255) - int(b >> shift & 255)));
    return most;
}

inline int distance(const engine::Pixels& a, const engine::Pixels& b) {
    if (a.width != b.width || a.height != b.height) return 255;
    int most = 0;
    for (size_t i = 0; i < a.data.size(); ++i) most = std::max(most, distance(a.data[i], b.data[i]));
    return most;
}

// Drivers round differently.
MATCHER_P3(IsAbout, red, green, blue, "") {
    *result_listener << engine::fillIn("is (%d, %d, %d)", arg >> 16 & 255, arg >> 8 & 255, arg & 255);
    return distance(arg, uint32_t(blackPixel | red << 16 | green << 8 | blue)) <= 2;
}

// Red and green above, blue and white below.
inline engine::Pixels quarters(int width, int height) {
    engine::Pixels picture(width, height);
    for (int y = 0; y < height; ++y) {
        const bool upper = y < height / 2;
        for (int x = 0; x < width; ++x)
            picture.at(x, y) = x < width / 2 ? (upper ? redPixel : bluePixel) : (upper ? greenPixel : whitePixel);
    }
    return picture;
}
