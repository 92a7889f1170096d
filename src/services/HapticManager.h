#pragma once

#include "engine/core/Service.h"
#include "engine/store/Store.h"

// The player's switch for haptic feedback. No supported device can give any, so the switch is all there is.
class HapticManager : public engine::Service<HapticManager> {
public:
    void setHaptic(bool on) { engine::Store::get().write(switchKey, on); }
    bool getHaptic() const { return engine::Store::get().flag(switchKey, true); }

private:
    static constexpr auto switchKey = "KEY_HAPTIC";
};
