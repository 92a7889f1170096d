#pragma once

#include <string>

#include "engine/core/Service.h"

// Local notifications, behind the player's switch.
class NotificationManager : public engine::Service<NotificationManager> {
public:
    using Text = const std::string&;

    NotificationManager();

    void grantPermission();
    bool setNotification(bool on);  // answers the switch, which stays off when the device refuses
    bool getNotification();         // turns the switch off when the permission has been withdrawn

    void scheduleNotification(Text key, Text message, int delaySeconds, int badge, bool repeats, int intervalSeconds);
    bool isNotificationScheduled(Text key);
    std::string getScheduledNotifications();
    void cancelNotification(Text key);
    void cancelAllNotifications();

private:
    void saveSwitch(bool on);

    bool on_;
};
