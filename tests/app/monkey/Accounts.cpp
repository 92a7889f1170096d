/*
 * Reads the wallet, shops, unlocked items and collections of the running game into one value, and
 * checks two such values so that what left the wallet matches the price of what appeared.
 * Accounts::ofNow takes the reading and can reuse prices from the one before. expectFairPrices
 * starts a Bill from the item in hand and the newly unlocked worth, addShops adds the shops'
 * share, and the total is compared with the balances. Money prices come from the earlier reading,
 * because after a purchase the game already quotes the next one.
 */
#include "app/monkey/Accounts.h"

#include <gtest/gtest.h>

#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "foundation/SavedList.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"
#include "town/Prices.h"
#include "town/Shop.h"
#include "town/ShopExtras.h"
#include "town/ShopIds.h"
#include "town/ShopLevels.h"
#include "town/Tutorials.h"
#include "town/tables/PriceTables.h"

namespace {

struct Bill {
    TrillionNumber money;
    int gold = 0;
};

std::vector<Accounts::Shop> shopsOfNow(const std::vector<Accounts::Shop>& last) {
    std::vector<Accounts::Shop> shops;
    // The index runs beside allShopIds, so `last` has to be empty or hold one entry for each shop
    // in that same order. A shop that went from level 7 to 8 gets a new price; one still at 7
    // keeps its text.
    for (size_t i = 0; const int id : allShopIds) {
        const int level = getShopLv(id);
        const bool known = !last.empty() && last[i].level == level;
        shops.push_back({level, getProduct(id), isShopUnlockedExtra(id),
                         known ? last[i].nextLevelPrice : getLvupPrice(id).toNumString()});
        ++i;
    }
    return shops;
}

void addShops(Bill& bill, const Accounts& before, const Accounts& after) {
    for (size_t i = 0; i < allShopIds.size(); ++i) {
        if (isAreaShop(allShopIds[i]) && before.area != after.area) continue;  // it is another shop
        const Accounts::Shop &was = before.shops[i], &is = after.shops[i];
        if (is.level == 0 && !getTutor(TutorialId::firstShop)) continue;  // that lesson began anew
        EXPECT_TRUE(is.level == was.level || is.level == was.level + 1)
            << "shop " << allShopIds[i] << " from " << was.level << " to " << is.level;
        // A step that brings a new design is paid in gold instead of money, so the two branches
        // exclude each other.
        if (is.level > was.level && bringsNewDesign(is.level)) {
            bill.gold += goldForNewDesign;
        } else if (is.level > was.level && is.level > 1) {  // the first comes with the first copy
            // The price noted while the shop was still at the old level: going from 4 to 5 costs
            // what was read at 4.
            bill.money += TrillionNumber(was.nextLevelPrice);
        }
        // Products are charged by the difference: from 3 to 5 is two draws.
        bill.gold += (is.products - was.products) * drawPrice;
        if (is.extraProduct && !was.extraProduct) bill.gold += extraProductPrice(allShopIds[i]);
    }
}

}  // namespace

Accounts Accounts::ofNow(const Accounts* last) {
    const GameManager& game = GameManager::get();
    // The earned sums are totals kept in the save, not balances. They let the comparison tell
    // income apart from spending within the same frame.
    Accounts now{
        .area = game.nowArea,
        .language = getLanguageFile(),
        .money = game.getMyMoney().toNumString(),
        .earned = DataManager::get().loadData(saveKey::totalMoney, "0"),
        .gold = game.getMyGold(),
        .goldEarned = DataManager::get().loadData(saveKey::totalGold, 0),
        .tickets = game.getMyTicket(),
        .pearls = game.getMyPearl(),
        .eventItems = game.getMyEventItem(),
        .goldIsUnsaved = game.currentTutorial == TutorialId::badGimmick || game.currentTutorial == TutorialId::gold};
    // Outside build mode this price stays unset, so it may be read only when the earlier snapshot
    // had an item in hand.
    if (game.placement.buildMode) {
        const auto [type, number] = game.placement.cursor.getItem();
        now.priceInHand = getBuildPrice(type, number).toNumString();
    }
    // A change of area or language makes the old price texts useless, even where the levels are
    // equal.
    const bool samePrices = last && last->area == now.area && last->language == now.language;
    now.shops = samePrices ? shopsOfNow(last->shops) : shopsOfNow({});

    const SavedList unlocked = SavedList::load("gold_buy_item", 2);
    // A sum over the opened rows is enough, since the difference between two snapshots is then the
    // price of what was opened between them.
    for (const GoldPrice& row : GOLD_BUILD)
        if (unlocked.contains({row.item.type, row.item.number})) now.unlockedWorth += row.gold;

    const Collection& has = game.collection;
    now.collected = int(has.unlockedMaterials.records().size());
    for (const auto& group : has.spItemOwned) now.collected += int(std::ranges::count(group, true));
    for (const RememberedList* list : {&has.combinedShops, &has.combinedFacilities, &has.combinedMaterials})
        now.combined += int(list->records().size());
    return now;
}

void expectFairPrices(const Accounts& before, const Accounts& after, bool boughtItem) {
    Bill bill{boughtItem ? TrillionNumber(before.priceInHand) : 0, after.unlockedWorth - before.unlockedWorth};
    addShops(bill, before, after);

    // Income counts as if it had been there before: with 500 at first, 200 earned and 600 left,
    // 100 was spent.
    const TrillionNumber had =
        TrillionNumber(before.money) + (TrillionNumber(after.earned) - TrillionNumber(before.earned));
    EXPECT_EQ((had - TrillionNumber(after.money)).toNumString(), bill.money.toNumString());

    const bool collected = after.collected > before.collected;
    const int goldSpent = before.gold + (after.goldEarned - before.goldEarned) - after.gold;
    // One snapshot inside such a tutorial is enough to skip the comparison, because the total
    // earned does not follow the balance there.
    if (!before.goldIsUnsaved && !after.goldIsUnsaved) {
        // The bill has no entry for collected things, so when their number grew it is only the
        // least that may have been spent. Otherwise the gold must match exactly.
        EXPECT_TRUE(collected ? goldSpent >= bill.gold : goldSpent == bill.gold) << goldSpent << " for " << bill.gold;
    }
    EXPECT_GE(after.collected, before.collected);
    EXPECT_TRUE(collected || (after.tickets >= before.tickets && after.eventItems >= before.eventItems));
    // Pearls may go down only when the number of combined things went up.
    EXPECT_TRUE(after.combined > before.combined || after.pearls >= before.pearls);
}
