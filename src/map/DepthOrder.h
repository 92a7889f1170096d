#pragma once

#include <span>
#include <vector>

#include "town/Build.h"

// The z of all that stands: nothing is drawn over what stands before it, be it a tree, a house or a person. It is the
// same whatever was built first, and leaves room after each step for a front part and for people.
class DepthOrder {
public:
    // The tiles that an item covers, from the nearest to the farthest.
    struct Plot {
        int column, row, lastColumn, lastRow;

        bool operator==(const Plot&) const = default;
    };

    struct Large {
        Plot plot;  // of a house, and of the snow on it
        bool isWall;
        Plot visible = plot;  // without the near end of a wall that is inside a house
        int depth = 0;
    };

    DepthOrder(const Grid& grid, std::span<const Build> builds);

    int getZOrder(int tile) const;  // of people and small items there, which stand before the large ones
    int getZOrder(const Build& build) const;

private:
    Plot plotOf(const Build& build) const;
    int room() const;  // between two large ones, for all that stands on tiles

    Grid grid_;
    std::vector<Large> large_;  // the nearest first
};

// Rivers, rugs and the like lie over the ground and under all that stands.
inline int layerDepth(const Grid& grid, int layer, int tile) { return grid.tileCount() * (layer + 1) - tile; }
