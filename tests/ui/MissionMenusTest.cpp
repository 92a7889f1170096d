/*
 * Walks through the menus for achievements, town and daily missions, shop orders and combining,
 * and checks that rewards are paid once, marks for news last as long as they should, and empty
 * lists say so. Tests start from a small town with one shop, or from the island with two, and the
 * game is killed once so that the written settings are read. They then set up progress by calling
 * the game's own functions, open a menu and tap its buttons, and finally compare gold, pearls or a
 * status with the values read before.
 */
#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "kit/PagedList.h"
#include "missions/Achievements.h"
#include "missions/DailyMissions.h"
#include "missions/Recipes.h"
#include "missions/ShopMissions.h"
#include "missions/TownMissions.h"
#include "town/GameLanguage.h"
#include "town/ItemNames.h"
#include "town/ShopExtras.h"
#include "town/tables/MissionTables.h"
#include "ui/HudFixture.h"
#include "ui/combine/RecipeFrame.h"
#include "ui/footer/Footer.h"
#include "ui/header/Header.h"
#include "ui/missions/AchievementList.h"

using namespace items;

using testing::IsEmpty;

namespace {

class MissionMenus : public GameFixture {
protected:
    // Settings that are passed replace the default, so a test that wants the daily notice out of
    // the way has to repeat it. The test about notices leaves it out on purpose.
    void start(const std::string& settings = "set daily_notice 1") {
        launchTown();
        setLanguage(LanguagePage::english, false);
        saveLayout(firstArea, {{ramenShop, 27}});
        play("set lv_0_0 1;" + settings + "; kill");
        passSplash();
    }
    void openAchievements() {
        hud().createAchMenu(0, true);
        play("wait 0.3");
    }
    void openMissions(int tab) {
        hud().createTownAchMenu(tab, true);
        play("wait 0.3");
    }
    void tap(const std::string& name) { play("tap " + name + "; wait 0.3"); }
    // Stops at the first paged list, counted from the front, which is the one of the menu on top.
    // Such a list must be on the screen, since the result is used without asking.
    static PagedList& list() {
        PagedList* found = nullptr;
        hud().visitFromFront([&](engine::Node& node) { return (found = dynamic_cast<PagedList*>(&node)) != nullptr; });
        return *found;
    }
    // Shop 6 twice on the island, and the pearls of the first recipe.
    void startOnIsland(int shopLevel) {
        launchTown();
        setLanguage(LanguagePage::english, false);
        saveLayout(pearlIsland, {{bakery, 0}, {bakery, 1}});
        play("set lv_0_6 " + std::to_string(shopLevel) + "; kill");
        passSplash();
        play("area 10");
        // Adds the difference, so there are exactly 100 pearls whatever the town started with: 30
        // would get 70 more.
        game().addPearl(100 - game().getMyPearl());
        hud().createCombine(true, RecipeKind::shop);
        play("wait 0.3");
    }
};

TEST_F(MissionMenus, ClaimStaysOnItsPageAndClaimAllPaysTheRestOnce) {
    start();
    // Clears whatever could already be claimed, so that the three missions filled up next are the
    // only ones that pay. The gold is read after both steps.
    for (const Achievement& entry : listAchievements()) entry.claim();
    for (const int id : {20, 60, 100}) missionAdd(id, -1, MISSION_MAX[id]);
    // The reward doubles with each step of rarity: 0 gives 5, 1 gives 10 and 2 gives 20.
    const auto worth = [](int id) { return 5 << MISSION_RARE[id]; };
    const int gold = game().getMyGold();
    openAchievements();
    EXPECT_EQ(list().pageCount(), 23);
    EXPECT_EQ(list().page(), 3);

    tap("en/btn_achivement_receive.png");
    EXPECT_EQ(game().getMyGold(), gold + worth(20));
    EXPECT_EQ(list().page(), 3);
    // Mission 20 was claimed by itself before, so this may add no more than the worth of 60 and
    // 100.
    play("tap en/btn_receive_in_bulk_off.png");
    play("wait 0.3");
    EXPECT_EQ(game().getMyGold(), gold + worth(20) + worth(60) + worth(100));
    EXPECT_EQ(list().page(), 3);
    tap("btn_hidden_achive_hint_off.png");
    tap("btn_close.png");
    tap("btn_tab_off.png");
    EXPECT_THAT(missing(), IsEmpty());
}

TEST_F(MissionMenus, CheckBoxesRestAfterATapAndCanEmptyTheList) {
    start();
    openAchievements();
    tap("btn_checkbox_on.png");
    // Comes while the boxes still rest from the first tap and so changes nothing: one tick is
    // left. The third tap clears that one too.
    tap("btn_checkbox_on.png");
    EXPECT_EQ(count("btn_check.png"), 1);
    tap("btn_checkbox_on.png");
    // An empty list has no cards and no mark for pages, just the picture that says there is
    // nothing here.
    EXPECT_EQ(count("small_frame.png"), 0);
    EXPECT_EQ(count("en/tx_nothing_here.png"), 1);
    EXPECT_EQ(count("missing_plist/description_page/slider_num_icon.png"), 0);
}

TEST_F(MissionMenus, WhereNothingIsLeftToDoTheListsSaySo) {
    start("set shop_mission_percent_0 5; set daily_notice 1");
    for (int id = 0; id < std::ssize(HIDE_MISSION_DATA); ++id) hideMissionAdd(id, true);
    openAchievements();
    tap("btn_hidden_achive_hint_off.png");
    EXPECT_EQ(count("en/tx_all_done.png"), 1);

    // Opens the mission and then finishes it, which leaves no town mission to be done.
    for (const bool asked : {true, false}) townAdd(Missions::commonRow, 0, asked);
    openMissions(TownMenuTab::town);
    // The number picks among equal pictures and counts from 0, so this is the second box.
    tap("btn_checkbox_on.png 1");
    EXPECT_EQ(count("en/tx_all_done.png"), 1);

    start("set shop_mission_percent_0 5; set daily_notice 1");
    openMissions(TownMenuTab::orders);
    tap("en/btn_goto_shopmission_off.png");
    // The list of orders stays without its message until the box is ticked.
    EXPECT_EQ(count("en/tx_shopmission_02.png"), 0);
    tap("btn_checkbox.png");
    EXPECT_EQ(count("en/tx_shopmission_02.png"), 1);
}

TEST_F(MissionMenus, NoticesComeOnceAndDayThreeHasFiveMissions) {
    start("set daily_mission_day 3; set season_notice 1");
    openMissions(TownMenuTab::daily);
    // Two notices come one after the other, and closing the first brings the second.
    for (int notice = 0; notice < 2; ++notice) {
        EXPECT_EQ(count("small_dialog.png"), 1);
        play("wait 1");
        tap("btn_close.png");
    }
    EXPECT_EQ(count("small_dialog.png"), 0);
    play("wheel 568 320 -1; wait 0.4");
    // Pages count from 0. The fifth mission stands alone on the second page.
    EXPECT_EQ(list().page(), 1);
    EXPECT_EQ(count("en/frame_daily_mission.png"), 1);
    tap("btn_close.png");
    for (int n = 0; n < 3; ++n) dailyComplete(false, n);
    // Opening the menu again must bring neither notice back.
    openMissions(TownMenuTab::last);
    EXPECT_EQ(count("small_dialog.png"), 0);
    EXPECT_THAT(missing(), IsEmpty());
}

TEST_F(MissionMenus, AMissionStaysNewUntilItsCardHasShown) {
    start("set daily_notice 1; set daily_mission_day 8");
    // Nine missions fill more than two pages, so one look at the menu cannot have shown them all.
    for (int index = 0; index < 9; ++index) townAdd(Missions::commonRow, index, true);
    const auto isNew = [](int tab) { return tab == TownMenuTab::daily ? isNewDaily() : isNewTown(); };
    for (const int tab : {TownMenuTab::daily, TownMenuTab::town}) {
        openMissions(tab);
        ASSERT_GT(list().pageCount(), 2);
        tap("btn_close.png");
        // Closing after the first page leaves later cards unseen, so both the tab and the mark in
        // the header must still tell of news.
        EXPECT_TRUE(isNew(tab) && hud().header->missionsAttention->visible);

        openMissions(tab);
        EXPECT_EQ(list().page(), 1);  // the next that has not been seen
        for (int page = 1; page < list().pageCount(); ++page) play("wheel 568 320 -1; wait 0.4");
        EXPECT_FALSE(isNew(tab));
        tap("btn_close.png");
    }
    // The mark stands for both tabs, so it is checked after the loop, when both have been looked
    // through.
    EXPECT_FALSE(hud().header->missionsAttention->visible);
}

TEST_F(MissionMenus, AMissionThatIsFinishedUnderItsCardIsNewAgain) {
    start();
    townAdd(Missions::commonRow, 0, true);
    openMissions(TownMenuTab::town);
    ASSERT_EQ(getTownStatus(Missions::commonRow, 0, false), TownMissionStatus::open);
    // The mission is finished while the menu still shows its card as open. Closing the menu must
    // not count that card as having shown the finished state.
    townAdd(Missions::commonRow, 0, false);
    tap("btn_close.png");
    EXPECT_EQ(getTownStatus(Missions::commonRow, 0, false), TownMissionStatus::completeUnseen);
}

TEST_F(MissionMenus, TownMissionPaysOnce) {
    start();
    // Several missions are opened in two rows but just one is finished, so a single claim button
    // may appear, and it must be gone once it has paid.
    for (const int index : {0, 1, 2, 17}) townAdd(Missions::commonRow, index, true);
    townAdd(game().nowArea, 0, true);
    townAdd(Missions::commonRow, 1, false);
    const int gold = game().getMyGold();
    openMissions(TownMenuTab::town);
    tap("en/btn_achivement_receive.png");
    EXPECT_EQ(game().getMyGold(), gold + TOWN_MISSION_BONUS[Missions::commonRow][1]);
    EXPECT_EQ(count("en/btn_achivement_receive.png"), 0);
    list().setPage(2);
    EXPECT_EQ(count("missing_plist/icon_people_050.png"), 1);
    EXPECT_THAT(missing(), IsEmpty());
}

TEST_F(MissionMenus, ChoiceOrderStoresNothingBeforeTheYesAndSwitchingOffDropsTheProduct) {
    start("set shop_mission_percent_0 1");
    // The value for "no product" is read from the game, to be compared again after the choice and
    // after the removal.
    const int noProduct = getShopExtraNum(ramenShop.number);
    openMissions(TownMenuTab::orders);
    tap("en/btn_goto_shopmission_off.png");
    tap("en/btn_confirm_off.png");
    tap("en/btn_orders_received_off.png");
    // Choosing a product only raises the question. Status and product must stay as they were until
    // the yes.
    tap("shop_product_question_frame_off.png");
    EXPECT_EQ(getShopMissionStatus(0, false), ShopMissionStatus::open);
    EXPECT_EQ(getShopExtraNum(ramenShop.number), noProduct);

    tap("en/UI/btn_yes.png");
    EXPECT_EQ(getShopMissionStatus(0, false), ShopMissionStatus::takenUnseen);
    EXPECT_EQ(getShopExtraNum(ramenShop.number), 2);
    tap("btn_back.png");
    tap("en/btn_shop_orders_received_off.png");
    // Giving up the order has to undo both things that the yes stored, the status and the product.
    tap("en/btn_remove_off.png");
    EXPECT_EQ(getShopMissionStatus(0, false), ShopMissionStatus::open);
    EXPECT_EQ(getShopExtraNum(ramenShop.number), noProduct);
    EXPECT_THAT(missing(), IsEmpty());
}

TEST_F(MissionMenus, TakingOnAnOrderAnnouncesTheMaterialItNeeds) {
    start("set shop_mission_percent_1 1; set daily_notice 1");
    play("tap btn_menu_open.png; wait 0.6; tap en/btn_townmaterial_shop.png; wait 0.6");
    // Looks through the categories first, so that what is new in the shop has been seen and the
    // badge starts out hidden.
    for (const std::string category : {"nature", "public_property", "object"}) tap("en/btn_" + category + "_off.png");
    tap("btn_close.png");
    // Kept as a reference while the menus come and go, so the footer and its fan have to outlive
    // them.
    const engine::Node& badge = *hud().footer->fan()->materialBadge;
    ASSERT_FALSE(badge.visible);

    // The buttons lead one into the next, so their order is the path to the second order.
    for (const char* button : {"btn_mission.png", "btn_tab_off.png", "en/btn_goto_shopmission_off.png",
                               "en/btn_confirm_off.png", "en/btn_orders_received_off.png"})
        tap(button);
    EXPECT_EQ(getShopMissionStatus(1, false), ShopMissionStatus::takenUnseen);
    EXPECT_TRUE(badge.visible);
}

TEST_F(MissionMenus, ARanksGiftPaysItsGoldOnlyTheFirstTime) {
    start("set townLv 3; set open_area_count 2");
    const int gold = game().getMyGold();
    play("tap btn_achievement.png; wait 0.6");
    tap("btn_tab_off.png");
    for (int visit = 0; visit < 2; ++visit) {
        tap("en/missing_plist/btn_view_gift.png");
        // Taps the celebration away, with a limit of 15 so that a dialog that never closes fails
        // the check below.
        for (int taps = 0; taps < 15 && hud().dialogs.shown(Container::townUp); ++taps)
            play("wait 1.5; tap 568 320; wait 0.3");
        ASSERT_FALSE(hud().dialogs.shown(Container::townUp));
        // The same sum after both visits: the first adds 10 and the second nothing.
        EXPECT_EQ(game().getMyGold(), gold + 10) << visit;
    }
}

TEST_F(MissionMenus, NothingIsCombinedThroughTheMaterialShop) {
    startOnIsland(500);
    // The point 288 130 is where the combine button lies in the tests below. With the material
    // shop opened on top, two taps there must not reach it.
    play("tap en/btn_matshop_off.png; tap 288 130; wait 0.3; tap 288 130; wait 0.3");
    EXPECT_EQ(game().getMyPearl(), 100);
}

TEST_F(MissionMenus, CombiningTakesShopsAndPearlsOnce) {
    startOnIsland(500);
    // The second tap falls on the same button right away and must not combine again. The 100
    // pearls and both bakeries are used up by one recipe.
    play("tap 288 130; tap 288 130; wait 0.5; tap 568 320; wait 1.8");
    EXPECT_EQ(game().getMyPearl(), 0);
    EXPECT_EQ(game().countStanding(bakery), 0);
    EXPECT_TRUE(game().isCombined(RecipeKind::shop, 0));
    EXPECT_EQ(count("en/success.png"), 1);
    // A piece of confetti may show any of ten pictures, from confetti_01.png to confetti_10.png,
    // so the pieces are added up over all of them.
    const auto confetti = [&] {
        int pieces = 0;
        for (int frame = 1; frame <= 10; ++frame) pieces += count(engine::fillIn("confetti_%02d.png", frame));
        return pieces;
    };
    play("wait 3");
    EXPECT_EQ(confetti(), 15);
    // The first tap takes the confetti away and the next one leads home.
    play("tap 568 320; wait 0.2");
    EXPECT_EQ(confetti(), 0);
    play("tap 568 320; wait 0.3");
    EXPECT_TRUE(hud().isHome());
    EXPECT_THAT(missing(), IsEmpty());
}

TEST_F(MissionMenus, CombineMenuRefusesLowShopsAndGivesItsSheetsBack) {
    // One level below the 500 that suffices above, so the tap must leave the pearls alone.
    startOnIsland(499);
    play("tap 288 130; wait 0.3");
    EXPECT_EQ(game().getMyPearl(), 100);
    tap("btn_close.png");
    // Read when the first menu is closed, so that whatever the second menu and its visit to the
    // material shop load has to be released again.
    const engine::Value before = play("sheets");
    hud().createCombine(true, RecipeKind::facility);
    play("wait 0.3");
    tap("en/btn_sml_townmat_off.png");
    tap("btn_close.png");
    EXPECT_TRUE(play("sheets") == before);
    EXPECT_THAT(missing(), IsEmpty());

    // Counts the entries with index 30, which must be absent until that recipe is unlocked and
    // then appear once.
    const auto listed = [] { return std::ranges::count(listRecipes(RecipeKind::shop), 30, &ListedRecipe::index); };
    EXPECT_EQ(listed(), 0);
    unlockCombineShop(30);
    EXPECT_EQ(listed(), 1);
}

}  // namespace
