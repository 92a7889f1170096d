/*
 * Converts between UTF-8 and code points. Both directions share two tables, indexed by how many
 * bytes follow the first. The decoder refuses the whole text at the first fault, and mending uses
 * it as the test for each piece.
 */
#include "engine/core/Utf8.h"

#include <algorithm>
#include <bit>

namespace engine {
namespace {

// By the number of bytes that follow the first.
constexpr char32_t lowestCodePoint[] = {0, 0x80, 0x800, 0x10000};
constexpr unsigned char leadMark[] = {0, 0xc0, 0xe0, 0xf0};

constexpr char32_t replacementCharacter = 0xfffd;

bool isCharacter(char32_t code) { return code <= 0x10ffff && (code < 0xd800 || code > 0xdfff); }

}  // namespace

std::optional<std::u32string> decodeUtf8(std::string_view text) {
    std::u32string codePoints;
    codePoints.reserve(text.size());
    while (!text.empty()) {
        const auto lead = static_cast<unsigned char>(text[0]);
        // The leading one bits tell the length: none for ASCII, two to four for longer characters.
        // A single one marks a following byte, which cannot lead.
        const size_t ones = size_t(std::countl_one(lead));
        if (ones == 1 || ones > 4 || ones > text.size()) return std::nullopt;
        const size_t following = ones ? ones - 1 : 0;
        // Strips the mark: 0xc3 leaves 3, and a following 0xa9 makes that 3 << 6 | 0x29 = 0xe9.
        char32_t code = lead ^ leadMark[following];
        for (const char byte : text.substr(1, following)) {
            if ((byte & 0xc0) != 0x80) return std::nullopt;
            code = code << 6 | (byte & 0x3f);
        }
        // Also refuses forms longer than needed: 0xc0 0x80 gives 0, which is under 0x80.
        if (code < lowestCodePoint[following] || !isCharacter(code)) return std::nullopt;
        codePoints += code;
        text.remove_prefix(following + 1);
    }
    return codePoints;
}

std::string mendUtf8(std::string_view text) {
    if (decodeUtf8(text)) return std::string(text);
    std::string mended;
    while (!text.empty()) {
        // The longest sound piece is taken, which may hold several short characters; if there is
        // none, one byte is replaced.
        size_t sound = std::min<size_t>(text.size(), 4);  // no character is longer
        while (sound > 0 && !decodeUtf8(text.substr(0, sound))) --sound;
        mended += sound > 0 ? text.substr(0, sound) : "\ufffd";
        text.remove_prefix(std::max<size_t>(sound, 1));
    }
    return mended;
}

std::string encodeUtf8(std::u32string_view codePoints) {
    std::string text;
    for (char32_t code : codePoints) {
        if (!isCharacter(code)) code = replacementCharacter;
        int following = 3;
        while (code < lowestCodePoint[following]) --following;
        text += char(leadMark[following] | code >> 6 * following);
        while (following-- > 0) text += char(0x80 | (code >> 6 * following & 0x3f));
    }
    return text;
}

}  // namespace engine
