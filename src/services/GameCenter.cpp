/*
 * Receives the answers of GameServices and posts them to one receiver, while the answers about
 * cloud saves go to DataManager on the main thread. start registers this object and the destructor
 * stops the services. A rank request has a longer path: until a submission has succeeded,
 * requestRank submits 0, onScoreSubmitted then repeats the request, and onPlayerCenteredScores
 * takes the rank from the answer. Two atomic flags carry that state between threads.
 */
#include "services/GameCenter.h"

#include <cmath>

#include "engine/files/Json.h"
#include "foundation/DataManager.h"

using namespace engine;

namespace {

using To = GameCenterListener;

constexpr int allTime = 2, allPlayers = 2;
// Stays below the int64_t limit of about 9.22e18, so the cast of an accepted rank cannot overflow.
constexpr double highestRank = 1e18;

}  // namespace

GameCenter::~GameCenter() { GameServices::get().stop(); }

void GameCenter::start() { GameServices::get().start(*this); }

void GameCenter::requestRank(const std::string& leaderboard) {
    if (scoreSubmitted) return GameServices::get().getPlayerCenteredScores(leaderboard, allTime, allPlayers, 1);
    // Set before the submission, since its answer may arrive on another thread before submitScore
    // returns.
    rankRequestPending = true;
    GameServices::get().submitScore(leaderboard, 0);
}

void GameCenter::onConnectionStatusChanged(int status) {
    receiver.post(&To::onGameCenterConnectionStatusChanged, status);
}

void GameCenter::onScoreSubmitted(Text leaderboard, int64_t score, ScoreRecords records) {
    // Must be set before the request is repeated, or requestRank would submit 0 again instead of
    // asking for the rank.
    scoreSubmitted = true;
    // The exchange reads and clears the flag in one step, so a pending request is repeated once.
    // The submission that serves it is not reported to the receiver.
    if (rankRequestPending.exchange(false)) {
        MainQueue::get().post([this, leaderboard] { requestRank(leaderboard); });
        return;
    }
    receiver.post(&To::onGameCenterScoreSubmitted, leaderboard, score, records.allTime, records.week, records.day);
}

void GameCenter::onMyScore(Text leaderboard, int timeSpan, int collectionType, int64_t score) {
    receiver.post(&To::onGameCenterScoreRetrieved, leaderboard, timeSpan, collectionType, score);
}

void GameCenter::onMyScoreError(Text leaderboard, int errorCode, Text errorText) {
    receiver.post(&To::onGameCenterScoreRetrieveFailed, leaderboard, errorCode, errorText);
}

void GameCenter::onPlayerCenteredScores(Text leaderboard, Text json) {
    const Value entries = parseJson(json).value_or(Value());
    const std::optional<double> rank = entries.at(0)["rank"].number();
    // Accepts just a list of one entry with a numeric rank: [{"rank": 12}] posts 12. Anything
    // else, unparsable text included, ends without a post to the receiver.
    if (entries.list().size() != 1 || !rank || std::abs(*rank) > highestRank) return;
    receiver.post(&To::onGameCenterRankRetrieved, "GameCenter_Rank_" + leaderboard, int64_t(*rank));
}

void GameCenter::onPlayerCenteredScoresError(Text leaderboard, int errorCode, Text errorText) {
    receiver.post(&To::onGameCenterRankRetrieveFailed, leaderboard, errorCode, errorText);
}

void GameCenter::onAchievementUnlocked(Text achievement, bool newlyUnlocked) {
    receiver.post(&To::onGameCenterAchievementUnlocked, achievement, newlyUnlocked);
}

void GameCenter::onAchievementUnlockError(Text achievement, int errorCode, Text errorText) {
    receiver.post(&To::onGameCenterAchievementUnlockFailed, achievement, errorCode, errorText);
}

void GameCenter::onIncrementalAchievementStep(Text achievement, double step) {
    // The cast drops a fraction, so 3.9 arrives as 3; onSetSteps passes its double unchanged.
    receiver.post(&To::onGameCenterIncrementalAchievementStepped, achievement, int(step));
}

void GameCenter::onIncrementalAchievementStepError(Text achievement, int errorCode, Text errorText) {
    receiver.post(&To::onGameCenterIncrementalAchievementStepFailed, achievement, errorCode, errorText);
}

void GameCenter::onIncrementalAchievementUnlocked(Text achievement) {
    receiver.post(&To::onGameCenterIncrementalAchievementUnlocked, achievement);
}

void GameCenter::onAchievementsLoaded(Text json) { receiver.post(&To::onGameCenterAchievementsLoaded, json); }

void GameCenter::onSetSteps(Text achievement, double steps) {
    receiver.post(&To::onGameCenterSetSteps, achievement, steps);
}

void GameCenter::onSetStepsError(Text achievement, int errorCode, Text errorText) {
    receiver.post(&To::onGameCenterSetStepsFailed, achievement, errorCode, errorText);
}

void GameCenter::onReveal(Text achievement) { receiver.post(&To::onGameCenterReveal, achievement); }

void GameCenter::onRevealError(Text achievement, int errorCode, Text errorText) {
    receiver.post(&To::onGameCenterRevealFailed, achievement, errorCode, errorText);
}

void GameCenter::onSaveGameData(bool success, Text errorText) {
    // The capture copies the text, because the reference may not outlive this callback.
    MainQueue::get().post([=] { DataManager::get().onCloudSaved(success, errorText); });
}

// The store belongs to the main thread, which writes a record in one step.
void GameCenter::onLoadGameData(const SavedGame* record, Text errorText) {
    if (record && errorText.empty()) {
        // The record is copied here, so the task does not depend on the caller's pointer.
        MainQueue::get().post([game = *record] { DataManager::get().onCloudData(game.name, game.bytes); });
    } else {
        // No record and no error text counts as a successful load that found nothing; an error
        // text makes it a failure even when a record came along.
        MainQueue::get().post([=] { DataManager::get().onCloudLoaded(errorText.empty(), errorText); });
    }
}
