/*
 * Answers what an item is and how it may be placed, from the lists here and the catalogue and
 * placement tables. The lists sort items by behaviour, and the questions about stacking combine
 * them with the layer from getBuildLayerNum. Nothing here keeps state, so an answer depends only
 * on the item, and for some questions on the area or tab.
 */
#include "town/ItemTraits.h"

#include <span>

#include "town/ItemNames.h"
#include "town/ShopManager.h"
#include "town/tables/CatalogueTables.h"
#include "town/tables/PlacementTables.h"

using namespace items;

namespace {

// clang-format off
const ItemList riverPieces = {straightRiver.to(riverPool), riverMouth.to(riverCurve)};
// A run takes in every number between its ends, here and in the other lists, so an item numbered
// into the middle of one joins it unasked.
const ItemList decks = {
    steppingStumps.to(steppingStones), pearlSteppingStones, woodenBridgeSide.to(woodenFootbridge), redFootbridge,
    redBridgeSide, floatingWoodenDeck, seaWallSlope, wideConcreteQuay.to(narrowConcreteQuay)};
// These are bridges to isBridgeItem, but liesOver does not ask this list, so they are kept apart
// from the decks.
const ItemList highDecks = {seaWall, seaWallStairs};
const ItemList pondsAndTheLike = {
    wasabiField, monkeyHotSpring, catPond, stoneGardenPond, paddyFieldCorner.to(paddyFieldEnd), largePlazaFountain,
    woodenFootbath, frogFountain, catFountain, rockWaterfall.to(groundWaterJets), dragonWaterSpout,
    tieredGardenFountain.to(longGardenPool), channelWaterWheel.to(stoneWaterChannel), toucanFountain,
    fishingPond.to(wadingPool), spookyPuddle, christmasFountain, pearlWaterBasin, coralShellFountain, coralReefIslet,
    floatingMapleLeaves, logPlankBridge};
// Fields, sheets, heaps and what else lies on the ground. Not what glows: petals on it would look like soot by night.
const ItemList bedsAndTheLike = {
    roundFlowerBed, catFlowerBed, roseGardenSquare, brickBorderSquare, playgroundSandbox, railwayTrack,
    leekField.to(broccoliRows), buckwheatField, tomatoPlants.to(watermelonPatch), ghostGrassMound,
    redMushroomRing.to(goldenMushroomClump), beachMorningGlory.to(spiralSeashells), beachPeaVines, acornPile,
    chestnutPile, treasureCoinPile, redPicnicSheet.to(bluePicnicSheet)};
const ItemList doors = {
    autumnTreeArch, brickTownArch, redToriiGate, timeBellTower.to(longHangingBridge), catHeadGate,
    roseTownArch.to(ironTownArch), batWingArch, iceArch, chinatownGate.to(redLanternGate), brickArchBridge,
    roseGardenArch, oldStoneTorii, firstAnniversaryArch, midnightClockTower, christmasWreathArch.to(starStreetLight),
    illuminationTunnel, greatStoneTorii.to(greatRedTorii), partyBalloonArch, pumpkinArch,
    logLightArch.to(paperStarGate), wisteriaArch, thirdAnniversaryArch, coralArch};
// Exceptions for isGroundBuild: items of the ground type that do not count as ground. flatNature
// is the reverse, nature that does.
const ItemList raisedGround = {
    railwayTrack, redRug.to(tatamiMat), steppingStumps.to(steppingStones), roundGardenPlaza,
    roundCircusRing.to(starShowRing), charmCircle, pearlSteppingStones};
const ItemList flatNature = {
    greenLawn.to(pinkMossCarpet), plowedSoil, pebbleMoss.to(luckyCloverLawn), cherryPetalCarpet, autumnLeafCarpet,
    mossGardenCarpet.to(fernCarpet), shrineMossCarpet};
// clang-format on

std::span<const CategoryRow> catalogueTab(int type) {
    // Shops and facilities have no tab here and get an empty one, so a search in it finds nothing
    // instead of failing.
    switch (type) {
    case BuildType::ground: return GROUND_CATEGORY;
    case BuildType::nature: return NATURE_CATEGORY;
    case BuildType::property: return PROPERTY_CATEGORY;
    case BuildType::object: return OBJECT_CATEGORY;
    default: return {};
    }
}

}  // namespace

