#include "map/tables/MaterialMenus.h"

#include <span>

#include "catalogue/Rows.h"
#include "town/GameManager.h"
#include "town/Shop.h"
#include "town/tables/PlacementTables.h"

using namespace itemWords;

namespace {

constexpr int always = -1;

struct MenuRow {
    ItemList items;
    int menu;
    int neededCase = always;  // see isBuySPCase
};

// clang-format off
const MenuRow menuRows[] = {
    {{property(2032)}, 0, 0},
    {{property(1033, 1034)}, 1, 1},
    {{property(1031, 1032)}, 2, 2},
    {{object(1010)}, 3},
    {{nature(2030)}, 4},
    {{nature(2021)}, 5, 3},
    {{nature(2036, 2041)}, 6, 4},
    {{property(2082)}, 7},
    {{property(2102)}, 8},
    {{property(2103)}, 9},
    {{nature(2034)}, 10},
    {{object(2049)}, 11},
    {{object(2050)}, 12},
    {{object(2061, 2062)}, 15},
    {{object(2007)}, 16},
    {{object(2012)}, 17},
    {{nature(2009), object(2022), object(2024), object(2026, 2027)}, 20},
    {{property(1052, 1054)}, 21},
    {{nature(0)}, 22},
    {{nature(1)}, 23},
    {{property(0)}, 24},
    {{property(3)}, 25},
    {{property(9)}, 26},
    {{property(1020, 1021)}, 27},
    {{nature(1037)}, 28},
    {{property(1058)}, 29},
    {{property(1059)}, 30},
    {{nature(2035)}, 31, 19},
    {{nature(2054, 2056)}, 32, 20},
    {{nature(2053)}, 33, 21},
    {{nature(3, 5)}, 34, 22},
    {{property(2204, 2205)}, 35, 23},
    {{object(2095, 2096)}, 35},
    {{property(1067, 1069), property(1072, 1074)}, 36},
    {{object(1020), object(1022), object(1024)}, 37},
    {{nature(1039, 1040)}, 38},
    {{object(1025)}, 38, 24},
    {{property(1076)}, 39},
    {{object(102, 103)}, 40},
    {{object(2118, 2119), object(2123)}, 42},
    {{property(2236, 2239)}, 45},
    {{property(2235)}, 46},
    {{object(2121)}, 47},
    {{nature(2096)}, 48, 27},
    {{nature(2084)}, 49, 28},
    {{property(1084, 1085)}, 50},
    {{property(1086, 1087)}, 51},
    {{object(1030, 1031), object(1034, 1035)}, 52},
    {{property(1089, 1091)}, 53},
};
// clang-format on

constexpr int treeMenu = 34;  // with a variant for each tree
constexpr int snowMenu = 13, ornamentMenu = 18, ornamentAndSnowMenu = 19;
constexpr int posterMenu = 41, charmMenu = 43, posterAndCharmMenu = 44;
constexpr int snowCase = 13, ornamentCase = 18, posterCase = 25, charmCase = 26;
constexpr int shopWithLatePoster = 15;  // only its last design has room for one

const MenuRow* menuRowOf(Item item) {
    const auto row = std::ranges::find_if(menuRows, [&](const MenuRow& each) { return isAmong(item, each.items); });
    return row == std::end(menuRows) ? nullptr : row;
}

bool takesAnyMaterial(Item item) { return item.type != BuildType::property && isIn(item, OVER_BUILD); }

}  // namespace

bool offersMaterials(const Build& build) {
    const GameManager& game = GameManager::get();
    const Item item = build.getItem();
    if (build.isRiver() || takesAnyMaterial(item)) return true;
    const MenuRow* row = menuRowOf(item);
    if (row && row->neededCase == always && !specialRows(game, row->menu).empty()) return true;
    if (row && row->neededCase != always && game.isBuySPCase(row->neededCase)) return true;

    const auto owns = [&](std::span<const Item> hosts, int spCase) {
        return isIn(item, hosts) && game.isBuySPCase(spCase);
    };
    const bool tooEarly = shop(shopWithLatePoster).contains(item) && game.getShopLv(item.number) < maxShopLevel;
    return owns(SNOW_ITEM, snowCase) || owns(DECO_ITEM, ornamentCase) || owns(CHARM_ITEM, charmCase) ||
           (!tooEarly && owns(POSTER_ITEM, posterCase));
}

MaterialMenu materialMenuOf(const Build& build) {
    const Item item = build.getItem();
    if (build.isRiver()) return {MaterialMenu::riverMaterials};
    if (const MenuRow* row = menuRowOf(item)) return {row->menu, row->menu == treeMenu ? item.number - 2 : -1};
    if (takesAnyMaterial(item)) return {MaterialMenu::allMaterials};
    if (isIn(item, DECO_ITEM)) return {isIn(item, SNOW_ITEM) ? ornamentAndSnowMenu : ornamentMenu};
    if (isIn(item, POSTER_ITEM)) return {isIn(item, CHARM_ITEM) ? posterAndCharmMenu : posterMenu};
    return {isIn(item, CHARM_ITEM) ? charmMenu : snowMenu};
}
