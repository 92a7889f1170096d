/*
 * Holds the look of the unbuilt areas as tables and picks the ground design of a single tile.
 * groundDesignOf splits the tile number into row and column and searches the area's runs for it. A
 * tile inside a run gets the second design of FIRST_TILE, and any other tile the first. Areas
 * without runs thus have one design throughout.
 */
#include "map/tables/AreaLooks.h"

#include <initializer_list>

namespace {

// The runs are only a view of an array that lives as long as the table. An AreaRuns made as a
// temporary and copied would be left pointing at nothing.
struct AreaRuns {
    int area;
    std::initializer_list<TileRun> runs;
};

// clang-format off
// The tiles that take an area's second design.
const AreaRuns FIRST_TILE_2_POS[] = {
    {9, {
        {0, 0, 2}, {0, 5, 7}, {2, 0, 2}, {2, 5, 7}, {2, 10}, {3, 10}, {4, 10}, {7, 0, 2}, {7, 5, 7}, {7, 10},
        {8, 10}, {9, 0, 2}, {9, 5, 7}, {9, 10}}},
    {11, {
        {0, 14, 26}, {1, 7, 13}, {1, 26, 27}, {2, 5, 8}, {2, 26, 28}, {3, 4, 6}, {3, 9, 11}, {3, 27, 28}, {4, 3, 5},
        {4, 27, 29}, {5, 2, 3}, {5, 27, 30}, {6, 1, 3}, {6, 28, 31}, {7, 0, 2}, {7, 26, 31}, {8, 0, 1}, {8, 28, 31},
        {9, 0, 2}, {9, 28, 31}, {10, 1, 3}, {10, 29, 31}, {11, 2, 4}, {11, 6, 8}, {11, 29, 31}, {12, 4, 7},
        {12, 29, 31}, {13, 7, 18}, {13, 28, 30}, {14, 18, 20}, {14, 27, 30}, {15, 20, 22}, {15, 29}, {16, 22},
        {16, 28}, {17, 23, 24}, {17, 27, 28}, {18, 25, 27}}},
    {12, {
        {0, 4}, {0, 15}, {1, 4}, {1, 15}, {2, 4}, {2, 15}, {3, 4}, {3, 15}, {4, 4}, {4, 15}, {5, 4}, {5, 15},
        {6, 4, 7}, {6, 15}, {7, 7}, {7, 15}, {8, 7}, {8, 15}, {9, 7}, {9, 15}, {10, 7}, {10, 15}, {11, 7, 15},
        {12, 5, 7}, {12, 15}, {13, 0, 7}, {13, 15, 19}, {14, 7}, {14, 15}, {15, 7}, {15, 15}, {16, 7}, {16, 15},
        {17, 7}, {17, 15}, {18, 7}, {18, 15}, {19, 7}, {19, 15}}},
    {13, {
        {0, 3, 6}, {0, 11, 12}, {1, 3, 6}, {1, 11, 12}, {2, 3, 4}, {2, 11, 12}, {2, 17}, {3, 0, 3}, {3, 11, 12},
        {3, 17}, {4, 0, 3}, {4, 7, 8}, {4, 17}, {5, 0, 1}, {5, 7, 8}, {5, 17}, {6, 7, 8}, {6, 17, 19}, {7, 7, 8},
        {7, 17, 19}, {8, 0, 1}, {8, 18, 19}, {9, 0, 1}, {9, 19}, {10, 19}, {11, 19}, {12, 0, 1}, {12, 21, 22},
        {13, 0, 1}, {13, 5, 6}, {13, 21, 22}, {14, 0, 4}, {14, 21, 22}, {15, 0, 4}, {15, 21, 22}, {16, 3, 4},
        {16, 21, 22}, {17, 3, 4}, {17, 21, 22}, {18, 3, 4}, {18, 21, 22}, {19, 3, 4}, {19, 21, 22}, {20, 21, 22},
        {21, 6, 7}, {21, 21, 22}, {22, 6, 9}, {22, 19, 20}, {23, 8, 9}, {23, 19, 20}, {24, 14, 17}, {25, 14, 17}}},
};

}  // namespace

// The order is that of the area numbers, so a new row belongs at the end. Only areas 9, 11, 12 and
// 13 have a second design, and the same four have runs above. An area given runs needs a second
// design too, or its tiles would get number 0 and an empty frame.
const std::array<AreaGround, areaTotal> FIRST_TILE = {{
    {{14, "mat_tile_14_l.png"}},
    {{3, "mat_tile_03_l.png"}},
    {{13, "mat_tile_13_l.png"}},
    {{1, "mat_tile_01_l.png"}},
    {{10, "mat_tile_10_l.png"}},
    {{11, "mat_tile_11_l.png"}},
    {{15, "mat_tile_15_l.png"}},
    {{9, "mat_tile_09_l.png"}},
    {{4, "mat_tile_04_l.png"}, {12, "mat_tile_12_l.png"}},
    {{34, "mat_tile_34_l.png"}},
    {{21, "mat_tile_a11_l.png"}, {40, "mat_tile_40_l.png"}},
    {{22, "mat_tile_49.png"}, {23, "mat_tile_50.png"}},
    {{25, "mat_tile_nozawana.png"}, {26, "mat_tile_blackstone.png"}},
}};

// A single number serves phone and tablet alike. Areas 5, 6 and 8 have a larger one for tablets,
// such as 2.1 and 2.3 for area 5.
const std::array<BackgroundScale, areaTotal> AREA_BG_SCALE = {{
    {4.3f}, {1.8f}, {3}, {2}, {2.1f, 2.3f}, {3.8f, 4.2f}, {2}, {3.5f, 3.8f}, {2.5f}, {1}, {3.5f}, {3.9f}, {3.8f},
}};

// The rows with true, for areas 11 and 13, count their y from the lower edge of the map.
const std::array<GridOrigin, areaTotal> GRID_ORIGIN = {{
    {{-30, 120}}, {{50, 120}}, {{-30, 80}}, {{-30, 80}}, {{420, 190}}, {{-30, 200}}, {{-30, 80}}, {{-30, 80}},
    {{-30, 80}}, {{100, 250}}, {{-1400, 250}, true}, {{-100, -200}}, {{400, 600}, true},
}};
// clang-format on

const GroundDesign& groundDesignOf(const Grid& grid, int tile) {
    // In a grid 11 tiles wide, tile 27 is row 2, column 5. In area 9 the run {2, 5, 7} holds it,
    // so it would get the second design.
    const int row = tile / grid.width, column = tile % grid.width;
    const auto holds = [&](const TileRun& run) {
        // Both ends belong to the run, and a run without a last column, such as {2, 10}, is one
        // tile.
        return run.row == row && column >= run.firstColumn && column <= run.lastColumn;
    };
    // Areas count from 1, and the index is not checked, so grid.area must lie between 1 and
    // areaTotal. The result refers into this table and stays valid.
    const AreaGround& ground = FIRST_TILE[grid.area - 1];
    for (const auto& [area, runs] : FIRST_TILE_2_POS) {
        if (area == grid.area && std::ranges::any_of(runs, holds)) return ground.second;
    }
    return ground.first;
}
