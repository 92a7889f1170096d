#include "engine/picture/SheetWriter.h"

#include <filesystem>
#include <fstream>

#include "engine/picture/Piece.h"

namespace engine {
namespace {

// What is not transparent, and one pixel round it: without that, edges would be cut hard when the picture moves.
PixelRect visiblePart(const Pixels& picture) {
    int left = picture.width, right = 0, top = picture.height, bottom = 0;
    for (int y = 0; y < picture.height; ++y) {
        int begin = 0, end = picture.width;
        while (begin < end && picture.at(begin, y) == 0) ++begin;
        if (begin == end) continue;
        while (picture.at(end - 1, y) == 0) --end;
        left = std::min(left, begin);
        right = std::max(right, end);
        top = std::min(top, y);
        bottom = y + 1;
    }
    if (bottom == 0) return {};
    const int x = std::max(left - 1, 0), y = std::max(top - 1, 0);
    return {x, y, std::min(right + 1, picture.width) - x, std::min(bottom + 1, picture.height) - y};
}

}  // namespace

void SheetWriter::add(const std::string& name, const Pixels& untrimmed, const Options& options) {
    const PixelRect stored = options.trim ? visiblePart(untrimmed) : PixelRect{0, 0, untrimmed.width, untrimmed.height};
    SheetFrame frame{name, {untrimmed.width, untrimmed.height}, stored, options.mesh};
    Pixels picture = cropped(untrimmed, stored);
    const std::string fullPiece = packPiece(picture, options.tolerance);
    if (const SheetFrame* twin = twinOf(frame, fullPiece)) {
        frame.pieces = twin->pieces;
    } else {
        frame.pieces[0] = texture_.size();
        for (int level = 0; level < levelCount; ++level) {
            if (level > 0) picture = halved(picture);
            texture_ += level == 0 ? fullPiece : packPiece(picture, options.tolerance);
            frame.pieces[level + 1] = texture_.size();
        }
    }
    frames_.push_back(std::move(frame));
}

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
    texture << texture_ << std::flush;
    return texture.good() && writePackedSheetFile(plistPath, {texturePath.filename().string(), frames_});
}

}  // namespace engine
