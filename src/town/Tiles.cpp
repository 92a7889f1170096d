#include <ranges>

#include "town/GameManager.h"

#include "town/ItemNames.h"

using namespace items;

namespace {

// Flat items are in nobody's way.
auto standingOn(const std::vector<Build>& builds, int tile) {
    return builds | std::views::filter([tile](const Build& build) { return build.covers(tile, false); });
}

}  // namespace

bool GameManager::isBlankTile(int from, int tile, bool sameRow) const {
    const Grid grid(nowArea);
    if (tile < 0 || (sameRow && from / grid.width != tile / grid.width)) return false;
    return !grid.isDisabled(tile) && !isBuiltTile(tile);
}

bool GameManager::isBuiltTile(int tile) const { return !standingOn(builds, tile).empty(); }

bool GameManager::isSwimTile(int tile, bool sea) const {
    constexpr Item swimThrough = floatingCherryPetals;
    bool water = false;
    for (const Build& build : standingOn(builds, tile)) {
        const bool piece = sea ? build.isSea() : build.isRiver();
        if (!piece && build.getItem() != swimThrough) return false;
        water |= piece;
    }
    return water;
}

bool GameManager::checkRiverTile(int tile) const {
    int unbridged = 0;
    for (const Build& build : standingOn(builds, tile)) unbridged += build.isRiver() - build.isBridge();
    return unbridged <= 0;
}

bool GameManager::isBlockDic(int tile, int side, bool sameSide) const {
    bool river = false, bridge = false, closed = false;
    for (const Build& build : standingOn(builds, tile)) {
        river |= build.isRiver();
        bridge |= build.isBridge();
        closed |= !build.isRiver() && build.isBlocked(sameSide ? side : side ^ 1);
    }
    return closed || (river && !bridge);
}
