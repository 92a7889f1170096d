#pragma once

#include <array>

#include "town/Item.h"
#include "town/tables/ShortList.h"

// One of these, or an amount of gold.
namespace Substitute {
enum : int { income, tickets, goldAndTickets };  // of 400 seconds; 30; 50 and 10
}

// The player gets the first of `items` that is not owned yet, else the substitute.
struct LoginGift {
    ShortList<Item, 2> items;
    int substitute;
};

using LoginCalendar = std::array<LoginGift, 10>;

// By day, for the third anniversary, Halloween 2021, Christmas 2021 and Cat Day 2022.
extern const std::array<LoginCalendar, 4> LOGIN_GIFT_DATA;
