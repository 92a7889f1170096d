#pragma once

#include <optional>

#include "kit/Fonts.h"

namespace art {

// Signs that the emoji font draws so that nobody knows them, painted here in its manner; nothing for all others.
std::optional<engine::Pixels> ownEmoji(char32_t symbol, Fonts& fonts);

}  // namespace art
