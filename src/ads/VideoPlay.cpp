#include "ads/VideoPlay.h"

#include "ads/AdsManager.h"
#include "ads/VideoDialogs.h"
#include "services/Game.h"

void VideoPlay::start(const char* placement, std::function<void()> onEarned) {
    if (isUnderWay()) return;
    AdsManager& ads = AdsManager::get();
    onEarned_ = std::move(onEarned);
    stage_ = Stage::video;
    ads.setAdsVideoListener(this);
    ads.setAdsInterstitialListener(this);
    Game::get().trackAdsEventAppsFlyer(placement);
    if (ads.showVideo()) return;
    ads.isInterstitialReady() ? tryInterstitial() : showNoAdsDialog();
}

// A video that has failed may still report its end: that must not cut the interstitial short. The reward is paid as
// soon as it is earned, for the game may end behind the ad.
void VideoPlay::follow(Stage of, AdEvent event) {
    if (stage_ != of) return;
    const bool failed = event == AdEvent::failed;
    if (event == AdEvent::reward) {
        pay();
    } else if (event == AdEvent::closed || (failed && !onEarned_)) {
        drop();
    } else if (failed) {
        of == Stage::video ? tryInterstitial() : showNoAdsDialog();
    }
}

void VideoPlay::tryInterstitial() {
    stage_ = Stage::interstitial;
    if (!AdsManager::get().showInterstitialAnyThink("default", true)) showNoAdsDialog();
}

void VideoPlay::showNoAdsDialog() {
    constexpr int aboveAllDialogs = 20;
    stage_ = Stage::gift;
    noAdsDialog_ = &Dialog::showOver<NoAdsDialog>(hud_, Game::SCREEN_CENTER, aboveAllDialogs, [this] { takeGift(); });
}

void VideoPlay::takeGift() {
    drop();
    pay();
}

void VideoPlay::pay() {
    if (const auto onEarned = std::exchange(onEarned_, nullptr)) onEarned();
}

void VideoPlay::drop() {
    if (noAdsDialog_) std::exchange(noAdsDialog_, nullptr)->remove();
    leaveAds();
}

void VideoPlay::leaveAds() {
    if (std::exchange(stage_, Stage::idle) == Stage::idle) return;
    AdsManager::get().setAdsVideoListener(nullptr);
    AdsManager::get().setAdsInterstitialListener(nullptr);
}
