#pragma once

#include <array>

#include "town/Ids.h"
#include "town/Item.h"

class GameManager;

inline constexpr int shopBonusSet = ItemSet::chinatown;  // each piece raises one shop's income, wherever it stands

// What raises the income of an area besides its shops. Known for every area.
struct Amenities {
    std::array<bool, facilityCount> facilityPresent{};
    int natureCount = 0;
    int bonusSetItems = 0;
};

// Groups of items in the area on show that bring people, animals, weather or music. Of single items, countStanding()
// tells the number.
struct ItemCounts {
    int halloweenCount = 0, halloween2021Count = 0, set16Count = 0;  // only during Halloween
    int christmasCount = 0, set23Count = 0, set3Count = 0;
    int set5Count = 0, set6Count = 0, set7Count = 0, set14Count = 0, set21Count = 0;
    int riverCount = 0, seaCount = 0, specialTileCount = 0, catCount = 0;

    // `set` is the item's special set, or -1; `change` is 1 or -1.
    void count(Item item, int set, bool halloween, int change);

    bool operator==(const ItemCounts&) const = default;
};

// How many of these stand in the area on show.
int countStanding(const GameManager& game, ItemList items);
