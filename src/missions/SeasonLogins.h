#pragma once

#include <optional>
#include <vector>

#include "foundation/TrillionNumber.h"
#include "town/Item.h"

// The calendars of ten days that bring a gift each. They go by the device's date alone.

enum class Calendar { spring, june, anniversary, halloween, christmas, catDay };
inline constexpr int calendarDays = 10;

struct SeasonGift {
    std::optional<Item> item;
    int gold = 0, tickets = 0;
    TrillionNumber money;
};

struct SeasonLogin {
    Calendar calendar;
    int day;                      // from 0
    std::vector<int> daysBefore;  // on which the player came
    SeasonGift gift;
};

bool isSeasonLoginDue();  // a calendar runs, and has not given today's gift yet
// Gives it, if it is due.
std::optional<SeasonLogin> takeSeasonLogin();

// Some gifts are drawn as two items.
std::optional<Item> secondPieceOf(Item item);
