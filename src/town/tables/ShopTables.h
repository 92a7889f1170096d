#pragma once

#include <array>

#include "town/ShopIds.h"
#include "town/tables/ShortList.h"

struct NewCommonShop {
    ShopId shop;
    ShopId place;  // the common shop that it follows in lists
    int steps;     // how many price steps of SHOP_DIF apply
    int sheet;
    ShopId requiredShop;
    int requiredCount;
    int requiredLevel;
};

struct PearlShop {
    ShopId shop;
    int picture;
    int steps;
};

struct ShopUnlock {
    int count;
    int level;
};

struct ItemBonus {
    int percent;
    Item item;
};

using AreaBonuses = ShortList<ItemBonus, 14>;

struct ShopExtraLook {
    ShopId shop;
    Item item;
};

struct ShopCategory {
    int category;
    ShopId shop;
    int area;  // 0 for shops that belong to no area
};

// Price steps: a shop's base value is multiplied by as many of them as it has steps.
extern const std::array<float, 18> SHOP_DIF;

// Gain coefficients by step count; they give both the gain factor and the gain time.
extern const std::array<float, 19> SHOP_CP;

// Picture and text number (from 1) of each common shop.
extern const std::array<int, 18> SHOP_ORDER;

// Picture numbers of the area shops, two for each area but the island.
extern const std::array<int, 24> SP_SHOP_ORDER;

// The common shops 2000 to 2005 and what unlocks them.
extern const std::array<NewCommonShop, 6> NEW_COMMON_SHOP_DATA;

// The shops 1000 to 1040, which are combined on the pearl island.
extern const std::array<PearlShop, 41> PEARL_SHOP_DATA;

// Row i is what common shop i must reach to unlock shop i + 1.
extern const std::array<ShopUnlock, 18> UNLOCK_SHOPLV;

// Items that raise an area's income while they stand in it, by area - 1.
extern const std::array<AreaBonuses, 13> AREA_MATERIAL_SHOP_BONUS;

// Shops whose extra look is an item.
extern const std::array<ShopExtraLook, 2> SHOP_EXTRA_DATA;

// The filters of the catalogue's shop tab.
extern const std::array<ShopCategory, 89> SHOP_CATEGORY;
