#pragma once

#include <vector>

#include "missions/Missions.h"

// One entry of the achievements menu.
struct Achievement {
    enum class Kind { regular, newer, hidden, rank };

    Kind kind;
    int id;
    int state;  // a MissionState

    bool achieved() const { return state != MissionState::running; }
    bool claimable() const { return state == MissionState::complete && kind != Kind::rank; }
    void claim() const;
};

std::vector<Achievement> listAchievements();  // all but the hidden ones that have not been found
std::vector<Achievement> listRanks();         // one for each open area
std::vector<int> undiscoveredMissions();      // the hidden ones that can be found at this time of year
