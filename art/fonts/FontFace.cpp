/*
 * Reads characters out of a font file through FreeType. The constructor picks a face and sets a
 * size of 32 pixels, whose 64ths make 2048 units to the em. After that, advance and glyph each
 * load a character into the face's single glyph slot and read it from there. Every load overwrites
 * the slot, so results are copied out before the next one.
 */
#include "fonts/FontFace.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

#include <stdexcept>
#include <string_view>

namespace art {
namespace {

// Tries face after face until an index cannot be opened, closing those that do not match. The
// first face is then opened again as the fallback, and if even that fails the result is null.
FT_Face openFace(FT_Library library, const std::string& path, const std::string& familyEnding) {
    FT_Face face = nullptr;
    for (int index = 0; FT_New_Face(library, path.c_str(), index, &face) == 0; ++index) {
        if (face->family_name && std::string_view(face->family_name).ends_with(familyEnding)) return face;
        FT_Done_Face(face);
    }
    return FT_New_Face(library, path.c_str(), 0, &face) == 0 ? face : nullptr;
}

}  // namespace

FontFace::FontFace(const std::string& path, const std::string& familyEnding) {
    FT_Init_FreeType(&library_);
    face_ = openFace(library_, path, familyEnding);
    if (!face_) {
        // The destructor does not run when a constructor throws, so the library is released here.
        FT_Done_FreeType(library_);
        throw std::runtime_error("cannot open the font " + path + " (tools/packages.txt names the packages)");
    }
    // FreeType counts in 64ths of a pixel: at this size they are our font units, whatever the file's own are.
    FT_Set_Pixel_Sizes(face_, 0, unitsPerEm / 64);
}

// Releasing the library also closes the faces opened from it.
FontFace::~FontFace() { FT_Done_FreeType(library_); }

// Index 0 is the glyph for missing characters.
bool FontFace::has(char32_t character) const { return FT_Get_Char_Index(face_, character) != 0; }

std::vector<char32_t> FontFace::characters() const {
    std::vector<char32_t> all;
    FT_UInt index = 0;
    for (FT_ULong code = FT_Get_First_Char(face_, &index); index != 0; code = FT_Get_Next_Char(face_, code, &index))
        all.push_back(char32_t(code));
    return all;
}

double FontFace::advance(char32_t character) const {
    load(character);
    return double(face_->glyph->advance.x) / unitsPerEm;
}

// Both numbers are in the file's own units, so unitsPerEm has no place here.
double FontFace::lineHeight() const { return double(face_->height) / face_->units_per_EM; }

Glyph FontFace::glyph(char32_t character, int weight) const {
    load(character);
    FT_Outline& outline = face_->glyph->outline;
    // Changes the loaded outline itself, which is why glyph loads the character afresh each time.
    // The advance is read from the slot and not from the outline.
    FT_Outline_Embolden(&outline, weight);
    FT_Outline_Translate(&outline, -weight / 2, -weight / 2);  // emboldening grows up and to the right

    Glyph glyph{character, int(face_->glyph->advance.x), {}, {outline.contours, outline.contours + outline.n_contours}};
    for (int i = 0; i < outline.n_points; ++i) {
        const bool onCurve = FT_CURVE_TAG(outline.tags[i]) == FT_CURVE_TAG_ON;
        glyph.points.push_back({int(outline.points[i].x), int(outline.points[i].y), onCurve});
    }
    return glyph;
}

void FontFace::load(char32_t character) const {
    // Hinting would bend the outline to the pixel grid, and an embedded bitmap would have no
    // outline at all.
    if (FT_Load_Char(face_, character, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) != 0)
        throw std::runtime_error("cannot read character " + std::to_string(character) + " of a font");
}

}  // namespace art
