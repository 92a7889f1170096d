#pragma once

#include <array>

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
