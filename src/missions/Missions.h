#pragma once

#include "foundation/SaveKeys.h"
#include "missions/Remembered.h"
#include "town/Area.h"

// Saves and screens hold all of these as plain ints.

// Regular, new and rank missions.
namespace MissionState {
enum : int { running, complete, claimed };
}

// What stands in the counter of a hidden mission in place of its progress.
namespace HiddenMission {
enum : int { outOfSight = -3, claimed = -2, notOpened = -1 };
}

namespace TownMissionStatus {
enum : int { locked, openUnseen, open, completeUnseen, complete, claimed };
}

// Daily and season missions.
namespace DailyStatus {
enum : int { none = -1, openUnseen, open, completeUnseen, complete, claimed };
}

namespace ShopMissionStatus {
enum : int { notOpened = -1, openUnseen, open, takenUnseen, taken, achievedUnseen, achieved };
}

namespace ShopMissionStep {
enum : int { switchOff = -1, open, takeOn, achieve };
}

// The counter or status of every mission.
struct Missions {
    static constexpr int commonRow = 0;  // the town missions of all areas; row a holds those of area a

    RememberedNumbers regular{"mission_percent_", 0};
    RememberedNumbers twoPart{"mission_percent_19_", 0};  // regular mission 19 counts two kinds of troublemaker
    RememberedNumbers hidden{"hide_mission_percent_", HiddenMission::notOpened};
    RememberedNumbers newer{"new_mission_percent_", 0};
    RememberedNumbers rankRewards{"sp_mission_get_", 0};
    RememberedNumbers daily{"daily_mission_status_", DailyStatus::openUnseen};
    RememberedNumbers season{"season_mission_status_", DailyStatus::none};
    RememberedNumbers shop{saveKey::shopMissionStart, ShopMissionStatus::notOpened};
    std::vector<RememberedNumbers> town = RememberedNumbers::rows("town_percent_%d_", areaTotal + 1, 0);
    RememberedList mini{"minimission", 1};  // waiting to be received, oldest first
    int dailyDay = 1;
};
