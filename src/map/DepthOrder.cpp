#include "map/DepthOrder.h"

#include <algorithm>
#include <climits>
#include <tuple>
#include <utility>

#include "town/ItemTraits.h"
#include "town/Stack.h"

namespace {

using Plot = DepthOrder::Plot;
using Large = DepthOrder::Large;

constexpr int farthestDepth = 1'000'000, step = 20;
constexpr int must = 10'000, wish = 1;  // what must be outweighs any number of wishes

bool covers(const Plot& plot, int column, int row) {
    return plot.column <= column && column <= plot.lastColumn && plot.row <= row && row <= plot.lastRow;
}

bool contains(const Plot& plot, const Plot& other) {
    return covers(plot, other.column, other.row) && covers(plot, other.lastColumn, other.lastRow);
}

// Some tile of the first lies before one of the second, or is one.
bool reachesBefore(const Plot& a, const Plot& b) { return (a.column <= b.lastColumn) & (a.row <= b.lastRow); }

// Whoever stands there is behind the first and before the second.
bool hasTileBetween(const Plot& a, const Plot& b) {
    for (int row = a.row; row <= b.lastRow; ++row) {
        for (int column = a.column; column <= b.lastColumn; ++column) {
            if (!covers(a, column, row) && !covers(b, column, row)) return true;
        }
    }
    return false;
}

// How much the first asks to be drawn over the second. Where they cross and either would do, `leads` decides.
int claim(const Large& a, const Large& b, bool leads) {
    const bool cross = reachesBefore(a.plot, b.plot) & reachesBefore(b.plot, a.plot);
    if (!cross) return reachesBefore(a.visible, b.plot) ? must : 0;
    if (hasTileBetween(a.plot, b.plot)) return must;
    if (hasTileBetween(b.plot, a.plot) || contains(a.plot, b.plot)) return 0;
    return leads || contains(b.plot, a.plot) ? wish : 0;
}

// Houses lead, or the walls that run into them would climb over their roofs.
void putLeadersFirst(std::vector<Large>& large) {
    std::ranges::sort(large, {}, [](const Large& each) {
        const Plot& plot = each.plot;
        return std::tuple(each.isWall, plot.lastRow - plot.row, plot.row, plot.column, plot.lastColumn);
    });
}

// In there they hide nothing, or a wall on each side of a long house would ask for the impossible.
void hideNearEndsInHouses(std::vector<Large>& large) {
    for (Large& wall : large) {
        const auto [column, row, lastColumn, lastRow] = wall.plot;
        const auto hidesNearEnd = [&](const Large& house) {
            return !house.isWall && covers(house.plot, column, row) && !covers(house.plot, lastColumn, lastRow);
        };
        if (wall.isWall && std::ranges::any_of(large, hidesNearEnd))
            wall.visible = {lastColumn, lastRow, lastColumn, lastRow};
    }
}

// From the nearest on, always one over which no other has to be drawn.
std::vector<Large> sorted(const std::vector<Large>& large) {
    const size_t count = large.size();
    std::vector<int> claims(count * count), claimed(count);  // by each on each; on each, by all that are left
    for (size_t a = 0; a < count; ++a) {
        for (size_t b = 0; b < count; ++b) {
            if (a != b) claimed[b] += claims[a * count + b] = claim(large[a], large[b], a < b);
        }
    }
    std::vector<Large> order;
    while (order.size() < count) {
        const size_t next = std::ranges::min_element(claimed) - claimed.begin();
        for (size_t b = 0; b < count; ++b) claimed[b] -= claims[next * count + b];
        claimed[next] = INT_MAX;
        order.push_back(large[next]);
    }
    return order;
}

}  // namespace

DepthOrder::DepthOrder(const Grid& grid, std::span<const Build> builds) : grid_(grid) {
    for (const Build& build : builds) {
        if (build.getSize() == 1 || liesLow(build.getItem())) continue;
        const Plot plot = plotOf(build);
        const bool isWall = isOverBuildItem(build.getItem()) || isCover(build.getItem());
        const auto known = std::ranges::find(large_, plot, &Large::plot);
        known == large_.end() ? large_.push_back({plot, isWall}) : void(known->isWall &= isWall);
    }
    putLeadersFirst(large_);
    hideNearEndsInHouses(large_);
    large_ = sorted(large_);
    int depth = farthestDepth + int(large_.size()) * room();
    for (Large& large : large_) large.depth = std::exchange(depth, depth - room());
}

int DepthOrder::room() const { return (grid_.tileCount() + 1) * step; }

// Behind the last large one that lies before the tile, but before all on it.
int DepthOrder::getZOrder(int tile) const {
    tile = std::clamp(tile, 0, grid_.tileCount() - 1);
    const int column = tile % grid_.width, row = tile / grid_.width;
    int depth = farthestDepth + int(large_.size()) * room();
    for (const Large& large : large_) {
        if (covers(large.plot, column, row)) break;
        if (large.visible.column <= column && large.visible.row <= row) depth = large.depth - room();
    }
    return depth + (grid_.tileCount() - tile) * step;
}

int DepthOrder::getZOrder(const Build& build) const {
    const auto large = build.getSize() == 1 ? large_.end() : std::ranges::find(large_, plotOf(build), &Large::plot);
    return large == large_.end() ? getZOrder(build.getLocation()) : large->depth;
}

Plot DepthOrder::plotOf(const Build& build) const {
    const int column = build.getLocation() % grid_.width, row = build.getLocation() / grid_.width;
    return {column, row, column + build.getWidth() - 1, row + build.getHeight() - 1};
}
