#pragma once

#include <array>

#include "foundation/widgets/SmartButton.h"
#include "kit/Controls.h"
#include "map/MenuPieces.h"

// The buttons beside a building that the player has lifted.
class MoveMenu : public engine::Node {
public:
    bool init(std::function<void(MoveAction)> onPress);
    void open(engine::Vec2 from, const RowPlace& at);
    void layOut(const RowPlace& at);
    void close(engine::Vec2 toward);

    void showLight(bool on);
    void showShopLevel(int level);  // at the last one the level-up button goes out of use
    void repeatLevelUpWhileHeld(bool repeat);

    SmartButton& button(MoveAction action) const { return *buttons_[int(action)]; }

private:
    static constexpr int buttonCount = 6;
    using Places = std::array<engine::Vec2, buttonCount>;

    float restingScale(int index) const;
    Places placesAt(const RowPlace& at) const;
    void press(MoveAction action);

    std::array<SmartButton*, buttonCount> buttons_{};
    std::function<void(MoveAction)> onPress_;
};
