/*
 * Declares the interfaces through which answers from the device reach the rest of the game. Their
 * destructors are protected and not virtual, so nobody can delete a listener through them, and its
 * lifetime stays with its owner. GameCenterListener has empty bodies, so a receiver overrides just
 * what it needs; the others are pure virtual and must be implemented in full.
 */
#pragma once

#include <cstdint>
#include <string>

// Receivers of what the device answers. Each kind has one at a time, which is called on the main thread and
// unregisters before it ends.

class SocialShareListener {
public:
    virtual void onSocialShareSuccess() = 0;
    // Game calls this for any value other than "1".
    virtual void onSocialShareFailed() = 0;

protected:
    ~SocialShareListener() = default;
};

class UserConsentListener {
public:
    virtual void onUserConsentResult(bool consented) = 0;

protected:
    ~UserConsentListener() = default;
};

class CommonListener {
public:
    // Gets the messages whose key holds none of the words that Game handles itself.
    virtual void onCommonEvent(const std::string& key, const std::string& value) = 0;

protected:
    ~CommonListener() = default;
};

class StoreReviewListener {
public:
    // Game::review calls this directly, without a post, so it runs before review returns.
    virtual void onStoreReviewOpened() = 0;

protected:
    ~StoreReviewListener() = default;
};

class DialogListener {
public:
    // The text belongs to the queued task and is gone after the call; copy it to keep it.
    virtual void onClickYes(const char* text) = 0;

protected:
    ~DialogListener() = default;
};

class NetworkConnectionListener {
public:
    virtual void onNetworkConnectionSuccess(const std::string& url) = 0;
    virtual void onNetworkConnectionFailed(const std::string& url) = 0;

protected:
    ~NetworkConnectionListener() = default;
};

class GameCenterListener {
public:
    using Text = const std::string&;

    virtual void onGameCenterConnectionStatusChanged(int status) {}
    virtual void onGameCenterScoreSubmitted(Text leaderboard, int64_t score, bool allTime, bool week, bool day) {}
    virtual void onGameCenterScoreRetrieved(Text leaderboard, int timeSpan, int collectionType, int64_t score) {}
    virtual void onGameCenterScoreRetrieveFailed(Text leaderboard, int errorCode, Text errorText) {}
    // GameCenter passes "GameCenter_Rank_" followed by the leaderboard as the key, while the
    // failure below gets the bare leaderboard.
    virtual void onGameCenterRankRetrieved(Text key, int64_t rank) {}
    virtual void onGameCenterRankRetrieveFailed(Text leaderboard, int errorCode, Text errorText) {}
    virtual void onGameCenterIncrementalAchievementStepped(Text achievement, int step) {}
    virtual void onGameCenterIncrementalAchievementStepFailed(Text achievement, int errorCode, Text errorText) {}
    virtual void onGameCenterAchievementUnlocked(Text achievement, bool newlyUnlocked) {}
    virtual void onGameCenterAchievementUnlockFailed(Text achievement, int errorCode, Text errorText) {}
    virtual void onGameCenterIncrementalAchievementUnlocked(Text achievement) {}
    // The JSON text arrives as the services sent it, not parsed.
    virtual void onGameCenterAchievementsLoaded(Text json) {}
    virtual void onGameCenterSetSteps(Text achievement, double steps) {}
    virtual void onGameCenterSetStepsFailed(Text achievement, int errorCode, Text errorText) {}
    virtual void onGameCenterReveal(Text achievement) {}
    virtual void onGameCenterRevealFailed(Text achievement, int errorCode, Text errorText) {}

protected:
    ~GameCenterListener() = default;
};
