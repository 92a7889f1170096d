#pragma once

#include <string>
#include <vector>

struct FT_LibraryRec_;
struct FT_FaceRec_;

namespace art {

inline constexpr int unitsPerEm = 2048;

// A character's quadratic outline, in font units.
struct Glyph {
    struct Point {
        int x, y;
        bool onCurve;
    };

    char32_t character = 0;
    int advance = 0;
    std::vector<Point> points;
    std::vector<int> contourEnds;
};

// An open font file. Not to be shared between threads.
class FontFace {
public:
    // Of a collection it opens the first face whose family name ends with `familyEnding`, or else the first of all.
    explicit FontFace(const std::string& path, const std::string& familyEnding = "");
    ~FontFace();
    FontFace(const FontFace&) = delete;
    FontFace& operator=(const FontFace&) = delete;

    bool has(char32_t character) const;
    std::vector<char32_t> characters() const;

    // Both as parts of the font size.
    double advance(char32_t character) const;
    double lineHeight() const;

    // With every stroke `weight` units thicker and the advance as it was. Only for fonts with TrueType outlines.
    Glyph glyph(char32_t character, int weight) const;

private:
    void load(char32_t character) const;

    FT_LibraryRec_* library_ = nullptr;
    FT_FaceRec_* face_ = nullptr;
};

}  // namespace art
