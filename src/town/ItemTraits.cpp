#include "town/ItemTraits.h"

#include <span>

#include "town/ShopManager.h"
#include "town/tables/CatalogueTables.h"
#include "town/tables/PlacementTables.h"

using namespace itemWords;

namespace {

struct SizeRow {
    int size;
    ItemList items;
};

struct AreaShopSize {
    int area, shop, size;
};

// clang-format off
const SizeRow sizes[] = {
    {25, {facility(7)}},
    {20, {property(24)}},
    {12, {property(22)}},
    {9, {facility(5), property(2000)}},
    {6, {facility(12), nature(2003), property(2134), property(2215), property(2231), object(6)}},
    {4, {shop(17), facility(1), facility(8), facility(11), ground(2018), ground(2045, 2047), nature(41), nature(43),
         nature(1011), nature(2091), property(5), property(1035), property(2001), property(2043), property(2090),
         property(2153), property(2183), property(2186, 2187), property(2253), object(2016), object(2035)}},
    {3, {shop(15), facility(6), facility(9), property(2062), property(2091), property(2109), property(2148, 2149),
         property(2170), object(19), object(1008), object(2020), object(2025), object(2039)}},
    {2, {shop(13), shop(16), shop(1001), shop(1006), shop(1011), shop(1027), shop(1029, 1030), shop(1032, 1033),
         shop(1037), shop(1040), facility(2, 4), nature(2057), property(10), property(16, 17), property(1044),
         property(2018), property(2126), property(2142), property(2185), property(2190), property(2206),
         property(2212), property(2222), property(2240), property(2243, 2244), property(2254), object(8),
         object(13, 14), object(2036)}},
    // These stay on one tile, however wide their pictures are.
    {1, {shop(1000), shop(1002), shop(1004, 1005), shop(1007, 1010), shop(1013, 1021), shop(1028), shop(1035, 1036),
         shop(1038, 1039), shop(2000, 2005), ground(2024, 2027), nature(19), nature(1001), nature(1012), nature(1026),
         nature(1029, 1031), nature(2006), nature(2035), nature(2042, 2044), nature(2060), nature(2084),
         nature(2093, 2095), nature(3002), property(20), property(1046, 1049), property(1066), property(1080),
         property(2019), property(2033), property(2117), property(2133), property(2143), property(2152),
         property(2157, 2159), property(2167), property(2172), property(2179), property(2188, 2189),
         property(2224, 2225), property(2227, 2228), object(2021), object(2023), object(2055), object(2060),
         object(2083), object(2088), object(2117, 2120), object(2124), object(2127)}},
};

constexpr AreaShopSize areaShopSizes[] = {
    {3, 19, 2}, {7, 18, 2}, {8, 18, 2}, {11, 18, 2}, {11, 19, 4}, {12, 19, 2}, {13, 18, 2}, {13, 19, 1},
};

const ItemList riverPieces = {nature(6, 12), nature(24, 25)};
const ItemList bridges = {
    ground(2010, 2011), ground(3004), property(1023, 1024), property(2003), property(2005), property(2032),
    property(2150, 2154)};
const ItemList doors = {
    nature(1031), property(4), property(8), property(21, 22), property(1028), property(1042, 1043), property(2009),
    property(2018), property(2047, 2048), property(2062), property(2076), property(2084), property(2109),
    property(2113), property(2118, 2119), property(2126), property(2148, 2149), property(2179), property(2198),
    property(2210, 2211), property(2223), property(2233), property(3013)};
const ItemList raisedGround = {
    ground(24), ground(1016, 1020), ground(2010, 2011), ground(2018), ground(2045, 2047), ground(2057), ground(3004)};
const ItemList flatNature = {
    nature(21, 23), nature(35), nature(1007, 1008), nature(1015), nature(1021), nature(2000, 2001), nature(2052)};
// clang-format on

std::span<const CategoryRow> catalogueTab(int type) {
    switch (type) {
    case BuildType::ground: return GROUND_CATEGORY;
    case BuildType::nature: return NATURE_CATEGORY;
    case BuildType::property: return PROPERTY_CATEGORY;
    case BuildType::object: return OBJECT_CATEGORY;
    default: return {};
    }
}

}  // namespace

bool isKnownItem(Item item, int area) {
    if (item.type == BuildType::shop) return ShopManager::getArrayShopOrder(item.number, area) >= 0;
    if (item.type == BuildType::facility) return item.number >= 0 && item.number < facilityCount;
    return categoryOf(item) >= 0 || rowOf(item, CHANGE_TYPE);
}

int fixedSize(Item item, int area) {
    for (const AreaShopSize& row : areaShopSizes) {
        if (row.area == area && shop(row.shop).contains(item)) return row.size;
    }
    for (const SizeRow& row : sizes) {
        if (isAmong(item, row.items)) return row.size;
    }
    return 0;
}

Footprint footprintOf(Item item, int size) {
    switch (size) {
    case 2: return property(2243).contains(item) ? Footprint{2, 1} : Footprint{1, 2};
    case 3: return {1, 3};
    case 4: return item.number == 2020 ? Footprint{1, 3} : Footprint{2, 2};
    case 6:
        if (object(6).contains(item)) return {1, 6};
        return nature(2003).contains(item) ? Footprint{3, 2} : Footprint{2, 3};
    case 9: return {3, 3};
    case 12: return {2, 6};
    case 20: return {4, 5};
    case 25: return {5, 5};
    default: return {1, 1};
    }
}

bool isRiverPiece(Item item) { return isAmong(item, riverPieces); }
bool isSeaPiece(Item item) { return nature(2054, 2056).contains(item); }
bool isBridgeItem(Item item) { return isAmong(item, bridges); }
bool isDoorItem(Item item) { return isAmong(item, doors); }
bool isOverBuildItem(Item item) { return isIn(item, OVER_BUILD); }

bool isGroundBuild(int type, int num) {
    return type == BuildType::ground ? !isAmong({type, num}, raisedGround) : isAmong({type, num}, flatNature);
}

bool isOnlyRiverMaterial(int type, int num) { return isIn(Item{type, num}, RIVER_ONLY_MATERIAL); }
bool isOnlySeaMaterial(int type, int num) { return isIn(Item{type, num}, SEA_ONLY_MATERIAL); }
bool canBuildInSea(int type, int num) { return isOnlySeaMaterial(type, num) || isIn(Item{type, num}, SEA_MATERIAL); }

int getBuildLayerNum(int type, int num) {
    constexpr int waterLayer = 2;
    const Item item{type, num};
    if (isRiverPiece(item) || nature(2053, 2056).contains(item)) return waterLayer;
    const ItemLayer* row = rowOf(item, LAYER_ORDER);
    return row ? row->layer : normalLayer;
}

int categoryOf(Item item) { return categoryOn(item.type, item); }

int categoryOn(int tab, Item item) {
    const CategoryRow* row = rowOf(item, catalogueTab(tab));
    return row ? row->category : -1;
}

bool hasCategory(int tab, int category) {
    return std::ranges::count(catalogueTab(tab), category, &CategoryRow::category) > 0;
}
