#pragma once

#include <array>
#include <cstdint>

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

// Money price of ground, by number.
extern const std::array<std::int64_t, 15> TILE_PRICE;

// Money price of nature, by number.
extern const std::array<std::int64_t, 24> NATURE_PRICE;

// Money price of objects, by number.
extern const std::array<std::int64_t, 9> OBJECT_PRICE;

// Money price of public property, by number.
extern const std::array<std::int64_t, 25> FROPERTY_PRICE;

// Money price of public facilities, by number.
extern const std::array<std::int64_t, 13> PUBLIC_PRICE;

// Materials past the price lists. A row's place among those of its type is the index of the item's name.
extern const std::array<NewMaterial, 37> NEW_MATETIAL_DATA;

// Items that cost gold instead of money.
extern const std::array<GoldPrice, 35> GOLD_BUILD;

// The materials and facilities that each town level unlocks.
extern const std::array<RankMaterials, 24> RANK_MATERIAL;
