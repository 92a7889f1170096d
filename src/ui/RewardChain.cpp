/*
 * Shows what the player has been given and chains what follows. A shop comes as a recipe, and its
 * closing leads to combineNoticeBtnCallback. Below the island's town level a rank notice comes in
 * between; both ways end in showWhatFollowsRecipe, which for the fortune shop goes back to
 * showNewMaterialDialog with the ground that belongs to it.
 */
#include "missions/Books.h"
#include "missions/GhostPages.h"
#include "missions/NewYearFortune.h"
#include "missions/Recipes.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"
#include "ui/UILayer.h"
#include "ui/rewards/RewardDialogs.h"

void UILayer::showNewMaterialDialog(int type, int number, int type2, int number2) {
    if (type == BuildType::shop) {
        checkAllCombine();
        auto& recipe = dialogs.open<RecipeDialog>(Container::reward, number);
        recipe.onClosed = [this, number] { combineNoticeBtnCallback(number); };
        return;
    }
    // One dialog names both items. A negative type2, the default, means there is no second one.
    std::vector<Item> items{{type, number}};
    if (type2 >= 0) items.push_back({type2, number2});
    dialogs.open<ItemDialog>(Container::reward, items);
}

// All the ghosts of the book have been found.
void UILayer::giveGhostReward() {
    AudioManager::get().playSfx("HALLOWEEN2021_ALL_OBAKE_SFX");
    takeGhostReward();
    showNewMaterialDialog(BuildType::shop, ghostRewardShop);
}

void UILayer::combineNoticeBtnCallback(int shop) {
    // From the island's level on there is no rank notice, so the chain goes on at once.
    if (GameManager::get().progress.townLv >= islandTownLevel) return showWhatFollowsRecipe(shop);
    showPearlShopDialog(shop);
    AudioManager::get().playSfx("LVUP_SEF");
}

void UILayer::showPearlShopDialog(int shop) {
    dialogs.open<RankLimitNotice>(Container::reward, shop).onClosed = [this, shop] { showWhatFollowsRecipe(shop); };
}

void UILayer::showWhatFollowsRecipe(int shop) {
    if (shop == fortuneShop.number) {
        AudioManager::get().playSfx("RECEIVED_SEF");
        return showNewMaterialDialog(fortuneGround.type, fortuneGround.number);
    }
    AudioManager::get().playSfx("LVUP_SEF");
}

void UILayer::showGoldDialog(int amount) { dialogs.open<GoldDialog>(Container::reward, amount); }

void UILayer::createNewInfor() { dialogs.open<NewShopNotice>(Container::offline); }
