#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/files/Value.h"
#include "platform/CommonFunction.h"

// The game uses the first two.
enum class AdNetwork {
    anyThink,
    adGeneration,
    adfurikun,
    admob,
    applovin,
    fluct,
    imobile,
    ironSource,
    mintegral,
    nend,
    yomob
};
enum class AdFormat { sdk, banner, interstitial, interstitialVideo, fullBoard, video, nativeVideo };
enum class AdStep { create, ready, show, hide };

// One ad of one network, with all that any of its calls may need.
struct Ad {
    AdNetwork network;
    AdFormat format;
    std::string name = "default", otherName = {};  // of its entries in the configuration
    bool flag = false;                             // means what the network makes of it
    int slot = -1;
    BannerGeometry place = {};
};

// Turns a step of an ad into that network's call of the device, with its ids from the configuration.
class AdNetworks {
public:
    engine::Value config;  // an object for each network

    bool offers(AdStep step, const Ad& ad) const { return callFor(step, ad).has_value(); }
    bool send(AdStep step, const Ad& ad) const;  // false, and no call, when the network lacks the step or an id
    bool isReady(const Ad& ad) const;

private:
    struct Call {
        std::string_view method;
        engine::Value::List arguments;
    };

    std::optional<Call> callFor(AdStep step, const Ad& ad) const;
};

// As the configuration and the server's answers call it.
std::string_view keyOf(AdNetwork network);
