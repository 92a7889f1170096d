#pragma once

#include <atomic>

#include "platform/GameServices.h"
#include "services/Listeners.h"
#include "services/Receiver.h"

// Game's ear to the game services: takes their answers on any thread and hands them to the main thread.
class GameCenter final : private GameServicesListener {
public:
    ~GameCenter();

    void start();
    // Only a player with a score has a rank, so the first request of a run submits 0 and asks when that is done.
    void requestRank(const std::string& leaderboard);

    Receiver<GameCenterListener> receiver;

private:
    void onConnectionStatusChanged(int status) override;
    void onScoreSubmitted(Text leaderboard, int64_t score, ScoreRecords records) override;
    void onMyScore(Text leaderboard, int timeSpan, int collectionType, int64_t score) override;
    void onMyScoreError(Text leaderboard, int errorCode, Text errorText) override;
    void onPlayerCenteredScores(Text leaderboard, Text json) override;
    void onPlayerCenteredScoresError(Text leaderboard, int errorCode, Text errorText) override;
    void onAchievementUnlocked(Text achievement, bool newlyUnlocked) override;
    void onAchievementUnlockError(Text achievement, int errorCode, Text errorText) override;
    void onIncrementalAchievementStep(Text achievement, double step) override;
    void onIncrementalAchievementStepError(Text achievement, int errorCode, Text errorText) override;
    void onIncrementalAchievementUnlocked(Text achievement) override;
    void onAchievementsLoaded(Text json) override;
    void onSetSteps(Text achievement, double steps) override;
    void onSetStepsError(Text achievement, int errorCode, Text errorText) override;
    void onReveal(Text achievement) override;
    void onRevealError(Text achievement, int errorCode, Text errorText) override;
    void onSaveGameData(bool success, Text errorText) override;
    void onLoadGameData(const SavedGame* record, Text errorText) override;

    std::atomic<bool> rankRequestPending = false, scoreSubmitted = false;
};
