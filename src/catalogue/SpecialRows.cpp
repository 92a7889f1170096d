#include "catalogue/Rows.h"
#include "town/Catalogue.h"
#include "town/ItemNames.h"
#include "town/tables/PlacementTables.h"

using namespace items;

namespace {

enum Shown { always, ifOwned };

struct SpecialKind {
    int kind;
    Shown shown;
    ItemList items;
};

constexpr int seaKind = 32;  // lists the tables of what may stand in the sea

// clang-format off
const SpecialKind specialKinds[] = {
    { 0, ifOwned, {roundCandle.to(waterLilyCandle), deckLanternPost}},
    { 1, ifOwned, {roundPartyLantern.to(starPartyLantern)}},
    { 2, ifOwned, {redPicnicSheet.to(bluePicnicSheet)}},
    { 3, always,  {starFestivalBamboo}},
    { 4, always,  {morningGloryPot}},
    { 5, ifOwned, {treeLightChain, treeFlagString, pumpkinTreeOrnaments.to(batTreeOrnaments), snowCover,
                   christmasGarlandSet}},
    { 6, always,  {youngRiceSeedlings.to(goldenRicePlants)}},
    { 7, always,  {channelWaterWheel}},
    { 8, always,  {foldingChairRow}},
    { 9, always,  {beerCrateSeat}},
    {10, always,  {chilledSodaBottles.to(chilledWatermelon)}},
    {11, always,  {chilledVegetableBasket, chilledWatermelon}},
    {12, always,  {chilledVegetableBasket, chilledSodaBottles}},
    {13, always,  {snowCover}},
    {14, always,  {littleFirTree}},
    {15, always,  {standingSantaBalloon.to(snowmanBalloon)}},
    {16, always,  {bigCandyCane}},
    {17, always,  {nutcrackerSoldier}},
    {18, always,  {christmasGarlandSet}},
    {19, ifOwned, {snowCover, christmasGarlandSet}},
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
    {31, always,  {summerBalloonGarland}},
    {33, ifOwned, {seaweedRock.to(barnacleRock), seaWall.to(seaWallStairs), messageInABottle}},
    {34, ifOwned, {treeLightChain, treeFlagString, pumpkinTreeOrnaments.to(batTreeOrnaments), snowCover,
                   christmasGarlandSet, pearlTreeLights, pearlTreeOrnaments}},
    {35, ifOwned, {persimmonBasket.to(chestnutBasket)}},
    {36, ifOwned, {calicoCatBed.to(blueCatEarBed), whiteFurBed.to(strawCatHouse)}},
    {37, ifOwned, {catFoodStand, catWaterStand, automaticCatFountain}},
    {38, ifOwned, {pottedPeachBlossom.to(pottedMandarinTree)}},
    {39, always,  {peachPaperLantern}},
    {40, ifOwned, {waysideStoneCouple.to(waysideStoneElder)}},
    {41, always,  {oldFilmPoster.to(oldDrinkPoster)}},
    {42, ifOwned, {graveWaterTub}},
    {43, always,  {paperTalisman}},
    {44, ifOwned, {oldFilmPoster.to(oldDrinkPoster), paperTalisman}},
    {45, ifOwned, {longNeckSignboard.to(skeletonSignboard)}},
    {46, always,  {boneSignpost}},
    {47, always,  {redPinwheel}},
    {48, ifOwned, {boneSignpost.to(skeletonSignboard), redPinwheel}},
    {49, ifOwned, {snowCover, firTreeBirdhouse}},
    {50, always,  {catMailbox.to(kittenMailbox)}},
    {51, always,  {sittingCatLamp.to(stretchingCatLamp)}},
    {52, ifOwned, {tallCatScratcher.to(roundCatScratcher), cardboardCatBox.to(orangeFruitBox)}},
    {53, ifOwned, {redFloatingLantern.to(floatingPaperDolls)}},
};
// clang-format on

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
    const SpecialKind* row = std::ranges::find(specialKinds, kind, &SpecialKind::kind);
    if (row == std::end(specialKinds)) return rows;
    for (const ItemRange& range : row->items) {
        for (int number = range.first; number <= range.last; ++number) offer({range.type, number}, row->shown);
    }
    return rows;
}
