/*
 * Works out where an item's picture stands, how large it is and how far scenery is shifted, all
 * from tables. placeOf looks for fixed slots first, then for the first fitting row of places, and
 * falls back to the corner. Items that stand in a row with their like get their position from
 * placeInLine instead, and standsInLine tells which these are. Since the first match counts, rows
 * for single items must come before the wide ones such as anyGround or anyProperty.
 */
#include "map/tables/ItemPlaces.h"

#include "map/TileLayout.h"
#include "town/Ids.h"
#include "town/ItemNames.h"
#include "town/Stack.h"
#include "town/tables/ShortList.h"

using namespace items;
using enum Align;

namespace {

constexpr float W = tileSize.w, H = tileSize.h;

// An area of 0 means that the row holds everywhere, which works because areas count from 1.
struct PlaceRow {
    ItemList items;
    ItemPlace place;
    int area = 0;  // only there
};

// alone is for an item without others beside it. As soon as there are two, even the first takes
// its shift from byOrder and makes room.
struct SlotRow {
    ItemList items;
    Align align;
    Shift alone;
    ShortList<Shift, 3> byOrder;  // the last serves all later ones
};

// clang-format off
// The first row that names an item holds; an item without one stands in the corner.
const PlaceRow places[] = {
    {{secondAreaShop}, {centre}, 11},
    {{firstAreaShop}, {corner, {-50}}, 13},
    {{sportsStore}, {corner, {-25}}},
    {{catCafe.to(catClinic), reptileHouse}, {corner}},
    {{steamedBunShop}, {corner, {0, -10}}},
    {{pandaCafe, barbecueGarden.to(gardenTeaHouse), oldTavernRow}, {edge}},
    {{tropicalBar}, {centre, {35}}},
    {{mendingShop}, {centre, {20}}},
    {{ghostStoryTavern}, {centre, {W / 2}}},
    {{bowlingAlley, pancakeHouse.andLater()}, {centre}},

    {{recyclingCenter}, {centre, {0, -13}}},
    {{townClinic, touristOffice}, {corner, {-10}}},
    {{elementarySchool}, {centre, {0, -10}}},
    {{grandConcertHall.to(tofuCatHouse)}, {centre}},
    {{cityHall}, {corner, {.x = -W / 2, .turnedX = -W / 2}}},
    {{publicLibrary}, {corner, {.x = -W / 2, .turnedX = -W}}},

    {{roundFlowerBed}, {edge, {0, -15}}},
    {{straightRiver.to(riverPool), teaHedge}, {corner}},
    {{redMapleTree.to(yellowGinkgoTree), whiteBirchTree}, {centre, {0, 20}}},
    {{plumBlossomTree}, {centre, {0, 60}}},
    {{giantCedarTree}, {centre, {0, 140}}},
    {{oldPineTree}, {centre, {0, 40}}},
    {{weepingCherryTree}, {centre, {0, 30}}},
    {{stoneWaterPatch.to(clearWaterPatch)}, {centre, {0, -12}}},
    {{coralReefIslet}, {footprint}},
    {{anyGround, anyNature}, {centre}},

    {{brickTownArch}, {edge, {W / 6, H / 6}}},
    {{largePlazaFountain}, {centre, {0, 75}}},
    {{gardenLantern}, {centre, {0, 45}}},
    {{redToriiGate}, {centre, {-25, 35}}},
    {{bambooFence}, {middle, {.x = 10, .y = 50, .turnedX = 10}}},
    {{goldenPavilion}, {centre, {0, 5}}},
    {{iceSkatingRink}, {footprint, {110}}}, // its frame has room beside it for the skaters
    {{anyProperty}, {footprint}},

    {{crocodileStatue}, {middle}},
    {{steamLocomotive, fishingBoat}, {edge}},
    {{greatTeaCup}, {edge, {0, -5}}},
    {{hotSpringGeyser}, {edge, {-20, -25}}},
    {{greatBonsai}, {edge, {-375}}},
    {{smilingStoneGuardian, waysideStoneCouple.to(waysideStoneElder), snowSlideHill, goldenDragon, giantKite,
      climbingCastle}, {footprint}},
    {{areaGifts}, {corner, {0, -10}}},
};

// The third number of a shift is the x for the turned item. Where it equals the first, the item
// moves to the same side whether turned or not.
const SlotRow slots[] = {
    {{pinkFlowerPatch}, middle, {-60, 60}, {{-20, 80}, {-115, 35}}},
    {{yellowFlowerPatch}, centre, {-40, 60}, {{0, 80}, {-95, 35}}},
    {{newYearPineStand}, centre, {}, {{}, {100, -60, 100}}},
    {{calicoCatBed.to(blueCatEarBed), whiteFurBed.to(strawCatHouse)}, centre, {}, {{0, 40}, {-90, 0}}},
    {{bigCandyCane}, centre, {0, 10}, {{0, 10}, {-W / 4, -30, -W / 4}, {W / 4, -30, W / 4}}},
    {{newYearRiceCake, luckyArrowStand, woodenBattledore.to(bigSpinningTop)}, centre, {}, {{}, {120, -40, 120}}},
};

// In a line, those after the first are mirrored against it, so that a pair looks at each other.
const ItemList facingInPairs = {sittingCatLamp.to(stretchingCatLamp), boneSignpost, redPinwheel};
const ItemList behindTheirLine = {ghostGrassMound, catDollStand};
constexpr Item keepsItsPlace = morningGloryPot;  // its second pot has a picture that leaves room for the first

// The pictures of two special sets are made a little small, but for these.
struct SetRow {
    // A material item of the set that is not in fullSize is enlarged by scaleOf to make up for its
    // small picture.
    int set;
    ItemList fullSize;
};

const SetRow smallSets[] = {
    {ItemSet::christmas, {anyGround, winterCherryTree.andLater(), redPhoneBooth.andLater(), bigCandyCane,
                          nutcrackerSoldier.to(gingerbreadMan), snowSlideHill, santaAndReindeer.andLater()}},
    {ItemSet::newYear, {anyGround, ballTopiary, porkSoupStall.andLater(), newYearRiceCake, luckyArrowStand,
                        woodenBattledore.to(foldingFanStand), luckyGodsBoat.andLater()}},
};

// From code 1 on. Of a pair, the second is for the turned item.
constexpr SceneryAdjustment adjustments[] = {
    /*  1 */ {{0, 30}}, {{0, 40}}, {{0, 10}},
    /*  4 */ {{30, 30}}, {{-30, 30}},
    /*  6 */ {{-40, 100}, 1}, {{40, 100}, 1},
    /*  8 */ {{25, 85}, 1}, {{-25, 85}, 1},
    /* 10 */ {{15, 80}, 1}, {{-15, 80}, 1},
    /* 12 */ {{20, 85}, 1}, {{-20, 85}, 1},
    /* 14 */ {{-25, 0}, 0}, {{25, 0}, 0},
    /* 16 */ {{-50, 45}, 1}, {{50, 45}, 1},
    /* 18 */ {{-5, 0}}, {{15, 0}}, {{15, 30}},
    /* 21 */ {{-10, 0}}, {{10, 0}},
    /* 23 */ {{0, 180}},
    /* 24 */ {{80, 0}}, {{-80, 0}},
    /* 26 */ {{100, 0}}, {{-100, 0}},
    /* 28 */ {{100, 0}}, {{-100, 0}},
    /* 30 */ {{0, -10}}, {{7, -7}}, {{6, -7}},
    /* 33 */ {{2, -1}}, {{0, -1}}, {{-2, -1}}, {{5, -1}},
    /* 37 */ {{0, 0}}, {{0, 72}},
    /* 39 */ {{-W / 2, 0}, 0},
    /* 40 */ {{-25, H / 2 - 55}}, {{25, H / 2 - 55}},
    /* 42 */ {{0, H / 2 - 15}},
    /* 43 */ {{W / 2 - 40, 20}}, {{-W / 2 + 40, 20}},
    /* 45 */ {{W / 2, 0}}, {{-W / 2, 0}},
    /* 47 */ {{W / 4 - 10, 10}}, {{-W / 4 + 10, 10}},
    /* 49 */ {{-W / 4 + 20, -70}}, {{W / 4 - 20, -70}},
    /* 51 */ {{W / 4, 0}}, {{-W / 4, 0}},
};
// clang-format on
static_assert(std::size(adjustments) == 52);

// The way from one item to the next, and the step by which a whole line moves forward to clear its
// host.
constexpr engine::Vec2 lineStep{-95, -45}, stepForward{55, -26};
constexpr float longestLine = 1.5f;  // in steps; more items close ranks

// Answers null for an item without slots, which takesSlots turns into false.
const SlotRow* slotRowOf(Item item) {
    const auto row = std::ranges::find_if(slots, [&](const SlotRow& each) { return isAmong(item, each.items); });
    return row == std::end(slots) ? nullptr : row;
}

}  // namespace

