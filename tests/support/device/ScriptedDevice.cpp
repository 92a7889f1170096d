/*
 * Plays the phone for the tests: calls are answered from preset flags or by the base class, those
 * worth checking are kept until a test takes them, and the app's callbacks are fired on command.
 * Each callback runs on a thread of its own that is joined at once, so the test goes on only after
 * it has ended.
 */
#include "support/device/ScriptedDevice.h"

#include <thread>
#include <utility>

#include "platform/dialog/DeviceDialog.h"

using namespace engine;

namespace {

// Reward and closed leave the flag alone: it fell at started.
void follow(bool& ready, AdEvent event) {
    if (event == AdEvent::ready) ready = true;
    if (event == AdEvent::started || event == AdEvent::failed) ready = false;
}

}  // namespace

ScriptedDevice::ScriptedDevice() {
    facts.setLocale("ja_JP");
    facts.os = "1";
    facts.model = "Scripted";
}

Value ScriptedDevice::call(const DeviceCall& call) {
    if (call.method == "isAnyThinkVideoReady") return videoReady;
    if (call.method == "isAnyThinkInterstitialReady") return interstitialReady;
    // A call that the facts answer is not kept, save for registerNotification, which is kept in
    // any case.
    if (facts.answer(call.method).isNull() || call.method == "registerNotification") calls_.push_back(call);
    return BasicDevice::call(call);
}

std::vector<DeviceCall> ScriptedDevice::takeCalls() { return std::exchange(calls_, {}); }

std::vector<std::string> ScriptedDevice::takeMethods() {
    std::vector<std::string> methods;
    for (const DeviceCall& call : takeCalls()) methods.push_back(call.method);
    return methods;
}

void ScriptedDevice::answer(const std::string& key, const std::string& value) {
    DeviceDialog::dismiss(key);
    if (key == "name") {
        std::thread(CommonFunction::onClickYes, value.c_str()).join();
    } else {
        std::thread(CommonFunction::onCommonCallback, key, value).join();
    }
}

void ScriptedDevice::videoEvent(AdEvent event) {
    // The flag changes before the callback runs, so code that asks for readiness from within it
    // gets the new state.
    follow(videoReady, event);
    std::thread(CommonFunction::onAdsVideo, event).join();
}

void ScriptedDevice::interstitialEvent(AdEvent event) {
    follow(interstitialReady, event);
    std::thread(CommonFunction::onAdsInterstitial, event).join();
}

std::optional<AdEvent> ScriptedDevice::adEventNamed(std::string_view name) {
    // In the order of AdEvent's values, since the index is cast: "reward" is at 2 and gives
    // AdEvent(2).
    constexpr std::string_view names[] = {"ready", "started", "reward", "closed", "failed"};
    for (size_t i = 0; i < std::size(names); ++i) {
        if (names[i] == name) return AdEvent(i);
    }
    return {};
}
