/*
 * Goes through what the town gives and celebrates: rises in rank, gifts, the parents' pages, new
 * items, login rewards, the seasons, the wheel and the ghost book. The tests write progress, event
 * or clock directly, open the dialogs through the hud and turn their pages by taps. Views that get
 * a name go to see, while long runs of similar pages mostly go to read.
 */
#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "missions/Books.h"
#include "missions/GhostPages.h"
#include "services/Game.h"
#include "tour/Tour.h"
#include "town/GameManager.h"
#include "ui/UILayer.h"
#include "ui/login/OfflineDialog.h"
#include "ui/townup/ReviewPrompt.h"
#include "ui/townup/TownUpDialog.h"

using namespace engine;

namespace {

TEST_P(Tour, RisingInRank) {
    enterTown(8);
    for (int page = TownUpDialog::rank; page <= TownUpDialog::gold; ++page) {
        // Runs downward in steps of two and so ends at level 1 when maxTownLevel is even, at 2
        // when it is odd. That last page is still up for the picture after the loop.
        for (int level = maxTownLevel - 1; level > 0; level -= 2) {
            hud().showTownUp(page, level);
            play("wait 0.25");
            read();
        }
        see(fillIn("rank-%d", page), 1.1);
    }
    for (int level = 1; level <= maxTownLevel; ++level) {
        game().progress.townLv = level;
        // Whole division: levels 4 and 5 both open 3 areas.
        game().progress.openAreaCount = level / 2 + 1;
        // Asked for after the progress is set, as the count may differ from level to level.
        const int materials = int(game().getAreaMaterials().size());
        // Three pages come on top of one for each material. With 5 materials the pages run from 0
        // to 7, and page 7 is the summary.
        for (int page = 0; page < materials + 3; ++page) {
            hud().showLimitGift(page);
            play("wait 0.25");
            const bool fullSummary = page == materials + 2 && materials > 4;
            // Level 2 is seen page by page. Of the other levels only a summary with more than four
            // materials gets a picture, and the rest is read.
            level == 2 || fullSummary ? see(fillIn("gift-%d-%d", level, page)) : read();
        }
    }
    closeDialogs();
    Dialog::openOver<ReviewPrompt>(hud(), Game::SCREEN_CENTER, 20);
    see("review");
}

TEST_P(Tour, ParentsAtTheFirstRise) {
    enterTown(0);
    hud().showTownUp(TownUpDialog::rank, 0);
    see("parents-rank", 1.6);
    EXPECT_EQ(count("father_04.png"), 1);
    tapAnywhere();
    hud().showTownUp(TownUpDialog::gold, 0);
    play("wait 1.5");
    // Each tap turns one page, and the mother is expected on the third.
    for (int page = 1; page <= 3; ++page) {
        tapAnywhere();
        see(fillIn("parents-gift-%d", page), 0.8);
    }
    EXPECT_EQ(count("mother_03.png"), 1);
}

TEST_P(Tour, ParentsAboutTheName) {
    enterTown(2, fillIn("set tutoral_%d 0", int(TutorialId::naming)));
    tap("btn_namechange.png");
    // The answer stands for the name typed into the dialog that the button opened: Latin letters
    // in English, ten Japanese characters in every other language.
    play(GetParam().code == "en" ? "answer name Willowmoor" : "answer name 海風山花星月夜森川町");
    see("parents-name", 1);
    EXPECT_EQ(count("father_05.png"), 1);
    tapAnywhere();
    see("parents-name-cat");
}

TEST_P(Tour, Rewards) {
    enterTown(4, "set new_materialya_1 0");
    hud().showNewMaterialDialog(BuildType::property, 2218, BuildType::property, 2219);
    see("reward-items", 1.3);
    closeDialogs();
    hud().showNewMaterialDialog(BuildType::ground, 13);
    see("reward-pale-ground", 1.3);
    closeDialogs();
    hud().showNewMaterialDialog(BuildType::shop, 1040);
    see("reward-recipe", 1.3);
    tapAnywhere();
    see("reward-recipe-early", 1.3);
    closeDialogs();
    hud().createNewInfor();
    see("reward-ruins", 1.3);
}

TEST_P(Tour, ComingBack) {
    constexpr LocalTime calendarDates[] = {{2021, 4, 5, 12},   {2021, 6, 17, 12},  {2021, 8, 9, 12},
                                           {2021, 10, 25, 12}, {2021, 12, 23, 12}, {2022, 2, 22, 12}};
    enterGrownTown("set login_day 7");
    hud().showLoginBonus();
    see("login-board", 1);
    closeDialogs();
    play("set out_game_money " + game().getMyMoney().toNumString());
    hud().dialogs.open<OfflineDialog>(Container::offline, ScreenVideo{});
    see("login-offline");
    closeDialogs();
    // The month names the view, 5 April giving login-calendar-04, so no two dates may share a
    // month. The clock must be set before checkEventLogin looks at the date.
    for (const LocalTime& date : calendarDates) {
        play(fillIn("clock %lld", session->clock.epochOf(date)));
        hud().checkEventLogin();
        see(fillIn("login-calendar-%02d", date.month), 3.6);
        closeDialogs();
    }
}

TEST_P(Tour, Seasons) {
    enterTown(8);
    for (const int event : {1, 2, 3, 4, 10, 11, 12, 18, 22, 23}) {  // each has a banner of its own
        // Set before the dialog is opened, which goes by the running event. Event 23 has to stay
        // last: it is still running, with its banner open, when the second page is called up
        // below.
        game().eventId = event;
        hud().createinforDialog();
        see(fillIn("season-banner-%d", event));
    }
    play("set see_event_1_23 0");  // the last one has a second page
    tap("btn_close.png");
    see("season-banner-santa");
    EXPECT_EQ(count(inLanguage("xmas20_ad_santa_banner.png")), 1);
    closeDialogs();
    game().addEventItem(60);
    hud().openEventMenu();
    seeAllOfList("season-exchange");
    play(fillIn("set xmas_video_time %lld", session->clock.now()));
    tap("btn_ad_xmas20_ticketget.png");
    see("season-ticket-video");
    tap("btn_close.png");
    tap("btn_close.png");

    game().eventId = SeasonEventId::newYear2022;
    play(fillIn("clock %lld; set login_time 2022/1/3", session->clock.epochOf({2022, 1, 3, 12})));
    hud().createinforDialog();
    see("season-banner-24");
    tap("btn_close.png");
    see("season-fortune", 1.2);
    tap("btn_fortune.png");
    see("season-fortune-shaking", 1);
    // No tap in between: the shaking turns into the card by itself, and the larger number gives it
    // the time.
    see("season-fortune-card", 4.5);
}

TEST_P(Tour, WheelAndGhostBook) {
    enterGrownTown("set tutoral_25 0");
    hud().createLuckyDraw(true);
    see("wheel");
    tap("btn_stop_off.png");
    // Leaves the wheel time to run out after the stop.
    see("wheel-prize", 12);
    closeDialogs();
    // The ghosts are a stretch of the people's book that begins at firstGhostEntry. They are added
    // before the book is opened, so that it has new ones to show.
    for (int ghost = 0; ghost < ghostCount; ++ghost) addBook(Book::people, firstGhostEntry + ghost);
    hud().createObakeBook();
    see("ghosts-introduction");
    tap("btn_close.png");
    see("ghosts-new");
    closeDialogs();
    // The second opening goes straight to the list, since the introduction and the new ghosts have
    // been seen.
    hud().createObakeBook();
    see("ghosts");
    tap("btn_front_158.png");
    see("ghosts-page");
}

}  // namespace
