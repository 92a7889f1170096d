#pragma once

#include <cstdint>
#include <memory>
#include <string>

#include "engine/core/Geometry.h"
#include "engine/core/Service.h"
#include "services/Listeners.h"
#include "services/Receiver.h"

class GameCenter;

// The facade of the platform's services, and the measures of the screen that every layout starts from.
class Game : public engine::Service<Game> {
public:
    using Text = const std::string&;

    // In design points, fixed while the Game lives. The safe area is narrowed so that the HUD stays together.
    static inline engine::Size SCREEN_SIZE, SCREEN_BASE_SIZE;
    static inline engine::Size SCREEN_GL_SIZE;  // in pixels
    static inline engine::Vec2 SCREEN_CENTER;
    static inline float SCREEN_SAFE_LEFT, SCREEN_SAFE_RIGHT, SCREEN_SAFE_BOTTOM, SCREEN_SAFE_TOP;
    static inline float SCREEN_SAFE_WIDTH, SCREEN_SAFE_HEIGHT;

    // The seed of a run that starts at these epoch seconds.
    static constexpr uint32_t seedAt(int64_t epoch) { return uint32_t(epoch) / 10 * 3; }

    Game();
    ~Game();

    void initInstance();   // when the splash is built: sharing, the login post, the sounds
    void initComponent();  // when the splash is done: game services, review, ads

    int getScreenType() const { return screenType_; }                // 1 when the frame is squarer than the design
    int getScreenOrientation() const { return screenOrientation_; }  // 1 for landscape

    void setDebug(bool on) { debug_ = on; }
    bool isDebug() const { return debug_; }
    void setCheat(bool on) { cheat_ = on; }
    bool isCheat() const { return cheat_; }
    void startProcess() { busy_ = true; }
    void stopProcess() { busy_ = false; }

    void setCommonListener(CommonListener* listener) { common_.set(listener); }
    void setSocialShareListener(SocialShareListener* listener) { share_.set(listener); }
    void setUserConsentListener(UserConsentListener* listener) { consent_.set(listener); }
    void setGameCenterListener(GameCenterListener* listener);
    void setStoreReviewListener(StoreReviewListener* listener);

    // Game services and the store: the China release has neither, and these do nothing there.
    void signInGameCenter();
    void signOutGameCenter();
    bool isSignedInGameCenter() const;
    std::string getGameCenterAccountId() const { return getGameCenterAccountInfo("id"); }
    std::string getGameCenterAccountInfo(Text field) const;
    void postLeaderboardScore(Text leaderboard, int64_t score);
    void getLeaderboardScore(Text leaderboard, int timeSpan, int collectionType);  // signs in instead, if need be
    void getLeaderboardRanking(Text leaderboard);
    void submitScore(Text leaderboard, int64_t score) { postLeaderboardScore(leaderboard, score); }
    void retrieveScore(Text leaderboard, int span, int collection) {
        getLeaderboardScore(leaderboard, span, collection);
    }
    void retrieveRanking(Text leaderboard) { getLeaderboardRanking(leaderboard); }
    void showLeaderboard(Text leaderboard, bool all);  // signs in instead, if need be
    void unlockAchievement(Text achievement);
    void incrementAchievement(Text achievement, int steps);
    void showAchievements();
    void showReview(bool force);
    void showSignificantEventReview(bool force) {}  // no supported store has such a prompt
    void review();                                  // opens the store's page

    // Invites to the maker's page when that is due: three times at most, at growing distances.
    void showSocialMediaPromotion();

    void trackEventAppsFlyer(Text name, Text value);
    void trackAdsEventAppsFlyer(Text id);

private:
    static void onCommonCallback(Text key, Text value);

    void measureScreen();
    void endPromotion();

    bool instanceReady_ = false, componentReady_ = false;
    bool debug_ = false, cheat_ = false, busy_ = false;
    int screenType_ = 0, screenOrientation_ = 0;
    Receiver<CommonListener> common_;
    Receiver<SocialShareListener> share_;
    Receiver<UserConsentListener> consent_;
    StoreReviewListener* review_ = nullptr;
    std::unique_ptr<GameCenter> gameCenter_;
};
