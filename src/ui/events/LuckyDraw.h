#pragma once

#include "ads/VideoOffers.h"
#include "kit/Dialog.h"

// The cat's wheel. It turns until the player stops it, then pays the slot under its pointer.
class LuckyDraw : public Dialog {
public:
    // `open` is false for the video's spin, which takes the place of the first and cannot be closed before its end.
    void init(bool open, ScreenVideo video);

    // A video's spin is not lost, and a prize is seen.
    bool mayBeLeft() const override { return closeButton_->visible && stopButton_->visible; }

private:
    Leave closing() override;
    void addWheel();
    SmartButton* addOneMoreButton(engine::Node& parent, int z);
    void spin();
    void getLucky(int slot);
    void addPrize(engine::Node& panel, int slot);

    ScreenVideo video_;
    engine::Sprite *frame_ = nullptr, *disc_ = nullptr, *cat_ = nullptr;
    SmartButton* stopButton_ = nullptr;
    engine::Node* closeButton_ = nullptr;
};
