/*
 * Works out new pictures from old ones: halved for the next level, cut out, turned by a quarter,
 * or shrunk to a given size. Averaging works on premultiplied channels, so transparent pixels do
 * not bleed their colour into the mean. Shrinking first works out which old rows and columns feed
 * a new pixel, then adds up weighted rows and mixes columns from the sum. The source picture is
 * left as it was.
 */
#include "engine/picture/Pixels.h"

#include <algorithm>
#include <array>

namespace engine {
namespace {

// Averages two channels at a time, each in a 16-bit lane: four bytes add up to 1020 at most, so no
// carry reaches the next lane. The 2 in each lane rounds to the nearest: 1, 2, 2, 2 give (7 + 2)
// >> 2 = 2.
uint32_t meanOfFour(uint32_t a, uint32_t b, uint32_t c, uint32_t d) {
    constexpr uint32_t twoChannels = 0x00ff00ff, rounding = 0x00020002;
    const auto mean = [&](int shift) {
        const uint32_t sum = (a >> shift & twoChannels) + (b >> shift & twoChannels) + (c >> shift & twoChannels) +
                             (d >> shift & twoChannels);
        return ((sum + rounding) >> 2 & twoChannels) << shift;
    };
    return mean(0) | mean(8);
}

// What one old row or column gives to a new one.
struct Share {
    int from;
    float weight;
};

// From 5 to 2, new pixel 0 spans 0 to 5 in halves of an old one: old pixels 0 and 1 give 2/5 each,
// old pixel 2 gives 1/5. The weights of one new pixel add up to 1.
std::vector<std::vector<Share>> sharesOf(int oldLength, int newLength) {
    std::vector<std::vector<Share>> all(newLength);
    for (int i = 0; i < newLength; ++i) {
        // In units of 1 / newLength of an old pixel, where all borders are whole numbers.
        const int begin = i * oldLength, end = begin + oldLength;
        for (int from = begin / newLength; from * newLength < end; ++from) {
            const int covered = std::min(end, (from + 1) * newLength) - std::max(begin, from * newLength);
            all[i].push_back({from, float(covered) / float(oldLength)});
        }
    }
    return all;
}

using Channels = std::array<float, 4>;

void addRow(std::vector<Channels>& sums, const uint32_t* row, float weight) {
    for (Channels& sum : sums) {
        const uint32_t pixel = *row++;
        // Zero would add nothing to the sums; skipping it saves the work.
        if (pixel == 0) continue;
        for (int c = 0; c < 4; ++c) sum[c] += weight * float(int(pixel >> 8 * c & 255));
    }
}

uint32_t mixed(const std::vector<Channels>& row, const std::vector<Share>& shares) {
    Channels sum{};
    for (const Share& share : shares)
        for (int c = 0; c < 4; ++c) sum[c] += share.weight * row[share.from][c];
    uint32_t pixel = 0;
    // As the weights add up to 1, a sum stays within a byte and needs no clamping; 0.5 rounds it
    // to the nearest.
    for (int c = 0; c < 4; ++c) pixel |= uint32_t(int(sum[c] + 0.5f)) << 8 * c;
    return pixel;
}

}  // namespace

// Without a dot, rfind gives npos, and the smaller size() puts the mark at the end.
std::string twinPathOf(std::string path) { return path.insert(std::min(path.rfind('.'), path.size()), ".2x"); }

Pixels halved(const Pixels& picture) {
    const auto [width, height] = sizeAtLevel({picture.width, picture.height}, 1);
    Pixels half(width, height);
    for (int y = 0; y < height; ++y) {
        // With a height of 5, the last y is 2: top is 4, and bottom is held at 4 too.
        const int top = 2 * y, bottom = std::min(top + 1, picture.height - 1);
        for (int x = 0; x < width; ++x) {
            const int left = 2 * x, right = std::min(left + 1, picture.width - 1);
            half.at(x, y) = meanOfFour(picture.at(left, top), picture.at(right, top), picture.at(left, bottom),
                                       picture.at(right, bottom));
        }
    }
    return half;
}

Pixels cropped(const Pixels& picture, const PixelRect& part) {
    // A part without area would fit, but is refused here, as at(0, y) needs a pixel to point to.
    if (!part.size().plausible() || !part.fitsInto({picture.width, picture.height})) return {};
    Pixels cut(part.width, part.height);
    for (int y = 0; y < part.height; ++y)
        std::copy_n(&picture.data[size_t(part.y + y) * picture.width + part.x], part.width, &cut.at(0, y));
    return cut;
}

// The last column becomes the first row: of a picture 3 wide, (0, 0) comes from (2, 0).
Pixels turnedLeft(const Pixels& picture) {
    Pixels turned(picture.height, picture.width);
    for (int y = 0; y < turned.height; ++y)
        for (int x = 0; x < turned.width; ++x) turned.at(x, y) = picture.at(picture.width - 1 - y, x);
    return turned;
}

Pixels shrunk(const Pixels& picture, int width, int height) {
    Pixels small(width, height);
    if (picture.empty() || small.empty()) return small;
    const auto columns = sharesOf(picture.width, width), rows = sharesOf(picture.height, height);
    std::vector<Channels> row;
    for (int y = 0; y < height; ++y) {
        // Clears the sums of the previous row; one row of floats, as wide as the old picture,
        // serves for the whole run.
        row.assign(picture.width, {});
        for (const Share& share : rows[y]) addRow(row, &picture.data[size_t(share.from) * picture.width], share.weight);
        for (int x = 0; x < width; ++x) small.at(x, y) = mixed(row, columns[x]);
    }
    return small;
}

}  // namespace engine
