#pragma once

#include <memory>

#include "engine/picture/Pixels.h"

namespace engine {

struct SheetFrame;

// Where the pixels of a frame come from. They are asked for when it is first drawn.
class Image {
public:
    explicit Image(PixelSize size, int density = 1) : size(size), density(density) {}
    virtual ~Image() = default;

    const PixelSize size;
    const int density;  // pixels to a point

    // Of sizeAtLevel(size, level); empty, and logged once, when its file is missing or damaged.
    virtual Pixels read(int level) const = 0;
};

using ImageRef = std::shared_ptr<const Image>;

ImageRef imageInMemory(Pixels pixels);
ImageRef imageOfFile(const std::string& fullPath);  // with its twin, if it has one; null when it is no picture
ImageRef imageTurnedLeft(ImageRef image);           // by a quarter

// The texture of a sheet; the images of its frames keep it alive.
class SheetTexture;
std::shared_ptr<SheetTexture> sheetTexture(std::string fullPath);
ImageRef imageInSheet(std::shared_ptr<SheetTexture> texture, const SheetFrame& frame);

}  // namespace engine
