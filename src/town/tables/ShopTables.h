#pragma once

#include <array>

#include "town/ShopIds.h"
#include "town/tables/ShortList.h"

struct NewCommonShop {
    ShopId shop;
    ShopId place;  // the common shop that it follows in lists; a start with that one open opens it too
    int steps;     // how many price steps of SHOP_DIF apply
    int sheet;     // the number of its pictures and, less one, of its texts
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

// Price steps: a shop's base value is multiplied by as many of them as it has steps.
extern const std::array<float, 18> SHOP_DIF;

// Gain coefficients by step count; they give both the gain factor and the gain time.
extern const std::array<float, 19> SHOP_CP;

// Picture and text number (from 1) of each common shop.
extern const std::array<int, 18> SHOP_ORDER;

// Picture numbers of the area shops, two for each area but the island.
extern const std::array<int, 24> SP_SHOP_ORDER;

// The common shops from 2000 on and what unlocks them.
extern const std::array<NewCommonShop, newShopCount> NEW_COMMON_SHOP_DATA;

// The shops from 1000 on, which are combined on the pearl island.
extern const std::array<PearlShop, pearlShopCount> PEARL_SHOP_DATA;

// Row i is what common shop i must reach to unlock shop i + 1.
extern const std::array<ShopUnlock, 18> UNLOCK_SHOPLV;

// Items that raise an area's income while they stand in it, by area - 1.
extern const std::array<AreaBonuses, 13> AREA_MATERIAL_SHOP_BONUS;

// Shops whose extra look is an item.
extern const std::array<ShopExtraLook, 2> SHOP_EXTRA_DATA;
