#pragma once

#include <array>

#include "town/Item.h"
#include "town/tables/ShortList.h"

// The player gets the first of `items` that is not owned yet, else the substitute: 0 is the income of 400 seconds,
// 1 is 30 tickets, 2 is 50 gold and 10 tickets, and 10 or more is that much gold.
struct LoginGift {
    ShortList<Item, 2> items;
    int substitute;
};

using LoginCalendar = std::array<LoginGift, 10>;

// By day, for the third anniversary, Halloween 2021, Christmas 2021 and Cat Day 2022.
extern const std::array<LoginCalendar, 4> LOGIN_GIFT_DATA;
