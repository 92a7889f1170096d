#pragma once

#include <string_view>

namespace art {

// The emoji for what a description is about: of the things it names the first, of two at one place the longer
// ("hot dog" before "dog"). Empty when it names nothing known. Where the choice matters, choose by hand.
std::string_view emojiFor(std::string_view description);

}  // namespace art
