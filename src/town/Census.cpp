#include "town/Census.h"

#include "missions/MissionIds.h"
#include "town/GameManager.h"
#include "town/ShopManager.h"

using namespace itemWords;

namespace {

using C = ItemCounts;

enum class When { always, halloween, inArea1, unlessGround };

struct SetRule {
    int C::*count;
    std::initializer_list<int> sets;
    When when = When::always;
};

struct ItemRule {
    int C::*count;
    ItemList items;
    When when = When::always;
    int weight = 1;
};

// clang-format off
const SetRule setRules[] = {
    {&C::halloweenCount, {1, 16, 22}, When::halloween},
    {&C::set16Count, {16}, When::halloween},
    {&C::halloween2021Count, {22}, When::halloween},
    {&C::christmasCount, {2, 18, 23}},
    {&C::set23Count, {23}},
    {&C::set3Count, {3}},
    {&C::set5Count, {5}, When::unlessGround},
    {&C::set6Count, {6}},
    {&C::set7Count, {7}},
    {&C::set14Count, {14}},
    {&C::set21Count, {21}},
};

const ItemRule itemRules[] = {
    {&C::nature2006Count, {nature(2006)}, When::halloween},
    {&C::nature2070Count, {nature(2070)}, When::halloween},
    {&C::property2186Count, {property(2186)}, When::halloween},
    {&C::property2187Count, {property(2187)}, When::halloween},
    {&C::property2188Count, {property(2188)}, When::halloween},
    {&C::property2189Count, {property(2189)}, When::halloween},
    {&C::property2192Count, {property(2192)}, When::halloween},
    {&C::property2198Count, {property(2198)}, When::halloween},
    {&C::property2241Count, {property(2241)}, When::halloween},
    {&C::object2086Count, {object(2086)}, When::halloween},
    {&C::object2088Count, {object(2088)}, When::halloween},

    {&C::christmasPieceCount, {nature(2044), object(2009), object(2105), object(2125)}},
    {&C::nature2047Count, {nature(2047)}},
    {&C::nature2084Count, {nature(2084)}},
    {&C::property2114Count, {property(2114)}},
    {&C::property2115Count, {property(2115)}},
    {&C::property2116Count, {property(2116, 2117)}},
    {&C::property2209Count, {property(2209)}},
    {&C::property2218Count, {property(2218, 2221)}},
    {&C::property2245Count, {property(2245)}},
    {&C::object2015Count, {object(2015)}},
    {&C::object2063Count, {object(2063)}},
    {&C::object2099Count, {object(2099)}},
    {&C::object2104Count, {object(2104)}},
    {&C::newYearCount, {nature(2009)}},
    {&C::object2022Count, {object(2022)}},
    {&C::property2128Count, {property(2128)}},

    {&C::riverCount, {nature(6, 12), nature(24, 25)}},
    {&C::natureGroupCount, {nature(0, 2), nature(18), nature(22, 23), nature(26, 27), nature(1005, 1006)}},
    {&C::specialTileCount, {ground(1037), nature(1042), property(1084, 1088), object(1029, 1035)}},
    {&C::catCount, {nature(1010), property(1027, 1029), object(1005)}},
    {&C::catCount, {object(1006, 1007)}, When::always, 2},
    {&C::catCount, {nature(1011)}, When::always, 3},
    {&C::catCount, {nature(1009)}, When::always, 4},
    {&C::bellCount, {property(2097)}},
    {&C::insectCount, {nature(1026)}},

    {&C::shop1022Count, {shop(1022)}, When::inArea1},
    {&C::shop1023Count, {shop(1023)}},
    {&C::shop1024Count, {shop(1024)}},
    {&C::ground1010Count, {ground(1010)}},
    {&C::nature20Count, {nature(20)}},
    {&C::nature26Count, {nature(26), nature(1033, 1036)}},
    {&C::nature31Count, {nature(31)}},
    {&C::nature1009Count, {nature(1009)}},
    {&C::nature1011Count, {nature(1011)}},
    {&C::nature1012Count, {nature(19), nature(1012)}},
    {&C::nature2006Total, {nature(2006)}},
    {&C::nature2035Count, {nature(2035)}},
    {&C::nature2054Count, {nature(2054, 2056)}},
    {&C::nature2065Count, {nature(2064, 2066)}},
    {&C::property1033Count, {property(1033, 1034)}},
    {&C::property1045Count, {property(1045)}},
    {&C::property2090Count, {property(2090)}},
    {&C::property2091Count, {property(2091)}},
    {&C::property2105Count, {property(2105)}},
    {&C::property2113Count, {property(2113)}},
    {&C::property2133Count, {property(2133)}},
    {&C::property2134Count, {property(2134)}},
    {&C::property2135Count, {property(2135)}},
    {&C::property2175Count, {property(2175)}},
    {&C::object16Count, {object(16)}},
    {&C::object101Count, {object(101)}},
    {&C::object1006Count, {object(1006)}},
    {&C::object1007Count, {object(1007)}},
    {&C::object2001Count, {object(2001)}},
    {&C::object2052Count, {object(2052)}},
};
// clang-format on

// The first or the last of these changes the music.
constexpr int C::*musicCounts[] = {&C::halloweenCount, &C::halloween2021Count, &C::christmasCount, &C::newYearCount,
                                   &C::property2090Count};

constexpr int halloweenSet = 1, christmasSet = 2;
constexpr int manyOfASet = 5;

}  // namespace

void ItemCounts::count(Item item, int set, int area, bool halloween, int change) {
    const auto holds = [&](When when) {
        return when == When::always || (when == When::halloween && halloween) || (when == When::inArea1 && area == 1) ||
               (when == When::unlessGround && item.type != BuildType::ground);
    };
    const auto add = [&](int C::*count, int n) { this->*count = std::max(this->*count + n, 0); };

    for (const SetRule& rule : setRules) {
        if (isIn(set, rule.sets) && holds(rule.when)) add(rule.count, change);
    }
    for (const ItemRule& rule : itemRules) {
        if (isAmong(item, rule.items) && holds(rule.when)) add(rule.count, change * rule.weight);
    }
}

void GameManager::countItem(Item item, CountReason reason) {
    const int set = getSetNumber(item.type, item.number);
    const ItemCounts before = counts;
    counts.count(item, set, nowArea, isInHalloween(), reason == CountReason::removed ? -1 : 1);

    const auto beganOrEnded = [&](int C::*count) { return (before.*count > 0) != (counts.*count > 0); };
    if (std::ranges::any_of(musicCounts, beganOrEnded)) setBGM();
    if (set == shopBonusSet && reason != CountReason::loaded) {
        ShopManager::get().resetMissionIncrease(bonusSetItems());
    }
    if (reason == CountReason::removed) return;

    if (beganOrEnded(&C::bellCount)) ambience_.ringSoon();
    if (beganOrEnded(&C::insectCount)) ambience_.chirpSoon();
    if (set == halloweenSet && reason == CountReason::placed && counts.halloweenCount >= manyOfASet) {
        hideMissionAdd(HiddenMissionId::halloweenGhost, true);
    }
    if (set == christmasSet && isInXmas()) hideMissionAdd(HiddenMissionId::christmasVisitor, true);
    if (set == shopBonusSet && counts.set6Count >= manyOfASet) hideMissionAdd(HiddenMissionId::bunCook, true);
}
