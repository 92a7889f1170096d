/*
 * Moves the clock while the game is in the background, killed or restarted, and checks what the
 * returning player is shown and paid. The helpers bring the game back at a given time, then close
 * the dialogs one after another until the plain town shows. Money for the time away stays pending
 * in out_game_money until its dialog is closed, and the login board comes before that dialog.
 * Further tests cover the season calendars, the banners, the fortune card and the lucky wheel,
 * which depend on the date or on what was already used that day.
 */
#include <gmock/gmock.h>

#include <fstream>
#include <set>

#include "engine/core/Format.h"
#include "engine/files/Json.h"
#include "missions/LuckyWheel.h"
#include "missions/Recipes.h"
#include "missions/SeasonLogins.h"
#include "town/Catalogue.h"
#include "town/ItemNames.h"
#include "ui/HudFixture.h"
#include "ui/rewards/RewardDialogs.h"

using namespace engine;
using namespace items;
using testing::IsEmpty;

namespace {

constexpr auto board = "framne_loginbonus.png", offline = "btn_reward_2times_gift.png";

class ComingBack : public HudFixture {
protected:
    // Noon lies far from both ends of the day, so the short waits of a test can't carry it into
    // another date.
    int64_t noonOf(int year, int month, int day) { return session->clock.epochOf({year, month, day, 12}); }
    // The clock has to move between background and foreground, or the time would not count as an
    // absence.
    void comeBackAt(int64_t time) { play(fillIn("background; clock %lld; foreground; wait 0.6", time)); }
    void comeBackAfter(int seconds) { comeBackAt(session->clock.now() + seconds); }
    // The first wait lets the dialog become ready for a tap, the second lets whatever follows it
    // open.
    void closeIt() { play("wait 1.1; tap btn_close.png; wait 0.6"); }

    // Until the plain town shows.
    void tapThrough() {
        // Eight taps are the limit, so a dialog that won't go away fails the check below instead
        // of looping forever.
        for (int taps = 0; taps < 8 && !hud().isHome(); ++taps) play("wait 3.2; tap 20 300; wait 0.3");
        EXPECT_TRUE(hud().isHome());
    }

