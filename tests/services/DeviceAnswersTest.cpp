/*
 * Follows answers from the device and the game services to the listeners of the game. An answer
 * may come at any moment but is handed over on the main thread in a later frame, so the tests give
 * an answer, step and then look at heard. The fixture plays all the listeners and turns what it
 * hears into short texts. Further tests cover ranks and scores, the China release and the days of
 * the social media promotion.
 */
#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "support/ServicesFixture.h"

using namespace engine;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;

namespace {

constexpr int day = 86'400;

class DeviceAnswers : public ServicesFixture,
                      public SocialShareListener,
                      public UserConsentListener,
                      public CommonListener,
                      public GameCenterListener,
                      public DialogListener {
protected:
    DeviceAnswers() { listen(); }

    // Must be called again after restart(), as the new services do not know these listeners. The
    // step comes before they are set, so answers from the start of the game are not heard.
    void listen() {
        Game& game = services->game;
        game.initInstance();
        game.initComponent();
        step();
        game.setSocialShareListener(this);
        game.setUserConsentListener(this);
        game.setCommonListener(this);
        game.setGameCenterListener(this);
        services->dialogs.setDialogListener(this);
    }

    void onSocialShareSuccess() override { hear("shared"); }
    void onSocialShareFailed() override { hear("not shared"); }
    void onUserConsentResult(bool consented) override { hear(fillIn("consent %d", consented)); }
    void onCommonEvent(Text key, Text value) override { hear(key + "=" + value); }
    void onClickYes(const char* text) override { hear(fillIn("name %s", text)); }
    void onGameCenterRankRetrieved(Text key, int64_t rank) override { hear(fillIn("%s %d", key, rank)); }
    void onGameCenterRankRetrieveFailed(Text, int, Text error) override { hear("no rank: " + error); }
    void onGameCenterScoreRetrieved(Text, int, int, int64_t score) override { hear(fillIn("best %d", score)); }
    void onGameCenterScoreSubmitted(Text, int64_t score, bool, bool, bool) override {
        hear(fillIn("submitted %d", score));
    }

    void hear(std::string what) {
        EXPECT_EQ(std::this_thread::get_id(), mainThread);
        heard.push_back(std::move(what));
    }
    std::vector<std::string> heardAfter(int frames) {
        step(frames);
        // Hands out the list and leaves an empty one, so the next check sees just what came after
        // this.
        return std::exchange(heard, {});
    }
    // Moves the clock to a time counted from the start, drops earlier calls and asks for the
    // promotion. It counts as shown if showAlert is the sole call that follows.
    bool promotesAt(int64_t secondsFromStart) {
        clock.set(startEpoch + secondsFromStart);
        device.takeCalls();
        services->game.showSocialMediaPromotion();
        return device.takeMethods() == std::vector<std::string>{"showAlert"};
    }

    const std::thread::id mainThread = std::this_thread::get_id();
    std::vector<std::string> heard;
};

}  // namespace

TEST_F(DeviceAnswers, ReachTheirListenerInTheNextFrame) {
    // Yes is exactly "1": both "true" and "01" count as no. A rank that is not a number becomes 0,
    // and a %s in a name comes through unchanged.
    const struct {
        const char *key, *value, *heard;
    } cases[] = {{"GameShare", "1", "shared"},
                 {"GameShare", "true", "not shared"},
                 {"MyUserConsent", "1", "consent 1"},
                 {"UserConsent", "01", "consent 0"},
                 {"GameCenter_Rank_money", "42", "GameCenter_Rank_money 42"},
                 {"GameCenter_Rank_money", "abc", "GameCenter_Rank_money 0"},
                 {"Other", "x", "Other=x"},
                 {"name", "さくら🌸%s", "name さくら🌸%s"}};
    for (const auto& c : cases) {
        device.answer(c.key, c.value);
        EXPECT_THAT(heard, IsEmpty());
        EXPECT_THAT(heardAfter(1), ElementsAre(c.heard));
    }
}

TEST_F(DeviceAnswers, AreLostWithoutAListenerOrWithoutAText) {
    // The listener is there when the answer comes but gone before the frame.
    device.answer("GameShare", "1");
    services->game.setSocialShareListener(nullptr);

    // The other way round: no listener when the answer comes, and one again before the frame. This
    // answer is lost too.
    services->game.setUserConsentListener(nullptr);
    device.answer("UserConsent", "1");
    services->game.setUserConsentListener(this);

    CommonFunction::onClickYes(nullptr);
    device.videoEvent(AdEvent::reward);
    EXPECT_THAT(heardAfter(2), IsEmpty());
}

