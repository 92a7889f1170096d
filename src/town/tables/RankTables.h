#pragma once

#include <array>
#include <string_view>

// What a rise in rank asks for.

// Money to earn in the newest area, by town level.
extern const std::array<std::string_view, 23> AREA_TARGET_MONEY;

// Completed town missions that a level-up needs, by open areas - 1.
extern const std::array<int, 10> AREA_TARGET_MISSION;

// Shops in the newest area that a level-up needs, by open areas - 1.
extern const std::array<int, 10> AREA_TARGET_SHOP;
