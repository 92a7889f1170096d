/*
 * Adds news entries through game() and checks where they stand, what holds them back and how they
 * share the column under the portrait with the weather buttons and the mini mission panel. Entries
 * are found by their picture or by their words in the current language. Positions are read only
 * after a wait, because entries slide in and move up over several frames.
 */
#include <gmock/gmock.h>

#include "driver/Builder.h"
#include "foundation/LocaleManager.h"
#include "map/MainLayer.h"
#include "missions/ShopMissions.h"
#include "town/GameLanguage.h"
#include "town/ItemNames.h"
#include "ui/HudFixture.h"

using namespace engine;
using namespace items;

namespace {

class NewsTest : public HudFixture {
protected:
    static std::string words(int id) { return LocalizedString("NEWS", {id}); }
    // The words sit on the entry's frame, so the place is that of their parent. It throws when the
    // entry isn't visible.
    static Vec2 placeOf(int id) { return visibleNodes(words(id)).at(0)->parent()->position; }

    void launchQuietTown() {
        launchTown();
        // The first place has to be free, or the entries of the tests would start one place lower.
        game().closeNews(0, NewsId::shopMissionDone);
        play("wait 0.5");
    }
};

TEST_F(NewsTest, TheyWaitForATutorialStackUpAndCloseRanks) {
    launchQuietTown();
    game().currentTutorial = TutorialId::naming;
    for (int id : {9, 10, 11}) game().addNews(id);
    play("wait 0.3");
    EXPECT_EQ(count("news.png"), 0);

    game().currentTutorial = TutorialId::none;
    play("sounds; wait 0.3");
    EXPECT_EQ(std::ranges::count(namesOf("sounds"), "NEWS_SEF"), 1);
    EXPECT_EQ(placeOf(9), (Vec2{115, 495}));
    EXPECT_EQ(placeOf(10), (Vec2{115, 435}));
    EXPECT_EQ(placeOf(11), (Vec2{115, 375}));

    // The places are 60 apart, and this tap hits the middle entry. The one below it is still at
    // 375 after 0.1 seconds and has moved up to 435 after 0.5.
    play("tap 140 435; wait 0.1");
    EXPECT_EQ(placeOf(11).y, 375);
    play("wait 0.4");
    EXPECT_EQ(placeOf(11), (Vec2{125, 435}));
    EXPECT_EQ(count("news.png"), 2);

    game().addNews(10);  // it may come again
    setLanguage(LanguagePage::english, false);
    play("wait 0.3");
    EXPECT_EQ(count("news.png"), 0);
    // words() looks the text up when it is called, so this finds the entries only if they were
    // rewritten in English.
    EXPECT_EQ(count(words(9)) + count(words(11)), 2);
}

TEST_F(NewsTest, ThoseThatWouldReachTheFooterWaitTheirTurn) {
    launchQuietTown();
    // Six entries for five places: the fifth stands at 495 - 4 * 60 = 255, and the sixth comes in
    // once the first is tapped away.
    for (int id = 8; id <= 13; ++id) game().addNews(id);
    play("wait 0.3");
    EXPECT_EQ(count("news.png"), 5);
    EXPECT_EQ(count(words(13)), 0);
    play("tap 140 495; wait 0.5");
    EXPECT_EQ(count(words(13)), 1);
}

TEST_F(NewsTest, TheyMakeRoomForWhatStandsUnderThePortrait) {
    launchTown();
    makeRoomFor({blueHydrangeaBush, snowCannon});  // they bring the buttons for rain and snow
    hud().mainLayer->changeArea();
    game().closeNews(0, NewsId::shopMissionDone);
    play("wait 0.5");
    game().addNews(9);
    addMiniMission(55);
    play("wait 0.5");
    const Header& header = *hud().header;
    const Node* entry = visibleNodes("news.png").at(0);
    // y grows upwards, so the top of a node may not be above the bottom of the one before it. The
    // parameter is a copy that walks down the column.
    const auto expectOneBelowTheOther = [&](float top) {
        for (const Node* node : std::vector<const Node*>{header.rainButton, header.snowButton, entry}) {
            EXPECT_LE(node->worldBounds().top(), top);
            top = node->worldBounds().y;
        }
    };
    expectOneBelowTheOther(header.playerPortrait->worldBounds().y);
    play("tap user_girl.png; wait 0.5");
    expectOneBelowTheOther(header.miniMissionPanel->worldBounds().y);
    EXPECT_FALSE(entry->shown()) << "no room is left above the footer";
    play("tap user_girl.png; wait 0.5");
    EXPECT_TRUE(entry->shown());
}

TEST_F(NewsTest, AMiniMissionPaysOnceAndLeavesTheNextOne) {
    launchTown();
    play("set minimission 55!1018!; kill");
    passSplash();
    play("step 2");
    EXPECT_TRUE(hud().header->playerAttention->visible);
    const TrillionNumber money = game().getMyMoney();
    const int gold = game().getMyGold();

    play("tap user_girl.png; wait 0.3");
    EXPECT_FALSE(hud().header->playerAttention->visible);
    EXPECT_EQ(count(LocalizedString("MINI_MISSION", {55})), 1);
    // The second tap hits the same spot and must not pay again: the sum is 100000 and 5 gold,
    // once. The saved list then begins with 1018, which is special mission 18.
    play("tap 155 460; tap 155 460; wait 2");
    EXPECT_EQ((game().getMyMoney() - money).toNumString(), "100000");
    EXPECT_EQ(game().getMyGold() - gold, 5);
    EXPECT_EQ(saved("minimission"), "1018!");
    EXPECT_TRUE(hud().isHome());
    EXPECT_FALSE(hud().header->miniMissionPanel->isOpen());

    play("tap user_girl.png; wait 0.3");
    EXPECT_EQ(count(LocalizedString("NEW_SP_MINI_MISSION", {18})), 1);
}

}  // namespace
