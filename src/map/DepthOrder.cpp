#include "map/DepthOrder.h"

#include "town/ItemTraits.h"

namespace {

constexpr int farthestDepth = 1'000'000;
constexpr int depthPerTile = 20, leastGap = 5;

class DepthSorter {
public:
    DepthSorter(const Grid& grid, std::span<const Build> builds)
        : grid_(grid), owners_(grid.tileCount()), depths_(grid.tileCount(), unknown) {
        for (const Build& build : builds) {
            if (build.getSize() > 1 && standsUpright(build)) claimTiles(build);
        }
    }

    std::vector<int> sort() && {
        for (int tile = 0; tile < grid_.tileCount(); ++tile) depthOf(tile);
        return std::move(depths_);
    }

private:
    static constexpr int unknown = 0;

    // What shares tiles with an earlier building stands on it, and goes by its depth.
    void claimTiles(const Build& build) {
        for (int cell = 0; cell < build.getSize(); ++cell) {
            const int tile = build.getTileNum(cell);
            if (!grid_.contains(tile) || owners_[tile]) return;
        }
        for (int cell = 0; cell < build.getSize(); ++cell) owners_[build.getTileNum(cell)] = &build;
    }

    int depthOf(int tile) {
        if (depths_[tile] != unknown) return depths_[tile];
        const Build* owner = owners_[tile];
        const int cells = owner ? owner->getSize() : 1;
        const auto tileOf = [&](int cell) { return owner ? owner->getTileNum(cell) : tile; };
        const auto settleAt = [&](int depth) {
            for (int cell = 0; cell < cells; ++cell) depths_[tileOf(cell)] = depth;
        };

        int depth = farthestDepth + (grid_.tileCount() - tileOf(cells - 1)) * depthPerTile;
        settleAt(depth);  // ends the descent even if a damaged save lets footprints wrap round the grid
        const auto stayBehind = [&](int nearer) {
            if (!owner || owners_[nearer] != owner) depth = std::min(depth, depthOf(nearer) - leastGap);
        };
        for (int cell = 0; cell < cells; ++cell) {
            const int own = tileOf(cell);
            if (own % grid_.width > 0) stayBehind(own - 1);
            if (own >= grid_.width) stayBehind(own - grid_.width);
        }
        settleAt(depth);
        return depth;
    }

    const Grid& grid_;
    std::vector<const Build*> owners_;
    std::vector<int> depths_;
};

}  // namespace

std::vector<int> tileDepths(const Grid& grid, std::span<const Build> builds) {
    return DepthSorter(grid, builds).sort();
}

bool standsUpright(const Build& build) { return getBuildLayerNum(build.getType(), build.getNum()) >= normalLayer; }
