/*
 * Turns the level of a shop into progress of missions. checkGoalsOfShop reads the level that the
 * shop has already reached, gives out the mini missions, goes through the table of town missions
 * and at last opens the shop's own first mission or its sequel. countLevelUp is separate: it is
 * told the new level and adds to the counters that all shops share. What is due at which level
 * stands mostly in the two tables, so a new goal is usually a new row.
 */
#include "town/ShopGoals.h"

#include "missions/Achievements.h"
#include "missions/MissionIds.h"
#include "missions/Recipes.h"
#include "missions/ShopMissions.h"
#include "missions/TownMissions.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ShopExtras.h"
#include "town/ShopLevels.h"
#include "town/ShopManager.h"
#include "town/Tutorials.h"
#include "town/tables/ShopTables.h"

using namespace items;

namespace {

constexpr int anyArea = 0;
// Names for the `open` column, whose value is handed on to townAdd.
constexpr bool opens = true, completes = false;

// A town mission that a level-up of `shop` to `level` or more, made in `area`, opens or completes.
struct LevelGoal {
    // The filters. `area` is compared with the area on show, unless it is anyArea.
    int level;
    ShopId shop;
    int area;
    bool open;
    // The town mission, in the form in which townAdd takes it.
    int row, index;
    int copies = 0;
    // A further demand, asked last; null means none.
    bool (*condition)(const GameManager&) = nullptr;
};

bool areBuiltOut(std::initializer_list<ShopId> ids, int copies) {
    const ShopManager& shops = ShopManager::get();
    // Every shop named must pass both tests: the highest level and the number of copies.
    return std::ranges::all_of(
        ids, [&](int id) { return shops.isTargetLv(id, maxShopLevel) && shops.isTargeted(id, copies, -1); });
}

// A goal shared by several shops has a row for each of them with the same condition. Whichever
// shop gets there last completes the mission: for allThreeShops that may be the fishMarket, the
// vegetableShop or the liquorStore.
bool bothAreaShops(const GameManager&) { return areBuiltOut({firstAreaShop, secondAreaShop}, 0); }
bool allThreeShops(const GameManager&) { return areBuiltOut({fishMarket, vegetableShop, liquorStore}, 2); }
bool tenLeekFields(const GameManager& game) { return game.countStanding(leekField) >= 10; }
bool allProducts(const GameManager& game) { return getProduct(secondAreaShop.number) == maxProducts; }

// clang-format off
constexpr LevelGoal levelGoals[] = {
    {100, secondAreaShop,    3,       opens,     3, 1},
    {100, secondAreaShop,    7,       opens,     7, 4},
    {100, secondAreaShop,    8,       opens,     8, 1},
    {100, firstAreaShop,     9,       opens,     9, 4},
    {100, secondAreaShop,    11,      opens,     11, 13},
    {100, secondAreaShop,    13,      opens,     13, 9},
    {100, ramenShop,         anyArea, opens,     0, 11},
    {100, firstAreaShop,     2,       completes, 2, 2},
    {100, secondAreaShop,    2,       completes, 2, 3},
    {100, vegetableShop,     anyArea, completes, 0, 6},
    {100, butcherShop,       anyArea, completes, 0, 10},
    {100, chineseRestaurant, anyArea, completes, 0, 5},
    {100, potteryShop,       anyArea, completes, 0, 12},
    {100, bookstore,         anyArea, completes, 0, 7, 1},
    {100, pancakeHouse,      anyArea, completes, 4, 10},

    {500, ramenShop,         anyArea, completes, 0, 11},
    {500, liquorStore,       anyArea, completes, 4, 5},
    {500, pennyCandyStore,   anyArea, completes, 0, 1},
    {500, dryCleaner,        anyArea, completes, 0, 13},
    {500, sportsStore,       anyArea, completes, 1, 0},
    {500, charcoalGrillBar,  anyArea, completes, 0, 24},
    {500, firstAreaShop,     1,       completes, 1, 2, 0, bothAreaShops},
    {500, secondAreaShop,    1,       completes, 1, 2, 0, bothAreaShops},
    {500, secondAreaShop,    3,       completes, 3, 1, 5},
    {500, firstAreaShop,     4,       completes, 4, 6},
    {500, firstAreaShop,     5,       completes, 5, 5},
    {500, secondAreaShop,    5,       completes, 5, 2},
    {500, firstAreaShop,     6,       completes, 6, 4},
    {500, secondAreaShop,    6,       completes, 6, 2},
    {500, teaShop,           6,       completes, 6, 5, 1},
    {500, secondAreaShop,    7,       completes, 7, 4},
    {500, secondAreaShop,    8,       completes, 8, 1},
    {500, firstAreaShop,     9,       completes, 9, 4},
    {500, fishMarket,        11,      completes, 11, 3, 0, allThreeShops},
    {500, vegetableShop,     11,      completes, 11, 3, 0, allThreeShops},
    {500, liquorStore,       11,      completes, 11, 3, 0, allThreeShops},
    {500, movieTheater,      11,      completes, 11, 6, 1},
    {500, dentalClinic,      11,      completes, 11, 6, 1},
    {500, secondAreaShop,    11,      completes, 11, 13},
    {500, parfaitParlor,     11,      completes, 11, 4, 1},
    {500, fishingTackleShop, 11,      completes, 11, 5, 1},
    {500, seafoodBoat,       11,      completes, 11, 1, 1},
    {500, vegetableShop,     12,      completes, 12, 10, 2, tenLeekFields},
    {500, dentalClinic,      12,      completes, 12, 7, 1},
    {500, firstAreaShop,     12,      completes, 12, 9},
    {500, secondAreaShop,    13,      completes, 13, 9, 0, allProducts},
};

// The first mission of each shop. Some have a sequel, the next in number.
constexpr struct {
    ShopId shop;
    // The sequel is opened as step + 1, so the number after a step with a sequel must belong to
    // the same shop: ramenShop has 0 and 1, riceShop 4 and 5.
    int step;
    bool hasSequel = false;
} shopMissions[] = {
    {ramenShop, 0, true}, {fishMarket, 2, true}, {vegetableShop, 6}, {butcherShop, 7}, {cornerDiner, 8},
    {chineseRestaurant, 10}, {bakery, 11}, {liquorStore, 16, true}, {iceCreamShop, 18}, {pennyCandyStore, 19, true},
    {riceShop, 4, true}, {flowerShop, 12}, {hardwareStore, 13}, {cameraShop, 14}, {curryHouse, 15}, {tofuShop, 21},
};
// clang-format on

constexpr int firstMissionLevel = 100, sequelLevel = 300;
constexpr int shopOfPrizes = chineseRestaurant.number;
// The place in this list is also the place within a shop's three mini missions.
constexpr int miniMissionLevels[] = {10, 50, 100};

// Each shop has three in a row; those of the last three areas and of the newer shops were added from 1000 on.
int firstMiniMission(int shop, int area) {
    // SHOP_ORDER counts from 1: the first shop has missions 0 to 2, the fifth 12 to 14.
    if (isCommonShop(shop)) return 3 * (SHOP_ORDER[shop] - 1);
    // The island's shops follow from 3 * 36 = 108 on. Like the common and the newer shops, they do
    // not depend on the area.
    if (isPearlShop(shop)) return 3 * (36 + shop - firstPearlShop);
    // The second of the newer shops has 1021 to 1023.
    if (isNewCommonShop(shop)) return 1018 + 3 * (shop - firstNewShop);
    // The two area shops have the same ids everywhere, so here the area is needed to tell their
    // missions apart. The late areas count from the first shop of area 11, which gets
    // firstLateMiniMission itself.
    const int slot = ShopManager::getArrayShopOrder(shop, area);
    return area < pearlIsland
               ? 3 * slot
               : firstLateMiniMission + 3 * (slot - ShopManager::getArrayShopOrder(firstAreaShop.number, 11));
}

void checkTownMissions(GameManager& game, int shop, int level) {
    // All rows are tried, as one level-up may serve several missions. Since a higher level passes
    // too, a goal of 100 that was reached in another area is made good by a later level-up in the
    // right one.
    for (const LevelGoal& goal : levelGoals) {
        if (goal.shop != shop || level < goal.level || (goal.area != anyArea && goal.area != game.nowArea)) continue;
        if (!ShopManager::get().isTargeted(shop, goal.copies, -1) || (goal.condition && !goal.condition(game)))
            continue;
        // A teaShop at level 500 in area 6 that meets the demand for 1 copy calls townAdd(6, 5,
        // false), which completes that mission.
        townAdd(goal.row, goal.index, goal.open);
    }
}

}  // namespace

