#pragma once

#include <span>
#include <string_view>
#include <vector>

namespace engine {

struct Line {
    size_t begin = 0, end = 0;  // its letters, without the line break or the blanks at which it was wrapped
    float width = 0;
    bool cutsWord = false;  // ends in the middle of a word or phrase that is longer than a line
};

enum class BreakAt { words, pauses, sentenceEnds };

// Breaks at "\n" and, to stay within `maxWidth` (0: any), at blanks, after hyphens and beside CJK characters.
// Closing punctuation does not begin a line, nor does opening punctuation end one. An empty text has no line.
// Text with kana breaks between phrases only, and no CJK letter is left alone on the last line.
// At pauses, which reads best but rarely fits, it breaks behind punctuation and before brackets only.
std::vector<Line> breakLines(std::u32string_view text, std::span<const float> advances, float maxWidth,
                             BreakAt kind = BreakAt::words);

}  // namespace engine
