// The operations of Game that reach the player's account, the store and the maker's pages.

#include "engine/core/Clock.h"
#include "engine/core/Settings.h"
#include "engine/files/Json.h"
#include "foundation/LocaleManager.h"
#include "foundation/Moments.h"
#include "platform/Address.h"
#include "platform/CommonFunction.h"
#include "services/Game.h"
#include "services/GameCenter.h"
#include "services/PlainNumber.h"

using namespace engine;

namespace {

constexpr auto promotionCountKey = "KEY_SOCIAL_MEDIA_PROMOTION_SHOW_COUNT";
constexpr auto promotionTimeKey = "KEY_SOCIAL_MEDIA_PROMOTION_TIME";
constexpr int mostPromotions = 3;
constexpr int64_t secondsPerDay = 86'400;

// The common guard of the operations below. Where it is false, queries answer false or empty text.
bool available() { return !CommonFunction::get().isChinaRelease(); }

void track(const std::string& event, Value::Members parameters) {
    CommonFunction::get().trackAttributionEvent(event, toJson(std::move(parameters)));
}

}  // namespace

void Game::setGameCenterListener(GameCenterListener* listener) {
    if (available()) gameCenter_->receiver.set(listener);
}

void Game::setStoreReviewListener(StoreReviewListener* listener) {
    // On the China release review_ stays null.
    if (available()) review_ = listener;
}

void Game::signInGameCenter() {
    if (available()) GameServices::get().signIn();
}

void Game::signOutGameCenter() {
    if (available()) GameServices::get().signOut();
}

bool Game::isSignedInGameCenter() const { return available() && GameServices::get().isSignedIn(); }

std::string Game::getGameCenterAccountInfo(Text field) const {
    return available() ? GameServices::get().accountField(field) : "";
}

void Game::postLeaderboardScore(Text leaderboard, int64_t score) {
    if (available()) GameServices::get().submitScore(leaderboard, score);
}

void Game::getLeaderboardScore(Text leaderboard, int timeSpan, int collectionType) {
    // This one test also covers the China release, where isSignedInGameCenter is false and
    // signInGameCenter does nothing. The score is not fetched after the sign-in, so the caller has
    // to ask again.
    if (!isSignedInGameCenter()) return signInGameCenter();
    GameServices::get().getMyScore(leaderboard, timeSpan, collectionType);
}

void Game::getLeaderboardRanking(Text leaderboard) {
    if (available()) gameCenter_->requestRank(leaderboard);
}

void Game::showLeaderboard(Text leaderboard, bool all) {
    if (!isSignedInGameCenter()) return signInGameCenter();
    // When all boards are wanted, the given name is ignored and an empty one is passed.
    GameServices::get().showLeaderboard(all ? "" : leaderboard);
}

void Game::unlockAchievement(Text achievement) {
    if (available()) GameServices::get().unlockAchievement(achievement);
}

void Game::incrementAchievement(Text achievement, int steps) {
    if (available()) GameServices::get().incrementAchievement(achievement, steps);
}

void Game::showAchievements() {
    if (available()) GameServices::get().showAchievements();
}

void Game::showReview(bool force) {
    if (available()) CommonFunction::get().showReview(force);
}

void Game::review() {
    if (!available()) return;
    CommonFunction& bridge = CommonFunction::get();
    bridge.openURL(addressOn("store.host", "/store/apps/details?id=" + percentEncoded(bridge.getPackageName())));
    // Told right after the request to open the page, whatever comes of it.
    if (review_) review_->onStoreReviewOpened();
}

// Two stored numbers drive this: how many invitations were shown and when the last wait began. The
// first call shows nothing and only starts the clock. After that the waits are one, two and three
// days, and the third invitation brings the count to the limit.
void Game::showSocialMediaPromotion() {
    const int64_t count = loadPlainNumber(promotionCountKey);
    if (count >= mostPromotions) return;

    const int64_t now = Clock::get().now();
    const int64_t last = loadPlainNumber(promotionTimeKey), passed = secondsSince(last);
    const bool neverOrToCome = last == 0 || passed < 0;  // the latter after a wrong date
    // A stored time ahead of the clock would otherwise block the invitation until that date, so
    // the wait starts afresh from now.
    if (neverOrToCome) return savePlainNumber(promotionTimeKey, now);
    // With one invitation shown, the wait is 2 * 86,400 = 172,800 seconds. The max keeps a
    // negative stored count from making the wait zero or less.
    if (passed < (std::max<int64_t>(count, 0) + 1) * secondsPerDay) return;

    // Count and time are saved before the alert appears, so an invitation counts even if the
    // player never answers it.
    savePlainNumber(promotionCountKey, count + 1);
    savePlainNumber(promotionTimeKey, now);
    // The first argument is the word that Game::onCommonCallback looks for; a value of "1" under
    // such a key leads to endPromotion.
    CommonFunction::get().showAlert(
        "SocialMedia", LocalizedString("TEXT_APP_NAME"), LocalizedString("TEXT_SOCIAL_MEDIA_PROMOTION_MESSAGE"),
        LocalizedString("TEXT_CANCEL"), LocalizedString("TEXT_OK"), LocalizedString("URL_SOCIAL_MEDIA_PROMOTION_PAGE"));
}

// Writing the limit itself makes the first check of showSocialMediaPromotion return from then on.
void Game::endPromotion() { savePlainNumber(promotionCountKey, mostPromotions); }

void Game::trackEventAppsFlyer(Text name, Text value) { track(name, {{value, value}}); }

void Game::trackAdsEventAppsFlyer(Text id) { track("game_view_ads", {{"game_ads_id", id}, {"af_quantity", "1"}}); }
