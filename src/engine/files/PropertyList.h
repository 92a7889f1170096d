#pragma once

#include "engine/files/Value.h"

namespace engine {

// An empty dictionary when the file is missing or no property list.
Value readPropertyList(std::string_view path);

}  // namespace engine
