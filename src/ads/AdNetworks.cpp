/*
 * Turns a step of an ad into the name of a device method and its arguments. The table holds the
 * calls as short texts, one row for each network and format on offer. `callFor` finds the row and
 * splits the text at its spaces, and `argumentsFor` replaces each word by values from the ad or by
 * an id from the configuration. Both `send` and `isReady` go through `callFor`, so a missing row,
 * step or id stops them before the device is reached. The configuration is read anew for each
 * call, so it must be set before the first one.
 */
#include "ads/AdNetworks.h"

#include <algorithm>

using namespace engine;

namespace {

using enum AdNetwork;
using enum AdFormat;

// Indexed by the value of the enum, so the order must be that of `AdNetwork`: `ironSource` is 7
// and finds "ironsource". A new network needs its key at the same position.
constexpr std::string_view keys[] = {"anythink", "adgeneration", "adfurikun", "admob", "applovin", "fluct",
                                     "imobile",  "ironsource",   "mintegral", "nend",  "yomob"};

// A step is the device's method followed by its arguments. Capitals are fields of the Ad. Any other word is a member
// of the Ad's entry in `section` (without one: of the network itself), or after a dot of the entry named before it.
struct Row {
    AdNetwork network;
    AdFormat format;
    std::string_view section;
    // A step that the network lacks is an empty text, either written as "" or left off at the end.
    // Banners, for example, have no ready step.
    std::string_view steps[4];  // in the order of AdStep
};

// clang-format off
constexpr Row rows[] = {
    {anyThink, sdk, "", {"initAnyThink appid appkey"}},
    {anyThink, banner, "banners",
     {"createAnyThinkBanner SLOT placement PLACE FLAG", "", "showAnyThinkBanner SLOT", "hideAnyThinkBanner SLOT"}},
    {anyThink, interstitial, "interstitials",
     {"createAnyThinkInterstitial placement FLAG", "isAnyThinkInterstitialReady placement",
      "showAnyThinkInterstitial placement FLAG"}},
    {anyThink, video, "videos", {"createAnyThinkVideo placement", "isAnyThinkVideoReady", "showAnyThinkVideo"}},

    {adGeneration, sdk, "", {"initAdGeneration"}},
    {adGeneration, banner, "banners",
     {"createAdGenerationBanner SLOT unitid PLACE FLAG", "", "showAdGenerationBanner SLOT",
      "hideAdGenerationBanner SLOT"}},

    {adfurikun, sdk, "", {"initAdfurikun"}},
    {adfurikun, interstitial, "interstitials",
     {"createAdfurikunInterstitial appid FLAG", "isAdfurikunInterstitialReady appid",
      "showAdfurikunInterstitial appid FLAG"}},
    {adfurikun, video, "videos", {"createAdfurikunVideo appid", "isAdfurikunVideoReady", "showAdfurikunVideo"}},
    {adfurikun, nativeVideo, "nativevideos",
     {"createAdfurikunNativeVideo appid PLACE", "", "showAdfurikunNativeVideo", "hideAdfurikunNativeVideo"}},

    {admob, sdk, "", {"initAdmob"}},
    {admob, banner, "banners",
     {"createAdmobBanner SLOT unitid PLACE", "", "showAdmobBanner SLOT", "hideAdmobBanner SLOT"}},
    {admob, interstitial, "interstitials",
     {"createAdmobInterstitial unitid FLAG", "isAdmobInterstitialReady unitid", "showAdmobInterstitial unitid FLAG"}},
    {admob, video, "videos", {"createAdmobVideo unitid", "isAdmobVideoReady", "showAdmobVideo"}},

    {applovin, sdk, "", {"initAppLovin"}},
    {applovin, banner, "", {"createAppLovinBanner SLOT PLACE", "", "showAppLovinBanner SLOT", "hideAppLovinBanner SLOT"}},
    {applovin, interstitial, "",
     {"createAppLovinInterstitial FLAG", "isAppLovinInterstitialReady", "showAppLovinInterstitial FLAG"}},
    {applovin, video, "videos", {"createApplovin default.unitid", "isAppLovinVideoReady", "showApplovinVideo"}},

    {fluct, sdk, "", {"initFluct"}},
    {fluct, interstitial, "interstitials",
     {"createFluctInterstitial groupid unitid FLAG", "isFluctInterstitialReady unitid",
      "showFluctInterstitial unitid FLAG"}},
    {fluct, video, "videos", {"createFluctVideo groupid unitid", "isFluctVideoReady", "showFluctVideo"}},

    {imobile, sdk, "", {"initImobile pid mid"}},
    {imobile, interstitial, "interstitials", {"createImobile sid FLAG", "isImobileReady sid", "showImobile sid FLAG"}},

    {ironSource, sdk, "", {"initIronSource appkey"}},
    {ironSource, banner, "banners",
     {"createIronSourceBanner SLOT placement PLACE", "", "showIronSourceBanner SLOT", "hideIronSourceBanner SLOT"}},
    {ironSource, interstitial, "",
     {"createIronSourceInterstitial", "isIronSourceInterstitialReady", "showIronSourceInterstitial NAME FLAG"}},
    {ironSource, video, "", {"createIronSourceVideo", "isIronSourceVideoReady", "showIronSourceVideo NAME"}},

    {mintegral, sdk, "", {"initMintegral appid apikey"}},
    {mintegral, banner, "banners",
     {"createMintegralBanner SLOT placement unitid PLACE", "", "showMintegralBanner SLOT", "hideMintegralBanner SLOT"}},
    {mintegral, interstitial, "interstitials",
     {"createMintegralInterstitial placement unitid OTHER.placement OTHER.unitid FLAG", "isMintegralInterstitialReady",
      "showMintegralInterstitial FLAG"}},
    {mintegral, video, "interstitials",
     {"createMintegralVideo placement unitid", "isMintegralVideoReady", "showMintegralVideo"}},

    {nend, sdk, "", {"initNend"}},
    {nend, interstitial, "interstitials", {"createNendInterstitial apikey spotid", "", "showNendInterstitial FLAG"}},
    {nend, interstitialVideo, "interstitials",
     {"createNendInterstitialVideo apikey spotid fullboard.apikey fullboard.spotid FLAG",
      "isNendInterstitialVideoReady spotid", "showNendInterstitialVideo spotid FLAG"}},
    {nend, fullBoard, "interstitials",
     {"createNendFullBoard apikey spotid FLAG", "isNendFullBoardReady spotid", "showNendFullBoard spotid FLAG"}},

    // It has no place in the configuration: the names are its ids.
    {yomob, sdk, "", {"initYomob NAME"}},
    {yomob, banner, "", {"createYomobBanner SLOT NAME PLACE", "", "showYomobBanner SLOT", "hideYomobBanner SLOT"}},
    {yomob, interstitial, "",
     {"createYomobInterstitial NAME OTHER FLAG", "isYomobInterstitialReady", "showYomobInterstitial FLAG"}},
    {yomob, video, "", {"createYomobVideo NAME", "isYomobVideoReady", "showYomobVideo"}},
};
// clang-format on

const Value& idOf(std::string_view word, const Ad& ad, const Value& network, std::string_view section) {
    // Without a section the whole word is looked up in the network itself, as with "appid" for the
    // sdk of `anyThink`.
    if (section.empty()) return network[word];
    const size_t dot = word.find('.');
    // For an `admob` interstitial named "default", "unitid" leads to interstitials, default,
    // unitid.
    if (dot == word.npos) return network[section][ad.name][word];
    const std::string_view entry = word.substr(0, dot);
    // The part before the dot takes the place of the ad's name. "default.unitid" reads the default
    // entry whatever the ad is called, and "OTHER.unitid" reads the entry named by `otherName`.
    return network[section][entry == "OTHER" ? ad.otherName : entry][word.substr(dot + 1)];
}

// None for an id that is missing.
Value::List argumentsFor(std::string_view word, const Ad& ad, const Value& network, std::string_view section) {
    // The words in capitals are tried first and always yield something, so an empty list can only
    // mean a missing id. An empty `otherName` is still passed on as an argument.
    const auto& [middle, size, screen, frame] = ad.place;
    // One word becomes eight arguments, in the order middle, size, screen, frame.
    if (word == "PLACE") return {middle.x, middle.y, size.w, size.h, screen.w, screen.h, frame.w, frame.h};
    if (word == "SLOT") return {ad.slot};
    if (word == "FLAG") return {ad.flag};
    if (word == "NAME") return {ad.name};
    if (word == "OTHER") return {ad.otherName};
    const Value& id = idOf(word, ad, network, section);
    // An id that is there but empty counts as missing too.
    if (id.text().value_or("").empty()) return {};
    return {id};
}

}  // namespace

