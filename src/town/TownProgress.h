#pragma once

#include <array>

#include "foundation/TrillionNumber.h"
#include "town/Ids.h"

inline constexpr int maxTownLevel = 23;
inline constexpr int islandTownLevel = 7;  // the pearl island comes in sight

// How far the player has come, and what the next town level asks for.
struct TownProgress {
    int townLv = 0;
    int openAreaCount = 1;  // areasOfLevel(), once the dialog of a level-up has opened its area
    int doneTownMissions = 0;
    TrillionNumber newestAreaMoney;  // earned since the newest area opened
    TrillionNumber targetMoney;
    std::array<bool, TownTarget::count> targetFlags{};

    void load();
    void clearTargets();  // money, missions and shops
    int areasOfLevel() const { return townLv / 2 + 1; }
};
