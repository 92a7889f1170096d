// Rewarded videos and interstitials: asking for them, and what the device reports of them.

#include "ads/AdsManager.h"
#include "engine/core/Random.h"
#include "services/AudioManager.h"

using enum AdNetwork;

// At once, on the reporting thread: an ad may cover the game, so that no frame runs until it ends.
void AdsManager::Play::follow(AdEvent event) {
    if (event == AdEvent::started) {
        // A play counts as started from here, so that a later failure knows there is sound to
        // bring back.
        started = true;
        AudioManager::get().pauseAll();
    }
    // Only closed and failed end a play. In the run started, reward, closed the sound stops at the
    // first event, the second changes nothing here, and the third clears showing.
    if (event != AdEvent::closed && event != AdEvent::failed) return;
    showing = false;
    // A load that fails behind an ad of the other kind must not bring the sound back.
    if (started.exchange(false) || event == AdEvent::closed) AudioManager::get().resumeAll();
}

// The play's own state is updated before the event goes to the listener, so one that asks for the
// next ad on closed or failed finds showing already cleared.
void AdsManager::onAdsVideo(AdEvent event) {
    get().video_.follow(event);
    get().videoListener_.post(&AdsVideoListener::onAdsVideo, event);
}

void AdsManager::onAdsInterstitial(AdEvent event) {
    get().interstitial_.follow(event);
    get().interstitialListener_.post(&AdsInterstitialListener::onAdsInterstitial, event);
}

void AdsManager::setAdsVideoListener(AdsVideoListener* listener) {
    videoListener_.set(listener);
    // A video that became ready before this listener was set is reported to it now. A null
    // listener gets no such event.
    if (listener && isVideoReady()) videoListener_.post(&AdsVideoListener::onAdsVideo, AdEvent::ready);
}

void AdsManager::setAdsInterstitialListener(AdsInterstitialListener* listener) {
    interstitialListener_.set(listener);
    if (listener && isInterstitialReady())
        interstitialListener_.post(&AdsInterstitialListener::onAdsInterstitial, AdEvent::ready);
}

bool AdsManager::isVideoReady() const { return configLoaded_ && networks.isReady({anyThink, AdFormat::video}); }

bool AdsManager::showVideo() { return isVideoReady() && showVideo({anyThink, AdFormat::video}); }

bool AdsManager::showVideo(const Ad& ad) {
    if (!networks.offers(AdStep::show, ad)) return false;
    const bool takesTurns = ad.network != applovin;
    // The exchange claims the turn and tells whether it was taken: a first call gets false and
    // sends, a second one before closed or failed gets true and returns false. For applovin the
    // flag is not touched.
    return !(takesTurns && video_.showing.exchange(true)) && networks.send(AdStep::show, ad);
}

bool AdsManager::isInterstitialReady() const {
    return configLoaded_ && networks.isReady({anyThink, AdFormat::interstitial});
}

bool AdsManager::showInterstitial(const Ad& ad) {
    // The offer is checked first, so that an ad no network has does not claim showing. With
    // ad.flag set, a claim already held does not stop the request.
    if (!networks.offers(AdStep::show, ad) || (interstitial_.showing.exchange(true) && !ad.flag)) return false;
    return networks.send(AdStep::show, ad);
}

bool AdsManager::showInterstitialAnyThink(const std::string& name, bool force) {
    return showInterstitial({.network = anyThink, .format = AdFormat::interstitial, .name = name, .flag = force});
}

bool AdsManager::showInterstitial(bool skipWhenWeighted, bool force) {
    if (!configLoaded_) return false;
    // Both parameters matter only for "ja".
    if (CommonFunction::get().getCurrentLanguage() != "ja") return showInterstitialAnyThink("default", false);
    if (skipWhenWeighted && tuning.interstitialWeightsReceived) return false;
    // The lowest bit decides: 7 gives imobile, 8 gives nend's full board.
    Ad ad = engine::Random::get().rand() & 1 ? Ad{imobile, AdFormat::interstitial}
                                             : Ad{nend, AdFormat::fullBoard, "fullboard"};
    ad.flag = force;
    return showInterstitial(ad);
}
