#pragma once

#include <SDL_mixer.h>

#include <memory>
#include <string>
#include <vector>

#include "engine/files/Files.h"

// A made sound as the open mixer decodes it: left and right by turns, from -1 to 1. Empty when it can't be read.
inline std::vector<float> decodedSound(const std::string& file) {
    const std::string path = engine::assetsFolder() + "artworks/" + file;
    const std::shared_ptr<Mix_Chunk> chunk(Mix_LoadWAV(path.c_str()), Mix_FreeChunk);
    std::vector<float> samples(chunk ? chunk->alen / sizeof(Sint16) : 0);
    for (size_t i = 0; i < samples.size(); ++i) samples[i] = reinterpret_cast<Sint16*>(chunk->abuf)[i] / 32768.f;
    return samples;
}
