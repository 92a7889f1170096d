/*
 * Decides whether the catalogue has materials to offer for a building or for the river, and which
 * list it opens with. The first function answers whether there is anything to show, the second
 * which menu that is. The second does not look at what the player owns and ends in a fallback, so
 * its answer means something only for a build that the first has accepted.
 */
#include "map/tables/MaterialMenus.h"

#include <span>

#include "catalogue/Rows.h"
#include "town/Build.h"
#include "town/Catalogue.h"
#include "town/ItemNames.h"
#include "town/Shop.h"
#include "town/ShopLevels.h"
#include "town/tables/PlacementTables.h"

using namespace items;

namespace {

constexpr int treeMenu = 34;  // with a variant for each tree
constexpr int snowMenu = 13, ornamentMenu = 18, ornamentAndSnowMenu = 19;
constexpr int posterMenu = 41, charmMenu = 43, posterAndCharmMenu = 44;
constexpr int snowCase = 13, ornamentCase = 18, posterCase = 25, charmCase = 26;

bool takesAnyMaterial(Item item) { return item.type != BuildType::property && isIn(item, OVER_BUILD); }

}  // namespace

bool offersMaterials(const Build& build) {
    const Item item = build.getItem();
    if (build.isRiver() || takesAnyMaterial(item) || hasSpecialRows(item)) return true;

    // Both halves must hold: the item is among the hosts, and the player has bought the case that
    // belongs to them.
    const auto owns = [&](std::span<const Item> hosts, int spCase) { return isIn(item, hosts) && isBuySPCase(spCase); };
    // Only its last design has room for a poster.
    const bool tooEarly = item == movieTheater && getShopLv(item.number) < maxShopLevel;
    return owns(SNOW_ITEM, snowCase) || owns(DECO_ITEM, ornamentCase) || owns(CHARM_ITEM, charmCase) ||
           (!tooEarly && owns(POSTER_ITEM, posterCase));
}

MaterialMenu materialMenuOf(const Build& build) {
    const Item item = build.getItem();
    if (build.isRiver()) return {MaterialMenu::riverMaterials};
    // Special kinds are asked for before the general list, so an item that fits both gets its
    // special menu. Variants of the tree menu count from 1: roundLeafTree itself gives 1, and the
    // item two numbers after it gives 3.
    if (const int kind = specialKindFor(item); kind >= 0)
        return {kind, kind == treeMenu ? item.number - roundLeafTree.number + 1 : -1};
    if (takesAnyMaterial(item)) return {MaterialMenu::allMaterials};
    if (isIn(item, DECO_ITEM)) return {isIn(item, SNOW_ITEM) ? ornamentAndSnowMenu : ornamentMenu};
    if (isIn(item, POSTER_ITEM)) return {isIn(item, CHARM_ITEM) ? posterAndCharmMenu : posterMenu};
    // The snow menu is what remains when no other list has claimed the item; nothing here checks
    // SNOW_ITEM again.
    return {isIn(item, CHARM_ITEM) ? charmMenu : snowMenu};
}
