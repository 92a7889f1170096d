#pragma once

#include "figures/Phrase.h"

namespace art {

struct Garment {
    Phrase words;
    Color color;
};

// What a look in kinds.tsv says: "age, build; skin; hair; head + head; garment, garment; carried thing".
struct Person {
    explicit Person(std::string_view look);

    // Of those that it has on, the one listed first.
    const Garment* wears(std::string_view alternatives) const;
    // From the ground to the middle of the head, standing.
    double headHeight() const { return legs + torso + 22; }

    bool female = false, child = false, old = false;
    double width = 16, torso = 34, legs = 24;  // the width is half that of the chest
    Color skin, hairColor;
    Phrase hair, carried;
    std::vector<Phrase> headwear;
    std::vector<Garment> clothes;
};

// Whether the look is a person's and not an animal's or a spirit's.
bool isPersonLook(std::string_view look);

}  // namespace art
