#pragma once

#include "engine/node/Node.h"

// The help tab: four buttons, and the page of the one that is chosen. It lies on the frame of the settings.
class Help : public engine::Node {
public:
    bool init(float middleX);

private:
    void createHelp(int category);

    float middleX_ = 0;
};
