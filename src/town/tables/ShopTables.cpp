/*
 * Holds the numbers that drive the shops: price steps, gain coefficients, pictures, unlock
 * conditions and the items that raise an area's income. The tables are joined by step counts and
 * ids: a shop's row gives its number of steps, which says how much of SHOP_DIF applies and which
 * entry of SHOP_CP to take. The older common shops are described by position in several parallel
 * tables, while the newer common shops and the pearl shops have one row each with all their data.
 * Those rows must stand in id order, which a compile-time check at the end enforces.
 */
#include "town/tables/ShopTables.h"

#include "town/ItemNames.h"

using namespace items;

// clang-format off
constexpr std::array<float, 18> SHOP_DIF = std::to_array<float>({
    5, 4, 5, 6, 6.5f, 7, 7.5f, 8, 8.5f, 9, 10, 11, 12, 14, 4, 4, 4, 4,
});

// Indexed by the step count itself, from 0 to 18, hence one entry more than SHOP_DIF. A shop with
// 3 steps takes 0.0115 and one with 17 steps takes 0.012. The values peak at 0.0145 for 9 and 10
// steps and stay at 0.012 from 13 on, so they cannot be replaced by a rising formula.
constexpr std::array<float, 19> SHOP_CP = std::to_array<float>({
    0.01f, 0.0105f, 0.011f, 0.0115f, 0.012f, 0.0125f, 0.013f, 0.0135f, 0.014f, 0.0145f, 0.0145f, 0.014f, 0.0135f,
    0.012f, 0.012f, 0.012f, 0.012f, 0.012f, 0.012f,
});

// A permutation of 1 to 18, so no two shops share a picture: entry 1 gives 7 and entry 6 gives 2.
// The sheets of NEW_COMMON_SHOP_DATA go on from 19, so a number above 18 here would clash with
// them.
constexpr std::array<int, 18> SHOP_ORDER = std::to_array<int>({
    1, 7, 6, 5, 4, 3, 2, 8, 9, 10, 11, 12, 13, 14, 15, 16, 18, 17,
});

// The 24 entries are twelve pairs, for thirteen areas less the island. The numbers have gaps, such
// as 2, 5, 9 and 10, so a picture cannot be worked out from the area and has to be looked up.
constexpr std::array<int, 24> SP_SHOP_ORDER = std::to_array<int>({
    1, 3, 4, 6, 7, 8, 11, 12, 13, 15, 16, 17, 19, 21, 22, 24, 25, 27, 28, 29, 30, 31, 32, 33,
});

// The first row reads: riceShop is listed after fishMarket, has 1 price step, uses picture 19 and
// text 18, and needs 3 of ramenShop at level 1. Several shops can hang on the same condition, as
// flowerShop and tofuShop do with vegetableShop as their place.
constexpr std::array<NewCommonShop, newShopCount> NEW_COMMON_SHOP_DATA = std::to_array<NewCommonShop>({
    {riceShop, fishMarket, 1, 19, ramenShop, 3, 1},
    {flowerShop, vegetableShop, 2, 20, fishMarket, 2, 50},
    {hardwareStore, butcherShop, 3, 21, vegetableShop, 3, 80},
    {cameraShop, cornerDiner, 4, 22, butcherShop, 3, 80},
    {curryHouse, chineseRestaurant, 5, 23, cornerDiner, 3, 80},
    {tofuShop, vegetableShop, 2, 24, fishMarket, 2, 50},
});

// Pictures run from 17 to 57 without a gap, in row order. Steps lie between 2 and 17, within the
// range that SHOP_CP can be indexed with; a new shop must stay at 18 or below.
constexpr std::array<PearlShop, pearlShopCount> PEARL_SHOP_DATA = std::to_array<PearlShop>({
    {pancakeHouse, 17, 7}, {toyStore, 18, 6}, {recordShop, 19, 9}, {outdoorGearStore, 20, 9}, {charcoalGrillBar, 21, 8},
    {pizzaParlor, 22, 7}, {liveMusicHall, 23, 10}, {danceStudio, 24, 10}, {parfaitParlor, 25, 9},
    {beachsideGrill, 26, 7}, {hamburgerStand, 27, 4}, {forestInn, 28, 8}, {fishingTackleShop, 29, 2},
    {fitnessGym, 30, 13}, {hairSalon, 31, 10}, {gelatoCafe, 32, 9}, {aquariumShop, 33, 2}, {seafoodBoat, 34, 2},
    {postOffice, 35, 11}, {hotSpringBath, 36, 10}, {teaShop, 37, 11}, {weddingHall, 38, 13}, {catCafe, 39, 9},
    {catClinic, 40, 14}, {catGoodsShop, 41, 11}, {steamedBunShop, 42, 7}, {silkTailor, 43, 11}, {pandaCafe, 44, 14},
    {saladDiner, 45, 15}, {catHotel, 46, 17}, {reptileHouse, 47, 10}, {tropicalBar, 48, 10}, {barbecueGarden, 49, 14},
    {gardenTeaHouse, 50, 14}, {steakhouse, 51, 14}, {mendingShop, 52, 14}, {massageSalon, 53, 14},
    {oldTavernRow, 54, 14}, {stationeryShop, 55, 14}, {electronicsStore, 56, 14}, {ghostStoryTavern, 57, 14},
});