    void launchInSeason(const char* season, int year, int month, int day) {
        launch();
        // The stream is a temporary that closes at the end of this statement, so the file is
        // complete before the game asks for it.
        std::ofstream(folder_.path() + "event.json") << "{\"" << season << "\":true}";
        // The file is served as the answer to the event request. The Christmas calendar and the
        // promotion are set as used up so that they don't come between the dialogs under test.
        play(
            fillIn("clock %lld; settle; set xmas_2021_login_day 31; set KEY_SOCIAL_MEDIA_PROMOTION_SHOW_COUNT 99; http "
                   "/ad/ios/vantreel/event.php 200 %sevent.json; "
                   "wait 2.5",
                   noonOf(year, month, day), folder_.path()));
    }

private:
    // Lives as long as the test, so the served file still exists when a later start asks for it
    // again.
    TempFolder folder_;
};

TEST_F(ComingBack, EachNewDayPaysItsSlotOnceAtAStartOrAReturn) {
    // day is the slot reached before the return. Slots 3 and 8 pay 10 gold, the other two raise
    // the money from 6000 to 11000, and after slot 8 the count goes back to 0.
    const struct {
        int day, gold;
        const char *next, *comeBack;
    } cases[] = {{2, 0, "3", "foreground; wait 0.6"},
                 {3, 10, "4", "kill; wait 2.8"},
                 {7, 0, "8", "foreground; wait 0.6"},
                 {8, 10, "0", "foreground; wait 0.6"}};
    for (const auto& [day, gold, next, comeBack] : cases) {
        launchTown();
        play(fillIn("set login_day %d; set mike_tap 3; background; clock +86400; %s", day, comeBack));
        EXPECT_EQ(count(board), 1) << day;
        closeIt();
        // A return a minute later is still on the same day and must neither open the board nor pay
        // again.
        comeBackAfter(60);
        EXPECT_TRUE(hud().isHome());
        EXPECT_EQ(game().getMyGold(), gold);
        EXPECT_EQ(game().getMyMoney(), gold > 0 ? 6000 : 11000);
        // Joins two saved values for one comparison: "30" means that login_day is 3 and mike_tap
        // was reset to 0.
        EXPECT_EQ(saved("login_day") + saved("mike_tap"), std::string(next) + "0");
    }
}

TEST_F(ComingBack, NoBoardOpensDuringATutorial) {
    launchTown();
    game().currentTutorial = TutorialId::gold;
    comeBackAfter(86400);
    play("wait 0.5");
    EXPECT_EQ(count(board), 0);
    // Nothing has been saved, so the day is not used up by a board that could not open.
    EXPECT_EQ(saved("login_day"), "(none)");
}

TEST_F(ComingBack, TheTimeAwayIsPaidOnceByClosingItsDialog) {
    // Absences below 300 seconds pay nothing. An hour brings 4003, and 40000 seconds bring 24019,
    // which is what six hours earn, so the payment stops growing there.
    for (const auto& [away, money] : {std::pair{299, 0}, {300, 333}, {3600, 4003}, {40000, 24019}}) {
        launchWithShop(50);
        const TrillionNumber before = game().getMyMoney();
        comeBackAfter(away);
        EXPECT_EQ(count(offline), money > 0) << away;
        EXPECT_EQ(game().getMyMoney(), before);
        play("wait 1");
        // The second tap comes right after the first and must not pay the sum again.
        if (money > 0) play("tap btn_close.png; tap btn_close.png");
        EXPECT_EQ(game().getMyMoney(), before + money) << away;
    }
}

TEST_F(ComingBack, TheOpenDialogShowsWhatAnotherAbsenceAdds) {
    for (const auto& [button, paid] : {std::pair{"btn_close.png", 8006}, {offline, 16012}}) {
        launchWithShop(50);
        comeBackAfter(3600);
        play("wait 1.1");
        EXPECT_EQ(count("4003"), 1);
        comeBackAfter(3600);
        play("wait 0.1");
        EXPECT_EQ(count("8006"), 1);

        const TrillionNumber before = game().getMyMoney();
        play(fillIn("tap %s; wait 0.5", button));
        // This is a comparison of pointers, which works because the table holds offline itself.
        // The doubled sum has to be received in one more dialog.
        if (button == offline) play("tap missing_plist/btn_recive.png; wait 0.5");
        const int gain = std::stoi((game().getMyMoney() - before).toNumString());
        EXPECT_TRUE(gain >= paid && gain < paid + 500) << gain;  // the shop goes on
        EXPECT_EQ(saved("out_game_money"), "0");
    }
}

TEST_F(ComingBack, TheTimeAfterAPowerCutIsPaidButForTheMinuteThatMayHaveBeenPlayed) {
    launchWithShop(50);
    play("wait 90; clock +3600; kill; wait 2.5");
    EXPECT_EQ(count(offline), 1);
    // An hour is worth 4003, a little over 1.1 a second. Leaving out up to a minute costs at most
    // about 67, which gives some 3936 and stays above the lower bound.
    const int pending = std::stoi(saved("out_game_money"));
    EXPECT_TRUE(pending > 3930 && pending < 4003) << pending;
    play("kill; wait 2.5");
    // The second kill leaves the dialog unanswered: the pending sum must be neither lost nor
    // counted twice.
    EXPECT_EQ(saved("out_game_money"), std::to_string(pending));
}

TEST_F(ComingBack, ANightAwayBringsTheBoardAndThenTheMoney) {
    launchWithShop(50);
    comeBackAfter(86400);
    play("wait 0.5");
    // As each picture shows at most once, a difference of 1 means that the board is there and the
    // offline dialog is not.
    EXPECT_EQ(count(board) - count(offline), 1);
    closeIt();
    play("wait 0.3");
    EXPECT_EQ(count(offline) - count(board), 1);
}

TEST_F(ComingBack, LeavingAgainBeforeTheMoneyIsTakenLosesNoneOfIt) {
    const struct {
        const char *when, *script;
        int money;  // an hour brings 4003
    } cases[] = {
        {"on the splash", "kill; wait 0.5; restart; wait 1.7", 4003},
        {"under the board", "set login_time 0; foreground; wait 0.3; background; clock +3600; foreground", 8006},
        {"under its dialog", "foreground; wait 0.3; restart; wait 1.7", 4003},
        {"in a crash", "foreground; wait 0.3; kill; wait 1.7; background; foreground", 4003},
        {"for another hour", "foreground; wait 0.3; background; clock +3600; foreground", 2 * 4003},
    };
    for (const auto& [when, script, money] : cases) {
        launchWithShop(50);
        play(std::string("background; clock +3600;") + script);
        int paid = 0;
        // Closes whatever is open until the town shows. HasFailure ends the loop once a check has
        // failed, as the town might then never come.
        for (play("wait 1.1"); !hud().isHome() && !HasFailure(); play("wait 1.1")) {
            const TrillionNumber before = game().getMyMoney();
            const bool isBoard = count(board) > 0;
            play("tap btn_close.png");
            // The board may pay a gift of its own, so only what the other dialogs bring is added
            // up.
            if (!isBoard) paid += std::stoi((game().getMyMoney() - before).toNumString());
        }
        EXPECT_EQ(paid, money) << when;
        // Ten seconds are too short to earn anything, so a dialog here would mean that part of the
        // sum was still pending.
        comeBackAfter(10);
        EXPECT_TRUE(hud().isHome()) << when;
    }
}

TEST_F(ComingBack, EveryDayOfEveryCalendarGivesOnceOwningNothingAndOwningAll) {
    constexpr struct {
        int year, month, firstDay;
        const char* dayKey;
        int goldOwningAll, ticketsOwningAll;
    } calendars[] = {
        {2021, 4, 1, "spring_login_day_2021", 180, 90}, {2021, 6, 11, "june_login_day_2021", 290, 60},
        {2021, 8, 9, "3rdyear_login_day", 500, 10},     {2021, 10, 22, "halloween_2021_login_day", 400, 20},
        {2021, 12, 16, "xmas_2021_login_day", 350, 10}, {2022, 2, 19, "catday_login_day_2022", 500, 0}};
    launchTown();
    // All rounds run in one game, so belongings pile up: the first starts with nothing, and by the
    // third everything is owned and the gifts turn into gold and tickets.
    for (int round = 0; round < 3; ++round) {  // the second takes the second choices
        for (const auto& [year, month, firstDay, dayKey, goldOwningAll, ticketsOwningAll] : calendars) {
            play(fillIn("set %s 0", dayKey));
            const int gold = game().getMyGold(), tickets = game().getMyTicket();
            for (int day = firstDay; day < firstDay + calendarDays; ++day) {
                // Setting login_time to the same date keeps the daily board away, so the dialog
                // that opens is the calendar's.
                play(fillIn("clock %lld; set login_time %d/%d/%d; wait 0.6", noonOf(year, month, day), year, month,
                            day));
                ASSERT_FALSE(hud().isHome()) << month << '/' << day;
                // The day's gift was taken when the calendar opened, so a second attempt must be
                // refused.
                EXPECT_FALSE(takeSeasonLogin());
                tapThrough();
            }
            // Only the last round starts with everything owned, so only its sums are fixed by the
            // table.
            if (round < 2) continue;
            EXPECT_EQ(game().getMyGold() - gold, goldOwningAll) << dayKey;
            EXPECT_EQ(game().getMyTicket() - tickets, ticketsOwningAll) << dayKey;
        }
    }
    EXPECT_THAT(missing(), IsEmpty());
}

TEST_F(ComingBack, TheTwentyThirdOfDecemberGivesBothPiecesAndShowsEach) {
    launchTown();
    comeBackAt(noonOf(2021, 12, 23));
    closeIt();
    // Both pieces are owned before their pictures have been tapped through, so leaving early can't
    // cost one of them.
    EXPECT_TRUE(ownsMaterial(christmasCampTent) && ownsMaterial(christmasCampBench));
    EXPECT_EQ(saved("xmas_2021_login_ed"), "7!");
    const auto names = [&](int number) { return count(getBuildName(BuildType::property, number)); };
    play("wait 3.2; tap 20 300; wait 0.5");
    // The first picture names 2218 alone, the next 2219 alone, and after the last tap both names
    // are visible together.
    EXPECT_EQ(names(2218) - names(2219), 1);
    play("wait 0.6; tap 20 300; wait 0.5");
    EXPECT_EQ(names(2219) - names(2218), 1);
    play("wait 0.6; tap 20 300; wait 0.5");
    EXPECT_EQ(names(2218) + names(2219), 2);
}

TEST_F(ComingBack, ChristmasShowsTwoBannersOnce) {
    launchInSeason("christmas2021", 2021, 12, 20);
    closeIt();
    EXPECT_EQ(count("xmas20_ad_santa_banner.png"), 1);
    closeIt();
    EXPECT_TRUE(hud().isHome());
    // The restart falls on the same day, so reaching the town at once shows that the banners don't
    // come back.
    play("restart; wait 2.5");
    EXPECT_TRUE(hud().isHome());
}

TEST_F(ComingBack, TheFirstFortuneCardBringsItsGiftAndEachDayToTheSixthAnotherDraw) {
    launchInSeason("newyear2022", 2022, 1, 3);
    closeIt();
    play("wait 1; tap btn_fortune.png; wait 4.7");
    EXPECT_EQ(count("fortune_result.png"), 1);
    play("wait 1; calls; tap btn_share.png; wait 0.3");
    EXPECT_EQ(count("btn_share.png"), 0);  // it is not to be in the picture
    play("wait 0.2");
    EXPECT_THAT(toJson(play("calls")), testing::HasSubstr("今年のおみくじは"));
    EXPECT_EQ(count("btn_share.png"), 1);
    closeIt();
    play("tap 20 300; step");  // too soon for the gift
    EXPECT_TRUE(hud().dialogs.shown<RecipeDialog>(Container::reward));
    tapThrough();
    EXPECT_TRUE(ownsMaterial(risingSunFloor));
    EXPECT_FALSE(lockCombineShop(33));
    EXPECT_THAT(missing(), IsEmpty());

    // draws is both the expected number of buttons and the sign that one more dialog has to be
    // closed.
    for (const auto& [day, draws] : {std::pair{4, 1}, {7, 0}}) {
        comeBackAt(noonOf(2022, 1, day));
        closeIt();
        EXPECT_EQ(count("btn_fortune.png"), draws) << day;
        if (draws > 0) closeIt();
    }
}

TEST_F(ComingBack, TheWheelStopsInsideTheSlotThatIsPaid) {
    std::set<int> seen;
    for (int seed = 1; seed <= 20; ++seed) {
        launchTown(fillIn("--seed %d", seed));
        play("set lucky_draw_video 1");  // from the day before
        // The moment of the stop moves with the seed, from 0.53 seconds for seed 1 to 3 seconds
        // for seed 20, so the wheel is caught in different positions.
        play(fillIn("tap btn_mike_roulette.png; wait %f; tap btn_stop_off.png; tap btn_close.png; wait 12",
                    0.4 + seed * 0.13));
        const float rotation = std::fmod(visibleNodes("disk.png").at(0)->rotation, 360.f);
        // Whole division turns the angle into a slot: at 45 degrees a slot, a rotation of 100
        // gives index 2.
        const auto [prize, amount] = wheelSlots[int(rotation) / wheelSlotDegrees];
        // The rest within a slot must lie between about 10 and 36 degrees, so the pointer never
        // rests near a border where the prize would be in doubt.
        EXPECT_NEAR(std::fmod(rotation, 45.f), 23, 13.01);
        EXPECT_EQ(game().getMyGold(), prize == WheelPrize::gold ? amount : 0);
        EXPECT_EQ(game().getMyTicket(), prize == WheelPrize::tickets ? amount : 0);
        EXPECT_EQ(game().getMyMoney(), prize == WheelPrize::money ? 11000 : 6000);
        seen.insert(int(prize));

        play("tap btn_close.png; wait 0.3; tap btn_mike_roulette.png; wait 0.4");
        EXPECT_EQ(count("btn_stop_off.png"), 0);
    }
    // Twenty seeds have to bring gold, tickets and money at least once each, or one of the checks
    // above would never have been put to use.
    EXPECT_EQ(seen.size(), 3u);
}

}  // namespace