// The ids form two blocks. The first begins at 0 and ends with the last island shop, the second
// begins at firstLateMiniMission and ends with the last of the newer shops; ids between the blocks
// are refused. A shop added behind these last ones moves the end through its count.
bool isMiniMission(int id) {
    const auto endOf = [](int shop) { return firstMiniMission(shop, anyArea) + std::ssize(miniMissionLevels); };
    if (id < firstLateMiniMission) return id >= 0 && id < endOf(firstPearlShop + pearlShopCount - 1);
    return id < endOf(firstNewShop + newShopCount - 1);
}

void openFirstShopMission(int shop) {
    if (getShopLv(shop) < firstMissionLevel) return;
    // This shop's mission has to wait for the island's tutorial, even if the level is high enough.
    if (shop == shopWithIslandMission && !getTutor(TutorialId::pearlIsland)) return;
    for (const auto& mission : shopMissions) {
        if (mission.shop == shop) shopMissionFinish(mission.step, ShopMissionStep::open);
    }
}

void openSequel(int shop) {
    GameManager& game = GameManager::get();
    if (getShopLv(shop) < sequelLevel) return;
    for (const auto& mission : shopMissions) {
        if (mission.shop != shop || !mission.hasSequel) continue;
        // A sequel needs more than the level: the first mission must be achieved, though the
        // player need not have seen that yet.
        if (game.missions.shop[mission.step] < ShopMissionStatus::achievedUnseen) continue;
        shopMissionFinish(mission.step + 1, ShopMissionStep::open);
    }
}

