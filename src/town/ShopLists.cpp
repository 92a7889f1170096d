/*
 * Builds the display order from the shop tables and, for open shops, drops those at level 0; the
 * area's two are judged by the area on show.
 */
#include "town/ShopLists.h"

#include "missions/Recipes.h"
#include "town/ShopIds.h"
#include "town/ShopLevels.h"
#include "town/tables/ShopTables.h"

std::vector<int> commonShopsInOrder() {
    std::vector<int> shops;
    for (int shop = 0; shop < commonShopCount; ++shop) {
        shops.push_back(shop);
        for (const NewCommonShop& newer : NEW_COMMON_SHOP_DATA) {
            // Several newer shops with the same place keep their table order.
            if (newer.place == shop) shops.push_back(newer.shop);
        }
    }
    return shops;
}

std::vector<int> openShopsInOrder() {
    std::vector<int> shops = commonShopsInOrder();
    shops.insert(shops.end(), {firstAreaShop.number, secondAreaShop.number});
    std::ranges::copy(getCombinedNumbers(BuildType::shop, false), std::back_inserter(shops));
    std::erase_if(shops, [&](int shop) { return getShopLv(shop) == 0; });
    return shops;
}

int commonShopNumber(int shop) {
    // The row is the id less 2000, so 2003 reads row 3; other kinds of shop must not get here.
    return isCommonShop(shop) ? SHOP_ORDER[shop] : NEW_COMMON_SHOP_DATA[shop - firstNewShop].sheet;
}
