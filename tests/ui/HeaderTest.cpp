/*
 * Checks the bar at the top of the town: its pictures and texts in each language, its place on
 * several screens, the hide button, the names of towns and the countdown of the pearl fever. The
 * scripts change language, area or clock, let a frame pass and then count what shows by picture or
 * by text. Area 4 is the town the tests come back to, and area 10 the island with a plate and a
 * counter of its own.
 */
#include <gmock/gmock.h>

#include "engine/sprite/Pictures.h"
#include "foundation/LocaleManager.h"
#include "map/MainLayer.h"
#include "town/GameLanguage.h"
#include "ui/HudFixture.h"

using namespace engine;
using testing::Contains;

namespace {

using HeaderTest = HudFixture;

TEST_F(HeaderTest, ALanguageBringsItsPicturesAndTexts) {
    launchTown();
    // Each language keeps its pictures in a folder, except page 0, whose pictures have no prefix.
    for (auto [page, folder] : {std::pair<int, std::string>{3, "en/"}, {1, "sh/"}, {2, "zh/"}, {0, ""}}) {
        setLanguage(page, false);
        play("step");
        EXPECT_EQ(count(folder + "erea_townname_new.png"), 1);
        // The texts count areas from 0, so area 4 has name 3.
        EXPECT_EQ(count(LocalizedString("AREA_NAME", {3})), 1);
        EXPECT_EQ(count(LocalizedString("START_NAME")), 1);
        play("area 10");
        EXPECT_EQ(count(folder + "erea_townname.png"), 1);
        play("area 4");
    }
    EXPECT_THAT(missing(), testing::IsEmpty());
}

TEST_F(HeaderTest, OnEveryScreenItsControlsLieApartInsideTheSafeArea) {
    for (const char* screen :
         {"", "--screen 2048x1536", "--screen 1920x1080", "--screen 2436x1125 --device safe=75,36,1236,604"}) {
        launch(screen);
        play("set over_OP 1; set bad_gicmmick_4 3; set tutoral_10 1");
        passSplash();
        const Header& header = *hud().header;
        const Node* row[] = {header.playerPortrait, header.townNamePlate, visibleNodes("btn_namechange.png").at(0),
                             header.displayButton,  header.money,         header.hideButton};
        const Rect safe = Stage::get().view.safeArea;
        // The right edge of what has been passed so far. A control may start there but not before
        // it, and the last value must still lie within the safe area. Beginning at safe.x checks
        // the left side too.
        float end = safe.x;
        for (const Node* control : row) {
            EXPECT_TRUE(control->shown());
            EXPECT_GE(control->worldBounds().x, end) << screen << " " << control->describe().picture;
            EXPECT_LE(control->worldBounds().top(), safe.top());
            end = control->worldBounds().right();
        }
        EXPECT_LE(end, safe.right()) << screen;
    }
}

TEST_F(HeaderTest, TheHideButtonOutlastsWhatItHides) {
    launchTown();
    play("tap btn_hide_open.png");
    EXPECT_EQ(count("maney_gold_frame.png"), 0);
    // The map's layer keeps its own record of whether the HUD shows, and it has to change together
    // with the header.
    EXPECT_FALSE(hud().mainLayer->hudShown);
    EXPECT_FALSE(hud().isHome());
    play("wait 0.5; tap btn_hide_close.png");
    EXPECT_EQ(count("maney_gold_frame.png"), 1);
    EXPECT_TRUE(hud().mainLayer->hudShown);
    EXPECT_TRUE(hud().isHome());
}

TEST_F(HeaderTest, EachTownKeepsTheNameItWasGiven) {
    launchTown();
    play("calls; tap btn_namechange.png");
    EXPECT_THAT(namesOf("calls"), Contains("showNameDialog"));
    // The name contains signs that a format string or markup would treat specially. It must be
    // drawn just as it was typed.
    play("answer name %s{tag=; step");
    EXPECT_EQ(count("%s{tag="), 1);
    play("area 2");
    EXPECT_EQ(count("%s{tag="), 0);
    // Back in the named town, the restart shows that the name was saved and not merely held in
    // memory.
    play("area 4; step; kill");
    passSplash();
    EXPECT_EQ(count("%s{tag="), 1);
}

TEST_F(HeaderTest, AnAreaChangeBringsItsMusicAndGivesTheOldPicturesBack) {
    launchWithShop(1, "set save_pearl 42");
    // A weak pointer does not keep the picture alive, so it expires once the game itself lets go
    // of it.
    const std::weak_ptr background = Pictures::get().file("1_Area_bg/Erea_04/bg_center_02.jpeg");
    const size_t sheetsWithShop = Pictures::get().sheets().size();
    EXPECT_EQ(count("pearl_amount.png"), 0);

    play("sounds; area 10; step 2");
    // Reading the sounds also empties the list, so the check further down hears just what came
    // after this one.
    EXPECT_THAT(namesOf("sounds"), testing::ElementsAre("AREA_BGM10", "BTN_SEF"));
    EXPECT_EQ(saved("nowArea"), "10");
    EXPECT_EQ(count(LocalizedString("AREA_NAME", {9})), 1);
    EXPECT_EQ(count("42"), 1);
    EXPECT_TRUE(background.expired());
    EXPECT_LT(Pictures::get().sheets().size(), sheetsWithShop);

    // Going to the area one is already in must not start its music again.
    play("area 10");
    EXPECT_THAT(namesOf("sounds"), testing::ElementsAre("BTN_SEF"));
}

TEST_F(HeaderTest, ThePearlFeverCountsDownOnTheIslandOnly) {
    launchTown();
    play("clock 1700000000");
    game().pearlFeverTime();
    // The fever lasts 300 seconds, so after 175 of them 125 are left, which is 2/05. It runs on in
    // the town as well but is shown on the island only.
    play("clock 1700000175; step");
    EXPECT_EQ(count("2/05"), 0);
    play("area 10; step");
    EXPECT_EQ(count("2/05"), 1);
    // One second past the end, both the timer and the fever itself must be gone.
    play("clock 1700000301; step");
    EXPECT_FALSE(hud().header->pearlFeverTimer->visible);
    EXPECT_FALSE(game().fevers.pearlFever);
}

}  // namespace
