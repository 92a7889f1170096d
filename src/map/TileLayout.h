#pragma once

#include "engine/core/Geometry.h"
#include "town/Area.h"

inline constexpr engine::Size tileSize{380, 180};

// Where the tiles of an area lie on its map: columns run up to the right, rows up to the left.
struct TileLayout {
    Grid grid;
    engine::Vec2 origin;  // the centre of tile 0

    TileLayout(int area, engine::Size mapSize);

    engine::Vec2 centre(int tile) const;
    engine::Vec2 corner(int tile) const { return centre(tile) - tileSize.middle(); }  // lower left, of its box
    int tileAt(engine::Vec2 point) const;  // -1 beside the grid and on a disabled tile
};