std::string_view keyOf(AdNetwork network) { return keys[int(network)]; }

// Arguments follow the order of the words: "createFluctInterstitial groupid unitid FLAG" gives the
// method, then both ids, then the flag.
std::optional<AdNetworks::Call> AdNetworks::callFor(AdStep step, const Ad& ad) const {
    const Row* row =
        std::ranges::find_if(rows, [&](const Row& r) { return r.network == ad.network && r.format == ad.format; });
    // A pair without a row, such as a banner of `fluct`, ends here just like an empty step.
    if (row == std::end(rows) || row->steps[int(step)].empty()) return {};

    std::string_view rest = row->steps[int(step)];
    const auto nextWord = [&rest] {
        // For the last word `find` gives npos, and `substr` then takes all that is left. Words
        // must be parted by exactly one space, since a second one would yield an empty word.
        const std::string_view word = rest.substr(0, rest.find(' '));
        // The space goes with the word. After the last word there is none: for "FLAG" the 5 is cut
        // to 4, which leaves `rest` empty and ends the loop below.
        rest.remove_prefix(std::min(word.size() + 1, rest.size()));
        return word;
    };
    // The method is a view into the table's literal, so it stays valid after this function
    // returns.
    Call call{nextWord(), {}};
    while (!rest.empty()) {
        const Value::List more = argumentsFor(nextWord(), ad, config[keyOf(ad.network)], row->section);
        // One missing id gives up the whole call, because leaving it out would shift the arguments
        // behind it.
        if (more.empty()) return {};
        call.arguments.insert(call.arguments.end(), more.begin(), more.end());
    }
    return call;
}

// True means that the device was told, not that the ad came.
bool AdNetworks::send(AdStep step, const Ad& ad) const {
    const std::optional<Call> call = callFor(step, ad);
    if (call) CommonFunction::get().tellAdNetwork(call->method, call->arguments);
    return call.has_value();
}

// A format without a ready step is never ready, even if it can be shown: the plain interstitial of
// `nend` is one.
bool AdNetworks::isReady(const Ad& ad) const {
    const std::optional<Call> call = callFor(AdStep::ready, ad);
    return call && CommonFunction::get().askAdNetwork(call->method, call->arguments);
}
