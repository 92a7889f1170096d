/*
 * Writes a font design as the bytes of a TrueType file. trueTypeFile walks the glyphs once,
 * gathering outlines, their offsets and the advances side by side, so that the entries of all
 * three tables follow the order of the glyphs. Small functions build the other tables, and fileOf
 * joins them behind a directory with offsets and checksums. All numbers go through shorts and
 * longs. The design needs at least one glyph, the first being the one for missing characters, and
 * the others sorted by character.
 */
#include "fonts/TrueTypeFile.h"

#include <algorithm>
#include <bit>
#include <cstdint>
#include <map>

namespace art {
namespace {

constexpr int64_t version1 = 0x00010000;
constexpr int windowsPlatform = 3;

// Fields of 16 and 32 bits, high byte first.
std::string shorts(std::initializer_list<int64_t> values) {
    std::string bytes;
    // Keeps the low 16 bits, so -2 becomes FF FE, and a larger number loses its upper part without
    // an error. longs relies on this for its lower half.
    for (const int64_t value : values) bytes += {char(value >> 8), char(value)};
    return bytes;
}

std::string longs(std::initializer_list<int64_t> values) {
    std::string bytes;
    for (const int64_t value : values) bytes += shorts({value >> 16, value});
    return bytes;
}

int64_t count(const auto& things) { return int64_t(things.size()); }

std::string padded(std::string bytes) {
    // Fills up with zero bytes to a multiple of 4: 5 become 8, and 8 stay 8.
    bytes.resize((bytes.size() + 3) / 4 * 4);
    return bytes;
}

uint32_t checksum(const std::string& bytes) {
    uint32_t sum = 0;
    // Adds the bytes as 32-bit words, high byte first, and lets the sum wrap. An incomplete last
    // word counts as if filled with zeros, so padding does not change the result. Without the cast
    // to uint8_t, bytes from 0x80 up could count as negative.
    for (size_t i = 0; i < bytes.size(); ++i) sum += uint32_t(uint8_t(bytes[i])) << (24 - 8 * (i % 4));
    return sum;
}

struct Bounds {
    int left = 0, bottom = 0, right = 0, top = 0;

