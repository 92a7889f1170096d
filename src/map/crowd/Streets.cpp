/*
 * Boils the placed items down to a few facts per tile, so that each question of the walkers is a
 * plain lookup. The survey goes over the items first, to find what lies on top, and then over the
 * tiles, to settle what depends on the finished picture. Everything answered in between dates from
 * the last survey, so it must run again after a change to the town.
 */
#include "map/crowd/Streets.h"

#include "map/Buildings.h"
#include "people/Figure.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/Tiles.h"

using namespace engine;
using namespace items;

namespace {

// They are passed as a whole, past what stands on them.
const ItemList longDoors = {brickArchBridge, longHangingBridge, illuminationTunnel};

// Petals hide nothing from those who walk there, be it a flower bed or a bridge.
int layerOf(const Build& build) {
    return build.getItem() == floatingCherryPetals ? 0 : getBuildLayerNum(build.getType(), build.getNum());
}

}  // namespace

Streets::Streets(const TileLayout& layout, const Buildings& buildings) : layout_(layout), buildings_(buildings) {
    survey();
}

void Streets::survey() {
    const GameManager& game = GameManager::get();
    // The tiles hold indexes into this copy, and itemOn hands out pointers into it. Neither may be
    // kept beyond the next survey.
    builds_ = game.builds;
    tiles_.assign(grid().tileCount(), {});
    std::vector<bool> wet(tiles_.size());
    // Asks what has been recorded so far: in the first loop that depends on the items already
    // seen, in the second it is final.
    const auto holdsLongDoor = [&](int tile) { return itemOn(tile) && isAmong(itemOn(tile)->getItem(), longDoors); };
    for (int index = 0; index < std::ssize(builds_); ++index) {
        const Build& build = builds_[index];
        const auto raise = [&](int& top) {
            // Because of `<=`, the later of two items on the same layer wins.
            if (top < 0 || layerOf(builds_[top]) <= layerOf(build)) top = index;
        };
        const bool fences = !build.isDoor() && !liesLow(build.getItem());
        for (int cell = 0; cell < build.getSize(); ++cell) {
            const int tile = build.getTileNum(cell);
            if (!grid().contains(tile)) continue;
            Tile& facts = tiles_[tile];
            // Read before `standing` is raised, so a long door can still enter itself, but items
            // that come after it on the same tile no longer replace it.
            const bool inLongDoor = holdsLongDoor(tile);
            raise(facts.topmost);
            if (!build.isFlat() && !inLongDoor) raise(facts.standing);
            // Collected on every tile, as a long door may come later in the list; the second loop
            // wipes the fences wherever there is none.
            for (int side = 0; side < Direction::count; ++side) facts.fenced[side] |= fences && build.isBlocked(side);
            if (build.isRiver() || build.isSea()) wet[tile] = true;
        }
    }

    free_ = river_ = sea_ = {};
    for (int tile = 0; tile < grid().tileCount(); ++tile) {
        Tile& facts = tiles_[tile];
        if (!holdsLongDoor(tile)) facts.fenced = {};
        // Must be set before isFree is asked below, as that reads it.
        facts.usable = !grid().isDisabled(tile);
        facts.river = wet[tile] && isSwimTile(tile, false);
        facts.sea = wet[tile] && isSwimTile(tile, true);
        facts.unbridged = wet[tile] && !checkRiverTile(tile);
        if (isFree(tile)) free_.push_back(tile);
        if (facts.river) river_.push_back(tile);
        if (facts.sea) sea_.push_back(tile);
    }
}

const Grid& Streets::grid() const { return layout_.grid; }

const Streets::Tile& Streets::at(int tile) const {
    // Beyond the edge nothing is usable, wet or built upon, so the -1 from `step` can be passed
    // straight on.
    static constexpr Tile nowhere;
    return grid().contains(tile) ? tiles_[tile] : nowhere;
}

int Streets::step(int tile, int direction, int count) const {
    if (!grid().contains(tile)) return -1;
    // Column and row are moved apart so that a step cannot wrap round. In a grid 10 wide, tile 29
    // is column 9 of row 2; one column more gives -1, not tile 30.
    int column = tile % grid().width, row = tile / grid().width;
    (direction < Direction::nextRow ? column : row) += facesViewer(direction) ? -count : count;
    const bool inside = column >= 0 && column < grid().width && row >= 0 && row < grid().height;
    return inside ? row * grid().width + column : -1;
}

Vec2 Streets::centre(int tile) const { return layout_.centre(tile); }

Vec2 Streets::standingPoint(int tile) const { return centre(tile) + Vec2{0, tileSize.h / 2}; }

int Streets::z(int tile) const { return buildings_.depths().getZOrder(tile); }

int Streets::z(const Build& build) const { return buildings_.depths().getZOrder(build); }
