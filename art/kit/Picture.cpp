/*
 * Reads a picture's name and the choices in its filling.
 */
#include "kit/Picture.h"

#include "core/Strings.h"

namespace art {

// The added underscores let first and last words match, but no parts of words: "r" is in "shop_r",
// not in "door".
bool Picture::has(std::string_view word) const { return contains("_" + name + "_", "_" + std::string(word) + "_"); }

std::string Picture::choice(char list) const { return filling.chosen.contains(list) ? filling.chosen.at(list) : ""; }

int Picture::number(char list, int otherwise) const {
    const std::vector<int> numbers = numbersIn(choice(list));
    return numbers.empty() ? otherwise : numbers.front();
}

}  // namespace art