// Each type has its own proof: shops a place in the order of that area, facilities a number from 0
// to 12, and the rest a catalogue row or an entry in CHANGE_TYPE.
bool isKnownItem(Item item, int area) {
    if (item.type == BuildType::shop) return ShopManager::getArrayShopOrder(item.number, area) >= 0;
    if (item.type == BuildType::facility) return item.number >= 0 && item.number < facilityCount;
    return categoryOf(item) >= 0 || rowOf(item, CHANGE_TYPE);
}

// The first fitting row wins, and area 0 fits everywhere, so a row for one area must stand before
// the general row of the same item. Items without a row take one square.
Footprint footprintOf(Item item, int area) {
    for (const LargeItem& row : LARGE_ITEMS) {
        if (row.item == item && (row.area == 0 || row.area == area)) return row.footprint;
    }
    return {1, 1};
}

bool isRiverPiece(Item item) { return isAmong(item, riverPieces); }
bool isSeaPiece(Item item) { return openSea.to(deepSea).contains(item); }
bool isBridgeItem(Item item) { return isAmong(item, decks) || isAmong(item, highDecks); }
bool isDoorItem(Item item) { return isAmong(item, doors); }
bool isOverBuildItem(Item item) { return isIn(item, OVER_BUILD); }

// The lists work in opposite ways: ground counts unless it is listed, anything else only if it is
// listed.
bool isGroundBuild(int type, int num) {
    return type == BuildType::ground ? !isAmong({type, num}, raisedGround) : isAmong({type, num}, flatNature);
}

// One reason is enough, so a raised ground item still lies low if its layer is below the normal
// one.
bool liesLow(Item item) {
    return isGroundBuild(item.type, item.number) || item == floatingCherryPetals ||
           getBuildLayerNum(item.type, item.number) < normalLayer;
}

// Petals cover a pond, a deck or a flower bed, and lie below all that stands or floats there.
bool liesOver(Item later, Item there) {
    // Only matters for a low item: whatever does not lie low goes over anything. A lawn on a deck
    // gives false, petals on the same deck give true.
    const bool bearsPetals = isAmong(there, decks) || isAmong(there, pondsAndTheLike) || isAmong(there, bedsAndTheLike);
    return !liesLow(later) || (later == floatingCherryPetals && bearsPetals);
}

// Narrower than the test in liesOver: ponds and decks bear petals but are not included here.
bool takesUpPetals(Item item) { return isAmong(item, bedsAndTheLike); }

bool isOnlyRiverMaterial(int type, int num) { return isIn(Item{type, num}, RIVER_ONLY_MATERIAL); }
bool isOnlySeaMaterial(int type, int num) { return isIn(Item{type, num}, SEA_ONLY_MATERIAL); }
// Takes in the sea-only items by itself, so SEA_MATERIAL need not repeat them.
bool canBuildInSea(int type, int num) { return isOnlySeaMaterial(type, num) || isIn(Item{type, num}, SEA_MATERIAL); }

int getBuildLayerNum(int type, int num) {
    constexpr int waterLayer = 2;
    const Item item{type, num};
    // Asked before the table, so a row in LAYER_ORDER for a water piece would have no effect. The
    // run starts at seashoreEdge, unlike the one in isSeaPiece.
    if (isRiverPiece(item) || seashoreEdge.to(deepSea).contains(item)) return waterLayer;
    const ItemLayer* row = rowOf(item, LAYER_ORDER);
    return row ? row->layer : normalLayer;
}

int categoryOf(Item item) { return categoryOn(item.type, item); }

// The tab may differ from the item's own type. The answer is -1 when that tab has no row for it,
// which isKnownItem relies on.
int categoryOn(int tab, Item item) {
    const CategoryRow* row = rowOf(item, catalogueTab(tab));
    return row ? row->category : -1;
}

// An unknown tab is empty, so it has no category at all.
bool hasCategory(int tab, int category) {
    return std::ranges::count(catalogueTab(tab), category, &CategoryRow::category) > 0;
}
