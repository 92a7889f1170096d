#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// A picture in memory: premultiplied 0xAARRGGBB (bytes B, G, R, A), rows from the top, no padding.
struct Pixels {
    int width = 0, height = 0;
    std::vector<uint32_t> data;

    Pixels() = default;
    Pixels(int width, int height, uint32_t fill = 0)
        : width(width), height(height), data(size_t(width) * height, fill) {}

    uint32_t& at(int x, int y) { return data[size_t(y) * width + x]; }
    uint32_t at(int x, int y) const { return data[size_t(y) * width + x]; }
    bool empty() const { return data.empty(); }
};

struct PixelSize {
    int width = 0, height = 0;

    static constexpr int longestSide = 16384;  // longer ones are taken for damage: they would not fit into memory

    bool operator==(const PixelSize&) const = default;
    bool plausible(int longest = longestSide) const {
        return width > 0 && height > 0 && width <= longest && height <= longest;
    }
};

// Counted from the top left, as the rows are.
struct PixelRect {
    int x = 0, y = 0, width = 0, height = 0;

    bool operator==(const PixelRect&) const = default;
    PixelSize size() const { return {width, height}; }
    bool fitsInto(PixelSize box) const {
        return x >= 0 && y >= 0 && width >= 0 && height >= 0 && width <= box.width - x && height <= box.height - y;
    }
};

// A picture is kept in four sizes, its levels: full, half, quarter and eighth, each rounded up.
inline constexpr int levelCount = 4;
constexpr PixelSize sizeAtLevel(PixelSize full, int level) {
    const int step = 1 << level;
    return {(full.width + step - 1) / step, (full.height + step - 1) / step};
}

// A picture file may have a twin beside it with twice the pixels each way, for large screens: "a.png", "a.2x.png".
inline constexpr int twinDensity = 2;
std::string twinPathOf(std::string path);

// The next level; an odd last row or column counts twice.
Pixels halved(const Pixels& picture);
Pixels cropped(const Pixels& picture, const PixelRect& part);  // empty unless the part lies inside
Pixels turnedLeft(const Pixels& picture);

// The smaller picture whose every pixel is the mean of the area it covers.
Pixels shrunk(const Pixels& picture, int width, int height);

// PNG or JPEG, told apart by their content.
std::optional<Pixels> decodePicture(std::string_view bytes, int longestSide = PixelSize::longestSide);
std::optional<Pixels> readPicture(const std::string& path);
std::optional<Pixels> readJpegAtLevel(const std::string& path, int level);  // quicker than reading and halving it
std::optional<PixelSize> readPictureSize(const std::string& path);          // from its header alone
bool writePng(const std::string& path, const Pixels& picture);
bool writeJpeg(const std::string& path, const Pixels& picture, int quality);

}  // namespace engine
