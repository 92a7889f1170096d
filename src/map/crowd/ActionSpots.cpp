/*
 * Finds where a walker can act on an item near its way, such as a bench or a mailbox.
 * findActionSpot() goes through the conditions for the walker's kind in table order and looks at
 * the tiles around; the first item that fits by kind, side and number becomes an ActionSpot with
 * position, depth, turn and seat. Sides are stated for an unturned item and converted for a turned
 * one. The walker and the streets are only read.
 */
#include "map/crowd/ActionSpots.h"

#include "map/TileLayout.h"
#include "map/crowd/Streets.h"
#include "missions/StandingItems.h"
#include "town/FigureNames.h"
#include "town/ItemNames.h"

using namespace engine;
using namespace items;
using namespace Direction;
using namespace figures;

namespace {

constexpr SpecialAction atMailbox{friendlyMailCarrier, 0}, onSlide{freckledCandyBoy, 4}, pickingTea{teaLeafPicker, 0};
constexpr int underfoot = 5;
constexpr int grandmother = livelyGrandmother.kind;  // has places of her own on some seats

// Sides are numbered as on a keypad.
int tileAt(const Streets& streets, int tile, int side) {
    // 7 to 9 are in the next row and 1 to 3 in the previous; 1, 4 and 7 are in the next column, 3,
    // 6 and 9 in the previous. So 5 is the tile itself.
    if (side >= 7 || side <= 3) tile = streets.step(tile, side >= 7 ? nextRow : previousRow);
    return side % 3 == 2 ? tile : streets.step(tile, side % 3 == 1 ? nextColumn : previousColumn);
}

// Offsets of the sitter from the standing point. The first fitting row counts, so one with onlyFor
// must come before the general row of its items: on a turned catEarBench grandmother gets {70, 35}
// and others {100, 45}.
struct Seat {
    ItemList items;
    Vec2 turned, unturned;
    int build = -1;
    int onlyFor = -1;  // a kind of person
};

// clang-format off
const Seat seats[] = {
    {{woodenParkBench}, {120, 30}, {-120, 30}, 2},
    {{catEarBench}, {70, 35}, {-70, 35}, 2, grandmother},
    {{catEarBench}, {100, 45}, {-80, 45}, 2},
    {{logBench.to(mushroomBench), treeStumpBench}, {50, 60}, {-50, 60}, 3},
    {{stoneBench}, {}, {}, 0, grandmother},
    {{stoneBench}, {100, 30}, {-80, 30}, 0},
    {{longIronBench}, {}, {}, 1},
    {{blackIronBench.to(blackIronChair)}, {20, 50}, {-20, 50}, 3},
    {{flowerSwingBench}, {100, 40}, {-100, 40}},
    {{catTable}, {-10, 20}, {30, 20}, 4, grandmother},
    {{catTable}, {-30, 20}, {50, 20}, 4},
    {{redParasolBench}, {-40, 30}, {40, 30}, 5},
    {{beerCrateSeat}, {20, 0}, {-20, 0}},
    {{foldingChairRow}, {50, 0}, {-50, 0}},
    {{rockWaterfall}, {0, -20}, {0, -20}},
    {{pearlShellBench}, {140, 40}, {-140, 40}},
    {{crescentMoonBench}, {-100, 40}, {130, 40}},
    {{chocolateBench.to(heartBench), strawberryBench, marshmallowBench.to(mintCandyBench)}, {130, 30}, {-120, 30}},
    {{roundLeafTree.to(broadOakTree)}, {50, 0}, {0, 0}},
};
constexpr ItemList seatsFacingRight = {stoneBench, logBench.to(mushroomBench), redParasolBench,
                                       blackIronBench.to(blackIronChair)};
constexpr ItemRange seatWithOneWayIn = rockWaterfall, seatDrawnReversed = crescentMoonBench;
// clang-format on

bool isUnderfoot(const SpecialActionCondition& row) {
    // Rows for which the item must lie on the tile itself; the others look at the eight tiles
    // around it.
    return row.leastItems == 5 || row.id == SpecialAction{tunnelingPineMarten, 1};
}

// The sides on which the unturned item may lie; empty for any.
std::vector<int> sidesFor(SpecialAction id, Item item) {
    if (id == SpecialAction{freckledCandyBoy, 9} || id == SpecialAction{freshLaundryMother, 6}) return {8};
    if (id == pickingTea) return {4, 6};  // she steps along the rows, and from elsewhere would step away from them
    if (!isIn(id, SP_ACTION_WITH_SEAT)) return {};
    if (seatWithOneWayIn.contains(item)) return {8};
    return isAmong(item, seatsFacingRight) ? std::vector{2, 8, 4} : std::vector{4, 6, 8};
}

bool isSpActionDic(SpecialAction id, const Build& item, int side) {
    if (Figure{id.isAnimal, id.kind}.is({steamRailwayFan, lanternFestivalDancer})) return side == 4 || side == 8;
    const std::vector<int> sides = sidesFor(id, item.getItem());
    // Turning leads 8 to 4, 4 to 2, 2 to 6 and 6 to 8, so the sides 4, 6, 8 of a seat become 2, 8,
    // 4.
    const auto turned = [](int unturned) { return unturned == 2 ? 6 : unturned == 4 ? 2 : unturned == 6 ? 8 : 4; };
    return sides.empty() ||
           std::ranges::any_of(sides, [&](int each) { return (item.getTurn() ? turned(each) : each) == side; });
}

bool enoughItemsStand(const SpecialActionCondition& row) {
    // A row that asks for one is met by the item just found. For more, the listed items are tested
    // one by one, not added together.
    return row.leastItems <= 1 || std::ranges::any_of(row.places, [&](Item item) {
               return isTargeted(item.type, row.leastItems, item.number, 0, -1, -1);
           });
}

void takeSeat(ActionSpot& spot, Item item, int kind) {
    const Seat* seat = std::ranges::find_if(
        seats, [&](const Seat& row) { return isAmong(item, row.items) && (row.onlyFor < 0 || row.onlyFor == kind); });
    // Stands before the check for a missing row, so he is raised even at an item that has none.
    if (kind == festivalDrumMaster.kind) spot.position.y += 20;
    if (seat == std::end(seats)) return;
    spot.position += spot.turned ? seat->turned : seat->unturned;
    spot.seat = seat->build;
    // Comes after the offset is chosen, which goes by the turn of the item itself.
    spot.turned ^= seatDrawnReversed.contains(item);
}

ActionSpot spotAt(const Streets& streets, SpecialAction id, const Build& item, int side) {
    const int tile = item.getLocation();
    const bool turned = item.getTurn();
    // Offsets are written for the unturned item and mirrored for a turned one: {-60, 40} at the
    // red mailbox becomes {60, 40}.
    const auto across = [&](Vec2 offset) { return Vec2{turned ? -offset.x : offset.x, offset.y}; };
    ActionSpot spot{id.action, streets.standingPoint(tile), side, streets.z(item) + 1, turned, -1, tile};
    if (id == atMailbox) spot.position += across(item.getItem() == redMailbox ? Vec2{-60, 40} : Vec2{-15, 60});
    if (id == onSlide) spot.position += across({tileSize.w / 2 + 30, tileSize.h / 2});
    if (isIn(id, SP_ACTION_WITH_SEAT)) takeSeat(spot, item.getItem(), id.kind);
    return spot;
}

}  // namespace

std::optional<ActionSpot> findActionSpot(const Streets& streets, const People& walker, int nextTile) {
    if (walker.isHindrance) return {};
    for (const SpecialActionCondition& row : SP_ACTION_CONDITION) {
        if (row.id.isAnimal != walker.isAnimal || row.id.kind != walker.kind || row.places.empty()) continue;
        // Such actions look around the tile where the walker stands, not the one it is heading
        // for.
        const int centre = isIn(row.id, SP_ACTION_WITH_WALK) ? walker.tile : nextTile;
        // Downwards, so of two fitting items the one on the higher side is taken.
        for (int side = 9; side >= 1; --side) {
            if ((side == underfoot) != isUnderfoot(row)) continue;
            const Build* item = streets.itemOrPavingOn(tileAt(streets, centre, side));
            if (item && row.places.contains(item->getItem()) && isSpActionDic(row.id, *item, side) &&
                enoughItemsStand(row))
                return spotAt(streets, row.id, *item, side);
        }
    }
    return {};
}
