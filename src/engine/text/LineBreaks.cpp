#include "engine/text/LineBreaks.h"

#include <algorithm>
#include <numeric>

namespace engine {

namespace {

constexpr std::u32string_view neverFirst =
    U"!%),.:;?]}’”…‥、。，．・：；？！）］｝〉》」』】〕％～〜ー々ゝゞヽヾ"
    U"ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ";
constexpr std::u32string_view neverLast = U"([{‘“（［｛〈《「『【〔$¥￥";
constexpr float roundingSlack = 0.01f;

bool isBlank(char32_t c) { return c == U' ' || c == U'\t' || c == 0x3000; }

bool isCjk(char32_t c) {
    return (c >= 0x2e80 && c <= 0x9fff) || (c >= 0xf900 && c <= 0xfaff) || (c >= 0xff00 && c <= 0xffef) ||
           (c >= 0x20000 && c <= 0x3ffff);
}

bool isLatin(char32_t c) { return (c >= U'a' && c <= U'z') || (c >= U'A' && c <= U'Z'); }

bool mayBreakBetween(char32_t before, char32_t after) {
    if (isBlank(after) || neverFirst.find(after) != neverFirst.npos) return false;
    if (neverLast.find(before) != neverLast.npos) return false;
    return isBlank(before) || isCjk(before) || isCjk(after) || (before == U'-' && isLatin(after));
}

bool isHiragana(char32_t c) { return c >= U'ぁ' && c <= U'ゟ'; }
bool isKatakana(char32_t c) { return c >= U'ァ' && c <= U'ヿ'; }

// Whether a line had better end before this letter than elsewhere.
using Taste = bool (*)(std::u32string_view text, size_t at);

bool anywhere(std::u32string_view, size_t) { return true; }

bool leavesNoStrayLetter(std::u32string_view text, size_t at) {
    const std::u32string_view rest = text.substr(at, text.find(U'\n', at) - at);
    return !isCjk(text[at]) || rest.find_first_not_of(neverFirst, 1) != rest.npos;
}

// Japanese has no blanks, but its endings and particles are hiragana: a phrase begins where they stop.
bool beginsPhrase(std::u32string_view text, size_t at) {
    constexpr std::u32string_view phraseEnds = U"、。，・：！？…）」』を", politePrefixes = U"おご";
    const char32_t before = text[at - 1], after = text[at];
    if (!leavesNoStrayLetter(text, at)) return false;
    if (isBlank(before) || (!isCjk(before) && !isCjk(after))) return true;
    if (phraseEnds.find(before) != phraseEnds.npos || neverLast.find(after) != neverLast.npos) return true;
    if (politePrefixes.find(before) != politePrefixes.npos) return false;
    if (isHiragana(after))
        return politePrefixes.find(after) != politePrefixes.npos && at + 1 < text.size() && !isHiragana(text[at + 1]);
    return isHiragana(before) || isKatakana(before) != isKatakana(after);
}

struct Break {
    size_t end, next;
    bool cutsWord = false;
};

Break findBreak(std::u32string_view text, std::span<const float> advances, size_t begin, float maxWidth, Taste taste) {
    size_t chance = begin;
    float width = 0;
    for (size_t i = begin; i < text.size(); ++i) {
        if (text[i] == U'\n') return {i, i + 1};
        if (i > begin && mayBreakBetween(text[i - 1], text[i]) && taste(text, i)) chance = i;
        width += advances[i];
        if (maxWidth <= 0 || width <= maxWidth + roundingSlack || i == begin || isBlank(text[i])) continue;
        if (chance == begin) return {i, i, true};
        size_t end = chance;
        while (end > begin && isBlank(text[end - 1])) --end;
        return {end, chance};
    }
    return {text.size(), text.size() + 1};
}

std::vector<Line> linesOf(std::u32string_view text, std::span<const float> advances, float maxWidth, Taste taste) {
    std::vector<Line> lines;
    for (size_t begin = 0; !text.empty() && begin <= text.size();) {
        auto [end, next, cutsWord] = findBreak(text, advances, begin, maxWidth, taste);
        float width = std::accumulate(advances.begin() + begin, advances.begin() + end, 0.f);
        // Blanks may hang over the edge; they do not count there.
        while (maxWidth > 0 && width > maxWidth && end > begin && isBlank(text[end - 1])) width -= advances[--end];
        lines.push_back({begin, end, width, cutsWord});
        begin = next;
    }
    return lines;
}

}  // namespace

std::vector<Line> breakLines(std::u32string_view text, std::span<const float> advances, float maxWidth) {
    std::vector<Line> tightest = linesOf(text, advances, maxWidth, anywhere);
    if (tightest.size() < 2 || std::ranges::none_of(text, isCjk)) return tightest;
    for (const Taste taste : {beginsPhrase, leavesNoStrayLetter}) {
        std::vector<Line> lines = linesOf(text, advances, maxWidth, taste);
        if (lines.size() == tightest.size() && std::ranges::none_of(lines, &Line::cutsWord)) return lines;
    }
    return tightest;
}

}  // namespace engine
