// The town and shop missions that putting an item down opens and completes.
#include "missions/MissionIds.h"
#include "missions/PlacementConditions.h"
#include "missions/PlacementMissions.h"
#include "missions/PlacementRule.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ShopLevels.h"

using namespace items;

namespace rules {
namespace {

// A mission that is completed asks for what stands in its rule. What one asks for that opens is told beside it.

// clang-format off
// For the very first copy of a shop.
constexpr Rule firstShopRules[] = {
    {openTown(0, 0),  anyArea, iceCreamShop},       // build a Penny Candy Store
    {openTown(0, 1),  anyArea, pennyCandyStore},    // raise the Penny Candy Store to level 500
    {openTown(0, 3),  anyArea, liquorStore},        // build an Ice Cream Shop
    {openTown(0, 5),  anyArea, chineseRestaurant},  // raise the Chinese Restaurant to level 100
    {openTown(0, 6),  anyArea, vegetableShop},      // raise the Vegetable Shop to level 100
    {openTown(0, 7),  anyArea, sportsStore},        // raise the Bookstore to level 100
    {openTown(0, 10), anyArea, butcherShop},        // raise the Butcher Shop to level 100
    {openTown(0, 12), anyArea, potteryShop},        // raise the Pottery Shop to level 100
    {openTown(0, 13), anyArea, dryCleaner},         // raise the Dry Cleaner to level 500
    {openTown(4, 5),  anyArea, liquorStore},        // raise the Liquor Store to level 500
};

// For items that are built, not moved.
constexpr Rule newItemRules[] = {
    {openTown(1, 0),     1,       sportsStore},       // raise the Sports Store to level 500
    {completeTown(1, 0), 1,       anyPart, {shopAtLevel(sportsStore, 500)}},
    {openTown(2, 2),     2,       firstAreaShop},     // raise the Lamb Grill to level 100
    {openTown(2, 3),     2,       secondAreaShop},    // raise the Knitwear Shop to level 100
    {openTown(4, 1),     4,       secondAreaShop},    // build a Rice Cracker Shop
    {openTown(4, 6),     4,       firstAreaShop},     // raise the Paper Umbrella Shop to level 500
    {openTown(5, 2),     5,       secondAreaShop},    // raise the Dumpling Counter to level 500
    {openTown(6, 2),     6,       secondAreaShop},    // raise the Temple Tofu Kitchen to level 500
    {openTown(12, 7),    anyArea, grandConcertHall},  // build a level 500 Dental Clinic
    {openTown(12, 9),    12,      firstAreaShop},     // raise the Sweet Potato Shop to level 500
};

// A row names its result, the area, the item put down, the counts that must stand, and at times a
// further test. Mission (0, 4) thus needs three pink and three yellow flower patches. Where a
// count is followed by a list in braces, as for the ad balloons of (0, 28), the items in it share
// that one count. The mission's first number is its row in the mission table and does not limit
// the area: (4, 10) and (9, 0) belong to areas 4 and 9, yet are met anywhere. Their rows therefore
// belong here and not in areaRules.
constexpr Rule anyAreaRules[] = {
    {completeTown(0, 0),  anyArea, pennyCandyStore},
    {completeTown(0, 2),  anyArea, cornerDiner},
    {completeTown(0, 3),  anyArea, iceCreamShop},
    {completeTown(0, 4),  anyArea, anyPart, {{3, pinkFlowerPatch}, {3, yellowFlowerPatch}}},
    {completeTown(0, 7),  anyArea, anyPart, {shopAtLevel(bookstore, 100)}},
    {completeTown(0, 8),  anyArea, anyPart, {{4, woodenParkBench}}},
    {completeTown(0, 9),  anyArea, anyPart, {{10, greenLawn}}},
    {completeTown(0, 14), anyArea, anyPart, {{15, riverPieces}}},
    {completeTown(0, 15), anyArea, redMailbox},
    {completeTown(0, 16), anyArea, littleShrine},
    {completeTown(0, 17), anyArea, giantDuck},
    {completeTown(0, 18), anyArea, anyPart, {{2, vendingMachine}}},
    {openTown(0, 19),     anyArea, redMailbox, {}, hasReachedIsland},  // build a Post Office
    {completeTown(0, 19), anyArea, postOffice},
    {completeTown(0, 20), anyArea, outdoorGearStore},
    {completeTown(0, 21), anyArea, hotSpringBath},
    {completeTown(0, 22), anyArea, fitnessGym},
    {completeTown(0, 23), anyArea, charcoalGrillBar},
    {openTown(0, 24),     anyArea, charcoalGrillBar},  // raise it to level 500
    {completeTown(0, 25), anyArea, hairSalon},
    {openTown(0, 26),     anyArea, {dryCleaner, charcoalGrillBar}, {}, standsBesidePartner},
    {completeTown(0, 26), anyArea, {dryCleaner, charcoalGrillBar}, {}, wasMovedFromPartner},
    {completeTown(0, 27), anyArea, danceStudio},
    {completeTown(0, 28), anyArea, anyPart, {{1, crocodileStatue}, {1, {redAdBalloon, blueAdBalloon}},
                                             {1, stackedPipes}}},
    {openTown(4, 10),     anyArea, pancakeHouse},
    {completeTown(4, 10), anyArea, anyPart, {shopAtLevel(pancakeHouse, 100)}},
    {completeTown(9, 0),  anyArea, anyPart, {shopAtLevel(fishMarket, 500, 4)}},

    {achieveShop(ShopMissionId::riceHarvest),     anyArea, anyPart, {{9, goldenRicePlants}, {1, thatchedFarmhouse}}},
    {achieveShop(ShopMissionId::chinatownPieces), anyArea, ofSet(ItemSet::chinatown)},
    {achieveShop(ShopMissionId::winery),          anyArea, anyPart, {{6, grapeVineArbor}, {1, hillsideWinery}}},
    {achieveShop(ShopMissionId::gumballMachine),  anyArea, gumballMachine},
};

// In each row here the area equals the mission's first number, so a new row needs both to agree.
// Names such as firstAreaShop recur under many areas, and it is the area beside them that tells
// which shop is meant. Mission (11, 11) has two rows because either part may come last: the first
// answers to a plant and counts both bench and irises, the second answers to the bench itself and
// counts only the six irises. Should both apply, the second changes nothing, as townAdd completes
// a mission only while it is open.
constexpr Rule areaRules[] = {
    {completeTown(1, 1), 1, anyPart, {{20, stoneHeadStatue}}},
    {completeTown(1, 3), 1, townClinic},
    {completeTown(1, 4), 1, anyPart, {{50, flatItems}}},
    {completeTown(1, 5), 1, anyPart, {{6, tallSunflowers}}},
    {completeTown(1, 6), 1, anyPart, {{6, hibiscusBush}}},
    {completeTown(1, 7), 1, catCafe},

    {completeTown(2, 0), 2, cowStatue},
    {completeTown(2, 1), 2, firstAreaShop},
    {completeTown(2, 4), 2, coralCastleGate},
    {completeTown(2, 5), 2, anyPart, {{5, flowerMeadow}}},
    {completeTown(2, 6), 2, anyPart, {{3, oldPineTree}}},

    {completeTown(3, 0), 3, secondAreaShop},
    {completeTown(3, 1), 3, anyPart, {shopAtLevel(secondAreaShop, 500, 5)}},
    {completeTown(3, 2), 3, anyPart, {{3, hotSteamVent}}},
    {completeTown(3, 3), 3, firstAreaShop},
    {completeTown(3, 4), 3, touristOffice},
    {completeTown(3, 5), 3, anyPart, {{10, pastelNeonFloor}}},
    {completeTown(3, 6), 3, pizzaParlor},
    {completeTown(3, 7), 3, silverVineTree},

    {completeTown(4, 0), 4, statueOfLiberty},
    {completeTown(4, 1), 4, secondAreaShop},
    {completeTown(4, 2), 4, anyPart, {{3, giantCedarTree}}},
    {completeTown(4, 3), 4, anyPart, {{2, tulipCarpet}}},
    {completeTown(4, 4), 4, liquorStore},
    {completeTown(4, 7), 4, anyPart, {{4, yellowGinkgoTree}}},
    {completeTown(4, 8), 4, recordShop},
    {completeTown(4, 9), 4, pancakeHouse},

    {completeTown(5, 0),  5, anyPart, {{5, teaHedge}}},
    {completeTown(5, 1),  5, secondAreaShop},
    {completeTown(5, 3),  5, fishingBoat},
    {completeTown(5, 4),  5, anyPart, {{5, weepingCherryTree}}},
    {completeTown(5, 6),  5, largePlazaFountain},
    {completeTown(5, 7),  5, anyPart, {{3, whiteBirchTree}}},
    {openTown(5, 8),      5, fishingBoat, {}, hasReachedIsland},  // build a Seafood Boat
    {completeTown(5, 8),  5, seafoodBoat},
    {completeTown(5, 9),  5, beachsideGrill},
    {completeTown(5, 10), 5, catnipPatch, {{2, catnipPatch}, {2, teaHedge}}},

    {completeTown(6, 0), 6, anyPart, {{1, redMapleTree}, {1, fiveStoryPagoda}}},
    {completeTown(6, 1), 6, secondAreaShop},
    {completeTown(6, 3), 6, hotSpringGeyser},
    {completeTown(6, 5), 6, anyPart, {shopAtLevel(teaShop, 500)}},
    {completeTown(6, 6), 6, catClinic},

    {completeTown(7, 0), 7, goldenTower},
    {completeTown(7, 1), 7, firstAreaShop},
    {completeTown(7, 2), 7, anyPart, {{3, dutchWindmill}}},
    {completeTown(7, 3), 7, secondAreaShop},
    {completeTown(7, 5), 7, giantFireworksBall},
    {completeTown(7, 6), 7, gardenGnome},
    {completeTown(7, 7), 7, anyPart, {{3, yellowFlowerPatch}, {3, broadOakTree}}},

    {completeTown(8, 0), 8, secondAreaShop},
    {completeTown(8, 2), 8, firstAreaShop},
    {completeTown(8, 3), 8, anyPart, {{2, festivalLanternWall}}},
    {completeTown(8, 4), 8, steamLocomotive},
    {completeTown(8, 5), 8, anyPart, {{1, roundLeafTree}, {1, tallPoplarTree}, {1, {redMapleTree, scarletMapleTree}},
                                      {1, {yellowGinkgoTree, goldenGinkgoTree}}}},
    {completeTown(8, 6), 8, anyPart, {{3, plumBlossomTree}}},
    {completeTown(8, 7), 8, hamburgerStand},

    {completeTown(9, 1),  9, secondAreaShop},
    {completeTown(9, 2),  9, mapleMoonGate},
    {completeTown(9, 3),  9, firstAreaShop},
    {completeTown(9, 5),  9, anyPart, {{6, stoneHeadStatue}}},
    {completeTown(9, 6),  9, anyPart, {{10, brownEarth}}},
    {completeTown(9, 7),  9, brickTownArch},
    {completeTown(9, 8),  9, gelatoCafe},
    {completeTown(9, 9),  9, fishingTackleShop},
    {completeTown(9, 10), 9, forestInn},
    {completeTown(9, 11), 9, anyPart, {{1, catEarBench}, {1, catTable}}},

    {completeTown(11, 0),  11, firstAreaShop},
    {completeTown(11, 1),  11, anyPart, {shopAtLevel(seafoodBoat, 500)}},
    {completeTown(11, 2),  11, smilingStoneGuardian},
    {completeTown(11, 3),  11, anyPart, {shopAtLevel(fishMarket, 500, 2), shopAtLevel(vegetableShop, 500, 2),
                                         shopAtLevel(liquorStore, 500, 2)}},
    {completeTown(11, 4),  11, anyPart, {shopAtLevel(parfaitParlor, 500)}},
    {completeTown(11, 5),  11, anyPart, {shopAtLevel(fishingTackleShop, 500)}},
    {completeTown(11, 6),  11, anyPart, {shopAtLevel(movieTheater, 500)}},
    {completeTown(11, 7),  11, {ironStreetLight, twinStreetLight, gasStreetLamp, modernStreetLight}},
    {completeTown(11, 8),  11, toyStore},
    {completeTown(11, 9),  11, greatTeaCup},
    {completeTown(11, 10), 11, rabbitGoddessStatue},
    {completeTown(11, 11), 11, anyNature, {{1, redParasolBench}, {6, purpleIrisClump}}},
    {completeTown(11, 11), 11, redParasolBench, {{6, purpleIrisClump}}},
    {completeTown(11, 12), 11, secondAreaShop},
    {completeTown(11, 14), 11, nohTheaterStage},
    {completeTown(11, 15), 11, bambooWaterPipe},

    {completeTown(12, 0),  12, railwayTrack},
    {completeTown(12, 1),  12, grandConcertHall},
    {completeTown(12, 2),  12, anyPart, {{1, spinachRows}, {1, sweetPotatoRows}, {1, broccoliRows}}},
    {completeTown(12, 3),  12, greatBonsai},
    {completeTown(12, 4),  12, anyPart, {{4, {pineBonsai, mapleBonsai, juniperBonsai}}}},
    {completeTown(12, 5),  12, anyPart, {{1, oldClayStorehouse}, {1, candyAlleyStall}, {1, timeBellTower}}},
    {completeTown(12, 6),  12, {parkDrinkingFountain, frogDrinkingFountain}},
    {completeTown(12, 7),  12, anyPart, {shopAtLevel(dentalClinic, 500)}},
    {completeTown(12, 8),  12, firstAreaShop},
    {completeTown(12, 10), 12, anyPart, {{10, leekField}, shopAtLevel(vegetableShop, 500, 2)}},
    {completeTown(12, 11), 12, anyPart, {{6, gardenGnome}}},
    {completeTown(12, 12), 12, anyPart, {{4, cherryBlossomTree}, {1, parkSnackShop}, {1, parkRestroom}}},

    {completeTown(13, 0),  13, anyPart, {{1, redAppleTree}, {1, apricotTree}, {1, persimmonTree}}},
    {completeTown(13, 1),  13, firstAreaShop},
    {completeTown(13, 2),  13, alpineFlowerMeadow},
    {completeTown(13, 3),  13, anyPart, {{20, riverPieces}, {1, longHangingBridge}}},
    {completeTown(13, 4),  13, monkeyHotSpring},
    {completeTown(13, 5),  13, giantSnowMonkey},
    {completeTown(13, 6),  13, cityHall},
    {completeTown(13, 7),  13, mountainChurch},
    {completeTown(13, 8),  13, secondAreaShop},
    {completeTown(13, 10), 13, skiResort},
    {completeTown(13, 11), 13, anyPart, {{1, riverWaterfall}, {1, fishingRock}}},
    {completeTown(13, 12), 13, anyPart, {{1, waysideStoneCouple}, {1, waysideStoneElder}}},
    {completeTown(13, 13), 13, anyPart, {{6, wasabiField}}},
};
// clang-format on

}  // namespace
}  // namespace rules

