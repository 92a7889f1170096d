/*
 * Holds what has to be paid and built for each combination, in separate tables for shops,
 * facilities and materials. A recipe is found by its kind and its row, so the order of the rows is
 * part of the data. The shop table is checked against the shop ids while compiling; recipeOf and
 * recipeCount then pick the table for a kind.
 */
#include "town/tables/CombineTables.h"

#include "town/Ids.h"
#include "town/ItemNames.h"

using namespace items;

namespace {

// The id serves only the check in recipesOfShops and is left out of the finished table, where the
// position stands for it.
struct ShopRecipe {
    ShopId shop;
    Recipe recipe;
};

// The rows stand in the order of the shops' ids.
consteval std::array<Recipe, pearlShopCount> recipesOfShops(const std::array<ShopRecipe, pearlShopCount>& rows) {
    std::array<Recipe, pearlShopCount> recipes{};
    for (int row = 0; row < int(rows.size()); ++row) {
        // This runs only while compiling, where reaching the throw is an error, so a misplaced row
        // stops the build. Row 2, for example, must hold the shop whose id is firstPearlShop + 2.
        if (rows[row].shop != firstPearlShop + row) throw "this shop stands in another one's row";
        recipes[row] = rows[row].recipe;
    }
    return recipes;
}

}  // namespace

// clang-format off
constexpr std::array<ShopId, 10> LOCK_COMBINE = std::to_array<ShopId>({
    reptileHouse, tropicalBar, barbecueGarden, gardenTeaHouse, mendingShop, massageSalon, oldTavernRow, stationeryShop,
    electronicsStore, ghostStoryTavern,
});

// The row here is also the row in PEARL_FACILITY_NEED. Nothing compares the two tables, so a new
// facility must go to the same place in both.
constexpr std::array<Item, 1> PEARL_FACILITY_DATA = std::to_array<Item>({
    pearlMuseum,
});

// Pearls come first, then each ingredient with its count: a pancake house takes 100 pearls and two
// bakeries. Shops from this table can be ingredients as well: a live music hall needs four dance
// studios, and a dance studio four record shops, so a change to one recipe can also make others
// harder to reach. A new shop goes where its id falls, and pearlShopCount must grow with it.
constexpr std::array<Recipe, pearlShopCount> PEARL_SHOP_NEED = recipesOfShops({{
    {pancakeHouse, {100, {{bakery, 2}}}},
    {toyStore, {50, {{ruinedShop, 1}, {redAdBalloon, 2}}}},
    {recordShop, {150, {{ruinedShop, 2}, {statueOfLiberty, 1}}}},
    {outdoorGearStore, {100, {{ruinedShop, 2}, {whiteBirchTree, 4}}}},
    {charcoalGrillBar, {50, {{liquorStore, 2}, {butcherShop, 2}}}},
    {pizzaParlor, {100, {{cornerDiner, 2}, {bakery, 2}}}},
    {liveMusicHall, {200, {{danceStudio, 4}}}},
    {danceStudio, {200, {{recordShop, 4}}}},
    {parfaitParlor, {100, {{iceCreamShop, 2}, {iceCreamStatue, 2}}}},
    {beachsideGrill, {200, {{pizzaParlor, 1}, {beachSand, 4}}}},
    {hamburgerStand, {100, {{butcherShop, 2}}}},
    {forestInn, {100, {{ruinedShop, 2}, {giantCedarTree, 2}}}},
    {fishingTackleShop, {50, {{fishMarket, 1}, {straightRiver, 4}}}},
    {fitnessGym, {300, {{sportsStore, 3}}}},
    {hairSalon, {300, {{ruinedShop, 2}, {barberPole, 2}}}},
    {gelatoCafe, {100, {{iceCreamShop, 4}}}},
    {aquariumShop, {30, {{fishMarket, 4}}}},
    {seafoodBoat, {50, {{fishMarket, 4}, {fishingBoat, 2}}}},
    {postOffice, {400, {{ruinedShop, 2}, {redMailbox, 2}}}},
    {hotSpringBath, {300, {{ruinedShop, 3}, {hotSpringGeyser, 1}}}},
    {teaShop, {200, {{potteryShop, 2}, {teaHedge, 4}}}},
    {weddingHall, {500, {{ruinedShop, 6}, {redCarpet, 1}}}},
    {catCafe, {600, {{cornerDiner, 2}, {silverVineTree, 2}}}},
    {catClinic, {800, {{cornerPharmacy, 4}, {sportsStore, 1}}}},
    {catGoodsShop, {700, {{pennyCandyStore, 2}, {luckyCatStatue, 3}}}},
    {steamedBunShop, {300, {{butcherShop, 4}, {dimSumSteamers, 2}}}},
    {silkTailor, {450, {{ruinedShop, 3}, {redPennantString, 3}}}},
    {pandaCafe, {600, {{parfaitParlor, 2}, {pandaStatue, 4}}}},
    {saladDiner, {700, {{cornerDiner, 4}, {fitnessGym, 4}}}},
    {catHotel, {900, {{catGoodsShop, 4}, {catnipPatch, 4}}}},
    {reptileHouse, {300, {{ruinedShop, 3}, {crocodileStatue, 3}}}},
    {tropicalBar, {450, {{liquorStore, 3}, {tropicalDrinkStand, 3}}}},
    {barbecueGarden, {1000, {{charcoalGrillBar, 1}, {hamburgerStand, 1}}}},
    {gardenTeaHouse, {1000, {{teaShop, 1}, {redParasolBench, 1}}}},
    {steakhouse, {1000, {{butcherShop, 2}, {cowStatue, 2}}}},
    {mendingShop, {400, {{ruinedShop, 1}, {dryCleaner, 2}}}},
    {massageSalon, {400, {{ruinedShop, 1}, {cornerPharmacy, 2}}}},
    {oldTavernRow, {500, {{charcoalGrillBar, 3}, {liquorStore, 3}}}},
    {stationeryShop, {400, {{ruinedShop, 1}, {pennyCandyStore, 2}}}},
    {electronicsStore, {400, {{ruinedShop, 1}, {woodenTelephonePole, 2}}}},
    {ghostStoryTavern, {400, {{hauntedHouse, 1}, {cornerDiner, 1}}}},
}});

