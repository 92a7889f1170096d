#pragma once

#include "kit/Dialog.h"
#include "town/Item.h"

// The New Year's fortune: a title page, the shaken cylinder, and one of five cards. Once a day, 1 to 6 January.
class Fortune : public Message {
public:
    struct Exits {
        std::function<void(int card)> share;
        std::function<void(Item shop)> gift;  // the first card has brought it
    };

    static bool isDue();

    void init(Exits exits);
    void showShareButton(bool shown) { shareButton_->visible = shown; }

private:
    Leave closing() override;
    void showTitlePage();
    void addDescription(engine::Node& frame, engine::Vec2 at);
    void fortuneBtnCallback();
    void showCard();

    Exits exits_;
    engine::Node* page_ = nullptr;
    engine::Node* shareButton_ = nullptr;
    int fortuneResult_ = -1;
    bool giftDue_ = false;
};
