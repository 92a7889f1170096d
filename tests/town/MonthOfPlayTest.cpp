/*
 * Plays thirty days of a greedy player who comes back three times a day, collects the offline
 * money and spends for five minutes. Each visit starts with a restart, so the town also has to
 * survive ninety loads of its own saved data. After each day the total earned must have grown by
 * more than 1 percent, and the level may not stand still for long.
 */
#include "engine/core/Format.h"
#include "support/TownFixture.h"
#include "town/GreedyPlayer.h"
#include "town/OfflineMoney.h"

namespace {

class MonthOfPlayTest : public TownFixture {
protected:
    static constexpr int visitsADay = 3, secondsAVisit = 300, secondsADay = 86'400;

    void visit() {
        restart();
        game().addMoney(getOfflineMoney(), true, true);
        GreedyPlayer player(game());
        player.watchVideo();
        for (int second = 0; second < secondsAVisit; second += 15) {
            const int level = game().progress.townLv;
            player.act();
            if (game().progress.townLv > level) noteLevel();
            play(15, 0.5f);
            secondsPlayed += 15;
        }
        // Saved before the clock moves on, so the next visit finds a gap of 86,400 / 3 - 300 =
        // 28,500 seconds.
        services->data.saveData("out_game_time", clock.now());
        clock.advance(secondsADay / visitsADay - secondsAVisit);
    }

    void noteLevel() {
        std::puts(engine::fillIn("level %2d in area %2d after %5.1f hours, %.2f of them played", game().progress.townLv,
                                 game().nowArea, double(clock.now() - startEpoch) / 3600, secondsPlayed / 3600.0)
                      .c_str());
    }

    int secondsPlayed = 0;
};

TEST_F(MonthOfPlayTest, AGreedyPlayerNeverGetsStuck) {
    finishTutorials();
    int daysHeldBack = 0;
    for (int day = 1; day <= 30; ++day) {
        const TrillionNumber earnedBefore = loadAmount("all_money");
        const int levelBefore = game().progress.townLv;
        for (int i = 0; i < visitsADay; ++i) visit();

        ASSERT_GT(loadAmount("all_money"), earnedBefore * 1.01f) << "day " << day;
        // The money is there, but the missions or the shops are not.
        const bool heldBack = game().progress.townLv == levelBefore && game().getTownPercent() == 100;
        // Counts days in a row: a new level or a bar below 100 sets it back to 0, and a fourth
        // such day fails.
        daysHeldBack = heldBack ? daysHeldBack + 1 : 0;
        ASSERT_LE(daysHeldBack, 3) << "day " << day;
    }
    EXPECT_GE(game().progress.townLv, 9) << "it used to reach level 10";
}

}  // namespace
