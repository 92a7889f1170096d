#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "ads/AdListeners.h"
#include "ads/AdTuning.h"
#include "ads/AdsBanner.h"
#include "services/AdSetup.h"
#include "services/Receiver.h"

namespace engine {
class Node;
}
class AdsCrossPromotion;
class WebAds;

// The ad networks behind the bridge. They stay off unless the settings hold the key of the ad configuration.
class AdsManager final : public AdSetup {
public:
    static AdsManager* getInstance() { return static_cast<AdsManager*>(AdSetup::getInstance()); }
    static AdsManager& get() { return static_cast<AdsManager&>(AdSetup::get()); }

    static constexpr int breakTimeBanner = 1;

    AdsManager();
    ~AdsManager();

    AdNetworks networks;
    AdTuning tuning;
    const std::unique_ptr<WebAds> web;

    void startNetworks() override;  // once in a run
    bool loadConfigFile(std::string_view path);

    // The networks keep their own time, and the game has no place for a native ad.
    void update(float, engine::Node*) {}
    void onAdsAdmobNativeRecevied(const std::string&, const std::string&, const std::string&, const std::string&,
                                  const std::string&) {}

    void pause() { paused = true; }
    void resume() { paused = false; }
    bool isPaused() const { return paused; }
    bool isRemovedAds() const { return false; }        // no release sells that
    bool isSkipAds() const { return !configLoaded_; }  // no ad will ever be ready

    // The maker's server decides whether the player is asked for a review, or shown another of its games.
    void setHasDialogAds(bool allowed) override { hasDialogAds = allowed; }
    bool getHasDialogAds() const { return hasDialogAds; }
    void initCrossPromotionAd();
    void createCrossPromotionAd(const std::string& url);
    void showCrossPromotionAd() {}  // the pop-up comes and goes by itself
    void hideCrossPromotionAd() {}

    void createBanner(const Ad& ad);
    void showBanner(int id);
    void hideBanner(int id);
    void showBanners(bool remember);
    void hideBanners(bool remember);

    // AdsManagerPlays.cpp. A show answers false when nothing was asked of the device, so that no event will come.
    bool isVideoReady() const;
    bool showVideo();
    bool showVideo(const Ad& ad);
    bool isInterstitialReady() const;
    bool showInterstitial(const Ad& ad);  // with its flag set, also over another
    bool showInterstitialAnyThink(const std::string& name, bool force);
    bool showInterstitial(bool skipWhenWeighted, bool force);  // of a network that suits the device's language
    bool isInterrupting() const { return video_.showing || interstitial_.showing; }
    void setAdsVideoListener(AdsVideoListener* listener);
    void setAdsInterstitialListener(AdsInterstitialListener* listener);

private:
    struct Play {
        std::atomic<bool> showing = false, started = false;
        void follow(AdEvent event);
    };

    // On the thread that the device reports from.
    static void onAdsVideo(AdEvent event);
    static void onAdsInterstitial(AdEvent event);

    AdsBanner* findBanner(int id);

    std::vector<AdsBanner> banners;
    bool paused = false, hasDialogAds = false, configLoaded_ = false;
    Play video_, interstitial_;
    Receiver<AdsVideoListener> videoListener_;
    Receiver<AdsInterstitialListener> interstitialListener_;
    int crossPromotionCounter = 0;
    std::unique_ptr<AdsCrossPromotion> crossPromotion;
};
