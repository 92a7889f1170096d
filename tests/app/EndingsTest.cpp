/*
 * Ends the game at awkward moments and checks that nothing is lost or paid twice. One group of
 * tests watches saved values after every frame and demands that those which belong together change
 * in the same one. The other kills and relaunches the game in the middle of a story, a lesson, a
 * spin or an ad and compares what the player owns. Helpers put shops, levels and currency straight
 * into the save before the relaunch that reads them.
 */
#include "engine/core/Format.h"
#include "engine/store/Store.h"
#include "foundation/SaveKeys.h"
#include "missions/Achievements.h"
#include "missions/Books.h"
#include "missions/DailyMissions.h"
#include "missions/GhostPages.h"
#include "missions/ShopMissions.h"
#include "support/Pupil.h"
#include "support/engine/TestsFolder.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Layout.h"
#include "town/ShopExtras.h"
#include "ui/UILayer.h"

using namespace engine;

namespace {

// The game may end after any frame. So whatever is given is saved together with the mark that it was given, and
// whatever is bought together with its price.
class Endings : public Pupil {
protected:
    using Keys = std::vector<std::string>;

    // The kill makes the next start read the layout and settings. The settings come without a
    // final semicolon, since one is added here.
    void launchWithShop(const std::string& settings) {
        launchTown();
        saveLayout(firstArea, {{items::ramenShop, 27}});
        play("set lv_0_0 1; " + settings + "; kill; wait 2.2");
    }

    // The two bakeries and the 100 pearls are there for the combination, which changes both the
    // layout and the pearls.
    void launchOnIsland() {
        launchTown();
        saveLayout(pearlIsland, {{items::bakery, 0}, {items::bakery, 1}});
        play("set townLv 8; set open_area_count 5; set lv_0_6 500; set save_pearl 100;" + storiesTold() +
             "kill; wait 2; area 10");
    }

    static std::vector<Value> valuesOf(const Keys& keys) {
        std::vector<Value> values;
        for (const std::string& key : keys) values.push_back(Store::get().read(key));
        return values;
    }

    // In how many frames any of these values changes until the work is done.
    int framesThatChange(const Keys& keys, const std::function<void()>& work) {
        int changes = 0;
        std::vector<Value> last = valuesOf(keys);
        // The exchange hands back the old values and stores the new ones, which the comparison
        // then reads. Several writes within a frame count once; a gift in one frame and its mark
        // in the next count as 2.
        session->afterFrame = [&] { changes += std::exchange(last, valuesOf(keys)) != last; };
        work();
        // The hook refers to local variables, so it must be gone before they are.
        session->afterFrame = nullptr;
        return changes;
    }

