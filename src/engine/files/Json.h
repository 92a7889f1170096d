#pragma once

#include "engine/files/Value.h"

namespace engine {

// Nothing when the text is not one whole JSON value.
std::optional<Value> parseJson(std::string_view text);
// On one line.
std::string toJson(const Value& value);

}  // namespace engine
