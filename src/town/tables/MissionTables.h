#pragma once

#include <array>
#include <string_view>

#include "town/ShopIds.h"
#include "town/tables/ShortList.h"

struct HiddenMissionGoal {
    int target;
    int rarity;
};

struct NewMissionGoal {
    int listPosition;  // the regular mission beside which it is listed
    int target;
    int rarity;
};

enum class DailyReward { gold, money, tickets };

using DailyRewards = std::array<DailyReward, 22>;
using TownMissionRow = ShortList<int, 29>;

struct ExtraProduct {
    int gold;
    int percent;
};

struct ShopMission {
    static constexpr int choice = -1;  // pays the percent of the chosen extra product
    static constexpr int set = -2;     // pays by the items of a special set, in all areas

    ShopId shop;
    int kind;  // `choice`, `set`, or the income bonus in percent
    ShortList<ExtraProduct, 3> products;
};

// Total earnings that complete the money missions.
extern const std::array<std::string_view, 19> MISSION_MONEY;

// Target count of each regular mission.
extern const std::array<int, 125> MISSION_MAX;

// Rarity (0 to 2) of each regular mission; it sets the reward.
extern const std::array<int, 125> MISSION_RARE;

// The hidden missions.
extern const std::array<HiddenMissionGoal, 64> HIDE_MISSION_DATA;

// Missions that are listed between the regular ones.
extern const std::array<NewMissionGoal, 8> NEWT_MISSION_DATA;

// Rewards by day, for each day's first and second mission.
extern const std::array<DailyRewards, 2> DAILY_MISSION_REWARD;

// Reward of each season mission.
extern const std::array<DailyReward, 17> SEASON_MISSION_REWARD;

// Icon of each town mission. Row 0 holds the missions of all areas, row a those of area a.
extern const std::array<TownMissionRow, 14> TOWN_MISSION_ICON;

// Gold for each town mission, in the same rows.
extern const std::array<TownMissionRow, 14> TOWN_MISSION_BONUS;

// The shop missions. Saves hold the row numbers.
extern const std::array<ShopMission, 22> SHOP_MISSION_DATA;
