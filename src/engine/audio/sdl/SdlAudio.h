#pragma once

#include <memory>

#include "engine/audio/Audio.h"

namespace engine {

// Sound on the default device; null when there is none. Short files are kept decoded and play side by side. Long ones
// are read while they play, and of those only the one started last is heard.
std::unique_ptr<Audio> makeSdlAudio();

}  // namespace engine
