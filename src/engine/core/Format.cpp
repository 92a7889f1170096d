/*
 * Fills a pattern from left to right, one argument for each placeholder. A placeholder is parsed
 * strictly, matched with the type of its argument and printed by snprintf with a pattern rebuilt
 * from its checked parts, so the caller's pattern never reaches snprintf itself. What cannot be
 * filled is copied as it stands.
 */
#include "engine/core/Format.h"

#include <algorithm>
#include <cstdio>
#include <optional>

namespace engine {
namespace {

constexpr size_t mostDigits = 2;  // of a width or precision: a translation cannot ask for megabytes

struct Placeholder {
    std::string_view whole;  // "%05ld"
    std::string_view shape;  // "%05"
    char kind;               // 'd'
};

// Measures first, then prints. The terminating null lands on the string's own, hence the size plus
// one; an error while measuring counts as length 0.
template <class... Values>
std::string printed(const std::string& pattern, Values... values) {
    std::string text(size_t(std::max(0, std::snprintf(nullptr, 0, pattern.c_str(), values...))), '\0');
    std::snprintf(text.data(), text.size() + 1, pattern.c_str(), values...);
    return text;
}

// `text` begins with a percent sign.
std::optional<Placeholder> placeholderAt(std::string_view text) {
    constexpr std::string_view digits = "0123456789";
    size_t end = 1;
    const auto skip = [&](std::string_view letters, size_t most) {
        const size_t start = end;
        end = std::min({text.find_first_not_of(letters, start), start + most, text.size()});
        return end > start;
    };
    skip("-+0", 3);
    skip(digits, mostDigits);
    if (skip(".", 1)) skip(digits, mostDigits);
    // Taken before the length letters, since filled adds its own: "%05ld" with 7 is printed by
    // "%05lld" as 00007.
    const std::string_view shape = text.substr(0, end);
    skip("l", 2);
    if (!skip("sdf", 1)) return std::nullopt;
    return Placeholder{text.substr(0, end), shape, text[end - 1]};
}

// The kind must fit the stored type, because snprintf reads its arguments blindly. A whole number
// may go to %f, but a double does not go to %d.
std::optional<std::string> filled(const Placeholder& placeholder, const FormatArgument& argument) {
    const std::string shape(placeholder.shape);
    if (const auto* text = std::get_if<std::string_view>(&argument.value)) {
        if (placeholder.kind != 's') return std::nullopt;
        return shape == "%" ? std::string(*text) : printed(shape + 's', std::string(*text).c_str());
    }
    const auto* whole = std::get_if<long long>(&argument.value);
    if (placeholder.kind == 'f') return printed(shape + 'f', whole ? double(*whole) : std::get<double>(argument.value));
    if (placeholder.kind == 'd' && whole) return printed(shape + "lld", *whole);
    return std::nullopt;
}

}  // namespace

std::string formatList(std::string_view pattern, std::initializer_list<FormatArgument> arguments) {
    std::string result;
    const FormatArgument* next = arguments.begin();
    for (size_t percent; (percent = pattern.find('%')) != pattern.npos;) {
        result += pattern.substr(0, percent);
        pattern.remove_prefix(percent);
        const auto placeholder = placeholderAt(pattern);
        if (!placeholder) {
            // A lone percent sign is text: only the sign is taken off, and what follows it is
            // scanned as usual.
            result += '%';
            pattern.remove_prefix(pattern.starts_with("%%") ? 2 : 1);
            continue;
        }
        // An argument is used up even if it does not fit, so that later ones keep their places:
        // "%d %s" with "a" and "b" gives "%d b".
        const auto text = next != arguments.end() ? filled(*placeholder, *next++) : std::nullopt;
        result += text ? std::string_view(*text) : placeholder->whole;
        pattern.remove_prefix(placeholder->whole.size());
    }
    return result += pattern;
}

}  // namespace engine
