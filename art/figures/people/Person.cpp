/*
 * Reads a look, six parts joined by "; ", into the measures, colours and phrases that the drawing
 * code works from. The constructor checks as it goes and throws at the first build, age, skin,
 * hair, garment or carried thing it cannot place. Head wear is only split up here, not checked.
 */
#include "figures/people/Person.h"

#include <stdexcept>

#include "core/Strings.h"
#include "figures/Props.h"
#include "figures/people/Clothes.h"

namespace art {
namespace {

// The order of the parts within a look. PartCount has to stay last, as it is also the number of
// parts required.
enum Part { Figure, Skin, Hair, Head, Clothes, Carried, PartCount };

struct Tone {
    std::string_view words;
    Color color;
};

struct Build {
    std::string_view words;
    double width, torso, legs;
};

// clang-format off
constexpr Tone skins[] = {
    {"fair", 0xFFE9D8}, {"light", 0xFFDFC0}, {"tan", 0xF2C398}, {"brown", 0xD69F70}, {"dark", 0xAE7650}};
constexpr Tone hairs[] = {
    {"black", 0x4A3C48}, {"brown", 0x96603C}, {"red", 0xD9683F}, {"grey", 0xB9B6BF}, {"white", 0xF1EEF0}};
constexpr Build builds[] = {
    {"small|short", 15, 31, 20}, {"slim", 15, 34, 24}, {"round", 21, 35, 21}, {"sturdy", 19, 35, 23},
    {"tall", 16, 36, 28}};
// clang-format on

constexpr std::string_view hairStyles =
    "short|bob|long|messy|spiky|curls|afro|bun|topknot|ponytail|pigtails|braid|bald|headless";

void require(bool known, const std::string& words, const std::string& what) {
    if (!known) throw std::runtime_error("\"" + words + "\" names no " + what + " that can be drawn");
}

template <size_t count>
Color toneOf(const Phrase& phrase, const Tone (&tones)[count]) {
    // The table is asked before the general colours, so red hair gets the tone listed for hair.
    // The first row also serves when no colour is named, as a bald head may do.
    const Tone* tone = phrase.firstOf(tones);
    return tone ? tone->color : phrase.color(tones[0].color);
}

}  // namespace

bool isPersonLook(std::string_view look) { return split(look, "; ").size() == PartCount; }

Person::Person(std::string_view look) {
    if (!isPersonLook(look)) throw std::runtime_error("a person's look has six parts");
    const std::vector<std::string> parts = split(look, "; ");
    const Phrase figure(parts[Figure]);
    const Build* build = figure.firstOf(builds);
    require(build, parts[Figure], "build");
    require(figure.has("girl|boy|woman|man"), parts[Figure], "age");
    require(Phrase(parts[Skin]).firstOf(skins) || !colorsIn(parts[Skin]).empty(), parts[Skin], "skin");
    female = figure.has("girl|woman");
    child = figure.has("girl|boy");
    old = figure.has("old");
    // Children shrink unevenly: a sturdy child has a width of 17.1, a torso of 29.4 and legs of
    // 18.4 instead of 19, 35 and 23.
    width = build->width * (child ? .9 : 1);
    torso = build->torso * (child ? .84 : 1);
    legs = build->legs * (child ? .8 : 1);
    skin = toneOf(Phrase(parts[Skin]), skins);
    hair = Phrase(parts[Hair]);
    require(hair.has(hairStyles), parts[Hair], "hair style");
    require(hair.has("bald|headless") || !colorsIn(parts[Hair]).empty(), parts[Hair], "hair colour");
    hairColor = toneOf(hair, hairs);
    carried = Phrase(parts[Carried]);
    require(carried.empty() || propIn(carried), parts[Carried], "thing");
    for (const std::string& thing : split(parts[Head], " + "))
        if (thing != "-") headwear.emplace_back(thing);
    for (const std::string& garment : split(parts[Clothes], ", ")) {
        // The white never lasts, since a garment that names no colour is refused just below.
        clothes.push_back({Phrase(garment), colorIn(garment, color::white)});
        require(isKnown(clothes.back()), garment, "garment");
        require(!colorsIn(garment).empty(), garment, "colour");
    }
}

// The first match in the order of `clothes` wins. The pointer leads into that vector, so it goes
// stale once garments are added or replaced.
const Garment* Person::wears(std::string_view alternatives) const {
    for (const Garment& garment : clothes)
        if (garment.words.has(alternatives)) return &garment;
    return nullptr;
}

}  // namespace art
