#include "map/tables/ItemPlaces.h"

#include "map/TileLayout.h"
#include "town/tables/ShortList.h"

using namespace itemWords;
using enum Align;

namespace {

constexpr float W = tileSize.w, H = tileSize.h;

struct PlaceRow {
    ItemList items;
    ItemPlace place;
    int area = 0;  // only there
};

struct SlotRow {
    ItemList items;
    Align align;
    Shift alone;
    ShortList<Shift, 3> byOrder;  // the last serves all later ones
};

constexpr ItemRange all(int type) { return {type, 0, 9999}; }

// clang-format off
// The first row that names an item holds; an item without one stands in the corner.
const PlaceRow places[] = {
    {{shop(19)}, {centre}, 11},
    {{shop(18)}, {corner, {-50}}, 13},
    {{shop(13)}, {corner, {-25}}},
    {{shop(1022, 1023), shop(1030)}, {corner}},
    {{shop(1025)}, {corner, {0, -10}}},
    {{shop(1027), shop(1032, 1033), shop(1037)}, {edge}},
    {{shop(1031)}, {centre, {35}}},
    {{shop(1035)}, {centre, {20}}},
    {{shop(1040)}, {centre, {W / 2}}},
    {{shop(17), shop(1000, 2999)}, {centre}},

    {{facility(1)}, {centre, {0, -13}}},
    {{facility(2), facility(4)}, {corner, {-10}}},
    {{facility(5)}, {centre, {0, -10}}},
    {{facility(7, 8)}, {centre}},
    {{facility(11)}, {corner, {.x = -W / 2, .turnedX = -W / 2}}},
    {{facility(12)}, {corner, {.x = -W / 2, .turnedX = -W}}},

    {{nature(2)}, {edge, {0, -15}}},
    {{nature(6, 12), nature(18)}, {corner}},
    {{nature(13, 14), nature(20)}, {centre, {0, 20}}},
    {{nature(15)}, {centre, {0, 60}}},
    {{nature(16)}, {centre, {0, 140}}},
    {{nature(17)}, {centre, {0, 40}}},
    {{nature(19)}, {centre, {0, 30}}},
    {{nature(2013, 2014)}, {centre, {0, -12}}},
    {{nature(2057)}, {footprint}},
    {{all(BuildType::ground), all(BuildType::nature)}, {centre}},

    {{property(4)}, {edge, {W / 6, H / 6}}},
    {{property(5)}, {centre, {0, 75}}},
    {{property(7)}, {centre, {0, 45}}},
    {{property(8)}, {centre, {-25, 35}}},
    {{property(13)}, {middle, {.x = 10, .y = 50, .turnedX = 10}}},
    {{property(2000)}, {centre, {0, 5}}},
    {{property(2215)}, {footprint, {110}}},  // its frame has room beside it for the skaters
    {{all(BuildType::property)}, {footprint}},

    {{object(3)}, {middle}},
    {{object(6), object(8)}, {edge}},
    {{object(13)}, {edge, {0, -5}}},
    {{object(14)}, {edge, {-20, -25}}},
    {{object(19)}, {edge, {-375}}},
    {{object(100), object(102, 103), object(2016), object(2020), object(2025), object(2035)}, {footprint}},
    {{object(9, 999)}, {corner, {0, -10}}},
};

const SlotRow slots[] = {
    {{nature(0)}, middle, {-60, 60}, {{-20, 80}, {-115, 35}}},
    {{nature(1)}, centre, {-40, 60}, {{0, 80}, {-95, 35}}},
    {{nature(2009)}, centre, {}, {{}, {100, -60, 100}}},
    {{property(1067, 1069), property(1072, 1074)}, centre, {}, {{0, 40}, {-90, 0}}},
    {{object(2007)}, centre, {0, 10}, {{0, 10}, {-W / 4, -30, -W / 4}, {W / 4, -30, W / 4}}},
    {{object(2022), object(2024), object(2026, 2027)}, centre, {}, {{}, {120, -40, 120}}},
};

// These stand in a line across their tile, the first one farthest back.
const ItemList linedUp = {
    nature(1037), nature(1039, 1040), nature(2034), nature(2045), property(0), property(3), property(9),
    property(1020, 1021), property(1052, 1054), property(1058, 1059), property(1076), property(1084, 1087),
    property(1089, 1091), property(2102, 2103), property(2235, 2239), object(102, 103), object(1010), object(1020),
    object(1022), object(1024), object(1030, 1031), object(1034, 1035), object(2012), object(2049, 2050),
    object(2061, 2062), object(2095, 2096), object(2121)};
const ItemList facingInPairs = {property(1086, 1087), property(2235), object(2121)};
const ItemList behindTheirLine = {nature(2096), object(1025)};

// The pictures of two special sets are made a little small, but for these.
struct SetRow {
    int set;
    ItemList fullSize;
};

const SetRow smallSets[] = {
    {2, {all(BuildType::ground), nature(2042, 9999), property(2114, 9999), object(2007), object(2012, 2013),
         object(2016), object(2059, 9999)}},
    {3, {all(BuildType::ground), nature(2022), property(2127, 9999), object(2022), object(2024), object(2026, 2028),
         object(2065, 9999)}},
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

constexpr engine::Vec2 lineStep{-95, -45}, stepForward{55, -26};
constexpr float longestLine = 1.5f;  // in steps; more items close ranks

const SlotRow* slotRowOf(Item item) {
    const auto row = std::ranges::find_if(slots, [&](const SlotRow& each) { return isAmong(item, each.items); });
    return row == std::end(slots) ? nullptr : row;
}

}  // namespace

bool takesSlots(Item item) { return slotRowOf(item); }
bool standsInLine(Item item) { return isAmong(item, linedUp); }
bool standsBehindLine(Item item) { return isAmong(item, behindTheirLine); }

ItemPlace placeInLine(Item item, const Line& line) {
    const float gaps = float(line.slot.count - 1);
    const float share = gaps > 0 ? float(line.slot.order) / gaps - 0.5f : 0;
    engine::Vec2 shift = lineStep * (share * std::min(gaps, longestLine));
    if (line.hasHost) shift += stepForward;
    if (line.turned) shift.x = -shift.x;

    ItemPlace place{centre, {shift.x, shift.y, shift.x}};
    if (line.slot.order > 0 && isAmong(item, facingInPairs)) place.mirrored = !line.turned;
    return place;
}

ItemPlace placeOf(Item item, int area, Slot slot) {
    if (const SlotRow* row = slotRowOf(item)) {
        return {row->align, slot.count > 1 ? row->byOrder[std::min(slot.order, row->byOrder.size() - 1)] : row->alone};
    }
    for (const PlaceRow& row : places) {
        if ((row.area == 0 || row.area == area) && isAmong(item, row.items)) return row.place;
    }
    return {corner};
}

std::optional<float> scaleOf(Item item, int set, bool night) {
    if (isAmong(item, {facility(5), property(2000)})) return 1.2f;
    if (facility(7).contains(item) && !night) return 1 / 0.9f;
    if (!isMaterialType(item.type)) return 1;
    for (const SetRow& row : smallSets) {
        if (row.set == set) return isAmong(item, row.fullSize) ? 1 : 1.106f;
    }
    return {};
}

const SceneryAdjustment* sceneryAdjustment(int code) {
    return code >= 1 && code <= std::ssize(adjustments) ? &adjustments[code - 1] : nullptr;
}
