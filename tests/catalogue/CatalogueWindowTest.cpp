/*
 * Checks the catalogue window through its nodes, its list offset and the picture sheets held in
 * memory. The tests use the fixture to open a menu, press its buttons and run driver commands,
 * then judge the result by which pictures are visible. The long walks share walkThrough(), which
 * scrolls a list cell by cell and compares the loaded sheets with a set taken beforehand. That set
 * must be taken before the window opens, and the window must be closed before the last comparison.
 */
#include <set>

#include "catalogue/CatalogueFixture.h"
#include "catalogue/CategoryTicks.h"
#include "catalogue/Entries.h"
#include "catalogue/MenuLayer.h"
#include "catalogue/Rows.h"
#include "driver/Finder.h"
#include "engine/core/Format.h"
#include "engine/sprite/Pictures.h"
#include "foundation/LocaleManager.h"
#include "kit/Dialogs.h"
#include "missions/NewMarks.h"
#include "sprites/night/NightOverlay.h"
#include "sprites/sheets/SheetPaths.h"
#include "town/GameLanguage.h"
#include "town/ItemNames.h"
#include "town/Prices.h"
#include "town/ShopOrder.h"
#include "ui/header/Header.h"

using namespace engine;
using namespace items;

namespace {

using Sheets = std::set<std::string>;

const std::vector<std::string> nothing;
// Indexed together with materialTypes, so both must keep the same order. With "_off.png" added, a
// name gives the button of a tab that is not chosen.
constexpr const char* materialTabs[] = {"btn_ground", "btn_nature", "btn_public_property", "btn_object"};

// A set keeps the names sorted, which std::ranges::includes needs of both its ranges.
Sheets loadedSheets() {
    const std::vector<std::string> sheets = Pictures::get().sheets();
    return {sheets.begin(), sheets.end()};
}

// Gathers the sheets that one item may hold: for a shop those of its variant on show, then those
// of each PLIST_DATA row that holds the item. It only adds, so a caller can collect a whole run of
// cells in one set. Night mode is read at the time of the call, so it must be the same as when the
// cells were drawn.
void addSheetsOf(Item item, Sheets& sheets) {
    const auto add = [&](const SheetPaths& paths) { sheets.insert(paths.begin(), paths.end()); };
    if (item.type == BuildType::shop) add(sheetsOf(ShopVariant::onShow(item.number)));
    for (const SheetRow& row : PLIST_DATA) {
        if (row.holds(item)) add(sheetsOf(row, GameManager::get().nightMode));
    }
}

class CatalogueWindow : public CatalogueFixture {
protected:
    // Cell by cell to the end: only the cells in view exist, and only the last few keep their sheets.
    void walkThrough(const Rows& rows, const Sheets& before, bool thumbnails = false) {
        const int perCell = thumbnails ? 2 : 1, keptCells = thumbnails ? 10 : 6, width = thumbnails ? 170 : 280;
        // Rounds up, as two thumbnails share a cell: 7 rows make (7 + 1) / 2 = 4 cells, or 4 * 170
        // = 680 of content unless the list itself is wider.
        const int cells = (int(rows.size()) + perCell - 1) / perCell;
        ASSERT_GT(cells, 0);
        EXPECT_EQ(list().contentSize().w, std::max<float>(cells * width, list().size().w));
        list().setOffset({});
        // The offset turns negative as the list moves on. The step count ends the loop even if
        // percent() does not reach 100.
        for (int step = 0; list().percent() < 100 && step < cells; ++step) {
            list().setOffset({offset() - width, 0});
            play("step");
            // A cell may be cut at either edge: a list 900 wide has room for 3 whole cells of 280
            // but can touch 5.
            ASSERT_LE(list().childCount(), int(list().size().w) / width + 2);
            if (step < keptCells) continue;  // those of the place where it opened may still be there

            // One past the last cell in view. At offset -1960 in a list 900 wide, 2860 / 280
            // rounds up to 11, so cells 5 to 10 may hold sheets. The first check comes after seven
            // moves, so the row index below does not start under zero.
            const int end = int(std::ceil((list().size().w - offset()) / width));
            Sheets allowed = before;
            // The last cell may be half full: 7 thumbnails in 4 cells would otherwise be read up
            // to an eighth row.
            for (int row = (end - keptCells) * perCell; row < std::min<int>(end * perCell, rows.size()); ++row)
                addSheetsOf(rows[row], allowed);
            for (const std::string& sheet : loadedSheets()) ASSERT_TRUE(allowed.contains(sheet)) << sheet;
        }
        EXPECT_TRUE(list().cell(cells - 1));
    }