// Row 0 belongs to the pearl museum: 1000 pearls, two ruined shops and two giant fireworks balls.
constexpr std::array<Recipe, 1> PEARL_FACILITY_NEED = std::to_array<Recipe>({
    {1000, {{ruinedShop, 2}, {giantFireworksBall, 2}}},
});

// Item and recipe share a row here, so they cannot drift apart. Add new materials at the end only:
// one put in the middle would make saved row numbers after it mean other materials. A result can
// serve as an ingredient too, as the pearl paradise flower of row 8 does for the coral shell
// fountain of row 28. The pearl tree ornaments use all three places that a recipe has for
// ingredients.
constexpr std::array<MaterialRecipe, 34> PEARL_MATERIAL_DATA = std::to_array<MaterialRecipe>({
    {pearlEarth, {50, {{pastureSoil, 1}}}},
    {pearlCheckeredFloor, {50, {{checkeredFloor, 1}}}},
    {shellEarth, {50, {{brownEarth, 1}}}},
    {pearlMosaic, {150, {{blueMosaic, 1}}}},
    {pearlSteppingStones, {300, {{steppingStones, 1}, {straightRiver, 1}}}},
    {bluePearlCarpet, {150, {{blueCarpet, 1}, {clearGlassFloor, 1}}}},
    {redPearlCarpet, {150, {{redCarpet, 1}, {clearGlassFloor, 1}}}},
    {pearlWaterLily, {400, {{waterLilyLeaves, 1}, {straightRiver, 1}}}},
    {pearlParadiseFlower, {200, {{paradiseFlower, 1}}}},
    {pearlPalmTree, {200, {{bottlePalmTree, 1}}}},
    {pearlTreeLights, {300, {{treeLightChain, 1}, {roundLeafTree, 1}}}},
    {pearlStreetLight, {250, {{ironStreetLight, 1}}}},
    {twinPearlLight, {300, {{ironStreetLight, 2}, {pearlSand, 1}}}},
    {pearlWaterBasin, {400, {{largePlazaFountain, 1}}}},
    {whitePearlCandle, {200, {{roundCandle, 1}}}},
    {goldenPearlCandle, {300, {{roundCandle, 1}, {pastelNeonFloor, 1}}}},
    {pearlPicketFence, {200, {{whitePicketFence, 1}}}},
    {pearlShellBench, {300, {{woodenParkBench, 1}}}},
    {pearlTreeOrnaments, {300, {{treeFlagString, 1}, {roundLeafTree, 1}, {pastelNeonFloor, 1}}}},
    {pearlDuck, {200, {{giantDuck, 1}}}},
    {pearlCrocodile, {200, {{crocodileStatue, 1}}}},
    {pearlGoddess, {200, {{statueOfLiberty, 1}, {pearlSand, 1}}}},
    {shellFloat, {200, {{bananaBoat, 1}, {deepSea, 1}}}},
    {coralBorder, {400, {{brickFlowerBorder, 1}, {bambooPandaFloor, 1}}}},
    {starfishBorder, {300, {{brickFlowerBorder, 1}, {starlightFloor, 1}}}},
    {glassBorder, {300, {{brickFlowerBorder, 1}, {pastelNeonFloor, 1}}}},
    {seaweedBorder, {300, {{brickFlowerBorder, 1}, {luckyCloverLawn, 1}}}},
    {coralArch, {300, {{brickTownArch, 1}, {pastelNeonFloor, 1}}}},
    {coralShellFountain, {400, {{largePlazaFountain, 1}, {pearlParadiseFlower, 1}}}},
    {auroraIceFloor, {150, {{frozenIceFloor, 1}, {pastelNeonFloor, 1}}}},
    {coinRiceMill, {400, {{goldenRicePlants, 3}}}},
    {hillsideWinery, {600, {{liquorStore, 1}, {grapeVineArbor, 3}}}},
    {coinLaundry, {500, {{dryCleaner, 1}}}},
    {smilingToothBalloon, {400, {{dentalClinic, 1}, {redAdBalloon, 1}}}},
});
// clang-format on

const Recipe& recipeOf(int kind, int index) {
    // The index must be from 0 to recipeCount(kind) - 1, since the arrays do not check it. A kind
    // that is neither shop nor facility is taken as material. The reference points into a constant
    // table and stays valid as long as the game runs.
    if (kind == RecipeKind::shop) return PEARL_SHOP_NEED[index];
    return kind == RecipeKind::facility ? PEARL_FACILITY_NEED[index] : PEARL_MATERIAL_DATA[index].recipe;
}

// Chooses the table by the same tests as recipeOf. A new kind must be added to both, or the count
// would belong to another table than the recipes.
int recipeCount(int kind) {
    if (kind == RecipeKind::shop) return int(PEARL_SHOP_NEED.size());
    return int(kind == RecipeKind::facility ? PEARL_FACILITY_NEED.size() : PEARL_MATERIAL_DATA.size());
}
