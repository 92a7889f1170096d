#pragma once

#include "figures/Phrase.h"
#include "kit/Canvas.h"

namespace art {

enum class Grip {
    Hand,      // upright in the leading hand
    Hanging,   // from the hand at the side
    Arms,      // before the belly
    Raised,    // on a palm or shoulder
    Overhead,  // on a stick that passes behind the head
    Back,
    Underfoot,
};

struct Prop {
    std::string_view words;
    Grip grip;
    std::string_view emoji;  // or
    void (*shape)(Canvas&, Color) = nullptr;
    double size = 24;           // of the emoji
    Color color = color::wood;  // of the shape, unless one is named with it
};

// The thing that the text names first; null if it names none.
const Prop* propIn(const Phrase& text);
// With the origin where it is held.
void drawProp(Canvas& c, const Phrase& text);

}  // namespace art
