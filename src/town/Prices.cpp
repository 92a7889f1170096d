#include <cstdlib>
#include <span>

#include "foundation/SavedList.h"
#include "missions/MissionIds.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ShopManager.h"
#include "town/TutorialPurchases.h"
#include "town/tables/PriceTables.h"
#include "town/tables/ShopTables.h"

using namespace items;

namespace {

constexpr auto boughtWithGoldKey = "gold_buy_item";

const ItemList tooLargeForTheIsland = {elementarySchool, longHangingBridge, skiResort, goldenPavilion, steamLocomotive};

std::span<const int64_t> priceList(int type) {
    switch (type) {
    case BuildType::facility: return PUBLIC_PRICE;
    case BuildType::ground: return TILE_PRICE;
    case BuildType::nature: return NATURE_PRICE;
    case BuildType::property: return FROPERTY_PRICE;
    case BuildType::object: return OBJECT_PRICE;
    default: return {};
    }
}

TrillionNumber usualPriceOf(Item item) {
    if (item.type == BuildType::shop) return ShopManager::get().getBuildPrice(item.number);
    if (const NewMaterial* row = rowOf(item, NEW_MATETIAL_DATA)) return row->price;
    const std::span<const int64_t> prices = priceList(item.type);
    return item.number >= 0 && item.number < std::ssize(prices) ? prices[item.number] : 0;
}

void followUpPurchase(GameManager& game, Item item) {
    game.missionAdd(MissionId::materialShop, -1, 1);
    if (tallSunflowers.to(hibiscusBush).contains(item)) game.townAdd(1, item.number - firstLockedNumber, true);
    if (item == noodleShopSign) game.shopMissionFinish(ShopMissionId::noodleSign, ShopMissionStep::achieve);
    if (item == fishMarketSign) game.shopMissionFinish(ShopMissionId::marketSign, ShopMissionStep::achieve);
    if (const ShopExtraLook* look = rowOf(item, SHOP_EXTRA_DATA)) game.setShopExtraLook(look->shop);
    game.markCategoryNew(item);
}

}  // namespace

// A tutorial cannot be left, so what it asks for is never out of reach. Its facility is a gift in any case.
TrillionNumber GameManager::getBuildPrice(int type, int num) const {
    const Item item{type, num};
    const TrillionNumber price = usualPriceOf(item);
    const bool free =
        tutorialPurchase(currentTutorial) == item && (type == BuildType::facility || wallet.money < price);
    return free ? TrillionNumber(0) : price;
}

int GameManager::getBuildGoldIfCan(int type, int num) const {
    const GoldPrice* row = rowOf({type, num}, GOLD_BUILD);
    return row && !SavedList::load(boughtWithGoldKey, 2).contains({type, num}) ? row->gold : -1;
}

bool GameManager::isTooLargeHere(Item item) const {
    return nowArea == pearlIsland && isAmong(item, tooLargeForTheIsland);
}

bool GameManager::canBuyBuild(int type, int num, bool charge) {
    if (num < 0 || isTooLargeHere({type, num})) return false;
    const int gold = getBuildGoldIfCan(type, num);
    if (gold < 0) {
        const TrillionNumber price = getBuildPrice(type, num);
        if (wallet.money < price) return false;
        if (charge) addMoney(price, false, true);
        return true;
    }

    if (wallet.gold < gold) return false;
    if (charge) {
        addGold(-gold);
        SavedList bought = SavedList::load(boughtWithGoldKey, 2);
        bought.addOnce({type, num});  // further copies cost money
        bought.save(boughtWithGoldKey);
    }
    return true;
}

bool GameManager::canBuyLockedMaterial(int type, int index, bool buy) {
    if (index < 0 || index >= getLockedMaterialSize(type)) return false;
    const std::string priceText = getLockedMaterialData(type, index, LockedField::price);
    const int price = std::atoi(priceText.c_str());
    const bool inTickets = priceText.find('t') != priceText.npos;
    if ((inTickets ? wallet.tickets : wallet.gold) < price) return false;
    if (!buy) return true;

    if (inTickets) {
        addTicket(-price);
    } else {
        addGold(-price);
    }
    unlockMaterial(type, index);
    unlockSetOf(type, index);
    followUpPurchase(*this, {type, firstLockedNumber + index});
    return true;
}
