/*
 * Shop missions are driven through their steps here, from open to taken, achieved and switched
 * off, and the status is checked after each. A test usually writes shop levels and layouts to the
 * save, restarts so that they are loaded, and then acts. Effects beyond the status are checked as
 * well: the follow-up that opens, the shop's increase, the chosen product and the items a mission
 * unlocks. The last test covers the saved queue of mini missions.
 */
#include "missions/MissionsFixture.h"

#include "engine/core/Format.h"
#include "missions/Draws.h"
#include "missions/MissionIds.h"
#include "missions/ShopMissions.h"
#include "missions/Unlocks.h"
#include "town/ItemNames.h"
#include "town/ShopExtras.h"

using namespace ShopMissionStatus;
using namespace items;

namespace {

class ShopMissions : public MissionsFixture {
protected:
    void startWithShop(int id, int level) {
        saveShopLevel(id, level);
        restart();
    }
    // With false the status is only read, so asking does not turn an unseen state into a seen one.
    int status(int n) { return getShopMissionStatus(n, false); }
};

TEST_F(ShopMissions, OnlyOneThatIsTakenOnIsAchievedAndLeadsToItsFollowUp) {
    startWithShop(0, 300);
    ASSERT_EQ(status(0), openUnseen);
    // The mission is open but not taken on, so this step must change nothing.
    shopMissionFinish(0, ShopMissionStep::achieve);
    EXPECT_EQ(status(0), openUnseen);

    shopMissionFinish(0, ShopMissionStep::takeOn);
    resetShopExtra(ramenShop.number, 1);
    // Unlocking the extra product achieves the mission without an explicit step, and as the shop
    // is at level 300 the follow-up opens at once.
    unlockShopExtra(ramenShop.number);
    EXPECT_EQ(status(0), achievedUnseen);
    EXPECT_EQ(status(1), openUnseen);
    EXPECT_FLOAT_EQ(shops().getIncrease(0), 1.7f);

    EXPECT_FALSE(isUnlockMissionItem(BuildType::property, 1081));
    shopMissionFinish(1, ShopMissionStep::takeOn);
    EXPECT_TRUE(isUnlockMissionItem(BuildType::property, 1081));
}

TEST_F(ShopMissions, AFollowUpWaitsForLevel300) {
    startWithShop(0, 299);
    shopMissionFinish(0, ShopMissionStep::takeOn);
    shopMissionFinish(0, ShopMissionStep::achieve);
    EXPECT_EQ(status(1), notOpened);
    // The mission was achieved one level too early, so the follow-up has to be opened by the rise
    // from 299 to 300.
    raiseShop(ramenShop.number, 300);
    EXPECT_EQ(status(1), openUnseen);
}

TEST_F(ShopMissions, SwitchingOffForgetsTheChosenProduct) {
    startWithShop(2001, 100);
    shopMissionFinish(12, ShopMissionStep::takeOn);
    resetShopExtra(flowerShop.number, 2);
    shopMissionFinish(12, ShopMissionStep::switchOff);
    EXPECT_EQ(status(12), ShopMissionStatus::open);
    EXPECT_EQ(getShopExtraNum(flowerShop.number), -1);
}

TEST_F(ShopMissions, WhatStandsAlreadyCountsAsSoonAsTheMissionIsTakenOn) {
    // The two gates stand before the mission is even open. Nothing is placed afterwards, so taking
    // it on must do the counting.
    saveLayout(firstArea, {{chinatownGate, 0}, {redLanternGate, 20}});
    startWithShop(5, 1);
    // Gold for a single draw, which is what opens mission 9.
    game().addGold(drawPrice);
    gachaSPItem(6);
    ASSERT_EQ(status(9), openUnseen);
    shopMissionFinish(9, ShopMissionStep::takeOn);
    EXPECT_EQ(status(9), achievedUnseen);
    EXPECT_FLOAT_EQ(shops().getIncrease(5), 1.4f);

    shopMissionFinish(10, ShopMissionStep::open);
    shopMissionFinish(10, ShopMissionStep::takeOn);
    resetShopExtra(chineseRestaurant.number, 0);
    unlockShopExtra(chineseRestaurant.number);
    // The 1.4 of the set is kept and the product adds 1.0 to it.
    EXPECT_FLOAT_EQ(shops().getIncrease(5), 2.4f) << "the extra product comes on top of the set";
}

TEST_F(ShopMissions, AnOrderIsContentWithWhatStandsInTheAreaOnShow) {
    const struct {
        int order;
        Item first, others;
        int count;
    } cases[] = {{ShopMissionId::riceHarvest, thatchedFarmhouse, goldenRicePlants, 9},
                 {ShopMissionId::winery, hillsideWinery, grapeVineArbor, 6},
                 {ShopMissionId::gumballMachine, gumballMachine, {}, 0}};
    for (const auto& [order, first, others, count] : cases) {
        Layout layout;
        // The tiles are four apart, so nine plants take 4 to 36 and leave 60 free for the item
        // that completes the order.
        for (int i = 1; i <= count; ++i) layout.push_back({others, 4 * i});
        // The first pass lacks the main item and must stay at taken; the second adds it to the
        // same layout.
        for (const bool complete : {false, true}) {
            if (complete) layout.push_back({first, 60});
            saveLayout(firstArea, layout);
            restart();
            shopMissionFinish(order, ShopMissionStep::open);
            shopMissionFinish(order, ShopMissionStep::takeOn);
            EXPECT_EQ(status(order), complete ? achievedUnseen : takenUnseen) << order;
            // The restart in the next pass keeps the mission's state, so it is switched off here
            // to be taken on afresh.
            shopMissionFinish(order, ShopMissionStep::switchOff);
        }
    }
}

TEST_F(ShopMissions, MiniMissionsAreReceivedInOrderAndDamagedOnesDropped) {
    // Ids come three to a shop in two separate runs, and these are the numbers just past the end
    // of each. Together with -4 they are to be dropped, which leaves 55 at the front.
    const int pastPearlShops = 3 * (36 + pearlShopCount), pastNewShops = 1018 + 3 * newShopCount;
    DataManager::get().saveData("minimission",
                                engine::fillIn("-4!%d!%d!55!230!1000!1035!", pastPearlShops, pastNewShops));
    restart();
    EXPECT_EQ(getMiniMission(), 55);
    getMiniMissionBonus();
    EXPECT_EQ(saved("minimission"), "230!1000!1035!");
}

}  // namespace
