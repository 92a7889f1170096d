/*
 * Checks what the shops bring in: on the rounds of the open area, from other areas, for time away
 * and for videos, as well as the news of milestones and the gold of a tutorial. Most figures rest
 * on the ramen shop that the fixture puts on tile 0 of area 4, which pays 48 a round there and
 * counts as 44 where bonuses are left out. Money is compared as a difference, so the sum at the
 * start does not matter.
 */
#include <gmock/gmock.h>

#include "support/TownFixture.h"
#include "town/OfflineMoney.h"

#include "missions/Achievements.h"
#include "missions/Draws.h"
#include "town/Gimmicks.h"
#include "town/ItemNames.h"

using namespace BuildType;
using namespace items;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;

namespace {

class IncomeTest : public TownFixture {
protected:
    IncomeTest() {
        startInEmpty(4);
        place(ramenShop, 0);
    }

    TrillionNumber earnedIn(double seconds) {
        const TrillionNumber before = game().getMyMoney();
        play(seconds);
        return game().getMyMoney() - before;
    }

    TrillionNumber offlineAfter(int64_t seconds) {
        // Writes the time of leaving into the save, counted back from the test's clock; negative
        // seconds put it in the future.
        services->data.saveData("out_game_time", clock.now() - seconds);
        return getOfflineMoney();
    }
};

TEST_F(IncomeTest, EachCopyEarnsOnItsRound) {
    // The round lasts about 2.5 s: nothing has come after 2.45 s, and the payment falls within the
    // next 0.1 s.
    EXPECT_EQ(earnedIn(2.45), 0);
    EXPECT_EQ(earnedIn(0.1), 48);

    // The flowers take index 1 in the list of builds, so the two shops that pay are 0 and 2, with
    // 2 × 48 = 96. A second call finds nothing left to collect.
    place(pinkFlowerPatch, 1);
    place(ramenShop, 2);
    game().reloadStage();
    game().process(2.6f);
    const TrillionNumber before = game().getMyMoney();
    EXPECT_THAT(game().collectIncome(), ElementsAre(0, 2));
    EXPECT_EQ(game().getMyMoney() - before, 96);
    EXPECT_THAT(game().collectIncome(), IsEmpty());

    // One step after the income is enough for the money to survive a crash.
    step();
    crash();
    EXPECT_EQ(game().getMyMoney(), before + 96);
}

TEST_F(IncomeTest, ANewProductQuickensTheShopsThatStand) {
    game().addGold(drawPrice);
    gacha();
    // The round now ends between 2.2 and 2.3 s instead of near 2.5 s, for a shop that was built
    // before the product was drawn.
    EXPECT_EQ(earnedIn(2.2), 0);
    EXPECT_GT(earnedIn(0.1), 0);
}

TEST_F(IncomeTest, EveryFactorCountsWhereItShould) {
    startInEmpty(6);
    for (int number : {1, 3, 4, 5, 7, 8, 9, 10, 11, 12}) ASSERT_GE(placeAnywhere({facility, number}), 0);
    // These suit this area: 15 and 30 %.
    for (int tree = 0; tree < 16; ++tree) placeAnywhere(redMapleTree);
    // The two material bonuses are added to each other before they multiply the income: 1 + 0.15 +
    // 0.30 = 1.45.
    placeAnywhere(mapleMoonGate);
    for (int copy = 0; copy < 6; ++copy) placeAnywhere(recordShop);
    placeAnywhere(pennyCandyStore);
    setGimmick(2);
    game().collection.setBonusCount = 4;
    game().gainFeverTime();

    // The product up to the ninth is about 15.59, that of all facilities about 46.78, and all
    // comes to about 195.3. The groups are kept apart because some payments below leave out
    // certain factors.
    const float upToNinth = 1.2f * 1.75f * 1.5f * 2.5f * 1.5f * 1.1f * 1.2f, facilities = upToNinth * 1.5f * 2;
    const float variety = 1.2f, sets = 1.2f, materials = 1.45f, fever = 2, gimmick = 0.7f, island = 1.2f;
    const float all = facilities * variety * sets * materials * fever;
    const TrillionNumber common = shops().getGain(pennyCandyStore.number), music = shops().getGain(recordShop.number);
    const auto near = [](float factor) { return testing::FloatNear(factor, factor / 2000); };

    // The bonus is what comes on top of 1, so the factor 1.75 is reported as 0.75; -1 asks for all
    // facilities together.
    EXPECT_FLOAT_EQ(game().getFacilityBonus(-1), facilities - 1);
    EXPECT_FLOAT_EQ(game().getFacilityBonus(1), 0.75f);
    EXPECT_THAT(game().getGain(pennyCandyStore.number, false) / common, near(all));
    // The flag adds the gimmick, which cuts the income to 0.7 of what it was. The record shop also
    // gets the island factor, which the candy store does not.
    EXPECT_THAT(game().getGain(pennyCandyStore.number, true) / common, near(all * gimmick));
    EXPECT_THAT(game().getGain(recordShop.number, true) / music, near(all * gimmick * island));
    EXPECT_THAT(game().getAllGain() / (common + music * 6 * island), near(all));
    // Both shops take 7 s a round; shop 0 in area 4 is too small to show.
    EXPECT_THAT(game().outGameMoney(15) / (common + music * 6), near(2));
    // Fifteen seconds hold two whole rounds of 7 s. Time away pays them without any factor, while
    // the video leaves out fever, the last two facility factors and the island.
    EXPECT_THAT(game().videoAddMoney(15, false) / (common + music * 6),
                near(2 * upToNinth * variety * sets * materials * gimmick));

    // Slot 9 holds the candy store and slot 44 the six record shops. A slot pays nothing while its
    // own area is open, and from elsewhere it pays without the material bonus.
    EXPECT_EQ(game().gainOtherArea(9), 0);
    game().changeArea(4);
    EXPECT_THAT(game().gainOtherArea(9) / common, near(all / materials * gimmick));
    EXPECT_THAT(game().gainOtherArea(44) / music, near(6 * all / materials * gimmick * island));
}

TEST_F(IncomeTest, OtherAreasPayOneShopAFrame) {
    place(firstAreaShop, 1);
    startInEmpty(2);
    const TrillionNumber first = game().gainOtherArea(0), second = game().gainOtherArea(24);
    EXPECT_EQ(first, 52);  // 44, and 20 % for two kinds of shops
    EXPECT_GT(second, first);

    const TrillionNumber before = game().getMyMoney();
    // A frame of 10 s still pays just one slot. The next one pays the second although no time has
    // passed, so the payment had only been waiting its turn.
    game().process(10);
    EXPECT_EQ(game().getMyMoney(), before + first);
    game().process(0);
    EXPECT_EQ(game().getMyMoney(), before + first + second);

    // This value stops the income of area 4 altogether, even over 20 s.
    game().badGimmick[4] = 5;
    EXPECT_EQ(earnedIn(20), 0);
}

TEST_F(IncomeTest, TimeAwayCountsFromFiveMinutesToSixHours) {
    EXPECT_EQ(getOfflineMoney(), 0) << "never left";
    EXPECT_EQ(offlineAfter(-5000), 0);
    EXPECT_EQ(offlineAfter(299), 0);
    // 300 s hold 120 rounds of 2.5 s, and a hundredth of 120 × 44 = 5280 is paid, cut to 52. From
    // 21'600 s on the sum stays at 3801.
    EXPECT_EQ(offlineAfter(300), 12 * 44 / 10);
    EXPECT_EQ(offlineAfter(3600), 144 * 44 / 10);
    EXPECT_EQ(offlineAfter(21'600), 864 * 44 / 10);
    EXPECT_EQ(offlineAfter(100'000), 864 * 44 / 10);
    EXPECT_TRUE(services->data.loadData("can_save_out", false));

    startInEmpty(pearlIsland);
    EXPECT_EQ(offlineAfter(3600), 144 * 48 / 10) << "other areas earn with their bonuses";
}

TEST_F(IncomeTest, AVideoPaysAtLeast5000) {
    const TrillionNumber before = game().getMyMoney();
    // 200 s hold 80 rounds of 48, which is 3840 and is raised to 5000. 1000 s hold 400 rounds,
    // 19'200, and need no raising; with false that sum is only reported, so the money grows by
    // 5000 alone.
    EXPECT_EQ(game().videoAddMoney(200, true), 5000);
    EXPECT_EQ(game().videoAddMoney(1000, false), 400 * 48);
    EXPECT_EQ(game().getMyMoney(), before + 5000);
    EXPECT_EQ(game().hud.lastMoneyChange, 5000);
}

TEST_F(IncomeTest, MilestonesAreToldOnce) {
    game().addMoney(999'999, true, false);
    EXPECT_THAT(takeNews(), Not(Contains(19)));
    // The last coin completes the million, and only then does news 19 come.
    game().addMoney(1, true, false);
    EXPECT_THAT(takeNews(), Contains(19));
    EXPECT_EQ(getMissionBonus(64, false, false), MissionState::complete);
    EXPECT_EQ(getMissionBonus(65, false, false), MissionState::running);

    game().addMoney(3'000'000'000'000, true, false);
    EXPECT_THAT(takeNews(), testing::AllOf(Contains(NewsId::rankingOpen), Not(Contains(19))));
    // Spends one more than there is: the money stops at 0 instead of going below, and earning
    // again afterwards must not repeat the old news.
    game().addMoney(game().getMyMoney() + 1, false, true);
    EXPECT_EQ(game().getMyMoney(), 0);
    EXPECT_LT(game().hud.lastMoneyChange, 0);
    game().addMoney(1, true, false);
    EXPECT_THAT(takeNews(), IsEmpty());
}

TEST_F(IncomeTest, TheGoldOfATutorialIsNotKept) {
    game().addGold(7);
    // While this tutorial runs, added gold counts at once, 7 + 50 = 57, but it is left out of the
    // save, so 7 remain after a restart.
    game().currentTutorial = TutorialId::gold;
    game().addGold(50);
    EXPECT_EQ(game().getMyGold(), 57);
    restart();
    EXPECT_EQ(game().getMyGold(), 7);
}

}  // namespace
