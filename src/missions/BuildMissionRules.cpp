// The regular and hidden missions that a newly built item advances.
#include "missions/Encounters.h"
#include "missions/MissionIds.h"
#include "missions/PlacementConditions.h"
#include "missions/PlacementMissions.h"
#include "missions/PlacementRule.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"

using namespace figures;
using namespace items;

namespace rules {
namespace {

// One single bush and a run of bushes, both ends named. Two opening rows share this list and
// differ by area: a hydrangea in area 2 opens the taps of leapingRainFrog, one in area 6 those of
// slowSnail, and in other areas it opens neither. A bush added here therefore changes both rows.
constexpr Items hydrangeas{blueHydrangeaBush, pinkHydrangeaBush.to(rainbowHydrangeaBush)};

// The mission to tap them.
consteval Effect openTaps(Figure who) { return openHidden(hiddenTapMissionOf(who)); }

// clang-format off
constexpr Rule regularRules[] = {
    {advanceMission(2),   anyArea, anyShop},
    {advanceMission(10),  anyArea, anyGround},
    {advanceMission(11),  anyArea, anyObject},
    {advanceMission(12),  anyArea, {roundLeafTree.to(broadOakTree), redMapleTree.to(oldPineTree), weepingCherryTree,
                                    whiteBirchTree}},
    {advanceMission(13),  anyArea, {pinkFlowerPatch, yellowFlowerPatch, roundFlowerBed}},
    {advanceMission(14),  anyArea, greenLawn},
    {advanceMission(15),  anyArea, largePlazaFountain},
    {advanceMission(16),  anyArea, largePlazaFountain},
    {advanceMission(16),  anyArea, riverPieces},
    {advanceMission(17),  anyArea, {gardenLantern, redToriiGate}},
    {advanceMission(20),  anyArea, ramenShop},
    {advanceMission(21),  anyArea, bakery},
    {advanceMission(22),  anyArea, chineseRestaurant},
    {advanceMission(23),  anyArea, cornerDiner},
    {advanceMission(24),  anyArea, butcherShop},
    {advanceMission(25),  anyArea, vegetableShop},
    {advanceMission(26),  anyArea, fishMarket},
    {advanceMission(27),  anyArea, liquorStore},
    {advanceMission(28),  anyArea, iceCreamShop},
    {advanceMission(29),  anyArea, pennyCandyStore},
    {advanceMission(30),  anyArea, potteryShop},
    {advanceMission(31),  anyArea, cornerPharmacy},
    {advanceMission(32),  anyArea, dryCleaner},
    {advanceMission(33),  anyArea, sportsStore},
    {advanceMission(34),  anyArea, bookstore},
    {advanceMission(51),  anyArea, policeBox},
    {advanceMission(52),  anyArea, townClinic},
    {advanceMission(53),  anyArea, elementarySchool},
    {advanceMission(78),  anyArea, anyShop},
    {advanceMission(79),  anyArea, anyShop},
    {advanceMission(80),  anyArea, anyShop},
    {advanceMission(103), anyArea, swanPedalBoat},
    {advanceMission(104), anyArea, anyPart, {{1, climbingRoses}, {1, roseGardenArch}}},
    {advanceMission(105), anyArea, anyPart, {{1, {logFlowerBorder, stoneFlowerBorder,
                                                  brickBorderCorner.to(brickBorderSquare)}},
                                             {1, {whiteDaisies, redPoppies}}, {1, bluePansies}}},
    {advanceMission(106), anyArea, steppingStones},
    {advanceMission(107), anyArea, ofSet(ItemSet::playground)},
    {advanceMission(108), anyArea, {pandaFloor, bambooPandaFloor}},
    {advanceMission(108), anyArea, {pandaSpringRider, pandaStatue}},
    {advanceMission(109), anyArea, {catCafe, catGoodsShop, catHotel}},
    {advanceMission(110), anyArea, {youngRiceSeedlings, greenRicePlants, goldenRicePlants}, {}, standsInPaddy},
    {advanceMission(111), anyArea, anyPart, {{1, villageShrine}, {1, oldStoneTorii}}},
    {advanceMission(112), anyArea, mirrorBallStand},
    {advanceMission(113), anyArea, anyPart, {{1, festivalDanceTower},
                                             {1, {coldDrinkStall.to(grilledSquidStall),
                                                  chocoBananaStall.to(friedNoodleStall)}}}},
    {advanceMission(114), anyArea, djBooth},
    {advanceMission(115), anyArea, liveMusicStage},
    {advanceMission(116), anyArea, anyPart, {{1, cherryBlossomTree}, {1, {redPicnicSheet, bluePicnicSheet}}}},
    {advanceMission(120), anyArea, {whitePearlCandle, goldenPearlCandle}},
    {advanceMission(121), anyArea, anyPart, {{3, {coralBorder, starfishBorder,
                                                  coralBorderFront.to(starfishBorderEnd)}}}},
    {advanceMission(122), anyArea, anyPart, {{1, pearlEarth.to(pearlMosaic)}, {1, coralShellFountain}}},
    {advanceMission(123), anyArea, anyPart, {{3, calicoCatBed.to(brownFurBed)}}},
    {advanceMission(124), anyArea, anyPart, {{1, tallCatTower}, {1, stackedPipes}}},
};

// No row names a season: outside its event a hidden mission neither opens nor counts.
constexpr Rule hiddenRules[] = {
    {openTaps(leapingRainFrog),                  2,       hydrangeas},
    {openTaps(slowSnail),                        6,       hydrangeas},
    {openTaps(teaHouseLady),                     6,       thatchedTeaHouse},
    {openHidden(HiddenMissionId::halloweenItem), anyArea, ofSet(ItemSet::halloween)},
    {openTaps(hauntedTreeBat),                   anyArea, hauntedTree},
    {openHidden(HiddenMissionId::christmasItem), anyArea, ofSet(ItemSet::christmas)},
    {openTaps(snowHutPenguin),                   anyArea, littleSnowHut},
    {openTaps(riceCakeGuest),                    anyArea, newYearRiceCake},
    {openTaps(whiteMoonRabbit),                  anyArea, rabbitGoddessStatue},
    {openTaps(silverVineBlackCat),               anyArea, silverVineTree},
    {openTaps(sleepyWhiteCat),                   anyArea, silverVineTree},
    {openTaps(tuxedoFishingCat),                 anyArea, catPond},
    {openTaps(creamPawKitten),                   anyArea, catPawTile},
    {openTaps(towerClimbingCat),                 anyArea, tallCatTower},
    {openTaps(clayPipeGrayCat),                  anyArea, stackedPipes},
    {openTaps(bandagedOrangeCat),                anyArea, catClinic},
    {openTaps(spottedRibbonCat),                 anyArea, catGoodsShop},
    {openTaps(cafeWaiterCat),                    1,       catCafe},
    {openTaps(riverOtter),                       anyArea, otterRiverDen},
    {openTaps(leekFieldFarmer),                  anyArea, leekField},
    {openTaps(concertHallSoprano),               anyArea, grandConcertHall},
    {openHidden(HiddenMissionId::fireflies),     anyArea, anyPart, {{6, watersideGrass}}},
    {openTaps(summerCicada),                     anyArea, beetleSapTree},
    {openTaps(stagBeetle),                       anyArea, beetleSapTree},
    {openTaps(rhinocerosBeetle),                 anyArea, beetleSapTree},
    {openHidden(HiddenMissionId::clockVampire),  anyArea, midnightClockTower},
    {openTaps(policeBoxSergeant),                anyArea, policeBox},

    {advanceHidden(HiddenMissionId::halloweenItem),  anyArea, ofSet(ItemSet::halloween)},
    {advanceHidden(HiddenMissionId::christmasItem),  anyArea, ofSet(ItemSet::christmas)},
    {advanceHidden(HiddenMissionId::christmasPiece), anyArea, whiteLightTree},
    {advanceHidden(HiddenMissionId::christmasPiece), anyArea, {giantSnowGlobe, christmasPyramid, snowCannon}},
    {advanceHidden(HiddenMissionId::newYearItem),    anyArea, ofSet(ItemSet::newYear)},
    {advanceHidden(33), anyArea, anyPart, {{1, {giantJackOLantern, jackOLanternStack}},
                                           {1, {pumpkinTreeOrnaments, batTreeOrnaments}}}},
    {advanceHidden(34), anyArea, snowCover},
    {advanceHidden(35), anyArea, anyPart, {{1, starryCarpet}, {1, whiteLightTree}, {1, santaAndReindeer}}},
    {advanceHidden(38), anyArea, redChristmasCandle.to(pinkChristmasCandle)},
    {advanceHidden(40), anyArea, sweetPotatoBonfire},
    {advanceHidden(41), anyArea, anyPart, {{1, newYearPineStand}, {1, newYearRiceCake}}},
    {advanceHidden(46), anyArea, anyPart, {{1, christmasPyramid}, {1, paperStarGate}}},
    {advanceHidden(47), anyArea, giantFirTree},
    {advanceHidden(49), anyArea, anyPart, {{2, {grandLitHouse, smallLitHouse}}}},
    {advanceHidden(50), anyArea, anyPart, {{3, redChristmasCandle.to(pinkChristmasCandle)}}},
    {advanceHidden(51), anyArea, anyPart, {{1, {retroTelephonePole, retroLampPole}}, {1, retroMilkShop},
                                           {1, retroAlleyStones}}},
    {advanceHidden(51), anyArea, {oldFilmPoster, oldDrinkPoster},
     {{1, {retroTelephonePole, retroLampPole}}, {1, retroMilkShop}, {1, retroAlleyStones}}},
    {advanceHidden(52), anyArea, {oldFilmPoster, oldDrinkPoster}, {}, isSecondPoster},
    {advanceHidden(54), anyArea, {thirdAnniversaryArch, hauntedHouse, oldOutdoorToilet},
     {{1, hauntedHouse}, {1, oldOutdoorToilet}}},
    {advanceHidden(56), anyArea, paperTalisman, {}, bothHostsWearCharms},
    {advanceHidden(58), anyArea, anyPart, {{1, redBrickHouse}, {1, snowmanBrickHouse}}},
    {advanceHidden(59), anyArea, snowCover, {}, bothHostsWearSnow},
    {advanceHidden(60), anyArea, firTreeBirdhouse},
    {advanceHidden(61), anyArea, anyPart, {{1, carolChoirStage}, {1, christmasToyShop}}},
    {advanceHidden(62), anyArea, anyPart, {{1, {grandLitHouse, smallLitHouse}}, {1, christmasFountain}}},
    {advanceHidden(63), anyArea, anyPart, {{1, animalChristmasTree}, {1, christmasHorseStable}}},
};
// clang-format on

}  // namespace
}  // namespace rules

