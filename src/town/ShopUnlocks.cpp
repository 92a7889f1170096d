/*
 * Opens shops once the shop before them has enough copies and a high enough level. Common shops
 * form a chain by id, while newer ones name their required shop in their own table row.
 * checkShopUnlock runs through both, and unlockIfEarned tests the needs, unlocks, and triggers
 * what goes with the new shop. lvup calls it after raising a level.
 */
#include "town/ShopUnlocks.h"

#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "missions/Achievements.h"
#include "missions/MissionIds.h"
#include "missions/SpecialItems.h"
#include "missions/TownMissions.h"
#include "missions/Unlocks.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ShopLevels.h"
#include "town/ShopManager.h"
#include "town/tables/ShopTables.h"

using namespace items;

namespace {

// What some shops ask for besides the copies and the level of the shop before them.
bool meetsFurtherNeeds(const GameManager& game, int shop) {
    switch (shop) {
    case vegetableShop.number:
    case flowerShop.number:
    // The area is given because id 18 would otherwise mean the shop of the area on show.
    case tofuShop.number: return ShopManager::get().isTargeted(firstAreaShop.number, 1, firstArea);
    case chineseRestaurant.number:
    case curryHouse.number: return getShopLv(ramenShop.number) >= 80;
    case potteryShop.number: return game.countStanding(roundFlowerBed) >= 10;
    case movieTheater.number: return DataManager::get().loadData(saveKey::videosSeen, 0) >= 50;
    default: return true;
    }
}

void unlockIfEarned(GameManager& game, int shop, int shopBefore, ShopUnlock need) {
    const ShopManager& shops = ShopManager::get();
    if (!shops.isTargetLv(shopBefore, need.level) || !shops.isTargeted(shopBefore, need.count, -1)) return;
    // Shops already open stop here, so the additions and the news below come once per unlocking.
    if (isUnlocked(BuildType::shop, shop) || !meetsFurtherNeeds(game, shop)) return;

    unlockShop(shop);
    if (shop == fishMarket.number) townAdd(9, 0, true);
    if (shop == iceCreamShop.number) townAdd(4, 4, true);
    // Both items are looked at only in the moment of unlocking; getting the second one later does
    // not bring the mission through here.
    if (shop == pennyCandyStore.number && isSPMaterialGet(oldFilmPoster) && isSPMaterialGet(oldPlankFence)) {
        hideMissionAdd(HiddenMissionId::twoPosters, true);
    }
    game.addNews(NewsId::shopUnlocked);
}

}  // namespace

void checkShopUnlock() {
    GameManager& game = GameManager::get();
    // Shop 0 has no predecessor and is not opened here. Entry n of the table holds what shop n
    // must reach to open shop n + 1.
    for (int shop = 1; shop < commonShopCount; ++shop) unlockIfEarned(game, shop, shop - 1, UNLOCK_SHOPLV[shop - 1]);
    for (const NewCommonShop& row : NEW_COMMON_SHOP_DATA) {
        unlockIfEarned(game, row.shop, row.requiredShop, {row.requiredCount, row.requiredLevel});
    }
}
