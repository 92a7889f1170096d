#pragma once

#include <string>

#include "engine/core/Color.h"
#include "engine/core/Geometry.h"

namespace engine {

enum class Align { left, center, right };
enum class VerticalAlign { top, center, bottom };

struct Outline {
    Tint tint{black};
    float width = 0;  // 0: none

    bool operator==(const Outline&) const = default;
};

struct Shadow {
    Tint tint{black, 0};  // fully transparent: none
    Vec2 offset{2, -2};
    float blur = 0;

    bool operator==(const Shadow&) const = default;
};

// All that shapes a text, in points.
struct TextStyle {
    std::string font;  // a name that is no file means the system font
    float fontSize = 10;
    bool bold = false;

    Size box;  // the text wraps at its width; a side of 0 is free
    bool shrinkToFit = false;
    Align align = Align::left;
    VerticalAlign verticalAlign = VerticalAlign::top;
    float lineHeight = 0;   // 0: the font's
    float lineSpacing = 0;  // added between lines; may be negative

    Outline outline;
    Shadow shadow;
    Tint glow{white, 0};  // fully transparent: none

    bool operator==(const TextStyle&) const = default;
};

}  // namespace engine
