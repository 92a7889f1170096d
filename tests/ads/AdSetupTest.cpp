/*
 * Starts the ad networks for three pairs of language and release and compares the whole list of
 * device calls. The configuration is encrypted with the same key that the settings name, so the
 * test also passes through decryption.
 */
#include <gmock/gmock.h>

#include "ads/AdsManager.h"
#include "foundation/DataEncryptor.h"
#include "support/ServicesFixture.h"

using AdStartUp = ServicesFixture;

TEST_F(AdStartUp, ReleaseAndLanguageChooseTheBanner) {
    const std::string config = DataEncryptor::encrypt(R"({"android":{
        "anythink":{"appid":"id","appkey":"key","banners":{"iab":{"placement":"world"},"banner":{"placement":"china"}},
                    "interstitials":{"default":{"placement":7}},"videos":{"default":{"placement":"video"}}},
        "adgeneration":{"banners":{"iab":{"unitid":"japan"}}}}})",
                                                      "test");
    putAsset("config/config_ad.json", config);
    // Both files hold the same text, so a difference between the cases comes from the choice of
    // entries and not from the files.
    putAsset("config/config_ad_cn.json", config);
    settings.set("ads.key", "test");

    const struct {
        const char* language;
        bool china;
        std::vector<std::string> calls;
    } cases[] = {
        {"ja",
         false,
         {"initAdGeneration", "createAdGenerationBanner japan", "initAnyThink key", "createAnyThinkVideo",
          "showAdGenerationBanner"}},
        {"en", false, {"initAnyThink key", "createAnyThinkBanner world", "createAnyThinkVideo", "showAnyThinkBanner"}},
        {"ja", true, {"initAnyThink key", "createAnyThinkBanner china", "createAnyThinkVideo", "showAnyThinkBanner"}},
    };
    for (const auto& c : cases) {
        device.facts.language = c.language;
        device.facts.china = c.china;
        AdsManager ads;
        // Forgets the calls from construction, so the list begins with the start of the networks.
        device.takeCalls();
        ads.startNetworks();
        ads.showBanner(AdsManager::breakTimeBanner);
        // Two banners are asked for in a row, yet each case expects a single show call.
        ads.showBanner(2);

        std::vector<std::string> calls;
        for (const DeviceCall& call : device.takeCalls()) {
            // The second argument tells the entries apart, as in "createAnyThinkBanner china"; a
            // call with fewer arguments is listed by its name alone.
            calls.push_back(call.arguments.size() > 1 ? call.method + " " + call.text(1) : call.method);
        }
        EXPECT_EQ(calls, c.calls);
    }
}
