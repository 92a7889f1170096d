#pragma once

#include <string>

#include "sprites/Look.h"

// The picture of an item at rest, without the parts that lie on it.
struct StillFrame {
    std::string name;  // empty for an unknown item
    bool mirrored = false;
};

StillFrame stillFrameOf(const Look& look);

// The two shops of one area face the other way at night, but only when they are built anew.
bool turnsAroundAtNight(const Look& look);
