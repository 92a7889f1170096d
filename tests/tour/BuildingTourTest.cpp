/*
 * Walks through the screens for building: the menus of a map tile, the catalogue, the material
 * shop and the combining of recipes. A test first brings the town into a chosen state through the
 * save, the script commands or the game's own calls, then taps buttons by their picture names and
 * gives each view a name through see, seeAllOfList or photograph. The steps hang together, since a
 * tap needs the menu that an earlier step has opened.
 */
#include "catalogue/MenuLayer.h"
#include "driver/Builder.h"
#include "driver/Owning.h"
#include "map/AreaMap.h"
#include "map/MainLayer.h"
#include "missions/Draws.h"
#include "missions/Recipes.h"
#include "missions/Unlocks.h"
#include "tour/Tour.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Layout.h"
#include "town/tables/CombineTables.h"
#include "ui/UILayer.h"
#include "ui/combine/CombineResult.h"

using namespace engine;
using namespace items;

namespace {

TEST_P(Tour, MenusOfTheMap) {
    enterTown(4);
    game().resetStage(-1);
    hud().mainLayer->changeArea();
    play("tap tile 27");
    photograph("map-build");
    tap("btn_put_shop.png");
    see("catalogue-young-shops");
    tap("shop_cat_service_off.png");
    see("catalogue-no-shops");
    tap("shop_cat_all_off.png");
    tap("btn_close.png");
    // The catalogue is closed by now, so the purchase goes straight to the rules.
    game().buyShop(0, BuildType::shop);
    photograph("map-placing");
}

TEST_P(Tour, MoveMenu) {
    enterTown(4);
    // Layout and level go into the save while the town runs, so the app is killed and passes its
    // splash again to start from them. The gold follows after that.
    saveLayout(firstArea, {{ramenShop, 27}});
    play("set lv_0_0 99; kill");
    passSplash();
    game().addGold(30);
    play("tap tile 27");
    photograph("map-move", 0.6);
    tap("btn_put_shop_lvup.png");
    see("map-upgrade");
}

TEST_P(Tour, MoveMenuWithMoreButtons) {
    enterTown(4);
    ownEverything();  // among it a poster, for which this shop has room
    game().resetStage(-1);
    unlockShop(pennyCandyStore.number);
    // The taps on tiles 27 and 10 below need these two in place, so the test stops here if either
    // is refused.
    ASSERT_TRUE(placeItem(pennyCandyStore, 27));
    ASSERT_TRUE(placeItem(straightRiver, 10));  // a river
    hud().mainLayer->changeArea();
    play("night 1; wait 0.4; tap tile 27");
    photograph("map-move-materials", 0.6);
    // The button's picture differs by language, hence the lookup through inLanguage.
    EXPECT_EQ(count(inLanguage("btn_remove.png")), 1);
    tap("btn_put_town_material.png");
    see("map-move-materials-list");
    tap("btn_close.png");
    hud().mainLayer->map().crowd.hideAll();  // a bird on the water would take the tap
    play("tap tile 10");
    photograph("map-move-light", 0.6);
    tap("btn_light_on.png");
    photograph("map-move-light-off");
}

TEST_P(Tour, Catalogue) {
    enterGrownTown();
    play("set gold_buy_item \"\"");  // whatever stands in the town, gold buys something
    ownEverything();
    combineEverything();
    MenuLayer menu;
    // This menu belongs to the test, so a timer of the hud has to call its process. The timer
    // holds `menu` by reference and must be cancelled before the menu goes out of scope, as the
    // last line does.
    const Timer ticking = hud().every(0, [&](float dt) { menu.process(dt); });
    // One menu object shows the kinds in turn, so it is closed before each opening, even the
    // first, when nothing is open yet.
    const auto open = [&](int kind, const std::string& name) {
        menu.closeMenu();
        menu.createMenu(kind, hud(), false);
        seeAllOfList("catalogue-" + name);
    };
    open(BuildMenu::shops, "shops");
    // Meant to lie far beyond the end of the list, to stop at its last entries.
    scrollTo(1'000'000);
    see("catalogue-shops-last");
    open(BuildMenu::facilities, "facilities");
    open(BuildMenu::materials, "ground");
    // The tab's name makes both the button and the view: "nature" taps btn_nature_off.png and is
    // seen as catalogue-nature. The ground needs no tap, as the menu opens on it.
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
    menu.closeMenu();
    menu.createSPMenu(34, hud(), 1);
    seeAllOfList("catalogue-special");
    menu.closeMenu();
    menu.createFullShopDialog(hud());
    see("catalogue-full");
    hud().cancel(ticking);
}

TEST_P(Tour, CatalogueHints) {
    // With these three at 0 the hints come up again: about the bookmarks, the layouts and the
    // extra look.
    enterTown(4, "set tutoral_19 0; set tutoral_21 0; set tutoral_23 0");
    MenuLayer menu;
    const Timer ticking = hud().every(0, [&](float dt) { menu.process(dt); });
    game().addGold(100);
    menu.createMenu(BuildMenu::materials, hud(), false);
    see("catalogue-young-ground");
    tap("btn_page_bookmark_off.png");
    // A tap anywhere leads from one hint to the next, so the names must stand in the order in
    // which the hints come.
    for (const char* page : {"hint-bookmark", "hint-bookmark-list"}) {
        see(page, 1.1);
        tapAnywhere();
    }
    tap("btn_thumbnail_off.png");
    see("hint-layouts", 1.1);
    tapAnywhere();
    // The same button again, since its first tap led to the hint.
    tap("btn_thumbnail_off.png");
    tap("btn_nature_off.png");
    see("catalogue-young-thumbnails");
    tap("btn_default_off.png");
    // Only now, because the young views above are to show a catalogue with little in it.
    ownEverything();
    tap("btn_public_property_off.png");
    for (const char* page : {"hint-extra-look", "hint-extra-look-more"}) {
        see(page, 1.1);
        EXPECT_EQ(count("small_dialog.png"), 1);
        tapAnywhere();
    }
    see("catalogue-extra-look");
    hud().cancel(ticking);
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
    play("wait 0.3");
    game().eventId = SeasonEventId::christmas2021;
    // Each pair is a machine and its number of draws: 23 is drawn three times, 18 as often as a
    // group has prizes to draw, for the complete group seen at the end. All this comes before the
    // lottery's tab is opened.
    for (const auto& [machine, draws] : {std::pair{23, 3}, {18, Collection::drawnPerGroup}})
        for (int draw = 0; draw < draws; ++draw) gachaSPItem(machine);
    tap("btn_tab_off.png");
    seeAllOfList("materials-lottery");
    scrollTo(600);
    see("materials-lottery-complete");
}

TEST_P(Tour, Combining) {
    enterGrownTown();
    play("area 10");
    // Goes by the size of the table, so a recipe added to PEARL_SHOP_NEED is unlocked as well.
    for (int recipe = 0; recipe < std::ssize(PEARL_SHOP_NEED); ++recipe) unlockCombineShop(recipe);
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
    // Nothing is combined here: the result is handed to the dialog directly, so the test needs no
    // materials for it.
    hud().dialogs.show<CombineResult>(Container::reward, danceStudio, 0);
    see("combine-result", 1);
    tapAnywhere();
    see("combine-summary", 1.1);
}

}  // namespace
