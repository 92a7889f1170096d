/*
 * Works out how high an item lies on its anchor tile, and which way it would face, from the builds
 * that share it. Both public functions walk the list from the bottom up, skip what has another
 * location, and put each remaining pair to the tables: heightOver adds up heights, facesAs picks
 * the facings to follow. In the height table the first row that holds decides, so a narrow
 * exception must stand before a wider row.
 */
#include "town/StackOrder.h"

#include "town/BuildsByIndex.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Stack.h"

using namespace items;

namespace {

struct Relation {
    ItemList items, under;
    int height = 1;

    // The order of the arguments matters: item is the upper one, other what lies under it. So
    // catDollStand on a pottedPeachBlossom gets 1, while the blossom on the stand gets 2.
    bool holds(Item item, Item other) const { return isAmong(item, items) && isAmong(other, under); }
};

constexpr int byFacing = -1;  // 4 on a base that faces the same way, else 2

// clang-format off
// These raise whatever shares their tile, unless a row below says otherwise.
const ItemList commonStackers = {
    newYearPineStand, newYearRiceCake, luckyArrowStand, woodenBattledore.to(bigSpinningTop), birdFeeder.to(birdBath),
    redTeaParasol.to(pinkTeaParasol), calicoCatBed.to(blueCatEarBed), whiteFurBed.to(strawCatHouse),
    waysideStoneCouple.to(waysideStoneElder), catFoodStand, catWaterStand, automaticCatFountain};

// Those of one kind raise each other by 1 too.
const Relation heights[] = {
    {{chilledVegetableBasket, chilledSodaBottles.to(chilledWatermelon)}, commonStackers, 0},
    {{roundPartyLantern.to(bluePicnicSheet)}, {roundPartyLantern.to(bluePicnicSheet)}, 0},
    {{swanIceSculpture.to(castleIceSculpture)}, {swanIceSculpture.to(castleIceSculpture)}},
    {{smallLightFloor.to(giftRibbonFloor), bananaPlant.to(pineapplePlant), longGardenPool.to(brickArchBridge)},
     {standingSantaBalloon.to(snowmanBalloon)}},
    {{persimmonBasket.to(chestnutBasket)}, {harvestWorkTable.to(villageWell)}},
    {{persimmonBasket.to(chestnutBasket)},
     {calicoCatBed.to(blueCatEarBed), whiteFurBed.to(strawCatHouse), waysideStoneCouple.to(waysideStoneElder),
      catFoodStand, catWaterStand, automaticCatFountain}, 0},
    {{catDollStand}, {pottedPeachBlossom.to(pottedMandarinTree)}},
    {{pottedPeachBlossom.to(pottedMandarinTree)}, {catDollStand}, 2},
    {{longNeckSignboard.to(skeletonSignboard)}, {ghostGrassMound}, 7},
    {{boneSignpost, redPinwheel}, {ghostGrassMound}, byFacing},
};

// Who takes the facing of others than its like.
const ItemList facingAsTheirKind = {
    persimmonBasket.to(chestnutBasket), catFoodStand, catWaterStand, automaticCatFountain,
    waysideStoneCouple.to(waysideStoneElder), pottedPeachBlossom.to(pottedMandarinTree),
    longNeckSignboard.to(skeletonSignboard), sittingCatLamp.to(stretchingCatLamp),
    redFloatingLantern.to(floatingPaperDolls)};
const Relation facings[] = {
    {{persimmonBasket.to(chestnutBasket)}, {harvestWorkTable.to(villageWell)}},
    {{boneSignpost.to(skeletonSignboard), redPinwheel}, {ghostGrassMound}},
};
const ItemList facingAsTheSecond = {peachPaperLantern, pottedPeachBlossom.to(pottedMandarinTree)};
const Relation facingAway = {{pottedPeachBlossom.to(pottedMandarinTree)}, {catDollStand}};
// clang-format on

int heightOver(const Build& build, const Build& under) {
    const Item item = build.getItem(), other = under.getItem();
    // Equal items are settled before the table: two of roundPartyLantern give 1, though the row
    // for their range gives 0 to two different ones.
    if (item == other) return 1;
    for (const Relation& row : heights) {
        if (!row.holds(item, other)) continue;
        if (row.height != byFacing) return row.height;
        return build.getTurn() == under.getTurn() ? 4 : 2;
    }
    // The bool becomes 1 or 0. Some rows with height 0 exist to stop this: persimmonBasket over
    // catFoodStand would get 1 here, as the stand is a common stacker.
    return areOfOneKind(item, other) || isAmong(other, commonStackers);
}

bool facesAs(Item item, Item other) {
    if (item == other || (isAmong(item, facingAsTheirKind) && areOfOneKind(item, other))) return true;
    return std::ranges::any_of(facings, [&](const Relation& row) { return row.holds(item, other); });
}

}  // namespace

int getNumberOfSameMaterial(int i, bool countAll) {
    const GameManager& game = GameManager::get();
    const Build& build = game.buildAt(i);
    // With countAll a built item meets itself in the list and gets 1 from the equal test. A
    // negative i has no entry there, so it starts at 1 instead.
    int height = countAll && i < 0;
    for (const Build& under : countAll ? std::span(game.builds) : game.buildsBelow(i)) {
        if (under.getLocation() == build.getLocation()) height += heightOver(build, under);
    }
    return height;
}

bool getTurnOfSameMaterial(int i) {
    const GameManager& game = GameManager::get();
    const Item item = game.buildAt(i).getItem();
    std::vector<bool> turns;
    for (const Build& under : game.buildsBelow(i)) {
        if (under.getLocation() != getBuildLocation(i)) continue;
        // This ends the search at once, whatever facings were gathered from further down.
        if (facingAway.holds(item, under.getItem())) return !under.getTurn();
        if (facesAs(item, under.getItem())) turns.push_back(under.getTurn());
    }
    // Counted from the bottom: 0 is the lowest match, 1 the next above it. With a single match a
    // peachPaperLantern finds no second, and the answer is false.
    const size_t model = isAmong(item, facingAsTheSecond) ? 1 : 0;
    return model < turns.size() && turns[model];
}
