#include "ads/AdsManager.h"

#include <algorithm>

#include "engine/core/Settings.h"
#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "foundation/DataEncryptor.h"
#include "platform/CommonFunction.h"
#include "services/Game.h"

using namespace engine;

namespace {

CommonFunction& bridge() { return CommonFunction::get(); }

}  // namespace

AdsManager::AdsManager() {
    bridge().setAdsInterstitialCallback(onAdsInterstitial);
    bridge().setAdsVideoCallback(onAdsVideo);
}

AdsManager::~AdsManager() {
    bridge().setAdsInterstitialCallback(nullptr);
    bridge().setAdsVideoCallback(nullptr);
}

bool AdsManager::loadConfigFile(std::string_view path) {
    const std::string key = Settings::get().text("ads.key");
    if (key.empty()) return false;
    const Value root = parseJson(DataEncryptor::decrypt(Files::get().read(path), key)).value_or(Value());
    if (!root.isObject()) return false;
    config = root["android"];
    configLoaded_ = true;
    return true;
}

std::string AdsManager::configText(std::initializer_list<std::string_view> path) const {
    const Value* value = &config;
    for (const std::string_view name : path) value = &(*value)[name];
    return std::string(value->text().value_or(""));
}

void AdsManager::startNetworks() {
    const bool china = bridge().isChinaRelease();
    if (!loadConfigFile(china ? "config/config_ad_cn.json" : "config/config_ad.json")) return;

    const BannerGeometry geometry{
        Game::SCREEN_CENTER - Vec2{0, 30}, {240, 200}, Game::SCREEN_SIZE, Game::SCREEN_GL_SIZE};
    if (!china && bridge().getCurrentLanguage() == "ja") {
        bridge().initAdGeneration();
        createBannerAdGeneration(breakTimeBanner, "iab", geometry, true);
        initAnyThink();
    } else {
        initAnyThink();
        createBannerAnyThink(breakTimeBanner, china ? "banner" : "iab", geometry, !china);
    }

    const std::string interstitial = configText({"anythink", "interstitials", "default", "placement"});
    if (!interstitial.empty()) bridge().createAnyThinkInterstitial(interstitial, true);
    const std::string video = configText({"anythink", "videos", "default", "placement"});
    if (!video.empty()) bridge().createAnyThinkVideo(video);
}

void AdsManager::initAnyThink() {
    const std::string id = configText({"anythink", "appid"}), key = configText({"anythink", "appkey"});
    if (!id.empty() && !key.empty()) bridge().initAnyThink(id, key);
}

void AdsManager::createBannerAnyThink(int id, std::string_view entry, const BannerGeometry& geometry, bool flag) {
    const std::string placement = configText({"anythink", "banners", entry, "placement"});
    if (placement.empty()) return;
    bridge().createAnyThinkBanner(id, placement, geometry, flag);
    banners.push_back({id, Network::anyThink});
}

void AdsManager::createBannerAdGeneration(int id, std::string_view entry, const BannerGeometry& geometry, bool flag) {
    const std::string unit = configText({"adgeneration", "banners", entry, "unitid"});
    if (unit.empty()) return;
    bridge().createAdGenerationBanner(id, unit, geometry, flag);
    banners.push_back({id, Network::adGeneration});
}

const AdsManager::Banner* AdsManager::findBanner(int id) const {
    const auto banner = std::ranges::find(banners, id, &Banner::id);
    return banner == banners.end() ? nullptr : &*banner;
}

void AdsManager::showBanner(int id) {
    const Banner* banner = findBanner(id);
    if (!banner) return;
    if (banner->network == Network::anyThink) return bridge().showAnyThinkBanner(id);
    bridge().showAdGenerationBanner(id);
}

void AdsManager::hideBanner(int id) {
    const Banner* banner = findBanner(id);
    if (!banner) return;
    if (banner->network == Network::anyThink) return bridge().hideAnyThinkBanner(id);
    bridge().hideAdGenerationBanner(id);
}
