#pragma once

#include "engine/widget/Button.h"
#include "kit/Controls.h"
#include "map/MenuPieces.h"

// The three buttons that follow a new item while the player looks for its place.
class ChoiceButtons : public engine::Node {
public:
    bool init(const std::function<void(Choice)>& onPress);
    void layOut(const RowPlace& at);
    void close(engine::Vec2 toward);

    engine::Button& button(Choice choice) const { return static_cast<engine::Button&>(*children()[int(choice)]); }
};
