#pragma once

#include <optional>
#include <string>

namespace engine {

// The seconds that an Ogg Vorbis file plays, read from its first and last page; nothing for any other file.
std::optional<double> oggLength(const std::string& fullPath);

}  // namespace engine
