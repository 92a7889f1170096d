#pragma once

#include "engine/files/Value.h"

namespace engine {

// Nothing when the text is not one whole JSON value.
std::optional<Value> parseJson(std::string_view text);
// The same for what a server sent: nothing when it is too long for an honest answer, for its tree could fill the
// memory.
std::optional<Value> parseJsonAnswer(std::string_view text);
// On one line.
std::string toJson(const Value& value);

}  // namespace engine
