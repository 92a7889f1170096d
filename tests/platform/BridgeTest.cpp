/*
 * Checks both sides of CommonFunction, the bridge to the device. Without a device its questions
 * must still return usable defaults, and with the recording device of ServicesFixture its calls
 * must arrive with the expected method name, JNI signature and arguments.
 */
#include <gmock/gmock.h>

#include "engine/files/Json.h"
#include "support/ServicesFixture.h"

using namespace engine;

// The defaults are not uniform: numbers are 0, texts empty and the first two yes-or-no questions
// false, but both notification questions answer true.
TEST(BridgeWithoutDevice, AnswersItsDefaults) {
    CommonFunction::onCommonCallback("GameShare", "1");  // not even the bridge is there yet
    CommonFunction bridge;
    bridge.showGameShare();
    EXPECT_EQ(bridge.getMemorySize(), 0);
    EXPECT_EQ(bridge.getCountryCode(), "");
    EXPECT_FALSE(bridge.isChinaRelease());
    EXPECT_FALSE(bridge.askAdNetwork("isAnyThinkVideoReady", {}));
    EXPECT_TRUE(bridge.checkNotificationPermission());
    EXPECT_TRUE(bridge.registerNotification());
}

using Bridge = ServicesFixture;

TEST_F(Bridge, CallsCarryMethodSignatureAndArguments) {
    CommonFunction& bridge = services->bridge;
    // Throws away what was called while the fixture was set up, because the list below is compared
    // in full.
    device.takeCalls();
    bridge.scheduleNotification("a", "", 1, 2, true, 3);
    bridge.isInHalloween();
    bridge.isAppInstalled("まち");
    bridge.getCurrentTime();
    // The device is told true even though the callback is null.
    bridge.setAdsVideoCallback(nullptr);
    CommonFunction::onDeepLink(false, "source", "campaign");
    // One of these two deep links must be dropped, as a single setDeepLinkCampaign call is
    // expected.
    CommonFunction::onDeepLink(true, "", "campaign");

    std::vector<std::string> calls;
    for (const DeviceCall& call : device.takeCalls())
        calls.push_back(call.method + call.signature + toJson(call.arguments));
    EXPECT_THAT(calls,
                testing::ElementsAre(
                    R"(scheduleNotification(Ljava/lang/String;Ljava/lang/String;IIZI)V["a","",1,2,true,3])",
                    "isInHalloween()I[]", R"(isAppInstalled(Ljava/lang/String;)Z["まち"])", "getCurrentTime()J[]",
                    "setVideoCallback(Z)V[true]", R"(setDeepLinkCampaign(Ljava/lang/String;)V["campaign"])"));
}
