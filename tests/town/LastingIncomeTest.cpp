/*
 * Checks that each boost to the income of shops counts in full from the moment it is gained. The
 * tests gain something, an order, a set, products or special items, and then compare a printed
 * list of gains and round times with the same list after a restart. A difference would mean that
 * the running game and a freshly loaded one reckon differently.
 */
#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "missions/Draws.h"
#include "missions/LoginGifts.h"
#include "missions/ShopMissions.h"
#include "missions/SpecialItems.h"
#include "support/TownFixture.h"
#include "town/ItemNames.h"
#include "town/Layout.h"
#include "town/ShopExtras.h"
#include "town/Tutorials.h"
#include "town/tables/MissionTables.h"
#include "town/tables/SpecialItemTables.h"

using namespace items;

namespace {

constexpr int northFarms = 9, riverTown = 4;
// Index of the order whose set of items the second test builds up piece by piece.
constexpr int orderOfSet = 9;

// All shops at level 300, with both area shops in every town. What raises their income raises it at once: the next
// start changes nothing.
class LastingIncomeTest : public TownFixture {
protected:
    LastingIncomeTest() {
        finishTutorials();
        endTutor(TutorialId::pearlIsland);
        // The first number is the kind of shop in the save key, the second how many ids it has:
        // lv_1_0 is the level of the first area shop. Levels and layouts are written straight to
        // the save, so the restart at the end is needed for the game to take them up.
        const std::pair<int, int> kinds[] = {
            {0, commonShopCount}, {1, areaShopCount}, {2, pearlShopCount}, {3, newShopCount}};
        for (const auto& [kind, count] : kinds)
            for (int id = 0; id < count; ++id) services->data.saveData(engine::fillIn("lv_%d_%d", kind, id), 300);
        for (int area = 1; area <= areaTotal; ++area)
            if (area != pearlIsland) saveLayout(area, {{firstAreaShop, 100}, {secondAreaShop, 102}});
        restart();
    }

    // Gains are kept as text, so that a failure shows which shop or slot differs. Round times are
    // compared to two decimals.
    std::vector<std::string> incomes() const {
        std::vector<std::string> list;
        for (const int id : allShopIds)
            list.push_back(
                engine::fillIn("%d: %s in %.2f s", id, game().getGain(id, true).toNumString(), getShopGainTime(id)));
        for (int slot = firstAreaSlot; slot < firstPearlSlot; ++slot)
            list.push_back(engine::fillIn("slot %d: %s", slot, game().gainOtherArea(slot).toNumString()));
        return list;
    }

    void expectToLast() {
        const std::vector<std::string> before = incomes();
        restart();
        EXPECT_EQ(incomes(), before);
    }

    // Follows an order through its steps, which must come in this sequence. Where the player has a
    // choice, product order % 3 is picked before the order is taken on, so order 7 picks product
    // 1, and unlocking that product takes the place of the last step.
    void achieve(int order) {
        const ShopMission& mission = SHOP_MISSION_DATA[order];
        shopMissionFinish(order, ShopMissionStep::open);
        if (mission.kind == ShopMission::choice) resetShopExtra(mission.shop, order % 3);
        shopMissionFinish(order, ShopMissionStep::takeOn);
        if (mission.kind == ShopMission::choice) return unlockShopExtra(mission.shop);
        shopMissionFinish(order, ShopMissionStep::achieve);
    }
};

TEST_F(LastingIncomeTest, AnOrderPaysWhatItPromises) {
    for (int order = 0; order < std::ssize(SHOP_MISSION_DATA); ++order) {
        SCOPED_TRACE(order);
        const auto& [shop, kind, products] = SHOP_MISSION_DATA[order];
        // Several orders may concern the same shop and their gains add up, so the rise is measured
        // from just before this order.
        const float before = getShopIncrease(shop);
        achieve(order);
        // For a choice the percentage belongs to the product picked in achieve; otherwise the kind
        // is itself the percentage, and a negative kind promises nothing.
        const int percent = kind == ShopMission::choice ? products[order % 3].percent : std::max(kind, 0);
        EXPECT_NEAR(getShopIncrease(shop) - before, float(percent) / 100, 0.001f);
        expectToLast();
    }
}

TEST_F(LastingIncomeTest, TheSetThatAnOrderCountsMayStandAnywhere) {
    achieve(orderOfSet);
    game().changeArea(riverTown);
    for (int items = 1; items <= 6; ++items) {
        ASSERT_GE(placeAnywhere(chinatownGate), 0);
        // Each gate adds 20 % up to the fifth: three gates give 1.6, five give 2, and the sixth
        // changes nothing.
        EXPECT_FLOAT_EQ(getShopIncrease(chineseRestaurant.number), 1 + 0.2f * float(std::min(items, 5)));
    }
    // The gates stand in one area, yet the bonus must hold whichever area is open. It goes as soon
    // as their own area is cleared.
    for (const int area : {northFarms, riverTown, 5}) {
        game().changeArea(area);
        EXPECT_FLOAT_EQ(getShopIncrease(chineseRestaurant.number), 2) << area;
        EXPECT_FLOAT_EQ(getShopIncrease(firstPearlShop + chineseRestaurant.number), 1) << "the order is not its own";
        expectToLast();
    }
    game().resetStage(riverTown);
    EXPECT_FLOAT_EQ(getShopIncrease(chineseRestaurant.number), 1);
}

TEST_F(LastingIncomeTest, SoDoProductsAndFullLotteries) {
    game().addGold(1'000'000);
    // Draws until gacha answers with a negative number. The comparison runs before anything else
    // has changed, at the first product and at every twentieth after it.
    for (int products = 0; gacha() >= 0; ++products)
        if (products % 20 == 0) expectToLast();
    for (int group = 0; group < Collection::groupCount; ++group) {
        SCOPED_TRACE(group);
        for (int entry = 0; entry < Collection::drawnPerGroup; ++entry) {  // in turn drawn, or come as gifts
            if (group % 2 == 0) gachaSPItem(group);
            // Entries that are already held are skipped, so no gift is given twice. The comparison
            // follows once the whole group has been gone through.
            if (group % 2 == 1 && !isSPItemGet(group, entry)) getSpLogin(group, entry);
        }
        expectToLast();
    }
}

}  // namespace
