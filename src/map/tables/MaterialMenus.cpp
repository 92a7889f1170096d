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

constexpr int always = -1;

struct MenuRow {
    ItemList items;
    int menu;
    int neededCase = always;  // see isBuySPCase
};

// clang-format off
const MenuRow menuRows[] = {
    {{floatingWoodenDeck}, 0, 0},
    {{redPicnicSheet.to(bluePicnicSheet)}, 1, 1},
    {{roundPartyLantern.to(starPartyLantern)}, 2, 2},
    {{starFestivalBamboo}, 3},
    {{morningGloryPot}, 4},
    {{coneTopiary}, 5, 3},
    {{paddyFieldCorner.to(paddyFieldEnd)}, 6, 4},
    {{stoneWaterChannel}, 7},
    {{beerCrateSeat}, 8},
    {{foldingChairRow}, 9},
    {{chilledVegetableBasket}, 10},
    {{chilledSodaBottles}, 11},
    {{chilledWatermelon}, 12},
    {{standingSantaBalloon.to(snowmanBalloon)}, 15},
    {{bigCandyCane}, 16},
    {{nutcrackerSoldier}, 17},
    {{newYearPineStand, newYearRiceCake, luckyArrowStand, woodenBattledore.to(bigSpinningTop)}, 20},
    {{redTeaParasol.to(pinkTeaParasol)}, 21},
    {{pinkFlowerPatch}, 22},
    {{yellowFlowerPatch}, 23},
    {{vendingMachine}, 24},
    {{redMailbox}, 25},
    {{streetTrashCan}, 26},
    {{birdFeeder.to(birdBath)}, 27},
    {{snailLeafPlant}, 28},
    {{umbrellaFrogStatue}, 29},
    {{frogFountain}, 30},
    {{beetleSapTree}, 31, 19},
    {{openSea.to(deepSea)}, 32, 20},
    {{seashoreEdge}, 33, 21},
    {{roundLeafTree.to(broadOakTree)}, 34, 22},
    {{harvestWorkTable.to(villageWell)}, 35, 23},
    {{persimmonBasket.to(chestnutBasket)}, 35},
    {{calicoCatBed.to(blueCatEarBed), whiteFurBed.to(strawCatHouse)}, 36},
    {{catFoodStand, catWaterStand, automaticCatFountain}, 37},
    {{pottedPeachBlossom.to(pottedMandarinTree)}, 38},
    {{catDollStand}, 38, 24},
    {{peachPaperLantern}, 39},
    {{waysideStoneCouple.to(waysideStoneElder)}, 40},
    {{grayGravestone.to(blackGravestone), twoTailedCat}, 42},
    {{longNeckSignboard.to(skeletonSignboard)}, 45},
    {{boneSignpost}, 46},
    {{redPinwheel}, 47},
    {{ghostGrassMound}, 48, 27},
    {{giantFirTree}, 49, 28},
    {{catMailbox.to(kittenMailbox)}, 50},
    {{sittingCatLamp.to(stretchingCatLamp)}, 51},
    {{tallCatScratcher.to(roundCatScratcher), cardboardCatBox.to(orangeFruitBox)}, 52},
    {{redFloatingLantern.to(floatingPaperDolls)}, 53},
};
// clang-format on

constexpr int treeMenu = 34;  // with a variant for each tree
constexpr int snowMenu = 13, ornamentMenu = 18, ornamentAndSnowMenu = 19;
constexpr int posterMenu = 41, charmMenu = 43, posterAndCharmMenu = 44;
constexpr int snowCase = 13, ornamentCase = 18, posterCase = 25, charmCase = 26;

const MenuRow* menuRowOf(Item item) {
    const auto row = std::ranges::find_if(menuRows, [&](const MenuRow& each) { return isAmong(item, each.items); });
    return row == std::end(menuRows) ? nullptr : row;
}

bool takesAnyMaterial(Item item) { return item.type != BuildType::property && isIn(item, OVER_BUILD); }

}  // namespace

bool offersMaterials(const Build& build) {
    const Item item = build.getItem();
    if (build.isRiver() || takesAnyMaterial(item)) return true;
    const MenuRow* row = menuRowOf(item);
    if (row && row->neededCase == always && !specialRows(row->menu).empty()) return true;
    if (row && row->neededCase != always && isBuySPCase(row->neededCase)) return true;

    const auto owns = [&](std::span<const Item> hosts, int spCase) { return isIn(item, hosts) && isBuySPCase(spCase); };
    // Only its last design has room for a poster.
    const bool tooEarly = item == movieTheater && getShopLv(item.number) < maxShopLevel;
    return owns(SNOW_ITEM, snowCase) || owns(DECO_ITEM, ornamentCase) || owns(CHARM_ITEM, charmCase) ||
           (!tooEarly && owns(POSTER_ITEM, posterCase));
}

MaterialMenu materialMenuOf(const Build& build) {
    const Item item = build.getItem();
    if (build.isRiver()) return {MaterialMenu::riverMaterials};
    if (const MenuRow* row = menuRowOf(item))
        return {row->menu, row->menu == treeMenu ? item.number - roundLeafTree.number + 1 : -1};
    if (takesAnyMaterial(item)) return {MaterialMenu::allMaterials};
    if (isIn(item, DECO_ITEM)) return {isIn(item, SNOW_ITEM) ? ornamentAndSnowMenu : ornamentMenu};
    if (isIn(item, POSTER_ITEM)) return {isIn(item, CHARM_ITEM) ? posterAndCharmMenu : posterMenu};
    return {isIn(item, CHARM_ITEM) ? charmMenu : snowMenu};
}
