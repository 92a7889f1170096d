/*
 * Judges a single step from one tile to the next. The edge of the area, water, doors and shops are
 * settled first, and what remains goes to a Passage, which first leaves the item underfoot and
 * then enters the one ahead. Both halves change the same two flags, so their order matters. The
 * outcome is also written into the walker, which later steps read. The far end of a gate or bridge
 * is judged by the entering half alone.
 */
#include "map/crowd/Routing.h"

#include "foundation/Chance.h"
#include "map/crowd/Passages.h"
#include "map/crowd/Streets.h"
#include "people/People.h"
#include "town/FigureNames.h"
#include "town/ItemNames.h"
#include "town/tables/PlacementTables.h"

using namespace Direction;
using namespace items;
using namespace figures;

namespace {

constexpr int shopWithSideDoor = movieTheater.number;

// The direction that leads into the front of a shop, or up a seaWallStairs.
int inwardOf(const Build& shop) { return shop.getTurn() ? nextColumn : nextRow; }
int upwardOf(const Build& item) { return item.getTurn() ? nextRow : nextColumn; }

// One step from tile to tile, as the items on both of them judge it.
struct Passage {
    int direction;
    // `elevated` starts as whether the walker is up on a wall and ends as whether it will be after
    // the step. `blocked` starts with the caller's guess, which the items may confirm or lift.
    bool elevated, blocked;

    // Each answers whether the item can be walked on at all.
    bool leave(const Build& item) {
        const Item what = item.getItem();
        if (what == wideConcreteQuay) blocked |= facesViewer(direction);
        if (what == narrowConcreteQuay) blocked |= direction == opposite(upwardOf(item));
        // Keeps an earlier block only for a step further up; sideways and downwards it is lifted.
        // Down also ends the elevation, and this must happen before the next item is entered,
        // since a wall is judged by that flag.
        if (what == seaWallStairs) blocked &= direction == upwardOf(item);
        if (what == seaWallStairs && direction == opposite(upwardOf(item))) elevated = false;
        if (what == seaWall) blocked &= runsUphill(item);
        return crossSide(item, direction);
    }

    bool enter(const Build& item, int tile, int gridWidth) {
        const Item what = item.getItem();
        const int fromAnchor = tile - item.getLocation();
        // Entered only towards the viewer, and not on the tiles one column or one row from its
        // anchor.
        if (what == wideConcreteQuay) blocked |= !facesViewer(direction) || fromAnchor == 1 || fromAnchor == gridWidth;
        if (what == narrowConcreteQuay) blocked |= direction == upwardOf(item) || fromAnchor == 0;
        if (what == seaWall || what == seaWallStairs) {
            const bool climbs = what == seaWallStairs && direction == upwardOf(item);
            // From the street only the stairs let anybody on, and only in their upward direction.
            // Somebody already aloft may pass along from piece to piece, but not climb again, nor
            // cross a wall if leaving the last item kept the block.
            blocked = elevated ? climbs || (blocked && runsUphill(item)) : blocked || !climbs;
            elevated |= climbs;
        }
        return crossSide(item, opposite(direction));
    }

private:
    // Row directions on a turned item and column directions on an unturned one: the axis of
    // upwardOf, both ways.
    bool runsUphill(const Build& item) const { return (direction >= nextRow) == item.getTurn(); }

    bool crossSide(const Build& item, int side) {
        const BlockedSides* row = rowOf(item.getItem(), MATETIAL_BLOCK_DIRECTION);
        // The table describes the unturned item; for a turned one, `^ 2` swaps sides 0 and 2, and
        // 1 and 3. An item that is neither in the table nor among the four named below cannot be
        // walked on.
        if (row) blocked |= row->sides.contains(item.getTurn() ? side ^ 2 : side);
        return row || isIn(item.getItem(), std::array{seaWall, seaWallStairs, wideConcreteQuay, narrowConcreteQuay});
    }
};

Passage checkPeopleBlockMaterial(const Streets& streets, const People& walker, int next, int direction) {
    const Build *from = streets.itemOn(walker.tile), *to = streets.itemOn(next);
    // With an item on either tile, a walker aloft or an open river ahead starts as blocked, and
    // the items must lift it.
    Passage passage{direction, walker.onMaterial, (from || to) && (walker.onMaterial || streets.hasOpenRiver(next))};
    const auto isHome = [&](const Build* item) {
        return item && walker.onBuilding && item->covers(walker.buildingTile, false);
    };
    // leave and enter stand before isHome, because `||` would otherwise skip them along with their
    // changes to the flags. Being home on one tile does not excuse the item on the other.
    const bool mayLeave = !from || passage.leave(*from) || isHome(from);
    const bool mayEnter = !to || passage.enter(*to, next, streets.grid().width) || isHome(to);
    passage.blocked = (passage.blocked && !isHome(from) && !isHome(to)) || !mayLeave || !mayEnter;
    // Down from a wall by the stairs alone: who jumped off its end could not return, and the far side would fill up.
    passage.blocked |= passage.elevated && !(to && (to->getItem() == seaWall || to->getItem() == seaWallStairs));
    return passage;
}

int visit(const Build& shop, People& walker, int next, int direction) {
    if (direction != inwardOf(shop)) return Route::blocked;
    // At the shop with the side door the tile decides; elsewhere half of the visitors go in. The
    // others stop and face the window, and no tile is answered.
    walker.entersShop = shop.getNum() == shopWithSideDoor ? shop.getTouchingPos(next, false) == 1 : happens(50);
    if (walker.entersShop) return next;
    walker.standFaceTo(direction);
    return Route::handled;
}

}  // namespace

bool leadsOnto(const Streets& streets, int tile, int direction) {
    const Build* item = streets.itemOn(tile);
    if (!item) return streets.checkPeopleTile(tile);
    // Starts from the ground, so stairs that lift the walker are refused as an end even where they
    // could be climbed.
    Passage passage{direction, false, streets.hasOpenRiver(tile)};
    return passage.enter(*item, tile, streets.grid().width) && !passage.blocked && !passage.elevated;
}

int getNextPoint(const Streets& streets, People& walker, int direction) {
    const int next = streets.step(walker.tile, direction);
    if (!streets.checkPeopleTile(next)) return Route::blocked;
    if (walker.inWater || walker.swimmer) {
        // Its building tile is open to it though it may not be water; otherwise it keeps to its
        // own sort of water.
        const bool home = walker.onBuilding && next == walker.buildingTile;
        return home || streets.isWater(next, walker.swimmer) ? next : Route::blocked;
    }

    // From the top of a wall there is no way into a shop or a gate: one would come out below, and still walk aloft.
    const Build* item = streets.itemOn(next);
    if (item && !walker.onBuilding && !walker.onMaterial && !walker.is(circusParadeDrummer)) {
        if (item->isDoor())
            return checkPeopleThroughMaterial(streets, walker, direction) ? Route::handled : Route::blocked;
        // Animals and hindrances do not visit; for them a shop is an item like any other and goes
        // to the check below.
        const bool shops = !walker.isAnimal && !walker.isHindrance;
        if (shops && item->getType() == BuildType::shop) return visit(*item, walker, next, direction);
    }
    const Passage passage = checkPeopleBlockMaterial(streets, walker, next, direction);
    if (passage.blocked) return Route::blocked;
    // Written only once the step is allowed, so a refused direction leaves the walker as it was
    // for the next try.
    walker.onMaterial = passage.elevated;
    return next;
}
