// Which animals and spirits come to which items.
#include "foundation/Chance.h"
#include "map/DepthOrder.h"
#include "map/TileLayout.h"
#include "map/crowd/venues/Venue.h"
#include "people/roles/Roles.h"
#include "sprites/Look.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"

using namespace engine;
using namespace items;
using namespace roles;

namespace {

// Smaller stretches of river or sea stay without ghosts.
constexpr int leastHauntedPieces = 6;
constexpr Vec2 wholeTile{tileSize.w, tileSize.h};

void seaAnimals(Vec2 lowerLeft, Vec2 upperRight, const std::function<People&()>& newFigure) {
    // Three separate chances of 9 percent, so usually nobody comes. The figure is made only after
    // the draw succeeds, since calling newFigure already adds it to the crowd.
    for (int tries = 0; tries < 3; ++tries) {
        if (!happens(9)) continue;
        People& animal = newFigure();
        setSeaAnimal(animal, lowerLeft, upperRight);
        animal.addToBook();
    }
}

void seaAnimalsOn(const Venue& v, Vec2 lowerLeft, Vec2 upperRight) {
    seaAnimals(lowerLeft, upperRight, [&]() -> People& { return v.onItem(); });
}

void beach(const Venue& v) {
    // A flat item has no sprite to carry animals, so they go on the map, within a quarter of a
    // tile around the centre, and only while nothing else stands there.
    if (!v.isTopmost()) return;
    const int aboveGround = layerDepth(v.streets.grid(), 1, v.tile);
    seaAnimals(v.centre - wholeTile / 4, v.centre + wholeTile / 4, [&]() -> People& { return v.onMap(aboveGround); });
}

void rocks(const Venue& v) { seaAnimalsOn(v, wholeTile / 4, v.sprite().middle() * 1.5f * lowResScale()); }

// These corners are points on the item's own picture, not on the map, because the animals are
// attached to its sprite.
void reef(const Venue& v) { seaAnimalsOn(v, {150, 85}, {420, 230}); }
void wideQuay(const Venue& v) { seaAnimalsOn(v, {160, 174}, {600, 324}); }
void narrowQuay(const Venue& v) { seaAnimalsOn(v, {110, 107}, {270, 187}); }

void shallows(const Venue& v) {
    if (v.isTopmost()) rocks(v);
}

bool isHaunted(const Venue& v, int pieces) {
    // Takes at least one 2021 Halloween item in the town as well as enough pieces of water.
    return GameManager::get().counts.halloween2021Count > 0 && pieces >= leastHauntedPieces && v.isTopmost();
}

void river(const Venue& v) {
    if (isHaunted(v, GameManager::get().counts.riverCount) && happens(20)) setKappa(v.onItem());
}

void sea(const Venue& v) {
    if (!isHaunted(v, GameManager::get().counts.seaCount)) return;
    const auto surface = [](People& ghost, bool big, Vec2 pos) {
        setSeaObake(ghost, big, pos);
        ghost.addToBook();
    };
    // False beyond the edge too, because itemOn answers null for -1 and `step` passes -1 on.
    const auto isSea = [&](int tile) { return v.streets.itemOn(tile) && v.streets.itemOn(tile)->isSea(); };
    const int right = v.streets.step(v.tile, Direction::nextColumn), left = v.streets.step(v.tile, Direction::nextRow);
    // The big ghost needs a square of two by two sea tiles, with this one as a corner. It is drawn
    // for separately, so both ghosts can appear.
    const bool roomy = isSea(right) && isSea(left) && isSea(v.streets.step(right, Direction::nextRow));
    if (happens(30)) surface(v.onItem(), false, {});
    if (happens(30) && roomy) surface(v.onMap(v.z + 1), true, v.centre);
}

// One cat for a straight wall, however many pieces it has.
void wall(const Venue& v) {
    // A piece continues the wall only if it is the same item, turned the same way, with its anchor
    // on that tile.
    const auto goesOn = [&](int tile) {
        return std::ranges::any_of(GameManager::get().builds, [&](const Build& piece) {
            return piece.getLocation() == tile && piece.getItem() == concreteBlockWall && piece.getTurn() == v.turned;
        });
    };
    // Only the first piece goes on from here. Of three in a row, the second and third find one
    // behind them and stop, so the wall has a single draw of 20 percent.
    if (!happens(20) || goesOn(v.streets.step(v.tile, opposite(v.along)))) return;
    // Followed to the far end, which gives the cat the second point of its path; the first lies at
    // this piece.
    int last = v.tile;
    while (goesOn(v.streets.step(last, v.along))) last = v.streets.step(last, v.along);
    setCatWall(v.onTop(v.z + 1), v.offset({35 - tileSize.w / 2, 130}), v.streets.standingPoint(last) + Vec2{0, 110});
}

void sapTree(const Venue& v) {
    if (!happens(40)) return;
    People& insect = v.onItem();
    setTreeBug(insect);
    insect.addToBook();
}

void firTree(const Venue& v) {
    if (happens(40)) setFirtree(v.onItem(), false);
    // The second figure has its own draw, and stays away when a birdhouse covers the tile.
    if (!v.isOn(v.tile, firTreeBirdhouse) && happens(40)) setFirtree(v.onItem(), true);
}

void reeds(const Venue& v) {
    // The limit is drawn again before each dragonfly, from 0 to 3. The first comes in three of
    // four cases, a second then in half of them, a third in a quarter of those, and there is no
    // fourth.
    for (int made = 0; made < dice(4); ++made) {
        People& dragonfly = v.onItem();
        setDragonfly(dragonfly, v.build.getNum() == autumnReeds.number ? 1 : 0);
        dragonfly.addToBook();
    }
}

void farmhouse(const Venue& v) {
    // Each animal is drawn for by itself, so anything from none to all three may be there.
    for (const HouseAnimal type : {HouseAnimal::squirrel, HouseAnimal::strollingCat, HouseAnimal::sleepyCat}) {
        if (happens(40)) setJpHouse(v.onItem(), type);
    }
}

void library(const Venue& v) {
    // At night the loop does not even begin; by day up to five figures appear.
    for (int tries = 0; tries < 5 && !GameManager::get().nightMode; ++tries) {
        if (happens(70)) setLibraryRoof(v.onItem());
    }
}

// A function here takes effect through its row. Those that use onItem need items with a sprite of
// their own, so flat ones belong to functions that place figures on the map.
const VenueRule rules[] = {
    {{shallowSeawater.to(wetBeachSand)}, beach},
    {{seashoreEdge}, shallows},
    {{seaweedRock.to(barnacleRock)}, rocks},
    {{coralReefIslet}, reef},
    {{wideConcreteQuay}, wideQuay},
    {{narrowConcreteQuay}, narrowQuay},
    {{straightRiver.to(riverPool), riverMouth.to(riverCurve)}, river},
    {{openSea.to(deepSea)}, sea},
    {{concreteBlockWall}, wall},
    {{beetleSapTree}, sapTree},
    {{giantFirTree}, firTree},
    {{autumnReeds, pampasGrass}, reeds},
    {{thatchedFarmhouse}, farmhouse},
    {{publicLibrary}, library},
};

}  // namespace

// The span points to the static table, so it stays valid as long as the program runs.
std::span<const VenueRule> creatureRules() { return rules; }