TEST_F(DeviceAnswers, TheFirstRankOfARunFollowsASubmissionThatNobodyHears) {
    Game& game = services->game;
    game.getLeaderboardRanking("money");
    EXPECT_THAT(heardAfter(2), ElementsAre("GameCenter_Rank_money 1"));

    // The largest 64-bit score shows that nothing on the way narrows it to a smaller type.
    game.postLeaderboardScore("money", INT64_MAX);
    game.getLeaderboardRanking("money");
    EXPECT_THAT(heardAfter(2), ElementsAre("submitted 9223372036854775807", "GameCenter_Rank_money 1"));

    gameServices.error = "offline";
    game.getLeaderboardRanking("money");
    EXPECT_THAT(heardAfter(2), ElementsAre("no rank: offline"));

    // The 0 that a new run submits must not cost the best score.
    gameServices.error = "";
    restart();
    listen();
    services->game.getLeaderboardRanking("money");
    services->game.getLeaderboardScore("money", 2, 2);
    EXPECT_THAT(heardAfter(2), Contains("best 9223372036854775807"));
}

TEST_F(DeviceAnswers, ARankIsTakenOnlyFromOneEntryWithANumber) {
    // Only the last text passes, as 12.0 is a whole number. The others are empty, not a list,
    // broken, hold a text for a rank, have two entries or carry a number too large for a rank.
    for (const char* json : {"", "null", "[]", R"({"rank":1})", R"([{"rank":"1"}])", R"([{"rank":1},{"rank":2}])",
                             R"([{"rank":1e300}])", R"([{"rank":1})", "[5]", R"([{"rank":12.0}])"}) {
        gameServices.inject([json](GameServicesListener& to) { to.onPlayerCenteredScores("money", json); });
    }
    EXPECT_THAT(heardAfter(2), ElementsAre("GameCenter_Rank_money 12"));
}

TEST_F(DeviceAnswers, TheChinaReleaseHasNoGameServicesAndNoStorePage) {
    settings.set("store.host", "store.example");
    device.takeCalls();
    services->game.review();
    EXPECT_EQ(device.takeCalls().at(0).text(0), "https://store.example/store/apps/details?id=" + device.facts.package);

    // Set before restart(), so that the services start up as the China release.
    device.facts.china = true;
    restart();
    listen();
    services->game.signInGameCenter();
    services->game.getLeaderboardRanking("money");
    services->game.review();
    EXPECT_FALSE(gameServices.isSignedIn());
    EXPECT_THAT(heardAfter(2), IsEmpty());
    EXPECT_THAT(device.takeMethods(), Not(Contains("openURL")));
}

TEST_F(DeviceAnswers, ThePromotionComesOnDaysOneThreeAndSixAndThenNever) {
    // The first request, on the very first day, shows nothing.
    EXPECT_FALSE(promotesAt(0));
    for (const int due : {1, 3, 6}) {
        // One second short of the day is too early: for day 3, second 259,199 shows nothing and
        // 259,200 does.
        EXPECT_FALSE(promotesAt(due * day - 1)) << due;
        EXPECT_TRUE(promotesAt(due * day)) << due;
    }
    EXPECT_FALSE(promotesAt(100 * day));
}

TEST_F(DeviceAnswers, FollowingThePromotionEndsIt) {
    layer->store->write("KEY_SOCIAL_MEDIA_PROMOTION_TIME", startEpoch);  // as early versions stored it
    ASSERT_TRUE(promotesAt(day));
    device.answer("SocialMedia", "0");
    step();
    // Turning the promotion down leaves the later days in place.
    ASSERT_TRUE(promotesAt(3 * day));

    device.answer("SocialMedia", "1");
    // Two promotions have been shown by now. The yes has arrived but changes the stored count no
    // sooner than the next frame.
    EXPECT_EQ(layer->store->text("KEY_SOCIAL_MEDIA_PROMOTION_SHOW_COUNT"), "2") << "only the main thread writes";
    step();
    EXPECT_FALSE(promotesAt(100 * day));
}
