#pragma once

// What missions pay. The rules pay it, and the menus show it on their buttons.

inline constexpr int goldByRarity[] = {5, 10, 20};
inline constexpr int rewardTickets = 20;
inline constexpr int rewardSeconds = 200;  // of the town's income

constexpr int dailyRewardGold(bool season, int n) {
    constexpr int halloweenMission = 15;
    return !season ? 30 : n == halloweenMission ? 100 : 50;
}
