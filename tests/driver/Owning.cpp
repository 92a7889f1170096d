/*
 * Changes the state of the running GameManager directly or through the game's own unlock and level
 * functions. Nothing here commits the store.
 */
#include "driver/Owning.h"

#include "missions/ItemTexts.h"
#include "missions/LoginGifts.h"
#include "missions/Unlocks.h"
#include "town/GameManager.h"
#include "town/ShopIds.h"
#include "town/ShopLevels.h"
#include "town/ShopManager.h"
#include "town/tables/SpecialItemTables.h"

void ownEverything() {
    GameManager& game = GameManager::get();
    game.progress.townLv = maxTownLevel;
    unlockRanks();
    for (int group = 0; group < Collection::groupCount; ++group) {
        for (int entry = 0; entry < SP_ITEM_DATA[group].size(); ++entry) getSpLogin(group, entry);
    }
    for (const int type : materialTypes) {
        for (int index = 0; index < getLockedMaterialSize(type); ++index) unlockMaterial(type, index);
    }
}

void combineEverything() {
    GameManager& game = GameManager::get();
    for (const int shop : allShopIds) {
        // Pearl shops are recorded by their distance from the first one, which is therefore 0.
        if (isPearlShop(shop)) game.collection.combinedShops.append({shop - firstPearlShop});
    }
    game.collection.combinedFacilities.append({0});
    // Combined materials are numbered from firstCombinedNumber on, for each type anew.
    for (const int type : materialTypes) {
        for (int index = 0; index < getPearlItemSize(type); ++index)
            game.collection.combinedMaterials.append({type, firstCombinedNumber + index});
    }
}

void raiseEveryShop(int level) {
    // Each shop is raised one lvup at a time until getShopLv reports the level; one that is
    // already there is left alone. The level has to be one that every shop can reach, or the loop
    // does not end.
    for (const int shop : allShopIds) {
        if (isCommonShop(shop) || isNewCommonShop(shop)) unlockShop(shop);
        while (getShopLv(shop) < level) ShopManager::get().lvup(shop);
    }
}
