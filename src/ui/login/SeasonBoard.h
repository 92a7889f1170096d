#pragma once

#include "kit/Dialog.h"
#include "ui/login/SeasonLooks.h"

// A season's calendar with today's gift, which has been given already. After the stamp, any tap sends it away.
class SeasonBoard : public Message {
public:
    void init(const SeasonLogin& login, std::function<void()> onReceive);

private:
    void addFrame();
    engine::Sprite* addCell(int day);
    void markReceived(engine::Sprite& cell, int day, double after);
    void stamp(engine::Sprite& cell);
    void addCaption();
    void receive();

    SeasonLogin login_;
    const SeasonLook* look_ = nullptr;
    engine::Sprite* frame_ = nullptr;
    std::function<void()> onReceive_;
};
