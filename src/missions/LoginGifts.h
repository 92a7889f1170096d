#pragma once

#include "foundation/TrillionNumber.h"

// The gift of each day on which the player comes, on a round of nine days: gold, or money.
struct DayGift {
    int day;  // from 0
    TrillionNumber amount;
};
bool isGoldDay(int day);
DayGift takeDayGift();  // call it once a day

// Recording the gifts of the seasonal calendars (SeasonLogins.h) as owned.
bool isRepeatLoginItem(int type, int id);  // owned already
void getLoginItem(int type, int id);
void getLoginGift(int row, int index);  // of GIFT_ITEM_DATA; facilities are given by getSpLogin
void getSpLogin(int group, int entry);
