/*
 * Leads the tour through the map, the catalogue, the town's menus and the dialogs for ranks,
 * rewards, logins and seasons. Each test enters a town, brings the game into the state it needs by
 * direct calls or `set` commands, opens a screen, and hands it to see(), seeAllOfList() or read()
 * for measuring. Grown towns serve for full lists, low levels for what a beginner sees. Dialogs
 * are closed between unrelated screens, because the helpers look at the front-most window.
 */
#include "tour/Tour.h"

#include <ranges>

#include "catalogue/MenuLayer.h"
#include "driver/Finder.h"
#include "engine/core/Format.h"
#include "map/MainLayer.h"
#include "missions/Ghosts.h"
#include "missions/SeasonLogins.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "town/Layout.h"
#include "town/ShopIds.h"
#include "town/ShopManager.h"
#include "town/tables/CombineTables.h"
#include "town/tables/MissionTables.h"
#include "town/tables/SpecialItemTables.h"
#include "ui/UILayer.h"
#include "ui/combine/CombineResult.h"
#include "ui/login/OfflineDialog.h"
#include "ui/townup/ReviewPrompt.h"
#include "ui/townup/TownUpDialog.h"

using namespace engine;

namespace {

// Fills the collection with the combined shops, the special items and the materials of all listed
// types. The bounds come from the tables and the game, so new entries are included by themselves.
// Call it before a menu is created that should show them.
void ownEverything(GameManager& game) {
    for (int recipe = 0; recipe < std::ssize(PEARL_SHOP_NEED); ++recipe) game.collection.combinedShops.append({recipe});
    for (int group = 0; group < Collection::groupCount; ++group)
        for (int entry = 0; entry < SP_ITEM_DATA[group].size(); ++entry) game.getSpLogin(group, entry);
    for (const int type : materialTypes)
        for (int index = 0; index < game.getLockedMaterialSize(type); ++index) game.unlockMaterial(type, index);
}

TEST_P(Tour, MenusOfTheMap) {
    enterTown(4);
    game().resetStage(-1);
    hud().mainLayer->changeArea();
    play("tap tile 27");
    // Unlike see(), photograph() doesn't measure texts, so the labels of the bare map are left out
    // here. It still fails if a greeting covers the map.
    photograph("map-build");
    tap("btn_put_shop.png");
    see("catalogue-young-shops");
    tap("shop_cat_service_off.png");
    see("catalogue-no-shops");
    tap("shop_cat_all_off.png");
    tap("btn_close.png");
    // Bought by a direct call after the catalogue was closed, so the picture shows the map with
    // the shop being placed.
    game().buyShop(0, BuildType::shop);
    photograph("map-placing");
}

TEST_P(Tour, MoveMenu) {
    enterTown(4);
    // Layout and shop level are both written to the save before the kill, and the game takes them
    // up when it starts again. Tile 27 must match the one tapped below: in the test above the same
    // tap on a tile without this shop leads to the build menu.
    saveLayout(firstArea, {{{BuildType::shop, 0}, 27}});
    play("set lv_0_0 99; kill");
    passSplash();
    game().addGold(30);
    play("tap tile 27");
    photograph("map-move", 0.6);
    tap("btn_put_shop_lvup.png");
    see("map-upgrade");
}

TEST_P(Tour, Catalogue) {
    enterGrownTown();
    ownEverything(game());
    MenuLayer menu;
    // This menu belongs to the test, so the test must pass it the passing time itself, through a
    // timer of the HUD. The callback holds a reference to the local menu, which is why the timer
    // is cancelled before the test ends.
    const Timer ticking = hud().every(0, [&](float dt) { menu.process(dt); });
    const auto open = [&](int kind, const std::string& name) {
        // Closes what the previous call opened, so that one menu stands in front at a time. On the
        // first call nothing is open yet.
        menu.closeMenu();
        menu.createMenu(kind, hud(), false);
        seeAllOfList("catalogue-" + name);
    };
    open(BuildMenu::shops, "shops");
    scrollTo(1'000'000);
    see("catalogue-shops-last");
    open(BuildMenu::facilities, "facilities");
    open(BuildMenu::materials, "ground");
    // std::string, so that the names can be joined with + below.
    for (const std::string tab : {"nature", "public_property", "object"}) {
        tap("btn_" + tab + "_off.png");
        seeAllOfList("catalogue-" + tab);
    }
    tap("btn_goldbuy.png");
    see("catalogue-question");
    tap("btn_close.png");
    scrollTo(30300);
    see("catalogue-prizes");
    tap("btn_subcategory_off.png");
    tap("btn_thumbnail_off.png");
    see("catalogue-filter");
    scrollTo(9000);
    see("catalogue-thumbnails");
    tap("btn_page_bookmark_off.png");
    see("catalogue-no-bookmarks");
    // The special and the full-shop dialogs come from the same MenuLayer, so its current menu is
    // closed before each.
    menu.closeMenu();
    menu.createSPMenu(34, hud(), 1);
    seeAllOfList("catalogue-special");
    menu.closeMenu();
    menu.createFullShopDialog(hud());
    see("catalogue-full");
    // Must come before `menu` goes out of scope, or the next tick would use a destroyed object.
    hud().cancel(ticking);
}

TEST_P(Tour, CatalogueHints) {
    // enterTown() puts these behind storiesTold() in its command line, so the zeros win over
    // anything set there for the same two keys.
    enterTown(4, "set tutoral_19 0; set tutoral_21 0");
    MenuLayer menu;
    const Timer ticking = hud().every(0, [&](float dt) { menu.process(dt); });
    game().addGold(100);
    menu.createMenu(BuildMenu::materials, hud(), false);
    see("catalogue-young-ground");
    tap("btn_page_bookmark_off.png");
    // Two pages of one hint follow each other, and a tap at any point leads on. tapAnywhere()
    // doesn't wait, so the pause before the next page is the 1.1 given to see().
    for (const char* page : {"hint-bookmark", "hint-bookmark-list"}) {
        see(page, 1.1);
        tapAnywhere();
    }
    tap("btn_thumbnail_off.png");
    see("hint-layouts", 1.1);
    tapAnywhere();
    // The same button a second time: the first tap brought up the hint, and this one comes after
    // it was dismissed.
    tap("btn_thumbnail_off.png");
    tap("btn_nature_off.png");
    see("catalogue-young-thumbnails");
    hud().cancel(ticking);
}

TEST_P(Tour, ShopPanel) {
    enterGrownTown();
    game().resetShopExtra(0, 1);
    // Three calls for shop 0 and one for shop 1, made before the panel is created so that it shows
    // the result.
    for (const int shop : {0, 0, 0, 1}) ShopManager::get().unlockProduct(shop);
    hud().createLvupMenu(true);
    seeAllOfList("shops-levels");
    scrollTo(3600);
    see("shops-levels-later");
    // The later part of the list was only for the picture; the buttons tapped next are looked for
    // at its start.
    scrollTo(0);
    tap("missing_plist/description_page/btn_bonus_detail.png");
    see("shops-bonus");
    tap("btn_close.png");
    // Index 1 takes the second such button from the front, not the first.
    tap("missing_plist/btn_upgrade.png", 1);
    see("shops-upgrade");
    tap("btn_close.png");
    tap("btn_tab_off.png");
    seeAllOfList("shops-goods");
    // "3" and "b" complete the picture's name, giving shop_01_product_3.png and
    // shop_01_product_b.png.
    for (const auto& [product, name] : {std::pair{"3", "shops-product"}, {"b", "shops-extra"}}) {
        tap(format("shop_01_product_%s.png", product));
        see(name);
        tap("btn_close.png");
    }
    tap("btn_lottery.png");
    see("shops-drum", 2.9);
    // Counts from the previous picture, not from the tap: 0.55 + 2.9 + 2.6 makes 6.05 in all.
    see("shops-drawn", 2.6);
}

TEST_P(Tour, Areas) {
    enterTown(8);
    hud().createAreaMenu(false);
    see("areas-young");
    // Launches the game a second time within this test, so nothing of the young town's menu is
    // left over.
    enterGrownTown();
    for (int area = 1; area <= areaTotal; ++area)
        if (area != pearlIsland) game().townAdd(area, 0, true);
    // Created after the requests were added, so that the map of areas can show them.
    hud().createAreaMenu(false);
    see("areas-all");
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
    // The reset runs on while the test waits: this is read 0.55 + 1.5 + 13 = 15.05 after the tap
    // on yes.
    see("areas-reset-done", 13);
    closeDialogs();
    hud().showStory();
    see("areas-story");
}

TEST_P(Tour, Achievements) {
    enterGrownTown();
    game().eventId = SeasonEventId::halloween2021;
    // Steps by two, so hidden missions 0, 2, 4 and so on are added and the odd ones are not; the
    // list then holds both kinds.
    for (int id = 0; id < std::ssize(HIDE_MISSION_DATA); id += 2) game().hideMissionAdd(id, true);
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
    // Page numbers start at 0, so this is the second page. seeAllOfList() has read it already, but
    // took its picture on the first.
    turnTo(1);
    see("achievements-ranks-last");
}

TEST_P(Tour, Missions) {
    enterGrownTown("set daily_mission_day 21");
    // All of this happens before the menu is created, as the notices below depend on what has been
    // completed.
    for (int n = 0; n < std::ssize(SEASON_MISSION_REWARD); ++n) game().unlockSeasonMission(n);
    for (int n = 0; n < 42; ++n) game().dailyComplete(false, n);
    game().getDailyBonus(false, 3);
    hud().createTownAchMenu(TownMenuTab::daily, true);
    // The notices lie on top of each other, so closing the first uncovers the second, and closing
    // that one uncovers the list.
    for (const char* notice : {"missions-daily-notice", "missions-season-notice"}) {
        see(notice);
        tap("btn_close.png");
    }
    seeAllOfList("missions-daily");
    turnTo(10);
    see("missions-season");

    // Each is read as a request, and again as thanks.
    for (const bool asked : {true, false}) {
        // Row 0 is included here, while the areas below stop at 1. Running through both values of
        // `asked` in this order turns the requests into thanks.
        for (int row = 0; row <= areaTotal; ++row)
            for (int index = 0; index < TOWN_MISSION_ICON[row].size(); ++index) game().townAdd(row, index, asked);
        for (int area = areaTotal; area > 0; --area) {
            game().nowArea = area;
            hud().createTownAchMenu(TownMenuTab::town, false);
            seeAllOfList(asked ? "missions-town" : "missions-town-done");
        }
    }
}

TEST_P(Tour, Orders) {
    enterGrownTown("set daily_notice 1");
    const auto stepAll = [](int step) {
        for (int n = 0; n < std::ssize(SHOP_MISSION_DATA); ++n) game().shopMissionFinish(n, step);
    };
    const auto seeShops = [this](const std::string& name) {
        // The menu is opened for the shop of each order, last to first, and read every time. Only
        // the shop left open at the end, that of the first order, is photographed.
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
    // The tap on yes dealt with a single order; this brings all of them to the same step, so the
    // list of taken orders is full.
    stepAll(ShopMissionStep::takeOn);
    hud().createTownAchMenu(TownMenuTab::orders, false);
    seeAllOfList("orders-taken");
    stepAll(ShopMissionStep::achieve);
    seeShops("orders-done");
}

TEST_P(Tour, Combining) {
    enterGrownTown();
    play("area 10");
    // Unlocks every recipe before the menu is created, so the rows far to the right, which
    // scrollTo() goes to, have something to show.
    for (int recipe = 0; recipe < std::ssize(PEARL_SHOP_NEED); ++recipe) game().unlockCombineShop(recipe);
    hud().createCombine(true, RecipeKind::shop);
    see("combine-shops");
    scrollTo(15000);
    see("combine-shops-later");
    tap("btn_sml_townmat_off.png");
    scrollTo(9000);
    see("combine-materials");
    tap("btn_sml_public_off.png");
    see("combine-facility");
    closeDialogs();
    // Shown directly, without combining anything, so the result doesn't depend on the recipes or
    // the materials owned.
    hud().dialogs.show<CombineResult>(Container::reward, Item{BuildType::shop, 1007}, 0);
    see("combine-result", 1);
    tapAnywhere();
    see("combine-summary", 1.1);
}

TEST_P(Tour, MaterialShop) {
    enterGrownTown();
    hud().openMaterialShop();
    seeAllOfList("materials-ground");
    for (const std::string tab : {"nature", "object", "public_property"}) {
        tap("btn_" + tab + "_off.png");
        seeAllOfList("materials-" + tab);
    }
    tap("btn_goldbuy.png", 1);
    see("materials-question");
    tap("UI/btn_opne.png");
    see("materials-bought");
    tapAnywhere();
    // tapAnywhere() returns without waiting, unlike tap(), so the dialog is given its time to go
    // here.
    play("wait 0.3");
    game().eventId = SeasonEventId::christmas2021;
    // Machine 23 is drawn from three times, machine 18 as often as a group has prizes, so the
    // lottery shows one group begun and one complete.
    for (const auto& [machine, draws] : {std::pair{23, 3}, {18, Collection::drawnPerGroup}})
        for (int draw = 0; draw < draws; ++draw) game().gachaSPItem(machine);
    tap("btn_tab_off.png");
    seeAllOfList("materials-lottery");
    scrollTo(600);
    see("materials-lottery-complete");
}

TEST_P(Tour, RisingInRank) {
    enterTown(8);
    for (int page = TownUpDialog::rank; page <= TownUpDialog::gold; ++page) {
        // Goes down by two levels at a time. The lowest one is still open after the loop and is
        // the one see() photographs.
        for (int level = maxTownLevel - 1; level > 0; level -= 2) {
            hud().showTownUp(0, page, level);
            play("wait 0.25");
            read();
        }
        see(format("rank-%d", page), 1.1);
    }
    for (int level = 1; level <= maxTownLevel; ++level) {
        game().progress.townLv = level;
        // The same rule as in enterTown(): level 7 gives 7 / 2 + 1 = 4 areas. Both values must be
        // set before getAreaMaterials() is asked, since the number of pages follows from its
        // answer.
        game().progress.openAreaCount = level / 2 + 1;
        const int materials = int(game().getAreaMaterials().size());
        for (int page = 0; page < materials + 3; ++page) {
            hud().showLimitGift(page);
            play("wait 0.25");
            // Marks the last page when it has more than four materials to sum up: with 5 materials
            // the pages run from 0 to 7, and page 7 is photographed.
            const bool fullSummary = page == materials + 2 && materials > 4;
            // All pages are read, but pictures are kept to level 2 and the full summaries. Both
            // branches return void, which the conditional operator allows.
            level == 2 || fullSummary ? see(format("gift-%d-%d", level, page)) : read();
        }
    }
    closeDialogs();
    Dialog::openOver<ReviewPrompt>(hud(), Game::SCREEN_CENTER, 20);
    see("review");
}

TEST_P(Tour, Rewards) {
    enterTown(4, "set new_materialya_1 0");
    hud().showNewMaterialDialog(BuildType::property, 2218, BuildType::property, 2219);
    see("reward-items", 1.3);
    closeDialogs();
    hud().showNewMaterialDialog(BuildType::shop, 1040);
    see("reward-recipe", 1.3);
    // A tap leads from the recipe to its second state in the same dialog, so nothing is closed in
    // between.
    tapAnywhere();
    see("reward-recipe-early", 1.3);
    closeDialogs();
    hud().createNewInfor();
    see("reward-ruins", 1.3);
}

TEST_P(Tour, ComingBack) {
    // Noon on days in six different months, in rising order, so the clock moves forward from one
    // to the next. The months also keep the picture names apart.
    constexpr LocalTime calendarDates[] = {{2021, 4, 5, 12},   {2021, 6, 17, 12},  {2021, 8, 9, 12},
                                           {2021, 10, 25, 12}, {2021, 12, 23, 12}, {2022, 2, 22, 12}};
    enterGrownTown("set login_day 7");
    hud().showLoginBonus();
    see("login-board", 1);
    closeDialogs();
    hud().dialogs.open<OfflineDialog>(Container::offline, game().getMyMoney(), ScreenVideo{});
    see("login-offline");
    closeDialogs();
    for (const LocalTime& date : calendarDates) {
        // The clock is moved before the check, as the calendar that opens depends on the date.
        play(format("clock %lld", session->clock.epochOf(date)));
        hud().checkEventLogin();
        // Two digits for the month, so April becomes "login-calendar-04". The name must begin with
        // "login", or the greeting would count as being in the way.
        see(format("login-calendar-%02d", date.month), 3.6);
        closeDialogs();
    }
}

TEST_P(Tour, Seasons) {
    enterTown(8);
    for (const int event : {SeasonEventId::halloween2021, SeasonEventId::christmas2021}) {
        game().eventId = event;
        hud().createinforDialog(0);
        see(format("season-banner-%d", event));
    }
    // The banner of the event set last is in front; closing it brings up the next one.
    tap("btn_close.png");
    see("season-banner-santa");
    closeDialogs();
    game().addEventItem(60);
    hud().openEventMenu();
    seeAllOfList("season-exchange");
    play(format("set xmas_video_time %lld", session->clock.now()));
    tap("btn_ad_xmas20_ticketget.png");
    see("season-ticket-video");
    tap("btn_close.png");
    // The first tap closes the question about the video, this one the event menu beneath it.
    tap("btn_close.png");

    game().eventId = SeasonEventId::newYear2022;
    // Event and clock are changed together, before the banner is created, so that both agree when
    // it opens.
    play(format("clock %lld", session->clock.epochOf({2022, 1, 3, 12})));
    hud().createinforDialog(0);
    see("season-banner-24");
    tap("btn_close.png");
    see("season-fortune");
    tap("btn_fortune.png");
    see("season-fortune-shaking", 1);
    see("season-fortune-card", 4.5);
}

TEST_P(Tour, WheelAndGhostBook) {
    enterGrownTown("set tutoral_25 0");
    hud().createLuckyDraw(true);
    see("wheel");
    tap("btn_stop_off.png");
    see("wheel-prize", 12);
    closeDialogs();
    // Book entries are numbered on from firstGhostEntry, one for each ghost, so the book opens
    // with all of them newly found.
    for (int ghost = 0; ghost < ghostCount; ++ghost) game().addBook(Book::people, firstGhostEntry + ghost);
    hud().createGhostBook();
    see("ghosts-introduction");
    tap("btn_close.png");
    see("ghosts-new");
    closeDialogs();
    // Opened again to show the book as it looks once the introduction and the new entries have
    // been seen.
    hud().createGhostBook();
    see("ghosts");
    tap("btn_front_158.png");
    see("ghosts-page");
}

// Without this no TEST_P would run: it makes one test of each body for every entry of `languages`.
INSTANTIATE_TEST_SUITE_P(In, Tour, testing::ValuesIn(languages),
                         [](const auto& info) { return std::string(info.param.code); });

}  // namespace
