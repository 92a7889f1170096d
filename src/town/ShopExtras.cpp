#include "town/GameManager.h"
#include "town/ShopManager.h"
#include "town/tables/MissionTables.h"

int GameManager::getProduct(int shop) const { return ShopManager::get().getProduct(shop); }
int GameManager::getShopExtraNum(int shop) const { return ShopManager::get().getExtraNum(shop); }
void GameManager::resetShopExtra(int shop, int choice) { ShopManager::get().resetExtra(shop, choice); }
bool GameManager::isShopUnlockedExtra(int shop) const { return ShopManager::get().isUnlockedExtra(shop); }

void GameManager::unlockShopExtra(int shop) {
    ShopManager::get().unlockExtra(shop);
    for (int step = 0; step < std::ssize(SHOP_MISSION_DATA); ++step) {
        const ShopMission& mission = SHOP_MISSION_DATA[step];
        if (mission.shop == shop && mission.kind == ShopMission::choice)
            shopMissionFinish(step, ShopMissionStep::achieve);
    }
}

bool GameManager::isUsingShopExtraLook(int shop) const { return ShopManager::get().isUsingExtraLook(shop); }

void GameManager::setShopExtraLook(int shop) {
    ShopManager::get().setExtraLook(shop);
    if (!isCommonShop(shop)) return;
    if (onShopExtraLookChanged) onShopExtraLookChanged(shop);
    hud.extraLookShop = shop;
}

float GameManager::getShopIncrease(int shop) const { return ShopManager::get().getIncrease(shop); }

TrillionNumber GameManager::getShopIncreaseGain(int shop, int step) const {
    return ShopManager::get().getIncreaseGain(shop, step);
}

float GameManager::getShopGainTime(int shop) const { return ShopManager::get().getGainTime(shop, false); }
int GameManager::getShopSize(int shop) const { return ShopManager::get().getSize(shop); }

void GameManager::addShop(int shop, bool add) { ShopManager::get().addShop(shop, nowArea, add); }

int GameManager::getShopNum(int shop) const {
    if (shop != -1) return ShopManager::get().getNumberOfShop(shop, nowArea, true, false);
    return int(std::ranges::count(builds, int(BuildType::shop), &Build::getType));
}

int GameManager::getOtherShopNum(int shop) const {
    return ShopManager::get().getNumberOfShop(shop, nowArea, false, false);
}
