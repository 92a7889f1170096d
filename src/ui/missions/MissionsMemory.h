#pragma once

// The two check boxes over a list of missions.
struct MissionFilter {
    bool achieved = true, running = true;

    bool shows(bool isAchieved) const { return isAchieved ? achieved : running; }
    bool asksOnlyForRunning() const { return running && !achieved; }
};

namespace TownMenuTab {
enum : int { last = -1, daily, town, orders, allShops, firstShop };  // then `firstShop` + a shop's id
}

// What the mission menus keep while they are closed. None of it is saved.
struct MissionsMemory {
    MissionFilter achFilter;
    int achPage = 0;

    int townTab = TownMenuTab::daily;
    MissionFilter dailyFilter, townFilter;
    int townPage = 0;
    bool openOrdersOnly = false;
};
