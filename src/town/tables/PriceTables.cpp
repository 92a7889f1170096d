/*
 * Holds what building costs and what each town level unlocks. The basic money prices are plain
 * arrays private to this source, reached through priceList, which picks one by build type and
 * leaves the indexing by item number to the caller. Items added past those lists carry their money
 * price in a row of their own, and items paid in gold are found in a separate table by item.
 * Finding a price can therefore mean looking in more than one place. Everything is a compile-time
 * constant, so static initialisers elsewhere can read it whatever their order.
 */
#include "town/tables/PriceTables.h"

#include "town/ItemNames.h"

using namespace items;

// clang-format off
constexpr std::int64_t TILE_PRICE[] = {
    100, 150, 200, 250, 200, 250, 200, 150, 150, 150, 200, 500, 250, 300, 250,
};

// The position is the item's number, so a value inserted in the middle would shift the price of
// each later item. The 24 entries match the group 24 used in newMaterials.
constexpr std::int64_t NATURE_PRICE[] = {
    500, 1000, 2500, 5000, 10000, 15000, 500, 500, 500, 500, 500, 500, 500, 80000, 6000, 50000, 80000, 100000, 50000,
    100000, 150000, 400, 500, 400,
};

// Nine entries, the same number as the group 9 of the last rows in newMaterials.
constexpr std::int64_t OBJECT_PRICE[] = {
    500000, 35000, 25000, 20000, 100000, 50000, 6500000, 80000, 100000,
};

// The header lets property grow in this list itself, so new property prices go at the end here and
// not into newMaterials.
constexpr std::int64_t FROPERTY_PRICE[] = {
    100000, 5000, 7500, 2500, 200000, 500000, 20000, 10000, 50000, 10000, 30000, 4200000, 200000, 5000, 50000, 40000,
    70000, 500000, 100000, 70000, 70000, 2000000, 0, 0, 0,
};

// The price 100000000000 does not fit in 32 bits, which is why the price lists use std::int64_t;
// copying a price into an int would lose it.
constexpr std::int64_t PUBLIC_PRICE[] = {
    1000, 3000, 4500, 60000, 80000, 90000, 1000000, 100000000000, 0, 0, 0, 0, 0,
};

// Each row with price 0 has a row in goldPrices, for example wasabiField with 80 gold, so 0 must
// not be read as free. The reverse does not hold: blueHydrangeaBush has 50000 here and 20 gold
// there. Groups 15, 24 and 9 equal the lengths of TILE_PRICE, NATURE_PRICE and OBJECT_PRICE and so
// place a row after the listed items; a smaller group such as 6 places it among them. Add a row
// after the others of its type, or the name indexes of the later ones shift.
constexpr NewMaterial newMaterials[] = {
    {roadCorner, 6, 250}, {roadJunction, 6, 250}, {roadCrossing, 6, 250}, {roadEnd, 6, 250}, {crosswalk, 6, 250},
    {pearlSand, 15, 350}, {terraceGrass, 15, 600}, {glowingShore, 15, 1000}, {suburbLawn, 15, 200},
    {oldTownRoad, 15, 200}, {railwayTrack, 15, 600}, {mustardGreensField, 15, 0}, {blackStone, 15, 0},
    {riverMouth, 13, 500}, {riverCurve, 13, 500}, {blueHydrangeaBush, 24, 50000}, {purpleIrisClump, 24, 50000},
    {pineBonsai, 24, 1000}, {mapleBonsai, 24, 1000}, {juniperBonsai, 24, 1000}, {leekField, 24, 3000},
    {plowedSoil, 24, 3000}, {spinachRows, 24, 4000}, {sweetPotatoRows, 24, 1500}, {broccoliRows, 24, 1500},
    {wasabiField, 24, 0}, {redAppleTree, 24, 0}, {buckwheatField, 24, 0}, {alpineFlowerMeadow, 24, 0},
    {apricotTree, 24, 0}, {riverWaterfall, 24, 0}, {fishingRock, 24, 0}, {monkeyHotSpring, 24, 0},
    {smilingStoneGuardian, 9, 50000}, {rabbitGoddessStatue, 9, 50000}, {waysideStoneCouple, 9, 0},
    {waysideStoneElder, 9, 0},
};

