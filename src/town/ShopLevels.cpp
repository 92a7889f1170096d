/*
 * Answers which level and design a shop has, and carries out a level-up. lvup asks canLvup, takes
 * the payment, raises the record in ShopManager, then informs the missions and unlocks, and saves
 * a new design last. Levels come from ShopManager and designs from DataManager, so a saved design
 * can differ from the one that the level would give.
 */
#include "town/ShopLevels.h"

#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "town/GameManager.h"
#include "town/ShopGoals.h"
#include "town/ShopManager.h"
#include "town/ShopUnlocks.h"

using namespace engine;

namespace {

// The ids 18 and 19 recur in the areas, so their key names the area too: shop 19 in area 3 gives
// shop_3_1_design. Other shops have one key for all areas.
std::string designKey(int shop, int area) {
    return isAreaShop(shop) ? fillIn("shop_%d_%d_design", area, shop - firstAreaShop.number)
                            : fillIn("shop_%d_design", shop);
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
        // The price follows from the level held so far, so it must be read before the record is
        // raised.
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
    // The default -1 fails the range check below, so a shop without a saved design gets that of
    // its level.
    const int saved = DataManager::get().loadData(designKey(shop, area), -1);
    if (saved >= 1 && saved <= designOfLevel(maxShopLevel)) return saved;
    return designOfLevel(getBookShopLv(ShopManager::getArrayShopOrder(shop, area)));
}

void setShopDesignLv(int shop, int area, int design) {
    DataManager::get().saveData(designKey(shop, area < 0 ? GameManager::get().nowArea : area), design);
}
