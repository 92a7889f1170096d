#pragma once

// Recording the gifts of the seasonal calendars (SeasonLogins.h) as owned.
bool isRepeatLoginItem(int type, int id);  // owned already
void getLoginItem(int type, int id);
void getLoginGift(int row, int index);  // of GIFT_ITEM_DATA; facilities are given by getSpLogin
void getSpLogin(int group, int entry);
