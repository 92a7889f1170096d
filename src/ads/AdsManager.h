#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "ads/AdListeners.h"
#include "engine/files/Value.h"
#include "services/AdSetup.h"
#include "services/Receiver.h"

// The ad networks behind the bridge. They stay off unless the settings hold the key of the ad configuration.
class AdsManager final : public AdSetup {
public:
    static AdsManager* getInstance() { return static_cast<AdsManager*>(AdSetup::getInstance()); }
    static AdsManager& get() { return static_cast<AdsManager&>(AdSetup::get()); }

    static constexpr int breakTimeBanner = 1;

    AdsManager();
    ~AdsManager();

    void startNetworks() override;
    bool loadConfigFile(std::string_view path);

    void pause() { paused = true; }
    void resume() { paused = false; }
    bool isPaused() const { return paused; }
    bool isRemovedAds() const { return false; }        // no release sells that
    bool isSkipAds() const { return !configLoaded_; }  // no ad will ever be ready

    // The maker's server decides whether the player is asked for a review.
    void setHasDialogAds(bool allowed) override { hasDialogAds = allowed; }
    bool getHasDialogAds() const { return hasDialogAds; }

    void showBanner(int id);
    void hideBanner(int id);

    // AdsManagerPlays.cpp. A show answers false when nothing was asked of the device, so that no event will come.
    bool isVideoReady() const;
    bool showVideo();
    bool isInterstitialReady() const;
    bool isInterstitialAnyThinkReady(std::string_view name) const;
    bool showInterstitialAnyThink(std::string_view name, bool force);
    bool isInterrupting() const { return videoShowing_ || interstitialShowing_; }
    void setAdsVideoListener(AdsVideoListener* listener);
    void setAdsInterstitialListener(AdsInterstitialListener* listener);

private:
    // On the thread that the device reports from.
    static void onAdsVideo(AdEvent event);
    static void onAdsInterstitial(AdEvent event);

    enum class Network { anyThink, adGeneration };

    struct Banner {
        int id;
        Network network;
    };

    std::string configText(std::initializer_list<std::string_view> path) const;  // "" when missing
    const Banner* findBanner(int id) const;

    void initAnyThink();
    void createBannerAnyThink(int id, std::string_view entry, const BannerGeometry& geometry, bool flag);
    void createBannerAdGeneration(int id, std::string_view entry, const BannerGeometry& geometry, bool flag);

    engine::Value config;
    std::vector<Banner> banners;
    bool paused = false, hasDialogAds = false, configLoaded_ = false;
    std::atomic<bool> videoShowing_ = false, interstitialShowing_ = false;
    Receiver<AdsVideoListener> videoListener_;
    Receiver<AdsInterstitialListener> interstitialListener_;
};
