#pragma once

#include "ads/VideoOffers.h"
#include "foundation/TrillionNumber.h"
#include "kit/Dialog.h"

// What the town has earned while the player was away. Closing pays it; a video pays it twice.
class OfflineDialog : public Dialog {
public:
    void init(const TrillionNumber& amount, ScreenVideo video);
    void payTwice();  // and leaves

private:
    Leave closing() override;
    void pay(float times);
    void addAmount(engine::Node& panel);

    TrillionNumber pendingOfflineMoney_;
    ScreenVideo video_;
};
