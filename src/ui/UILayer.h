#pragma once

#include "engine/node/Node.h"

// The town on the screen with everything round it.
class UILayer : public engine::Node {
public:
    bool init();
    void process(float dt);
};
