/*
 * Checks the request that goes out when the game starts and what its answer leaves behind. Each
 * start registers a canned answer first, then restarts and steps the services, and hands back the
 * last request recorded. What is stored outlives the restart, so the body of a later request shows
 * which id an earlier answer left.
 */
#include <gmock/gmock.h>

#include "ads/AdsManager.h"
#include "engine/store/Cipher.h"
#include "support/ServicesFixture.h"

using namespace engine;
using testing::Contains;
using testing::ElementsAre;
using testing::EndsWith;
using testing::IsEmpty;
using testing::Not;
using testing::StartsWith;

namespace {

class LoginPost : public ServicesFixture {
protected:
    HttpRequest startWithAnswer(int status, const std::string& body) {
        http.answer("/morva/post/post_android.php", status, body);
        restart();
        services->game.initInstance();
        step(2);
        return http.requests.back();
    }

    AdsManager ads;
};

}  // namespace

TEST_F(LoginPost, DescribesTheDeviceOnceARunAndKeepsTheIdItIsGiven) {
    settings.set("server.host", "maker.example");
    settings.set("login.user", "user");
    settings.set("login.password", "word");
    device.facts.package = "town";
    device.facts.model = "A&id=1 +%";
    EXPECT_THAT(http.requests, IsEmpty());

    const HttpRequest first = startWithAnswer(200, R"({"USERID":12345,"DIALOGAD":false})");
    // A second initInstance() within the same run must not send a second request.
    services->game.initInstance();
    EXPECT_EQ(http.requests.size(), 1u);
    EXPECT_EQ(first.url, "https://maker.example/morva/post/post_android.php");
    EXPECT_THAT(first.headers, ElementsAre("Authorization: Basic " + toBase64("user:word")));
    // The model is escaped: & becomes %26, = becomes %3D, the space %20, + %2B and % %25.
    // Unescaped, the &id=1 inside it would read as a field of its own.
    EXPECT_EQ(first.body, "pn=town&pv=1.0.0&ov=1&lang=ja&model=A%26id%3D1%20%2B%25&json=1&fa=");
    EXPECT_TRUE(ads.getHasDialogAds());

    EXPECT_THAT(startWithAnswer(200, "{}").body, EndsWith("&fa=&id=12345"));
}

TEST_F(LoginPost, ABadAnswerLeavesTheId) {
    layer->store->write("device_id", 77);  // as early versions stored it
    const struct {
        int status;
        const char* body;
    } cases[] = {{500, R"({"USERID":1,"DIALOGAD":1})"}, {200, R"({"USERID":"1"})"},
                 {200, R"({"USERID":null})"},           {200, R"([{"USERID":1}])"},
                 {200, R"({"DIALOGAD":1,"USERID":1)"},  {-1, ""}};
    for (const auto& c : cases) {
        // The body is built before its answer arrives, so it shows the id as the preceding case
        // left it. The check of the store below covers the answer just given, the last one
        // included.
        EXPECT_THAT(startWithAnswer(c.status, c.body).body, EndsWith("&id=77"));
        EXPECT_EQ(layer->store->text("device_id"), "77") << c.body;
        EXPECT_FALSE(ads.getHasDialogAds()) << c.body;
    }
}

TEST_F(LoginPost, WithoutSecretsInTheSettingsNoServiceIsReached) {
    settings.set("server.host", "maker.example");
    const HttpRequest request = startWithAnswer(-1, "");
    // Three slashes mean that the address names no host, although one is set above.
    EXPECT_THAT(request.url, StartsWith("https:///"));
    EXPECT_THAT(request.headers, IsEmpty());

    services->bridge.startAttribution();
    services->game.initComponent();
    EXPECT_THAT(device.takeMethods(), Not(Contains(testing::ContainsRegex("Attribution|AnyThink|AdGeneration"))));
}
