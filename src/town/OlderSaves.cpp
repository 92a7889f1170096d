// Missions and shops were added to the game over the years. Each start gives a save what it has earned of them.

#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "missions/Achievements.h"
#include "missions/MissionIds.h"
#include "missions/ShopMissions.h"
#include "missions/TownMissions.h"
#include "missions/Unlocks.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ShopExtras.h"
#include "town/ShopGoals.h"
#include "town/ShopManager.h"
#include "town/Tutorials.h"
#include "town/tables/CombineTables.h"
#include "town/tables/ShopTables.h"

using namespace items;

namespace {

// Asks for the highest level, maxShopLevel.
bool isBuiltOut(int shop) { return ShopManager::get().isTargetLv(shop, maxShopLevel); }

// A shop opens here when the shop named as its place is open already. Each row asks afresh, so a
// shop unlocked by one row can open the way for a later one.
void unlockNewerShops(GameManager& game) {
    for (const NewCommonShop& row : NEW_COMMON_SHOP_DATA) {
        if (isUnlocked(BuildType::shop, row.shop) || !isUnlocked(BuildType::shop, row.place)) continue;
        unlockShop(row.shop);
        game.addNews(NewsId::shopUnlocked);
    }
}

// Whether the save had the wedding hall built out when it was first seen.
void noteWeddingHallOnce() {
    constexpr auto key = "check_isCrash1";
    // 0 stands for not looked yet, so the answers are stored as 1 for no and 2 for yes. Once
    // either is there, later starts leave it alone.
    if (DataManager::get().loadData(key, 0) != 0) return;
    DataManager::get().saveData(
        key, ShopManager::get().isTargeted(weddingHall.number, 1, -1) && isBuiltOut(weddingHall.number) ? 2 : 1);
}

// Opens a mission that is still locked, and credits it at once if enough of the item stand
// already. One that is past locked is left alone, so later starts do not credit it again.
void openAndCount(GameManager& game, int row, int index, Item item, int needed) {
    if (game.missions.town[row][index] != TownMissionStatus::locked) return;
    townAdd(row, index, true);
    if (game.countStanding(item) >= needed) townAdd(row, index, false);
}

void catchUpTownMissions(GameManager& game) {
    game.openMissionsOfLevels();
    if (isBuiltOut(liquorStore.number)) townAdd(4, 5, false);
    if (isBuiltOut(fishMarket.number) && ShopManager::get().isTargeted(fishMarket.number, 4, -1)) townAdd(9, 0, false);
    if (isBuiltOut(sportsStore.number)) townAdd(1, 0, false);
    // Two vending machines, or four yellow ginkgo trees, that stood before their mission existed
    // are enough.
    openAndCount(game, 0, 18, vendingMachine, 2);
    openAndCount(game, 4, 7, yellowGinkgoTree, 4);
    if (isUnlocked(liquorStore)) townAdd(4, 4, true);
    if (isUnlocked(fishMarket)) townAdd(9, 0, true);
}

// Counts by the order of opening, which areaOpenedAs() turns into an area. With five areas open,
// the missions of the second to fifth are credited and those of the sixth to ninth set back to 0.
// A tenth open area brings the hidden mission.
void catchUpAreaMissions(GameManager& game) {
    constexpr int townsBeforeIsland = 9;
    for (int n = 2; n <= townsBeforeIsland; ++n) {
        const int mission = missionOfArea(areaOpenedAs(n));
        if (n <= game.progress.openAreaCount) {
            missionAdd(mission, -1, 1);
        } else {
            game.missions.regular.set(mission, 0);
        }
    }
    if (game.progress.openAreaCount > townsBeforeIsland) hideMissionAdd(HiddenMissionId::dancingIbis, true);
}

void catchUpVideoMissions(Missions& missions) {
    // A negative number in the save is taken as 0.
    const int seen = std::max(DataManager::get().loadData(saveKey::videosSeen, 0), 0);
    const auto raiseUnlessClaimed = [&](RememberedNumbers& counters, std::initializer_list<int> ids) {
        for (int id : ids) {
            // Counters below 0 are claimed missions and must stay so. The others only ever rise:
            // with 7 videos seen, 3 becomes 7 and 9 stays 9.
            if (counters[id] >= 0) counters.set(id, std::max(counters[id], seen));
        }
    };
    raiseUnlessClaimed(missions.regular, {49, 50});
    raiseUnlessClaimed(missions.newer, {2, 4, 5});
}

// The pearls that were found are those in hand and those that went into shops.
void catchUpPearlMissions(GameManager& game) {
    // Any other value means that this mission has been counted or claimed, and then all the
    // counting below is skipped, that of the combinations included.
    if (game.missions.regular[pearlMissions[0]] != 0) return;
    const auto countUpTo = [&](int mission, int count) {
        if (count <= 0) return;
        // Set one short, so that missionAdd() makes the last step as it does in play: for 12
        // pearls the counter is set to 11 first. A count of 0 has to return above, since it would
        // store -1 here.
        game.missions.regular.set(mission, count - 1);
        missionAdd(mission, -1, 1);
    };

    const auto& recipes = game.collection.combinedShops.records();
    int64_t pearls = game.getMyPearl();
    for (const auto& recipe : recipes) {
        // The cast turns a negative shop number into a huge one, so a single comparison keeps both
        // ends inside the table. With 5 pearls in hand and recipes that took 3 and 4, the sum is
        // 12.
        if (size_t(recipe.first) < PEARL_SHOP_NEED.size()) pearls += PEARL_SHOP_NEED[recipe.first].pearls;
    }
    // The sum has 64 bits and the counters take an int, so it is capped before the cast.
    for (int mission : pearlMissions) countUpTo(mission, int(std::min<int64_t>(pearls, INT32_MAX)));
    countUpTo(MissionId::fiveCombinations, int(recipes.size()));
}

void catchUpShopMissions() {
    constexpr int firstShop = flowerShop.number, lastShop = curryHouse.number;
    for (int shop : allShopIds) openFirstShopMission(shop);
    for (int shop = firstShop; shop <= lastShop; ++shop) {
        if (!isShopUnlockedExtra(shop)) continue;
        // The missions lie in the order of the shops: the third shop of the range has the third
        // mission. Only the first unlocked shop found is credited, then the loop ends.
        shopMissionFinish(ShopMissionId::firstOfNewShops + shop - firstShop, ShopMissionStep::achieve);
        break;
    }
    openShopMissionOfPrizes();
}

}  // namespace

// Shops are unlocked first, because the town and shop missions further down ask which ones are
// open.
void GameManager::repairOlderSave() {
    unlockNewerShops(*this);
    noteWeddingHallOnce();
    unlockRanks();
    checkUnlockSet();

    catchUpAreaMissions(*this);
    if (missions.newer[NewMissionId::threeAtLevel500] == 0 && isBuiltOut(-1))
        newMissionAdd(NewMissionId::threeAtLevel500);
    catchUpTownMissions(*this);
    if (progress.townLv > islandTownLevel) openIslandMissions();  // at that level its tutorial opens them
    catchUpVideoMissions(missions);
    if (!collection.unlockedMaterials.empty()) missionAdd(MissionId::materialShop, -1, 1);
    // One owned piece of the Japanese garden set is taken as proof of a lottery draw.
    if (isIn(true, collection.spItemOwned[ItemSet::japaneseGarden])) missionAdd(MissionId::firstLottery, -1, 1);
    catchUpPearlMissions(*this);
    hideMissionAdd(HiddenMissionId::ducks, true);
    catchUpShopMissions();
}
