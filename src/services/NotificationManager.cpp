/*
 * Keeps the notification switch in memory and in the store, and passes the work on to the platform
 * bridge. saveSwitch writes both copies together. Scheduling and listing depend on the switch;
 * cancelling, and asking after one key, reach the bridge whatever it says.
 */
#include "services/NotificationManager.h"

#include "engine/store/Store.h"
#include "platform/CommonFunction.h"

namespace {

constexpr auto switchKey = "KEY_NOTIF";

CommonFunction& bridge() { return CommonFunction::get(); }

}  // namespace

NotificationManager::NotificationManager() : on_(engine::Store::get().flag(switchKey, true)) {}

void NotificationManager::saveSwitch(bool on) {
    on_ = on;
    engine::Store::get().write(switchKey, on);
}

void NotificationManager::grantPermission() { bridge().grantNotificationPermission(); }

bool NotificationManager::setNotification(bool on) {
    // The bridge is asked to register only when turning on; a refusal is stored as off.
    saveSwitch(on && bridge().registerNotification());
    // This tests the request, not the outcome, so a refused registration leaves the scheduled
    // notifications alone.
    if (!on) {
        bridge().unregisterNotification();
        cancelAllNotifications();
    }
    return on_;
}

bool NotificationManager::getNotification() {
    // A permission given back later does not turn the switch on again here.
    if (on_ && !bridge().checkNotificationPermission()) saveSwitch(false);
    return on_;
}

void NotificationManager::scheduleNotification(Text key, Text message, int delaySeconds, int badge, bool repeats,
                                               int intervalSeconds) {
    if (on_) bridge().scheduleNotification(key, message, delaySeconds, badge, repeats, intervalSeconds);
}

bool NotificationManager::isNotificationScheduled(Text key) { return bridge().isNotificationScheduled(key); }

std::string NotificationManager::getScheduledNotifications() {
    return on_ ? bridge().getScheduledNotifications() : "NotificationManager: Notifications is OFF or no permission.";
}

void NotificationManager::cancelNotification(Text key) { bridge().cancelNotification(key); }

void NotificationManager::cancelAllNotifications() { bridge().cancelAllNotifications(); }
