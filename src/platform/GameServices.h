#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "engine/core/Service.h"

// What the game services answer, from any thread.
class GameServicesListener {
public:
    using Text = const std::string&;

    struct SavedGame {
        std::string name, bytes;
    };
    // Whether a submitted score is the player's best.
    struct ScoreRecords {
        bool allTime = false, week = false, day = false;
    };

    virtual void onConnectionStatusChanged(int status) = 0;

    virtual void onScoreSubmitted(Text leaderboard, int64_t score, ScoreRecords records) = 0;
    virtual void onMyScore(Text leaderboard, int timeSpan, int collectionType, int64_t score) = 0;
    virtual void onMyScoreError(Text leaderboard, int errorCode, Text errorText) = 0;
    virtual void onPlayerCenteredScores(Text leaderboard, Text json) = 0;
    virtual void onPlayerCenteredScoresError(Text leaderboard, int errorCode, Text errorText) = 0;

    virtual void onAchievementUnlocked(Text achievement, bool newlyUnlocked) = 0;
    virtual void onAchievementUnlockError(Text achievement, int errorCode, Text errorText) = 0;
    virtual void onIncrementalAchievementStep(Text achievement, double step) = 0;
    virtual void onIncrementalAchievementStepError(Text achievement, int errorCode, Text errorText) = 0;
    virtual void onIncrementalAchievementUnlocked(Text achievement) = 0;
    virtual void onAchievementsLoaded(Text json) = 0;
    virtual void onSetSteps(Text achievement, double steps) = 0;
    virtual void onSetStepsError(Text achievement, int errorCode, Text errorText) = 0;
    virtual void onReveal(Text achievement) = 0;
    virtual void onRevealError(Text achievement, int errorCode, Text errorText) = 0;

    virtual void onSaveGameData(bool success, Text errorText) = 0;
    // Once for each record and then once without one; or once with an error.
    virtual void onLoadGameData(const SavedGame* record, Text errorText) = 0;

protected:
    ~GameServicesListener() = default;
};

// The player's account with its scores, achievements and saved games. Outlives the App, like the device.
class GameServices : public engine::Service<GameServices> {
public:
    using Text = const std::string&;

    static constexpr int statusSignedIn = 1000, statusSignedOut = 1001;

    virtual ~GameServices() = default;

    // Nothing is answered before a start or after a stop.
    virtual void start(GameServicesListener& listener) = 0;
    virtual void stop() = 0;

    virtual void signIn() = 0;
    virtual void signOut() = 0;
    virtual bool isSignedIn() const = 0;
    virtual std::string accountField(Text field) const = 0;  // "id" and "name" at least

    virtual void submitScore(Text leaderboard, int64_t score) = 0;
    virtual void getMyScore(Text leaderboard, int timeSpan, int collectionType) = 0;
    virtual void getPlayerCenteredScores(Text leaderboard, int timeSpan, int collectionType, int entries) = 0;
    virtual void showLeaderboard(Text leaderboard) = 0;  // "" for all

    virtual void unlockAchievement(Text achievement) = 0;
    virtual void incrementAchievement(Text achievement, double steps) = 0;
    virtual void showAchievements() = 0;

    // Asked about a record that is to be replaced: it goes on under the name that comes back, unless that is empty.
    using KeepAs = std::function<std::string(Text oldBytes)>;
    virtual void saveGameData(Text name, Text bytes, const KeepAs& keepAs) = 0;
    virtual void loadAllGameData() = 0;
};