// Row 1 means that common shop 1 must reach a count of 2 and level 50 before shop 2 opens. The
// demands do not rise steadily: row 3 asks for 4 at level 100, row 4 for 3 at level 80.
constexpr std::array<ShopUnlock, 18> UNLOCK_SHOPLV = std::to_array<ShopUnlock>({
    {3, 1}, {2, 50}, {3, 80}, {4, 100}, {3, 80}, {6, 180}, {6, 180}, {6, 200}, {10, 200}, {10, 220}, {10, 220},
    {12, 230}, {15, 250}, {25, 300}, {25, 300}, {25, 300}, {25, 300}, {25, 300},
});

// The empty row of area 10 has to stay, for the index is area - 1 and areas 11 to 13 would
// otherwise slide onto the wrong rows. firstAreaShop and secondAreaShop are the same two items in
// each filled row, so the row's area must be known to tell which shops they mean. Area 12 fills
// all 14 places of AreaBonuses; one more bonus there needs a larger capacity.
constexpr std::array<AreaBonuses, 13> AREA_MATERIAL_SHOP_BONUS = std::to_array<AreaBonuses>({
    // area 1
    {{20, firstAreaShop}, {20, secondAreaShop}, {20, stoneHeadStatue}, {30, coralCastleGate}},
    // area 2
    {{15, firstAreaShop}, {20, secondAreaShop}, {15, festivalDrum}, {15, tulipCarpet}, {20, lavenderClockTower}},
    // area 3
    {{20, firstAreaShop}, {20, secondAreaShop}, {15, whiteBirchTree}, {15, hotSteamVent}, {20, hotSpringGeyser}},
    // area 4
    {{10, firstAreaShop}, {15, secondAreaShop}, {10, fishingBoat}, {10, yellowGinkgoTree}, {20, giantFireworksBall}},
    // area 5
    {{15, firstAreaShop}, {20, secondAreaShop}, {15, weepingCherryTree}, {10, teaHedge}, {5, pinkMossCarpet},
     {25, greatTeaCup}},
    // area 6
    {{20, firstAreaShop}, {25, secondAreaShop}, {15, redMapleTree}, {30, mapleMoonGate}},
    // area 7
    {{15, firstAreaShop}, {20, secondAreaShop}, {15, dutchWindmill}, {25, tulipWindTower}},
    // area 8
    {{20, firstAreaShop}, {25, secondAreaShop}, {15, plumBlossomTree}, {15, festivalLanternWall}, {15, steamLocomotive},
     {30, harborWheel}},
    // area 9
    {{20, firstAreaShop}, {20, secondAreaShop}, {15, giantCedarTree}, {15, stripedLighthouse}, {25, goldenTower}},
    // area 10
    {},
    // area 11
    {{25, firstAreaShop}, {30, secondAreaShop}, {15, rabbitGoddessStatue}, {10, rabbitBanners},
     {15, smilingStoneGuardian}, {10, purpleIrisClump}, {15, nohTheaterStage}, {30, goldenIbisStatue}},
    // area 12
    {{25, firstAreaShop}, {30, secondAreaShop}, {15, timeBellTower}, {15, oldClayStorehouse}, {15, candyAlleyStall},
     {10, pineBonsai}, {10, mapleBonsai}, {10, juniperBonsai}, {10, broccoliRows}, {10, spinachRows}, {10, leekField},
     {10, plowedSoil}, {10, railwayTrack}, {40, greatBonsai}},
    // area 13
    {{30, firstAreaShop}, {30, secondAreaShop}, {20, longHangingBridge}, {15, mountainChurch}, {10, waysideStoneCouple},
     {10, waysideStoneElder}, {20, skiResort}, {15, wasabiField}, {15, redAppleTree}, {15, buckwheatField},
     {15, alpineFlowerMeadow}, {15, apricotTree}, {40, giantSnowMonkey}},
});

// Keyed by shop and not by position, so a shop without a row here simply has no item as its extra
// look.
constexpr std::array<ShopExtraLook, 2> SHOP_EXTRA_DATA = std::to_array<ShopExtraLook>({
    {ramenShop, noodleShopSign}, {fishMarket, fishMarketSign},
});
// clang-format on

constexpr auto followIds = [](const auto& rows, int first) {
    // first is the lambda's own copy and goes up by one per row, so row 0 must have the starting
    // id, row 1 the next, and so on. The first mismatch ends the check with false.
    return std::ranges::all_of(rows, [&](const auto& row) { return row.shop == first++; });
};
// With this order and the fixed row counts, the row of a shop is its id less firstNewShop or
// firstPearlShop, with no search. A row that is put in the wrong place fails to compile instead of
// giving one shop another's data.
static_assert(followIds(NEW_COMMON_SHOP_DATA, firstNewShop) && followIds(PEARL_SHOP_DATA, firstPearlShop),
              "these rows stand in the order of the shops' ids");
