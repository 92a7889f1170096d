#pragma once

#include <cstdint>
#include <string_view>

namespace engine {

// A colour multiplies the picture: white changes nothing.
struct Color {
    uint8_t r = 255, g = 255, b = 255;

    constexpr bool operator==(const Color&) const = default;
};

inline constexpr Color white{255, 255, 255}, black{0, 0, 0};

// Six hex digits such as "05204a"; a digit that is missing or none counts as 0.
constexpr Color hex(std::string_view digits) {
    const auto digit = [&](size_t i) {
        const char c = i < digits.size() ? char(digits[i] | 0x20) : '0';
        return c >= '0' && c <= '9' ? c - '0' : c >= 'a' && c <= 'f' ? c - 'a' + 10 : 0;
    };
    const auto byte = [&](size_t i) { return uint8_t(digit(i) * 16 + digit(i + 1)); };
    return {byte(0), byte(2), byte(4)};
}

// A colour with its opacity.
struct Tint {
    Color color;
    uint8_t opacity = 255;

    constexpr bool operator==(const Tint&) const = default;
};

// One seen through the other.
constexpr Tint operator*(Tint a, Tint b) {
    const auto times = [](uint8_t x, uint8_t y) { return uint8_t((x * y + 127) / 255); };
    return {{times(a.color.r, b.color.r), times(a.color.g, b.color.g), times(a.color.b, b.color.b)},
            times(a.opacity, b.opacity)};
}

}  // namespace engine
