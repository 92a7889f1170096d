/*
 * Gives images their pixels from memory, from a picture file or from a sheet's texture, at full
 * size or at a halved level. Making an image of a file reads no more than its size and first
 * bytes; decoding waits for read. Some images wrap others: a twin chooses between two files by
 * level, and a turned one rotates what the wrapped image returns. Empty pixels stand for a failed
 * read.
 */
#include "engine/sprite/Image.h"

#include <fstream>
#include <utility>

#include "engine/core/Log.h"
#include "engine/picture/Piece.h"
#include "engine/picture/SheetFile.h"

namespace engine {
namespace {

// Each level halves the one before, so level 2 of a picture 64 wide is 16 wide. A negative level
// would never end.
Pixels atLevel(const Pixels& full, int level) { return level == 0 ? full : atLevel(halved(full), level - 1); }

Pixels orLogged(std::optional<Pixels> pixels, const std::string& path) {
    if (pixels) return std::move(*pixels);
    logMissing("texture", path);
    return {};
}

}  // namespace

// One texture file, shared by the images of its frames. Packed frames read their own bytes through
// piece, the others cut theirs out through part.
class SheetTexture {
public:
    explicit SheetTexture(std::string path) : path_(std::move(path)) {}

    Pixels piece(uint32_t begin, uint32_t end, PixelSize size) const {
        std::ifstream file(path_, std::ios::binary | std::ios::ate);
        // The file was opened at its end, so tellg is its length, or -1 when it did not open,
        // which also lands here. An empty or reversed range must stop here too, as the unsigned
        // subtraction below would wrap.
        if (begin >= end || std::streamoff(end) > file.tellg()) return orLogged({}, path_);
        std::string bytes(end - begin, '\0');
        file.seekg(begin).read(bytes.data(), std::ssize(bytes));
        return orLogged(unpackPiece(bytes, size), path_);
    }

    // A texture that is one picture can only be decoded whole, so it is kept.
    Pixels part(const PixelRect& rect) {
        // A failed read is kept as an empty picture, so the file is not tried again for each
        // frame.
        if (!whole_) whole_ = readPicture(path_).value_or(Pixels());
        Pixels part = cropped(*whole_, rect);
        return part.empty() ? orLogged({}, path_) : part;
    }

private:
    std::string path_;
    std::optional<Pixels> whole_;
};

namespace {

class MemoryImage : public Image {
public:
    // The base is set up before pixels_, so the size is read before the pixels move away.
    explicit MemoryImage(Pixels pixels) : Image({pixels.width, pixels.height}), pixels_(std::move(pixels)) {}

    Pixels read(int level) const override { return atLevel(pixels_, level); }

private:
    Pixels pixels_;
};

class FileImage : public Image {
public:
    FileImage(std::string path, PixelSize size) : Image(size), path_(std::move(path)) {}

    // A window that pops up grows through all levels: the file is decoded once, and kept until the full size is due.
    Pixels read(int level) const override {
        // Reading changes decoded_ although the method is const, so two threads must not read one
        // image at once.
        if (decoded_.empty()) decoded_ = orLogged(readPicture(path_), path_);
        // Covers a failed read, and a file that no longer has the size the image was made with.
        if (PixelSize{decoded_.width, decoded_.height} != size) return {};
        // Level 0 hands the pixels over and leaves decoded_ empty; a later read decodes the file
        // again.
        return level == 0 ? std::exchange(decoded_, {}) : atLevel(decoded_, level);
    }

private:
    std::string path_;
    mutable Pixels decoded_;
};

// A landscape comes in many pieces at once, and mostly small: each is decoded at the size that is asked for.
class JpegImage : public Image {
public:
    JpegImage(std::string path, PixelSize size) : Image(size), path_(std::move(path)) {}

    Pixels read(int level) const override {
        Pixels picture = orLogged(readJpegAtLevel(path_, level), path_);
        // The frame was laid out for this size, so a picture of any other comes back empty.
        return PixelSize{picture.width, picture.height} == sizeAtLevel(size, level) ? std::move(picture) : Pixels();
    }

private:
    std::string path_;
};

// By its first bytes: an artist's file may bear the name of another format.
bool isJpeg(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    // A file that does not open yields no such bytes and counts as no JPEG.
    return file.get() == 0xff && file.get() == 0xd8;
}

ImageRef plainImage(const std::string& path, PixelSize size) {
    if (isJpeg(path)) return std::make_shared<JpegImage>(path, size);
    return std::make_shared<FileImage>(path, size);
}

// The twin is read only where the plain file would be stretched.
class TwinImage : public Image {
public:
    TwinImage(ImageRef plain, ImageRef twin)
        : Image(twin->size, twinDensity), plain_(std::move(plain)), twin_(std::move(twin)) {}

    // The twin takes the place of level 0, so all levels of the plain file move up by one: level 1
    // here is its level 0.
    Pixels read(int level) const override { return level == 0 ? twin_->read(0) : plain_->read(level - 1); }

private:
    ImageRef plain_, twin_;
};

class TurnedImage : public Image {
public:
    explicit TurnedImage(ImageRef image)
        : Image({image->size.height, image->size.width}, image->density), image_(std::move(image)) {}

    // Turned after reading, so the wrapped image need not produce more than the level asked for.
    Pixels read(int level) const override { return turnedLeft(image_->read(level)); }

private:
    ImageRef image_;
};

class SheetImage : public Image {
public:
    SheetImage(std::shared_ptr<SheetTexture> texture, const SheetFrame& frame)
        : Image(frame.stored.size(), frame.density), texture_(std::move(texture)), frame_(frame) {}

    Pixels read(int level) const override {
        // The offsets are the borders between levels: level 0 lies from pieces[0] to pieces[1],
        // level 1 from there to pieces[2].
        if (frame_.packed())
            return texture_->piece(frame_.pieces[level], frame_.pieces[level + 1], sizeAtLevel(size, level));
        const Pixels part = texture_->part(frame_.inTexture);
        return atLevel(frame_.rotated ? turnedLeft(part) : part, level);
    }

private:
    std::shared_ptr<SheetTexture> texture_;
    SheetFrame frame_;
};

}  // namespace

ImageRef imageInMemory(Pixels pixels) { return std::make_shared<MemoryImage>(std::move(pixels)); }

ImageRef imageOfFile(const std::string& fullPath) {
    const auto size = readPictureSize(fullPath);
    if (!size) return nullptr;
    const ImageRef plain = plainImage(fullPath, *size);
    const std::string twinPath = twinPathOf(fullPath);
    const PixelSize twinSize{size->width * twinDensity, size->height * twinDensity};
    // A twin counts only when both sides are exactly twinDensity times the plain ones; a missing
    // one has no size and fails the same test. Thus the size in points is the same with or without
    // it.
    if (readPictureSize(twinPath) != twinSize) return plain;
    return std::make_shared<TwinImage>(plain, plainImage(twinPath, twinSize));
}

ImageRef imageTurnedLeft(ImageRef image) { return std::make_shared<TurnedImage>(std::move(image)); }

std::shared_ptr<SheetTexture> sheetTexture(std::string fullPath) {
    return std::make_shared<SheetTexture>(std::move(fullPath));
}

ImageRef imageInSheet(std::shared_ptr<SheetTexture> texture, const SheetFrame& frame) {
    return std::make_shared<SheetImage>(std::move(texture), frame);
}

}  // namespace engine
