/*
 * Keeps a description as words padded with blanks, so that a plain substring search finds whole
 * words. Parting, positions and colours are all read from that one padded string.
 */
#include "figures/Phrase.h"

#include <algorithm>

#include "core/Strings.h"

namespace art {

Phrase::Phrase(std::string_view text) : words_(" ") {
    for (const std::string& word : wordsOf(text)) words_ += word + " ";
}

std::vector<Phrase> Phrase::partedAt(std::string_view word) const {
    std::vector<Phrase> parts;
    // The separator swallows the blanks on both sides; the constructor puts them back round each
    // part.
    for (const std::string& part : split(words_, " " + std::string(word) + " ")) parts.emplace_back(part);
    return parts;
}

size_t Phrase::position(std::string_view alternatives) const {
    size_t earliest = std::string::npos;
    // npos is the largest size_t, so a missing word loses to one that is found.
    for (const std::string& word : split(alternatives, "|"))
        earliest = std::min({earliest, words_.find(" " + word + " "), words_.find(" " + word + "s ")});
    return earliest;
}

Color Phrase::color(Color otherwise) const {
    const std::vector<std::string> words = wordsOf(words_);
    const auto first = std::ranges::find_if(words, [](const auto& word) { return colorNamed(word).has_value(); });
    if (first == words.end()) return otherwise;
    const Color color = colorIn(words_, otherwise);
    return first + 1 == words.end() ? color : color.mixed(colorNamed(first[1]).value_or(color), .5);
}

std::optional<Color> Phrase::colorOf(std::string_view alternatives) const {
    const size_t end = position(alternatives);
    if (end == std::string::npos) return {};
    // Cut before "paws", "brown with white paws" leaves brown and white, and the last wins.
    const std::vector<Color> colors = colorsIn(words_.substr(0, end));
    return colors.empty() ? std::optional<Color>() : colors.back();
}

}  // namespace art
