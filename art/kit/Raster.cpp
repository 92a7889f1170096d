/*
 * Works on finished pictures whose pixels hold alpha in the top byte and colours already
 * multiplied by it. scaled() and over() do the blending in whole numbers; changeColors() goes back
 * to plain colours for changes of hue. A pixel of value 0 counts as empty, which is how margins,
 * loose pieces and edges are found.
 */
#include "kit/Raster.h"

#include <algorithm>
#include <cmath>

namespace art {
namespace {

int alphaOf(uint32_t pixel) { return pixel >> 24; }

// All four channels times factor / 255.
uint32_t scaled(uint32_t pixel, uint32_t factor) {
    // Two channels at once, each with 16 bits of room: 255 * 255 + 128 still fits, so nothing
    // spills into the neighbour. Adding the upper byte before the shift turns division by 256 into
    // a rounded one by 255: 200 * 128 gives 100.
    const auto scalePair = [factor](uint32_t pair) {
        pair = (pair & 0xFF00FF) * factor + 0x800080;
        return (pair + (pair >> 8 & 0xFF00FF)) >> 8 & 0xFF00FF;
    };
    // Red and blue as they stand, alpha and green moved down by a byte and back.
    return scalePair(pixel) | scalePair(pixel >> 8) << 8;
}

// No channel can overflow as long as none exceeds its own alpha: the top gives at most alpha, the
// bottom at most 255 - alpha.
uint32_t over(uint32_t top, uint32_t bottom) { return top + scaled(bottom, 255 - alphaOf(top)); }

uint32_t packed(Color color) {
    const auto byte = [](float value) { return uint32_t(std::clamp(value, 0.f, 1.f) * 255 + .5f); };
    // Starts opaque, so that scaling by the opacity sets alpha and multiplies the colours in one
    // go.
    return scaled(0xFF000000 | byte(color.r) << 16 | byte(color.g) << 8 | byte(color.b), byte(color.a));
}

template <class Change>
void changeColors(Pixels& picture, Change change) {
    for (uint32_t& pixel : picture.data) {
        const double alpha = alphaOf(pixel);
        // Empty pixels have no colour to recover, and the division below would be by zero.
        if (alpha == 0) continue;
        // Undoes the multiplication: red 64 at alpha 128 is a plain .5.
        const Color plain{(pixel >> 16 & 255) / alpha, (pixel >> 8 & 255) / alpha, (pixel & 255) / alpha, alpha / 255};
        pixel = packed(change(plain));
    }
}

struct Bounds {
    int left, top, right = 0, bottom = 0;  // right and bottom lie outside
};

Bounds drawnBounds(const Pixels& picture) {
    // Starts inside out, for min and max to narrow. If nothing is drawn, right stays 0, which the
    // callers test for.
    Bounds bounds{picture.width, picture.height};
    for (int y = 0; y < picture.height; ++y) {
        const uint32_t* row = &picture.data[size_t(y) * picture.width];
        int left = 0, right = picture.width;
        while (left < right && !row[left]) ++left;
        while (left < right && !row[right - 1]) --right;
        if (left < right)
            bounds = {std::min(bounds.left, left), std::min(bounds.top, y), std::max(bounds.right, right), y + 1};
    }
    return bounds;
}

// All that hangs together with the pixel at `start`, where nothing has been seen yet.
std::vector<size_t> pieceFrom(size_t start, const Pixels& picture, std::vector<bool>& seen) {
    // The list is also the queue: it grows while the loop walks it, hence the index instead of an
    // iterator.
    std::vector<size_t> piece{start};
    seen[start] = true;
    for (size_t next = 0; next < piece.size(); ++next) {
        const int x = int(piece[next] % picture.width), y = int(piece[next] / picture.width);
        // Diagonal neighbours count as connected.
        for (int row = std::max(y - 1, 0); row <= std::min(y + 1, picture.height - 1); ++row) {
            for (int column = std::max(x - 1, 0); column <= std::min(x + 1, picture.width - 1); ++column) {
                const size_t neighbour = size_t(row) * picture.width + column;
                if (seen[neighbour] || !picture.data[neighbour]) continue;
                // Marked when queued, not when visited, or several neighbours would queue the same
                // pixel.
                seen[neighbour] = true;
                piece.push_back(neighbour);
            }
        }
    }
    return piece;
}

// Compares sums, so faint pixels weigh little. An opaque pixel needs more than 204 in its darkest
// channel: 230, 220, 210 passes, 255, 255, 200 does not.
bool isWhite(const std::vector<size_t>& piece, const Pixels& picture) {
    int darkest = 0, white = 0;
    for (const size_t i : piece) {
        const uint32_t pixel = picture.data[i];
        darkest += std::min({pixel >> 16 & 255, pixel >> 8 & 255, pixel & 255});
        white += alphaOf(pixel);
    }
    return darkest > white * .8;
}

}  // namespace

Pixels trimmed(const Pixels& picture) {
    const Bounds bounds = drawnBounds(picture);
    // An empty picture becomes a single pixel rather than one without size.
    if (bounds.right == 0) return {1, 1};
    Pixels cut(bounds.right - bounds.left, bounds.bottom - bounds.top);
    for (int y = 0; y < cut.height; ++y)
        for (int x = 0; x < cut.width; ++x) cut.at(x, y) = picture.at(bounds.left + x, bounds.top + y);
    return cut;
}

void dropSpecks(Pixels& picture) {
    constexpr size_t largest = 100;
    std::vector<bool> seen(picture.data.size());
    for (size_t i = 0; i < seen.size(); ++i) {
        if (seen[i] || !picture.data[i]) continue;
        // Large pieces are gathered whole too, since that marks them as seen; otherwise their
        // remains would be looked at again.
        const std::vector<size_t> piece = pieceFrom(i, picture, seen);
        if (piece.size() > largest || !isWhite(piece, picture)) continue;
        for (const size_t pixel : piece) picture.data[pixel] = 0;
    }
}

Pixels padded(const Pixels& picture, int margin) {
    Pixels larger(picture.width + 2 * margin, picture.height + 2 * margin);
    for (int y = 0; y < picture.height; ++y)
        for (int x = 0; x < picture.width; ++x) larger.at(x + margin, y + margin) = picture.at(x, y);
    return larger;
}

// Only pixels on an edge stamp a round brush; their opacity tells how far into the pixel the shape reaches.
void addOutline(Pixels& picture, double width, Color color) {
    constexpr int faintest = 48;
    // The picture does not grow: whatever part of the line falls beyond its border is cut off, so
    // a margin has to be there beforehand.
    const Bounds drawn = drawnBounds(picture);
    if (drawn.right == 0) return;
    const int reach = int(std::ceil(width)) + 1, side = 2 * reach + 1;
    std::vector<int> brush;
    // Holds how far each cell lies inside the line's width, times 255, and is negative outside.
    // The stamping pixel's alpha is added later: at width 3, a cell 3 away gets 255 from an opaque
    // pixel and 128 from one of alpha 128; a cell 4 away gets 0 from either.
    for (int i = 0; i < side * side; ++i)
        brush.push_back(255 * (width - std::hypot(i % side - reach, i / side - reach)));

    // The cover has a grid of its own, wider than the drawing by the brush's reach on each side,
    // so stamps need no border checks. Its corner may lie at negative coordinates.
    const int left = drawn.left - reach, top = drawn.top - reach, pitch = drawn.right + reach - left;
    std::vector<uint8_t> cover(size_t(pitch) * (drawn.bottom + reach - top));
    const auto isSolid = [&](int x, int y) {
        // Beyond the border counts as solid, so a drawing cut off there gets no edge along the
        // cut.
        return x < 0 || y < 0 || x >= picture.width || y >= picture.height || alphaOf(picture.at(x, y)) == 255;
    };
    for (int y = drawn.top; y < drawn.bottom; ++y) {
        for (int x = drawn.left; x < drawn.right; ++x) {
            const int alpha = alphaOf(picture.at(x, y));
            if (alpha < faintest) continue;
            if (isSolid(x - 1, y) && isSolid(x + 1, y) && isSolid(x, y - 1) && isSolid(x, y + 1)) continue;
            for (int row = 0; row < side; ++row) {
                uint8_t* cell = &cover[size_t(y - drawn.top + row) * pitch + x - drawn.left];
                // The old value as lower limit keeps the stronger of two stamps; adding them up
                // would thicken the line where they overlap.
                for (int i = 0; i < side; ++i) cell[i] = std::clamp<int>(brush[row * side + i] + alpha, cell[i], 255);
            }
        }
    }

    // Inked only after all stamping, for ink in the picture would change the alphas that the edge
    // test reads.
    const uint32_t ink = packed(color);
    for (int y = std::max(top, 0); y < std::min(drawn.bottom + reach, picture.height); ++y)
        for (int x = std::max(left, 0); x < std::min(drawn.right + reach, picture.width); ++x)
            if (const int amount = cover[size_t(y - top) * pitch + x - left])
                picture.at(x, y) = over(picture.at(x, y), scaled(ink, amount));
}

// One index serves both pictures, so their sizes must agree. Empty pixels are skipped, as they
// would change nothing.
void layOver(Pixels& picture, const Pixels& top) {
    for (size_t i = 0; i < top.data.size(); ++i)
        if (top.data[i]) picture.data[i] = over(top.data[i], picture.data[i]);
}

void multiply(Pixels& picture, Color factor) {
    changeColors(picture, [factor](Color color) { return color * factor; });
}

void recolor(Pixels& picture, Color material) {
    changeColors(picture, [material](Color color) {
        // The weights add up to 1. A brightness of .68 leaves the material as it is; white raises
        // its tone by .51, black lowers it by 1.09.
        const double brightness = .3 * color.r + .55 * color.g + .15 * color.b;
        return material.toned((brightness - .68) * 1.6).faded(color.a);
    });
}

}  // namespace art
