/*
 * Converts between an area's number and its place in the opening order, and tells which tiles of
 * its grid can be used.
 */
#include "town/Area.h"

#include <algorithm>

#include "town/tables/AreaTables.h"

int areaOpenedAs(int n) {
    // The island has a rank in AREA_ORDER too, so from its rank on, n moves up by one to skip it.
    const int rank = n < AREA_ORDER[pearlIsland - 1] ? n : n + 1;
    return int(std::ranges::find(AREA_ORDER, rank) - AREA_ORDER.begin()) + 1;
}

int openingRankOf(int area) { return AREA_ORDER[area - 1] - (area > pearlIsland ? 1 : 0); }

Grid::Grid(int area) : area(area), width(ONE_LINE[area - 1].width), height(ONE_LINE[area - 1].height) {}

bool Grid::isDisabled(int tile) const {
    const int row = tile / width, column = tile % width;
    return std::ranges::any_of(DISABLE_TILE, [&](const DisabledRun& run) {
        return run.area == area && run.row == row && column >= run.firstColumn && column <= run.lastColumn;
    });
}

int Grid::usableTileCount() const {
    int count = tileCount();
    for (const DisabledRun& run : DISABLE_TILE) {
        // Both ends belong to the run: columns 3 to 5 take away 3 tiles.
        if (run.area == area) count -= run.lastColumn - run.firstColumn + 1;
    }
    return count;
}