    std::string bytes() const { return shorts({left, bottom, right, top}); }
};

Bounds boundsOf(const std::vector<Glyph::Point>& points) {
    if (points.empty()) return {};
    const auto across = std::ranges::minmax(points, {}, &Glyph::Point::x);
    const auto up = std::ranges::minmax(points, {}, &Glyph::Point::y);
    return {across.min.x, up.min.y, across.max.x, up.max.y};
}

std::string outlineOf(const Glyph& glyph) {
    // No bytes at all: two equal offsets in a row mark a blank glyph, such as the space.
    if (glyph.points.empty()) return {};
    std::string ends, flags, xSteps, ySteps;
    for (const int end : glyph.contourEnds) ends += shorts({end});
    Glyph::Point last{};
    for (const Glyph::Point& point : glyph.points) {
        // Only the lowest bit is ever set. With the others at 0, a reader expects a 16-bit step
        // for every x and y, so shorter steps would need other flags.
        flags += char(point.onCurve);
        // Points are stored as steps from the one before, the first from the origin: 100 and 150
        // become 100 and 50.
        xSteps += shorts({point.x - last.x});
        ySteps += shorts({point.y - last.y});
        last = point;
    }
    const std::string noInstructions = shorts({0});
    return padded(shorts({count(glyph.contourEnds)}) + boundsOf(glyph.points).bytes() + ends + noInstructions + flags +
                  xSteps + ySteps);
}

// One Unicode map in format 12, with a range of its own for each character.
std::string characterMap(const std::vector<Glyph>& glyphs) {
    constexpr int fullUnicode = 10, subtableOffset = 12, format = 12, headerSize = 16;
    std::string ranges;
    // Starts at 1, as no character leads to glyph 0. Readers may search these ranges by halves,
    // hence the need for ascending characters.
    for (int64_t i = 1; i < count(glyphs); ++i) ranges += longs({glyphs[i].character, glyphs[i].character, i});
    return shorts({0, 1, windowsPlatform, fullUnicode}) + longs({subtableOffset}) + shorts({format, 0}) +
           longs({headerSize + count(ranges), 0, count(glyphs) - 1}) + ranges;
}

std::string names(const FontDesign& font) {
    constexpr int utf16 = 1, english = 0x409;
    const std::vector<std::string> byId = {font.notice, font.family, "Bold"};
    std::string records, texts;
    for (int64_t id = 0; id < count(byId); ++id) {
        // Length and offset count bytes, two to a letter, so "Bold" takes 8. The offset is taken
        // before the text is added.
        records += shorts({windowsPlatform, utf16, english, id, 2 * count(byId[id]), count(texts)});
        // Each char becomes one UTF-16 unit, which is right for ASCII only.
        for (const char letter : byId[id]) texts += shorts({letter});
    }
    return shorts({0, count(byId), 6 + count(records)}) + records + texts;
}

std::string header(const Bounds& all) {
    constexpr int64_t magic = 0x5F0F3CF5;
    // longOffsets announces 32-bit entries in the table of offsets, as trueTypeFile writes them.
    // Change both together.
    constexpr int originFlags = 3, bold = 1, smallestSize = 8, leftToRight = 2, longOffsets = 1;
    const std::string noDates(16, '\0');  // the same fonts give the same bytes
    return longs({version1, version1, 0, magic}) + shorts({originFlags, unitsPerEm}) + noDates + all.bytes() +
           shorts({bold, smallestSize, leftToRight, longOffsets, 0});
}

std::string lineMetrics(const FontDesign& font, const Bounds& all) {
    const int widest = std::ranges::max(font.glyphs, {}, &Glyph::advance).advance;
    const std::string uprightCaret = shorts({1, 0, 0});
    // The descent is positive in the design but negative in the file. The count at the end says
    // that each glyph has an advance of its own.
    return longs({version1}) + shorts({font.ascent, -font.descent, 0, widest, all.left, 0, all.right}) + uprightCaret +
           std::string(10, '\0') + shorts({count(font.glyphs)});
}

std::string limits(const std::vector<Glyph>& glyphs) {
    // Readers reserve memory by these maxima, so they must cover the largest glyph.
    int64_t points = 0, contours = 0;
    for (const Glyph& glyph : glyphs) {
        points = std::max(points, count(glyph.points));
        contours = std::max(contours, count(glyph.contourEnds));
    }
    return longs({version1}) + shorts({count(glyphs), points, contours, 0, 0, 1}) + std::string(16, '\0');
}

std::string fileOf(const std::map<std::string, std::string>& tables) {
    constexpr int headerSize = 12, recordSize = 16;
    // Numbers for a search by halves, from the largest power of two within the count. For 9 tables
    // the depth is 3, 128 bytes are searched and 16 remain.
    const int64_t depth = std::bit_width(tables.size()) - 1, searched = recordSize << depth;
    const int64_t recordsSize = recordSize * count(tables);
    std::string records, bodies;
    // The map's order is needed too: the directory must be sorted by tag.
    for (const auto& [tag, bytes] : tables) {
        // The length is that without padding, while the offset counts the padded bodies so far.
        // With 9 tables the first body starts at 12 + 144 = 156.
        records += tag + longs({checksum(bytes), headerSize + recordsSize + count(bodies), count(bytes)});
        bodies += padded(bytes);
    }
    return longs({version1}) + shorts({count(tables), searched, depth, recordsSize - searched}) + records + bodies;
}

}  // namespace

std::string trueTypeFile(const FontDesign& font) {
    // The offsets begin with 0 and get one entry after each glyph, thus one more than there are
    // glyphs. A glyph's length is the difference of two neighbours.
    std::string outlines, offsets = longs({0}), advances;
    std::vector<Glyph::Point> corners;
    for (const Glyph& glyph : font.glyphs) {
        const Bounds bounds = boundsOf(glyph.points);
        // Two opposite corners of each glyph are enough for boundsOf to find the box around them
        // all.
        corners.insert(corners.end(), {{bounds.left, bounds.bottom, true}, {bounds.right, bounds.top, true}});
        outlines += outlineOf(glyph);
        offsets += longs({count(outlines)});
        advances += shorts({glyph.advance, bounds.left});
    }
    const Bounds all = boundsOf(corners);
    const std::string noGlyphNames = longs({3 * version1}) + std::string(28, '\0');
    return fileOf({{"cmap", characterMap(font.glyphs)},
                   {"glyf", outlines},
                   {"head", header(all)},
                   {"hhea", lineMetrics(font, all)},
                   {"hmtx", advances},
                   {"loca", offsets},
                   {"maxp", limits(font.glyphs)},
                   {"name", names(font)},
                   {"post", noGlyphNames}});
}

}  // namespace art
