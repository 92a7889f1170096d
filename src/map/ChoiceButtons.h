#pragma once

#include "engine/node/Node.h"

enum class Choice { decide, cancel, rotate };

// The three buttons that follow a new item while the player looks for its place.
class ChoiceButtons : public engine::Node {
public:
    bool init(const std::function<void(Choice)>& onPress);
    void layOut(engine::Vec2 aboveItem);
    void close(engine::Vec2 toward);
};
