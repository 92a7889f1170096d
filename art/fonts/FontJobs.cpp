/*
 * Adds the two jobs that write the game's font files. One builds a font from two sources:
 * roundFont collects the glyphs by character, Latin over Japanese, and trueTypeFile turns them
 * into bytes. The other copies a font file unchanged. No font is opened until a job runs.
 */
#include "fonts/FontJobs.h"

#include <map>

#include "core/Files.h"
#include "fonts/TrueTypeFile.h"

namespace art {
namespace {

constexpr const char* japaneseSource = "/usr/share/fonts/truetype/motoya-l-maruberi/MTLmr3m.ttf";
constexpr const char* latinSource = "/usr/share/fonts/truetype/quicksand/Quicksand-Bold.ttf";
constexpr const char* chineseSource = "/usr/share/fonts/opentype/noto/NotoSansCJK-Bold.ttc";

// As bold as the kanji can be before their counters close at size 16.
constexpr int japaneseWeight = 64;
// The screens count on a line of 26 at size 24.
constexpr int lineHeight = unitsPerEm * 26 / 24;
// 1822 units of the line's 2218 lie above the baseline, which leaves 396 below.
constexpr int ascent = unitsPerEm * 89 / 100;

// Letters below U+0250, the additional Latin block, and dashes and quotes from U+2013 to U+201E.
// Anything else, such as the ellipsis, stays Japanese.
bool isLatin(char32_t character) {
    return character < U'ɐ' || (character >= U'Ḁ' && character <= U'ỿ') || (character >= U'–' && character <= U'„');
}

// Rounded Japanese, made bold, with rounded proportional Latin in place of its monospaced one.
FontDesign roundFont() {
    const FontFace japanese(japaneseSource), latin(latinSource);
    std::map<char32_t, Glyph> glyphs;
    for (const char32_t character : japanese.characters())
        glyphs[character] = japanese.glyph(character, japaneseWeight);
    // Must follow the Japanese loop, since it replaces what that one stored.
    for (const char32_t character : latin.characters())
        if (isLatin(character)) glyphs[character] = latin.glyph(character, 0);

    // The box comes first because glyph 0 stands for missing characters. It is a copy, so the box
    // also keeps its own place below. The map yields the rest in ascending order, which the
    // character map of the file needs, and control characters are left out.
    FontDesign font{"Vantreel Round",
                    "Made from Motoya L Maruberi (MOTOYA CO., LTD., Apache License 2.0) and Quicksand (The Quicksand "
                    "Project Authors, SIL Open Font License 1.1). Licensed under the SIL Open Font License 1.1.",
                    ascent,
                    lineHeight - ascent,
                    {glyphs.at(U'□')}};
    for (auto& [character, glyph] : glyphs)
        if (character >= U' ') font.glyphs.push_back(std::move(glyph));
    return font;
}

Job fontJob(const char* file, std::string (*bytes)()) {
    // Folder and name are joined as they are, so the folder has to end with a slash.
    return {{"fonts"}, {file}, "", 500, [=](const std::string& artworks) { writeFile(artworks + file, bytes()); }};
}

}  // namespace

void addFontJobs(Jobs& jobs) {
    jobs.push_back(fontJob(roundFontFile, [] { return trueTypeFile(roundFont()); }));
    jobs.push_back(fontJob(chineseFontFile, [] { return readFile(chineseSource); }));
}

}  // namespace art
