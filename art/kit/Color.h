#pragma once

#include <cstdint>
#include <optional>
#include <string_view>
#include <vector>

namespace art {

// Written as 0xRRGGBB wherever a Color is expected.
struct Color {
    float r = 0, g = 0, b = 0, a = 1;

    constexpr Color() = default;
    constexpr Color(uint32_t rgb) : r((rgb >> 16) / 255.f), g((rgb >> 8 & 255) / 255.f), b((rgb & 255) / 255.f) {}
    constexpr Color(double r, double g, double b, double a) : r(r), g(g), b(b), a(a) {}

    constexpr Color mixed(Color o, double t) const {
        return {r + (o.r - r) * t, g + (o.g - g) * t, b + (o.b - b) * t, a + (o.a - a) * t};
    }
    // Shade leans towards plum and light towards cream, so that nothing turns grey.
    constexpr Color darker(double t) const { return mixed({r * .52, g * .42, b * .58, a}, t); }
    constexpr Color lighter(double t) const { return mixed({1, .99, .93, a}, t); }
    // Lighter for a positive amount, darker for a negative one.
    constexpr Color toned(double t) const { return t < 0 ? darker(-t) : lighter(t); }
    constexpr Color faded(double opacity) const { return {r, g, b, a * opacity}; }
    constexpr Color operator*(Color o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
    constexpr bool operator==(const Color&) const = default;
};

// The town's paint box.
namespace color {
// clang-format off
inline constexpr Color
    red = 0xE8594F, coral = 0xF5866E, orange = 0xF59B42, yellow = 0xFAD452, gold = 0xF0B93A, lime = 0xB5DB5C,
    green = 0x5FB562, mint = 0x9ADFC2, teal = 0x3DAFA8, sky = 0x8FD0F2, blue = 0x4F92DB, navy = 0x3A4B86,
    purple = 0x9467C6, lilac = 0xC7ABE8, pink = 0xF7A1BE, rose = 0xE56490, wine = 0x9C3A52,
    white = 0xFFFDF7, cream = 0xFFF1D2, beige = 0xE9D2A8, brown = 0x9A6440, grey = 0xA9A8B2, silver = 0xD5D9E2,
    black = 0x413A47,
    grass = 0x9ED36A, leaf = 0x62B356, pine = 0x37855A, earth = 0xC79C68, sand = 0xF3DFA6, stone = 0xC4BEB8,
    wood = 0xD09B5E, timber = 0x7A4E35, brick = 0xC96A50, straw = 0xE6C673, slate = 0x66708C, snow = 0xF6FAFF,
    water = 0x63C3E8, ice = 0xC6EBF7, glass = 0xB4E2F0,
    lamp = 0xFFE18A,      // lit windows and bulbs
    outline = 0x54342A,   // round every sprite, and dark lettering
    shadow = 0x33204D,
    dusk = 0x9295C2,      // multiplies night looks, which stay a little brighter than what the game darkens
    midnight = 0x506381;  // what the game's night makes of white
// clang-format on
inline constexpr Color rainbow[] = {red, orange, yellow, green, sky, blue, purple};
inline constexpr Color pastels[] = {pink, 0xFFE79A, mint, sky, lilac, 0xFFC49B};
}  // namespace color

// The colour of a word such as "red", "golden" or "wooden".
std::optional<Color> colorNamed(std::string_view word);
// All colours that a description names, in order; "light", "pale", "dark" and "deep" tone the next one.
std::vector<Color> colorsIn(std::string_view text);
Color colorIn(std::string_view text, Color otherwise);

}  // namespace art
