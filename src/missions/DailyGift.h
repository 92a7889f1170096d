#pragma once

#include "foundation/TrillionNumber.h"

// The gift of each day on which the player comes, on a round of nine days: gold, or money.
struct DayGift {
    int day;  // from 0
    TrillionNumber amount;
};
bool isGoldDay(int day);
DayGift takeDayGift();  // call it once a day
