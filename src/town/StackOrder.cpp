// Where an item's picture goes among those that share its anchor tile.

#include "town/StackOrder.h"

#include <span>

#include "town/GameManager.h"

#include "town/BuildsByIndex.h"
#include "town/ItemNames.h"

using namespace items;

namespace {

struct Relation {
    ItemList items, under;
    int height = 1;

    bool holds(Item item, Item other) const { return isAmong(item, items) && isAmong(other, under); }
};

constexpr int byFacing = -1;  // 4 on a base that faces the same way, else 2

// clang-format off
// These raise whatever shares their tile, unless a row below says otherwise.
const ItemList commonStackers = {
    newYearPineStand, newYearRiceCake, luckyArrowStand, woodenBattledore.to(bigSpinningTop), birdFeeder.to(birdBath),
    redTeaParasol.to(pinkTeaParasol), calicoCatBed.to(blueCatEarBed), whiteFurBed.to(strawCatHouse),
    waysideStoneCouple.to(waysideStoneElder), catFoodStand, catWaterStand, automaticCatFountain};

const Relation heights[] = {
    {{chilledVegetableBasket, chilledSodaBottles.to(chilledWatermelon)},
     {chilledVegetableBasket, chilledSodaBottles.to(chilledWatermelon)}},
    {{chilledVegetableBasket, chilledSodaBottles.to(chilledWatermelon)}, commonStackers, 0},
    {{smallLightFloor.to(giftRibbonFloor), bananaPlant.to(pineapplePlant), longGardenPool.to(brickArchBridge),
      standingSantaBalloon.to(snowmanBalloon)}, {standingSantaBalloon.to(snowmanBalloon)}},
    {{beerCrateSeat.to(foldingChairRow)}, {beerCrateSeat.to(foldingChairRow)}},
    {{swanIceSculpture.to(castleIceSculpture)}, {swanIceSculpture.to(castleIceSculpture)}},
    {{persimmonBasket.to(chestnutBasket)}, {harvestWorkTable.to(villageWell), persimmonBasket.to(chestnutBasket)}},
    {{persimmonBasket.to(chestnutBasket)},
     {calicoCatBed.to(blueCatEarBed), whiteFurBed.to(strawCatHouse), waysideStoneCouple.to(waysideStoneElder),
      catFoodStand, catWaterStand, automaticCatFountain}, 0},
    {{pottedPeachBlossom.to(pottedMandarinTree), catDollStand}, {pottedPeachBlossom.to(pottedMandarinTree)}},
    {{pottedPeachBlossom.to(pottedMandarinTree)}, {catDollStand}, 2},
    {{longNeckSignboard.to(skeletonSignboard)}, {longNeckSignboard.to(skeletonSignboard)}},
    {{longNeckSignboard.to(skeletonSignboard)}, {ghostGrassMound}, 7},
    {{boneSignpost, redPinwheel}, {ghostGrassMound}, byFacing},
    {{catMailbox.to(kittenMailbox)}, {catMailbox.to(kittenMailbox)}},
    {{sittingCatLamp.to(stretchingCatLamp)}, {sittingCatLamp.to(stretchingCatLamp)}},
    {{redFloatingLantern.to(floatingPaperDolls)}, {redFloatingLantern.to(floatingPaperDolls)}},
    {{tallCatScratcher.to(roundCatScratcher), cardboardCatBox.to(orangeFruitBox)},
     {tallCatScratcher.to(roundCatScratcher), cardboardCatBox.to(orangeFruitBox)}},
};

// Who takes the facing of whom, besides that of its like.
const Relation facings[] = {
    {{persimmonBasket.to(chestnutBasket)}, {harvestWorkTable.to(villageWell), persimmonBasket.to(chestnutBasket)}},
    {{catFoodStand, catWaterStand, automaticCatFountain}, {catFoodStand, catWaterStand, automaticCatFountain}},
    {{waysideStoneCouple.to(waysideStoneElder)}, {waysideStoneCouple.to(waysideStoneElder)}},
    {{pottedPeachBlossom.to(pottedMandarinTree)}, {pottedPeachBlossom.to(pottedMandarinTree)}},
    {{longNeckSignboard.to(skeletonSignboard)}, {longNeckSignboard.to(skeletonSignboard)}},
    {{boneSignpost.to(skeletonSignboard), redPinwheel}, {ghostGrassMound}},
    {{sittingCatLamp.to(stretchingCatLamp)}, {sittingCatLamp.to(stretchingCatLamp)}},
    {{redFloatingLantern.to(floatingPaperDolls)}, {redFloatingLantern.to(floatingPaperDolls)}},
};
const ItemList facingAsTheSecond = {peachPaperLantern, pottedPeachBlossom.to(pottedMandarinTree)};
const Relation facingAway = {{pottedPeachBlossom.to(pottedMandarinTree)}, {catDollStand}};
// clang-format on

int heightOver(const Build& build, const Build& under) {
    const Item item = build.getItem(), other = under.getItem();
    if (item == other) return 1;
    for (const Relation& row : heights) {
        if (!row.holds(item, other)) continue;
        if (row.height != byFacing) return row.height;
        return build.getTurn() == under.getTurn() ? 4 : 2;
    }
    return isAmong(other, commonStackers);
}

// All of them for the item in hand.
std::span<const Build> placedBefore(const std::vector<Build>& builds, int index) {
    return {builds.data(), index < 0 ? builds.size() : size_t(index)};
}

}  // namespace

int getNumberOfSameMaterial(int i, bool countAll) {
    const GameManager& game = GameManager::get();
    const Build& build = game.buildAt(i);
    int height = countAll && i < 0;
    for (const Build& under : placedBefore(game.builds, countAll ? -1 : i)) {
        if (under.getLocation() == build.getLocation()) height += heightOver(build, under);
    }
    return height;
}

bool getTurnOfSameMaterial(int i) {
    const GameManager& game = GameManager::get();
    const Item item = game.buildAt(i).getItem();
    std::vector<bool> turns;
    for (const Build& under : placedBefore(game.builds, i)) {
        if (under.getLocation() != getBuildLocation(i)) continue;
        const auto holds = [&](const Relation& row) { return row.holds(item, under.getItem()); };
        if (holds(facingAway)) return !under.getTurn();
        if (under.getItem() == item || std::ranges::any_of(facings, holds)) turns.push_back(under.getTurn());
    }
    const size_t model = isAmong(item, facingAsTheSecond) ? 1 : 0;
    return model < turns.size() && turns[model];
}
