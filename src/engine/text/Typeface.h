#pragma once

#include <compare>
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "engine/sprite/Frame.h"

namespace engine {

// How a letter is painted; all in pixels.
struct GlyphLook {
    float size = 0;
    bool bold = false;
    float stroke = 0;  // grown by that much on every side
    int blur = 0;

    auto operator<=>(const GlyphLook&) const = default;
};

struct Glyph {
    FrameRef picture;  // white; null for a blank
    Vec2 corner;       // its lower left, in pixels from the pen on the baseline
};

// One face of a font file. Its measures are shares of the font size.
class Typeface {
public:
    // Of a collection, the first face whose family name ends in `region`. Null when the file is no font.
    static std::unique_ptr<Typeface> open(const std::string& path, std::string_view region);

    Typeface();  // has no letters: all are boxes
    ~Typeface();

    bool has(char32_t letter) const;
    float advance(char32_t letter) const;
    float ascent() const;  // from the top of a line to its baseline
    float lineHeight() const;

    const Glyph& glyph(char32_t letter, const GlyphLook& look);  // painted once

private:
    struct File;

    std::unique_ptr<File> file_;
    std::map<std::pair<char32_t, GlyphLook>, Glyph> glyphs_;
};

}  // namespace engine