// Meant for an item that has just been built; a moved one must not come here, or it would open
// missions as if it were new. It works on the building that GameManager holds as the current one,
// so that must still be set when this is called. The completing rules for the same item are left
// to checkTownFinish, with the one exception of mission (1, 0).
void checkTownUnlock() {
    GameManager& game = GameManager::get();
    // Level 0 marks a shop that has never been built, so the level itself remembers whether this
    // is the first copy, and no separate flag is kept. The type has to be tested first, because a
    // number identifies a shop only together with its type.
    if (game.getBuildingType() == BuildType::shop && getShopLv(game.getBuildingNum()) == 0) {
        // The shop leaves level 0 before the rules run. An opening may lead through townAdd to
        // checkStanding, whose rules ask for shop levels and should meet the new one. The next
        // copy finds the level above 0 and skips this block.
        lvup(game.getBuildingNum());
        rules::applyRules(game, rules::firstShopRules);
    }
    // Runs for each new item, also for later copies of a shop and for things that are no shops.
    // The order of the rows matters for mission (1, 0): a Sports Store first opens it, and only
    // then can the row below complete it, since townAdd ignores the completion of a locked
    // mission. checkStanding would not make up for a wrong order, because it does not go through
    // this table.
    rules::applyRules(game, rules::newItemRules);
}

