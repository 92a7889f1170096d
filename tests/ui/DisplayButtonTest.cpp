/*
 * Checks the button that makes buildings see-through so that a gimmick behind them can be found.
 * It appears when the area has a gimmick and the tutorial about it is done. Pressing it changes
 * the buildings' opacity and ends build mode, and the tests then make sure that each way out
 * restores solid buildings and a map that answers taps.
 */
#include "map/MapFixture.h"
#include "town/Gimmicks.h"
#include "ui/header/Header.h"

namespace {

const std::string unlit = "missing_plist/btn_display_off.png", lit = "missing_plist/btn_display_on.png";

// A bad gimmick is in the area, and the player has learnt to look behind the buildings for it.
class DisplayButton : public MapFixture {
protected:
    // The settings take effect at the next start, hence the kill after them.
    DisplayButton() { play("set bad_gicmmick_4 3; set tutoral_10 1; kill; wait 2.2"); }

    static bool seeThrough() { return spriteOf(0).opacity < 255; }
};

TEST_F(DisplayButton, ItNeedsBothTheGimmickAndItsTutorial) {
    EXPECT_EQ(count(unlit), 1);
    play("area 2; step");
    EXPECT_EQ(count(unlit), 0);
    play("area 4; set tutoral_10 0; kill; wait 2.2");
    // With the gimmick still there, only the undone tutorial can be the reason for the hidden
    // button.
    ASSERT_EQ(getGimmickNum(), 3);
    EXPECT_FALSE(hud().header->displayButton->visible);  // the one on the screen is the tutorial's copy
    EXPECT_EQ(game().currentTutorial, TutorialId::displayMode);
}

TEST_F(DisplayButton, EveryBuildingIsSolidAgainWhicheverItsTile) {
    clearArea();
    for (int tile = 0; tile < 8; ++tile) put(ramenShop, tile);
    for (const bool on : {true, false}) {
        // Switching on sets opacity 50 on all eight buildings, and switching off has to bring each
        // of them back to 255.
        layer().transparentMode(on);
        for (int index = 0; index < 8; ++index) EXPECT_EQ(spriteOf(index).opacity, on ? 50 : 255) << index;
    }
}

TEST_F(DisplayButton, TheRoomHasNone) {
    hud().openRoom();
    play("wait 0.5");
    EXPECT_EQ(count(unlit), 0);
}

TEST_F(DisplayButton, ItSwitchesTheBuildingsAndEndsBuildMode) {
    choose(ramenShop, 27);
    press(unlit);
    EXPECT_TRUE(seeThrough());
    EXPECT_TRUE(layer().isHome());
    play("wait 0.5");
    press(lit);
    EXPECT_FALSE(seeThrough());
    EXPECT_EQ(count(unlit), 1);
}

TEST_F(DisplayButton, WhateverEndsTheModeGivesTheMapItsTouchesBack) {
    const std::function<void()> endings[] = {
        [&] { play("night 1"); },
        [&] { play("area 2; area 4"); },
        [] { randGimmick(); },
        [] { cancelGimmick(); },
    };
    for (const auto& end : endings) {
        press(unlit);
        end();
        play("step");
        EXPECT_EQ(count(lit), 0);
        EXPECT_FALSE(seeThrough());
        tapTile(27);
        // An open menu proves that the tap reached the map again. It is cancelled afterwards so
        // that the next round starts from the plain town.
        EXPECT_NE(layer().menuMode, MenuMode::none);
        layer().cancelAllMenu();
        play("wait 0.4");
    }
}

}  // namespace
