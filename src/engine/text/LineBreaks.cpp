/*
 * Cuts a text into lines from front to back. breakLines asks findBreak for one line at a time;
 * findBreak adds up the advances, remembers the last place where a break is permitted and the last
 * where it also reads well, and uses the better one it has when the width runs out. The character
 * tests and Paragraph decide which places count. Each answer also says where the next line starts,
 * so that a line break, or the blanks at a good break, can be left out of both lines.
 */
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

bool isAmong(char32_t c, std::u32string_view letters) { return letters.find(c) != letters.npos; }
bool isBlank(char32_t c) { return c == U' ' || c == U'\t' || c == 0x3000; }

bool isCjk(char32_t c) {
    return (c >= 0x2e80 && c <= 0x9fff) || (c >= 0xf900 && c <= 0xfaff) || (c >= 0xff00 && c <= 0xffef) ||
           (c >= 0x20000 && c <= 0x3ffff);
}

bool isLatin(char32_t c) { return (c >= U'a' && c <= U'z') || (c >= U'A' && c <= U'Z'); }

// A break may follow a blank but not precede one, so a run of blanks stays at the end of the upper
// line, where it can be dropped. A hyphen counts only before a Latin letter: "well-known" may be
// split, "10-20" may not.
bool mayBreakBetween(char32_t before, char32_t after) {
    if (isBlank(after) || isAmong(after, neverFirst) || isAmong(before, neverLast)) return false;
    return isBlank(before) || isCjk(before) || isCjk(after) || (before == U'-' && isLatin(after));
}

bool isHiragana(char32_t c) { return c >= U'ぁ' && c <= U'ゟ'; }
bool isKatakana(char32_t c) { return c >= U'ァ' && c <= U'ヿ'; }
bool isKana(char32_t c) { return isHiragana(c) || isKatakana(c); }
bool isKanji(char32_t c) { return (c >= 0x4e00 && c <= 0x9fff) || c == U'々'; }

// Where the letters begin that end the paragraph and may not begin a line.
size_t closingMarks(std::u32string_view text, size_t paragraph) {
    // In the last paragraph find gives npos, which min brings down to the end of the text.
    size_t begin = std::min(text.find(U'\n', paragraph), text.size());
    while (begin > paragraph && isAmong(text[begin - 1], neverFirst)) --begin;
    return begin;
}

// Japanese has no blanks, but its endings and particles are hiragana: a phrase begins where they stop.
bool beginsPhrase(std::u32string_view text, size_t at) {
    constexpr std::u32string_view phraseEnds = U"、。，・：！？…】を", quoteEnds = U"）」』", politePrefixes = U"おご";
    // After other syllables the word often goes on: 焼き芋, 買い物, たまご屋.
    constexpr std::u32string_view endings = U"のはがにへとでもやかてたなるくずらば";
    // Needs `at` above 0. Behind the last letter `next` is 0, which counts as neither kana nor
    // kanji.
    const char32_t before = text[at - 1], letter = text[at], next = at + 1 < text.size() ? text[at + 1] : 0;
    if (isBlank(before) || (!isCjk(before) && !isCjk(letter))) return true;
    if (isAmong(before, phraseEnds) || isAmong(letter, neverLast)) return true;
    if (isAmong(before, quoteEnds)) return !isHiragana(letter);  // its particle stays with it
    if (isAmong(before, politePrefixes)) return false;
    // Of hiragana only お and ご can begin a phrase here: のお茶 breaks before お, and the test above
    // then keeps 茶 with it.
    if (isHiragana(letter)) return isAmong(before, endings) && isAmong(letter, politePrefixes) && !isHiragana(next);
    if (isHiragana(before)) return !isKanji(letter) || isAmong(before, endings);
    if (isKatakana(before)) return isKanji(letter) && isKanji(next);  // a single one is a suffix: ラーメン屋
    return isKanji(before) && isKatakana(letter);
}

bool isPause(std::u32string_view text, size_t at, BreakAt kind) {
    // Steps back over blanks to the mark itself: in "Yes. No" a break at 5 is judged by the full
    // stop at 3.
    const size_t last = text.find_last_not_of(U" ", at - 1);
    if (last == text.npos) return false;
    if (isAmong(text[last], U".!?。！？")) return true;
    return kind == BreakAt::pauses && (isAmong(text[last], U",;:，、；：…」』”") || isAmong(text[at], U"(（"));
}

struct Break {
    size_t end, next;
    bool cutsWord = false;
};

// What is the same for all lines of a paragraph is found once: a text may have as many lines as letters.
struct Paragraph {
    bool isJapanese;
    BreakAt kind;
    size_t closingMarks;

    // In 東京都。 the closing marks begin at 3, so a break at 2, which leaves 都 alone with its full
    // stop, is refused; one at 1 is not.
    bool leavesStrayLetter(std::u32string_view text, size_t at) const {
        return isCjk(text[at]) && at + 1 >= closingMarks;
    }
    bool breaksWell(std::u32string_view text, size_t at) const {
        return (!isJapanese || beginsPhrase(text, at)) && (kind == BreakAt::words || isPause(text, at, kind));
    }
};

Break findBreak(std::u32string_view text, std::span<const float> advances, size_t begin, float maxWidth,
                const Paragraph& paragraph) {
    // Equal to `begin` means that none was found yet.
    size_t allowed = begin, good = begin;
    float width = 0;
    for (size_t i = begin; i < text.size(); ++i) {
        if (text[i] == U'\n') return {i, i + 1};
        // Done before the letter's width is added, so that the very letter that overflows can
        // begin the next line.
        if (i > begin && mayBreakBetween(text[i - 1], text[i]) && !paragraph.leavesStrayLetter(text, i)) {
            allowed = i;
            if (paragraph.breaksWell(text, i)) good = i;
        }
        width += advances[i];
        // The first letter stays however wide it is; otherwise the next line would begin where
        // this one did and breakLines would not end.
        if (maxWidth <= 0 || width <= maxWidth + roundingSlack || i == begin || isBlank(text[i])) continue;
        if (allowed == begin) return {i, i, true};
        // The only places found lie inside a phrase or lack the wanted pause. The line is cut
        // there but marked, which lets evenOut turn such a result down.
        if (good == begin) return {allowed, allowed, true};
        // With advances of 1 and a width of 3, "ab cd" overflows at c: the line ends at 2, the
        // next begins at 3.
        size_t end = good;
        while (end > begin && isBlank(text[end - 1])) --end;
        return {end, good};
    }
    // One past the size ends the loop in breakLines. After a final "\n" the next line begins
    // exactly at the size instead, which yields one more, empty line.
    return {text.size(), text.size() + 1};
}

}  // namespace

std::vector<Line> breakLines(std::u32string_view text, std::span<const float> advances, float maxWidth, BreakAt kind) {
    std::vector<Line> lines;
    Paragraph paragraph{std::ranges::any_of(text, isKana), kind, closingMarks(text, 0)};
    for (size_t begin = 0; !text.empty() && begin <= text.size();) {
        if (begin > 0 && text[begin - 1] == U'\n') paragraph.closingMarks = closingMarks(text, begin);
        auto [end, next, cutsWord] = findBreak(text, advances, begin, maxWidth, paragraph);
        float width = std::accumulate(advances.begin() + begin, advances.begin() + end, 0.f);
        // Blanks may hang over the edge; they do not count there.
        while (maxWidth > 0 && width > maxWidth && end > begin && isBlank(text[end - 1])) width -= advances[--end];
        lines.push_back({begin, end, width, cutsWord});
        begin = next;
    }
    return lines;
}

}  // namespace engine
