/*
 * Fetches ad weights and a reload interval and writes them into the `AdTuning` that asked. Each
 * setter only sends its request through `ask`; the values change later, when the answer arrives.
 * The callbacks hold `this`, so the object must stay in place until then.
 */
#include "ads/AdTuning.h"

#include <cstdlib>

#include "engine/files/Json.h"
#include "engine/net/Http.h"

using namespace engine;

namespace {

constexpr int statusOk = 200, usualReloadMinutes = 7;

void ask(
    const std::string& url, const char* tag, std::function<void(const Value&)> onObject,
    std::function<void()> onRefusal = [] {}) {
    Http::get().send({.url = url, .tag = tag}, [=](const HttpAnswer& answer) {
        // Only another status counts as a refusal. A good status with a body that is no JSON
        // object calls neither function.
        if (answer.status != statusOk) return onRefusal();
        if (const std::optional<Value> root = parseJsonAnswer(answer.body); root && root->isObject()) onObject(*root);
    });
}

// These come as texts.
void readVideoWeights(const Value& object, AdTuning::Weights& weights) {
    if (!object.isObject()) return;
    // Only networks already in the table are read. "35" gives 35, while a missing or unreadable
    // text gives 0.
    for (auto& [network, weight] : weights)
        weight = int(std::strtol(std::string(object[keyOf(network)].text().value_or("")).c_str(), nullptr, 10));
}

}  // namespace

void AdTuning::setInterstitialRatio(const std::string& url) {
    ask(url, "InterstitialRatio", [this](const Value& root) {
        for (auto& [network, weight] : interstitialWeights)
            weight = int(root[keyOf(network)].integer().value_or(weight));
        interstitialWeightsReceived = true;
    });
}

void AdTuning::setVideoRatio(const std::string& url) {
    const auto read = [this](const Value& root) {
        const Value& tables = root[CommonFunction::get().getCurrentLanguage() == "ja" ? "jp" : "en"];
        readVideoWeights(tables["1"], firstVideoWeights);
        readVideoWeights(tables["2"], secondVideoWeights);
        videoWeightsReceived = true;
    };
    ask(url, "VideoRatio", read, [this] {
        // These differ from the weights at the start, while the second table goes back to its
        // initial values.
        firstVideoWeights = {{adfurikun, 0}, {admob, 0}, {applovin, 65}, {mintegral, 35}};
        secondVideoWeights = AdTuning().secondVideoWeights;
    });
}

void AdTuning::setVideoAdfurikunNativeReloadTime(const std::string& url) {
    ask(url, "VideoNativeAdfurikunReloadTime", [this](const Value& root) {
        // Minutes become seconds: without the field, 7 minutes give 420.
        nativeVideoReloadInterval = 60 * float(root["adfuriInterval"].integer().value_or(usualReloadMinutes));
    });
}
