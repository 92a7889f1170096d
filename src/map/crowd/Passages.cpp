/*
 * Leads walkers through doors, gates, tunnels and bridges. checkPeopleThroughMaterial() serves a
 * walker in front of one, peoplePathDoor() one that already stands in a doorway and goes on. Both
 * first work out the exit tile and whether the way continues there, and return false without
 * moving the walker if not. Otherwise they describe the way as a DoorWalk, or as points over a
 * bridge, and hand it to the walker. An exit of -1 stands for no way through and is passed on to
 * leadsOnto(), which must refuse it.
 */
#include "map/crowd/Passages.h"

#include "foundation/Chance.h"
#include "map/TileLayout.h"
#include "map/crowd/Routing.h"
#include "map/crowd/Streets.h"
#include "people/People.h"
#include "town/ItemNames.h"

using namespace engine;
using namespace items;
using namespace Direction;

namespace {

constexpr ItemRange archedBridge = brickArchBridge, kappaBridge = longHangingBridge;
constexpr ItemList bridges = {archedBridge, kappaBridge};
constexpr ItemRange crossing = starStreetLight, longGate = illuminationTunnel, tunnel = wisteriaArch,
                    grove = autumnTreeArch;
constexpr ItemList crosswiseDoors = {grove, longGate, tunnel};
constexpr ItemList roofedDoors = {timeBellTower, longGate, tunnel, grove};
constexpr ItemList smallDoors = {coralArch, logLightArch};

// Going to another row moves along a column. This relies on nextRow being numbered after both
// column directions.
bool alongColumn(int direction) { return direction >= nextRow; }

// Between the door's own sprite and its front part.
int zInside(const Streets& streets, const Build& door) { return streets.z(door) + 1; }

Vec2 middleOf(const Streets& streets, const Build& door) {
    return (streets.standingPoint(door.getLocation()) + streets.standingPoint(door.getLargeNum())) / 2;
}

const Build* doorOn(const Streets& streets, int tile) {
    const Build* item = streets.itemOn(tile);
    return item && item->isDoor() ? item : nullptr;
}

// A fence on a bridge may stand beside the way.
bool isOpen(const Streets& streets, int tile, int direction) {
    return !streets.isFenced(tile, direction) && !streets.isFenced(tile, opposite(direction));
}

// Behind the door's last tile; -1 when something stands across the way at either end, or one might not return.
int beyond(const Streets& streets, int first, int last, int direction) {
    const bool open = isOpen(streets, first, direction) && isOpen(streets, last, direction);
    return open ? streets.step(last, direction) : -1;
}

// Where one comes out who goes in at `tile`; -1 when the door does not lead that way.
int exitOf(const Streets& streets, const Build& door, int tile, int direction) {
    const Item item = door.getItem();
    // An ordinary door leads along the column when unturned, a crosswise one when turned: both
    // sides of the comparison are then equal.
    const bool leadsAlongColumn = door.getTurn() == isAmong(item, crosswiseDoors);
    if (!crossing.contains(item) && leadsAlongColumn != alongColumn(direction)) return -1;
    // A long gate is two tiles deep: it is left from the tile after the one entered, so the exit
    // is the third.
    return beyond(streets, tile, longGate.contains(item) ? streets.step(tile, direction) : tile, direction);
}

// Gates may follow each other, but a bridge begins and ends in the street.
bool canPeopleThroughMaterial(const Streets& streets, int exit, int direction) {
    const Build* next = doorOn(streets, exit);
    if (!next) return leadsOnto(streets, exit, direction);
    // Follows the row of gates to its end, so that nobody sets out who would be stuck between two
    // of them.
    return !isAmong(next->getItem(), bridges) &&
           canPeopleThroughMaterial(streets, exitOf(streets, *next, exit, direction), direction);
}

// These have their opening in the middle, whichever of their tiles one comes from.
bool isWide(const Build& door) { return door.getSize() > 1 && !longGate.contains(door.getItem()); }

// Between two doors, in line with the narrower one.
Vec2 borderOf(const Streets& streets, const Build& door, const Build& next, int exit, int direction) {
    if (isWide(door) && isWide(next)) return (middleOf(streets, door) + middleOf(streets, next)) / 2;
    return (streets.standingPoint(streets.step(exit, opposite(direction))) + streets.standingPoint(exit)) / 2;
}

DoorWalk walkTo(const Streets& streets, int exit, int direction) {
    return {.target = streets.standingPoint(exit), .tile = exit, .direction = direction, .z = streets.z(exit) + 1};
}

bool passDoor(const Streets& streets, People& walker, const Build& door, int tile, int direction) {
    const int exit = exitOf(streets, door, tile, direction);
    if (!canPeopleThroughMaterial(streets, exit, direction)) return false;
    const Item item = door.getItem();
    const Build* next = doorOn(streets, exit);

    DoorWalk walk = walkTo(streets, exit, direction);
    walk.keepWalking = next;
    // True when called by peoplePathDoor(), where the walker stands in the door, and false when
    // the door is still ahead.
    walk.leaving = tile == walker.tile;
    if (door.getSize() > 1) walk.middle = middleOf(streets, door);
    if (isAmong(item, roofedDoors)) walk.passZ = zInside(streets, door);
    walk.passReversed = grove.contains(item);
    if (tunnel.contains(item)) walk.passShare = next ? 0.5 : 0.25;
    if (next) {
        const bool towards = facesViewer(direction);
        // The walk ends between the two doors though its tile is already the exit, where
        // peoplePathDoor() finds the next door.
        walk.target = borderOf(streets, door, *next, exit, direction);
        // With the door at depth 20 the walker gets 21 coming towards the viewer and 19 going
        // away; away into a tunnel it keeps the depth taken from the exit.
        if (towards) walk.z = zInside(streets, door);
        if (!towards && !tunnel.contains(next->getItem())) walk.z = streets.z(door) - 1;
    }
    isAmong(item, smallDoors) ? walker.moveThroughDoor2(walk) : walker.moveThroughDoor(walk);
    return true;
}

// Over its three tiles, or under the middle one.
bool peoplePathBridge(const Streets& streets, People& walker, const Build& bridge, int tile, int direction) {
    const bool over = bridge.getTurn() == alongColumn(direction);
    // One step back from the last of its three tiles; going under is possible from there alone.
    const int middle = streets.step(bridge.getLargeNum(), bridge.getTurn() ? previousRow : previousColumn);
    const int exit = beyond(streets, tile, over ? streets.step(tile, direction, 2) : tile, direction);
    if ((!over && tile != middle) || !leadsOnto(streets, exit, direction)) return false;

    DoorWalk walk = walkTo(streets, exit, direction);
    walk.passZ = zInside(streets, bridge);
    if (!over) {
        walk.middle = middleOf(streets, bridge);
        walk.passShare = 0.1;
        walker.moveThroughDoor(walk);
        return true;
    }
    // quarter is 95 and half 90, so going away the first offsets are {95, 135} and {95, 330}. They
    // count from the walker's own tile and then the three of the bridge, and are mirrored for a
    // walker heading left.
    constexpr float quarter = tileSize.w / 4, half = tileSize.h / 2;
    constexpr Vec2 away[] = {{quarter, 1.5 * half}, {quarter, half + 240}, {2 * quarter, half + 210}, {quarter, half}};
    constexpr Vec2 towards[] = {{quarter, half / 2}, {quarter, 240}, {quarter, 210}, {quarter, half}};
    std::array<Vec2, 5> points;
    for (int i = 0; i < 4; ++i) {
        const Vec2 offset = (facesViewer(direction) ? towards : away)[i];
        points[i] = streets.centre(streets.step(walker.tile, direction, i)) +
                    Vec2{headsRight(direction) ? offset.x : -offset.x, offset.y};
    }
    points[4] = walk.target;
    walker.moveThroughBridge(points, exit, direction, walk.z, walk.passZ);
    return true;
}

// It is two tiles wide, and the way over it is measured from the farther of the two lanes.
bool peoplePathKappaBridge(const Streets& streets, People& walker, const Build& bridge, int tile, int direction) {
    if (bridge.getTurn() != alongColumn(direction)) return false;
    const int across = bridge.getTurn() ? nextColumn : nextRow;
    // Both ends are taken on the farther lane, which is one step across from the first tile.
    const int nearEnd = streets.step(bridge.getLocation(), across), farEnd = bridge.getLargeNum();
    const bool towards = facesViewer(direction);
    const int first = towards ? farEnd : nearEnd, last = towards ? nearEnd : farEnd;

    std::vector<int> exits;
    // Either lane may be the way out; with both open, chance decides.
    for (int lane : {last, streets.step(last, opposite(across))}) {
        const int exit = beyond(streets, tile, lane, direction);
        if (leadsOnto(streets, exit, direction)) exits.push_back(exit);
    }
    if (exits.empty()) return false;
    const DoorWalk walk = walkTo(streets, oneOf(exits), direction);
    // Offsets are mirrored with the bridge: the deck is 55 to the right of a tile's centre when it
    // is unturned and 55 to the left when turned.
    const float side = bridge.getTurn() ? -1 : 1;
    const Vec2 deck{side * 55, 145}, landing{side * tileSize.w / 2, tileSize.h / 2};
    walker.moveThroughKappaBridge(walk.tile, direction, walk.z, zInside(streets, bridge), streets.centre(first) + deck,
                                  streets.centre(last) + deck, walk.target, streets.centre(farEnd) + landing);
    return true;
}

}  // namespace

bool checkPeopleThroughMaterial(const Streets& streets, People& walker, int direction) {
    // In only where one could come out again: else the far side would fill up.
    if (!leadsOnto(streets, walker.tile, opposite(direction))) return false;
    const int tile = streets.step(walker.tile, direction);
    // The caller must have found an item on this tile, as its absence is not tested here.
    const Build& door = *streets.itemOn(tile);
    if (archedBridge.contains(door.getItem())) return peoplePathBridge(streets, walker, door, tile, direction);
    if (kappaBridge.contains(door.getItem())) return peoplePathKappaBridge(streets, walker, door, tile, direction);
    return passDoor(streets, walker, door, tile, direction);
}

bool peoplePathDoor(const Streets& streets, People& walker) {
    const Build* door = doorOn(streets, walker.tile);
    // Keeps to the direction the walker already has; a walker outside a doorway gets false.
    return door && passDoor(streets, walker, *door, walker.tile, walker.direction);
}
