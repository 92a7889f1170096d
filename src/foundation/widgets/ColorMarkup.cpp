/*
 * Strips the colour markers from a text and records which code points each one covered. Typed text
 * goes through plainForMarkup before it is put into such a text, and parseMarkup turns the hidden
 * braces back at the end.
 */
#include "foundation/widgets/ColorMarkup.h"

#include <algorithm>

#include "engine/core/Utf8.h"

namespace {

constexpr std::u32string_view head = U"{tag=\"", tail = U"\"}", closing = U"{/tag}";

// Stands for a typed brace until the markers are gone. Unicode keeps this code point for such inner uses.
constexpr char32_t hiddenBrace = 0xfdd0;

}  // namespace

MarkedText parseMarkup(std::u32string text) {
    std::vector<TextSpan> spans;
    for (size_t start = text.find(head); start != text.npos; start = text.find(head, start)) {
        const size_t nameStart = start + head.size(), nameEnd = text.find(tail, nameStart);
        if (nameEnd == text.npos) return {"ERROR", spans};
        const std::string name = engine::encodeUtf8(text.substr(nameStart, nameEnd - nameStart));
        // With the opening marker gone, start is the first marked letter: a{tag="x"}bc{/tag}d
        // becomes "abcd" with the span 1 to 3.
        text.erase(start, nameEnd + tail.size() - start);

        const size_t end = text.find(closing, start);
        if (end == text.npos) return {"ERROR", spans};
        text.erase(end, closing.size());
        spans.push_back({name, int(start), int(end)});
    }
    // Must follow the loop, or a typed brace could be read as a marker.
    std::ranges::replace(text, hiddenBrace, U'{');
    return {engine::encodeUtf8(text), spans};
}

std::string plainForMarkup(std::string_view typed) {
    std::u32string letters = engine::decodeUtf8(typed).value_or(U"");
    // Hiding the brace is enough, as the opening and closing markers both begin with it. One code
    // point replaces another, so span positions hold.
    std::ranges::replace(letters, U'{', hiddenBrace);
    return engine::encodeUtf8(letters);
}
