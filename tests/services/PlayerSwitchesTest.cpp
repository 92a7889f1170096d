/*
 * Checks that the player's choices about consent and notifications survive a restart and reach the
 * device. Facts about the device are set first, then a service is asked, and the outcome is read
 * from its return value, the store or the recorded device calls.
 */
#include <gmock/gmock.h>

#include "support/ServicesFixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

using PlayerSwitches = ServicesFixture;

TEST_F(PlayerSwitches, ConsentIsAskedOnlyInThePrivacyRegion) {
    const struct {
        const char* country;
        bool china, asked;
    } cases[] = {{"DE", false, true},  {"US", false, true}, {"JP", false, false},
                 {"de", false, false}, {"", false, false},  {"DE", true, false}};
    for (const auto& c : cases) {
        device.facts.country = c.country;
        device.facts.china = c.china;
        crash();
        EXPECT_EQ(services->consent.requestUserConsent(), c.asked) << c.country;
        // The -1 is the default handed to integer(), so a player who is asked has nothing stored
        // yet, while the others have 1 stored without a question.
        EXPECT_EQ(layer->store->integer("KEY_USER_CONSENT", -1), c.asked ? -1 : 1) << c.country;
    }
}

TEST_F(PlayerSwitches, ARefusalIsKeptAndToldToTheDevice) {
    device.facts.country = "DE";
    services->consent.setUserConsent(false);
    restart();
    // DE alone would lead to the question, so the false here comes from the stored refusal.
    EXPECT_FALSE(services->consent.requestUserConsent());
    const DeviceCall told = device.takeCalls().back();
    EXPECT_EQ(told.method, "setUserConsent");
    EXPECT_EQ(told.arguments.at(0).flag(), false);
}

TEST_F(PlayerSwitches, NotificationsStayOffOnceThePermissionWasWithdrawn) {
    device.facts.notifications = false;
    EXPECT_FALSE(services->notifications.getNotification());
    EXPECT_FALSE(services->notifications.setNotification(true));

    device.facts.notifications = true;
    restart();
    NotificationManager& notifications = services->notifications;
    // Drops the calls made so far, so that the next check sees only what scheduling adds: nothing,
    // because the switch stays off even with the permission back.
    device.takeCalls();
    notifications.scheduleNotification("key", "message", 5, 0, false, 0);
    EXPECT_THAT(device.takeMethods(), IsEmpty());

    EXPECT_TRUE(notifications.setNotification(true));
    notifications.scheduleNotification("key", "message", 5, 0, false, 0);
    notifications.setNotification(false);
    EXPECT_THAT(device.takeMethods(), ElementsAre("registerNotification", "scheduleNotification",
                                                  "unregisterNotification", "cancelAllNotifications"));
}
