/*
 * Answers yes-or-no questions about the item in hand and its surroundings for the rules that need
 * more than a count. The answers come from game.builds, from the cursor and from the tile being
 * built on, and nothing is changed. Two searches carry most of it: one for a cover lying on a
 * host, one for a partner shop near or far.
 */
#include "missions/PlacementConditions.h"

#include <algorithm>
#include <cstdlib>

#include "missions/StandingItems.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"

using namespace items;

namespace rules {
namespace {

constexpr ItemRange paddies = paddyFieldCorner.to(paddyFieldEnd), posters = oldFilmPoster.to(oldDrinkPoster);

// Whether such an item was put on top of the one at that place in the list.
bool wears(const std::vector<Build>& builds, size_t host, ItemRange cover) {
    // The search starts behind the host, so a cover counts only if it comes later in the list and
    // has the host's location. `host` must be a valid index.
    return std::any_of(builds.begin() + host + 1, builds.end(), [&](const Build& build) {
        return cover.contains(build.getItem()) && build.getLocation() == builds[host].getLocation();
    });
}

// Goes on past a bare host, since a later one of the same item may be covered.
bool someWears(const std::vector<Build>& builds, Item host, ItemRange cover) {
    for (size_t i = 0; i < builds.size(); ++i) {
        if (builds[i].getItem() == host && wears(builds, i, cover)) return true;
    }
    return false;
}

bool hasPartner(const GameManager& game, bool beside) {
    const Build& placed = game.placement.cursor;
    if (placed.getNum() != dryCleaner.number && placed.getNum() != charcoalGrillBar.number) return false;
    const Item partner = placed.getNum() == dryCleaner.number ? charcoalGrillBar : dryCleaner;
    const int rowWidth = Grid(game.nowArea).width;
    return std::ranges::any_of(game.builds, [&](const Build& build) {
        // Locations count tiles row by row. With rows of 10, tile 25 has its neighbours at 24, 26,
        // 15 and 35, that is at distance 1 or 10. With `beside` false, a partner at another
        // distance is looked for instead.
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
    if (!checkLocatiohBuild(tile, pennyCandyStore.type, pennyCandyStore.number)) return false;
    for (size_t i = 0; i < game.builds.size(); ++i) {
        const Build& host = game.builds[i];
        // The store under the new poster is left out by its tile, or the poster just put there
        // would count as the other one. A plank fence counts at whatever tile.
        const bool isOtherStore = host.getItem() == pennyCandyStore && host.getLocation() != tile;
        if ((isOtherStore || host.getItem() == oldPlankFence) && wears(game.builds, i, posters)) return true;
    }
    return false;
}

bool bothHostsWearCharms(const GameManager& game) {
    return someWears(game.builds, redToriiGate, paperTalisman) &&
           someWears(game.builds, concreteBlockWall, paperTalisman);
}

bool bothHostsWearSnow(const GameManager& game) {
    return someWears(game.builds, redBrickHouse, snowCover) && someWears(game.builds, snowmanBrickHouse, snowCover);
}

bool standsBesidePartner(const GameManager& game) { return hasPartner(game, true); }

// The flag must already be set by an earlier placement step. A partner at a distance is not
// enough, as the two may never have been neighbours.
bool wasMovedFromPartner(const GameManager& game) { return game.placement.shopPairAdjacent && hasPartner(game, false); }

}  // namespace rules
