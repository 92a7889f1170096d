#pragma once

#include "ads/VideoAniSprite.h"
#include "ads/VideoPlay.h"

// When the offers come, and the one video that may be under way for them or for a screen. It pays nothing.
class Offers : public engine::Node {
public:
    explicit Offers(engine::Node& hud);

    VideoReward pendingReward = VideoReward::none;  // the tick takes it

    void poll(float dt);
    void process(bool mayShow);  // one detail at a time
    void closeDetail();          // the offer stays
    void hideVideoButtons();     // the island has others

    ScreenVideo videoFor(VideoReward reward, const char* placement);
    bool isDetailOpen() const { return main_->isDetailOpen() || circus_->isDetailOpen(); }
    bool isVideoUnderWay() const { return play_.isUnderWay(); }
    bool coversTown() const { return play_.showsGift() || (help_ && help_->parent()); }

private:
    engine::Ref<VideoAniSprite> makeOffer();
    void watch(VideoType type);

    engine::Node& hud_;
    VideoPlay play_;
    const engine::Ref<VideoAniSprite> main_, circus_;
    engine::Ref<engine::Node> help_;
    float pollTimer_ = 0;
};
