/*
 * Plays through the question that raises a shop's level for gold, and checks that one answer
 * charges once and that at most one question is open. The fixture can ask as a player does,
 * through the map and the shop's menu, or directly where the menu is not wanted. Each test
 * launches a town with a shop at a chosen level, taps the buttons in quick succession and compares
 * level, gold and sounds.
 */
#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "kit/LvupDialog.h"
#include "map/AreaMap.h"
#include "map/MainLayer.h"
#include "town/BuildsByIndex.h"
#include "town/ItemNames.h"
#include "town/ShopLevels.h"
#include "ui/HudFixture.h"

using namespace engine;
using namespace items;

namespace {

constexpr auto yes = "missing_plist/btn_yes.png";

class LvupDialogTest : public HudFixture {
protected:
    // As the player does: by the level-up button of the shop's menu.
    void ask() {
        // The script takes screen positions, so the tile of build 0 is converted first. The waits
        // let the menu and then the dialog finish opening before the next tap.
        const Vec2 shop = hud().mainLayer->map().tileToPos(getBuildLocation(0));
        play(fillIn("tap %f %f; wait 0.5; tap btn_put_shop_lvup.png; wait 0.3", shop.x, shop.y));
    }

    static void askAgain() { createLvupDialog(0, hud()); }

    // Matches a part of the text of any visible node, so a longer run of stars also satisfies a
    // search for a shorter one.
    static bool mentions(std::string_view part) {
        return std::ranges::any_of(visibleNodes(),
                                   [&](Node* node) { return node->describe().text.find(part) != part.npos; });
    }
};

TEST_F(LvupDialogTest, YesTappedTwiceChargesOnce) {
    // Both levels stand one below a round hundred. Two stars are found in either case, so the
    // search for three is what separates 499 from 99.
    for (int level : {99, 499}) {
        launchWithShop(level, "set save_gold 100; set save_money 999999999999999999999999");
        ask();
        EXPECT_TRUE(mentions("★★"));
        EXPECT_EQ(mentions("★★★"), level == 499);
        // No time passes between the taps. One charge takes 30 and leaves 70 of the 100 gold, and
        // a second would leave 40 and add another level.
        play(std::string("sounds; tap ") + yes + "; tap " + yes + "; wait 0.3");
        EXPECT_EQ(getShopLv(ramenShop.number), level + 1);
        EXPECT_EQ(saved("save_gold"), "70");
        EXPECT_THAT(moneyFrame(), testing::EndsWith(" 70"));
        EXPECT_EQ(std::ranges::count(namesOf("sounds"), "LVUP_SEF"), 1);
        EXPECT_EQ(count("small_dialog.png"), 0);
    }
}

TEST_F(LvupDialogTest, ItAsksOneAtATimeBlocksTheHeaderAndClosesForFree) {
    launchWithShop(99, "set save_gold 100");
    ask();
    askAgain();
    EXPECT_EQ(count("small_dialog.png"), 1);
    // With the dialog open, a tap on the header or in the corner must change nothing behind it.
    play("tap 1106 580; tap 5 5");
    EXPECT_TRUE(hud().header->visible);
    // The dialog is already closing when yes is tapped, so that tap must not buy anything.
    play(std::string("tap btn_close.png; tap ") + yes + "; wait 0.3");
    EXPECT_EQ(count("small_dialog.png"), 0);
    EXPECT_EQ(getShopLv(ramenShop.number), 99);
    EXPECT_EQ(game().getMyGold(), 100);
}

TEST_F(LvupDialogTest, ItOpensAgainAfterAnAreaChangeTookItAway) {
    launchWithShop(99, "set save_gold 100");
    ask();
    // The change of area removes the dialog without its close button. If it still counted as open
    // afterwards, the next question would be refused.
    play("area 2; area 4");
    EXPECT_EQ(count("small_dialog.png"), 0);
    ask();
    play("tap btn_close.png");
    askAgain();  // outlives the one that is still closing
    play("wait 0.3");
    // The first dialog has finished closing by now. Its end must not clear the flag that the
    // second one relies on.
    EXPECT_TRUE(game().lvupDialogOpen);
    play(std::string("tap ") + yes + "; step");
    EXPECT_EQ(getShopLv(ramenShop.number), 100);
}

}  // namespace
