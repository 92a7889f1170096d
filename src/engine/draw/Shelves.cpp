/*
 * Packs rectangles from left to right into rows stacked from the top of the area. A request goes
 * to the lowest row that fits it closely, else to a new row below the last; it gets nothing when
 * neither is possible.
 */
#include "engine/draw/Shelves.h"

#include <algorithm>

namespace engine {

std::optional<PixelRect> Shelves::take(PixelSize size) {
    Shelf* shelf = snugShelf(size);
    if (!shelf) shelf = newShelf(size);
    if (!shelf) return {};
    const PixelRect place{shelf->filled, shelf->top, size.width, size.height};
    shelf->filled += size.width;
    return place;
}

Shelves::Shelf* Shelves::snugShelf(PixelSize size) {
    // Keeps low pictures from wasting high rows: one of height 30 takes rows up to 48.
    const int tallest = size.height * 4 / 3 + 8;
    Shelf* best = nullptr;
    for (Shelf& shelf : shelves_) {
        if (shelf.height < size.height || shelf.height > tallest || size.width > right() - shelf.filled) continue;
        if (!best || shelf.height < best->height) best = &shelf;
    }
    return best;
}

Shelves::Shelf* Shelves::newShelf(PixelSize size) {
    const int top = shelves_.empty() ? area_.y : shelves_.back().top + shelves_.back().height;
    if (size.width > area_.width || top + size.height > bottom()) return nullptr;
    // A little higher than asked for, so that more pictures fit it.
    const int height = std::min(size.height + size.height / 16 + 2, bottom() - top);
    shelves_.push_back({top, height, area_.x});
    return &shelves_.back();
}

}  // namespace engine
