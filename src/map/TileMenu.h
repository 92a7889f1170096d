#pragma once

#include <array>

#include "engine/sprite/Sprite.h"
#include "foundation/widgets/SmartButton.h"

// The build menu of a free tile: a button for each list of the catalogue, over a cover that closes it.
class TileMenu : public engine::Node {
public:
    static constexpr int cover = 3;  // beside the kinds of BuildMenu

    bool init(const engine::Sprite& marker, const std::function<void(int kind)>& onPress);
    void close(engine::Vec2 toward);  // and removes itself

    SmartButton& button(int kind) const { return *buttons_[kind]; }

private:
    std::array<SmartButton*, cover> buttons_{};
    SmartButton* cover_ = nullptr;
};
