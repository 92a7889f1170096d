#pragma once

#include "engine/sprite/Sprite.h"

// The area's name, and what all its shops earn in one round.
class IncomePlate : public engine::Sprite {
public:
    bool init();

    void showRise();  // the new sum, with a coin and sparkles

private:
    void showIncome();
    void addSparkle(engine::Vec2 start);

    engine::Node* income_ = nullptr;
};
