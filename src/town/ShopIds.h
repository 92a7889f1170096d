#pragma once

#include <array>

#include "town/Item.h"
#include "town/ShopCounts.h"

// Screens and layouts know a shop by its id: 0 to 17 common, 18 and 19 the two shops of the area in question, from 1000
// on those of the pearl island, from 2000 on newer common ones. Its record lies in a slot, counted from 0.
inline constexpr int commonShopCount = 18, areaShopCount = 24;
inline constexpr int firstPearlShop = 1000, firstNewShop = 2000;
inline constexpr Item firstAreaShop{BuildType::shop, 18}, secondAreaShop{BuildType::shop, 19};
inline constexpr int firstAreaSlot = commonShopCount;
inline constexpr int firstPearlSlot = firstAreaSlot + areaShopCount;
inline constexpr int firstNewSlot = firstPearlSlot + pearlShopCount;
inline constexpr int shopSlotCount = firstNewSlot + newShopCount;

// The id of a shop in a table, where the shop is written by its name.
class ShopId {
public:
    consteval ShopId(Item shop) : id_(shop.number) {
        if (shop.type != BuildType::shop) throw "only a shop has a shop id";
    }
    constexpr operator int() const { return id_; }

private:
    int id_;
};

constexpr bool isCommonShop(int id) { return id >= 0 && id < commonShopCount; }
constexpr bool isAreaShop(int id) { return id == firstAreaShop.number || id == secondAreaShop.number; }
constexpr bool isPearlShop(int id) { return id >= firstPearlShop && id < firstPearlShop + pearlShopCount; }
constexpr bool isNewCommonShop(int id) { return id >= firstNewShop && id < firstNewShop + newShopCount; }

// The ids of all shops that can stand in one area, ascending.
inline constexpr auto allShopIds = [] {
    std::array<int, commonShopCount + 2 + pearlShopCount + newShopCount> ids{};
    auto next = ids.begin();
    for (int id = 0; next != ids.end(); ++id) {
        if (isCommonShop(id) || isAreaShop(id) || isPearlShop(id) || isNewCommonShop(id)) *next++ = id;
    }
    return ids;
}();
