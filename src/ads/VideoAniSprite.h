#pragma once

#include "ads/VideoOffers.h"
#include "engine/sprite/Sprite.h"

// A band, a balloon, the circus or the pearl food comes into the town. Tapped, it says what its video brings.
// It has the screen's coordinates.
class VideoAniSprite : public engine::Node {
public:
    struct Exits {
        std::function<void(VideoType)> watch;
        std::function<void()> help;
    };

    explicit VideoAniSprite(Exits exits) : exits_(std::move(exits)) {}

    bool isShown() const { return trigger_ != nullptr; }
    bool isDetailOpen() const { return detail_ != nullptr; }

    static VideoType nextMoneyOffer();  // band and balloon take turns
    void showVideoAniButton(VideoType type);
    void closeDialog();      // if it is open; the offer leaves, and its waiting time begins
    void returnToTown();     // if it is open; the offer can be tapped again
    void hideVideoButton();  // at once; it is due again

private:
    void aniBtnCallback();
    void showDetail();
    engine::Vec2 placeInTown() const;

    const Exits exits_;
    VideoType type_ = VideoType::balloon;
    engine::Sprite *trigger_ = nullptr, *detail_ = nullptr;
};
