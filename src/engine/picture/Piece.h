#pragma once

#include "engine/picture/Palette.h"

// A packed texture is a row of pieces. Each holds one frame at one level and can be read alone: a zstd frame of
// the number of colours (one byte), the colours, the indices and the literals of Palette.h.
namespace engine {

std::string packPiece(const Pixels& picture, Tolerance tolerance = {});
// Nothing when the bytes are damaged or of another size.
std::optional<Pixels> unpackPiece(std::string_view bytes, PixelSize size);

}  // namespace engine
