#pragma once

#include "services/Listeners.h"

// The player's place on the leaderboard of all the money earned, for as long as the game runs.
class Ranking final : public GameCenterListener {
public:
    int64_t rank = 0;  // 0 until one has come
    bool scorePosted = false;

    void postScore();  // if it is high enough; asks for the rank in any case
    static void showLeaderboard();

private:
    void onGameCenterConnectionStatusChanged(int status) override;
    void onGameCenterScoreRetrieved(Text, int, int, int64_t score) override { rank = score; }
    void onGameCenterRankRetrieved(Text, int64_t retrieved) override { rank = retrieved; }
};