void openShopMissionOfPrizes() {
    const auto& owned = GameManager::get().collection.spItemOwned[ItemSet::chinatown];
    // Only the first drawnPerGroup pieces of the set count; a single one is enough.
    const bool ownsAny = std::count(owned.begin(), owned.begin() + Collection::drawnPerGroup, true) > 0;
    // Both a piece and a built shop are needed, and either may come first.
    if (!ownsAny || getShopLv(shopOfPrizes) <= 0) return;
    shopMissionFinish(ShopMissionId::chinatownPieces, ShopMissionStep::open);
}

void countLevelUp(int newLevel) {
    missionAdd(MissionId::levelUp, -1, 1);
    // The levels are compared exactly, so call this once for each level gained. Level 100 adds to
    // levelUp and level100, level 500 to levelUp and level500.
    if (newLevel == secondDesignLevel) missionAdd(MissionId::level100, -1, 1);
    if (newLevel != maxShopLevel) return;
    checkAllCombine();
    missionAdd(MissionId::level500, -1, 1);
    newMissionAdd(NewMissionId::threeAtLevel500);
}

void checkGoalsOfShop(int shop) {
    GameManager& game = GameManager::get();
    const int level = getShopLv(shop);
    for (int i = 0; i < std::ssize(miniMissionLevels); ++i) {
        // Mini missions need the exact level: a shop that went from 9 straight to 11 would miss
        // the one for 10. So this has to run after each single level.
        if (level == miniMissionLevels[i]) addMiniMission(firstMiniMission(shop, game.nowArea) + i);
    }
    // The level may just have risen from 0, which is the other half of what this mission needs.
    if (shop == shopOfPrizes) openShopMissionOfPrizes();
    checkTownMissions(game, shop, level);
    // From 300 on the sequel alone is looked at; below that, the first mission. At level 100 the
    // shop's first mission opens here.
    if (level >= sequelLevel) return openSequel(shop);
    openFirstShopMission(shop);
}
