#pragma once

#include <array>
#include <string_view>

struct GridSize {
    int width;
    int height;
};

struct DisabledRun {
    int area;
    int row;
    int firstColumn;
    int lastColumn;  // included
};

// The grid in tiles, by area - 1: how many are in one line, and how many lines there are.
extern const std::array<GridSize, 13> ONE_LINE;

// The rank at which an area opens, by area - 1. Rank 10 is the pearl island.
extern const std::array<int, 13> AREA_ORDER;

// Runs of tiles that can be neither built on nor touched.
extern const std::array<DisabledRun, 68> DISABLE_TILE;

// Money to earn in the newest area, by town level.
extern const std::array<std::string_view, 23> AREA_TARGET_MONEY;

// Completed town missions that a level-up needs, by open areas - 1.
extern const std::array<int, 10> AREA_TARGET_MISSION;

// Shops in the newest area that a level-up needs, by open areas - 1.
extern const std::array<int, 10> AREA_TARGET_SHOP;
