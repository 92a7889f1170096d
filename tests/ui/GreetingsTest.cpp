/*
 * Checks the order in which the game's greetings appear: rises in rank, new areas and their
 * stories, daily boards, gifts and seasons. launchAt() prepares a saved town and restarts it,
 * meetTargets() makes a rise due, and expectAlone() waits until the expected dialog stands by
 * itself over the town. The tests bring these together with open screens, tutorials, fingers on
 * the glass, hasty clicks and midnight. readAll() clicks through a whole chain of greetings and
 * returns their names, so that two ways of clicking can be compared.
 */
#include <gmock/gmock.h>

#include <fstream>

#include "driver/Finder.h"
#include "engine/core/Format.h"
#include "foundation/Today.h"
#include "map/MainLayer.h"
#include "missions/DailyMissions.h"
#include "support/Pupil.h"
#include "support/engine/TempFolder.h"
#include "support/engine/TestsFolder.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Layout.h"
#include "town/Season.h"
#include "town/ShopExtras.h"
#include "town/Tutorials.h"
#include "ui/UILayer.h"
#include "ui/areas/AreaMenu.h"
#include "ui/areas/AreaStory.h"
#include "ui/footer/Footer.h"
#include "ui/header/Header.h"
#include "ui/login/DailyBoard.h"
#include "ui/login/OfflineDialog.h"
#include "ui/login/SeasonBoard.h"
#include "ui/materials/MaterialLayer.h"
#include "ui/materials/PrizeDialog.h"
#include "ui/room/RoomLayer.h"
#include "ui/townup/LimitGift.h"
#include "ui/townup/ParentGuide.h"
#include "ui/townup/TownUpDialog.h"

using namespace engine;
using namespace items;

namespace {

// How the player opens a screen from the plain town: what leads to its button, and the button.
struct Screen {
    // The way is kept apart from the button so that a test can meet the targets between the two,
    // just before the screen opens.
    const char *name, *way, *button;
};

constexpr auto fan = "tap btn_menu_open.png; wait 0.4";
constexpr auto room = "tap btn_menu_open.png; wait 0.4; tap btn_menu_myroom.png; wait 0.7";

// The plain town needs no button, so it has a mere step in both places and runs through the same
// code as the others.
constexpr Screen screens[] = {
    {"the plain town", "step", "step"},
    {"the shops", fan, "tap btn_menu_shop_lvup.png"},
    {"the area map", fan, "tap btn_menu_area.png"},
    {"the room", fan, "tap btn_menu_myroom.png"},
    {"the encyclopedia", room, "tap btn_databook.png"},
    {"the records", room, "tap btn_record_01.png"},
    {"the share screen", fan, "tap btn_menu_share.png"},
    {"the material shop", fan, "tap btn_townmaterial_shop.png"},
    {"the settings", fan, "tap btn_menu_setting.png"},
    {"the achievements", "step", "tap btn_achievement.png"},
    {"the missions", "step", "tap btn_mission.png"},
    {"the status page", "step", "tap user_girl.png"},
    {"the area's bonus", "step", "tap erea_townbonus.png"},
    {"the wheel", "step", "tap btn_mike_roulette.png"},
    {"a free tile", "step", "tap tile 45"},
    {"the catalogue", "tap tile 45; wait 0.5", "tap btn_put_shop.png"},
    {"a hidden HUD", "step", "tap btn_hide_open.png"},
};

class GreetingsTest : public Pupil {
protected:
    // With one shop, a second after the start.
    void launchAt(int rank, const std::string& settings = "", const std::string& options = "") {
        launchTown(options);
        // Has to come before the kill below, because the town is read from its saved layout at the
        // next start.
        saveLayout(firstArea, {{{BuildType::shop, 0}, 27}});
        play("set daily_notice 1; set KEY_SOCIAL_MEDIA_PROMOTION_SHOW_COUNT 99; set lv_0_0 50");
        // Every second rank opens an area: rank 0 has 1, rank 2 and rank 3 have 2, rank 4 has 3.
        // The rank and the number of areas must fit together, or travel() would look for the wrong
        // one.
        play(fillIn("set townLv %d; set open_area_count %d; %s; kill; wait 2.8", rank, rank / 2 + 1, settings));
    }

