/*
 * Checks the two kinds of draw: gacha() hands products to open shops, and gachaSPItem() hands out
 * the prizes of one group. Gold is added first, draws are repeated until they return -1, and the
 * effects are read from gold, missions, gains and the catalogue. Restarts in between show that the
 * results come back from saved data.
 */
#include <set>

#include "missions/Achievements.h"
#include "missions/DailyMissions.h"
#include "missions/Draws.h"
#include "missions/ItemTexts.h"
#include "missions/MissionsFixture.h"
#include "missions/SpecialItems.h"
#include "missions/TownMissions.h"
#include "town/ItemNames.h"
#include "town/ItemTraits.h"
#include "town/tables/SpecialItemTables.h"

using namespace BuildType;
using namespace items;
using testing::Contains;

namespace {

class Draws : public MissionsFixture {
protected:
    // Relies on gachaSPItem() returning a negative number once the group has no prize left, which
    // ends the loop. The gold covers the ten prizes of a group.
    void drawAllOf(int group) {
        game().addGold(10 * drawPrice);
        while (gachaSPItem(group) >= 0) continue;
    }
};

TEST_F(Draws, ProductsGoToOpenShopsUntilEachHasThree) {
    for (const int id : {0, 19, 1040, 2005}) saveShopLevel(id, 1);
    restart();
    // A draw costs 50, so 49 is one too few.
    game().addGold(49);
    EXPECT_EQ(gacha(), -1);

    // The total is now 700. Four shops with three products each take twelve draws, or 600, and 100
    // remain.
    game().addGold(651);
    std::multiset<int> drawn;
    while (canGacha()) drawn.insert(gacha());
    EXPECT_EQ(drawn, (std::multiset{0, 0, 0, 19, 19, 19, 1040, 1040, 1040, 2005, 2005, 2005}));

    // There is enough gold for two more draws, but no shop has room, so nothing is drawn or paid.
    EXPECT_EQ(gacha(), -1);
    EXPECT_EQ(game().getMyGold(), 100);
    EXPECT_EQ(saved("mission_percent_9"), "12");
}

TEST_F(Draws, TheLastProductOfTheLastAreaShopCompletesItsMission) {
    saveShopLevel(19, 1, 13);
    restart();
    game().changeArea(13);
    townAdd(13, 9, true);
    // Pays for exactly three draws. The town may count as finished only after the third.
    game().addGold(150);
    for (int product = 1; product <= 3; ++product) {
        gacha();
        EXPECT_EQ(getFinishTown(13), product == 3 ? 1 : 0);
    }
}

TEST_F(Draws, EveryPrizeComesOnceAndPutsItsPiecesIntoTheCatalogue) {
    for (int group = 0; group < Collection::groupCount; ++group) {
        SCOPED_TRACE(group);
        game().addGold(10 * drawPrice);
        std::set<int> drawn;
        for (int draw = 0; draw < 10; ++draw) {
            const int entry = gachaSPItem(group);
            // insert() reports false for a number already drawn, so ten passes prove ten different
            // prizes.
            ASSERT_TRUE(entry >= 0 && drawn.insert(entry).second);
            for (const SubItem piece : SP_ITEM_DATA[group][entry]) {
                EXPECT_TRUE(isKnownItem(piece.item(), firstArea));
                EXPECT_THAT(getSPItemNumbers(piece.type), Contains(piece.item().number));
                EXPECT_NE(getSpItemName(piece.type, piece.number, 1), "");
            }
        }
    }
    EXPECT_TRUE(isSPMaterialGet(nature, 2003));
    EXPECT_EQ(getCompletedDaily(), 0);  // the draw's daily mission belongs to the second day

    game().addGold(drawPrice);
    // The group is used up, so the draw must fail without taking the price just added.
    EXPECT_EQ(gachaSPItem(0), -1);
    EXPECT_EQ(game().getMyGold(), drawPrice);
}

TEST_F(Draws, ACompleteSetAddsFivePercentAlsoAfterARestart) {
    saveShopLevel(0, 400);
    saveLayout(firstArea, {{ramenShop, 0}});
    restart();
    const TrillionNumber plain = game().getGain(ramenShop.number, false);

    game().addGold(10 * drawPrice);
    // Nine of the ten prizes must leave the gain unchanged, since the bonus belongs to the
    // complete set.
    for (int draw = 0; draw < 9; ++draw) gachaSPItem(4);
    EXPECT_EQ(game().getGain(ramenShop.number, false), plain);
    gachaSPItem(4);
    const TrillionNumber raised = game().getGain(ramenShop.number, false);
    EXPECT_NEAR(raised / plain, 1.05, 0.005);

    restart();
    // The raised gain has to return exactly. A bonus that was lost, or applied a second time at
    // the start, would show here.
    EXPECT_EQ(game().getGain(ramenShop.number, false), raised);
}

TEST_F(Draws, EachGroupAdvancesItsMissions) {
    const struct {
        int group, mission;
    } cases[] = {{0, 93}, {4, 99}, {5, 100}, {6, 101}, {7, 102}, {13, 117}, {14, 118}, {15, 119}};
    // The daily mission for draws belongs to the second day and could not complete on the first.
    game().missions.dailyDay = 2;
    for (const auto& [group, mission] : cases) {
        EXPECT_EQ(getMissionBonus(mission, false, false), MissionState::running);
        game().addGold(drawPrice);
        gachaSPItem(group);
        EXPECT_EQ(getMissionBonus(mission, false, false), MissionState::complete) << mission;
    }
    EXPECT_EQ(getDailyStatus(false, 2, false), DailyStatus::completeUnseen);
}

TEST_F(Draws, PrizesOpenTheHiddenMissionsThatNeedThem) {
    const struct {
        int event;
        std::vector<int> groups, opened;
    } cases[] = {
        {22, {1}, {}},
        {22, {10}, {33}},
        {22, {22}, {54, 55, 56}},
        {23, {11}, {34, 35, 37, 38, 50}},
        {23, {18}, {46, 47}},
        {23, {23}, {58, 63}},
        {23, {11, 18, 23}, {34, 35, 37, 38, 46, 47, 50, 58, 59, 60, 63}},
        {24, {12}, {40, 41}},
        {24, {24}, {40, 41}},
        {0, {12}, {}},
        {0, {21}, {51}},
    };
    for (const auto& [event, groups, expected] : cases) {
        forgetEverything();
        game().eventId = event;
        // Sets mission 45 aside, so that the list below holds what the draws opened.
        game().missions.hidden.set(45, HiddenMission::notOpened);
        for (const int group : groups) drawAllOf(group);
        std::vector<int> opened;
        for (int id = 0; id < 64; ++id) {
            // Zero means opened with nothing counted yet. Groups 11, 18 and 23 together also open
            // 59 and 60, which none of them opens alone, so some missions need prizes from several
            // groups.
            if (game().missions.hidden[id] == 0) opened.push_back(id);
        }
        EXPECT_EQ(opened, expected) << "group " << groups[0];
    }
}

TEST_F(Draws, ALaterEditionStartsWithWhatTheFirstGaveAndListsNothingTwice) {
    DataManager::get().saveData("sp_gacha_1", "0!4!8!77!-1!");
    DataManager::get().saveData("sp_gacha_3", "4!");
    restart();
    // Entries 4 and 8 carry over under the same numbers, while 0, 77 and -1 do not appear. In
    // groups 12 and 24 the numbers differ from the old 4, so an entry's number holds only within
    // its own group.
    EXPECT_EQ(saved("sp_gacha_10"), "4!8!");
    EXPECT_EQ(saved("sp_gacha_12"), "2!");
    EXPECT_EQ(saved("sp_gacha_24"), "3!");
    EXPECT_EQ(getSPItemNumbers(property), (std::vector{2010, 2022, 2023}));
    EXPECT_EQ(getSetNumber(ground, 2023), 1);
    EXPECT_EQ(getSetNumber(nature, 1042), -1);
}

}  // namespace
