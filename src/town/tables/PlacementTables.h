#pragma once

#include <array>

#include "town/Item.h"
#include "town/tables/ShortList.h"

struct BlockedSides {
    Item item;
    ShortList<int, 2> sides;  // side s faces side s ^ 1; empty for an item that is open all round
};

struct ItemLayer {
    Item item;
    int layer;
};

// Items with exactly these sides closed. Other items close all four sides, or none when they are flat.
extern const std::array<BlockedSides, 63> MATETIAL_BLOCK_DIRECTION;

// Items that may share their tile with other materials.
extern const std::array<Item, 82> OVER_BUILD;

// Items that take a snow cover.
extern const std::array<Item, 41> SNOW_ITEM;

// Items that take ornaments.
extern const std::array<Item, 20> DECO_ITEM;

// Items that take a poster.
extern const std::array<Item, 4> POSTER_ITEM;

// Items that take a charm.
extern const std::array<Item, 16> CHARM_ITEM;

// Items that may stand on land or in a river.
extern const std::array<Item, 24> RIVER_MATERIAL;

// Items that need a river.
extern const std::array<Item, 22> RIVER_ONLY_MATERIAL;

// Items that may stand on land or in the sea.
extern const std::array<Item, 6> SEA_MATERIAL;

// Items that need the sea.
extern const std::array<Item, 8> SEA_ONLY_MATERIAL;

// Items that are drawn below the others of their tile, which have layer 1000.
extern const std::array<ItemLayer, 13> LAYER_ORDER;