    // Fulfils both flags and brings the money above its target, after which a rise is due. It does
    // not wait for it; the caller decides what happens in that second.
    static void meetTargets() {
        TownProgress& progress = game().progress;
        progress.targetFlags[TownTarget::shops] = progress.targetFlags[TownTarget::missions] = true;
        game().addMoney(progress.targetMoney + 1, true, false);
    }

    // The day changes while the game is in the background, and the player returns at eight in the
    // morning.
    void goToTomorrow() { play(fillIn("background; clock %lld; foreground", startOfTomorrow() + 8 * 3600)); }
    int64_t startOfTomorrow() {
        const LocalTime today = session->clock.local();
        return session->clock.epochOf({today.year, today.month, today.day + 1});
    }

    // The visible dialogs, without the guide of the parents, which is a Dialog too but belongs to
    // the rise beneath it.
    static std::vector<Node*> dialogs() {
        std::vector<Node*> nodes = visibleNodes();
        const auto isDialog = [](Node* node) {
            return dynamic_cast<Dialog*>(node) && !dynamic_cast<TownUpGuide*>(node);
        };
        std::erase_if(nodes, std::not_fn(isDialog));  // the parents speak over the first rise
        return nodes;
    }
    // Also true when the dialog lies under another one; expectAlone() is what asks for it to be
    // the only one.
    template <class T>
    static bool shows() {
        return std::ranges::any_of(dialogs(), [](Node* node) { return dynamic_cast<T*>(node) != nullptr; });
    }

    // It comes soon. Nothing lies over it, and under it only the town.
    template <class T>
    void expectAlone() {
        // Waits up to three seconds in tenths and stops as soon as the dialog shows, so it is seen
        // in its first moments.
        for (int tenths = 0; tenths < 30 && !shows<T>(); ++tenths) play("wait 0.1");
        // A failed ASSERT leaves just this helper, not the test that called it. That is why the
        // long loops ask HasFailure() themselves.
        ASSERT_TRUE(shows<T>());
        EXPECT_EQ(dialogs().size(), 1u);
        EXPECT_TRUE(hud().mainLayer->isHome() && hud().header->visible);
        EXPECT_FALSE(hud().room->visible || game().inRoom || game().shareMode);
    }

    // The dialogs that show one after the other, when everything is due at once.
    std::vector<std::string> readAll(int rank, const std::string& pause) {
        // Makes the board, the calendar and the money of the time away due together, on top of the
        // rise that follows.
        launchAt(rank, "set login_time 0; set spring_login_day_2021 0; set out_game_money 500; set new_materialya_1 0",
                 "--clock 1617584400");
        meetTargets();
        std::vector<std::string> dialogs;
        // Holds on to the page seen last. Were it freed, a new page could get the same address and
        // be taken for the old one.
        Ref<Node> last;
        // Counts the tenths since the last new page. Each new page sets it back, so the loop ends
        // after about four seconds in which nothing more has come.
        for (int quietTenths = 0; quietTenths < 40; ++quietTenths) {
            play("wait 0.1");
            const Dialog* front = hud().frontDialog();
            // Stores the front page and compares it with the one before in a single step, so a
            // page that is still there is not clicked again.
            if (!front || std::exchange(last, front->children().front()) == front->children().front()) continue;
            quietTenths = 0;
            const std::string name = typeid(*front).name();
            if (dialogs.empty() || dialogs.back() != name) dialogs.push_back(name);  // not each page of a rise
            // Long enough for the page to accept a click, so the first click is never the one that
            // comes too soon.
            play("wait 3.2");
            // A plain spot on the page, used when neither button can be reached. If both can, the
            // later one in the list, the close button, wins.
            Vec2 finger{20, 300};
            for (const char* button : {"btn_recieve.png", "btn_close.png"})
                for (const Node* node : visibleNodes(button))
                    if (isReached(*node)) finger = node->toWorld(node->middle());
            const std::string click = fillIn("tap %f %f;", finger.x, finger.y);
            play(click);
            // The second click falls on the same spot, whatever lies there by then. With "step" as
            // the pause there is no second click, which gives the list to compare with.
            if (pause != "step") play(fillIn("wait %s; %s", pause, click));
        }
        return dialogs;
    }

