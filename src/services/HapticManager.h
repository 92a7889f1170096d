/*
 * Passes haptic calls on to the device through CommonFunction, behind one switch kept in the
 * store. The create and generate calls go through ifOn, which reads the switch each time, so a
 * change takes effect with the next call. The destroy calls skip the switch, so feedback created
 * earlier can still be released after it is turned off.
 */
#pragma once

#include "engine/core/Service.h"
#include "engine/store/Store.h"
#include "platform/CommonFunction.h"

// The position is sent to the device as a number, light as 0 and heavy as 2, so reordering changes
// the meaning.
enum class FeedbackImpactStyle { light, medium, heavy };
enum class FeedbackNotificationType { success, warning, error };

// Haptic feedback behind the player's switch.
class HapticManager : public engine::Service<HapticManager> {
public:
    HapticManager() { bridge().initHapticFeedback(); }

    void setHaptic(bool on) { engine::Store::get().write(switchKey, on); }
    // On until the player has chosen.
    bool getHaptic() const { return engine::Store::get().flag(switchKey, true); }

    void createFeedbackImpact(FeedbackImpactStyle style) { ifOn(&To::createHapticFeedbackImpact, int(style)); }
    void generateFeedbackImpact() { ifOn(&To::generateHapticFeedbackImpact); }
    void createFeedbackNotification() { ifOn(&To::createHapticFeedbackNotification); }
    void generateFeedbackNotification(FeedbackNotificationType type) {
        ifOn(&To::generateHapticFeedbackNotification, int(type));
    }
    void createFeedbackSelection() { ifOn(&To::createHapticFeedbackSelection); }
    void generateFeedbackSelection() { ifOn(&To::generateHapticFeedbackSelection); }

    void destroyFeedbackImpact() { bridge().destroyHapticFeedbackImpact(); }
    void destroyFeedbackNotification() { bridge().destroyHapticFeedbackNotification(); }
    void destroyFeedbackSelection() { bridge().destroyHapticFeedbackSelection(); }
    void destroyAllFeedback() {
        destroyFeedbackImpact();
        destroyFeedbackNotification();
        destroyFeedbackSelection();
    }

private:
    using To = CommonFunction;
    static constexpr auto switchKey = "KEY_HAPTIC";

    static To& bridge() { return To::get(); }
    // Takes a pointer to a member of CommonFunction; arguments that do not fit it fail to compile.
    void ifOn(auto operation, auto... arguments) {
        if (getHaptic()) (bridge().*operation)(arguments...);
    }
};
