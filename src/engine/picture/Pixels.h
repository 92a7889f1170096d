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

// The smaller picture whose every pixel is the mean of the area it covers.
Pixels shrunk(const Pixels& picture, int width, int height);

// PNG or JPEG, told apart by their content.
std::optional<Pixels> decodePicture(std::string_view bytes);
std::optional<Pixels> readPicture(const std::string& path);
bool writePng(const std::string& path, const Pixels& picture);
bool writeJpeg(const std::string& path, const Pixels& picture, int quality);

}  // namespace engine
