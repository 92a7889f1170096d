#include "town/Stack.h"

#include <span>

#include "town/ItemNames.h"
#include "town/ShopManager.h"
#include "town/tables/PlacementTables.h"

using namespace items;

enum class Counts { none, itsLike, itsKind };

enum class Seat {
    free,
    facing,      // as its base
    cover,       // place, footprint and facing of its base
    eitherSide,  // needs no base; a base has room for two, unless the first faces as the base does
};

struct StackRule {
    ItemList kind;
    int limit;  // the height at which nothing more fits
    Counts counts;
    int weight = 1;
    ItemList others = {};  // that count too
    int othersWeight = 1;
    std::span<const Item> bases = {};
    Seat seat = Seat::free;
};

namespace {

using enum Counts;

constexpr Item plainTrees[] = {roundLeafTree, tallPoplarTree, broadOakTree};
constexpr Item trees[] = {roundLeafTree, tallPoplarTree, broadOakTree, coneTopiary};
constexpr Item sapTree[] = {beetleSapTree};
constexpr Item firTree[] = {giantFirTree};
constexpr Item graves[] = {grayGravestone, blackGravestone, twoTailedCat};
constexpr Item mound[] = {ghostGrassMound};
constexpr Item posterShopWhenBuiltOut = movieTheater;

// clang-format off
const StackRule stackRules[] = {
    {{pinkFlowerPatch.to(yellowFlowerPatch), snailLeafPlant, morningGloryPot, vendingMachine, redMailbox,
      umbrellaFrogStatue.to(frogFountain), starFestivalBamboo}, 2, itsLike},
    {{littleFirTree, streetTrashCan, bigCandyCane, nutcrackerSoldier}, 3, itsLike},
    {{peachPaperLantern}, 4, itsLike},
    {{chilledVegetableBasket, beerCrateSeat.to(foldingChairRow), chilledSodaBottles.to(chilledWatermelon)}, 2, itsLike,
     2},

    {{newYearPineStand, newYearRiceCake, luckyArrowStand, woodenBattledore.to(bigSpinningTop)}, 2, itsKind},
    {{birdFeeder.to(birdBath)}, 2, itsKind},
    {{roundPartyLantern.to(bluePicnicSheet)}, 2, itsKind},
    {{redTeaParasol.to(pinkTeaParasol)}, 2, itsKind},
    {{calicoCatBed.to(blueCatEarBed), whiteFurBed.to(strawCatHouse)}, 2, itsKind},
    {{catMailbox.to(kittenMailbox)}, 3, itsKind},
    {{sittingCatLamp.to(stretchingCatLamp)}, 2, itsKind},
    {{redFloatingLantern.to(floatingPaperDolls)}, 2, itsKind},
    {{waysideStoneCouple.to(waysideStoneElder)}, 2, itsKind},
    {{catFoodStand, catWaterStand, automaticCatFountain}, 4, itsKind, 2},
    {{tallCatScratcher.to(roundCatScratcher), cardboardCatBox.to(orangeFruitBox)}, 4, itsKind},
    {{standingSantaBalloon.to(snowmanBalloon)}, 3, itsKind},

    {{pottedPeachBlossom.to(pottedMandarinTree), catDollStand}, 5, itsKind, 1, {catDollStand}, 3},
    {{longNeckSignboard.to(skeletonSignboard)}, 7, itsKind, 1, {ghostGrassMound}, 4},
    {{persimmonBasket.to(chestnutBasket)}, 2, itsKind, 1, {harvestWorkTable.to(villageWell)}},
    {{seaweedRock.to(barnacleRock), seaWall.to(seaWallStairs), messageInABottle}, 2, none, 1, {seashoreEdge}},

    {.kind = {treeLightChain, treeFlagString, pumpkinTreeOrnaments.to(batTreeOrnaments)}, .limit = 2, .counts = itsKind,
     .bases = trees},
    {.kind = {pearlTreeLights, pearlTreeOrnaments}, .limit = 2, .counts = itsKind, .bases = plainTrees},
    {.kind = {summerBalloonGarland}, .limit = 2, .counts = none, .others = {beetleSapTree}, .bases = sapTree},
    {.kind = {graveWaterTub}, .limit = 2, .counts = none, .others = {grayGravestone.to(blackGravestone), twoTailedCat},
     .bases = graves},
    {.kind = {firTreeBirdhouse}, .limit = 2, .counts = itsLike, .others = {giantFirTree}, .bases = firTree,
     .seat = Seat::facing},
    {.kind = {boneSignpost, redPinwheel}, .limit = 2, .counts = itsLike, .others = {ghostGrassMound},
     .bases = mound, .seat = Seat::eitherSide},
    {.kind = {snowCover}, .limit = 2, .counts = itsLike, .bases = SNOW_ITEM, .seat = Seat::cover},
    {.kind = {oldFilmPoster.to(oldDrinkPoster)}, .limit = 2, .counts = itsLike, .bases = POSTER_ITEM,
     .seat = Seat::cover},
    {.kind = {paperTalisman}, .limit = 2, .counts = itsLike, .bases = CHARM_ITEM, .seat = Seat::cover},
    {.kind = {christmasGarlandSet}, .limit = 2, .counts = itsLike, .bases = DECO_ITEM, .seat = Seat::cover},
};
// clang-format on

const StackRule* ruleOf(Item item) {
    const auto rule = std::ranges::find_if(stackRules, [&](const StackRule& each) { return isAmong(item, each.kind); });
    return rule == std::end(stackRules) ? nullptr : rule;
}

}  // namespace

Stack::Stack(Item item) : item_(item), rule_(ruleOf(item)) {}

bool Stack::add(const Build& under) {
    if (!rule_) return true;
    const Item item = under.getItem();
    height_ += weightOf(under);
    if (isIn(item, rule_->bases)) {
        const bool tooSmall =
            item == posterShopWhenBuiltOut && !ShopManager::get().isTargetLv(item.number, maxShopLevel);
        base_ = tooSmall ? nullptr : &under;
    }
    return height_ < rule_->limit + (rule_->seat == Seat::eitherSide && base_);
}

int Stack::weightOf(const Build& under) const {
    const Item item = under.getItem();
    if (isAmong(item, rule_->others)) return rule_->othersWeight;
    const bool counted =
        rule_->counts == itsKind ? isAmong(item, rule_->kind) : rule_->counts == itsLike && item == item_;
    if (!counted) return 0;
    return rule_->weight + (rule_->seat == Seat::eitherSide && base_ && base_->getTurn() == under.getTurn());
}

bool Stack::lacksBase() const { return rule_ && !rule_->bases.empty() && rule_->seat != Seat::eitherSide && !base_; }

void Stack::seat(Build& build) const {
    if (!base_) return;
    if (rule_->seat == Seat::facing) build.face(base_->getTurn());
    if (rule_->seat == Seat::cover) build.lieOn(*base_);
}

bool isCover(Item item) {
    const StackRule* rule = ruleOf(item);
    return rule && rule->seat == Seat::cover;
}

void takeOff(Build& cover) {
    if (isCover(cover.getItem())) cover.setSize(1, false);
}

void layDown(Build& cover, const std::vector<Build>& builds) {
    if (!isCover(cover.getItem())) return;
    takeOff(cover);
    Stack stack(cover.getItem());
    for (const Build& build : builds) {
        if (build.covers(cover.getLocation(), false)) stack.add(build);
    }
    stack.seat(cover);
}
