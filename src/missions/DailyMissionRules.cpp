// The daily and season missions that putting an item down completes.
#include "missions/PlacementMissions.h"
#include "missions/PlacementRule.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"

using namespace items;

namespace rules {
namespace {

// Ground items alone, from the first locked number up to the last one before the special items.
// The end of a range belongs to it, hence the 1 taken off: without it the first special ground
// would complete daily mission 0 too.
constexpr ItemRange materialShopGround{BuildType::ground, firstLockedNumber, firstSpecialNumber - 1};
// Chosen by number and not by type, so a shop, a ground or an object with a number from
// firstCombinedNumber up fits daily mission 11 alike.
constexpr Items combinedMaterials{Items::By::number, Items::anyType, {{firstCombinedNumber, lastNumber}}};

// clang-format off
constexpr Rule dailyRules[] = {
    {completeDaily(0),  anyArea, materialShopGround},
    {completeDaily(1),  anyArea, brickTownArch},
    {completeDaily(4),  anyArea, otterRiverDen},
    {completeDaily(6),  anyArea, anyPart, {{2, {logBench, mushroomBench}}}},
    {completeDaily(7),  anyArea, anyPart, {{1, roadClosedSign}, {1, detourSign}}},
    {completeDaily(8),  anyArea, pancakeHouse.andLater()},
    {completeDaily(9),  anyArea, anyPart, {{1, roadConstructionSite}, {1, roadWorkSign}}},
    {completeDaily(10), anyArea, acornPile},
    {completeDaily(11), anyArea, combinedMaterials},
    {completeDaily(12), anyArea, woodenFootbath},
    {completeDaily(13), anyArea, catPawTile},
    {completeDaily(14), anyArea, anyPart, {{3, ofSet(ItemSet::playground)}}},
    {completeDaily(15), anyArea, anyPart, {{1, redAdBalloon}, {1, blueAdBalloon}}},
    {completeDaily(16), anyArea, pearlMuseum},
    {completeDaily(17), anyArea, elementarySchool},
    {completeDaily(18), anyArea, ofCategory(1, BuildType::property), {{3, ofCategory(1)}}},
    {completeDaily(19), anyArea, anyPart, {{1, gelatoCafe}, {1, iceCreamStatue}}},
    {completeDaily(20), anyArea, ofCategory(0, BuildType::object)},
    {completeDaily(21), anyArea, anyPart, {{1, hairSalon}, {1, barberPole}}},
    {completeDaily(22), anyArea, ofCategory(2, BuildType::property), {{3, ofCategory(2)}}},
    {completeDaily(23), anyArea, {roseTownArch, ironTownArch}},
    {completeDaily(24), anyArea, ofCategory(5, BuildType::property), {{3, ofCategory(5)}}},
    {completeDaily(25), anyArea, woodenTelephonePole.to(streetNamePole)},
    {completeDaily(26), anyArea, {paradiseFlower, bottlePalmTree}},
    {completeDaily(27), anyArea, anyPart, {{6, greenLawn}, {3, {coneTopiary, ballTopiary, doubleBallTopiary}},
                                           {1, dutchWindmill}}},
    {completeDaily(28), anyArea, anyPart, {{1, lavenderClump}, {1, woodenBeehives}}},
    {completeDaily(29), anyArea, lanternHouseboat},
    {completeDaily(30), anyArea, goldenPavilion},
    {completeDaily(31), anyArea, {waterLilyLeaves, waterHyacinth}},
    {completeDaily(32), 1,       hibiscusBush},
    {completeDaily(33), anyArea, concreteBlockWall},
    {completeDaily(34), 1,       anyPart, {{1, firstAreaShop}, {1, secondAreaShop}}},
    {completeDaily(35), anyArea, foxtailGrass},
    {completeDaily(36), anyArea, greatStoneTorii, {{1, leftGuardianLion}, {1, rightGuardianLion}}},
    {completeDaily(36), anyArea, greatStoneTorii, {{1, leftFoxStatue}, {1, rightFoxStatue}}},
    {completeDaily(36), anyArea, leftGuardianLion.to(rightFoxStatue),
     {{1, greatStoneTorii}, {1, leftGuardianLion}, {1, rightGuardianLion}}},
    {completeDaily(36), anyArea, leftGuardianLion.to(rightFoxStatue),
     {{1, greatStoneTorii}, {1, leftFoxStatue}, {1, rightFoxStatue}}},
    {completeDaily(37), anyArea, anyPart, {{6, shrineGravel}, {6, shrineStonePath}, {3, sacredCedarTree}}},
    {completeDaily(38), anyArea, anyPart, {{1, handWashingBasin}, {1, newYearShrine}, {1, fortunePaperBooth}}},
    {completeDaily(40), 11,      ferryPier},
    {completeDaily(41), 11,      anyPart, {{3, {openSea, seaCorner, deepSea}}}},
    {completeDaily(42), anyArea, anyPart, {{3, dragonFloor}, {3, pandaFloor}, {1, chinatownGate}}},
    {completeDaily(43), anyArea, anyPart, {{1, silkTailor}, {3, redLanternGate}, {1, palmReaderBooth}}},
};

// One row for each season mission, 0 to 16, with the same numbers as the calendar and the reward
// table, so renumbering one means renumbering all three. No row names a date: dailyComplete turns
// down a mission that has not been opened. Each group must be filled. Mission 0 needs three tiles,
// one box and one bench, five pieces in all, while mission 16 has a single group of six that its
// three sets fill together, say four pieces of one and two of another. Inner braces offer a
// choice: either colour of cosmos does for mission 13.
constexpr Rule seasonRules[] = {
    {completeSeason(0),  anyArea, anyPart, {{3, darkChocolateTile}, {1, giantChocolateBox}, {1, chocolateBench}}},
    {completeSeason(1),  anyArea, anyPart, {{3, strawberryChocolateTile}, {1, strawberryBench},
                                            {1, sweetheartLoveSeat}}},
    {completeSeason(2),  anyArea, anyPart, {{1, calicoCatBed}, {1, whiteFurBed}, {1, strawCatHouse}}},
    {completeSeason(3),  anyArea, anyPart, {{1, catFoodStand}, {1, catWaterStand}}},
    {completeSeason(4),  anyArea, anyPart, {{1, goldFoldingScreen}, {1, catDollStand}}},
    {completeSeason(5),  anyArea, anyPart, {{1, peachPaperLantern}, {1, pottedPeachBlossom}, {1, pottedMandarinTree}}},
    {completeSeason(6),  anyArea, anyPart, {{3, mintCandyTile}, {3, marshmallowTile}, {1, mintCandyBench}}},
    {completeSeason(7),  anyArea, anyPart, {{1, whiteStrawberryCake}, {1, macaronTower}}},
    {completeSeason(8),  anyArea, anyPart, {{1, pampasGrass}, {1, moonDumplingStand}}},
    {completeSeason(9),  anyArea, anyPart, {{1, chestnutTree}, {1, walnutTree}}},
    {completeSeason(10), anyArea, anyPart, {{3, autumnLeafCarpet}, {1, redSpiderLilies}, {1, blueBellflowers},
                                            {1, autumnReeds}}},
    {completeSeason(11), anyArea, anyPart, {{1, grapeVineArbor}, {1, pearTree}, {1, persimmonTree}}},
    {completeSeason(12), anyArea, anyPart, {{1, sweetOsmanthusTree}, {1, brownZelkovaTree}, {1, autumnTreeArch}}},
    {completeSeason(13), anyArea, anyPart, {{1, {yellowChrysanthemums, whiteChrysanthemums}},
                                            {1, {pinkCosmos, whiteCosmos}}, {1, moonViewingPorch}}},
    {completeSeason(14), anyArea, anyPart, {{1, {redMapleTree, scarletMapleTree}},
                                            {1, {yellowGinkgoTree, goldenGinkgoTree}}, {1, floatingMapleLeaves}}},
    {completeSeason(15), anyArea, anyPart, {{3, ofSet(ItemSet::halloween, ItemSet::halloweenCircus,
                                                      ItemSet::ghostNight)}}},
    {completeSeason(16), anyArea, anyPart, {{6, ofSet(ItemSet::christmas, ItemSet::christmasMarket,
                                                      ItemSet::christmasTown)}}},
};
// clang-format on

}  // namespace
}  // namespace rules

// Goes through both tables after an item was put down, which must be on record by then, as no item
// is passed. A row can fit again with each later item, for its pieces are still standing; that
// does no harm, since dailyComplete takes a mission just once and sends its news just once.
void checkDailyFinish() {
    GameManager& game = GameManager::get();
    // Two numbers belong to each day, the even one first: 36 and 37 are the pair of the nineteenth
    // day. Numbers 2, 3, 5 and 39 have no row, so putting an item down does not complete them
    // here. Mission 36 has four rows because its gate may go with lions or with foxes, and either
    // the gate or a statue may come last; any one row is enough. Rows with an area number fit
    // there alone: the hibiscusBush of 32 counts in area 1, the ferryPier of 40 in area 11.
    rules::applyRules(game, rules::dailyRules);
    rules::applyRules(game, rules::seasonRules);
}
