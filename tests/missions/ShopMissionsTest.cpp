#include "missions/MissionsFixture.h"

#include "town/ItemNames.h"

using namespace ShopMissionStatus;
using namespace items;

namespace {

class ShopMissions : public MissionsFixture {
protected:
    void startWithShop(int id, int level) {
        saveShopLevel(id, level);
        restart();
    }
    int status(int n) { return game().getShopMissionStatus(n, false); }
};

TEST_F(ShopMissions, OnlyOneThatIsTakenOnIsAchievedAndLeadsToItsFollowUp) {
    startWithShop(0, 300);
    ASSERT_EQ(status(0), openUnseen);
    game().shopMissionFinish(0, ShopMissionStep::achieve);
    EXPECT_EQ(status(0), openUnseen);

    game().shopMissionFinish(0, ShopMissionStep::takeOn);
    game().resetShopExtra(ramenShop.number, 1);
    game().unlockShopExtra(ramenShop.number);
    EXPECT_EQ(status(0), achievedUnseen);
    EXPECT_EQ(status(1), openUnseen);
    EXPECT_FLOAT_EQ(shops().getIncrease(0), 1.7f);

    EXPECT_FALSE(game().isUnlockMissionItem(BuildType::property, 1081));
    game().shopMissionFinish(1, ShopMissionStep::takeOn);
    EXPECT_TRUE(game().isUnlockMissionItem(BuildType::property, 1081));
}

TEST_F(ShopMissions, AFollowUpWaitsForLevel300) {
    startWithShop(0, 299);
    game().shopMissionFinish(0, ShopMissionStep::takeOn);
    game().shopMissionFinish(0, ShopMissionStep::achieve);
    EXPECT_EQ(status(1), notOpened);
    raiseShop(ramenShop.number, 300);
    EXPECT_EQ(status(1), openUnseen);
}

TEST_F(ShopMissions, SwitchingOffForgetsTheChosenProduct) {
    startWithShop(2001, 100);
    game().shopMissionFinish(12, ShopMissionStep::takeOn);
    game().resetShopExtra(flowerShop.number, 2);
    game().shopMissionFinish(12, ShopMissionStep::switchOff);
    EXPECT_EQ(status(12), ShopMissionStatus::open);
    EXPECT_EQ(game().getShopExtraNum(flowerShop.number), -1);
}

TEST_F(ShopMissions, WhatStandsAlreadyCountsAsSoonAsTheMissionIsTakenOn) {
    saveLayout(firstArea, {{chinatownGate, 0}, {redLanternGate, 20}});
    startWithShop(5, 1);
    game().addGold(drawPrice);
    game().gachaSPItem(6);
    ASSERT_EQ(status(9), openUnseen);
    game().shopMissionFinish(9, ShopMissionStep::takeOn);
    EXPECT_EQ(status(9), achievedUnseen);
    EXPECT_FLOAT_EQ(shops().getIncrease(5), 1.4f);

    game().shopMissionFinish(10, ShopMissionStep::open);
    game().shopMissionFinish(10, ShopMissionStep::takeOn);
    game().resetShopExtra(chineseRestaurant.number, 0);
    game().unlockShopExtra(chineseRestaurant.number);
    EXPECT_FLOAT_EQ(shops().getIncrease(5), 2.4f) << "the extra product comes on top of the set";
}

TEST_F(ShopMissions, MiniMissionsAreReceivedInOrderAndDamagedOnesDropped) {
    DataManager::get().saveData("minimission", "-4!231!1036!55!230!1000!1035!");
    restart();
    EXPECT_EQ(game().getMiniMission(), 55);
    game().getMiniMissionBonus();
    EXPECT_EQ(saved("minimission"), "230!1000!1035!");
}

}  // namespace