bool takesSlots(Item item) { return slotRowOf(item); }
// Slots go before lines, so an item cannot be in both groups. keepsItsPlace is left out although
// it may stand among its like, and placeOf serves it.
bool standsInLine(Item item) { return standsAmongItsLike(item) && !takesSlots(item) && item != keepsItsPlace; }
bool standsBehindLine(Item item) { return isAmong(item, behindTheirLine); }

ItemPlace placeInLine(Item item, const Line& line) {
    const float gaps = float(line.slot.count - 1);
    // Runs from -0.5 for the first item to 0.5 for the last, so the line stays centred. A single
    // item has no gaps and gets 0, which also avoids a division by zero.
    const float share = gaps > 0 ? float(line.slot.order) / gaps - 0.5f : 0;
    // Two items stand one full step apart, at x 47.5 and -47.5. Four would need three steps but
    // get 1.5 in all, so their neighbours are 47.5 apart.
    engine::Vec2 shift = lineStep * (share * std::min(gaps, longestLine));
    if (line.hasHost) shift += stepForward;
    // Done after the step forward, so that this is mirrored as well.
    if (line.turned) shift.x = -shift.x;

    // The turn is already worked in, so the same x is given for the turned and the unturned case.
    ItemPlace place{centre, {shift.x, shift.y, shift.x}};
    if (line.slot.order > 0 && isAmong(item, facingInPairs)) place.mirrored = !line.turned;
    return place;
}