// Rows are keyed by item and mix several build types, so their position carries no number as it
// does in the price lists.
constexpr GoldPrice goldPrices[] = {
    {policeBox, 80}, {recyclingCenter, 100}, {townClinic, 120}, {glassGreenhouse, 300}, {touristOffice, 350},
    {elementarySchool, 400}, {grandConcertHall, 500}, {cityHall, 1500}, {publicLibrary, 1800}, {mustardGreensField, 20},
    {blackStone, 20}, {weepingCherryTree, 60}, {plumBlossomTree, 20}, {blueHydrangeaBush, 20}, {wasabiField, 80},
    {redAppleTree, 50}, {buckwheatField, 50}, {alpineFlowerMeadow, 50}, {apricotTree, 50}, {riverWaterfall, 260},
    {fishingRock, 60}, {monkeyHotSpring, 260}, {brickTownArch, 30}, {largePlazaFountain, 50}, {hotSteamVent, 60},
    {fiveStoryPagoda, 120}, {dutchWindmill, 90}, {stripedLighthouse, 180}, {longHangingBridge, 300},
    {mountainChurch, 200}, {skiResort, 350}, {giantDuck, 40}, {steamLocomotive, 100}, {waysideStoneCouple, 30},
    {waysideStoneElder, 30},
};

// The row number stands for the level, so rows must not be reordered. Two rows, those that start
// with grandConcertHall and mustardGreensField, already hold nine items, the capacity of
// RankMaterials; a tenth would stop the compilation until the capacity is raised.
constexpr std::array<RankMaterials, 24> RANK_MATERIAL = std::to_array<RankMaterials>({
    {yellowGinkgoTree},
    {fishingBoat},
    {pastureSoil, tulipCarpet},
    {festivalDrum},
    {flowerMeadow, plumBlossomTree},
    {dutchWindmill},
    {pastelNeonFloor, giantCedarTree},
    {stripedLighthouse},
    {brownEarth, weepingCherryTree},
    {pinkMossCarpet, teaHedge},
    {volcanicSoil, whiteBirchTree},
    {hotSteamVent},
    {beachSand, festivalLanternWall},
    {steamLocomotive},
    {rakedGravel, redMapleTree},
    {fiveStoryPagoda},
    {stoneHeadStatue},
    {coralSand},
    {terraceGrass, glowingShore, nohTheaterStage, smilingStoneGuardian, ferryPier},
    {purpleIrisClump, rabbitGoddessStatue, rabbitBanners},
    {grandConcertHall, railwayTrack, timeBellTower, oldClayStorehouse, candyAlleyStall, suburbLawn, oldTownRoad,
     pineBonsai, mapleBonsai},
    {spinachRows, sweetPotatoRows, broccoliRows, leekField, juniperBonsai, plowedSoil},
    {mustardGreensField, blackStone, wasabiField, redAppleTree, apricotTree, mountainChurch, waysideStoneCouple,
     waysideStoneElder, cityHall},
    {buckwheatField, alpineFlowerMeadow, riverWaterfall, fishingRock, monkeyHotSpring, longHangingBridge, skiResort},
});
// clang-format on

constexpr std::span<const NewMaterial> NEW_MATETIAL_DATA = newMaterials;
// The span takes its length from the array, so a row can be added to goldPrices without a change
// to the header. It only views the array, which lives as long as the program.
constexpr std::span<const GoldPrice> GOLD_BUILD = goldPrices;

// Returns a view of a static array, so the result stays valid and nothing is copied. The lists
// differ in length, from 9 for objects to 25 for property, so a caller must compare the item
// number with size() before indexing; items past the end have their price in NEW_MATETIAL_DATA.
std::span<const std::int64_t> priceList(int type) {
    switch (type) {
    case BuildType::facility: return PUBLIC_PRICE;
    case BuildType::ground: return TILE_PRICE;
    case BuildType::nature: return NATURE_PRICE;
    case BuildType::property: return FROPERTY_PRICE;
    case BuildType::object: return OBJECT_PRICE;
    // Shops and unknown types both end here. The empty span has size 0, and indexing it is
    // undefined behaviour.
    default: return {};
    }
}
