/*
 * Reads measures and paints letters from a font file through FreeType, with hollow boxes in place
 * of letters it lacks. Measures come from unscaled font units and so hold for any size. A picture
 * starts as a Coverage, painted by paintLetter or paintBox, may be blurred by two passes of
 * smeared, and becomes a Frame in glyphOf; Typeface::glyph drives these steps and keeps the result
 * for each letter and look. All looks share one FreeType face, whose size is therefore set anew
 * for each letter painted.
 */
#include "engine/text/Typeface.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_ADVANCES_H
#include FT_GLYPH_H
#include FT_OUTLINE_H
#include FT_STROKER_H

#include <vector>

namespace engine {

namespace {

constexpr float boxAdvance = 0.7f, boxLineHeight = 1.2f, boxAscent = 0.95f;
constexpr float boldGrowth = 1 / 28.f;  // of the size

// How much of each pixel a letter covers; rows from the top.
struct Coverage {
    int width = 0, height = 0, left = 0, bottom = 0;
    std::vector<uint8_t> values;

    // Reads as clear outside the picture, which smeared and glyphOf count on when they go past its
    // edges.
    int at(int x, int y) const { return x >= 0 && x < width && y >= 0 && y < height ? values[y * width + x] : 0; }
};

// FreeType counts in 64ths of a pixel: 1.5 becomes 96.
FT_Pos fixed(float pixels) { return std::lround(pixels * 64); }

// Control codes, joiners and variation selectors take no room.
bool isSilent(char32_t c) { return c < 0x20 || (c >= 0x200b && c <= 0x200f) || (c >= 0xfe00 && c <= 0xfe0f); }

bool isSpace(char32_t c) { return c == U' ' || c == 0xa0 || c == 0x3000; }

// The stroke moves the outer edge out and the inner edge in. At size 32 the box is 16 by 24 with a
// rim of 2; a stroke of 2 makes it 20 by 28 with a rim of 6, its corner moved by -2 both ways.
Coverage paintBox(const GlyphLook& look) {
    const int grown = int(look.stroke), rim = std::max(1, int(look.size / 16)) + 2 * grown;
    Coverage box{int(look.size * 0.5f) + 2 * grown, int(look.size * 0.75f) + 2 * grown, int(look.size * 0.1f) - grown,
                 -grown};
    for (int y = 0; y < box.height; ++y) {
        for (int x = 0; x < box.width; ++x) {
            box.values.push_back(std::min({x, y, box.width - 1 - x, box.height - 1 - y}) < rim ? 255 : 0);
        }
    }
    return box;
}

void grow(FT_Library library, FT_Glyph& glyph, float pixels) {
    FT_Stroker stroker = nullptr;
    if (FT_Stroker_New(library, &stroker)) return;
    FT_Stroker_Set(stroker, fixed(pixels), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
    // Takes the outside border only, which is the letter grown and not a hollow line around it.
    // The call also frees the old glyph and puts the new one in its place. If no stroker can be
    // had, the letter stays as it was.
    FT_Glyph_StrokeBorder(&glyph, stroker, false, true);
    FT_Stroker_Done(stroker);
}

Coverage coverageOf(const FT_BitmapGlyphRec& painted) {
    const FT_Bitmap& bitmap = painted.bitmap;
    // FreeType gives the top row's height above the baseline: with a top of 12 and 15 rows the
    // picture begins 3 pixels below it.
    Coverage coverage{int(bitmap.width), int(bitmap.rows), painted.left, painted.top - int(bitmap.rows)};
    for (int y = 0; y < coverage.height; ++y) {
        // Rows may be padded, so they are stepped through by pitch and copied by width.
        const uint8_t* row = bitmap.buffer + y * bitmap.pitch;
        coverage.values.insert(coverage.values.end(), row, row + coverage.width);
    }
    return coverage;
}

Coverage paintLetter(FT_Face face, char32_t letter, const GlyphLook& look) {
    // At 72 dots per inch a point is a pixel, so the size can be passed as it is. The bitmaps
    // inside a font are refused below because emboldening and stroking need outlines.
    if (FT_Set_Char_Size(face, 0, fixed(look.size), 72, 72)) return {};
    // Light hinting sharpens the horizontal strokes and leaves the widths as they were measured.
    if (FT_Load_Char(face, letter, FT_LOAD_TARGET_LIGHT | FT_LOAD_NO_BITMAP)) return {};
    if (look.bold) {
        const FT_Pos growth = fixed(look.size * boldGrowth);
        FT_Outline_Embolden(&face->glyph->outline, growth);
        // Emboldening grows the outline to the right and upwards; half of it is taken back to keep
        // the letter centred. At size 56 it grows by 2 pixels and moves back by 1. The advance
        // does not change with it.
        FT_Outline_Translate(&face->glyph->outline, -growth / 2, -growth / 2);
    }
    FT_Glyph glyph = nullptr;
    if (FT_Get_Glyph(face->glyph, &glyph)) return {};
    if (look.stroke > 0) grow(face->glyph->library, glyph, look.stroke);
    Coverage coverage;
    // On success this frees the outline glyph and leaves a bitmap glyph in the same variable,
    // hence the cast. Either way one glyph remains to be freed.
    if (!FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, true)) {
        coverage = coverageOf(*reinterpret_cast<FT_BitmapGlyph>(glyph));
    }
    FT_Done_Glyph(glyph);
    return coverage;
}

// Spreads every pixel by dx or dy to both sides, fading with the distance.
Coverage smeared(const Coverage& sharp, int dx, int dy) {
    const int reach = dx + dy;
    Coverage soft{sharp.width + 2 * dx, sharp.height + 2 * dy, sharp.left - dx, sharp.bottom - dy};
    for (int y = 0; y < soft.height; ++y) {
        for (int x = 0; x < soft.width; ++x) {
            int sum = 0;
            for (int i = -reach; i <= reach; ++i) {
                sum += (reach + 1 - std::abs(i)) * sharp.at(x - dx + (dx ? i : 0), y - dy + (dy ? i : 0));
            }
            soft.values.push_back(uint8_t(sum / ((reach + 1) * (reach + 1))));
        }
    }
    return soft;
}

// A clear pixel all round keeps the edges soft when the text is scaled or turned.
Glyph glyphOf(const Coverage& coverage) {
    if (coverage.values.empty()) return {};
    Pixels pixels(coverage.width + 2, coverage.height + 2);
    for (int y = 0; y < pixels.height; ++y) {
        // Copies the coverage into all four channels, 0x80 to 0x80808080: white with its alpha
        // already multiplied in.
        for (int x = 0; x < pixels.width; ++x) pixels.at(x, y) = coverage.at(x - 1, y - 1) * 0x01010101u;
    }
    return {Frame::fromPixels(std::move(pixels)), {coverage.left - 1, coverage.bottom - 1}};
}

}  // namespace

struct Typeface::File {
    FT_Library library = nullptr;
    FT_Face face = nullptr;

