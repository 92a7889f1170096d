/*
 * Turns tile numbers into points on an area's map and points back into tile numbers.
 */
#include "map/TileLayout.h"

#include "map/tables/AreaLooks.h"

using namespace engine;

namespace {

constexpr Vec2 step = tileSize.middle();

}  // namespace

TileLayout::TileLayout(int area, Size mapSize) : grid(area) {
    const GridOrigin& row = GRID_ORIGIN[area - 1];
    const float centredY = mapSize.h / 2 - step.y * grid.height;
    origin = Vec2{mapSize.w / 2, row.fromBottom ? 0 : centredY} + row.offset;
}

Vec2 TileLayout::centre(int tile) const {
    const int row = tile / grid.width, column = tile % grid.width;
    return origin + Vec2{step.x * (column - row), step.y * (column + row)};
}

int TileLayout::tileAt(Vec2 point) const {
    // The reverse of centre(). A point 190 right of and 90 above the origin gives 1 and 1, so
    // column ceil(0.5) = 1 and row ceil(-0.5) = 0.
    const float across = (point.x - origin.x) / step.x, up = (point.y - origin.y) / step.y;
    // An edge belongs to the nearer tile.
    const int column = int(std::ceil((up + across - 1) / 2)), row = int(std::ceil((up - across - 1) / 2));
    // Must precede the sum below, where column -1 of row 1 would pass for the last tile of row 0.
    if (column < 0 || column >= grid.width || row < 0 || row >= grid.height) return -1;
    const int tile = row * grid.width + column;
    return grid.isDisabled(tile) ? -1 : tile;
}
