/*
 * Checks how the town's main scene deals with idle time, the back key and the background, that its
 * picture sheets are there, and that a run can be repeated exactly. Each test launches a town,
 * plays a script and then looks at the pictures, the calls to the platform or the save.
 */
#include <gmock/gmock.h>

#include "engine/files/Json.h"
#include "engine/scene/Stage.h"
#include "support/GameFixture.h"
#include "support/engine/TestsFolder.h"
#include "town/GameManager.h"
#include "ui/UILayer.h"

using namespace engine;
using testing::Contains;
using testing::Not;

namespace {

using MainSceneTest = GameFixture;

constexpr auto breakTime = "ad/breaktime_Ad_frame.png";

TEST_F(MainSceneTest, ThreeIdleMinutesOpenTheBreakTimePanelForAnAd) {
    launchTown();
    play("wait 181");
    EXPECT_EQ(count(breakTime), 0) << "there are none";

    launchTown({.ads = testFile("ads/config.json")});
    // The wheel and the tap each start the three minutes anew, so the two waits of 100 seconds do
    // not add up. After the tap 179.9 seconds are too short, and 0.15 more pass the 180.
    play("wait 100; wheel 568 320 1; wait 100; tap 2 320; wait 179.9");
    EXPECT_EQ(count(breakTime), 0);
    play("wait 0.15");
    EXPECT_EQ(count(breakTime), 1);
    // Closing the panel starts the time again: 179 seconds are too few, 180.3 are enough.
    play("wait 5; tap btn_close.png; wait 179");
    EXPECT_EQ(count(breakTime), 0);
    play("wait 1.3");
    EXPECT_EQ(count(breakTime), 1);
}

TEST_F(MainSceneTest, TimeInTheBackgroundIsNoIdleTimeAndItsStartIsSaved) {
    launchTown();
    // The 600 seconds away would be more than enough for the panel if they were counted as idle.
    play("clock 1700000000; settle; background; wait 600; foreground; step 2");
    EXPECT_EQ(count(breakTime), 0);
    play("clock 1700001000; background; kill");
    EXPECT_EQ(saved("out_game_time"), "1700001000");
    EXPECT_EQ(saved("out_game_check"), "1");
}

TEST_F(MainSceneTest, TheBackKeyLeavesForTheHomeScreen) {
    launchTown();
    play("calls; back; step");
    EXPECT_THAT(namesOf("calls"), Contains("backHome"));
    play("tap btn_menu_open.png; wait 0.3; back; wait 0.3");
    EXPECT_EQ(count("btn_menu_open.png"), 1) << "folded first";
    EXPECT_THAT(namesOf("calls"), Not(Contains("backHome")));
}

TEST_F(MainSceneTest, TheBackKeyLeavesNoLesson) {
    launchTown("", {TutorialId::luckyDraw});
    play("tap btn_mike_roulette.png; wait 1; calls");
    ASSERT_EQ(game().currentTutorial, TutorialId::luckyDraw);
    play("back; wait 1");
    EXPECT_THAT(namesOf("calls"), Not(Contains("backHome")));
    EXPECT_EQ(game().currentTutorial, TutorialId::luckyDraw);
}

TEST_F(MainSceneTest, TheBackKeyGoesBackStepByStepBeforeItLeaves) {
    // The text ends in an open "tap ", which the picture's name completes.
    const std::string fan = "tap btn_menu_open.png; wait 0.3; tap ";
    // The steps are the presses of the back key that it takes to be home again.
    const struct {
        std::string way;
        int steps = 1;
    } places[] = {
        {"tap btn_achievement.png; wait 0.7"},
        {"tap btn_mission.png; wait 1.4", 2},  // with a note over it
        {"tap btn_hide_open.png; wait 0.5"},
        {"tap 568 320; wait 0.5"},
        {"tap 568 320; wait 0.5; tap btn_put_shop.png; wait 0.7", 2},
        {fan + "btn_menu_setting.png; wait 0.7"},
        {fan + "btn_menu_area.png; wait 1"},
        {fan + "btn_menu_shop_lvup.png; wait 1"},
        {fan + "btn_menu_share.png; wait 1"},
        {fan + "btn_menu_myroom.png; wait 3", 2},  // with a note over it
        {fan + "btn_menu_myroom.png; wait 3; back; wait 1; tap btn_databook.png; wait 0.7", 2},
    };
    for (const auto& [way, steps] : places) {
        // A fresh launch for each place keeps anything left open by one way from disturbing the
        // next.
        launchTown("", {TutorialId::roomAtNight});
        play(way + "; calls");
        for (int step = 0; step < steps; ++step) {
            // Asked before each press, so a place that needs fewer presses than listed fails too.
            EXPECT_FALSE(hud().isHome()) << way;
            play("back; wait 3");
        }
        EXPECT_TRUE(hud().isHome()) << way;
        EXPECT_THAT(namesOf("calls"), Not(Contains("backHome"))) << way;
    }
}

TEST_F(MainSceneTest, EverySheetIsThereInBothSets) {
    for (const char* options : {"", "--device memory=1024"}) {
        launchTown(options);
        // The number is a lower bound, so further sheets do not break the test.
        EXPECT_GE(play("sheets")["sheets"].list().size(), 164u);
        EXPECT_THAT(missing(), testing::IsEmpty()) << options;
    }
}

TEST_F(MainSceneTest, TheSameScriptGivesTheSameSaveTreeAndPicture) {
    const auto run = [&] {
        launchTown("--seed 7");
        play("drag 500 300 620 340 0.3; pinch 568 320 100 180 0.3; wait 3");
        // The save, the node tree and the drawn pixels are compared together.
        return std::tuple(toJson(play("store")), toJson(play("look")),
                          session->display->read(Stage::get().drawList()).data);
    };
    const auto first = run();
    // Two empty pictures would be equal and prove nothing.
    EXPECT_FALSE(std::get<2>(first).empty());
    EXPECT_TRUE(first == run());
}

}  // namespace
