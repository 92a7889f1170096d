#pragma once

#include "platform/Device.h"
#include "platform/DeviceFacts.h"

// What every device does with the game's own means: it tells its facts, exports the store, tries addresses and draws
// its dialogs.
class BasicDevice : public Device {
public:
    engine::Value call(const DeviceCall& call) override;

    DeviceFacts facts;

private:
    bool inSession_ = false;
};
