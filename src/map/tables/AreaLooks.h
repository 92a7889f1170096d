#pragma once

#include <array>
#include <string_view>

#include "engine/core/Geometry.h"
#include "town/Area.h"

// How each area looks before anything is built. All tables go by area - 1.

struct GroundDesign {
    int number = 0;
    std::string_view frame;
};

struct AreaGround {
    GroundDesign first, second = {};
};

struct TileRun {
    int row, firstColumn, lastColumn = firstColumn;
};

struct BackgroundScale {
    float phone, tablet = phone;
};

// Of tile 0, from where it would lie with the grid in the middle of the map.
struct GridOrigin {
    engine::Vec2 offset;
    bool fromBottom = false;  // y counts from the map's lower edge instead
};

extern const std::array<AreaGround, areaTotal> FIRST_TILE;
extern const std::array<BackgroundScale, areaTotal> AREA_BG_SCALE;
extern const std::array<GridOrigin, areaTotal> GRID_ORIGIN;

const GroundDesign& groundDesignOf(const Grid& grid, int tile);
