/*
 * Answers what a tile allows by scanning the builds that cover it, flat ones left out, each time
 * it is asked. Nothing is stored, so the answers follow the list of the area on show at once.
 */
#include "town/Tiles.h"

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

bool isBlankTile(int from, int tile, bool sameRow) {
    const Grid grid(GameManager::get().nowArea);
    // Negative tiles are refused first, since -1 / 10 is 0 and would pass for the top row. With a
    // width of 10, tiles 9 and 10 are neighbours by number but lie in different rows.
    if (tile < 0 || (sameRow && from / grid.width != tile / grid.width)) return false;
    return !grid.isDisabled(tile) && !isBuiltTile(tile);
}

bool isBuiltTile(int tile) { return !standingOn(GameManager::get().builds, tile).empty(); }

bool isSwimTile(int tile, bool sea) {
    const GameManager& game = GameManager::get();
    constexpr Item swimThrough = floatingCherryPetals;
    bool water = false;
    for (const Build& build : standingOn(game.builds, tile)) {
        const bool piece = sea ? build.isSea() : build.isRiver();
        if (!piece && build.getItem() != swimThrough) return false;
        water |= piece;
    }
    return water;
}

bool checkRiverTile(int tile) {
    const GameManager& game = GameManager::get();
    int unbridged = 0;
    // Each bridge makes up for one river piece: two pieces and one bridge leave 1, so the tile
    // fails.
    for (const Build& build : standingOn(game.builds, tile)) unbridged += build.isRiver() - build.isBridge();
    return unbridged <= 0;
}

bool isBlockDic(int tile, int side, bool sameSide) {
    const GameManager& game = GameManager::get();
    bool river = false, bridge = false, closed = false;
    for (const Build& build : standingOn(game.builds, tile)) {
        river |= build.isRiver();
        bridge |= build.isBridge();
        // side ^ 1 swaps the partners of a pair, 0 with 1 and 2 with 3.
        closed |= !build.isRiver() && build.isBlocked(sameSide ? side : side ^ 1);
    }
    return closed || (river && !bridge);
}
