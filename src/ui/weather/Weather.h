#pragma once

#include <array>
#include <functional>

#include "foundation/widgets/SmartButton.h"

// All that falls or bursts over the town. It follows the area on show, its items, the night and the room by itself.
class Weather : public engine::Node {
public:
    enum Kind { snow, rain, fireworks, kindCount };  // those that the player switches
    using Buttons = std::array<SmartButton*, kindCount>;

    // It shows, hides and dresses the buttons; where they stand is the header's affair.
    bool init(const Buttons& buttons, std::function<void(bool raining)> onRain);

    void checkWeather(bool zoomedOut);

    std::array<engine::Node*, kindCount> layers{};
    engine::Node *blossomLayer = nullptr, *planktonLayer = nullptr;

private:
    void weatherBtnCallback(Kind kind);
    void followOffer(Kind kind);
    void setRunning(Kind kind, bool running);

    Buttons buttons_{};
    std::array<bool, kindCount> running_{};
    std::function<void(bool)> onRain_;
    int area_ = 0;
};