// Applies the rules that hold for moved items as well as for new ones. Despite its name it opens
// missions too: (0, 19), (0, 24), (0, 26), (4, 10) and (5, 8) have opening rows in these two
// tables.
void checkTownFinish() {
    GameManager& game = GameManager::get();
    rules::applyRules(game, rules::anyAreaRules);
    // The two tables share no mission, so which goes first does not decide whether one is
    // completed. Within a table, opening rows stand above the completing rows of the same mission.
    rules::applyRules(game, rules::areaRules);
    // Cleared last, so that the rules for this placement still find the flag as it was. Only a
    // shop clears it: a lawn or bench put down in between leaves it alone, while the next shop
    // uses it up whether or not it was one of the pair.
    if (game.getBuildingType() == BuildType::shop) game.placement.shopPairAdjacent = false;
}

// Checks what stands already instead of the item put down. townAdd calls it when a mission opens,
// and shopMissionFinish when one is taken on, because the demand may have been met long before:
// with three pink and three yellow flower patches in place, mission (0, 4) need not wait for a
// seventh. Openings found on the way may call it again from within townAdd. That comes to an end
// because townAdd changes the status before calling, and a mission that is no longer locked is not
// opened twice.
void checkStanding() {
    // This table also holds the shop missions' rows, so a gumball machine that stands already can
    // achieve its mission as soon as that is taken on. The tables for new items are left out of
    // this function, since a standing copy is not a new one.
    rules::applyToStanding(GameManager::get(), rules::anyAreaRules);
    rules::applyToStanding(GameManager::get(), rules::areaRules);
}