    // Chooses the newest area on the map that announces it.
    void travel() {
        const int area = areaOpenedAs(game().progress.openAreaCount);
        // Areas 12 and 13 are not on the first map: they are reached through the buttons of areas
        // 4 and 3, and then by a button of their own. Any other area needs one tap, area 2 for
        // example btn_area_02.png.
        const int chart = area == 12 ? 4 : area == 13 ? 3 : area;
        play(fillIn("wait 1.1; tap btn_area_%02d.png; wait 0.3", chart));
        if (chart != area) play(area == 12 ? "tap btn_area_12.png; wait 0.3" : "tap btn_erea_13.png; wait 0.3");
        EXPECT_EQ(game().nowArea, area);
    }
};

TEST_F(GreetingsTest, ARiseIsSeenByItselfWhateverIsOpenOrOpensInTheSecondAfterIt) {
    for (const auto& [name, way, button] : screens) {
        // In the first round the screen is open before the targets are met. In the second its
        // button is tapped 0.2 seconds after, while the rise is already on its way.
        for (const bool isOpen : {true, false}) {
            SCOPED_TRACE(fillIn("%s, %s", name, isOpen ? "open" : "about to open"));
            launchAt(3);
            play(way);
            if (isOpen) play(fillIn("%s; wait 1", button));
            meetTargets();
            if (!isOpen) play(fillIn("wait 0.2; %s", button));
            expectAlone<TownUpDialog>();
            // From rank 3 to 4, which is a rank that opens an area. That is why the map and the
            // story must follow.
            EXPECT_EQ(game().progress.townLv, 4);

            play("wait 1.1; tap 568 20; wait 0.3");
            expectAlone<AreaMenu>();
            travel();
            expectAlone<AreaStory>();
            // Further screens would repeat the same failure after many more seconds of play.
            if (HasFailure()) return;
        }
    }
}

TEST_F(GreetingsTest, AnOldGiftThatIsLookedAtInTheSecondAfterARiseTakesNothingFromIt) {
    launchAt(3);
    play("tap btn_achievement.png; wait 0.7; tap btn_tab_off.png; wait 0.5");
    meetTargets();
    play("wait 0.2; tap missing_plist/btn_view_gift.png; wait 0.5");
    // This is still the old gift, shown in a dialog of the same type as a rise. The rank tells the
    // two apart: it stays at 3 until the real rise comes.
    EXPECT_TRUE(shows<TownUpDialog>());
    // Clicks the old gift away page by page until the rank changes, with a limit in case it never
    // does.
    for (int taps = 0; taps < 40 && game().progress.townLv == 3; ++taps) play("tap 568 20; wait 0.5");
    expectAlone<TownUpDialog>();
    play("wait 1.1; tap 568 20; wait 0.3");
    expectAlone<AreaMenu>();
}

TEST_F(GreetingsTest, EveryRankIsSeenAndEveryTownOpensAndTellsItsStoryOnce) {
    launchAt(0);
    for (int rank = 0; rank < maxTownLevel; ++rank) {
        // There are more ranks than screens, so the list starts over: rank 17 is met over the
        // plain town again.
        const Screen& screen = screens[rank % std::size(screens)];
        SCOPED_TRACE(fillIn("rank %d, over %s", rank, screen.name));
        // The way to each screen is written for the first area, and travel() may have left the
        // player in another.
        if (game().nowArea != firstArea) play(fillIn("area %d; step", firstArea));
        // Skips the way when the fan is already open and opening it is all the way does. This
        // compares pointers, which works because the table holds fan itself; the same text typed
        // out again need not be equal.
        if (!hud().footer->fan()->isOpen() || screen.way != fan) play(screen.way);
        play(fillIn("%s; wait 1", screen.button));
        meetTargets();
        expectAlone<TownUpDialog>();
        EXPECT_EQ(game().progress.townLv, rank + 1);
        // An odd rank rises to an even one, and those open an area.
        if (rank % 2 == 1) {
            play("wait 1.1; tap 568 20; wait 0.3");
            expectAlone<AreaMenu>();
            travel();
            expectAlone<AreaStory>();
        }
        ASSERT_TRUE(findTheWayHome());
        // The story has been told, so the area must no longer count as entered for the first time.
        EXPECT_FALSE(isFirstEnter(game().nowArea));
        if (HasFailure()) return;
    }
}

TEST_F(GreetingsTest, ARiseWaitsForATutorialAStoryAndABuildingInHand) {
    // Starts in an area that was never entered, so its story is on screen when the rise falls due.
    launchAt(3, "set nowArea 2");
    ASSERT_TRUE(shows<AreaStory>());
    meetTargets();
    // Twice the second a rise normally takes, so if it did not wait it would show by now.
    play("wait 2");
    EXPECT_FALSE(shows<TownUpDialog>());
    for (int page = 0; page < 9 && shows<AreaStory>(); ++page) play("wait 1.1; tap 20 420");
    // The gift of the area follows its story and also goes before the rise.
    expectAlone<LimitGift>();
    for (int page = 0; page < 9 && shows<LimitGift>(); ++page) play("wait 1.1; tap 568 20");
    expectAlone<TownUpDialog>();

    launchAt(3);
    hud().stepTutorial(TutorialId::materialShop);
    meetTargets();
    play("wait 2");
    EXPECT_FALSE(shows<TownUpDialog>());
    ASSERT_TRUE(finishTutorial());
    expectAlone<TownUpDialog>();

    launchAt(3);
    // Picks up the shop that launchAt() put on tile 27.
    play("tap tile 27; wait 0.5");
    ASSERT_TRUE(game().placement.isMoving);
    meetTargets();
    play("wait 2");
    EXPECT_FALSE(shows<TownUpDialog>());
    play("tap 568 20");
    expectAlone<TownUpDialog>();
    // The shop that was in hand when the rise fell due is neither lost nor doubled.
    EXPECT_EQ(getShopNum(ramenShop.number), 1);
}

TEST_F(GreetingsTest, ARiseWaitsForAFingerThatScrollsAndForAnAnswer) {
    const std::string shop = std::string(fan) + "; tap btn_townmaterial_shop.png; wait 1";
    launchAt(3);
    // The finger stays down after the last move, so the list counts as being scrolled.
    play(shop + "; down 1 600 350; step; move 1 560 350; step; move 1 500 350");
    meetTargets();
    play("wait 2; move 1 450 350; step");
    EXPECT_TRUE(shows<MaterialLayer>());
    play("up 1 450 350; step");
    expectAlone<TownUpDialog>();

    launchAt(3);
    meetTargets();
    // Twelve taps within 2.4 seconds reach from before the rise into its first moments.
    for (int taps = 0; taps < 12; ++taps) play("tap 568 20; wait 0.2");
    expectAlone<TownUpDialog>();  // quick taps have not turned it away

    launchAt(3, "set save_gold 500");
    // Leaves the question about the purchase open, so that the rise falls due before it is
    // answered.
    play(shop + "; tap btn_goldbuy.png 1; wait 0.5");
    meetTargets();
    play("wait 2; tap UI/btn_opne.png; wait 1");
    // The answer still counts: the gold is spent and the prize is shown before the rise.
    EXPECT_LT(game().getMyGold(), 500);
    EXPECT_TRUE(shows<PrizeDialog>());
    for (int taps = 0; taps < 9 && shows<PrizeDialog>(); ++taps) play("tap 568 20; wait 0.3");
    expectAlone<TownUpDialog>();
}

// From greeting to greeting, each page is left by two clicks on the same spot.
TEST_F(GreetingsTest, TheSecondOfTwoClicksTurnsNothingUnread) {
    // Rank 3 rises to one that opens an area, rank 2 does not, so the chain is read with and
    // without the map and its story.
    for (const int rank : {2, 3}) {
        const std::vector<std::string> all = readAll(rank, "step");
        // Makes sure that the chain is long enough for the comparison below to mean something.
        EXPECT_GT(all.size(), 6u);
        // A dialog turned away by the second click before it was read would be missing from the
        // list.
        for (const char* pause : {"0.2", "0.5", "0.9"}) EXPECT_EQ(readAll(rank, pause), all) << rank << pause;
    }
}

TEST_F(GreetingsTest, WhoClicksTooSoonNeedNotWaitAgain) {
    launchAt(2);
    play(std::string(fan) + "; tap btn_menu_area.png");
    travel();
    ASSERT_TRUE(shows<AreaStory>());
    const auto page = [] { return hud().frontDialog()->children().front(); };
    const Ref<Node> first = page();
    // Too soon after the page appeared, so this click must not turn it.
    play("wait 0.3; tap 500 400; wait 0.3");
    EXPECT_EQ(page(), first);
    // Comes 0.6 seconds after the early click. The page turns only if that click did not start the
    // wait anew.
    play("wait 0.3; tap 500 400; step");
    EXPECT_NE(page(), first);
}

TEST_F(GreetingsTest, EachDayBringsOneBoardWhateverWasOpenTheEveningBefore) {
    // Greetings and a tutorial left half done, which the evening may also end with. Here the way
    // holds the settings that bring them up.
    constexpr Screen unfinished[] = {
        {"the day's board", "set login_time 0", "wait 1"},
        {"a calendar", "set spring_login_day_2021 0", "wait 1"},
        {"a calendar's gift", "set spring_login_day_2021 0; wait 3.2", "tap 20 300; wait 0.5"},
        {"the money of the time away", "set out_game_money 500", "wait 1"},
        {"a tutorial", "set tutoral_16 0; kill; wait 2.8; tap btn_mike_roulette.png", "wait 1"},
    };
    std::vector<Screen> evenings(std::begin(screens), std::end(screens));
    evenings.insert(evenings.end(), std::begin(unfinished), std::end(unfinished));
    for (const auto& [name, way, button] : evenings) {
        for (const bool staysOpen : {true, false}) {
            SCOPED_TRACE(fillIn("%s, %s", name, staysOpen ? "until midnight" : "and left"));
            launchAt(3, "set login_day 1; set spring_login_day_2021 5", "--clock 1617625800");  // 5 April, 21:30
            play(fillIn("%s; %s; wait 0.5", way, button));
            // Read in the evening, after the screen was opened, because that may itself have
            // counted a board.
            const int boards = std::stoi(saved("login_day")), day = getDailyDay();
            if (staysOpen) {
                // Sets the clock to the last second of the day and lets midnight pass with the
                // game in view.
                play(fillIn("clock %lld; wait 2", startOfTomorrow() - 1));
            } else {
                goToTomorrow();
            }
            ASSERT_TRUE(findTheWayHome());
            // A second return on the same day must not bring another board.
            play("background; clock +3600; foreground; wait 1");
            ASSERT_TRUE(findTheWayHome());
            EXPECT_EQ(saved("login_day"), std::to_string(boards + 1));
            EXPECT_EQ(saved("login_time"), todayText());
            EXPECT_EQ(getDailyDay(), day + 1);
            if (HasFailure()) return;
        }
    }
}

TEST_F(GreetingsTest, TheFirstDayIsPaidOnceAlthoughItsGiftWasLeftOpen) {
    launchAt(0);
    play("set login_time 0");
    hud().showLimitGift(0);
    // The return after 400 seconds finds the gift still open, and the day's board has to wait
    // behind it.
    play("wait 0.5; background; clock +400; foreground; wait 1");
    EXPECT_TRUE(shows<LimitGift>());
    ASSERT_TRUE(findTheWayHome());
    EXPECT_EQ(saved("login_day"), "1");
}

TEST_F(GreetingsTest, TheBoardWaitsUntilThePlayerLooks) {
    launchTown({.ads = testFile("ads/config.json")});
    // Starts 183 seconds before midnight and ends 2 seconds after it, with the advertisement's
    // frame covering the town when the day changes.
    play(fillIn("clock %lld; wait 185", startOfTomorrow() - 183));
    EXPECT_EQ(count("ad/breaktime_Ad_frame.png"), 1);
    EXPECT_FALSE(shows<DailyBoard>());
    play("tap btn_close.png");
    expectAlone<DailyBoard>();
}

TEST_F(GreetingsTest, ASeasonBeginsAndEndsWithADayNotWithTheStart) {
    TempFolder folder;
    launchAt(0);
    // The game is not started again between the rounds, so the season has to begin and to end in a
    // running game.
    for (const int season : {SeasonEventId::halloween2021, SeasonEventId::none}) {
        // Each season gets a file of its own, which holds the answer that the server is to give
        // from now on.
        const std::string word = folder.path() + std::to_string(season);
        std::ofstream(word) << "{\"halloween2021\":" << (season > 0 ? "true}" : "false}");
        play(fillIn("http /ad/ios/vantreel/event.php 200 \"%s\"", word));
        // The new answer is expected to take effect with the next day.
        goToTomorrow();
        play("wait 1");
        EXPECT_EQ(isInEvent(), season);
        EXPECT_EQ(hud().header->ghostButton->visible, season > 0);
        ASSERT_TRUE(findTheWayHome());
    }
}

}  // namespace
