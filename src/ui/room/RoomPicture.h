#pragma once

#include "engine/sprite/Sprite.h"
#include "foundation/widgets/SmartButton.h"

// The room with all that stands in it, as it is when the visit begins.
class RoomPicture : public engine::Node {
public:
    struct Exits {
        std::function<void()> book, records;
        std::function<void(int gift)> gift;
        std::function<void(engine::Vec2 onScreen)> pig;  // it has paid
    };

    bool init(Exits exits);
    void showLanguage();
    void fadeEffect(bool show, double seconds);

private:
    void left() override;
    void addBackground(bool grown);
    void addPiggyBank(engine::Vec2 at);
    void addGift(int gift);
    void clockBtnCallback();
    void showNight();

    Exits exits_;
    engine::Sprite* background_ = nullptr;
    engine::Node *furniture_ = nullptr, *nightOverlay_ = nullptr;
    SmartButton *bookButton_ = nullptr, *recordsButton_ = nullptr, *nightButton_ = nullptr;
};
