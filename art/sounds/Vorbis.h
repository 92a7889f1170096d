#pragma once

#include <string>

#include "sounds/Mix.h"

namespace art::sounds {

// The bytes of an Ogg Vorbis file, the same each time.
std::string encodeVorbis(const Mix& mix);

}  // namespace art::sounds
