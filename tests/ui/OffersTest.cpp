/*
 * Brings up the offers of a reward, accepts them and checks what is paid. An offer falls due by
 * the clock and shows some seconds later, so openOffer() moves the clock first, then waits, then
 * taps. With ads, the events of the video and of the interstitial are scripted, and their order
 * decides between a payment, a dialog that stays and a gift. Without ads the gift comes directly.
 * Several tests tell a single payment from a double one by the exact sum.
 */
#include <gmock/gmock.h>

#include <random>

#include "engine/core/Format.h"
#include "missions/Unlocks.h"
#include "support/engine/TestsFolder.h"
#include "town/ItemNames.h"
#include "ui/HudFixture.h"

using namespace engine;
using namespace items;

namespace {

constexpr auto watch = "btn_ad_movie.png", twice = "btn_reward_2times_off.png";
constexpr auto accept = "btn_ad_gift.png", doubleIt = "btn_reward_2times_gift.png";  // without ads
constexpr auto gift = "missing_plist/btn_recive.png";

class OffersTest : public HudFixture {
protected:
    void launchWithAds() {
        launchTown({.ads = testFile("ads/config.json")});
        play("ad ready");
    }

    // The picture of the offer that shows, without its frame number.
    std::string offer(std::string_view start = "movie_trigger") {
        // A picture that can't be touched is not an offer. Without a match the result is empty,
        // which the tests use as "none shows".
        for (const Node* node : visibleNodes())
            if (const std::string name = node->describe().picture; node->touchable() && name.starts_with(start))
                return name;
        return "";
    }
    void openOffer(std::string_view start = "movie_trigger") {
        // 600 seconds are twice the 300 after which an offer may come, and the wait gives it time
        // to appear.
        play("clock +600; wait 5.1");
        play("tap " + offer(start) + "; wait 0.5");
    }
    // The first wait lets the gift open, as a tap before that could be lost; the second lets it
    // close.
    void takeGift() { play(fillIn("wait 0.4; tap %s; wait 1.1", gift)); }
};

TEST_F(OffersTest, WithoutAdsBandAndBalloonTakeTurnsAndTheirGiftsCountAsVideos) {
    launchTown();
    for (int turn = 0; turn < 4; ++turn) {
        openOffer();
        EXPECT_EQ(offer(), turn % 2 ? "movie_trigger_baloon_1.png" : "movie_trigger_tindonya_1.png");
        // The second tap must not bring a second reward. Over four turns one kind pays 5000 money
        // twice and the other 10 gold twice.
        play(fillIn("tap %s; tap %s", accept, accept));
        takeGift();
        EXPECT_EQ(offer(), "");
    }
    EXPECT_EQ(game().getMyMoney(), 6000 + 2 * 5000);
    EXPECT_EQ(game().getMyGold(), 20);
    EXPECT_EQ(saved("see_video_time"), "4");
    EXPECT_THAT(missing(), testing::IsEmpty());
}

TEST_F(OffersTest, TheFiftiethGiftOpensShopFifteen) {
    launchTown();
    std::vector<BuildRecord> copies;
    for (int tile = 0; tile < 25; ++tile) copies.push_back({bookstore, tile});
    saveLayout(firstArea, copies);
    // Everything but the count of videos is prepared, so the two rounds show the limit itself: the
    // first gift makes 49 and opens nothing, the second makes 50.
    play("set lv_0_14 500; set see_video_time 48; kill");
    passSplash();
    for (const bool open : {false, true}) {
        openOffer();
        play(fillIn("tap %s", accept));
        takeGift();
        EXPECT_EQ(isUnlocked(BuildType::shop, 15), open);
    }
}

TEST_F(OffersTest, WithAdsAnOfferWaitsForItsTimeAndAReadyAdAndForTheEndOfATutorial) {
    launchWithAds();
    const int64_t last = std::stoll(saved("video_time"));
    const auto pollAt = [&](int seconds) {
        // The clock is set back before every frame, because it runs on while frames are played and
        // 299 would soon become 300. The 301 frames give the offer time to show if it is going to.
        for (int frame = 0; frame < 301; ++frame) play(fillIn("clock %lld; step", last + seconds));
        return !offer().empty();
    };
    // One condition is missing at a time: first the last second, then the ad, then the end of the
    // tutorial. The final poll differs from the one before it only in the tutorial.
    EXPECT_FALSE(pollAt(299));
    play("ad failed");
    EXPECT_FALSE(pollAt(300));
    play("ad ready");
    game().currentTutorial = TutorialId::gold;
    EXPECT_FALSE(pollAt(300));
    game().currentTutorial = TutorialId::none;
    EXPECT_TRUE(pollAt(300));
    EXPECT_EQ(offer("btn_admovie_circus"), "");
}

TEST_F(OffersTest, TheCircusAndThePearlFoodStartTheirFevers) {
    launchWithShop(1, "set townLv 8");
    game().addNews(NewsId::muchNature);
    openOffer("btn_admovie_circus");
    EXPECT_EQ(count("news.png"), 0) << "they would cover its words";
    play(fillIn("tap %s", accept));
    takeGift();
    EXPECT_GT(count("news.png"), 0);
    EXPECT_TRUE(game().fevers.gainFever);
    play("area 10");
    openOffer("btn_perlfood");
    play(fillIn("tap %s", accept));
    takeGift();
    EXPECT_TRUE(game().fevers.pearlFever);
}

TEST_F(OffersTest, OffersTravelAlongButNotOverseas) {
    launchWithShop(1, "set townLv 8; set newestStory 12");
    play("clock +600; wait 5.1");
    const std::string shown = offer();
    play("area 2; step 2");
    EXPECT_EQ(offer(), shown);
    EXPECT_NE(offer("btn_admovie_circus"), "");
    play("area 10; step 2");
    // The two names are joined, so the result is empty only if neither offer shows.
    EXPECT_EQ(offer() + offer("btn_admovie_circus"), "");
}

TEST_F(OffersTest, AGreetingClosesTheWordsOfAnOfferButLeavesTheOffer) {
    launchWithShop(50);
    openOffer();
    const std::string shown = offer();
    play("background; clock +3600; foreground; wait 1.1");
    EXPECT_EQ(count(doubleIt), 1);
    EXPECT_EQ(count(accept), 0);
    play("wait 1.1; tap btn_close.png; wait 6");
    EXPECT_EQ(offer(), shown);
    play("tap " + shown + "; wait 0.5");
    EXPECT_EQ(count(accept), 1);
}

TEST_F(OffersTest, TheOffersKeepClearOfTheNewsAndOfTheHeadersButtons) {
    for (const char* screen : {"", "--screen 1024x768", "--screen 2560x1440"}) {
        launchTown(screen);
        game().progress.townLv = 1;
        for (int id = 8; id <= 13; ++id) game().addNews(id);
        // Both times are set to 0 so that both offers are due together, next to a full column of
        // news and an open menu. The tap further down reaches the offer only if nothing lies over
        // it.
        play("tap btn_menu_open.png; set video_time 0; set circus_video_time 0; wait 5.1");
        const Rect circus = visibleNodes(offer("btn_admovie_circus")).at(0)->worldBounds();
        EXPECT_LT(circus.right(), hud().header->removeAllButton->worldBounds().x) << screen;
        play("tap " + offer() + "; wait 0.5");
        EXPECT_EQ(count(accept), 1) << screen;
    }
}

TEST_F(OffersTest, OnlyAnEarnedRewardIsPaidAndFailuresLeadOnToTheGift) {
    // A reward counts if it comes before the ad closes, and only once: 6000 becomes 11000 in spite
    // of the late events of the first case. When the video fails, the interstitial takes over a
    // step later, and only when that fails too is there a gift.
    const struct {
        const char* events;
        bool paid, gift;
    } cases[] = {
        {"ad started; ad reward; ad closed; ad closed; ad failed", true, false},
        {"ad started; ad closed; ad reward; ad closed", false, false},
        {"ad failed; step; ad interstitial started; ad interstitial reward; ad interstitial closed", true, false},
        {"ad failed; ad closed; step; ad interstitial reward; ad interstitial closed", true, false},
        {"ad started; ad failed; step; ad interstitial failed", false, true},
    };
    for (const auto& [events, paid, givesGift] : cases) {
        launchWithAds();
        openOffer();
        play(fillIn("tap %s; %s; step", watch, events));
        EXPECT_EQ(game().getMyMoney(), paid ? 11000 : 6000) << events;
        // The dialog goes away with the payment and otherwise keeps its button. The gift of the
        // last case needs one more step.
        EXPECT_EQ(count(watch), !paid) << events;
        play("step");
        EXPECT_EQ(count(gift), givesGift) << events;
    }
}

TEST_F(OffersTest, NoOrderOfEventsPaysTheTimeAwayTwiceOrLocksItsDialog) {
    constexpr const char* events[] = {"ready", "started", "reward", "closed", "failed"};
    // The fixed seed repeats the same events in every run of a build, so the number of a failed
    // round can be played again.
    std::mt19937 chance(1);
    launchWithAds();
    saveLayout(firstArea, {{ramenShop, 27}});
    play("set lv_0_0 50; kill; wait 2");
    for (int round = 0; round < 60; ++round) {
        play("clock 1609459200; ad ready; background; clock +3600; foreground; wait 1.7");
        play(fillIn("tap %s", twice));
        int64_t paid = 0;
        const auto step = [&](const std::string& script) {
            const TrillionNumber before = game().getMyMoney();
            play(script);
            const int64_t gain = std::stoll((game().getMyMoney() - before).toNumString());
            // The hour away is worth 4003, and a gain is counted in whole multiples of it: 4010 is
            // one payment, 8010 is two. Smaller gains are income and are left out.
            if (gain >= 4003) paid += gain / 4003;  // the shop's own rounds are far smaller
        };
        for (int i = 0; i < 6; ++i)
            step(fillIn("ad %s %s; step %d", chance() % 2 ? "interstitial" : "", events[chance() % 5],
                        int(chance() % 2)));
        // Whatever ad is still open ends here. After that a gift is taken if there is one, and a
        // dialog that still offers the doubling is closed by a tap beside it.
        step("ad closed; ad interstitial closed; wait 0.4");
        if (count(gift) > 0) step(fillIn("tap %s; wait 0.3", gift));
        if (count(twice) > 0) step("tap 20 300; wait 0.3");
        ASSERT_TRUE(hud().isHome()) << round;
        // One means paid plainly and two means doubled; 0 would be a lost payment and 3 a repeated
        // one. The test stops here, since later rounds need a town without a dialog.
        ASSERT_THAT(paid, testing::AnyOf(1, 2)) << round;
    }
}

TEST_F(OffersTest, GiftsOfScreensArePaidAlthoughAnOfferFallsDue) {
    launchWithShop(50);
    play(fillIn("background; clock +3600; foreground; wait 1.7; tap %s; wait 6", doubleIt));
    const TrillionNumber before = game().getMyMoney();
    // The six seconds before this tap are enough for an offer to come up over the gift. The
    // doubled hour is 8006, and the upper limit of 12009 leaves room for income but not for a
    // third share.
    play(fillIn("tap %s; step", gift));
    EXPECT_GE(game().getMyMoney() - before, 2 * 4003);
    EXPECT_LT(game().getMyMoney() - before, 3 * 4003);

    play(
        "wait 0.3; tap btn_mike_roulette.png; wait 0.4; tap btn_stop_off.png; wait 12; tap "
        "btn_gift_onemore_off.png; wait 6");
    takeGift();
    play("tap btn_stop_off.png; wait 12");
    EXPECT_EQ(count("btn_gift_onemore_off.png"), 0);
    play("tap btn_close.png; wait 0.3; restart; wait 2");
    EXPECT_EQ(count("btn_mike_roulette.png"), 0);
    EXPECT_EQ(saved("mission_percent_50"), "2");  // a start does not take them back
}

}  // namespace
