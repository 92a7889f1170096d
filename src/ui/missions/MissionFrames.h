#pragma once

#include <vector>

#include "engine/node/Node.h"
#include "ui/missions/MissionsMemory.h"

// A daily, town or shop mission as it was when it was listed. It counts as seen once its card shows.
struct ListedMission {
    int row;  // of a town mission; of a daily one, whether it belongs to a season
    int number;
    bool unseen = false, achieved = false, claimed = false;

    bool claimable() const { return achieved && !claimed; }
};

std::vector<ListedMission> listDailyMissions(MissionFilter filter);
std::vector<ListedMission> listTownMissions(MissionFilter filter);

void createDailySmallFrame(engine::Node& frame, const ListedMission& mission, std::function<void()> claim);
void createTownSmallFrame(engine::Node& frame, const ListedMission& mission, std::function<void()> claim);
