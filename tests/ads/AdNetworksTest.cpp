/*
 * Checks how ads reach the device, which of them may show together, how they silence the game, and
 * how a server's answers change the tuning. The first test works on AdNetworks alone, with a
 * made-up configuration and a device that writes down its calls. The others use AdPlays, where an
 * AdsManager gets the same configuration directly and events and web answers are scripted.
 */
#include <gmock/gmock.h>

#include <fstream>

#include "ads/AdsManager.h"
#include "engine/files/Json.h"
#include "support/ServicesFixture.h"
#include "support/engine/TestsFolder.h"

using namespace engine;
using testing::ElementsAre;
using enum AdNetwork;

namespace {

// Has every id in every place, and each id is its own path.
Value fullConfig() {
    // The value of an id tells where it was read, such as the network's key followed by
    // /banners/m/unitid, so an id taken from the wrong place shows in the recorded call.
    const auto ids = [](const std::string& path) {
        Value::Members members;
        for (const char* id :
             {"appid", "appkey", "apikey", "pid", "mid", "placement", "unitid", "groupid", "sid", "spotid"})
            members.emplace_back(id, path + "/" + id);
        return members;
    };
    Value::Members config;
    // Counts up to yomob inclusive, so a network placed after it in the enum would be left out
    // here and in the first test.
    for (int network = 0; network <= int(yomob); ++network) {
        const std::string key(keyOf(AdNetwork(network)));
        Value::Members members = ids(key);
        for (const char* section : {"banners", "interstitials", "videos", "nativevideos"}) {
            Value::Members entries;
            for (const char* entry : {"n", "m", "default", "fullboard"})
                entries.emplace_back(entry, ids(key + "/" + section + "/" + entry));
            members.emplace_back(section, entries);
        }
        config.emplace_back(key, members);
    }
    return config;
}

// The scripted device keeps no record of the questions that it answers.
struct Recorder : Device {
    std::vector<std::string> calls;

    Value call(const DeviceCall& call) override {
        calls.push_back(call.method + call.signature);
        // Texts are written bare and all other values as JSON, each after a space, which is the
        // form of the lines in calls.txt.
        for (const Value& argument : call.arguments)
            calls.back() += " " + (argument.text() ? std::string(*argument.text()) : toJson(argument));
        return {};
    }
};

class AdPlays : public ServicesFixture {
protected:
    AdPlays() {
        ads.networks.config = fullConfig();
        // Drops what the device recorded during construction, so a test sees its own calls alone.
        device.takeCalls();
    }

    AdsManager ads;
};

}  // namespace

TEST(AdCalls, ReachTheDeviceWithTheirSignaturesAndIds) {
    Recorder device;
    CommonFunction bridge;
    const AdNetworks networks{fullConfig()};
    for (int network = 0; network <= int(yomob); ++network) {
        for (int format = 0; format <= int(AdFormat::nativeVideo); ++format) {
            // The numbers all differ, so two arguments that changed places would change the
            // recorded line.
            const Ad ad{AdNetwork(network),
                        AdFormat(format),
                        "n",
                        "m",
                        true,
                        9,
                        {{1.5, 2.5}, {3.5, 4.5}, {5.5, 6.5}, {7.5, 8.5}}};
            for (const AdStep step : {AdStep::create, AdStep::show, AdStep::hide}) networks.send(step, ad);
            // A question reaches the device as a call too, so it needs its line in the file as
            // well.
            networks.isReady(ad);
        }
    }
    std::vector<std::string> expected;
    std::ifstream file(testFile("ads/calls.txt"));
    for (std::string line; std::getline(file, line);) expected.push_back(line);
    // The order is free, but the number is not: a call that is made twice needs two equal lines.
    EXPECT_THAT(device.calls, testing::UnorderedElementsAreArray(expected));
}

