#pragma once

#include <array>

#include "town/Figure.h"
#include "town/Item.h"
#include "town/tables/ShortList.h"

// One special action of one kind of townsperson or animal.
struct SpecialAction : Figure {
    int action;

    // Written out, for in GCC 11 the default passes over the base.
    constexpr bool operator==(const SpecialAction& other) const {
        return Figure::operator==(other) && action == other.action;
    }
};

using ActionPlaces = ShortList<Item, 25>;

struct SpecialActionCondition {
    static constexpr int anywhere = -1;

    SpecialAction id;
    int frames;
    int leastItems;       // how many of `places` the action needs, or `anywhere`
    ActionPlaces places;  // empty with `anywhere`
};

// Every special action and the items that invite it.
extern const std::array<SpecialActionCondition, 146> SP_ACTION_CONDITION;

// Actions that are performed while walking.
extern const std::array<SpecialAction, 37> SP_ACTION_WITH_WALK;

// Actions that are performed on a seat.
extern const std::array<SpecialAction, 16> SP_ACTION_WITH_SEAT;
