/*
 * Loads letters as polygons and emoji as pixels through FreeType and keeps each result in a map,
 * so that it is made once. glyph() picks a face by letter and language and has Tracer flatten the
 * outline; emoji() prefers the program's own drawings to the colour font. Both hold the mutex
 * throughout, since the faces are shared and each load overwrites a face's glyph slot.
 */
#include "kit/Fonts.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

#include <cstring>
#include <filesystem>
#include <stdexcept>

#include "kit/OwnEmoji.h"
#include "kit/Raster.h"

namespace art {
namespace {

constexpr const char* letterFile = "/usr/share/fonts/opentype/mplus/Mplus2-ExtraBold.otf";
constexpr const char* olderLetterFile = "/usr/share/fonts/truetype/mplus/mplus-2p-heavy.ttf";  // Ubuntu 22.04 has that
constexpr const char* chineseFile = "/usr/share/fonts/opentype/noto/NotoSansCJK-Bold.ttc";
constexpr const char* emojiFile = "/usr/share/fonts/truetype/noto/NotoColorEmoji.ttf";
constexpr int japaneseFace = 0, simplifiedFace = 2, traditionalFace = 3;
constexpr char32_t firstWideLetter = 0x2E80;

[[noreturn]] void failOn(char32_t letter) {
    char message[40];
    std::snprintf(message, sizeof message, "no font has U+%04X", unsigned(letter));
    throw std::runtime_error(message);
}

// Flattens a glyph's curves into polygons.
struct Tracer {
    std::vector<Points> contours;
    double scale;

    static Tracer& of(void* self) { return *static_cast<Tracer*>(self); }
    // FreeType's y points up, hence the minus. With 1000 units to the em, (500, 700) becomes (.5,
    // -.7).
    Point at(const FT_Vector* v) const { return {v->x * scale, -v->y * scale}; }

    // Takes one control point or two, then the end point; the start is the contour's last point.
    // Each step draws neighbours together until one point is left: from (0, 0) by (4, 8) to (8,
    // 0), the halfway step gives (2, 4) and (6, 4), then (4, 4).
    int curve(const Points& controls) {
        constexpr int steps = 8;
        const Point start = contours.back().back();
        for (int step = 1; step <= steps; ++step) {
            Points p = controls;
            p.insert(p.begin(), start);
            for (; p.size() > 1; p.pop_back())
                for (size_t i = 0; i + 1 < p.size(); ++i) p[i] = p[i].towards(p[i + 1], double(step) / steps);
            contours.back().push_back(p[0]);
        }
        return 0;
    }

    void trace(FT_Outline& outline) {
        using V = const FT_Vector*;
        // Each callback returns 0, as FreeType stops at any other value.
        const FT_Outline_Funcs steps = {[](V to, void* t) { return of(t).contours.push_back({of(t).at(to)}), 0; },
                                        [](V to, void* t) { return of(t).contours.back().push_back(of(t).at(to)), 0; },
                                        [](V a, V to, void* t) {
                                            return of(t).curve({of(t).at(a), of(t).at(to)});
                                        },
                                        [](V a, V b, V to, void* t) {
                                            return of(t).curve({of(t).at(a), of(t).at(b), of(t).at(to)});
                                        }};
        FT_Outline_Decompose(&outline, &steps, this);
    }
};

}  // namespace

struct Fonts::Faces {
    FT_Library library = nullptr;
    FT_Face letters, japanese, simplified, traditional, emoji;

    Faces() {
        FT_Init_FreeType(&library);
        letters = open(std::filesystem::exists(letterFile) ? letterFile : olderLetterFile, 0);
        japanese = open(chineseFile, japaneseFace);
        simplified = open(chineseFile, simplifiedFace);
        traditional = open(chineseFile, traditionalFace);
        emoji = open(emojiFile, 0);
        // The colour font holds bitmaps of fixed size, so one must be selected before a glyph can
        // be loaded.
        FT_Select_Size(emoji, 0);
    }
    ~Faces() { FT_Done_FreeType(library); }

    FT_Face open(const char* file, int index) const {
        FT_Face face;
        if (FT_New_Face(library, file, index, &face))
            throw std::runtime_error(std::string("cannot open ") + file + ": see tools/packages.txt");
        return face;
    }

    // Chinese texts take wide letters from their own face, as one code point can look different in
    // each language. The face returned may still lack the letter, which glyph() checks.
    FT_Face faceFor(char32_t letter, Language language) const {
        if (letter >= firstWideLetter && language == Language::Simplified) return simplified;
        if (letter >= firstWideLetter && language == Language::Traditional) return traditional;
        return FT_Get_Char_Index(letters, letter) ? letters : japanese;
    }
};

Fonts::Fonts() = default;
Fonts::~Fonts() = default;

// Takes no lock itself, so callers must hold mutex_. If opening fails, faces_ stays null and the
// next call tries again.
Fonts::Faces& Fonts::faces() {
    if (!faces_) faces_ = std::make_unique<Faces>();
    return *faces_;
}

const Fonts::Glyph& Fonts::glyph(char32_t letter, Language language) {
    const std::lock_guard lock(mutex_);
    // The reference stays valid after the lock is released, because a map does not move its
    // entries when others are added.
    if (const auto known = glyphs_.find({letter, language}); known != glyphs_.end()) return known->second;
    const FT_Face face = faces().faceFor(letter, language);
    // Index 0 means a missing glyph, which FreeType would otherwise load as a placeholder.
    if (!FT_Get_Char_Index(face, letter) || FT_Load_Char(face, letter, FT_LOAD_NO_SCALE)) failOn(letter);
    Tracer tracer{{}, 1.0 / face->units_per_EM};
    tracer.trace(face->glyph->outline);
    return glyphs_[{letter, language}] = {std::move(tracer.contours), face->glyph->advance.x * tracer.scale};
}

const engine::Pixels& Fonts::emoji(char32_t symbol) {
    const std::lock_guard lock(mutex_);
    if (const auto known = emoji_.find(symbol); known != emoji_.end()) return known->second;
    if (const auto own = ownEmoji(symbol, *this)) return emoji_[symbol] = trimmed(*own);
    const FT_Face face = faces().emoji;
    if (!FT_Get_Char_Index(face, symbol) || FT_Load_Char(face, symbol, FT_LOAD_COLOR | FT_LOAD_RENDER)) failOn(symbol);
    const FT_Bitmap& bitmap = face->glyph->bitmap;
    // Other modes do not have four bytes to a pixel, which the copy below relies on.
    if (bitmap.pixel_mode != FT_PIXEL_MODE_BGRA) failOn(symbol);
    engine::Pixels pixels(bitmap.width, bitmap.rows);
    // Row by row, as the bitmap's pitch may differ from the width of a row of pixels.
    for (int y = 0; y < pixels.height; ++y)
        std::memcpy(&pixels.at(0, y), bitmap.buffer + y * bitmap.pitch, pixels.width * sizeof(uint32_t));
    // Comes before trimming, since stray pixels would widen the part that is kept.
    dropSpecks(pixels);
    return emoji_[symbol] = trimmed(pixels);
}

}  // namespace art
