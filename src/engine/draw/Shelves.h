#pragma once

#include <optional>
#include <vector>

#include "engine/picture/Pixels.h"

namespace engine {

// Hands out rectangles of an area, in rows of like height. Room comes back only all at once.
class Shelves {
public:
    explicit Shelves(const PixelRect& area) : area_(area) {}

    std::optional<PixelRect> take(PixelSize size);
    void clear() { shelves_.clear(); }

private:
    struct Shelf {
        int top, height, filled;
    };

    int right() const { return area_.x + area_.width; }
    int bottom() const { return area_.y + area_.height; }
    Shelf* snugShelf(PixelSize size);
    Shelf* newShelf(PixelSize size);

    PixelRect area_;
    std::vector<Shelf> shelves_;
};

}  // namespace engine
