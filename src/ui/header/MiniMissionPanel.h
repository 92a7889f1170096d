#pragma once

#include "engine/sprite/Sprite.h"
#include "foundation/widgets/SmartButton.h"
#include "foundation/widgets/SmartText.h"

class MoneyCounter;

// Tells that a shop has reached a round level, and pays for it. It grows out of the portrait.
class MiniMissionPanel : public engine::Sprite {
public:
    bool init(const engine::Node& portrait, MoneyCounter& money);

    bool isOpen() const { return open_; }
    void showMiniMission(bool close);  // opens or closes it; not while it moves
    void showLanguage();

private:
    void receiveBtnCallback();

    engine::Rect portrait_;
    MoneyCounter* money_ = nullptr;
    SmartText* text_ = nullptr;
    SmartButton* receiveButton_ = nullptr;
    int mission_ = -1;  // the one it was last opened for
    bool open_ = false;
};
