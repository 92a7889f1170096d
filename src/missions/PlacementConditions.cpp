#include "missions/PlacementConditions.h"

#include <algorithm>
#include <cstdlib>

#include "town/GameManager.h"

namespace rules {
namespace {

using namespace BuildType;

constexpr ItemRange paddies{nature, 2036, 2041}, posters{property, 2224, 2225};
constexpr ItemRange charm{object, 2122}, snowCover{nature, 2046};
constexpr Item candyStore{shop, 9}, laundry{shop, 12}, grillBar{shop, 1004};
constexpr Item toriiGate{property, 8}, blockWall{property, 1027}, plankFence{property, 2232};
constexpr Item redBrickHouse{property, 2243}, snowmanHouse{property, 2244};

// Whether such an item was put on top of the one at that place in the list.
bool wears(const std::vector<Build>& builds, size_t host, ItemRange cover) {
    return std::any_of(builds.begin() + host + 1, builds.end(), [&](const Build& build) {
        return cover.contains(build.getItem()) && build.getLocation() == builds[host].getLocation();
    });
}

bool someWears(const std::vector<Build>& builds, Item host, ItemRange cover) {
    for (size_t i = 0; i < builds.size(); ++i) {
        if (builds[i].getItem() == host && wears(builds, i, cover)) return true;
    }
    return false;
}

bool hasPartner(const GameManager& game, bool beside) {
    const Build& placed = game.placement.cursor;
    if (placed.getNum() != laundry.number && placed.getNum() != grillBar.number) return false;
    const Item partner = placed.getNum() == laundry.number ? grillBar : laundry;
    const int rowWidth = Grid(game.nowArea).width;
    return std::ranges::any_of(game.builds, [&](const Build& build) {
        const int distance = std::abs(build.getLocation() - placed.getLocation());
        return build.getItem() == partner && (distance == 1 || distance == rowWidth) == beside;
    });
}

}  // namespace

bool hasReachedIsland(const GameManager& game) { return game.progress.townLv >= islandTownLevel; }

bool standsInPaddy(const GameManager& game) {
    return std::ranges::any_of(game.builds, [&](const Build& build) {
        return paddies.contains(build.getItem()) && build.covers(game.getBuildingLocation(), true);
    });
}

bool isSecondPoster(const GameManager& game) {
    const int tile = game.getBuildingLocation();
    if (!game.checkLocatiohBuild(tile, candyStore.type, candyStore.number)) return false;
    for (size_t i = 0; i < game.builds.size(); ++i) {
        const Build& host = game.builds[i];
        const bool isOtherStore = host.getItem() == candyStore && host.getLocation() != tile;
        if ((isOtherStore || host.getItem() == plankFence) && wears(game.builds, i, posters)) return true;
    }
    return false;
}

bool bothHostsWearCharms(const GameManager& game) {
    return someWears(game.builds, toriiGate, charm) && someWears(game.builds, blockWall, charm);
}

bool bothHostsWearSnow(const GameManager& game) {
    return someWears(game.builds, redBrickHouse, snowCover) && someWears(game.builds, snowmanHouse, snowCover);
}

bool standsBesidePartner(const GameManager& game) { return hasPartner(game, true); }

bool wasMovedFromPartner(const GameManager& game) { return game.placement.shopPairAdjacent && hasPartner(game, false); }

}  // namespace rules
