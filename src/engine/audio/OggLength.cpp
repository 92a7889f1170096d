/*
 * Works out a playing time without decoding: the sample count in the last page divided by the
 * sample rate in the first. It reads just a piece from each end of the file, and gives up with
 * nullopt when a mark is not found or the rate is 0.
 */
#include "engine/audio/OggLength.h"

#include <algorithm>
#include <cstdint>
#include <fstream>

namespace engine {
namespace {

using namespace std::string_view_literals;

constexpr auto pageMark = "OggS\0"sv, headerMark = "\1vorbis"sv;
// The count follows 4 bytes of mark, 1 of version and 1 of flags; the rate follows 7 bytes of
// mark, 4 of version and 1 of channels.
constexpr size_t samplesInPage = 6, rateInHeader = 12;  // byte offsets from the marks
constexpr std::streamoff firstPageBytes = 64, longestPage = 65307;

std::string readAt(std::ifstream& file, std::streamoff start, std::streamoff count) {
    std::string bytes(size_t(count), '\0');
    file.seekg(start).read(bytes.data(), count);
    return bytes;
}

// Walks from the last byte down to the first, so 44 AC 00 00 in hex gives 44100. Bytes beyond the
// end are left out, and a start beyond it gives 0.
uint64_t littleEndian(std::string_view bytes, size_t start, size_t count) {
    uint64_t number = 0;
    for (size_t i = std::min(start + count, bytes.size()); i-- > start;) number = number << 8 | uint8_t(bytes[i]);
    return number;
}

}  // namespace

std::optional<double> oggLength(const std::string& fullPath) {
    std::ifstream file(fullPath, std::ios::binary | std::ios::ate);
    // Opened at its end, the file tells its size here. If it could not be opened this is -1, which
    // the next check turns away.
    const std::streamoff size = file.tellg();
    if (size < firstPageBytes) return std::nullopt;
    const std::streamoff tailBytes = std::min(size, longestPage);
    const std::string head = readAt(file, 0, firstPageBytes), tail = readAt(file, size - tailBytes, tailBytes);
    const size_t header = head.find(headerMark), lastPage = tail.rfind(pageMark);
    if (header == head.npos || lastPage == tail.npos) return std::nullopt;
    const uint64_t rate = littleEndian(head, header + rateInHeader, 4);
    if (rate == 0) return std::nullopt;
    // 1323000 samples at a rate of 44100 make 30 seconds.
    return double(littleEndian(tail, lastPage + samplesInPage, 8)) / double(rate);
}

}  // namespace engine
