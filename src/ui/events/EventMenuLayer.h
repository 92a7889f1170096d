#pragma once

#include "ads/VideoOffers.h"
#include "engine/sprite/Digits.h"
#include "kit/CardRow.h"
#include "kit/Dialog.h"
#include "missions/EventPresents.h"

// Where the Christmas tickets are exchanged for presents, and more are earned by a video.
class EventMenuLayer : public Dialog {
public:
    void init(ScreenVideo video);
    void showVideoTickets();  // they have been paid

private:
    Leave closing() override { return video_.isUnderWay() ? Leave::ignore : Leave::shrink; }
    void setScrollview();
    engine::Ref<engine::Node> createSmallFrame(const Present& present);
    void buyBtnCallback(const Present& present);
    void showMaterialDetailDialog(Item item);
    void videoBtnCallback();
    bool takesOrders() const { return settled() && !(question_ && question_->parent()); }

    ScreenVideo video_;
    engine::Digits* ticketLabel_ = nullptr;
    CardRow* presentList_ = nullptr;
    engine::Node* soldOut_ = nullptr;
    engine::Ref<engine::Node> question_;
    std::vector<Present> presents_;
};
