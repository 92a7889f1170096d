#pragma once

#include "foundation/TrillionNumber.h"
#include "kit/Dialog.h"

// What the town has earned while the player was away. Closing pays it; a video pays it twice.
class OfflineDialog : public Dialog {
public:
    struct Video {
        std::function<void()> play;
        std::function<bool()> isUnderWay;
    };

    void init(const TrillionNumber& amount, Video video);
    void payTwice();  // and leaves

private:
    Leave closing() override;
    void pay(float times);
    void addAmount(engine::Node& panel);

    TrillionNumber pendingOfflineMoney_;
    Video video_;
};
