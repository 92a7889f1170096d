/*
 * Posts the total money earned as a leaderboard score and asks for the player's rank, which
 * arrives later through the listener methods in the header.
 */
#include "ui/room/Ranking.h"

#include <charconv>

#include "foundation/SaveKeys.h"
#include "platform/GameServices.h"
#include "services/Game.h"
#include "town/Wallet.h"

namespace {

constexpr auto leaderboard = "vantreel_leaderboard_total_money_acquired";
constexpr int64_t leastScore = 2;

// In whole trillions; money outgrows any score.
int64_t scoreOf(const TrillionNumber& money) {
    constexpr size_t droppedDigits = 12;
    const std::string digits = money.toNumString();
    // Dropping twelve digits divides by a trillion and rounds down: 5,300,000,000,000 gives 5.
    // With twelve digits or fewer nothing would be left to read, so the score is 0.
    if (digits.size() <= droppedDigits) return 0;
    int64_t score = INT64_MAX;  // stays when the digits do not fit
    std::from_chars(digits.data(), digits.data() + digits.size() - droppedDigits, score);
    return score;
}

}  // namespace

void Ranking::postScore() {
    // A total under two trillion is not posted, but the rank is still requested.
    if (const int64_t score = scoreOf(loadAmount(saveKey::totalMoney)); score >= leastScore) {
        Game::get().postLeaderboardScore(leaderboard, score);
        scorePosted = true;
    }
    Game::get().getLeaderboardRanking(leaderboard);
}

void Ranking::showLeaderboard() { Game::get().showLeaderboard(leaderboard, false); }

void Ranking::onGameCenterConnectionStatusChanged(int status) {
    if (status == GameServices::statusSignedIn) postScore();
}
