/*
 * Packs a picture into a compressed piece and back. packPiece() has the picture reduced to a
 * palette, then lays out one byte for the number of colours, the colours, one index a pixel and
 * the literals, and compresses it all with zstd. The picture's size is not among them, so
 * unpackPiece() must be given it. Loss comes only from the palette, within the tolerance.
 */
#include "engine/picture/Piece.h"

#include <zstd.h>

#include <array>
#include <cstring>

#include "engine/picture/Palette.h"

namespace engine {
namespace {

constexpr int zstdLevel = 9;  // 15 saves a twentieth of the bytes and doubles the time
constexpr size_t colorBytes = sizeof(uint32_t);

template <class T>
void append(std::string& bytes, const std::vector<T>& values) {
    bytes.append(reinterpret_cast<const char*>(values.data()), values.size() * sizeof(T));
}

// Empty when they are damaged, or longer than `most`.
std::string decompressed(std::string_view bytes, size_t most) {
    const auto length = ZSTD_getFrameContentSize(bytes.data(), bytes.size());
    // zstd reports an unknown length or an error as one of the two largest 64-bit numbers, so this
    // refuses them as well, before any memory is taken.
    if (length > most) return {};
    std::string plain(length, '\0');
    if (ZSTD_decompress(plain.data(), length, bytes.data(), bytes.size()) != length) return {};
    return plain;
}

}  // namespace

std::string packPiece(const Pixels& picture, Tolerance tolerance) {
    const auto [colors, indices, literals] = paletted(picture, tolerance);
    std::string plain(1, char(colors.size()));
    append(plain, colors);
    append(plain, indices);
    append(plain, literals);
    std::string packed(ZSTD_compressBound(plain.size()), '\0');
    packed.resize(ZSTD_compress(packed.data(), packed.size(), plain.data(), plain.size(), zstdLevel));
    return packed;
}

std::optional<Pixels> unpackPiece(std::string_view bytes, PixelSize size) {
    // With 256 entries, whatever byte serves as index stays inside, the one for literals too.
    std::array<uint32_t, 256> colors{};
    const size_t count = size_t(size.width) * size.height;
    // For 10 by 10 pixels the limit is 1024 + 500 bytes; the fullest piece has 1 + 1020 + 500.
    const std::string plain = decompressed(bytes, sizeof colors + count * (1 + colorBytes));
    const size_t paletteBytes = uint8_t(plain[0]) * colorBytes;
    // Also refuses the empty result of a failed decompression.
    if (plain.size() < 1 + paletteBytes + count) return {};
    // Copied, since the colours start at offset 1, unaligned for uint32_t.
    std::memcpy(colors.data(), plain.data() + 1, paletteBytes);

    Pixels picture(size.width, size.height);
    const auto* index = reinterpret_cast<const uint8_t*>(plain.data()) + 1 + paletteBytes;
    std::string_view literals = std::string_view(plain).substr(1 + paletteBytes + count);
    for (uint32_t& pixel : picture.data) {
        pixel = colors[*index];
        if (*index++ != Paletted::literal) continue;
        if (literals.size() < colorBytes) return {};
        std::memcpy(&pixel, literals.data(), colorBytes);
        literals.remove_prefix(colorBytes);
    }
    // Bytes left over mean that the piece does not fit this size.
    if (!literals.empty()) return {};
    return picture;
}

}  // namespace engine
