#pragma once

#include <string>
#include <vector>

#include "fonts/FontFace.h"

namespace art {

struct FontDesign {
    std::string family, notice;   // ASCII
    int ascent = 0, descent = 0;  // both positive; together the line height
    // The first stands for missing characters; the others are sorted by character.
    std::vector<Glyph> glyphs;
};

// The bytes of a font file without hints or kerning.
std::string trueTypeFile(const FontDesign& font);

}  // namespace art
