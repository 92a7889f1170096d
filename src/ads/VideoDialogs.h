#pragma once

#include "ads/VideoOffers.h"
#include "kit/Dialog.h"

// In a game without ads there is no video to watch: the offers say what comes, and the cat brings it.
bool bringsGifts();

struct OfferButtons {
    std::function<void()> close, watch, help;
};

// The speech frame in which an offer says what its video brings.
engine::Ref<engine::Sprite> makeOfferFrame(VideoType type, const OfferButtons& buttons);

class VideoHelpDialog : public Dialog {
public:
    void init();
};

// There is no video to watch: the cat brings the reward as a gift.
class NoAdsDialog : public Message {
public:
    void init(std::function<void()> onGift);
};
