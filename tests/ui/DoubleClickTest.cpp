// Many people click twice on a desktop. The second click must not hit what the first one has brought.

#include <ranges>

#include "driver/Finder.h"
#include "engine/core/Format.h"
#include "map/MapFixture.h"
#include "map/gimmicks/GoodGimmick.h"
#include "missions/Recipes.h"
#include "missions/ShopMissions.h"
#include "services/Game.h"
#include "town/Layout.h"
#include "town/ShopLevels.h"
#include "town/tables/MissionTables.h"
#include "ui/header/Header.h"
#include "ui/header/MiniMissionPanel.h"
#include "ui/login/OfflineDialog.h"
#include "ui/shops/ShopDetails.h"
#include "ui/townup/TownUpDialog.h"

using namespace engine;
using namespace items;

namespace {

// Runs each situation once with one click and once with two, and compares what is on the screen
// and what was paid. The helpers set up a situation and answer where to click, as text that fits
// behind a tap command.
class DoubleClick : public MapFixture {
protected:
    // With one shop, and the map so large that it lies under everything.
    void begin(const std::string& settings = "") {
        enterTown("--device language=en --seed 1");
        saveLayout(firstArea, {{ramenShop, 27}});
        saveLayout(pearlIsland, {{bakery, 0}, {bakery, 1}});
        // The restart makes the game read the saved layouts and settings. The zoom comes last,
        // since it would not outlive the restart.
        play("set video_time 9999999999; set circus_video_time 9999999999; " + settings +
             "; set lv_0_0 1; set lv_0_6 500; kill; wait 2.2; wheel 568 320 9; wait 0.3");
    }

    static std::string middleOf(const Node& node) {
        // The point is converted to world coordinates, and the text starts with a space so that it
        // can be put straight behind "tap".
        const Vec2 at = node.toWorld(node.middle());
        return fillIn(" %.1f %.1f", at.x, at.y);
    }
    static std::string buttonAt(const std::string& picture) {
        // A picture can be on the screen several times, also under a dialog. The first one that
        // takes touches and isn't covered is the one a player could press.
        for (const Node* node : visibleNodes(picture))
            if (node->touchable() && isReached(*node)) return middleOf(*node);
        return picture + " is out of reach";
    }

    // A walker that is hidden or already removed may still be in the list, so all three conditions
    // are needed to count those a player can see.
    static bool isPest(const People* walker) { return walker->isHindrance && walker->visible && !walker->removed; }

    // What can be pressed, and what has been paid.
    static std::string state() {
        const GameManager& town = game();
        // Relies on the order of the statuses: everything from takenUnseen upwards counts as
        // taken.
        const auto orders = std::ranges::count_if(
            std::views::iota(0, int(std::ssize(SHOP_MISSION_DATA))),
            [](int order) { return getShopMissionStatus(order, false) >= ShopMissionStatus::takenUnseen; });
        std::string all = fillIn("area %d, gold %d, pearls %d, %d buildings, shop 0 at %d, %d orders, %d pests;",
                                 town.nowArea, town.getMyGold(), town.getMyPearl(), int(town.builds.size()),
                                 getShopLv(0), int(orders), int(std::ranges::count_if(map().crowd.walkers, isPest)));
        for (const Node* node : visibleNodes()) {
            const auto [picture, text] = node->describe();
            // Only buttons that take touches are listed by picture, while texts are listed for any
            // node. A dialog that opens or closes therefore changes the string even if nothing was
            // paid.
            if (dynamic_cast<const Button*>(node) && node->touchable()) all += ' ' + picture;
            if (!text.empty()) all += " \"" + text + '"';
        }
        return all;
    }