TEST_F(AdPlays, OneOfAKindShowsAtATimeUnlessForced) {
    // An entry that the configuration lacks must be refused without marking an interstitial as
    // being on show, or the next request would be held back.
    EXPECT_FALSE(ads.showInterstitial({admob, AdFormat::interstitial, "unknown"}));
    EXPECT_FALSE(ads.isInterrupting());
    ads.showInterstitial({admob, AdFormat::interstitial});
    // Makes no call, because admob's interstitial is still on show. The AnyThink one that follows
    // passes true and gets through.
    ads.showInterstitial({fluct, AdFormat::interstitial});
    ads.showInterstitialAnyThink("default", true);
    for (const AdNetwork network : {admob, fluct, applovin}) ads.showVideo({network, AdFormat::video});
    // The failure ends the video on show, which lets mintegral's start.
    device.videoEvent(AdEvent::failed);
    ads.showVideo({mintegral, AdFormat::video});
    step();
    EXPECT_THAT(device.takeMethods(), ElementsAre("showAdmobInterstitial", "showAnyThinkInterstitial", "showAdmobVideo",
                                                  "showApplovinVideo", "showMintegralVideo"));
}

TEST_F(AdPlays, TheGameIsSilentFromStartedToClosedOrFailed) {
    services->game.initInstance();
    AudioManager& player = services->audio;
    // Runs for each sound that starts, and so catches an effect that slips through during the ad.
    player.onStarted = [](const std::string& name) { EXPECT_NE(name, "BTN_SEF"); };
    player.playBgm("AREA_BGM1");
    constexpr SoundId music = 0;  // the first sound
    // The second round also shows that the first one left no lasting pause behind.
    for (const AdEvent end : {AdEvent::closed, AdEvent::failed}) {
        device.videoEvent(AdEvent::started);
        device.videoEvent(AdEvent::reward);
        // This and the next two calls must not wake the music: neither the failure of another kind
        // of ad nor a new request for the same music ends the video.
        device.interstitialEvent(AdEvent::failed);  // a load in the background
        player.playBgm("AREA_BGM1");
        player.playSfx("BTN_SEF");
        EXPECT_EQ(audio.state(music), SoundState::paused);
        device.videoEvent(end);
        EXPECT_EQ(audio.state(music), SoundState::playing);
    }
    step();
}

TEST_F(AdPlays, TheServerTunesWeightsAndReloadTime) {
    AdTuning& tuning = ads.tuning;
    // Scripts the reply, asks through the given method and steps two frames, so that the answer
    // has been handled before the checks.
    const auto answer = [&](void (AdTuning::*ask)(const std::string&), int status, const char* body) {
        http.answer("/tune", status, body);
        (tuning.*ask)("https://maker.example/tune");
        step(2);
    };
    // Valid JSON, but a list and not an object, so it does not count as received.
    answer(&AdTuning::setInterstitialRatio, 200, "[1]");
    EXPECT_FALSE(tuning.interstitialWeightsReceived);
    answer(&AdTuning::setInterstitialRatio, 200, R"({"nend":3,"admob":4})");
    // The text "9" is no number here, so nend keeps the 3 from the answer before, while admob
    // moves from 4 to 5.
    answer(&AdTuning::setInterstitialRatio, 200, R"({"nend":"9","admob":5})");
    EXPECT_EQ(tuning.interstitialWeights[nend], 3);
    EXPECT_EQ(tuning.interstitialWeights[admob], 5);

    answer(&AdTuning::setVideoRatio, 500, "{}");
    EXPECT_EQ(tuning.firstVideoWeights[applovin], 65);
    EXPECT_FALSE(tuning.videoWeightsReceived);
    // Video weights are read more freely than those of interstitials: "12x" counts as 12, null as
    // 0, and a network that is not named gets 0. The empty second list leaves mintegral at 99.
    answer(&AdTuning::setVideoRatio, 200, R"({"jp":{"1":{"admob":"12x","applovin":null}},"en":{"2":{}}})");
    EXPECT_EQ(tuning.firstVideoWeights,
              (AdTuning::Weights{{adfurikun, 0}, {admob, 12}, {applovin, 0}, {mintegral, 0}}));
    EXPECT_EQ(tuning.secondVideoWeights[mintegral], 99);

    // The order matters. The server speaks in minutes, so 5 becomes 300 seconds, and the broken
    // body after it keeps that value. A readable answer without the entry gives 420.
    for (const auto& [status, body, seconds] :
         {std::tuple{404, "{}", 60}, {200, R"({"adfuriInterval":5})", 300}, {200, "{", 300}, {200, "{}", 420}}) {
        answer(&AdTuning::setVideoAdfurikunNativeReloadTime, status, body);
        EXPECT_EQ(tuning.nativeVideoReloadInterval, seconds) << body;
    }
}
