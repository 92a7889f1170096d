/*
 * Keeps the counts of item groups in step with the area on show, one item at a time. countItem()
 * finds the item's set, lets ItemCounts::count() apply the two rule tables, and compares the
 * counts before and after to see whether the music must change. The same call refreshes the bonus
 * shop's income, wakes ambient sounds and reports hidden missions. The item must already be in or
 * out of the standing items when countItem() runs.
 */
#include "town/Census.h"

#include "missions/Achievements.h"
#include "missions/MissionIds.h"
#include "missions/SpecialItems.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/Season.h"
#include "town/ShopManager.h"

using namespace items;

namespace {

using C = ItemCounts;

struct SetRule {
    int C::*count;
    std::initializer_list<int> sets;
    // `halloween` rules apply only while the season is on; `unlessGround` leaves out the ground
    // tiles of the set.
    enum { always, halloween, unlessGround } when = always;
};

struct ItemRule {
    int C::*count;
    ItemList items;
    // Added when the item comes and taken off when it goes: one catPond moves catCount by 3 either
    // way.
    int weight = 1;
};

// clang-format off
const SetRule setRules[] = {
    {&C::halloweenCount, {ItemSet::halloween, ItemSet::halloweenCircus, ItemSet::ghostNight}, SetRule::halloween},
    {&C::set16Count, {ItemSet::halloweenCircus}, SetRule::halloween},
    {&C::halloween2021Count, {ItemSet::ghostNight}, SetRule::halloween},
    {&C::christmasCount, {ItemSet::christmas, ItemSet::christmasMarket, ItemSet::christmasTown}},
    {&C::set23Count, {ItemSet::christmasTown}},
    {&C::set3Count, {ItemSet::newYear}},
    {&C::set5Count, {ItemSet::playground}, SetRule::unlessGround},
    {&C::set6Count, {ItemSet::chinatown}},
    {&C::set7Count, {ItemSet::flowerGarden}},
    {&C::set14Count, {ItemSet::beachHoliday}},
    {&C::set21Count, {ItemSet::retroStreet}},
};

// A row has a single weight, so catCount is spread over several rows.
const ItemRule itemRules[] = {
    {&C::specialTileCount, {fishBoneTile, catFlowerBed, catMailbox.to(catFountain), catFaceRug.to(orangeFruitBox)}},
    {&C::catCount, {catnipPatch, concreteBlockWall.to(catEarBench), luckyCatStatue}},
    {&C::catCount, {tallCatTower.to(stackedPipes)}, 2},
    {&C::catCount, {catPond}, 3},
    {&C::catCount, {silverVineTree}, 4},
};
// clang-format on

// The first or the last of these changes the music.
constexpr int C::*musicCounts[] = {&C::halloweenCount, &C::halloween2021Count, &C::christmasCount};
const ItemList musicItems = {newYearPineStand, festivalDanceTower};

constexpr int manyOfASet = 5;

}  // namespace

void ItemCounts::count(Item item, int set, bool halloween, int change) {
    // Stops at 0, since an item can leave that was never counted: a Halloween piece placed before
    // the season and removed during it would otherwise bring the count to -1.
    const auto add = [&](int C::*count, int n) { this->*count = std::max(this->*count + n, 0); };

    // All the rules are tried, as one set may raise several counts: a ghostNight piece raises both
    // halloweenCount and halloween2021Count.
    for (const SetRule& rule : setRules) {
        if (!isIn(set, rule.sets) || (rule.when == SetRule::halloween && !halloween)) continue;
        if (rule.when == SetRule::unlessGround && item.type == BuildType::ground) continue;
        add(rule.count, change);
    }
    for (const ItemRule& rule : itemRules) {
        if (isAmong(item, rule.items)) add(rule.count, change * rule.weight);
    }
    if (isRiverPiece(item)) add(&C::riverCount, change);
    if (isSeaPiece(item)) add(&C::seaCount, change);
}

int countStanding(const GameManager& game, ItemList items) {
    int count = 0;
    for (const ItemRange& run : items) {
        // Runs that overlap would count the same item twice.
        for (int number = run.first; number <= run.last; ++number) count += game.countStanding({run.type, number});
    }
    return count;
}

void GameManager::countItem(Item item, CountReason reason) {
    const int set = getSetNumber(item.type, item.number);
    const bool isRemoved = reason == CountReason::removed;
    const ItemCounts before = counts;
    counts.count(item, set, isInHalloween(), isRemoved ? -1 : 1);

    // After placing, one standing copy means it is the first; after removing, none means it was
    // the last.
    const bool isFirstOrLast = countStanding(item) == (isRemoved ? 0 : 1);
    // Only a step from or to 0 matters: going from 4 to 5 leaves the music alone, going from 1 to
    // 0 does not.
    const auto beganOrEnded = [&](int C::*count) { return (before.*count > 0) != (counts.*count > 0); };
    if (std::ranges::any_of(musicCounts, beganOrEnded) || (isFirstOrLast && isAmong(item, musicItems))) setBGM();
    // bonusSetItems() covers all areas, so pieces that merely load with their area need no new
    // reckoning.
    if (set == shopBonusSet && reason != CountReason::loaded) {
        ShopManager::get().resetMissionIncrease(bonusSetItems());
    }
    if (isRemoved) return;

    if (isFirstOrLast && item == windChimeStall) ambience_.ringSoon();
    if (isFirstOrLast && item == pampasGrass) ambience_.chirpSoon();
    // The item must be of the halloween set, but the count takes in three sets: four ghostNight
    // pieces and then one halloween piece are enough. Loading does not count here, unlike for the
    // two missions below.
    if (set == ItemSet::halloween && reason == CountReason::placed && counts.halloweenCount >= manyOfASet) {
        hideMissionAdd(HiddenMissionId::halloweenGhost, true);
    }
    if (set == ItemSet::christmas && isInXmas()) hideMissionAdd(HiddenMissionId::christmasVisitor, true);
    if (set == shopBonusSet && counts.set6Count >= manyOfASet) hideMissionAdd(HiddenMissionId::bunCook, true);
}
