/*
 * Builds a packed sheet in memory frame by frame and then writes it out. Each added picture is
 * trimmed and packed at full size; if an earlier frame has the same piece, its places are reused,
 * otherwise all levels are appended to one growing string. The frames remember offsets into that
 * string, so it may only be appended to.
 */
#include "engine/picture/SheetWriter.h"

#include <filesystem>
#include <fstream>

#include "engine/picture/Piece.h"

namespace engine {
namespace {

// What is not transparent, and one point round it: without that, edges would be cut hard when the picture moves.
// It is cut at whole points, so that a dense picture's next level still lies on the pixels of a plain screen.
PixelRect visiblePart(const Pixels& picture, int density) {
    // The borders start crossed over, so that the first row with something in it sets them all.
    int left = picture.width, right = 0, top = picture.height, bottom = 0;
    for (int y = 0; y < picture.height; ++y) {
        int begin = 0, end = picture.width;
        while (begin < end && picture.at(begin, y) == 0) ++begin;
        // Leaving empty rows here also means that the scan from the right meets a visible pixel
        // and needs no bound.
        if (begin == end) continue;
        while (picture.at(end - 1, y) == 0) --end;
        left = std::min(left, begin);
        right = std::max(right, end);
        top = std::min(top, y);
        bottom = y + 1;
    }
    // A wholly transparent picture stores an empty part.
    if (bottom == 0) return {};
    // With density 2, a first pixel 5 lies in point 2; one point earlier begins at pixel 2. An end
    // of 9 means last pixel 8 in point 4; one point more ends at pixel 12, or at the picture's
    // border.
    const auto before = [&](int begin) { return std::max(begin / density - 1, 0) * density; };
    const auto after = [&](int end, int most) { return std::min(((end - 1) / density + 2) * density, most); };
    const int x = before(left), y = before(top);
    return {x, y, after(right, picture.width) - x, after(bottom, picture.height) - y};
}

}  // namespace

void SheetWriter::add(const std::string& name, const Pixels& untrimmed, const Options& options) {
    const PixelRect stored =
        options.trim ? visiblePart(untrimmed, options.density) : PixelRect{0, 0, untrimmed.width, untrimmed.height};
    SheetFrame frame{name, {untrimmed.width, untrimmed.height}, stored, options.mesh};
    frame.density = options.density;
    Pixels picture = cropped(untrimmed, stored);
    const std::string fullPiece = packPiece(picture, options.tolerance);
    // The twin points into frames_, so its pieces are copied before push_back can move the frames.
    if (const SheetFrame* twin = twinOf(frame, fullPiece)) {
        frame.pieces = twin->pieces;
    } else {
        frame.pieces[0] = texture_.size();
        for (int level = 0; level < levelCount; ++level) {
            if (level > 0) picture = halved(picture);
            texture_ += level == 0 ? fullPiece : packPiece(picture, options.tolerance);
            // The end of one level is the start of the next, which is why there is one more place
            // than levels.
            frame.pieces[level + 1] = texture_.size();
        }
    }
    frames_.push_back(std::move(frame));
}

// A piece does not hold its width and height, so the sizes are compared too: one colour at 2 by 3
// and at 3 by 2 could pack to the same bytes.
const SheetFrame* SheetWriter::twinOf(const SheetFrame& frame, std::string_view fullPiece) const {
    for (const SheetFrame& other : frames_) {
        const auto piece = std::string_view(texture_).substr(other.pieces[0], other.pieces[1] - other.pieces[0]);
        if (other.stored.size() == frame.stored.size() && piece == fullPiece) return &other;
    }
    return nullptr;
}

bool SheetWriter::write(const std::string& plistPath) const {
    const auto texturePath = std::filesystem::path(plistPath).replace_extension(".pixels");
    std::error_code shownByTheWrite;
    std::filesystem::create_directories(texturePath.parent_path(), shownByTheWrite);
    std::ofstream texture(texturePath, std::ios::binary);
    // Flushed so that good() also reports errors of the buffered bytes; the property list is
    // written only after that succeeds.
    texture << texture_ << std::flush;
    return texture.good() && writePackedSheetFile(plistPath, {texturePath.filename().string(), frames_});
}

}  // namespace engine
