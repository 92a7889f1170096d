/*
 * Decides what may lie on what, how many items fit on one spot and which item an ornament belongs
 * to. All answers come from one table of rules, looked up by the upper item. mayStandOn compares
 * item types alone; a Stack then takes the items already lying there one by one, sums their
 * weights and remembers a base, after which lacksBase tells whether a needed one was missing. The
 * host functions find the item that carries an ornament, and layOn fits a cover to it.
 */
#include "town/Stack.h"

#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/ShopManager.h"
#include "town/tables/PlacementTables.h"

using namespace items;

// Which items below add to the height, besides those in the rule's others. With oneOfEach, a
// second copy of the same item fills the stack at once, while different items of the kind weigh
// nothing.
enum class Counts {
    nothing,
    itsLike,
    itsKind,
    oneOfEach,  // of its kind
};

// Only the two cover seats make an item a cover for layOn. The last one lifts the demand for a
// base and raises the limit by one where a base is found.
enum class Seat {
    free,
    cover,       // place, footprint and facing of its base
    lowCover,    // the same, and of several it takes the lowest
    eitherSide,  // needs no base; a base has room for two, unless the first faces as the base does
};

// Weights below an item add up, and it fits while the sum stays under the limit. With limit 5, a
// stand of weight 3 and one potted tree give 4 and leave room; a second tree makes 5 and does not.
struct StackRule {
    ItemList kind;
    int limit = 2;  // the height at which nothing more fits
    Counts counts = Counts::nothing;
    int weight = 1;
    ItemList others = {};  // they may lie under it too, and count
    int othersWeight = 1;
    std::span<const Item> bases = {};  // one of them must
    Seat seat = Seat::free;
};

namespace {

using enum Counts;

// The rules keep only spans of these arrays, so the arrays must live as long as the table; a
// single base needs an array as well.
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
    {{chilledVegetableBasket, chilledSodaBottles.to(chilledWatermelon)}, 2, oneOfEach},
    {{beerCrateSeat.to(foldingChairRow)}, 2, oneOfEach},

    {{newYearPineStand, newYearRiceCake, luckyArrowStand, woodenBattledore.to(bigSpinningTop)}, 2, itsKind},
    {{birdFeeder.to(birdBath)}, 2, itsKind},
    {{redTeaParasol.to(pinkTeaParasol)}, 2, itsKind},
    {{calicoCatBed.to(blueCatEarBed), whiteFurBed.to(strawCatHouse)}, 2, itsKind},
    {{catMailbox.to(kittenMailbox)}, 3, itsKind},
    {{sittingCatLamp.to(stretchingCatLamp)}, 2, itsKind},
    {{redFloatingLantern.to(floatingPaperDolls)}, 2, itsKind},
    {{waysideStoneCouple.to(waysideStoneElder)}, 2, itsKind},
    {{catFoodStand, catWaterStand, automaticCatFountain}, 4, itsKind, 2},
    {{tallCatScratcher.to(roundCatScratcher), cardboardCatBox.to(orangeFruitBox)}, 4, itsKind},
    {{standingSantaBalloon.to(snowmanBalloon)}, 3, itsKind},

    {{pottedPeachBlossom.to(pottedMandarinTree)}, 5, itsKind, 1, {catDollStand}, 3},
    {{longNeckSignboard.to(skeletonSignboard)}, 7, itsKind, 1, {ghostGrassMound}, 4},
    {{persimmonBasket.to(chestnutBasket)}, 2, itsKind, 1, {harvestWorkTable.to(villageWell)}},
    {{roundPartyLantern.to(starPartyLantern)}, 2, itsKind, 2, {redPicnicSheet.to(bluePicnicSheet)}},
    {{redPicnicSheet.to(bluePicnicSheet)}, 2, itsKind, 2, {roundPartyLantern.to(starPartyLantern)}},

