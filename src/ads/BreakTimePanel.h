#pragma once

#include <functional>

#include "engine/node/Node.h"

// A framed banner with a sleeping cat, shown to a player who has not touched the screen for a while.
class BreakTimePanel : public engine::Node {
public:
    bool init();

    void open();
    std::function<void()> onClose;

private:
    void closeBtnCallback();
};
