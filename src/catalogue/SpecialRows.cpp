/*
 * Decides what may be added to an item that is already placed. One table ties each kind to the
 * items it offers and to the hosts it is offered for. A host is first turned into a kind by
 * searching the table, and the kind is then turned into rows by a second search, so the two steps
 * can be used apart. The sea kind takes its items from placement tables instead.
 */
#include "catalogue/Rows.h"
#include "town/Catalogue.h"
#include "town/ItemNames.h"
#include "town/tables/PlacementTables.h"

using namespace items;

namespace {

// `always` lists an item even if the player has none; `ifOwned` leaves it out until `ownsMaterial`
// holds.
enum Shown { always, ifOwned };

constexpr int noCase = -1;
// Used as the only host of a row, it keeps the list from being empty, so the row does not fall
// back to its own items as hosts. No real item matches it, and the row is reached by its kind
// alone.
constexpr Item nothing{-1, -1};

// The kind is an identifier, not a position: 13 stands near the end of the table and 35 occurs
// twice. Look rows up by value and never by index.
struct SpecialKind {
    int kind;
    Shown shown;
    ItemList items;
    ItemList hosts = {};      // that they are offered for; none: each other
    int neededCase = noCase;  // see isBuySPCase
};

constexpr int seaKind = 32;  // lists the tables of what may stand in the sea

// clang-format off
const SpecialKind specialKinds[] = {
    { 0, ifOwned, {roundCandle.to(waterLilyCandle), deckLanternPost}, {floatingWoodenDeck}, 0},
    { 1, ifOwned, {roundPartyLantern.to(starPartyLantern)}, {redPicnicSheet.to(bluePicnicSheet)}, 1},
    { 2, ifOwned, {redPicnicSheet.to(bluePicnicSheet)}, {roundPartyLantern.to(starPartyLantern)}, 2},
    { 3, always,  {starFestivalBamboo}},
    { 4, always,  {morningGloryPot}},
    { 5, ifOwned, {treeLightChain, treeFlagString, pumpkinTreeOrnaments.to(batTreeOrnaments), snowCover,
                   christmasGarlandSet}, {coneTopiary}, 3},
    { 6, always,  {youngRiceSeedlings.to(goldenRicePlants)}, {paddyFieldCorner.to(paddyFieldEnd)}, 4},
    { 7, always,  {channelWaterWheel}, {stoneWaterChannel}},
    { 8, always,  {foldingChairRow}, {beerCrateSeat}},
    { 9, always,  {beerCrateSeat}, {foldingChairRow}},
    {10, always,  {chilledSodaBottles.to(chilledWatermelon)}, {chilledVegetableBasket}},
    {11, always,  {chilledVegetableBasket, chilledWatermelon}, {chilledSodaBottles}},
    {12, always,  {chilledVegetableBasket, chilledSodaBottles}, {chilledWatermelon}},
    {15, always,  {standingSantaBalloon.to(snowmanBalloon)}},
    {16, always,  {bigCandyCane}},
    {17, always,  {nutcrackerSoldier}},
    {20, ifOwned, {newYearPineStand, newYearRiceCake, luckyArrowStand, woodenBattledore.to(bigSpinningTop)}},
    {21, ifOwned, {redTeaParasol.to(pinkTeaParasol)}},
    {22, always,  {pinkFlowerPatch}},
    {23, always,  {yellowFlowerPatch}},
    {24, always,  {vendingMachine}},
    {25, always,  {redMailbox}},
    {26, always,  {streetTrashCan}},
    {27, ifOwned, {birdFeeder.to(birdBath)}},
    {28, always,  {snailLeafPlant}},
    {29, always,  {umbrellaFrogStatue}},
    {30, always,  {frogFountain}},
    {31, always,  {summerBalloonGarland}, {beetleSapTree}, 19},
    {seaKind, ifOwned, {}, {openSea.to(deepSea)}, 20},
    {33, ifOwned, {seaweedRock.to(barnacleRock), seaWall.to(seaWallStairs), messageInABottle}, {seashoreEdge}, 21},
    {34, ifOwned, {treeLightChain, treeFlagString, pumpkinTreeOrnaments.to(batTreeOrnaments), snowCover,
                   christmasGarlandSet, pearlTreeLights, pearlTreeOrnaments}, {roundLeafTree.to(broadOakTree)}, 22},
    {35, ifOwned, {persimmonBasket.to(chestnutBasket)}},
    {35, ifOwned, {persimmonBasket.to(chestnutBasket)}, {harvestWorkTable.to(villageWell)}, 23},
    {36, ifOwned, {calicoCatBed.to(blueCatEarBed), whiteFurBed.to(strawCatHouse)}},
    {37, ifOwned, {catFoodStand, catWaterStand, automaticCatFountain}},
    {38, ifOwned, {pottedPeachBlossom.to(pottedMandarinTree)}},
    {38, ifOwned, {pottedPeachBlossom.to(pottedMandarinTree)}, {catDollStand}, 24},
    {39, always,  {peachPaperLantern}},
    {40, ifOwned, {waysideStoneCouple.to(waysideStoneElder)}},
    {42, ifOwned, {graveWaterTub}, {grayGravestone.to(blackGravestone), twoTailedCat}},
    {45, ifOwned, {longNeckSignboard.to(skeletonSignboard)}},
    {46, always,  {boneSignpost}},
    {47, always,  {redPinwheel}},
    {48, ifOwned, {boneSignpost.to(skeletonSignboard), redPinwheel}, {ghostGrassMound}, 27},
    {49, ifOwned, {snowCover, firTreeBirdhouse}, {giantFirTree}, 28},
    {50, always,  {catMailbox.to(kittenMailbox)}},
    {51, always,  {sittingCatLamp.to(stretchingCatLamp)}},
    {52, ifOwned, {tallCatScratcher.to(roundCatScratcher), cardboardCatBox.to(orangeFruitBox)}},
    {53, ifOwned, {redFloatingLantern.to(floatingPaperDolls)}},

    // The map knows their hosts by the tables of what takes snow, ornaments, posters and charms.
    {13, always,  {snowCover}, {nothing}},
    {14, always,  {littleFirTree}, {nothing}},
    {18, always,  {christmasGarlandSet}, {nothing}},
    {19, ifOwned, {snowCover, christmasGarlandSet}, {nothing}},
    {41, always,  {oldFilmPoster.to(oldDrinkPoster)}, {nothing}},
    {43, always,  {paperTalisman}, {nothing}},
    {44, ifOwned, {oldFilmPoster.to(oldDrinkPoster), paperTalisman}, {nothing}},
};
// clang-format on

const SpecialKind* rowFor(Item host) {
    // The first matching row wins, so order matters where hosts overlap. A row without hosts
    // matches its own items: starFestivalBamboo is a host of kind 3. That is why kind 35 has two
    // rows, one for the baskets themselves and one for the tables that carry them, which also
    // needs a case.
    const auto row = std::ranges::find_if(specialKinds, [&](const SpecialKind& each) {
        return isAmong(host, each.hosts.size() > 0 ? each.hosts : each.items);
    });
    return row == std::end(specialKinds) ? nullptr : row;
}

}  // namespace