    ~File() { FT_Done_FreeType(library); }  // closes its faces too
    float share(FT_Long units) const { return float(units) / face->units_per_EM; }
};

std::unique_ptr<Typeface> Typeface::open(const std::string& path, std::string_view region) {
    auto file = std::make_unique<File>();
    if (FT_Init_FreeType(&file->library) || FT_New_Face(file->library, path.c_str(), 0, &file->face)) return nullptr;
    const auto fits = [&](FT_Face face) {
        return face->family_name && std::string_view(face->family_name).ends_with(region);
    };
    // Starts with face 0 and keeps it if no family name matches. After a swap `other` is the face
    // no longer wanted, so the same call closes either one.
    for (FT_Long i = 1; i < file->face->num_faces && !fits(file->face); ++i) {
        FT_Face other = nullptr;
        if (FT_New_Face(file->library, path.c_str(), i, &other)) break;
        if (fits(other)) std::swap(other, file->face);
        FT_Done_Face(other);
    }
    // share divides by the units per em, which mean something in scalable faces only.
    if (!FT_IS_SCALABLE(file->face)) return nullptr;
    auto typeface = std::make_unique<Typeface>();
    typeface->file_ = std::move(file);
    return typeface;
}

// Defined here because destroying file_ needs the complete File.
Typeface::Typeface() = default;
Typeface::~Typeface() = default;

bool Typeface::has(char32_t letter) const {
    return isSilent(letter) || (file_ && FT_Get_Char_Index(file_->face, letter) != 0);
}

float Typeface::advance(char32_t letter) const {
    if (isSilent(letter)) return 0;
    const FT_UInt index = file_ ? FT_Get_Char_Index(file_->face, letter) : 0;
    FT_Fixed units = 0;
    if (index == 0 || FT_Get_Advance(file_->face, index, FT_LOAD_NO_SCALE, &units)) return boxAdvance;
    return file_->share(units);
}

float Typeface::ascent() const {
    if (!file_) return boxAscent;
    const FT_Face face = file_->face;
    // The descender is negative. With 900, -200 and a height of 1200 the gap is 100; half of it
    // goes above the letters, so the ascent is 950 units.
    const int gap = face->height - (face->ascender - face->descender);
    return file_->share(face->ascender + gap / 2);
}

float Typeface::lineHeight() const { return file_ ? file_->share(file_->face->height) : boxLineHeight; }

const Glyph& Typeface::glyph(char32_t letter, const GlyphLook& look) {
    // The empty entry goes in first and stays for blanks and for letters that failed to paint, so
    // they are not tried again. Map entries do not move, so returned references survive later
    // insertions.
    const auto [entry, isNew] = glyphs_.try_emplace({letter, look});
    if (!isNew || isSilent(letter) || isSpace(letter) || look.size < 1) return entry->second;
    // Silent letters have left already, so has() being true here means that there is a file.
    Coverage coverage = has(letter) ? paintLetter(file_->face, letter, look) : paintBox(look);
    if (look.blur > 0) coverage = smeared(smeared(coverage, look.blur, 0), 0, look.blur);
    return entry->second = glyphOf(coverage);
}

}  // namespace engine
