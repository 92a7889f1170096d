/*
 * Answers what an item costs and takes the payment when asked to. An ordinary item is paid in
 * money, unless it has a gold price that has not been used yet; a locked material is paid in gold
 * or tickets. The two buying functions test first and pay last, so with their final flag false
 * they merely say whether the purchase is possible. The pairs already bought with gold are kept in
 * the save, and decide the currency of the next copy.
 */
#include "town/Prices.h"

#include <cstdlib>
#include <span>

#include "foundation/SavedList.h"
#include "missions/Achievements.h"
#include "missions/ItemTexts.h"
#include "missions/MissionIds.h"
#include "missions/NewMarks.h"
#include "missions/ShopMissions.h"
#include "missions/TownMissions.h"
#include "missions/Unlocks.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ShopExtras.h"
#include "town/ShopManager.h"
#include "town/TutorialPurchases.h"
#include "town/tables/PriceTables.h"
#include "town/tables/ShopTables.h"

using namespace items;

namespace {

constexpr auto boughtWithGoldKey = "gold_buy_item";

const ItemList tooLargeForTheIsland = {elementarySchool, longHangingBridge, skiResort, goldenPavilion, steamLocomotive};

// Shops take their price from ShopManager, newer materials from their own row, the rest from the
// list of their type. A number outside that list gives 0 instead of reading past its end.
TrillionNumber usualPriceOf(Item item) {
    if (item.type == BuildType::shop) return ShopManager::get().getBuildPrice(item.number);
    if (const NewMaterial* row = rowOf(item, NEW_MATETIAL_DATA)) return row->price;
    const std::span<const int64_t> prices = priceList(item.type);
    return item.number >= 0 && item.number < std::ssize(prices) ? prices[item.number] : 0;
}

void followUpPurchase(Item item) {
    missionAdd(MissionId::materialShop, -1, 1);
    // The number is firstLockedNumber plus the index in the list, so the subtraction gives the
    // index back, which is also that of the town mission to open.
    if (tallSunflowers.to(hibiscusBush).contains(item)) townAdd(1, item.number - firstLockedNumber, true);
    if (item == noodleShopSign) shopMissionFinish(ShopMissionId::noodleSign, ShopMissionStep::achieve);
    if (item == fishMarketSign) shopMissionFinish(ShopMissionId::marketSign, ShopMissionStep::achieve);
    // This toggles the look, so it must run just once for a purchase.
    if (const ShopExtraLook* look = rowOf(item, SHOP_EXTRA_DATA)) setShopExtraLook(look->shop);
    markCategoryNew(item);
}

}  // namespace

// A tutorial cannot be left, so what it asks for is never out of reach. Its facility is a gift in any case.
TrillionNumber getBuildPrice(int type, int num) {
    const GameManager& game = GameManager::get();
    const Item item{type, num};
    const TrillionNumber price = usualPriceOf(item);
    // For a tutorial's item with a price of 50, a wallet of 30 makes it free, while one of 80 pays
    // the full 50.
    const bool free =
        tutorialPurchase(game.currentTutorial) == item && (type == BuildType::facility || game.wallet.money < price);
    return free ? TrillionNumber(0) : price;
}

int getBuildGoldIfCan(int type, int num) {
    const GoldPrice* row = rowOf({type, num}, GOLD_BUILD);
    return row && !SavedList::load(boughtWithGoldKey, 2).contains({type, num}) ? row->gold : -1;
}

bool isTooLargeHere(Item item) {
    return GameManager::get().nowArea == pearlIsland && isAmong(item, tooLargeForTheIsland);
}

bool canBuyBuild(int type, int num, bool charge) {
    GameManager& game = GameManager::get();
    if (num < 0 || isTooLargeHere({type, num})) return false;
    // -1 means money: either the item has no gold price, or its pair is already in the saved list.
    const int gold = getBuildGoldIfCan(type, num);
    if (gold < 0) {
        const TrillionNumber price = getBuildPrice(type, num);
        if (game.wallet.money < price) return false;
        if (charge) game.addMoney(price, false, true);
        return true;
    }

    if (game.wallet.gold < gold) return false;
    if (charge) {
        game.addGold(-gold);
        SavedList bought = SavedList::load(boughtWithGoldKey, 2);
        bought.addOnce({type, num});  // further copies cost money
        bought.save(boughtWithGoldKey);
    }
    return true;
}

bool canBuyLockedMaterial(int type, int index, bool buy) {
    GameManager& game = GameManager::get();
    if (index < 0 || index >= getLockedMaterialSize(type)) return false;
    // Reading the row is allowed only after the index check above.
    const std::string priceText = getLockedMaterialData(type, index, LockedField::price);
    // The number stands first and atoi stops at the first other character, so "30t" means 30
    // tickets and "30" means 30 gold.
    const int price = std::atoi(priceText.c_str());
    const bool inTickets = priceText.find('t') != priceText.npos;
    if ((inTickets ? game.wallet.tickets : game.wallet.gold) < price) return false;
    if (!buy) return true;

    if (inTickets) {
        game.addTicket(-price);
    } else {
        game.addGold(-price);
    }
    unlockMaterial(type, index);
    unlockSetOf(type, index);
    followUpPurchase({type, firstLockedNumber + index});
    return true;
}
