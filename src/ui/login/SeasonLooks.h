#pragma once

#include <string_view>

#include "engine/core/Geometry.h"
#include "missions/SeasonLogins.h"

// How the six calendars differ on the screen. "%s" is the language's folder; a cell's pictures take its day from 1.

struct CellRows {
    float step, left, top, drop;  // of five in a row; the second row lies `drop` lower
};

// The frames 1 to `count`, played over today's cell.
struct StampFrames {
    std::string_view pattern;
    int count;
    double delay;
    int slowFrom = 0;  // from this frame on, each takes half a second
};

// Seconds from the opening.
struct RevealTimes {
    double stamp, mark, gift, receive;
};

struct SeasonLook {
    std::string_view frame;
    float scale;
    float captionSize;
    CellRows rows;
    std::string_view cell, receivedCell;  // without a cell picture the cells are put together, and stamped
    StampFrames stamp;
    RevealTimes times;
    std::string_view openingSound, stampSound = "RECEIVED_SEF";
};

const SeasonLook& lookOf(Calendar calendar);
