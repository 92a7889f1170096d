#include "engine/picture/Piece.h"

#include <zstd.h>

namespace engine {
namespace {

constexpr int zstdLevel = 6;

}  // namespace

std::string packPiece(const Pixels& picture) {
    const size_t rawBytes = picture.data.size() * sizeof(uint32_t);
    std::string packed(ZSTD_compressBound(rawBytes), '\0');
    packed.resize(ZSTD_compress(packed.data(), packed.size(), picture.data.data(), rawBytes, zstdLevel));
    return packed;
}

std::optional<Pixels> unpackPiece(std::string_view bytes, PixelSize size) {
    Pixels picture(size.width, size.height);
    const size_t rawBytes = picture.data.size() * sizeof(uint32_t);
    if (ZSTD_decompress(picture.data.data(), rawBytes, bytes.data(), bytes.size()) != rawBytes) return {};
    return picture;
}

}  // namespace engine
