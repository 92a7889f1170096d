#pragma once

#include <array>
#include <cstdint>
#include <span>

#include "town/Item.h"
#include "town/tables/ShortList.h"

struct NewMaterial {
    Item item;
    int group;
    int price;
};

struct GoldPrice {
    Item item;
    int gold;
};

using RankMaterials = ShortList<Item, 9>;

// The money prices of a type, by number; empty for shops.
std::span<const std::int64_t> priceList(int type);

// Ground, nature and objects past their price lists; property goes on in its own. The catalogue shows them before the
// item numbered `group`. A row's place among those of its type is the index of the item's name.
extern const std::span<const NewMaterial> NEW_MATETIAL_DATA;

// Items that cost gold instead of money.
extern const std::span<const GoldPrice> GOLD_BUILD;

// The materials and facilities that each town level unlocks.
extern const std::array<RankMaterials, 24> RANK_MATERIAL;
