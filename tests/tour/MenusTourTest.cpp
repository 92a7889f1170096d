/*
 * Walks through the town's menus for shops, areas, achievements, missions and orders, and has
 * their texts measured. A test enters a town, changes the game's state by direct calls, opens a
 * menu through hud(), then moves on by taps. State is set before the menu that shows it is
 * created. The tests assert nothing themselves: failures come from see(), read(), tap() and the
 * fixture's TearDown().
 */
#include <ranges>
#include "engine/core/Format.h"
#include "missions/Achievements.h"
#include "missions/DailyMissions.h"
#include "missions/ShopMissions.h"
#include "missions/TownMissions.h"
#include "tour/Tour.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/ShopExtras.h"
#include "town/ShopManager.h"
#include "town/tables/MissionTables.h"
#include "ui/UILayer.h"

using namespace engine;
using namespace items;

namespace {

TEST_P(Tour, ShopPanel) {
    enterGrownTown();
    resetShopExtra(ramenShop.number, 1);
    // The repeated 0 is meant: shop 0 goes through unlockProduct three times, shop 1 once.
    for (const int shop : {0, 0, 0, 1}) ShopManager::get().unlockProduct(shop);
    hud().createLvupMenu(true);
    seeAllOfList("shops-levels");
    scrollTo(3600);
    see("shops-levels-later");
    // Back to the start first, because tap() picks its picture by order from the front and the
    // next ones belong to the start of the list.
    scrollTo(0);
    tap("missing_plist/description_page/btn_bonus_detail.png");
    see("shops-bonus");
    tap("btn_close.png");
    tap("missing_plist/btn_upgrade.png", 1);
    see("shops-upgrade");
    tap("btn_close.png");
    tap("btn_tab_off.png");
    seeAllOfList("shops-goods");
    // Naming std::pair once is enough for the list's type to be deduced; the second braces are
    // then converted to that same pair.
    for (const auto& [product, name] : {std::pair{"3", "shops-product"}, {"b", "shops-extra"}}) {
        tap(fillIn("shop_01_product_%s.png", product));
        see(name);
        tap("btn_close.png");
    }
    tap("btn_lottery.png");
    // Waits add up: tap() has already waited 0.55, so the drum is read after 3.45 and the drawn
    // prize after 6.05.
    see("shops-drum", 2.9);
    see("shops-drawn", 2.6);
}

TEST_P(Tour, Areas) {
    enterTown(8);
    hud().createAreaMenu(false);
    see("areas-young");
    enterGrownTown();
    for (int area = 1; area <= areaTotal; ++area)
        if (area != pearlIsland) townAdd(area, 0, true);
    hud().createAreaMenu(false);
    see("areas-all");
    // std::string rather than const char*, since two C strings can't be joined with +.
    for (const std::string area : {"03", "04"}) {
        tap("btn_area_" + area + ".png");
        see("areas-zoom-" + area);
        tap("btn_back.png");
    }
    closeDialogs();
    play("area 12");
    hud().showTownBonusDetail();
    seeAllOfList("areas-bonus");
    closeDialogs();
    hud().createClearMenu();
    see("areas-reset");
    tap("UI/btn_yes.png");
    see("areas-resetting", 1.5);
    see("areas-reset-done", 13);
    closeDialogs();
    hud().showStory();
    see("areas-story");
}

TEST_P(Tour, Achievements) {
    enterGrownTown();
    game().eventId = SeasonEventId::halloween2021;
    for (int id = 0; id < std::ssize(HIDE_MISSION_DATA); id += 2) hideMissionAdd(id, true);
    hud().createAchMenu(0, true);
    seeAllOfList("achievements");
    tap("btn_achivement_receive.png");
    see("achievements-claim-all");
    tap("btn_close.png");
    tap("btn_hidden_achive_hint_off.png");
    see("achievements-hints");
    tap("btn_close.png");
    tap("btn_tab_off.png");
    seeAllOfList("achievements-ranks");
    // seeAllOfList() ends by turning back to page 0, so the last page must be turned to again for
    // its picture.
    turnTo(1);
    see("achievements-ranks-last");

    // Once completed, they show in every season.
    for (int id = 0; id < std::ssize(HIDE_MISSION_DATA); ++id)
        game().missions.hidden.set(id, HIDE_MISSION_DATA[id].target);
    tap("btn_tab_off.png");
    seeAllOfList("achievements-hidden");
}

TEST_P(Tour, Missions) {
    enterGrownTown("set daily_mission_day 21");
    for (int n = 0; n < std::ssize(SEASON_MISSION_REWARD); ++n) unlockSeasonMission(n);
    for (int n = 0; n < 42; ++n) dailyComplete(false, n);
    getDailyBonus(false, 3);
    hud().createTownAchMenu(TownMenuTab::daily, true);
    for (const char* notice : {"missions-daily-notice", "missions-season-notice"}) {
        see(notice, 1.2);
        tap("btn_close.png");
    }
    seeAllOfList("missions-daily");
    turnTo(10);
    see("missions-season");

    // Each is read as a request, and again as thanks.
    for (const bool asked : {true, false}) {
        for (int row = 0; row <= areaTotal; ++row)
            for (int index = 0; index < TOWN_MISSION_ICON[row].size(); ++index) townAdd(row, index, asked);
        for (int area = areaTotal; area > 0; --area) {
            // The menu is created anew for each area, after nowArea is set. All areas share one
            // picture name, so their pictures go to the same path.
            game().nowArea = area;
            hud().createTownAchMenu(TownMenuTab::town, false);
            seeAllOfList(asked ? "missions-town" : "missions-town-done");
        }
    }
}

TEST_P(Tour, Orders) {
    enterGrownTown("set daily_notice 1");
    const auto stepAll = [](int step) {
        for (int n = 0; n < std::ssize(SHOP_MISSION_DATA); ++n) shopMissionFinish(n, step);
    };
    const auto seeShops = [this](const std::string& name) {
        // Going backwards leaves the shop of the table's first order open at the end, so that is
        // the one see() photographs and the one later taps work on. The others are read without a
        // picture.
        for (const ShopMission& order : SHOP_MISSION_DATA | std::views::reverse) {
            hud().createTownAchMenu(TownMenuTab::firstShop + order.shop, false);
            read();
        }
        see(name);
    };
    stepAll(ShopMissionStep::open);
    hud().createTownAchMenu(TownMenuTab::orders, true);
    see("orders-none");
    tap("btn_goto_shopmission_off.png");
    see("orders-shops");
    seeShops("orders-open");
    tap("btn_orders_received_off.png", 1);
    see("orders-choice");
    tap("shop_product_question_frame_off.png");
    see("orders-confirm");
    tap("UI/btn_yes.png");
    stepAll(ShopMissionStep::takeOn);
    hud().createTownAchMenu(TownMenuTab::orders, false);
    seeAllOfList("orders-taken");
    stepAll(ShopMissionStep::achieve);
    seeShops("orders-done");
}

}  // namespace
