/*
 * Lets the rest of the game ask about a shop by its id, and adds what ShopManager is not given
 * otherwise: the area on show, the wallet and the missions. An extra product is bought by asking
 * canBuyShopExtra and then calling buyShopExtra, which takes the gold, unlocks the product and
 * achieves the shop's choice mission.
 */
#include "town/ShopExtras.h"

#include <algorithm>

#include "missions/ShopMissions.h"
#include "town/GameManager.h"
#include "town/ShopManager.h"
#include "town/tables/MissionTables.h"

int getProduct(int shop) { return ShopManager::get().getProduct(shop); }
int getShopExtraNum(int shop) { return ShopManager::get().getExtraNum(shop); }
void resetShopExtra(int shop, int choice) { ShopManager::get().resetExtra(shop, choice); }
bool isShopUnlockedExtra(int shop) { return ShopManager::get().isUnlockedExtra(shop); }

void unlockShopExtra(int shop) {
    ShopManager::get().unlockExtra(shop);
    for (int step = 0; step < std::ssize(SHOP_MISSION_DATA); ++step) {
        const ShopMission& mission = SHOP_MISSION_DATA[step];
        if (mission.shop == shop && mission.kind == ShopMission::choice)
            shopMissionFinish(step, ShopMissionStep::achieve);
    }
}

// The result is a row number in SHOP_MISSION_DATA. A shop without a choice mission gets 0, the
// first row, so ask only for shops that have one.
int choiceMissionOf(int shop) {
    const auto mission = std::ranges::find_if(SHOP_MISSION_DATA, [&](const ShopMission& each) {
        return each.shop == shop && each.kind == ShopMission::choice;
    });
    return mission == SHOP_MISSION_DATA.end() ? 0 : int(mission - SHOP_MISSION_DATA.begin());
}

int extraProductPrice(int shop) {
    // With no choice made yet (-1), the clamp takes the price of the first product.
    return SHOP_MISSION_DATA[choiceMissionOf(shop)].products[std::clamp(getShopExtraNum(shop), 0, 2)].gold;
}

bool canBuyShopExtra(int shop) {
    return !isShopUnlockedExtra(shop) && GameManager::get().getMyGold() >= extraProductPrice(shop);
}

void buyShopExtra(int shop) {
    // The gold is not checked here; canBuyShopExtra must have agreed before.
    GameManager::get().addGold(-extraProductPrice(shop));
    unlockShopExtra(shop);
}

bool isUsingShopExtraLook(int shop) { return ShopManager::get().isUsingExtraLook(shop); }

void setShopExtraLook(int shop) {
    GameManager& game = GameManager::get();
    // Toggled before the callback, so that the listener already finds the new look.
    ShopManager::get().setExtraLook(shop);
    // Other kinds of shop change their look too, but nobody is told.
    if (!isCommonShop(shop)) return;
    if (game.onShopExtraLookChanged) game.onShopExtraLookChanged(shop);
    game.hud.extraLookShop = shop;
}

float getShopIncrease(int shop) { return ShopManager::get().getIncrease(shop); }

TrillionNumber getShopIncreaseGain(int shop, int step) { return ShopManager::get().getIncreaseGain(shop, step); }

float getShopGainTime(int shop) { return ShopManager::get().getGainTime(shop, false); }
int getShopSize(int shop) { return ShopManager::get().getSize(shop); }

void addShop(int shop, bool add) { ShopManager::get().addShop(shop, GameManager::get().nowArea, add); }

int getShopNum(int shop) {
    const GameManager& game = GameManager::get();
    if (shop != -1) return ShopManager::get().getNumberOfShop(shop, game.nowArea, true, false);
    // For all shops together the builds of the stage are counted, not ShopManager's numbers.
    return int(std::ranges::count(game.builds, int(BuildType::shop), &Build::getType));
}

int getOtherShopNum(int shop) {
    return ShopManager::get().getNumberOfShop(shop, GameManager::get().nowArea, false, false);
}
