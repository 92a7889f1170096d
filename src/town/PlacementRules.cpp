#include "missions/SpecialItems.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/ShopExtras.h"
#include "town/Stack.h"
#include "town/tables/PlacementTables.h"

using namespace items;

namespace {

constexpr float shopShare = 0.45f;  // of an area's tiles

// One tile under the item in hand.
struct Cell {
    int tile;
    int solids = 0;     // items that take room here
    int solidsMet = 0;  // of them, on the second way up
    int riverPieces = 0;
};

std::vector<Cell> cellsOf(const Build& build) {
    std::vector<Cell> cells;
    for (int i = 0; i < build.getSize(); ++i) cells.push_back({build.getTileNum(i)});
    return cells;
}

bool takesRoom(const Build& build, const Build& cursor) {
    if (getBuildLayerNum(build.getType(), build.getNum()) < normalLayer) return false;
    return build.isFlat() ? cursor.isFlat() : !isOverBuildItem(build.getItem());
}

// Items that live in water need it under each of their tiles.
bool hasItsWater(Item item, const std::vector<Cell>& cells, const std::vector<Build>& builds) {
    const bool river = isOnlyRiverMaterial(item.type, item.number), sea = isOnlySeaMaterial(item.type, item.number);
    if (!river && !sea) return true;
    const auto suits = [&](const Build& build) {
        const bool onShore = item == seaWallSlope && build.getItem() == seashoreEdge;
        return (river && build.isRiver()) || (sea && build.isSea()) || onShore;
    };
    return std::ranges::all_of(cells, [&](const Cell& cell) {
        return std::ranges::any_of(builds,
                                   [&](const Build& build) { return build.covers(cell.tile, false) && suits(build); });
    });
}

// Counts what lies under the cursor, each item at the first cell that it covers. False when it is too much.
bool pileUp(Stack& stack, std::vector<Cell>& cells, const Build& cursor, const std::vector<Build>& builds) {
    for (const Build& build : builds) {
        const auto cell = std::ranges::find_if(cells, [&](const Cell& each) { return build.covers(each.tile, true); });
        if (cell == cells.end()) continue;
        cell->solids += takesRoom(build, cursor);
        cell->riverPieces += build.isRiver() || build.getItem() == floatingCherryPetals;
        if (cell->riverPieces > 1 || !stack.add(build)) return false;
    }
    return true;
}

// Floors take each other away, rugs hide each other, and a fence is not seen in its like.
bool isLostIn(const Build& upper, const Build& lower) {
    if (!upper.overlaps(lower)) return false;
    const int layer = getBuildLayerNum(upper.getType(), upper.getNum());
    if (layer < normalLayer) return layer == getBuildLayerNum(lower.getType(), lower.getNum());
    if (upper.isFlat()) return lower.isFlat();
    const Item item = upper.getItem();
    return item == lower.getItem() && upper.getTurn() == lower.getTurn() && !standsAmongItsLike(item);
}

}  // namespace

bool GameManager::canBuilding() const {
    const Build& cursor = placement.cursor;
    const Item item = cursor.getItem();
    std::vector<Cell> cells = cellsOf(cursor);
    Stack stack(item);
    if (!pileUp(stack, cells, cursor, builds) || stack.lacksBase()) return false;

    // On each cell only the topmost solid item, and what came after it, has a say.
    const bool fits = hasItsWater(item, cells, builds);
    const bool riverOk = canBuildInRiver(item.type, item.number), seaOk = canBuildInSea(item.type, item.number);
    for (const Build& build : builds) {
        for (Cell& cell : cells) {
            if (!build.covers(cell.tile, true)) continue;
            cell.solidsMet += takesRoom(build, cursor);
            if (cell.solidsMet != cell.solids) continue;
            if (build.isCovered(cursor, riverOk, seaOk)) return false;
        }
    }
    return fits;
}

bool GameManager::canMove() const {
    return placement.isAtOrigin() || (!placement.isStranded && !placement.cursor.isOverBoard(-1, 0) && canBuilding());
}

bool GameManager::isFreePlace() const {
    return canMove() &&
           std::ranges::none_of(builds, [&](const Build& build) { return isLostIn(placement.cursor, build); });
}

bool GameManager::canBuildInRiver(int type, int num) const {
    if (isOnlyRiverMaterial(type, num)) return true;
    if (type == BuildType::object) return getSetNumber(type, num) != ItemSet::playground;
    return isIn(Item{type, num}, RIVER_MATERIAL) || isIn(Item{type, num}, SEA_MATERIAL);
}

int GameManager::getLimitTile() const { return int(float(Grid(nowArea).usableTileCount()) * shopShare); }

bool GameManager::isOverTile(int shop) const {
    return nowArea != pearlIsland && usedShopTiles() + getShopSize(shop) > getLimitTile();
}