    {.kind = {seaweedRock.to(barnacleRock), seaWall.to(seaWallStairs), messageInABottle}, .others = {seashoreEdge}},
    {.kind = {roundCandle.to(waterLilyCandle), deckLanternPost}, .others = {floatingWoodenDeck}},
    {.kind = {youngRiceSeedlings.to(goldenRicePlants)}, .others = {paddyFieldCorner.to(paddyFieldEnd)}},
    {.kind = {channelWaterWheel}, .others = {stoneWaterChannel}},

    {.kind = {treeLightChain, treeFlagString, pumpkinTreeOrnaments.to(batTreeOrnaments)}, .bases = trees},
    // A topiary shows them, but is too small to keep them.
    {.kind = {pearlTreeLights, pearlTreeOrnaments}, .others = {coneTopiary}, .othersWeight = 2, .bases = trees},
    {.kind = {summerBalloonGarland}, .bases = sapTree},
    {.kind = {graveWaterTub}, .bases = graves},
    {.kind = {firTreeBirdhouse}, .bases = firTree, .seat = Seat::cover},
    {.kind = {boneSignpost, redPinwheel}, .counts = itsLike, .others = {ghostGrassMound}, .bases = mound,
     .seat = Seat::eitherSide},
    {.kind = {snowCover}, .bases = SNOW_ITEM, .seat = Seat::cover},
    {.kind = {paperTalisman}, .bases = CHARM_ITEM, .seat = Seat::cover},
    {.kind = {oldFilmPoster.to(oldDrinkPoster)}, .bases = POSTER_ITEM, .seat = Seat::lowCover},
    {.kind = {christmasGarlandSet}, .bases = DECO_ITEM, .seat = Seat::lowCover},
};
// clang-format on

const StackRule* ruleOf(Item item) {
    // The first matching rule wins, so an item listed in two kinds would follow the earlier one.
    const auto rule = std::ranges::find_if(stackRules, [&](const StackRule& each) { return isAmong(item, each.kind); });
    return rule == std::end(stackRules) ? nullptr : rule;
}

std::span<const Item> basesNeededBy(const StackRule* rule) {
    return rule && rule->seat != Seat::eitherSide ? rule->bases : std::span<const Item>();
}

// This rests on the order of the BuildType values: ground and whatever is declared after it count
// as material.
bool isMaterial(Item item) { return item.type >= BuildType::ground; }

// The movie theater carries ornaments only at the highest shop level. mayStandOn does not ask
// this, so it can allow a poster for which a Stack later finds no base.
bool isBase(Item item, const StackRule& rule) {
    return isIn(item, rule.bases) &&
           (item != posterShopWhenBuiltOut || ShopManager::get().isTargetLv(item.number, maxShopLevel));
}

// Returns a pointer into the given span, valid only as long as its items stay in place, or null if
// no base suits.
template <class Suits>
const Build* hostAmong(std::span<const Build> below, const Build& ornament, Suits suits) {
    const StackRule* rule = ruleOf(ornament.getItem());
    const Build* host = nullptr;
    for (const Build& build : below) {
        if (!rule || !isBase(build.getItem(), *rule) || !suits(build)) continue;
        // Large items lie lowest, wherever an older save lists them.
        const bool liesHigher = host && build.getSize() <= host->getSize();
        // A low cover moves on only to a strictly larger base, so among equal sizes the first
        // listed stays. For the other seats the last suitable one wins.
        if (rule->seat != Seat::lowCover || !liesHigher) host = &build;
    }
    return host;
}

}  // namespace

bool areOfOneKind(Item item, Item other) {
    const StackRule* rule = ruleOf(item);
    return rule && (rule->counts == itsKind || rule->counts == oneOfEach) && isAmong(other, rule->kind);
}

bool standsAmongItsLike(Item item) {
    const StackRule* rule = ruleOf(item);
    // A weight that reaches the limit lets no second one in: the party lanterns weigh 2 with limit
    // 2, yet a picnic sheet below them weighs 1 and leaves room.
    return rule && rule->counts != nothing && rule->weight < rule->limit;
}

