#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "platform/BasicDevice.h"
#include "platform/CommonFunction.h"

// A Japanese phone that records what it is asked and answers on command. Nothing leaves the process.
// Its dialogs show as on the desktop, and can be tapped or answered from here.
class ScriptedDevice : public BasicDevice {
public:
    ScriptedDevice();

    engine::Value call(const DeviceCall& call) override;

    // Since they were last taken. Mere questions about the device's facts are left out: some come every frame.
    std::vector<DeviceCall> takeCalls();
    std::vector<std::string> takeMethods();

    // These report from another thread and return when that is done, so the next frame has it.
    // `key` is one of the common callback, or "name" for the typed name. The dialog that waits for it closes.
    void answer(const std::string& key, const std::string& value);
    void videoEvent(AdEvent event);
    void interstitialEvent(AdEvent event);
    static std::optional<AdEvent> adEventNamed(std::string_view name);

    // True from a ready event to a start or a failure.
    bool videoReady = false, interstitialReady = false;

private:
    std::vector<DeviceCall> calls_;
};
