#include "town/ShopLevels.h"

#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "missions/Achievements.h"
#include "missions/MissionIds.h"
#include "missions/SpecialItems.h"
#include "missions/TownMissions.h"
#include "missions/Unlocks.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ShopGoals.h"
#include "town/ShopManager.h"
#include "town/tables/ShopTables.h"

using namespace engine;
using namespace items;

namespace {

std::string designKey(int shop, int area) {
    return isAreaShop(shop) ? format("shop_%d_%d_design", area, shop - firstAreaShop.number)
                            : format("shop_%d_design", shop);
}

// What some shops ask for besides the copies and the level of the shop before them.
bool meetsFurtherNeeds(const GameManager& game, int shop) {
    switch (shop) {
    case vegetableShop.number:
    case flowerShop.number:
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
    if (isUnlocked(BuildType::shop, shop) || !meetsFurtherNeeds(game, shop)) return;

    unlockShop(shop);
    if (shop == fishMarket.number) townAdd(9, 0, true);
    if (shop == iceCreamShop.number) townAdd(4, 4, true);
    if (shop == pennyCandyStore.number && isSPMaterialGet(oldFilmPoster) && isSPMaterialGet(oldPlankFence)) {
        hideMissionAdd(HiddenMissionId::twoPosters, true);
    }
    game.addNews(NewsId::shopUnlocked);
}

}  // namespace

int getShopLv(int shop) { return ShopManager::get().getLv(shop, false); }

int getBookShopLv(int slot) { return ShopManager::get().getLv(slot, true); }

TrillionNumber getLvupPrice(int shop) { return ShopManager::get().getLvupPrice(shop); }

bool canLvup(int shop) {
    const GameManager& game = GameManager::get();
    const int level = getShopLv(shop);
    if (level >= maxShopLevel || ShopManager::getArrayShopOrder(shop, game.nowArea) < 0) return false;
    if (level == 0) return true;  // it comes with the first copy
    return bringsNewDesign(level + 1) ? game.wallet.gold >= goldForNewDesign : game.wallet.money >= getLvupPrice(shop);
}

void lvup(int shop) {
    GameManager& game = GameManager::get();
    if (!canLvup(shop)) return;
    const int level = getShopLv(shop) + 1;
    if (bringsNewDesign(level)) {
        game.addGold(-goldForNewDesign);
    } else if (level > 1) {
        game.addMoney(getLvupPrice(shop), false, true);
    }
    ShopManager::get().lvup(shop);

    countLevelUp(level);
    checkShopUnlock();
    checkGoalsOfShop(shop);

    if (!bringsNewDesign(level)) return;
    setShopDesignLv(shop, game.nowArea, designOfLevel(level));
    if (game.onShopDesignChanged) game.onShopDesignChanged(shop);
}

int getShopDesignLv(int shop, int area) {
    if (area < 0) area = GameManager::get().nowArea;
    const int saved = DataManager::get().loadData(designKey(shop, area), -1);
    if (saved >= 1 && saved <= designOfLevel(maxShopLevel)) return saved;
    return designOfLevel(getBookShopLv(ShopManager::getArrayShopOrder(shop, area)));
}

void setShopDesignLv(int shop, int area, int design) {
    DataManager::get().saveData(designKey(shop, area < 0 ? GameManager::get().nowArea : area), design);
}

void checkShopUnlock() {
    GameManager& game = GameManager::get();
    for (int shop = 1; shop < commonShopCount; ++shop) unlockIfEarned(game, shop, shop - 1, UNLOCK_SHOPLV[shop - 1]);
    for (const NewCommonShop& row : NEW_COMMON_SHOP_DATA) {
        unlockIfEarned(game, row.shop, row.requiredShop, {row.requiredCount, row.requiredLevel});
    }
}