ItemPlace placeOf(Item item, int area, Slot slot) {
    if (const SlotRow* row = slotRowOf(item)) {
        // The order is cut to the last shift in the row. Of five pinkFlowerPatch items the first
        // gets {-20, 80} and the other four {-115, 35}. A row therefore needs at least one shift
        // in byOrder.
        return {row->align, slot.count > 1 ? row->byOrder[std::min(slot.order, row->byOrder.size() - 1)] : row->alone};
    }
    for (const PlaceRow& row : places) {
        // A row for another area is passed over and the search goes on, so a later general row can
        // still serve the item.
        if ((row.area == 0 || row.area == area) && isAmong(item, row.items)) return row.place;
    }
    return {corner};
}

// An empty result means that nothing here settles the size of this material item, and the caller
// has to choose. The items named first are settled before the set is looked at, so no set changes
// them.
std::optional<float> scaleOf(Item item, int set, bool night) {
    if (isAmong(item, {elementarySchool, goldenPavilion})) return 1.2f;
    // By day only. At night the hall goes through the tests below like any other item.
    if (item == grandConcertHall && !night) return 1 / 0.9f;
    if (!isMaterialType(item.type)) return 1;
    for (const SetRow& row : smallSets) {
        // Only the row of the given set counts, so an item listed as full size for christmas can
        // still be enlarged in newYear.
        if (row.set == set) return isAmong(item, row.fullSize) ? 1 : 1.106f;
    }
    return {};
}

const SceneryAdjustment* sceneryAdjustment(int code) {
    // Codes count from 1 and the table from 0: code 1 reads entry 0 and code 52 the last. Code 0,
    // negative codes and those above 52 give null, which the caller must expect.
    return code >= 1 && code <= std::ssize(adjustments) ? &adjustments[code - 1] : nullptr;
}
