/*
 * Checks the containers that hold the HUD's dialogs: when a tap closes one, how the veil behind it
 * darkens, and which ones a running tutorial keeps open. The tests open a container directly, let
 * its growing animation run for part or all of its time, then tap or call closeBtnCallback and
 * look at what is still visible.
 */
#include <gmock/gmock.h>

#include "ui/HudFixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using DialogContainersTest = HudFixture;

TEST_F(DialogContainersTest, ADialogClosesOnceAndOnlyWhenItStandsStill) {
    launchTown();
    engine::Node& dialog =
        hud().dialogs.open(Container::reward, [] { hud().closeBtnCallback(DialogTag::loginReward); });
    EXPECT_FALSE(hud().isHome());
    // Three steps leave the dialog still growing, so this tap must neither close it nor make a
    // sound.
    play("sounds; step 3; tap 568 320; wait 0.3");
    EXPECT_TRUE(dialog.visible);
    EXPECT_THAT(namesOf("sounds"), IsEmpty());

    play("tap 568 320; tap 568 320; wait 0.3");
    EXPECT_THAT(namesOf("sounds"), ElementsAre("RECEIVED_SEF", "CLOSE_SEF"));
    // Closing empties the container but keeps the node itself, which is why the reference is still
    // valid here.
    EXPECT_EQ(dialog.childCount(), 0);
    EXPECT_TRUE(hud().isHome());
}

TEST_F(DialogContainersTest, WhileADialogGrowsItsVeilCoversTheWholeScreenAndDarkens) {
    launchTown();
    const auto greenOfACorner = [&] {
        // Takes the second byte of the first pixel. The shift binds tighter than the mask, so no
        // brackets are needed.
        return session->display->read(engine::Stage::get().drawList()).data[0] >> 8 & 255;
    };
    play("wait 0.5");
    const auto plain = greenOfACorner();
    hud().dialogs.open(Container::reward);
    // The button lies under the veil, so the tap must not reach it and hide the header.
    play("step 2; tap btn_hide_open.png");
    EXPECT_TRUE(hud().header->visible);
    const auto growing = greenOfACorner();
    play("wait 0.3");
    EXPECT_LT(growing, plain);
    EXPECT_LT(greenOfACorner(), growing);
}

TEST_F(DialogContainersTest, ATutorialLetsOnlyWhatItExpectsBeClosed) {
    // The same level-up dialog stays open on page 3 of tutorial 2 and closes on page 4, so both
    // the page and the tutorial decide.
    const struct {
        int tutorial, page;
        Container container;
        DialogTag tag;
        bool closes;
    } cases[] = {
        {2, 3, Container::lvup, DialogTag::lvup, false},     {2, 4, Container::lvup, DialogTag::lvup, true},
        {2, 4, Container::status, DialogTag::status, false}, {6, 4, Container::lvup, DialogTag::lvup, false},
        {12, 0, Container::area, DialogTag::area, true},     {3, 0, Container::setting, DialogTag::setting, true},
    };
    launchTown();
    for (const auto& [tutorial, page, container, tag, closes] : cases) {
        game().currentTutorial = tutorial;
        hud().tutorialPage = page;
        hud().dialogs.open(container);
        play("wait 0.3");
        hud().closeBtnCallback(tag);
        play("wait 0.3");
        EXPECT_EQ(hud().dialogs[container].visible, !closes) << "tutorial " << tutorial << ", page " << page;
    }
}

}  // namespace
