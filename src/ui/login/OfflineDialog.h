#pragma once

#include "ads/VideoOffers.h"
#include "kit/Dialog.h"

// What the town has earned while the player was away. Closing pays it; a video pays it twice.
class OfflineDialog : public Message {
public:
    void init(ScreenVideo video);
    void payTwice();  // and leaves

private:
    Leave closing() override;
    void addAmount(engine::Node& panel);

    ScreenVideo video_;
};
