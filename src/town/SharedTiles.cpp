// Which two items may share a tile. How many may pile up there is the matter of Stack.cpp.

#include <span>

#include "town/ItemTraits.h"
#include "town/tables/PlacementTables.h"

using namespace itemWords;

namespace {

struct Ornament {
    std::span<const Item> lower;
    ItemRange upper;
};

struct Pairing {
    ItemList lower, upper;
};

// clang-format off
const Ornament ornaments[] = {
    {SNOW_ITEM, nature(2046)},
    {DECO_ITEM, object(2060)},
    {POSTER_ITEM, property(2224, 2225)},
    {CHARM_ITEM, object(2122)},
};

const Pairing pairings[] = {
    {{property(2032)}, {property(2027, 2028), property(2033)}},
    {{nature(3, 5)}, {property(2107), property(3000), object(2054), object(2057, 2058), object(3000)}},
    {{nature(2021)}, {property(2107), object(2054), object(2057, 2058)}},
    {{nature(2034)}, {object(2049, 2050)}},
    {{object(2049)}, {nature(2034), object(2050)}},
    {{object(2050)}, {nature(2034), object(2049)}},
    {{nature(2035)}, {object(2083)}},
    {{nature(2036, 2041)}, {nature(2031, 2033)}},
    {{nature(2053)}, {nature(2058, 2059), property(2150, 2152), object(2081)}},
    {{nature(2084)}, {object(2124)}},
    {{nature(2096)}, {property(2235, 2239), object(2121)}},
    {{nature(1039, 1040), object(1025)}, {nature(1039, 1040)}},
    {{property(2082)}, {property(2081)}},
    {{property(1031, 1032)}, {property(1033, 1034)}},
    {{property(1033, 1034)}, {property(1031, 1032)}},
    {{property(2102)}, {property(2103)}},
    {{property(2103)}, {property(2102)}},
    {{property(2204, 2205), object(2095, 2096)}, {object(2095, 2096)}},
    {{object(2118, 2119), object(2123)}, {object(2120)}},
};

const ItemList onTheirLike = {
    nature(0, 1), nature(1037), nature(2030), nature(2045), property(0), property(3), property(9),
    property(1058, 1059), property(1076), property(2235), object(1010), object(2007), object(2012), object(2121)};

// Any member may stand on any other.
const ItemList families[] = {
    {nature(2009), object(2022), object(2024), object(2026, 2027)},
    {property(1020, 1021)},
    {property(1052, 1054)},
    {property(1067, 1069), property(1072, 1074)},
    {property(1084, 1085)},
    {property(1086, 1087)},
    {property(1089, 1091)},
    {property(2236, 2239)},
    {object(102, 103)},
    {object(1020), object(1022), object(1024)},
    {object(1030, 1031), object(1034, 1035)},
    {object(2061, 2062)},
};
// clang-format on

bool isMaterial(Item item) { return item.type >= BuildType::ground; }

}  // namespace

bool mayStandOn(Item upper, Item lower) {
    using std::ranges::any_of;
    if (!isMaterial(upper)) return false;
    if (isOverBuildItem(lower)) return true;
    if (isOverBuildItem(upper) && isMaterial(lower) && !property(2224, 2225).contains(lower)) return true;
    if (upper == lower && isAmong(upper, onTheirLike)) return true;
    return any_of(ornaments,
                  [&](const Ornament& row) { return row.upper.contains(upper) && isIn(lower, row.lower); }) ||
           any_of(pairings,
                  [&](const Pairing& row) { return isAmong(upper, row.upper) && isAmong(lower, row.lower); }) ||
           any_of(families, [&](ItemList family) { return isAmong(upper, family) && isAmong(lower, family); });
}
