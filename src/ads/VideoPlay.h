#pragma once

#include <functional>

#include "ads/AdListeners.h"
#include "engine/node/Node.h"

// One video at a time, from the request to its end. Without a video it tries an interstitial, and without that the
// reward is a gift. Events that belong to no play of its own are passed over.
class VideoPlay : private AdsVideoListener, private AdsInterstitialListener {
public:
    explicit VideoPlay(engine::Node& hud) : hud_(hud) {}
    ~VideoPlay() { leaveAds(); }

    bool isUnderWay() const { return stage_ != Stage::idle; }
    bool showsGift() const { return stage_ == Stage::gift; }

    void start(const char* placement, std::function<void()> onEarned);  // nothing while one is under way
    void drop();                                                        // without a reward

private:
    enum class Stage { idle, video, interstitial, gift };

    void onAdsVideo(AdEvent event) override { follow(Stage::video, event); }
    void onAdsInterstitial(AdEvent event) override { follow(Stage::interstitial, event); }
    void follow(Stage of, AdEvent event);
    void tryInterstitial();
    void showNoAdsDialog();
    void takeGift();
    void pay();  // once
    void leaveAds();

    engine::Node& hud_;
    Stage stage_ = Stage::idle;
    std::function<void()> onEarned_;  // null once it is paid
    engine::Ref<engine::Node> noAdsDialog_;
};
