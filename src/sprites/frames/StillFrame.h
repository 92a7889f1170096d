#pragma once

#include <string>

#include "sprites/Look.h"

// The picture of an item at rest, without the parts that lie on it.
struct StillFrame {
    std::string name;  // empty for an unknown item
    bool mirrored = false;
};

StillFrame stillFrameOf(const Look& look);
