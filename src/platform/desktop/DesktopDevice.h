#pragma once

#include "platform/BasicDevice.h"
#include "platform/desktop/DesktopNotifications.h"
#include "platform/desktop/Launcher.h"

// The device of a Linux desktop. It has no ad networks, store review or attribution: those calls find no method.
// Its facts come from the system, then from the settings, which must be there already.
class DesktopDevice : public BasicDevice {
public:
    explicit DesktopDevice(Launcher launch = launchProgram);

    engine::Value call(const DeviceCall& call) override;

    std::function<void()> minimise;  // what the back key does

private:
    void open(const std::string& address);
    void search(std::string_view addressSetting, const std::string& words);
    void writeMail(const std::string& address, const std::string& subject, const std::string& body);
    void share();
    engine::Value notify(const DeviceCall& call);

    Launcher launch_;
    std::string sharedPicture_;
    DesktopNotifications notifications_;
};
