#include "town/Census.h"

#include "missions/Achievements.h"
#include "missions/MissionIds.h"
#include "missions/SpecialItems.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Season.h"
#include "town/ShopManager.h"

using namespace items;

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
    {&C::nature2006Count, {hauntedTree}, When::halloween},
    {&C::nature2070Count, {pumpkinGhostTree}, When::halloween},
    {&C::property2186Count, {circusTheater}, When::halloween},
    {&C::property2187Count, {halloweenCarousel}, When::halloween},
    {&C::property2188Count, {halloweenGoodsShop}, When::halloween},
    {&C::property2189Count, {halloweenCandyShop}, When::halloween},
    {&C::property2192Count, {fortuneTellerStand}, When::halloween},
    {&C::property2198Count, {pumpkinArch}, When::halloween},
    {&C::property2241Count, {oldOutdoorToilet}, When::halloween},
    {&C::object2086Count, {magicTopHat}, When::halloween},
    {&C::object2088Count, {circusNeonSign}, When::halloween},

    {&C::christmasPieceCount, {whiteLightTree, giantSnowGlobe, christmasPyramid, snowCannon}},
    {&C::nature2047Count, {poinsettiaPot}},
    {&C::nature2084Count, {giantFirTree}},
    {&C::property2114Count, {redPhoneBooth}},
    {&C::property2115Count, {christmasMailbox}},
    {&C::property2116Count, {litChristmasCottage.to(litChristmasManor)}},
    {&C::property2209Count, {snowyLogHouse}},
    {&C::property2218Count, {christmasCampTent.to(christmasCampfire)}},
    {&C::property2245Count, {christmasHorseStable}},
    {&C::object2015Count, {littleSnowHut}},
    {&C::object2063Count, {giantSantaBalloon}},
    {&C::object2099Count, {strawGoat}},
    {&C::object2104Count, {woodenChristmasTree}},
    {&C::newYearCount, {newYearPineStand}},
    {&C::object2022Count, {newYearRiceCake}},
    {&C::property2128Count, {darumaDollStall}},

    {&C::riverCount, {straightRiver.to(riverPool), riverMouth.to(riverCurve)}},
    {&C::natureGroupCount, {pinkFlowerPatch.to(roundFlowerBed), teaHedge, tulipCarpet.to(pinkMossCarpet),
                            blueHydrangeaBush.to(purpleIrisClump), tallSunflowers.to(hibiscusBush)}},
    {&C::specialTileCount, {fishBoneTile, catFlowerBed, catMailbox.to(catFountain), catFaceRug.to(orangeFruitBox)}},
    {&C::catCount, {catnipPatch, concreteBlockWall.to(catEarBench), luckyCatStatue}},
    {&C::catCount, {tallCatTower.to(stackedPipes)}, When::always, 2},
    {&C::catCount, {catPond}, When::always, 3},
    {&C::catCount, {silverVineTree}, When::always, 4},
    {&C::bellCount, {windChimeStall}},
    {&C::insectCount, {pampasGrass}},

    {&C::shop1022Count, {catCafe}, When::inArea1},
    {&C::shop1023Count, {catClinic}},
    {&C::shop1024Count, {catGoodsShop}},
    {&C::ground1010Count, {catPawTile}},
    {&C::nature20Count, {whiteBirchTree}},
    {&C::nature26Count, {blueHydrangeaBush, pinkHydrangeaBush.to(rainbowHydrangeaBush)}},
    {&C::nature31Count, {leekField}},
    {&C::nature1009Count, {silverVineTree}},
    {&C::nature1011Count, {catPond}},
    {&C::nature1012Count, {weepingCherryTree, cherryBlossomTree}},
    {&C::nature2006Total, {hauntedTree}},
    {&C::nature2035Count, {beetleSapTree}},
    {&C::nature2054Count, {openSea.to(deepSea)}},
    {&C::nature2065Count, {beachMorningGlory.to(spiralSeashells)}},
    {&C::property1033Count, {redPicnicSheet.to(bluePicnicSheet)}},
    {&C::property1045Count, {otterRiverDen}},
    {&C::property2090Count, {festivalDanceTower}},
    {&C::property2091Count, {liveMusicStage}},
    {&C::property2105Count, {mirrorBallStand}},
    {&C::property2113Count, {midnightClockTower}},
    {&C::property2133Count, {templeBellTower}},
    {&C::property2134Count, {newYearShrine}},
    {&C::property2135Count, {fortunePaperBooth}},
    {&C::property2175Count, {logCampfire}},
    {&C::object16Count, {mapleMoonGate}},
    {&C::object101Count, {rabbitGoddessStatue}},
    {&C::object1006Count, {tallCatTower}},
    {&C::object1007Count, {stackedPipes}},
    {&C::object2001Count, {jackOLanternStack}},
    {&C::object2052Count, {portableShrine}},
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
