#pragma once

#include <algorithm>
#include <charconv>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace art {

// Empty pieces are kept: "a||b" has three.
std::vector<std::string> split(std::string_view text, std::string_view separator);
std::string replaced(std::string text, std::string_view from, std::string_view to);
bool contains(std::string_view text, std::string_view piece);

// The runs of letters and digits, in lower case.
std::vector<std::string> wordsOf(std::string_view text);
// Whether the word or phrase stands in the text as whole words, in any case, with or without a plural "s".
bool mentions(std::string_view text, std::string_view phrase);
// Every run of digits: "back_012_03" gives 12 and 3.
std::vector<int> numbersIn(std::string_view text);
// Nothing unless the whole text is a number of that kind; only blanks may stand round it.
template <class Number>
std::optional<Number> numberIn(std::string_view text) {
    text.remove_prefix(std::min(text.find_first_not_of(' '), text.size()));
    text = text.substr(0, text.find_last_not_of(' ') + 1);
    Number value = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    return error == std::errc() && end == text.data() + text.size() ? std::optional(value) : std::nullopt;
}
std::u32string codePoints(std::string_view utf8);

// The same on every machine, unlike std::hash.
uint64_t hashOf(std::string_view text);

}  // namespace art