    void walkThroughMaterials(const Sheets& before, bool thumbnails) {
        // Ground comes last because its tab is open at first and so has no "_off" button to press.
        // Ending there also leaves the tabs as the second walk needs them.
        for (const int i : {1, 2, 3, 0}) {
            SCOPED_TRACE(materialTabs[i]);
            change(inLanguage(fillIn("%s_off.png", materialTabs[i])));
            walkThrough(materialRows({CategoryTicks(materialTypes[i])}), before, thumbnails);
        }
    }

    void walkThroughEverything() {
        const Sheets before = loadedSheets();
        open(BuildMenu::shops);
        walkThrough(shopRows(0), before);
        // Opening the window lists category 0, and the six buttons then stand for 1 to 6, so the
        // names must stay in the order of the category numbers.
        for (int category = 1; const char* name : {"food", "restaurant", "fobby", "health", "life", "service"}) {
            change(inLanguage(fillIn("shop_cat_%s_off.png", name)));
            walkThrough(shopRows(category++), before);
        }
        close();

        open(BuildMenu::facilities);
        walkThrough(facilityRows(false), before);
        close();

        open(BuildMenu::materials);
        walkThroughMaterials(before, false);
        change("btn_thumbnail_off.png");
        // With the panel open the list is narrower, so the second walk tests another width as well
        // as the thumbnails.
        change(inLanguage("btn_subcategory_off.png"));
        walkThroughMaterials(before, true);
        close();

        // Asks whether what is loaded now is a subset of what was loaded before; a sheet left
        // behind by a closed window fails here.
        EXPECT_TRUE(std::ranges::includes(before, loadedSheets()));
        EXPECT_EQ(missing(), nothing);
    }
};

TEST_F(CatalogueWindow, EverythingIsListedWithFewCellsAndSheets) {
    restartWithEverything();
    walkThroughEverything();
}

TEST_F(CatalogueWindow, SoItIsByNightInEnglishWithSmallPicturesAndTheLastDesigns) {
    enterTown("--device memory=1024");
    setLanguage(LanguagePage::english, false);
    restartWithEverything(500);
    play("night 1");
    // Without this the walk could pass in the wrong language, resolution or light and prove
    // nothing about this case.
    ASSERT_TRUE(isEnglish() && isLowRes() && game().nightMode);
    walkThroughEverything();
}

TEST_F(CatalogueWindow, ItsPicturesAreNotDarkenedByNight) {
    play("night 1; wait 0.4");
    open(BuildMenu::materials);
    const Node* card = cardOf(meadowGround);
    ASSERT_NE(card, nullptr);
    std::vector<bool> shown;
    for (const Node* part : card->children()) {
        if (const Node* darkCopy = part->child(nightOverlayTag)) shown.push_back(darkCopy->visible);
    }
    // Exactly one dark copy must be found, and it must be hidden. An empty list fails too, so the
    // test cannot pass for lack of an overlay.
    EXPECT_EQ(shown, std::vector{false});
}

TEST_F(CatalogueWindow, NoMarkLeavesItsCardOrCoversAnother) {
    constexpr std::string_view marks[] = {"new.png", "tag_", "btn_bookmark", "red_frame", "only_river"};
    // A fatal assertion in here ends this call alone, and the loops below go on to the next card.
    const auto check = [&](const Node& card) {
        std::vector<Rect> taken;
        for (Node* part : card.children()) {
            const std::string picture = part->describe().picture;
            if (std::ranges::none_of(marks, [&](std::string_view mark) { return picture.starts_with(mark); })) continue;
            const Rect box = part->bounds(), inside = box.cutTo({{}, card.size()});
            // Cutting a mark to its card may cost 1 unit of area at most: a mark of 40 by 40 that
            // sticks out by 2 keeps 1520 of 1600 and fails.
            ASSERT_NEAR(inside.w * inside.h, box.w * box.h, 1) << picture;
            // Marks may touch, or overlap by less than 1 unit in one direction. Comparing each
            // with those taken before it covers every pair once.
            for (const Rect& other : taken) ASSERT_TRUE(box.cutTo(other).w < 1 || box.cutTo(other).h < 1) << picture;
            taken.push_back(box);
        }
    };
    restartWithEverything();
    open(BuildMenu::materials);
    change("btn_object_off.png");
    int strips = 0;
    for (const char* card : {"common_list_frame.png", "frame_thumbnail.png"}) {
        for (list().setOffset({}); list().percent() < 100; list().setOffset({offset() - 900, 0})) {
            play("step");
            for (Node* node : visibleNodes(card)) check(*node);
            strips += count("red_frame.png");
        }
        // True after the first pass, which shows the large cards; after the second there are none,
        // so the view is not switched again.
        if (count("common_list_frame.png") > 0) change("btn_thumbnail_off.png");
    }
    // The checks above also pass when there is nothing to check, so these counts prove that
    // thumbnails and red frames did appear.
    EXPECT_GT(count("frame_thumbnail.png"), 0);
    EXPECT_GT(strips, 0);
}

TEST_F(CatalogueWindow, EveryPriceStandsBetweenTheCoinAndTheRimOfItsButton) {
    constexpr float coin = 54, rim = 8;
    const auto check = [&](const Node& figure, const Rect& button) {
        if (!figure.visible) return;
        // A button at x 100 that is 150 wide leaves its figures the space from 154 to 242.
        ASSERT_GT(figure.worldBounds().x, button.x + coin) << figure.describe().text;
        ASSERT_LT(figure.worldBounds().right(), button.right() - rim) << figure.describe().text;
    };
    for (const int language : {LanguagePage::english, LanguagePage::japanese}) {
        setLanguage(language, false);
        restartWithEverything(300);
        open(BuildMenu::shops);
        for (list().setOffset({}); list().percent() < 100; list().setOffset({offset() - 900, 0})) {
            play("step");
            ASSERT_GT(count("btn_buy.png"), 0);
            for (const Node* button : visibleNodes("btn_buy.png"))
                for (const Ref<Node>& price : button->children())
                    for (const Ref<Node>& figure : price->children()) check(*figure, button->worldBounds());
        }
    }
}

TEST_F(CatalogueWindow, ItsPurseFollowsTheWallet) {
    open(BuildMenu::shops);
    setMoney(TrillionNumber(4321));
    game().addGold(87);
    play("step");
    const Node& purse = *visibleNodes("maney_gold_frame.png").front();
    EXPECT_EQ(purse.parent()->describe().picture, "UI/frame_operaton.png");
    std::set<std::string> figures;
    for (Node* part : purse.children()) figures.insert(part->describe().text);
    // The money was set outright, but the 87 gold came on top of an amount this test does not set,
    // so the gold is compared with what the game reports.
    EXPECT_TRUE(figures.contains("4321") && figures.contains(std::to_string(game().getMyGold())));
}

TEST_F(CatalogueWindow, EveryHostsMenuHasItsPictures) {
    restartWithEverything();
    game().addGold(1000);
    canBuyBuild(BuildType::object, 102, true);
    // Taken once the town is ready and before the first menu. All 54 menus share it, so a sheet
    // that one of them leaves loaded shows in the last comparison at the latest.
    const Sheets before = loadedSheets();
    MenuLayer menu;
    for (int kind = 0; kind <= 53; ++kind) {
        SCOPED_TRACE(kind);
        menu.createSPMenu(kind, *layer().parent(), kind == 34 ? 1 : -1);
        play("wait 0.3");
        walkThrough(specialRows(kind), before);
        menu.closeMenu();
        // No time is played between the two calls, so closing has to take effect at once.
        ASSERT_FALSE(menu.isOpen());
    }
    EXPECT_TRUE(std::ranges::includes(before, loadedSheets()));
    EXPECT_EQ(missing(), nothing);
}

TEST_F(CatalogueWindow, ALockedShopShowsItsHintAndAnOpenedOneEndsItsNews) {
    open(BuildMenu::shops);
    EXPECT_FALSE(cardOf(fishMarket));
    EXPECT_GT(count(LocalizedString("SHOP_HINT_TEXT", {0})), 0);
    close();

    // Three ramen shops are what opens the fish market here. The news must still be on show before
    // the window opens, or its absence afterwards would prove nothing.
    for (const int tile : {9, 10, 11}) put(ramenShop, tile);
    play("step");
    EXPECT_TRUE(isIn(int(NewsId::shopUnlocked), game().news.shown()));
    open(BuildMenu::shops);
    EXPECT_TRUE(cardOf(fishMarket));
    EXPECT_GT(count(LocalizedString("SHOP_HINT_TEXT", {1})), 0);
    EXPECT_FALSE(isIn(int(NewsId::shopUnlocked), game().news.shown()));
}

TEST_F(CatalogueWindow, EveryLockedShopTellsHowItOpens) {
    // Nothing is pressed, so the callbacks can be empty. The entries are built and dropped, and
    // the test rests on what missing() reports.
    struct : EntryListener {
        void buy(Item) override {}
        void toggleBookmark(Item) override {}
        void toggleExtraLook(Item) override {}
    } nobody;
    for (const int shop : commonShopsInOrder()) {
        if (isShopLocked(shop)) makeShopEntry(shop, nobody);
    }
    EXPECT_EQ(missing(), nothing);
}

TEST_F(CatalogueWindow, PlacesAreRememberedOnceTheMaterialsHaveBeenSeen) {
    restartWithEverything();
    const auto leaveAt = [&](float x) {
        list().setOffset({x, 0});
        close();
    };
    for (const int shop : {0, 1}) isNewIcon(BuildType::shop, shop, true);
    open(BuildMenu::shops);
    leaveAt(-1000);
    open(BuildMenu::shops);
    // Two cards of 280 come before it. The -1000 left behind above is not used yet, because the
    // materials have not been opened.
    EXPECT_EQ(offset(), -2 * 280) << "at the first new shop";
    leaveAt(-1500);

    open(BuildMenu::materials);
    change("btn_object_off.png");
    leaveAt(-700);
    open(BuildMenu::facilities);
    leaveAt(-300);

    for (const auto& [menu, place] : {std::pair{BuildMenu::shops, -1500}, {BuildMenu::facilities, -300}}) {
        // The materials have been visited by now, so each menu returns to its own offset, and the
        // materials also to their last tab.
        open(menu);
        EXPECT_EQ(offset(), place);
        close();
    }
    open(BuildMenu::materials);
    EXPECT_EQ(offset(), -700);
    EXPECT_EQ(count("btn_object_on.png"), 1);
}

TEST_F(CatalogueWindow, OneChangeIsLetThroughEachHalfSecond) {
    open(BuildMenu::materials);
    // The second and third taps come 0.3 seconds after the first and are dropped, not queued. They
    // do not start the half second anew either: after 0.2 more the next tap is let through.
    play("tap btn_nature_off.png; wait 0.3; tap btn_object_off.png; tap btn_thumbnail_off.png");
    EXPECT_EQ(count("btn_nature_on.png"), 1);
    EXPECT_EQ(count("frame_thumbnail.png"), 0);
    play("wait 0.2; tap btn_object_off.png");
    EXPECT_EQ(count("btn_object_on.png"), 1);
}

TEST_F(CatalogueWindow, BookmarksAndTheViewSurviveARestart) {
    const Item favourite = dirtPath;
    open(BuildMenu::materials);
    change("btn_page_bookmark_off.png");
    EXPECT_EQ(count("allhide_text.png"), 1);
    change("btn_page_bookmark_on.png");
    scrollTo(favourite);
    press(partOf(favourite, "btn_bookmark_off"));
    change("btn_page_bookmark_off.png");
    EXPECT_EQ(list().childCount(), 1);
    change("btn_thumbnail_off.png");

    // Unlike "restart", "kill" does not send the app to the background first, so the bookmark, the
    // chosen page and the view must have been saved before this.
    play("kill; wait 2.2");
    open(BuildMenu::materials);
    EXPECT_EQ(count("btn_bookmark_on.png"), 1);
    EXPECT_EQ(count("btn_bookmark_off.png"), 0);
    press("frame_thumbnail.png");
    EXPECT_EQ(game().placement.cursor.getItem(), favourite);
}

TEST_F(CatalogueWindow, ThePanelMakesRoomAndItsBoxesChooseWhatIsListed) {
    addNewSub(BuildType::ground, 1, 1);
    open(BuildMenu::materials);
    list().setOffset({-200, 0});
    const Rect wide = list().worldBounds();
    change("btn_subcategory_off.png");
    EXPECT_GT(list().worldBounds().x, 160);
    // Opening the panel narrows the list but must not scroll it.
    EXPECT_EQ(offset(), -200);
    EXPECT_FALSE(addNewSub(BuildType::ground, 1, -1));

    // Clears every box, which empties the list; ticking a single category then fills it again.
    change("all.png");
    EXPECT_EQ(count("allhide_text.png"), 1);
    EXPECT_EQ(count("btn_check.png"), 0);
    change("btn_ground_sub_01_off.png");
    EXPECT_EQ(count("allhide_text.png"), 0);
    EXPECT_EQ(saved("checkbox_2"), "0!");

    change("btn_back.png");
    EXPECT_EQ(list().worldBounds(), wide);
    EXPECT_EQ(count("submenu_frame.png"), 0);
}

// A tab and its categories keep separate marks. Opening the tab clears its own for good, even
// across a kill, while the one in the panel stays until the panel has been shown and closed. A new
// addition brings the mark of the tab back.
TEST_F(CatalogueWindow, TheMarkOfATabGoesWhenItHasBeenSeenAndThoseOfItsCategoriesWhenTheyAre) {
    const auto marks = [] {
        // With 4 marks found outside the header, 1 belongs to the window.
        return std::ranges::count_if(visibleNodes("attention.png"),
                                     [](const Node* mark) { return !mark->isWithin(*hud().header); }) -
               3;  // those of the tile's menu
    };
    addNewSub(BuildType::nature, 1, 1);
    open(BuildMenu::materials);
    EXPECT_EQ(marks(), 1);
    change("btn_nature_off.png");
    EXPECT_EQ(marks(), 0);
    change("btn_ground_off.png");
    EXPECT_EQ(marks(), 0);
    play("kill; wait 2.2");
    open(BuildMenu::materials);
    EXPECT_EQ(marks(), 0);

    change("btn_nature_off.png");
    change("btn_subcategory_off.png");
    EXPECT_EQ(marks(), 1) << "in the panel";
    change("btn_back.png");
    change("btn_subcategory_off.png");
    EXPECT_EQ(marks(), 0);

    addNewSub(BuildType::nature, 1, 1);
    change("btn_ground_off.png");
    EXPECT_EQ(marks(), 1) << "new again";
}

TEST_F(CatalogueWindow, TheWheelScrollsEvenlyAndLeavesTheMapAlone) {
    open(BuildMenu::materials);
    const std::string tile = at(0);
    turnWheel(-2);
    float before = offset();
    for (int frame = 0; frame < 20; ++frame) {
        play("step");
        EXPECT_LE(offset(), before);
        // std::exchange returns the old offset and stores the new one, so this is the distance of
        // one frame: from -100 to -150 gives 50. A jump of the full 560 would fail.
        EXPECT_LT(std::exchange(before, offset()) - offset(), 100);
    }
    EXPECT_EQ(offset(), -560) << "a card for each notch";
    // A sideways wheel must scroll the list too: two notches the other way undo the first two.
    session->send({.kind = Event::Kind::wheel, .position = {568, 320}, .notches = 2, .sideways = true});
    play("wait 0.3");
    EXPECT_EQ(offset(), 0);
    EXPECT_EQ(at(0), tile);
}

TEST_F(CatalogueWindow, AnAreaChangeClosesIt) {
    open(BuildMenu::shops);
    play("area 2; wait 0.5");
    EXPECT_FALSE(isOpen());
    EXPECT_TRUE(layer().isHome());
}

}  // namespace
