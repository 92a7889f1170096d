// Which two items may share a tile. How many may pile up there is the matter of Stack.cpp.

#include <span>

#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/tables/PlacementTables.h"

using namespace items;

namespace {

// One range of decorations that may be put on whatever a placement table lists.
struct Ornament {
    std::span<const Item> lower;
    ItemRange upper;
};

// A row holds in one direction: any of `upper` may stand on any of `lower`, not the other way
// round.
struct Pairing {
    ItemList lower, upper;
};

// clang-format off
const Ornament ornaments[] = {
    {SNOW_ITEM, snowCover},
    {DECO_ITEM, christmasGarlandSet},
    {POSTER_ITEM, oldFilmPoster.to(oldDrinkPoster)},
    {CHARM_ITEM, paperTalisman},
};

// Where both orders are allowed there are two rows, as for beerCrateSeat and foldingChairRow.
// giantFirTree has one, so the birdhouse goes on the tree but not the tree on the birdhouse. Where
// a range is on both sides, as with the potted trees, an item may also stand on its own kind.
const Pairing pairings[] = {
    {{floatingWoodenDeck}, {roundCandle.to(waterLilyCandle), deckLanternPost}},
    {{roundLeafTree.to(broadOakTree)}, {treeLightChain, pearlTreeLights, treeFlagString,
                                        pumpkinTreeOrnaments.to(batTreeOrnaments), pearlTreeOrnaments}},
    {{coneTopiary}, {treeLightChain, treeFlagString, pumpkinTreeOrnaments.to(batTreeOrnaments)}},
    {{chilledVegetableBasket}, {chilledSodaBottles.to(chilledWatermelon)}},
    {{chilledSodaBottles}, {chilledVegetableBasket, chilledWatermelon}},
    {{chilledWatermelon}, {chilledVegetableBasket, chilledSodaBottles}},
    {{beetleSapTree}, {summerBalloonGarland}},
    {{paddyFieldCorner.to(paddyFieldEnd)}, {youngRiceSeedlings.to(goldenRicePlants)}},
    {{seashoreEdge}, {seaweedRock.to(barnacleRock), seaWall.to(seaWallStairs), messageInABottle}},
    {{giantFirTree}, {firTreeBirdhouse}},
    {{ghostGrassMound}, {boneSignpost.to(skeletonSignboard), redPinwheel}},
    {{pottedPeachBlossom.to(pottedMandarinTree), catDollStand}, {pottedPeachBlossom.to(pottedMandarinTree)}},
    {{stoneWaterChannel}, {channelWaterWheel}},
    {{roundPartyLantern.to(starPartyLantern)}, {redPicnicSheet.to(bluePicnicSheet)}},
    {{redPicnicSheet.to(bluePicnicSheet)}, {roundPartyLantern.to(starPartyLantern)}},
    {{beerCrateSeat}, {foldingChairRow}},
    {{foldingChairRow}, {beerCrateSeat}},
    {{harvestWorkTable.to(villageWell), persimmonBasket.to(chestnutBasket)}, {persimmonBasket.to(chestnutBasket)}},
    {{grayGravestone.to(blackGravestone), twoTailedCat}, {graveWaterTub}},
};

// This allows the very same item only. From the range of statues, a frogFountain may stand on a
// frogFountain, but this list does not put it on an umbrellaFrogStatue.
const ItemList onTheirLike = {
    pinkFlowerPatch.to(yellowFlowerPatch), snailLeafPlant, morningGloryPot, littleFirTree, vendingMachine, redMailbox,
    streetTrashCan, umbrellaFrogStatue.to(frogFountain), peachPaperLantern, boneSignpost, starFestivalBamboo,
    bigCandyCane, nutcrackerSoldier, redPinwheel};

// Any member may stand on any other.
const ItemList families[] = {
    {newYearPineStand, newYearRiceCake, luckyArrowStand, woodenBattledore.to(bigSpinningTop)},
    {birdFeeder.to(birdBath)},
    {redTeaParasol.to(pinkTeaParasol)},
    {calicoCatBed.to(blueCatEarBed), whiteFurBed.to(strawCatHouse)},
    {catMailbox.to(kittenMailbox)},
    {sittingCatLamp.to(stretchingCatLamp)},
    {redFloatingLantern.to(floatingPaperDolls)},
    {longNeckSignboard.to(skeletonSignboard)},
    {waysideStoneCouple.to(waysideStoneElder)},
    {catFoodStand, catWaterStand, automaticCatFountain},
    {tallCatScratcher.to(roundCatScratcher), cardboardCatBox.to(orangeFruitBox)},
    {standingSantaBalloon.to(snowmanBalloon)},
};
// clang-format on

bool isMaterial(Item item) { return item.type >= BuildType::ground; }

}  // namespace

// Goes from the general rules to the tables, and the first rule that allows the pair ends the
// search. A pair that no rule names is refused, so a new item shares no tile by way of the tables
// until it is entered there.
bool mayStandOn(Item upper, Item lower) {
    using std::ranges::any_of;
    // Types below ground can carry something, but are never the upper item themselves.
    if (!isMaterial(upper)) return false;
    if (isOverBuildItem(lower)) return true;
    // The old posters are left out of this general rule, but such a pair still goes on to the
    // tests below.
    if (isOverBuildItem(upper) && isMaterial(lower) && !oldFilmPoster.to(oldDrinkPoster).contains(lower)) return true;
    if (upper == lower && isAmong(upper, onTheirLike)) return true;
    // In a family both items are looked up separately, so a member may also stand on its like
    // without being in onTheirLike.
    return any_of(ornaments,
                  [&](const Ornament& row) { return row.upper.contains(upper) && isIn(lower, row.lower); }) ||
           any_of(pairings,
                  [&](const Pairing& row) { return isAmong(upper, row.upper) && isAmong(lower, row.lower); }) ||
           any_of(families, [&](ItemList family) { return isAmong(upper, family) && isAmong(lower, family); });
}