    struct Case {
        const char* name;
        std::function<void()> prepare;
        const char* take;
        Keys keys;
    };
    void expectOneFrameForAllKeys(std::initializer_list<Case> cases) {
        for (const auto& [name, prepare, take, keys] : cases) {
            launchTown();
            // Comes after a plain launch, but may launch again with its own clock or settings. The
            // old values are therefore read after it.
            prepare();
            const std::vector<Value> before = valuesOf(keys);
            EXPECT_EQ(framesThatChange(keys, [&] { play(take); }), 1) << name;
            // A count of 1 would also be met if one key never changed. Together the two checks
            // prove that all of them changed in that single frame.
            for (size_t i = 0; i < keys.size(); ++i) EXPECT_FALSE(valuesOf(keys)[i] == before[i]) << name << keys[i];
        }
    }
};

TEST_F(Endings, ARewardAndItsMarkAreSavedInTheSameFrame) {
    expectOneFrameForAllKeys({
        {"the board at a start",
         [] {},
         "background; clock +86400; restart; wait 5",
         {saveKey::loginDay, "login_day", "daily_mission_day", saveKey::money}},
        {"the board after a return",
         [] {},
         "background; clock +86400; foreground; wait 2",
         {saveKey::loginDay, "login_day", "daily_mission_day", saveKey::money}},
        {"the piggy bank",
         [this] {
             // Done before the counting starts, so that neither the reset of pigTime nor the way
             // into the room is counted.
             play("set pigTime 0; step");
             hud().openRoom();
             play("wait 1");
         },
         "tap 630 84; wait 1",
         {"pigTime", saveKey::money, "mission_percent_81"}},
        {"the fortune's gift",
         [this] {
             launchTown("--clock 1641178800");  // 3 January 2022
             game().eventId = SeasonEventId::newYear2022;
             play("wait 2; tap btn_close.png; wait 2");  // the banner
         },
         "tap btn_fortune.png; wait 6; tap btn_close.png; wait 2",
         {"fortune2022_login_day", "sp_gacha_19"}},
        {"the ghosts' recipe",
         [] {
             game().eventId = SeasonEventId::halloween2021;
             hideMissionAdd(57, true);
             // The book must hold every ghost before the watched part begins, where setting
             // see_event_22 is all that is left to do.
             for (int ghost = 0; ghost < ghostCount; ++ghost) addBook(Book::people, firstGhostEntry + ghost);
         },
         "set see_event_22 1; wait 2",
         {"gold_unlock_material", "hide_mission_percent_57"}},
        {"the gift in place of a video",
         [this] { play("set video_time 0; wait 5.5; tap movie_trigger_tindonya_1.png; wait 0.5"); },
         "tap btn_ad_gift.png; wait 0.5; tap missing_plist/btn_recive.png; wait 2",
         {saveKey::money, saveKey::videoTime, saveKey::videosSeen, "mission_percent_49"}},
        {"a shop's small reward",
         [this] {
             addMiniMission(0);
             play("tap user_girl.png; wait 0.5");
         },
         "tap btn_receive_off.png; wait 3",
         {"minimission", "save_gold", saveKey::money}},
        {"a day's mission",
         [this] {
             // The mission is completed in advance, so what is counted is the taking of its reward
             // and not its progress.
             dailyComplete(false, 1);
             play("set daily_notice 1");
             hud().createTownAchMenu(TownMenuTab::daily, true);
             play("wait 0.5");
         },
         "tap btn_daily_receive_money.png; wait 1",
         {"daily_mission_status_1", saveKey::money}},
        {"a shell's pearls",
         [this] { launchOnIsland(); },
         "wait 0.5; tap shellfish_harvestable_01.png; wait 1",
         {"save_pearl", saveKey::pearlSpot(7)}},
    });
}

// Each case first gives enough of the currency, outside the counted frames, and then buys. The
// keys pair the purse with what was bought, so a price taken a frame before or after the goods
// makes the count 2.
TEST_F(Endings, AThingAndItsPriceAreSavedInTheSameFrame) {
    expectOneFrameForAllKeys({
        {"a building",
         [this] { play("tap tile 10; wait 0.4; tap btn_put_shop.png; wait 0.4; tap 140 85; wait 0.4"); },
         "tap btn_decision_on.png; wait 1",
         {saveKey::money, "area_build_data_4"}},
        {"a material",
         [] {
             game().addGold(100);
             hud().openMaterialShop();
         },
         "wait 0.5; tap btn_goldbuy.png 3; wait 0.5; tap UI/btn_opne.png; wait 1",
         {"save_gold", "gold_unlock_material"}},
        {"a prize of the lottery",
         [] {
             game().addGold(50);
             hud().openMaterialShop();
         },
         "wait 0.5; tap btn_tab_off.png; wait 0.5; tap 438 95; wait 8",
         {"save_gold", "sp_gacha_21"}},
        {"a present",
         [this] {
             play("set see_event_23 1");
             game().eventId = SeasonEventId::christmas2021;
             game().addEventItem(180);
             hud().openEventMenu();
         },
         "wait 0.5; tap 250 145; wait 0.5; tap UI/btn_opne.png; wait 1",
         {"save_eventItem_1", "sp_gacha_23"}},
        {"a product",
         [this] {
             launchWithShop("set save_gold 50");
             hud().createLvupMenu(true);
         },
         "wait 0.5; tap btn_tab_off.png; wait 0.5; tap btn_lottery.png; wait 8",
         {"save_gold", "unlock_0_0"}},
        {"an extra product",
         [this] {
             launchWithShop("set save_gold 500");
             resetShopExtra(0, 1);
             hud().createLvupMenu(true);
         },
         "wait 0.5; tap btn_tab_off.png; wait 0.5; tap shop_01_product_b.png; wait 0.5; tap btn_goldbuy.png; wait 1",
         {"save_gold", "shop_unlock_extra_choice_0_0"}},
        {"a shop's new look",
         [this] {
             // The new look changes the level along with the gold and the design, so all three are
             // watched.
             launchWithShop("set save_gold 30; set lv_0_0 99");
             hud().createLvupMenu(true);
         },
         "wait 0.5; tap missing_plist/btn_upgrade.png; wait 0.5; tap missing_plist/btn_yes.png; wait 1",
         {"save_gold", "lv_0_0", "shop_0_design"}},
        {"a combination",
         [this] {
             // This relaunches on the island, and the layout that must change is therefore area
             // 10's.
             launchOnIsland();
             hud().createCombine(true, RecipeKind::shop);
         },
         "wait 0.5; tap 288 130; wait 4",
         {"save_pearl", "combine_data", "area_build_data_10"}},
    });
}

// The state is that of a second area just opened with its story untold. The first start is killed
// too early for the gold, the second brings 10, and the third must not bring it again.
TEST_F(Endings, AStoryThatIsCutShortStillBringsItsGoldOnce) {
    launchTown();
    play(fillIn("set townLv 2; set open_area_count 2; set newestStory 0; set nowArea %d", areaOpenedAs(2)));
    for (const int gold : {0, 10, 10}) {  // the father has not come to it yet
        play("kill; wait 3");
        EXPECT_EQ(game().getMyGold(), gold);
    }
}

TEST_F(Endings, TheGoldLessonIsDoneWithItsDraw) {
    const std::string done = saveKey::tutorial(TutorialId::gold);
    // Sets up the lesson afresh, with its mark cleared and 50 gold. The assertion ends just this
    // lambda, not the test.
    const auto begin = [&] {
        launchWithShop("set save_gold 50; set " + done + " 0");
        game().pendingTutorial = TutorialId::gold;
        play("step 2");
        ASSERT_EQ(tutorial(), TutorialId::gold);
    };
    begin();
    // Plays the lesson to its end. Of the mark, the gold and the product, whichever change must do
    // so in one frame.
    EXPECT_EQ(framesThatChange({done, "save_gold", "unlock_0_0"}, [&] { EXPECT_TRUE(finishTutorial()); }), 1);

    // This time the lesson is followed just until the product is drawn and is cut off there. After
    // the relaunch the product is kept, the gold is 50 as at the beginning, and the lesson does
    // not return.
    begin();
    while (getProduct(items::ramenShop.number) == 0) obeyOnce();
    play("kill; wait 3");
    EXPECT_EQ(game().getMyGold(), 50);
    EXPECT_EQ(getProduct(items::ramenShop.number), 1);
    EXPECT_TRUE(hud().isHome());
}

TEST_F(Endings, ASpinOfTheWheelIsPaidOnceWheneverTheGameEnds) {
    // Puts all three currencies into one text, so a prize of any kind shows in a single
    // comparison.
    const auto worth = [] {
        return fillIn("%s money, %d gold, %d tickets", game().getMyMoney().toNumString(), game().getMyGold(),
                      game().getMyTicket());
    };
    constexpr auto openWheel = "tap btn_mike_roulette.png; wait 0.5;", spin = "tap btn_stop_off.png; wait ";
    constexpr auto watchVideo = "tap btn_gift_onemore_off.png; wait 0.5; tap missing_plist/btn_recive.png; wait 0.5;";
    // The second round first finishes an ordinary spin and watches a video, so the spin under test
    // is the additional one.
    for (const std::string& before : {std::string(openWheel), std::string(openWheel) + spin + "13;" + watchVideo}) {
        std::string prize;
        // The 14 seconds come first because they let the wheel finish and so give the prize to
        // compare with. The others end the game just after the tap, halfway and near the end.
        for (const double seconds : {14., 0.02, 5., 12.}) {
            // The same seed makes each launch draw the same prize; without it the comparison would
            // mean nothing.
            launchTown("--seed 3");
            play(before + spin + std::to_string(seconds) + "; kill; wait 2");
            if (prize.empty()) prize = worth();
            EXPECT_EQ(worth(), prize) << seconds;
            // Four endings that all paid nothing would agree with each other too, so the purse
            // must also differ from this one.
            EXPECT_NE(worth(), "6000 money, 0 gold, 0 tickets");
            // The first spin must be spent even when it was cut short: the reopened wheel offers
            // no button to stop it.
            if (before == openWheel) {
                play(openWheel);
                EXPECT_EQ(count("btn_stop_off.png"), 0) << seconds;
            }
        }
    }

    // A spin that a video has brought can no longer be asked for: it is paid even if it was never begun.
    launchTown("--seed 3");
    play(std::string(openWheel) + spin + "13");
    const std::string first = worth();
    // The game ends right after the video, with no tap on the wheel, so a change in worth can only
    // come from the spin it brought.
    play(std::string(watchVideo) + "kill; wait 2");
    EXPECT_NE(worth(), first);
}

// The kill comes one frame after the reward, and the ad is never reported as closed. The amount is
// exact, so a lost payment and a double one would both fail.
TEST_F(Endings, AVideosRewardIsPaidOnceAlsoIfTheGameEndsBehindTheAd) {
    launchTown({.ads = testFile("ads/config.json")});
    play(
        "ad ready; set video_time 0; wait 5.5; tap movie_trigger_tindonya_1.png; wait 0.5; tap btn_ad_movie.png;"
        "step; ad started; wait 1; ad reward; step; kill; wait 2");
    EXPECT_EQ(game().getMyMoney(), 11'000);
}

}  // namespace
