#pragma once

#include <string>
#include <string_view>
#include <vector>

// Texts mark words as {tag="name"}words{/tag}; each screen chooses the colour of a name. Spans do not nest.
struct TextSpan {
    std::string tagName;
    int start = 0, end = 0;  // code points of the shown text; `end` is past the last

    bool operator==(const TextSpan&) const = default;
};

struct MarkedText {
    std::string shown;  // "ERROR" when a span is not closed
    std::vector<TextSpan> spans;
};

MarkedText parseMarkup(std::u32string text);

// What the player has typed, made safe to be formatted into a marked text: it shows as it is.
std::string plainForMarkup(std::string_view typed);
