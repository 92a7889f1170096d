#pragma once

#include "engine/core/Format.h"
#include "town/Area.h"
#include "town/tables/AreaTables.h"

// Each town's friend gives one. They count in the order of the areas' numbers, without the island.
inline constexpr int giftCount = 12;

inline bool hasGift(int gift, int townLevel) { return AREA_ORDER[gift] <= (townLevel + 1) / 2; }

// `side` is 'l' or 'r'; the last gift has only one.
inline std::string giftFrame(int gift, char side) {
    const int area = gift + 1 < pearlIsland ? gift + 1 : gift + 2;
    if (area == areaTotal) return engine::fillIn("limited_gift_%02d.png", area);
    return engine::fillIn("limited_gift_%s_%02d.png", std::string(1, side), area);
}
