/*
 * Checks the game's own promotions: a dialog that advertises another game, and web pages shown
 * inside a view. The dialog is tested through relaunches, since a saved counter decides whether
 * and what it shows, and scripted web answers supply its list and pictures. For web pages the test
 * asks the view directly which addresses it would load.
 */
#include <gmock/gmock.h>

#include "ads/AdsManager.h"
#include "ads/house/WebAds.h"
#include "engine/files/Files.h"
#include "engine/scene/Stage.h"
#include "support/GameFixture.h"
#include "support/engine/TestsFolder.h"

using namespace engine;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr auto frame = "en/ad/ad_frame.png";
// The two links differ on purpose: tapping App3 opens its market address, while App1's opens
// nothing.
constexpr auto twoGames = R"j({"App1":{"img":"https://maker.example/1.png","URL":"javascript:run()"},
                              "App3":{"img":"https://maker.example/3.png","URL":"market://three"}})j";

class HouseAds : public GameFixture {
protected:
    HouseAds() { launchTown({.ads = testFile("ads/config.json"), .device = {{"language", "en"}}}); }

    void relaunchAfter(int counter) {
        play("set KEY_ADS_CROSSPROMOTION_LC " + std::to_string(counter) + "; kill; wait 2");
    }

    // Answers how many requests that made.
    size_t promote(const std::string& list) {
        session->http.answer("/list", 200, list);
        // Any readable picture will do, so a button's file is served for both games.
        for (const char* image : {"/1.png", "/3.png"})
            session->http.answer(image, 200, Files::get().read("loading/btn_close.png"));
        session->http.requests.clear();
        AdsManager::get().setHasDialogAds(true);
        // Reading the calls also empties the record, so later checks see what the promotion
        // caused.
        play("calls");
        AdsManager::get().createCrossPromotionAd("https://maker.example/list");
        play("wait 0.5");
        return session->http.requests.size();
    }
};

}  // namespace

TEST_F(HouseAds, EachLaunchButTheFirstShowsTheNextGameOnce) {
    EXPECT_EQ(promote(twoGames), 0u);
    relaunchAfter(3);
    // One request means that the list was fetched and no picture after it. None of these answers
    // uses up the launch, as the good list below still brings a dialog.
    for (const char* useless : {"{}", "[1]", "{"}) EXPECT_EQ(promote(useless), 1u);
    EXPECT_EQ(count(frame), 0);

    AdsManager::get().showBanner(AdsManager::breakTimeBanner);
    promote(twoGames);
    EXPECT_EQ(session->http.requests.back().url, "https://maker.example/3.png");
    EXPECT_THAT(namesOf("calls"), ElementsAre("hideAnyThinkBanner"));
    // The second tap must not open the link again: one openURL is expected, then the banner comes
    // back.
    play("tap 568 320; tap 568 320; wait 0.4");
    EXPECT_THAT(namesOf("calls"), ElementsAre("openURL", "showAnyThinkBanner"));
    // The dialog has been shown in this launch, so not even the list is fetched.
    EXPECT_EQ(promote(twoGames), 0u);

    relaunchAfter(6);
    // The counter wraps: a launch that finds 6 goes on with 1.
    EXPECT_EQ(saved("KEY_ADS_CROSSPROMOTION_LC"), "1");
    promote(twoGames);
    EXPECT_EQ(count(frame), 1);
    play("tap 568 320; wait 0.4");  // its link is no address, and the banner was not on show
    EXPECT_THAT(namesOf("calls"), ElementsAre("hideAnyThinkBanner"));
    EXPECT_EQ(count(frame), 0);
}

TEST_F(HouseAds, OnlyKnownHostsLoadInsideAWebAd) {
    session->settings.set("server.domain", "maker.example");
    session->settings.set("ads.hosts", "one.example two.example");
    Node& scene = *Stage::get().scenes.running();
    WebAds& web = *AdsManager::get().web;
    web.createWebViewAds(77, "https://maker.example/ad", {320, 50}, {100, 100});
    web.showWebViewAds(77, &scene, {}, true);
    WebView& view = *scene.child<WebView>(77);

    play("calls");
    // The domain itself, a subdomain with a port and a host from the list, which is separated by
    // spaces, all stay in the view.
    for (const char* inside : {"https://maker.example", "http://a.maker.example:81/b", "https://two.example/"})
        EXPECT_TRUE(view.shouldStartLoading(inside)) << inside;
    // These are refused and not handed to the device either, which the empty record below
    // confirms.
    for (const char* nowhere : {"file:///maker.example", "intent://maker.example", "javascript:run()"})
        EXPECT_FALSE(view.shouldStartLoading(nowhere)) << nowhere;
    EXPECT_THAT(namesOf("calls"), IsEmpty());
    // Each contains maker.example, but its host is another: the name stands in the query, lacks
    // the dot before it, comes before the @ as user information, or follows a backslash, which
    // browsers read as a slash. Such pages go out through openURL.
    for (const char* outside : {"https://evil.example/?.maker.example", "https://evilmaker.example",
                                "https://maker.example:1@evil.example", "https://evil.example\\.maker.example"}) {
        EXPECT_FALSE(view.shouldStartLoading(outside)) << outside;
        EXPECT_THAT(namesOf("calls"), ElementsAre("openURL"));
    }

    view.didFailLoading(view.address);
    EXPECT_FALSE(view.visible);
    // A failed page is tried again after a minute and stays hidden until it has loaded.
    play("wait 60.1");
    EXPECT_EQ(view.loads, 2);
    view.didFinishLoading(view.address);
    EXPECT_TRUE(view.visible);
}