std::span<const Item> basesFor(Item item) { return basesNeededBy(ruleOf(item)); }

// Judges the pair of types only. How many fit, and whether the base is ready, is for Stack::add
// and lacksBase to say.
bool mayStandOn(Item upper, Item lower) {
    if (!isMaterial(upper)) return false;
    if (isOverBuildItem(lower)) return true;
    if (isOverBuildItem(upper) && isMaterial(lower) && !oldFilmPoster.to(oldDrinkPoster).contains(lower)) return true;
    const StackRule* rule = ruleOf(upper);
    if (!rule) return false;
    return isAmong(lower, rule->others) || isIn(lower, rule->bases) || areOfOneKind(upper, lower) ||
           (rule->counts == itsLike && lower == upper);
}

Stack::Stack(Item item) : item_(item), rule_(ruleOf(item)) {}

// Returns whether there is still room above this item; without a rule there is no limit. The
// address of a base is kept, so the item must outlive the Stack.
bool Stack::add(const Build& under) {
    if (!rule_) return true;
    height_ += weightOf(under);
    if (isBase(under.getItem(), *rule_)) base_ = &under;
    // The comparison counts as 1 when true, so a signpost on a mound has limit 3 instead of 2.
    return height_ < rule_->limit + (rule_->seat == Seat::eitherSide && base_);
}

// Needs a rule, which add has checked. The others come first, so their own weight applies whatever
// the rule counts.
int Stack::weightOf(const Build& under) const {
    const Item item = under.getItem();
    if (isAmong(item, rule_->others)) return rule_->othersWeight;
    if (rule_->counts == itsKind) return isAmong(item, rule_->kind) ? rule_->weight : 0;
    if (rule_->counts == nothing || item != item_) return 0;
    if (rule_->counts == oneOfEach) return rule_->limit;
    // The base must have been added before the signposts, or its facing is not known here. On a
    // mound, which weighs 1, a signpost turned another way makes 2 and leaves room under 3; one
    // facing as the mound does makes 3 and closes the stack.
    return rule_->weight + (rule_->seat == Seat::eitherSide && base_ && base_->getTurn() == under.getTurn());
}

// Items without a rule, or whose rule names no required base, lack nothing.
bool Stack::lacksBase() const { return !base_ && !basesNeededBy(rule_).empty(); }

const Build* hostAt(const Build& ornament, std::span<const Build> below) {
    return hostAmong(below, ornament, [&](const Build& build) { return build.covers(ornament.getLocation(), false); });
}

// A base that the ornament matches as a whole goes before one that merely covers its location,
// which matters where several bases overlap.
const Build* hostOf(const Build& ornament, std::span<const Build> below) {
    const Build* host = hostAmong(below, ornament, [&](const Build& build) { return build.standsAs(ornament); });
    return host ? host : hostAt(ornament, below);
}

// Compares location and facing but not size, and falls back on a base that covers the location.
const Build* savedHostOf(const Build& cover, std::span<const Build> below) {
    const auto sharesPlace = [&](const Build& build) {
        return build.getLocation() == cover.getLocation() && build.getTurn() == cover.getTurn();
    };
    const Build* host = hostAmong(below, cover, sharesPlace);
    return host ? host : hostAt(cover, below);
}

bool isCover(Item item) {
    const StackRule* rule = ruleOf(item);
    return rule && (rule->seat == Seat::cover || rule->seat == Seat::lowCover);
}

void layOn(Build& cover, const Build* host) {
    if (!isCover(cover.getItem())) return;
    // The size is set back first, so a cover without a host keeps a footprint of 1, and what lieOn
    // sets from the host is not overwritten.
    cover.setSize(1, false);
    if (host) cover.lieOn(*host);
}
