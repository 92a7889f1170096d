/*
 * Finds colours in descriptions by looking up each word in a fixed table of names. colorsIn()
 * walks through the words and carries a tone from one to the next, and colorIn() takes the first
 * colour found or the caller's fallback.
 */
#include "kit/Color.h"

#include "core/Strings.h"

namespace art {
namespace {

using namespace color;

// clang-format off
constexpr std::pair<std::string_view, Color> names[] = {
    {"red", red}, {"reddish", brick}, {"scarlet", red}, {"crimson", wine}, {"wine", wine}, {"coral", coral},
    {"orange", orange}, {"ginger", 0xE8964A}, {"yellow", yellow}, {"gold", gold}, {"golden", gold}, {"brass", gold},
    {"blond", 0xF2CB6B}, {"lime", lime}, {"green", green}, {"olive", 0x8F9A4E}, {"khaki", 0xB9AC76}, {"mint", mint},
    {"teal", teal}, {"turquoise", 0x55D2CE}, {"blue", blue}, {"navy", navy}, {"indigo", navy}, {"purple", purple},
    {"violet", purple}, {"lilac", lilac}, {"lavender", lilac}, {"pink", pink}, {"white", white}, {"cream", cream},
    {"ivory", cream}, {"beige", beige}, {"tan", 0xD9AC7C}, {"brown", brown}, {"bronze", 0xB98349}, {"rusty", 0xB5653C},
    {"copper", 0xCF7F4E}, {"grey", grey}, {"gray", grey}, {"silver", silver}, {"black", black}, {"wooden", wood},
    {"auburn", 0xA85436}, {"mustard", 0xE0AE3E}, {"stone", stone}, {"brick", brick}, {"straw", straw},
};
// clang-format on

double toneNamed(std::string_view word) {
    // Amounts for Color::toned(), where a negative one darkens.
    if (word == "light" || word == "pale") return .42;
    return word == "dark" || word == "deep" ? -.6 : 0;
}

}  // namespace

std::optional<Color> colorNamed(std::string_view word) {
    for (const auto& [name, color] : names)
        if (name == word) return color;
    return {};
}

std::vector<Color> colorsIn(std::string_view text) {
    std::vector<Color> colors;
    double tone = 0;
    for (const std::string& word : wordsOf(text)) {
        if (const auto color = colorNamed(word)) colors.push_back(color->toned(tone));
        // Set after the lookup, so a tone reaches just the next word. In "dark red blue" red is
        // darkened by .6 and blue stays plain; in "dark shiny red" the word between resets the
        // tone to 0 and red stays plain.
        tone = toneNamed(word);
    }
    return colors;
}

Color colorIn(std::string_view text, Color otherwise) {
    const std::vector<Color> colors = colorsIn(text);
    return colors.empty() ? otherwise : colors.front();
}

}  // namespace art
