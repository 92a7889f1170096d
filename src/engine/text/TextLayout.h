#pragma once

#include <string_view>
#include <vector>

#include "engine/text/TextStyle.h"

namespace engine {

// What a font says about a text, in shares of the font size.
struct TextMetrics {
    std::vector<float> advances;  // one for each letter
    float ascent = 0, lineHeight = 0;
};

struct TextLayout {
    Size size;           // the box, and the text's own measure on its free sides
    float fontSize = 0;  // after shrinking
    float lineHeight = 0;
    float baseline = 0;  // above the bottom of a cell
    int lineCount = 0;
    bool cutsWord = false;
    std::vector<Rect> cells;  // one for each letter; without area for line breaks and the blanks wrapped at
};

// Text that does not fit, and may not shrink, runs past the box.
TextLayout layOutText(std::u32string_view text, const TextMetrics& metrics, const TextStyle& style);

}  // namespace engine
