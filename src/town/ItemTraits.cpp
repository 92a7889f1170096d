#include "town/ItemTraits.h"

#include <span>

#include "town/ItemNames.h"
#include "town/ShopManager.h"
#include "town/tables/CatalogueTables.h"
#include "town/tables/PlacementTables.h"

using namespace items;

namespace {

struct SizeRow {
    int size;
    ItemList items;
};

struct AreaShopSize {
    int area;
    Item shop;
    int size;
};

// clang-format off
const SizeRow sizes[] = {
    {25, {grandConcertHall}},
    {20, {skiResort}},
    {12, {longHangingBridge}},
    {9, {elementarySchool, goldenPavilion}},
    {6, {publicLibrary, stoneGardenPond, newYearShrine, iceSkatingRink, retroDepartmentStore, steamLocomotive}},
    {4, {bowlingAlley, recyclingCenter, tofuCatHouse, cityHall, roundGardenPlaza, roundCircusRing.to(starShowRing),
         riverWaterfall, monkeyHotSpring, catPond, roseGardenSquare, largePlazaFountain, parkSnackShop,
         thatchedTeaHouse, elephantSlide, festivalDanceTower, wideConcreteQuay, fishingPond,
         circusTheater.to(halloweenCarousel), christmasFountain, snowSlideHill, climbingCastle}},
    {3, {movieTheater, ferryPier, seasideAquarium, brickArchBridge, liveMusicStage, firstAnniversaryArch,
         greatStoneTorii.to(greatRedTorii), obstacleCourse, greatBonsai, lanternHouseboat, goldenDragon, giantKite,
         longMonkeyBars}},
    {2, {sportsStore, dentalClinic, toyStore, liveMusicHall, forestInn, pandaCafe, catHotel.to(reptileHouse),
         barbecueGarden.to(gardenTeaHouse), oldTavernRow, ghostStoryTavern, townClinic.to(touristOffice),
         coralReefIslet, festivalLanternWall, dutchWindmill.to(nohTheaterStage), woodenFootbath, iceArch,
         illuminationTunnel, longWhiteWall, bambooNoodleFlume, ferrisWheel, thatchedFarmhouse, grandLitHouse,
         tiledRoofWall, hauntedHouse, redBrickHouse.to(snowmanBrickHouse), christmasToyShop, fishingBoat,
         greatTeaCup.to(hotSpringGeyser), playgroundSwings}},
    // These stay on one tile, however wide their pictures are.
    {1, {pancakeHouse, recordShop, charcoalGrillBar.to(pizzaParlor), danceStudio.to(hamburgerStand),
         fitnessGym.to(weddingHall), saladDiner, mendingShop.to(massageSalon), stationeryShop.to(electronicsStore),
         riceShop.to(tofuShop), hollyCarpet.to(starryCarpet), weepingCherryTree, oldPlumTree, cherryBlossomTree,
         pampasGrass, sweetOsmanthusTree.to(autumnTreeArch), hauntedTree, beetleSapTree,
         winterCherryTree.to(whiteLightTree), coconutPalmTree, giantFirTree, wisteriaTree.to(dogwoodTree),
         pearlPalmTree, candyAlleyStall, woodenTelephonePole.to(streetNamePole), sweetheartLoveSeat, ribbonGiftBench,
         redAndWhiteCurtain, deckLanternPost, litChristmasManor, templeBellTower, shortWhiteWall, seaWallStairs,
         tropicalDrinkStand.to(overwaterCottage), beachNeonSign, bigTreeHouse, partyBalloonArch,
         halloweenGoodsShop.to(halloweenCandyShop), oldFilmPoster.to(oldDrinkPoster), retroLampPole.to(retroMilkShop),
         ricePoundingSet, newYearBonfire, calicoCatBalloon, christmasGarlandSet, summerBalloonGarland, circusNeonSign,
         festivalOxCart.to(graveWaterTub), firTreeBirdhouse, carolChoirStage}},
};

constexpr AreaShopSize areaShopSizes[] = {
    {3, secondAreaShop, 2}, {7, firstAreaShop, 2}, {8, firstAreaShop, 2}, {11, firstAreaShop, 2}, {11, secondAreaShop, 4}, {12, secondAreaShop, 2}, {13, firstAreaShop, 2}, {13, secondAreaShop, 1},
};

const ItemList riverPieces = {straightRiver.to(riverPool), riverMouth.to(riverCurve)};
const ItemList bridges = {
    steppingStumps.to(steppingStones), pearlSteppingStones, woodenBridgeSide.to(woodenFootbridge), redFootbridge,
    redBridgeSide, floatingWoodenDeck, seaWall.to(narrowConcreteQuay)};
const ItemList doors = {
    autumnTreeArch, brickTownArch, redToriiGate, timeBellTower.to(longHangingBridge), catHeadGate,
    roseTownArch.to(ironTownArch), batWingArch, iceArch, chinatownGate.to(redLanternGate), brickArchBridge,
    roseGardenArch, oldStoneTorii, firstAnniversaryArch, midnightClockTower, christmasWreathArch.to(starStreetLight),
    illuminationTunnel, greatStoneTorii.to(greatRedTorii), partyBalloonArch, pumpkinArch,
    logLightArch.to(paperStarGate), wisteriaArch, thirdAnniversaryArch, coralArch};
const ItemList raisedGround = {
    railwayTrack, redRug.to(tatamiMat), steppingStumps.to(steppingStones), roundGardenPlaza,
    roundCircusRing.to(starShowRing), charmCircle, pearlSteppingStones};
const ItemList flatNature = {
    greenLawn.to(pinkMossCarpet), plowedSoil, pebbleMoss.to(luckyCloverLawn), cherryPetalCarpet, autumnLeafCarpet,
    mossGardenCarpet.to(fernCarpet), shrineMossCarpet};
// clang-format on

std::span<const CategoryRow> catalogueTab(int type) {
    switch (type) {
    case BuildType::ground: return GROUND_CATEGORY;
    case BuildType::nature: return NATURE_CATEGORY;
    case BuildType::property: return PROPERTY_CATEGORY;
    case BuildType::object: return OBJECT_CATEGORY;
    default: return {};
    }
}

}  // namespace

