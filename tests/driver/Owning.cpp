#include "driver/Owning.h"

#include "town/GameManager.h"
#include "town/ShopIds.h"
#include "town/ShopManager.h"
#include "town/tables/SpecialItemTables.h"

void ownEverything(GameManager& game) {
    game.progress.townLv = maxTownLevel;
    game.unlockRanks();
    for (int group = 0; group < Collection::groupCount; ++group) {
        for (int entry = 0; entry < SP_ITEM_DATA[group].size(); ++entry) game.getSpLogin(group, entry);
    }
    for (const int type : materialTypes) {
        for (int index = 0; index < game.getLockedMaterialSize(type); ++index) game.unlockMaterial(type, index);
    }
}

void combineEverything(GameManager& game) {
    for (const int shop : allShopIds) {
        if (isPearlShop(shop)) game.collection.combinedShops.append({shop - firstPearlShop});
    }
    game.collection.combinedFacilities.append({0});
    for (const int type : materialTypes) {
        for (int index = 0; index < game.getPearlItemSize(type); ++index)
            game.collection.combinedMaterials.append({type, firstCombinedNumber + index});
    }
}

void raiseEveryShop(GameManager& game, int level) {
    for (const int shop : allShopIds) {
        if (isCommonShop(shop) || isNewCommonShop(shop)) game.unlockShop(shop);
        while (game.getShopLv(shop) < level) ShopManager::get().lvup(shop);
    }
}
