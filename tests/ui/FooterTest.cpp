/*
 * Taps the footer's buttons at fixed places and checks where they end up, which of them show, and
 * that just one menu answers. The fan of menu buttons is judged after its movement has ended, the
 * other rows after a frame or two. New rows come from changing the area, from showBackButton() or
 * from building the footer again with createFooter(). The last test goes through screens,
 * languages and areas together and measures each button against the others.
 */
#include <gmock/gmock.h>

#include "kit/Dialogs.h"
#include "town/GameLanguage.h"
#include "ui/HudFixture.h"
#include "ui/footer/Footer.h"

using namespace engine;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class FooterTest : public HudFixture {
protected:
    // The middle of the first visible node with this picture, in world coordinates. If the picture
    // does not show, at(0) throws and the test fails there.
    static Vec2 placeOf(const std::string& picture) {
        const Node& node = *visibleNodes(picture).at(0);
        return node.toWorld(node.middle());
    }
    static bool isAt(const std::string& picture, Vec2 place) { return (placeOf(picture) - place).length() < 0.01f; }
};

TEST_F(FooterTest, TheFanSpreadsAndFoldsHoweverFastItIsTapped) {
    launchTown("", {TutorialId::roomAtNight});
    const Node& badge = *hud().footer->fan()->roomBadge;
    EXPECT_TRUE(isAt("btn_menu_open.png", {54, 54}));
    EXPECT_TRUE(isAt("btn_achievement.png", {54, 152}));

    // Three taps, three frames apart, each come while the fan is still moving. An odd number of
    // taps has to leave it open.
    play("tap 54 54; step 3; tap 54 54; step 3; tap 54 54; wait 0.3");
    float x = 54;
    EXPECT_TRUE(isAt("btn_menu_close.png", {x, 54}));
    // The buttons follow at steps of 98: 152, 250, 348 and so on. The room is the third, which is
    // why its badge is expected at 348 + 35.
    for (const char* picture : {"btn_menu_shop_lvup.png", "btn_menu_area.png", "btn_menu_myroom.png",
                                "btn_menu_share.png", "btn_townmaterial_shop.png", "btn_menu_setting.png"})
        EXPECT_TRUE(isAt(picture, {x += 98, 54})) << picture;
    EXPECT_TRUE(badge.shown());
    EXPECT_FLOAT_EQ(badge.position.x, 348 + 35);

    play("tap 54 54; wait 0.3");
    // A folded button is shrunk to nothing, and the badge moves back with it to the menu button at
    // 54.
    EXPECT_EQ(hud().footer->fan()->button(FooterButton::areas)->scale.x, 0);
    EXPECT_FLOAT_EQ(badge.position.x, 54 + 35);
}

TEST_F(FooterTest, NothingGetsAheadOfAMenuThatIsAboutToOpen) {
    launchTown();
    // The second finger is down before the first one lifts.
    play("tap 54 54; wait 0.3; sounds; down 0 152 54; down 1 54 152; step; up 0 152 54; step; up 1 54 152; step");
    // The two fingers before this touched a fan button and the achievements. These further taps
    // must not start anything either, so one click sound is all that is heard.
    play("tap 152 54; tap 568 320");
    EXPECT_THAT(namesOf("sounds"), ElementsAre("BTN_SEF"));
    EXPECT_FALSE(hud().isHome());
}

TEST_F(FooterTest, TheIslandAndTheRoomHaveRowsOfTheirOwn) {
    launchTown();
    play("area 10; step");
    EXPECT_EQ(count("btn_back.png") + count("btn_pearlshop.png") + count("btn_townmaterial_shop.png"), 3);
    EXPECT_EQ(count("btn_menu_open.png") + count("btn_achievement.png"), 0);
    play("area 4; step");
    EXPECT_EQ(count("btn_back.png"), 0);

    // The callback builds a new footer, so a tap on the back button must bring the menu button
    // back.
    hud().footer->showBackButton([] { hud().createFooter(); });
    play("step 2");
    EXPECT_EQ(count("btn_menu_open.png"), 0);
    play("tap btn_back.png");
    EXPECT_EQ(count("btn_menu_open.png"), 1);
}

TEST_F(FooterTest, ANewFooterLooksWhetherTheTicketsBuyAPresent) {
    launchTown();
    game().eventId = SeasonEventId::christmas2021;
    play("set see_event_23 1; set first_open_xmas2021_event 0");
    // The first round adds no tickets, the second 10000. The footer is built anew in each, since
    // that is when the present is expected to take notice.
    for (int shaking : {0, 1}) {
        game().addEventItem(shaking * 10000);
        hud().createFooter();
        play("wait 0.2");
        EXPECT_EQ(count("btn_present_update_01.png"), shaking);
    }
}

TEST_F(FooterTest, ItsButtonsLieApartInsideTheSafeAreaInEveryLanguage) {
    for (const char* screen : {"", "--screen 1024x768", "--screen 1560x720 --device safe=75,36,1236,604"}) {
        launchTown(screen);
        play("set see_event_23 1");
        game().eventId = SeasonEventId::christmas2021;
        // Turns 0 to 3 go through the four languages with the fan open, turns 4 to 7 through the
        // same ones on the island. Turn 5, for example, is language 1 on the island. The fan is
        // opened in turn 0 and has to stay open when the language changes.
        for (int turn = 0; turn < 8; ++turn) {
            setLanguage(turn % 4, false);
            play(turn == 0 ? "step; tap btn_menu_open.png; wait 0.3" : turn < 4 ? "wait 0.3" : "area 10; step");
            hud().footer->infoButton->show(true, true);
            std::vector<Node*> buttons = visibleNodes();
            // Leaves what takes touches and belongs to the footer, so pictures and the buttons of
            // other layers do not disturb the count.
            std::erase_if(buttons, [](Node* node) { return !node->touchable() || !node->isWithin(*hud().footer); });
            EXPECT_EQ(buttons.size(), turn < 4 ? 10u : 5u);
            EXPECT_EQ(count(inLanguage("btn_townmaterial_shop.png")), 1);
            for (const Node* button : buttons) {
                const Rect box = button->worldBounds(), safe = Stage::get().view.safeArea;
                EXPECT_TRUE(safe.contains({box.x, box.y}) && safe.contains({box.right(), box.top()})) << screen;
                const auto overlaps = [&](const Node* other) {
                    const Rect its = other->worldBounds();
                    return its.x < box.right() && box.x < its.right() && its.y < box.top() && box.y < its.top();
                };
                // Each button overlaps itself, so 1 means no other does. The comparisons are
                // strict, and buttons that merely touch at an edge pass.
                EXPECT_EQ(std::ranges::count_if(buttons, overlaps), 1) << screen << button->describe().picture;
            }
        }
        EXPECT_THAT(missing(), IsEmpty());
    }
}

}  // namespace