bool isKnownItem(Item item, int area) {
    if (item.type == BuildType::shop) return ShopManager::getArrayShopOrder(item.number, area) >= 0;
    if (item.type == BuildType::facility) return item.number >= 0 && item.number < facilityCount;
    return categoryOf(item) >= 0 || rowOf(item, CHANGE_TYPE);
}

int fixedSize(Item item, int area) {
    for (const AreaShopSize& row : areaShopSizes) {
        if (row.area == area && item == row.shop) return row.size;
    }
    for (const SizeRow& row : sizes) {
        if (isAmong(item, row.items)) return row.size;
    }
    return 0;
}

Footprint footprintOf(Item item, int size) {
    switch (size) {
    case 2: return item == redBrickHouse ? Footprint{2, 1} : Footprint{1, 2};
    case 3: return {1, 3};
    case 4: return item == goldenDragon ? Footprint{1, 3} : Footprint{2, 2};
    case 6:
        if (item == steamLocomotive) return {1, 6};
        return item == stoneGardenPond ? Footprint{3, 2} : Footprint{2, 3};
    case 9: return {3, 3};
    case 12: return {2, 6};
    case 20: return {4, 5};
    case 25: return {5, 5};
    default: return {1, 1};
    }
}

bool isRiverPiece(Item item) { return isAmong(item, riverPieces); }
bool isSeaPiece(Item item) { return openSea.to(deepSea).contains(item); }
bool isBridgeItem(Item item) { return isAmong(item, bridges); }
bool isDoorItem(Item item) { return isAmong(item, doors); }
bool isOverBuildItem(Item item) { return isIn(item, OVER_BUILD); }

bool isGroundBuild(int type, int num) {
    return type == BuildType::ground ? !isAmong({type, num}, raisedGround) : isAmong({type, num}, flatNature);
}

bool isOnlyRiverMaterial(int type, int num) { return isIn(Item{type, num}, RIVER_ONLY_MATERIAL); }
bool isOnlySeaMaterial(int type, int num) { return isIn(Item{type, num}, SEA_ONLY_MATERIAL); }
bool canBuildInSea(int type, int num) { return isOnlySeaMaterial(type, num) || isIn(Item{type, num}, SEA_MATERIAL); }

int getBuildLayerNum(int type, int num) {
    constexpr int waterLayer = 2;
    const Item item{type, num};
    if (isRiverPiece(item) || seashoreEdge.to(deepSea).contains(item)) return waterLayer;
    const ItemLayer* row = rowOf(item, LAYER_ORDER);
    return row ? row->layer : normalLayer;
}

int categoryOf(Item item) { return categoryOn(item.type, item); }

int categoryOn(int tab, Item item) {
    const CategoryRow* row = rowOf(item, catalogueTab(tab));
    return row ? row->category : -1;
}

bool hasCategory(int tab, int category) {
    return std::ranges::count(catalogueTab(tab), category, &CategoryRow::category) > 0;
}
