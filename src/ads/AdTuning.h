#pragma once

#include <map>

#include "ads/AdNetworks.h"

// What a server may say about the networks. Each operation asks the address; a useless answer changes nothing.
struct AdTuning {
    using Weights = std::map<AdNetwork, int>;
    using enum AdNetwork;

    void setInterstitialRatio(const std::string& url);
    void setVideoRatio(const std::string& url);  // a refusal brings the fallback weights
    void setVideoAdfurikunNativeReloadTime(const std::string& url);

    Weights interstitialWeights{{adfurikun, 0}, {admob, 0}, {applovin, 0}, {imobile, 0}, {mintegral, 0}, {nend, 0}};
    Weights firstVideoWeights{{adfurikun, 0}, {admob, 0}, {applovin, 15}, {mintegral, 85}};
    Weights secondVideoWeights{{adfurikun, 0}, {admob, 0}, {applovin, 1}, {mintegral, 99}};
    bool interstitialWeightsReceived = false, videoWeightsReceived = false;
    float nativeVideoReloadInterval = 60;
};
