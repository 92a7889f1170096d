/*
 * Parts a line into words once, in the constructor, and then hands them out through next_, which
 * only moves forward. The readers for numbers, times and points all go through text(), so each
 * uses up its words and throws when one is missing.
 */
#include "driver/Words.h"

#include <charconv>
#include <stdexcept>

namespace {

constexpr std::string_view blanks = " \t\r";

// The whole text has to be a finite number: 12px and inf are refused. A leading plus is removed
// because from_chars does not accept it.
std::optional<double> parseNumber(std::string_view text) {
    if (text.starts_with('+')) text.remove_prefix(1);
    double number = 0;
    const auto [end, error] = std::from_chars(text.begin(), text.end(), number);
    if (error != std::errc() || end != text.end() || !std::isfinite(number)) return std::nullopt;
    return number;
}

}  // namespace

double numberOf(std::string_view text) {
    if (const auto number = parseNumber(text)) return *number;
    throw std::runtime_error("not a number: " + std::string(text));
}

Words::Words(std::string_view line) {
    for (size_t at = line.find_first_not_of(blanks); at < line.size(); at = line.find_first_not_of(blanks, at)) {
        const bool quoted = line[at] == '"';
        // For a quoted word, at steps past the opening quote first. Only a missing closing quote
        // can give npos, as the end of a plain word is capped at the end of the line.
        const size_t end = quoted ? line.find('"', ++at) : std::min(line.find_first_of(blanks, at), line.size());
        if (end == line.npos) throw std::runtime_error("a quote is left open");
        words_.push_back({std::string(line.substr(at, end - at)), quoted});
        // Also skips the closing quote. The line tap "New game" 2 gives three words, and "" gives
        // an empty one.
        at = end + quoted;
    }
}

bool Words::numberFollows() const { return !atEnd() && !words_[next_].quoted && parseNumber(words_[next_].text); }

std::string Words::text() {
    if (atEnd()) throw std::runtime_error("an argument is missing");
    return words_[next_++].text;
}

double Words::number() { return numberOf(text()); }

double Words::seconds() {
    const double seconds = number();
    if (seconds < 0) throw std::runtime_error("time does not run backwards");
    return seconds;
}

engine::Vec2 Words::point() {
    const double x = number();
    return {x, number()};
}

void Words::expectEnd() const {
    if (!atEnd()) throw std::runtime_error("one argument too many: " + words_[next_].text);
}
