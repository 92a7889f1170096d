#pragma once

#include <array>

#include "town/Item.h"

inline constexpr int shopBonusSet = 6;  // each of its items raises one shop's income, wherever they stand

// What raises the income of an area besides its shops. Known for every area.
struct Amenities {
    std::array<bool, facilityCount> facilityPresent{};
    int natureCount = 0;
    int bonusSetItems = 0;
};

// Items in the area on show that bring people, animals, weather or music.
struct ItemCounts {
    // Only during Halloween.
    int halloweenCount = 0, halloween2021Count = 0, set16Count = 0;
    int nature2006Count = 0, nature2070Count = 0, object2086Count = 0, object2088Count = 0;
    int property2186Count = 0, property2187Count = 0, property2188Count = 0, property2189Count = 0;
    int property2192Count = 0, property2198Count = 0, property2241Count = 0;

    // Christmas and New Year, all year round.
    int christmasCount = 0, christmasPieceCount = 0, set23Count = 0;
    int nature2047Count = 0, nature2084Count = 0;
    int property2114Count = 0, property2115Count = 0, property2116Count = 0;
    int property2209Count = 0, property2218Count = 0, property2245Count = 0;
    int object2015Count = 0, object2063Count = 0, object2099Count = 0, object2104Count = 0;
    int set3Count = 0, newYearCount = 0, object2022Count = 0, property2128Count = 0;

    int set5Count = 0, set6Count = 0, set7Count = 0, set14Count = 0, set21Count = 0;
    int riverCount = 0, natureGroupCount = 0, specialTileCount = 0, catCount = 0;
    int bellCount = 0, insectCount = 0;

    int shop1022Count = 0, shop1023Count = 0, shop1024Count = 0, ground1010Count = 0;
    int nature20Count = 0, nature26Count = 0, nature31Count = 0, nature1009Count = 0, nature1011Count = 0;
    int nature1012Count = 0, nature2006Total = 0, nature2035Count = 0, nature2054Count = 0, nature2065Count = 0;
    int property1033Count = 0, property1045Count = 0, property2090Count = 0, property2091Count = 0;
    int property2105Count = 0, property2113Count = 0, property2133Count = 0, property2134Count = 0;
    int property2135Count = 0, property2175Count = 0;
    int object16Count = 0, object101Count = 0, object1006Count = 0, object1007Count = 0;
    int object2001Count = 0, object2052Count = 0;

    // `set` is the item's special set, or -1; `change` is 1 or -1.
    void count(Item item, int set, int area, bool halloween, int change);

    bool operator==(const ItemCounts&) const = default;
};
