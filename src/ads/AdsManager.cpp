/*
 * Starts the ad networks behind the device's bridge and keeps the banners that lie over the game.
 * `startNetworks` loads the encrypted configuration into `networks`, and every later creation,
 * showing or hiding is a step sent through it. Without a key or a readable configuration it stops
 * early, and there are no banners to show.
 */
#include "ads/AdsManager.h"

#include <algorithm>

#include "ads/house/AdsCrossPromotion.h"
#include "ads/house/WebAds.h"
#include "engine/core/Settings.h"
#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "foundation/DataEncryptor.h"
#include "foundation/DataManager.h"
#include "services/Game.h"

using namespace engine;

namespace {

CommonFunction& bridge() { return CommonFunction::get(); }

// 0 on the first launch, then 1 to 6 over and over.
int countLaunch() {
    constexpr auto key = "KEY_ADS_CROSSPROMOTION_LC";
    const int before = std::max(DataManager::get().loadData(key, -1), -1);
    // With nothing saved, -1 becomes 0. Later 5 becomes 6, and 6 goes back to 1, so 0 does not
    // return.
    const int count = before > 5 ? 1 : before + 1;
    DataManager::get().saveData(key, count);
    return count;
}

// The slot is also the id by which `showBanner` and `hideBanner` find this banner.
Ad breakTimeAd(AdNetwork network, bool china) {
    return {.network = network,
            .format = AdFormat::banner,
            .name = china ? "banner" : "iab",
            .flag = !china,
            .slot = AdsManager::breakTimeBanner,
            .place = {Game::SCREEN_CENTER - Vec2{0, 30}, {240, 200}, Game::SCREEN_SIZE, Game::SCREEN_GL_SIZE}};
}

}  // namespace

AdsManager::AdsManager() : web(std::make_unique<WebAds>()) {
    bridge().setAdsAdmobNativeCallback(nullptr);
    bridge().setAdsInterstitialCallback(onAdsInterstitial);
    bridge().setAdsVideoCallback(onAdsVideo);
}

// The device must not go on reporting to a manager that is gone.
AdsManager::~AdsManager() {
    bridge().setAdsInterstitialCallback(nullptr);
    bridge().setAdsVideoCallback(nullptr);
}

// The configuration and its mark are set only after every check, so a failed load leaves both as
// they were.
bool AdsManager::loadConfigFile(std::string_view path) {
    const std::string key = Settings::get().text("ads.key");
    if (key.empty()) return false;
    // A text that does not parse becomes an empty value, which the next check turns away together
    // with JSON of another kind.
    const Value root = parseJson(DataEncryptor::decrypt(Files::get().read(path), key)).value_or(Value());
    if (!root.isObject()) return false;
    networks.config = root["android"];
    configLoaded_ = true;
    return true;
}

void AdsManager::startNetworks() {
    using enum AdNetwork;
    // Counted before the configuration can end the start, so launches without ads count too.
    // `initCrossPromotionAd` needs the number.
    crossPromotionCounter = countLaunch();
    const bool china = bridge().isChinaRelease();
    if (!loadConfigFile(china ? "config/config_ad_cn.json" : "config/config_ad.json")) return;
    initCrossPromotionAd();

    const AdNetwork ofBanner = !china && bridge().getCurrentLanguage() == "ja" ? adGeneration : anyThink;
    // A network's sdk is created before its ads. If the banner's network is `anyThink`, this was
    // its start, and the condition further down avoids a second one.
    networks.send(AdStep::create, {ofBanner, AdFormat::sdk});
    createBanner(breakTimeAd(ofBanner, china));
    if (ofBanner != anyThink) networks.send(AdStep::create, {anyThink, AdFormat::sdk});
    networks.send(AdStep::create, {.network = anyThink, .format = AdFormat::interstitial, .flag = true});
    networks.send(AdStep::create, {anyThink, AdFormat::video});
}

void AdsManager::initCrossPromotionAd() { crossPromotion = std::make_unique<AdsCrossPromotion>(crossPromotionCounter); }

void AdsManager::createCrossPromotionAd(const std::string& url) {
    // The addition begins with "&", so the address must already carry a query.
    if (hasDialogAds && crossPromotion) crossPromotion->request(bridge().isChinaRelease() ? url + "&s=taptap" : url);
}

void AdsManager::createBanner(const Ad& ad) {
    // Only a banner that the device was told to create is kept; for any other id, showing and
    // hiding do nothing.
    if (networks.send(AdStep::create, ad)) banners.emplace_back(networks, ad);
}

// The pointer holds only until `createBanner` next adds to the vector.
AdsBanner* AdsManager::findBanner(int id) {
    const auto banner = std::ranges::find(banners, id, &AdsBanner::getId);
    return banner == banners.end() ? nullptr : &*banner;
}

void AdsManager::showBanner(int id) {
    if (AdsBanner* banner = findBanner(id)) banner->show(true);
}

void AdsManager::hideBanner(int id) {
    if (AdsBanner* banner = findBanner(id)) banner->hide(true);
}

// After `hideBanners(false)`, `showBanners(false)` brings back just those that were visible
// before. With true, every banner is marked visible and shown.
void AdsManager::showBanners(bool remember) {
    for (AdsBanner& banner : banners) banner.show(remember);
}

void AdsManager::hideBanners(bool remember) {
    for (AdsBanner& banner : banners) banner.hide(remember);
}
