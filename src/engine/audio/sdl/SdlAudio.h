#pragma once

#include <memory>
#include <string>

#include "engine/audio/Audio.h"

namespace engine {

// Sound on the default device; null when there is none. Short files are kept decoded and play side by side. Long ones
// are read while they play, and of those only the one started last is heard. The desktop's mixer shows the program's
// name.
std::unique_ptr<Audio> makeSdlAudio(const std::string& program);

}  // namespace engine