    void openThumbnails() {
        // Takes back the zoom of begin, so that the free tile next to the shop on tile 27 can be
        // tapped.
        play("wheel 568 320 -9; wait 0.3");
        tapTile(28);
        press("en/btn_put_town_material.png");
        press("btn_thumbnail_off.png");
    }
    void bringOrders() {
        // Each order has to be opened before it can be taken on, so the two steps must keep this
        // sequence.
        for (int order = 0; order < 12; ++order) {
            shopMissionFinish(order, ShopMissionStep::open);
            shopMissionFinish(order, ShopMissionStep::takeOn);
        }
        hud().createTownAchMenu(TownMenuTab::orders, true);
        play("wait 0.5");
    }
    void goToIsland() {
        begin();
        play("area 10; wait 0.5");
        // The pearls are added after the move to the island, so they are there before the first
        // state is recorded.
        game().addPearl(200);
    }
};

TEST_F(DoubleClick, DoesWhatOneClickDoes) {
    // Each arrange builds its situation from a fresh start, because it runs once for the single
    // and once for the double click. The comma operator runs the steps from left to right and
    // returns the last one, the place to click.
    const struct {
        const char* name;
        std::function<std::string()> arrange;  // answers where to click
        // Time between the two clicks. It is longer where the first click's result takes longer to
        // appear, so that the second one meets it.
        double pause = 0.25;
    } cases[] = {
        {"a free tile", [this] { return begin(), clearArea(), at(27); }},
        {"a building beside the lifted one", [this] { return begin(), put(ramenShop, 30), tapTile(27), at(30); }, 0.3},
        {"a building beside the open build menu", [this] { return begin(), tapTile(30), at(27); }, 0.3},
        {"a litter lout",
         [this] {
             begin(fillIn("set bad_gicmmick_%d 0", firstArea));
             play("wheel 568 320 -9; wait 0.3");
             // The result of the search is used without a check, so at least one pest must be
             // walking about after begin.
             return middleOf(*(*std::ranges::find_if(map().crowd.walkers, isPest))->body);
         }},
        {"a small picture of the catalogue, where the tick will be",
         [this] { return begin(), openThumbnails(), std::string(" 480 380"); }},
        {"the fan", [this] { return begin(), buttonAt("btn_menu_open.png"); }},
        {"the portrait", [this] { return begin("set minimission 55!"), buttonAt("user_girl.png"); }, 0.35},
        // The menus that come after their button's hop.
        {"the shops in the fan", [this] { return begin(), press("btn_menu_open.png"), std::string(" 152 54"); }, 0.6},
        {"the recipes", [this] { return goToIsland(), std::string(" 230 100"); }, 0.6},
        {"an order to drop", [this] { return begin(), bringOrders(), buttonAt("en/btn_remove_off.png"); }},
        {"a chart's other chart",
         [this] {
             // Level 22 with 12 open areas leaves the plate of the other chart unlocked, so one
             // click really leads there.
             begin("set townLv 22; set open_area_count 12;" + storiesTold());
             hud().createAreaMenu(false);
             play("wait 0.5");
             return buttonAt("en/btn_area_03.png");
         }},
        {"the cross over the HUD's own",
         [this] {
             begin();
             hud().createCombine(true, RecipeKind::shop);
             play("wait 0.5");
             return std::string(" 1088 585");
         }},
        {"the gift of a rank",
         [this] {
             begin();
             hud().showTownUp(TownUpDialog::friendComes, 2);
             play("wait 0.5");
             return buttonAt("en/btn_recieve.png");
         }},
        {"the lucky visitor",
         [this] {
             begin();
             hud().happyGimmick->showGoodGimmick();
             return middleOf(*hud().happyGimmick->children().at(0));
         }},
        {"a small mission's gift",
         [this] {
             begin("set minimission 55!");
             press("user_girl.png");
             return buttonAt("en/btn_receive_off.png");
         }},
    };
    for (const auto& each : cases) {
        std::string after[2];
        for (const bool twice : {false, true}) {
            // The declarations are evaluated in order, so state() is read after arrange has
            // finished.
            const std::string place = each.arrange(), before = state();
            play("tap" + place);
            play(fillIn("wait %f", each.pause));
            // The single run passes two steps in place of the second click, so both runs go on for
            // about the same time.
            play(twice ? "tap" + place : "step 2");
            play("wait 1.5");
            // The bool serves as the index: after[0] holds the result of one click, after[1] that
            // of two.
            after[twice] = state();
            // Without a change, the click has hit nothing, and the comparison of the two runs
            // would succeed without meaning anything.
            EXPECT_NE(before, after[twice]) << each.name;
        }
        EXPECT_EQ(after[0], after[1]) << each.name;
    }
}

// Only a tap beside the frame, or on its cross, closes.
TEST_F(DoubleClick, ATapOnAFrameIsMeantForNothingBehindIt) {
    // Each place lies on the frame but on none of its controls, so the tap must neither close the
    // frame nor reach what is behind it.
    const struct {
        const char* name;
        std::function<void()> open;
        std::string place;  // on the frame, beside its controls
    } cases[] = {
        {"the money of a night",
         [] {
             game().addMoney(1000, true, false);
             // The video is reported as not under way, so the dialog opens in its idle form.
             hud().dialogs.open<OfflineDialog>(Container::offline, ScreenVideo{.isUnderWay = [] { return false; }});
         },
         "400 240"},
        {"the income's bonus", [] { Dialog::openOver<IncomeBonusDialog>(hud(), Game::SCREEN_CENTER, 20); }, "568 320"},
        {"the chosen tab of the achievements", [] { hud().createAchMenu(0, true); }, "170 560"},
        {"a small mission", [] { hud().header->miniMissionPanel->showMiniMission(false); }, "60 500"},
    };
    for (const auto& [name, open, place] : cases) {
        begin("set minimission 55!");
        open();
        play("wait 0.5");
        const std::string before = state();
        play("tap " + place + "; wait 0.5");
        // The string holds all visible texts and pressable buttons, so it would differ if the
        // frame had closed or a menu behind it had opened.
        EXPECT_EQ(state(), before) << name;
    }
}

}  // namespace