// Runs both tables for one newly built item. It takes no argument, and applyRules gets just the
// game and a table, so the new item must be on record before this is called. The regular missions
// count each fitting build, unlike the daily ones, where completing twice changes nothing: call
// this once for an item, or the missions get ahead of what was built.
void checkBuildMission() {
    // Both tables rely on each fitting row taking effect, not just the first: a largePlazaFountain
    // is named for mission 15 and again for 16, and anyShop stands in the rows of 2, 78, 79 and
    // 80. Rows that share a number divide the items between them. Hidden mission 51 has one row
    // for poles, milk shop and alley stones, and another for a poster that joins them. When you
    // add a row for a number already in use, keep its new items apart from those of the other
    // rows, or one build could count twice.
    GameManager& game = GameManager::get();
    // A row gives the effect, the area, the new item and, where needed, groups of a count with the
    // items that fill it, and last a condition. With anyPart the new item may be any piece of the
    // groups, so the building order is free: for mission 104 the roses or the arch can come last.
    // {3, calicoCatBed.to(brownFurBed)} in mission 123 asks for three beds of that run, in any
    // mix. The empty braces in the row of mission 110 stand for no groups and keep standsInPaddy
    // in its place as the condition.
    rules::applyRules(game, rules::regularRules);
    // Opening rows stand above counting rows. Halloween and Christmas items appear in both halves,
    // so with the rows taken in order the item that opens such a mission can count for it too;
    // moving the counting rows up would lose that first one. The openTaps rows have no counting
    // partner below, because building merely makes the tap mission available. Several rows may fit
    // one item: a beetleSapTree opens three tap missions, and a snowCover fits hidden mission 34
    // by itself but 59 just when bothHostsWearSnow agrees.
    rules::applyRules(game, rules::hiddenRules);
}
