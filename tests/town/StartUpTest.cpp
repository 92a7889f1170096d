/*
 * Starts the game from different saves and checks the town that comes out of each: none at all, an
 * interrupted tutorial, damaged layouts, absurd values and saves in an older form. The tests write
 * keys, start again through restart(), initData() or setTownLevel(), and then read the state of
 * the game. What is good in a save has to survive, what is not has to be dropped or held to its
 * range, and conversions may happen only once.
 */
#include <gmock/gmock.h>

#include <set>

#include "engine/core/Format.h"
#include "missions/Unlocks.h"
#include "support/TownFixture.h"
#include "town/BuildsByIndex.h"
#include "town/GameLanguage.h"
#include "town/Gimmicks.h"
#include "town/ItemNames.h"
#include "town/Layout.h"
#include "town/OfflineMoney.h"
#include "town/Prices.h"
#include "town/ShopExtras.h"
#include "town/ShopLevels.h"

using namespace BuildType;
using namespace items;
using testing::Contains;
using testing::ElementsAre;

namespace {

class StartUpTest : public TownFixture {
protected:
    void save(const std::string& key, const std::string& value) { services->data.saveData(key, value); }

    // Keeps the order of the builds, which the tests compare as well.
    std::vector<Item> standing() {
        std::vector<Item> items;
        for (const Build& build : game().builds) items.push_back(build.getItem());
        return items;
    }
};

TEST_F(StartUpTest, FirstStartIsASmallRuinedTown) {
    EXPECT_EQ(game().nowArea, 4);
    EXPECT_EQ(game().progress.townLv, 0);
    EXPECT_EQ(game().progress.openAreaCount, 1);
    EXPECT_EQ(game().getMyMoney(), 6000);
    EXPECT_EQ(game().getMyGold(), 0);
    EXPECT_EQ(getGimmickNum(), -1);
    EXPECT_EQ(getLanguageFile(), "");

    std::set<int> tiles;
    for (const Build& ruin : game().builds) {
        EXPECT_TRUE(ruinedShop.to(boardedUpShop).contains(ruin.getItem()));
        tiles.insert(ruin.getLocation());
    }
    EXPECT_EQ(game().getBuildPileSize(), 6);
    // Six ruins on six different tiles: a set would shrink if two shared one.
    EXPECT_EQ(tiles.size(), 6u);
}

TEST_F(StartUpTest, RuinsKeepToTheBoardAndApartInEveryTown) {
    for (int n = 1; n <= 12; ++n) {
        const Grid grid(areaOpenedAs(n));
        const Layout ruins = randTileWithCheckSame(0.1f, grid.area);
        EXPECT_EQ(std::ssize(ruins), grid.tileCount() / 10);
        std::multiset<int> tiles;
        // All tiles are gathered first, because a ruin's neighbour may come later in the list.
        for (const BuildRecord& ruin : ruins) tiles.insert(ruin.tile);
        for (const BuildRecord& ruin : ruins) {
            EXPECT_FALSE(grid.isDisabled(ruin.tile));
            EXPECT_EQ(tiles.count(ruin.tile), 1u);
            // The tile before a ruin must be free of other ruins, and turning decides which that
            // is: for a turned one on 15 it is 14, otherwise the one a whole row back.
            EXPECT_EQ(tiles.count(ruin.tile - (ruin.turned ? 1 : grid.width)), 0u);
        }
    }
}

// finishTutorials() is left out on purpose here: the restart comes in the middle of the tutorial.
TEST_F(StartUpTest, AShopBoughtInAnInterruptedTutorialStays) {
    placeAnywhere(ramenShop);
    const Layout before = loadLayout(4);
    restart();
    EXPECT_EQ(loadLayout(4), before);
    EXPECT_EQ(getShopNum(ramenShop.number), 1);
    EXPECT_EQ(getShopLv(ramenShop.number), 0);
}

TEST_F(StartUpTest, DamagedLayoutsKeepTheirGoodRecords) {
    finishTutorials();
    // A record reads turned, type, number, tile. Most of these have one field out of range, such
    // as type 6, tile 64 or number -3, just past the two ruins -1 and -2; others lack a field or
    // are no record at all.
    std::vector<std::string> damaged = {
        "0_0_500_5!", "0_0_-1_5!",   "0_1_13_5!", "0_1_14_5!", "0_1_-3_5!",         "0_2_999_5!",
        "0_3_-3_5!",  "0_4_9999_5!", "0_5_21_5!", "0_6_0_5!",  "0_-1_0_5!",         "0_3_0_64!",
        "0_3_0_-1!",  "0_3_0!",      "!!!",       "junk!",     "0_0_2147483647_5!",
    };
    for (const int shop : unknownShops) damaged.push_back(engine::fillIn("0_0_%d_5!", shop));
    for (const std::string& record : damaged) {
        SCOPED_TRACE(record);
        // Good records stand on both sides of the bad one, so reading must go on after it. The
        // cut-off "0_4" at the end has to be dropped too.
        const std::string layout = "0_0_1_0!" + record + "1_3_2_9!0_4";
        save("area_build_data_4", layout);
        // The same layout goes to a town the player is not in, whose shops and plants are counted
        // without being among the standing builds.
        save("area_build_data_2", layout);
        game().initData();
        EXPECT_THAT(standing(), ElementsAre(fishMarket, roundFlowerBed));
        EXPECT_EQ(getOtherShopNum(1), 1);
        EXPECT_EQ(game().amenities[2].natureCount, 1);
    }
}

TEST_F(StartUpTest, AbsurdValuesAreHeldToTheirRange) {
    finishTutorials();
    placeAnywhere(ramenShop);
    const char* keys[] = {"nowArea",
                          "townLv",
                          "open_area_count",
                          "lv_0_0",
                          "unlock_0_0",
                          "shop_extra_choice_0_0",
                          "shop_0_design",
                          "shop_mission_percent_0",
                          "bad_gicmmick_4",
                          "save_money",
                          "all_money",
                          "newest_area_money",
                          "save_gold",
                          "save_pearl",
                          "save_ticket",
                          "gain_fever",
                          "pearl_fever",
                          "pearl_time_0",
                          "out_game_time",
                          "see_video_time",
                          "newestStory",
                          "combine_data",
                          "combine_material_data",
                          "sp_gacha_0",
                          "minimission",
                          "gold_unlock_material",
                          "moving_build_data",
                          "area_light_river_data_4",
                          "language_name"};
    // Written straight to the store, past saveData(), so the game meets values of the wrong type
    // and a text that was never enciphered.
    const engine::Value wrongKinds[] = {7, 2.5, true, "not enciphered"};
    // Among them are a number too large for 64 bits and the smallest 64-bit one, which has no
    // positive counterpart.
    const char* wrongTexts[] = {"2000000000", "-7",   "99999999999999999999999", "-9223372036854775808",
                                "",           "x_y!", "77_99_1_1_1_1!-5!9999!"};

    const auto expectSoundTown = [&] {
        restart();
        // Lets the town run for a while, so that a bad value has the chance to do harm after
        // loading as well.
        play(6, 0.5f);
        EXPECT_TRUE(isArea(game().nowArea));
        EXPECT_THAT(game().progress.townLv, testing::AllOf(testing::Ge(0), testing::Le(23)));
        // Two levels to an area: levels 0 to 23 give 1 to 12 open areas.
        EXPECT_EQ(game().progress.openAreaCount, game().progress.townLv / 2 + 1);
        EXPECT_THAT(getShopLv(ramenShop.number), testing::AllOf(testing::Ge(0), testing::Le(500)));
        EXPECT_THAT(getShopDesignLv(ramenShop.number, -1), testing::AnyOf(1, 2, 3));
        EXPECT_LE(getProduct(ramenShop.number), 3);
        EXPECT_EQ(getGimmickNum(), -1);
        EXPECT_GE(game().getMyMoney(), 0);
        EXPECT_GE(std::min({game().getMyGold(), game().getMyPearl(), game().getMyTicket()}), 0);
        EXPECT_GE(getOfflineMoney(), 0);
        // The layout is not among the damaged keys, so the shop must still stand.
        EXPECT_EQ(getShopNum(ramenShop.number), 1);
    };
    for (const engine::Value& value : wrongKinds) {
        for (const char* key : keys) layer->store->write(key, value);
        expectSoundTown();
    }
    for (const char* text : wrongTexts) {
        SCOPED_TRACE(text);
        for (const char* key : keys) save(key, text);
        expectSoundTown();
    }
}

TEST_F(StartUpTest, AnOldSaveIsRenumberedOnce) {
    finishTutorials();
    // With these marks at "0" the save counts as not yet converted. The first start renumbers it,
    // 14 becoming the bookstore for instance; the second must leave the new numbers alone.
    for (const char* key : {"change_common_shop_save", "fix_crash_0320", "change_common_shop_save_1"}) save(key, "0");
    save("area_build_data_4", "5_0_15_30!0_0_14_1!0_3_20_2!1_3_-1_40!0_3_-2_41!");
    for (int start = 0; start < 2; ++start) {
        restart();
        EXPECT_THAT(standing(), ElementsAre(firstAreaShop, bookstore, whiteBirchTree, ruinedShop, boardedUpShop));
        // The record had 5 in this field, and it still counts as turned.
        EXPECT_TRUE(getBuildTurn(0));
    }

    // The first mark stays as the game left it, so only the later conversions run on 1003.
    for (const char* key : {"fix_crash_0320", "change_common_shop_save_1"}) save(key, "0");
    save("area_build_data_4", "0_0_1003_3!");
    restart();
    EXPECT_THAT(standing(), ElementsAre(outdoorGearStore));
}

TEST_F(StartUpTest, AnOldSaveGetsWhatWasAddedSince) {
    finishTutorials();
    save("isShopUnlocked_1", "1");
    save("lv_0_2", "100");
    save("all_money", "0");
    save("save_money", "123456");
    save("save_pearl", "20");
    save("combine_data", "0!1!");
    save("see_video_time", "7");
    save("nowArea", "10");
    // Has to follow the saves: no restart() comes after it, yet the checks already see what they
    // wrote.
    setTownLevel(9);

    EXPECT_EQ(game().nowArea, 4) << "the island waits for its tutorial";
    EXPECT_EQ(loadAmount("all_money"), 123456);
    EXPECT_TRUE(isUnlocked(riceShop));
    EXPECT_FALSE(isUnlocked(flowerShop));
    EXPECT_THAT(takeNews(), Contains(NewsId::shopUnlocked));
    const Missions& missions = game().missions;
    // The 20 pearls in hand and what recipes 0 and 1 cost, 100 and 50, make up for earnings that
    // the save never counted.
    EXPECT_EQ(missions.regular[87], 20 + 100 + 50);
    EXPECT_EQ(missions.regular[91], 2);
    EXPECT_EQ(missions.regular[49], 7);
    // Level 9 means 9 / 2 + 1 = 5 open areas.
    EXPECT_EQ(missions.regular[58], 1) << "area 5 is open";
    EXPECT_EQ(missions.regular[57], 0) << "area 3 is not";
    EXPECT_EQ(missions.shop[6], ShopMissionStatus::openUnseen);
    EXPECT_EQ(missions.town[9][0], TownMissionStatus::openUnseen);
    EXPECT_EQ(missions.town[0][20], TownMissionStatus::openUnseen);
    EXPECT_EQ(missions.town[0][19], TownMissionStatus::locked);
}

TEST_F(StartUpTest, AtTheIslandsOwnLevelItsTutorialIsNotForestalled) {
    finishTutorials();
    game().changeArea(pearlIsland);
    setTownLevel(7);
    EXPECT_EQ(game().nowArea, pearlIsland);
    EXPECT_EQ(game().missions.town[0][20], TownMissionStatus::locked);

    // One level further the island's tutorial is due, so the player is taken back to area 4 and
    // the mission opens.
    setTownLevel(8);
    EXPECT_EQ(game().nowArea, 4);
    EXPECT_EQ(game().missions.town[0][20], TownMissionStatus::openUnseen);
}

TEST_F(StartUpTest, SwitchingLanguagesChangesNothingThatThePlayerHas) {
    finishTutorials();
    setTownLevel(17);
    placeAnywhere(ramenShop);
    // Brings the starting 6000 to exactly 12,345,678, whose digits show where each language splits
    // them.
    game().addMoney(12'345'678 - 6000, true, true);
    const auto sums = [] {
        const GameManager& town = game();
        return std::vector{town.getMyMoney().toNumString(),
                           town.progress.newestAreaMoney.toNumString(),
                           town.progress.targetMoney.toNumString(),
                           loadAmount("all_money").toNumString(),
                           town.getGain(ramenShop.number, true).toNumString(),
                           getBuildPrice(shop, 0).toNumString()};
    };
    const auto before = sums();
    EXPECT_EQ(before[2], "3909150000000000000000000");
    EXPECT_EQ(game().getMyMoney().toUnitString(2), "1234万5678");
    takeNews();
    game().addNews(5);
    // Moves 5 from waiting to showing; the switch of language must put it back in the queue.
    game().getNews();
    // Cleared so that only the switch can set it again.
    game().hud.headerChanged = false;

    setLanguage(LanguagePage::english, false);
    EXPECT_EQ(sums(), before);
    // Groups of three digits now instead of four, with the last group left out as only two are
    // shown.
    EXPECT_EQ(game().getMyMoney().toUnitString(2), "12M345K");
    EXPECT_TRUE(game().hud.headerChanged);
    EXPECT_THAT(takeNews(), ElementsAre(5)) << "what showed is shown again";
    restart();
    EXPECT_EQ(getLanguageFile(), "en/");
    EXPECT_EQ(sums(), before);

    setLanguage(LanguagePage::simplifiedChinese, false);
    EXPECT_EQ(getLanguageFile(), "sh/");
    EXPECT_EQ(getLanguageLineSpace(), -5);
    EXPECT_EQ(sums(), before);
}

}  // namespace
