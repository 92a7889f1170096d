/*
 * Stops, hides and restarts the game at awkward moments and checks that the town, its money and
 * its days come out the same. Time is moved by script, either with the frames running or with the
 * game in the background. What was saved or held before the break is then compared with what is
 * there after it.
 */
#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "missions/DailyMissions.h"
#include "town/OfflineMoney.h"
#include "ui/HudFixture.h"

using namespace engine;

namespace {

using FrameTickTest = HudFixture;

TEST_F(FrameTickTest, WheneverTheFirstStartIsKilledTheTownGetsItsRuinsAndItsFirstTutorial) {
    // Goes in tens up to 50, frame by frame from there to 71, then on to 81, 91 and 101. The fine
    // steps cover the stretch where a single frame may matter.
    for (int frames = 0; frames < 102; frames += frames < 50 || frames > 70 ? 10 : 1) {
        launch();
        play("set over_OP 1; step " + std::to_string(frames) + "; kill");
        passSplash();
        EXPECT_EQ(game().builds.size(), 6u) << frames;
        EXPECT_EQ(game().currentTutorial, TutorialId::firstShop) << frames;
    }
}

TEST_F(FrameTickTest, ALaterStartNeitherLaysRuinsNorEndsTheTutorialsAgain) {
    launchTown();
    const std::string firstOfferTime = saved("video_time");
    // Empties the town, so that ruins laid by a second first start would show up in builds.
    game().resetStage(-1);
    play("clock +100; restart");
    passSplash();
    EXPECT_THAT(game().builds, testing::IsEmpty());
    EXPECT_EQ(saved("video_time"), firstOfferTime);
}

TEST_F(FrameTickTest, TimeAwayIsPaidOnceHoweverTheGameComesBack) {
    // Once the game comes back to view while still running, once it starts afresh from what was
    // saved.
    for (const char* comeBack : {"foreground", "kill; wait 1.7"}) {
        launchWithShop(50);
        const TrillionNumber before = game().getMyMoney();
        play("background; wait 3600");
        // Read while the game is still away, because this is the amount that the return must pay
        // out.
        const TrillionNumber earned = getOfflineMoney();
        ASSERT_GT(earned, 0);
        play(comeBack);
        play("wait 1.7; tap btn_close.png");
        EXPECT_EQ(saved("save_money"), (before + earned).toNumString()) << comeBack;
        // Another start, with hardly any time passed, must not pay the same hour again.
        play("kill");
        passSplash();
        EXPECT_TRUE(hud().isHome());
        EXPECT_EQ(saved("save_money"), (before + earned).toNumString()) << comeBack;
    }
}

TEST_F(FrameTickTest, AMinimisedWindowEarnsWhatTheSameTimeInViewWould) {
    constexpr int seconds = 200;
    const auto earnedIn = [&](const std::function<void()>& passTime) {
        // The same seed gives both runs the same chances, so that the way time passes is what
        // differs.
        launchTown("--seed 1");
        for (const char* area : {"area 2", "area 5", "area 4"}) play(fillIn("%s; fill 1", area));
        const TrillionNumber before = game().getMyMoney();
        passTime();
        return game().getMyMoney() - before;
    };
    const TrillionNumber inView = earnedIn([&] { play(fillIn("wait %d", seconds)); });
    const TrillionNumber unseen = earnedIn([&] {
        // Unseen, the stage gets one long frame for each second. The clock is moved along by hand
        // to match it.
        Stage::get().setSeen(false);
        for (int second = 0; second < seconds; ++second) {
            session->clock.advance(1);
            Stage::get().frame(1);
        }
    });
    EXPECT_GT(inView, 0);
    // Long frames cannot match short ones exactly, so a difference of up to 2 percent is allowed.
    EXPECT_NEAR(unseen / inView, 1, 0.02);
}

TEST_F(FrameTickTest, EachNewDayCountsOnceAndBringsItsSeasonMissions) {
    launchTown("--clock 1613185200");  // noon of 13 February 2021
    const int firstDay = getDailyDay();
    EXPECT_EQ(getSeasonNumber(-1), 0);
    // The first absence lasts a whole day and ends at noon on the 14th. The second, of a minute,
    // and the restart fall on that same day and must not count another.
    play("background; wait 86400; foreground; wait 0.6; background; wait 60; foreground; step; restart");
    passSplash();
    EXPECT_EQ(getDailyDay(), firstDay + 1);
    EXPECT_EQ(getSeasonNumber(-1), 2);
}

}  // namespace
