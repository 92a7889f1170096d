// Rewarded videos and interstitials: asking for them, and what the device reports of them.

#include "ads/AdsManager.h"
#include "services/AudioManager.h"

namespace {

CommonFunction& bridge() { return CommonFunction::get(); }

// At once, on the reporting thread: an ad may cover the game, so that no frame runs until it ends.
void follow(AdEvent event, std::atomic<bool>& showing) {
    if (event == AdEvent::started) AudioManager::get().pauseAll();
    if (event != AdEvent::closed && event != AdEvent::failed) return;
    showing = false;
    AudioManager::get().resumeAll();
}

}  // namespace

void AdsManager::onAdsVideo(AdEvent event) {
    follow(event, get().videoShowing_);
    get().videoListener_.post(&AdsVideoListener::onAdsVideo, event);
}

void AdsManager::onAdsInterstitial(AdEvent event) {
    follow(event, get().interstitialShowing_);
    get().interstitialListener_.post(&AdsInterstitialListener::onAdsInterstitial, event);
}

void AdsManager::setAdsVideoListener(AdsVideoListener* listener) {
    videoListener_.set(listener);
    if (listener && isVideoReady()) videoListener_.post(&AdsVideoListener::onAdsVideo, AdEvent::ready);
}

void AdsManager::setAdsInterstitialListener(AdsInterstitialListener* listener) {
    interstitialListener_.set(listener);
    if (listener && isInterstitialReady())
        interstitialListener_.post(&AdsInterstitialListener::onAdsInterstitial, AdEvent::ready);
}

bool AdsManager::isVideoReady() const { return configLoaded_ && bridge().isAnyThinkVideoReady(); }

bool AdsManager::showVideo() {
    if (!isVideoReady() || videoShowing_.exchange(true)) return false;
    bridge().showAnyThinkVideo();
    return true;
}

bool AdsManager::isInterstitialReady() const { return configLoaded_ && isInterstitialAnyThinkReady("default"); }

bool AdsManager::isInterstitialAnyThinkReady(std::string_view name) const {
    const std::string placement = configText({"anythink", "interstitials", name, "placement"});
    return !placement.empty() && bridge().isAnyThinkInterstitialReady(placement);
}

bool AdsManager::showInterstitialAnyThink(std::string_view name, bool force) {
    const std::string placement = configText({"anythink", "interstitials", name, "placement"});
    if (placement.empty() || (interstitialShowing_.exchange(true) && !force)) return false;
    bridge().showAnyThinkInterstitial(placement, force);
    return true;
}
