#pragma once

#include <functional>

#include "foundation/widgets/SmartButton.h"
#include "kit/Controls.h"
#include "ui/header/MiniMissionPanel.h"
#include "ui/header/MoneyCounter.h"
#include "ui/header/PearlCounter.h"
#include "ui/header/TownPlate.h"

// The controls along the top and the sides of the town. Made once; later only looks and texts change.
class Header : public engine::Node {
public:
    // The hide button has to outlast the header's hiding, so it goes into `hud`.
    bool init(engine::Node& hud, std::function<void(HeaderButton)> onButton);

    void process(float dt);  // the counters and the ghost button follow the town
    void showArea();         // all that depends on the area on show or on the language
    void setShown(bool shown);
    void showDisplayMode(bool on);
    void updateAttentionMarks();

    // Under the portrait, without gaps: the mini mission, the pearls, the weather buttons. The news hang below.
    void arrangeLeftColumn();
    engine::Vec2 newsCorner() const { return newsCorner_; }

    SmartButton *playerPortrait = nullptr, *townBonusButton = nullptr;
    TownPlate* townNamePlate = nullptr;
    MoneyCounter* money = nullptr;
    PearlCounter* pearls = nullptr;
    PearlFeverTimer* pearlFeverTimer = nullptr;
    SmartButton *displayButton = nullptr, *hideButton = nullptr;
    SmartButton *missionsButton = nullptr, *luckyDrawButton = nullptr, *removeAllButton = nullptr;
    SmartButton *snowButton = nullptr, *rainButton = nullptr, *fireworksButton = nullptr, *ghostButton = nullptr;
    engine::Node *playerAttention = nullptr, *missionsAttention = nullptr, *ghostAttention = nullptr;
    MiniMissionPanel* miniMissionPanel = nullptr;

private:
    void addPlayer(float left);
    void addWeatherButtons(float left);
    void addMoney(engine::Node& hud, float right);
    void addRightColumn();
    float resetWeatherBtnPos();  // answers where the stack ends

    engine::Ref<SmartButton> button(std::string_view frame, HeaderButton type);
    engine::Node* addAttention(engine::Vec2 at, float rise);

    std::function<void(HeaderButton)> onButton_;
    engine::Node* column_ = nullptr;  // what gives way to the mini mission
    float columnDrop_ = 0;
    engine::Vec2 newsCorner_;
    std::optional<bool> displayMode_;  // as its button shows it
};