Rows specialRows(int kind) {
    Rows rows;
    const auto offer = [&](Item item, Shown shown) {
        if (shown == always || ownsMaterial(item)) rows.push_back(item);
    };
    if (kind == seaKind) {
        for (const Item item : SEA_MATERIAL) offer(item, ifOwned);
        for (const Item item : SEA_ONLY_MATERIAL) offer(item, ifOwned);
    }
    // Takes the first row of the kind. Kinds 35 and 38 have two rows each, which must keep the
    // same items and the same `shown`, because the second is not read here. For the sea kind the
    // row has no items, so the loop below adds nothing to the tables.
    const SpecialKind* row = std::ranges::find(specialKinds, kind, &SpecialKind::kind);
    if (row == std::end(specialKinds)) return rows;
    for (const ItemRange& range : row->items) {
        // Both ends belong to the range: first 5 and last 7 offer three items.
        for (int number = range.first; number <= range.last; ++number) offer({range.type, number}, row->shown);
    }
    return rows;
}

int specialKindFor(Item host) {
    const SpecialKind* row = rowFor(host);
    return row ? row->kind : -1;
}

bool hasSpecialRows(Item host) {
    const SpecialKind* row = rowFor(host);
    if (!row) return false;
    // Without a case the answer is whether anything would be listed, so an `ifOwned` kind of which
    // the player owns nothing gives false. With a case, `isBuySPCase` alone decides.
    return row->neededCase == noCase ? !specialRows(row->kind).empty() : isBuySPCase(row->neededCase);
}
