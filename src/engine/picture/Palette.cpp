#include "engine/picture/Palette.h"

#include <algorithm>
#include <array>
#include <unordered_map>

namespace engine {
namespace {

struct Use {
    int count = 0;
    bool smooth = false;  // somewhere it is like its neighbours
    uint8_t index = 0;
};
using Uses = std::unordered_map<uint32_t, Use>;

uint8_t apart(uint8_t a, uint8_t b) { return uint8_t(std::max(a, b) - std::min(a, b)); }

bool alike(uint32_t a, uint32_t b) {
    constexpr int steepestGradient = 3;
    for (int shift = 0; shift < 32; shift += 8)
        if (apart(uint8_t(a >> shift), uint8_t(b >> shift)) > steepestGradient) return false;
    return true;
}

// Remembers the last colour, for most pixels are like the one before.
class UseFinder {
public:
    explicit UseFinder(Uses& uses) : uses_(uses) {}

    Use& operator()(uint32_t color) {
        if (!use_ || color != color_) use_ = &uses_[color_ = color];
        return *use_;
    }

private:
    Uses& uses_;
    uint32_t color_ = 0;
    Use* use_ = nullptr;
};

Uses usesIn(const Pixels& picture) {
    Uses uses;
    UseFinder useOf(uses);
    for (int y = 0; y < picture.height; ++y) {
        for (int x = 0; x < picture.width; ++x) {
            const uint32_t color = picture.at(x, y);
            Use& use = useOf(color);
            ++use.count;
            if (use.smooth || x == 0 || y == 0) continue;
            use.smooth = alike(color, picture.at(x - 1, y)) && alike(color, picture.at(x, y - 1));
        }
    }
    return uses;
}

class Palette {
public:
    // The nearest colour within the tolerance, else a new one while there is room.
    uint8_t indexFor(uint32_t color, int tolerance) {
        const auto distances = distancesTo(color);
        const auto nearest = std::min_element(distances.begin(), distances.begin() + colors.size());
        if (!colors.empty() && *nearest <= tolerance) return uint8_t(nearest - distances.begin());
        if (colors.size() == Paletted::mostColors) return Paletted::literal;
        const auto coordinates = coordinatesOf(color);
        for (size_t axis = 0; axis < axes_.size(); ++axis) axes_[axis][colors.size()] = coordinates[axis];
        colors.push_back(color);
        return uint8_t(colors.size() - 1);
    }

    std::vector<uint32_t> colors;

private:
    using Row = std::array<uint8_t, 256>;

    // The four channels, and a fifth axis that holds transparent, opaque and other pixels far apart.
    static std::array<uint8_t, 5> coordinatesOf(uint32_t color) {
        const uint8_t alpha = color >> 24, kind = alpha == 0 || alpha == 255 ? alpha : 128;
        return {uint8_t(color), uint8_t(color >> 8), uint8_t(color >> 16), alpha, kind};
    }

    // Whole rows at a time, which the compiler turns into vector code.
    Row distancesTo(uint32_t color) const {
        const auto coordinates = coordinatesOf(color);
        Row distances{};
        for (size_t axis = 0; axis < axes_.size(); ++axis)
            for (size_t i = 0; i < distances.size(); ++i)
                distances[i] = std::max(distances[i], apart(axes_[axis][i], coordinates[axis]));
        return distances;
    }

    std::array<Row, 5> axes_{};
};

// The commonest colours choose first, and so are kept exactly.
std::vector<uint32_t> chooseColors(Uses& uses, Tolerance tolerance) {
    std::vector<std::pair<int, uint32_t>> byCount;
    for (const auto& [color, use] : uses) byCount.emplace_back(-use.count, color);
    std::ranges::sort(byCount);
    Palette palette;
    for (const auto& [count, color] : byCount) {
        Use& use = uses[color];
        use.index = palette.indexFor(color, use.smooth ? tolerance.smooth : tolerance.edge);
    }
    return std::move(palette.colors);
}

}  // namespace

Paletted paletted(const Pixels& picture, Tolerance tolerance) {
    Uses uses = usesIn(picture);
    Paletted result{chooseColors(uses, tolerance)};
    result.indices.reserve(picture.data.size());
    UseFinder useOf(uses);
    for (const uint32_t color : picture.data)
        if (result.indices.emplace_back(useOf(color).index) == Paletted::literal) result.literals.push_back(color);
    return result;
}

}  // namespace engine
