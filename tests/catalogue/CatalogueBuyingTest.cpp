/*
 * Buys in the catalogue by taps and checks what is in the hand, what has been paid and whether the
 * window is still open. Each test opens a menu from a tile and puts an entry's button, as a point
 * on the screen, into the played commands. Such a point holds until the list moves, so it is asked
 * for after scrolling. A purchase has two halves: the window puts the item into the hand, and the
 * map takes the money.
 */
#include "catalogue/CatalogueFixture.h"
#include "foundation/LocaleManager.h"
#include "missions/NewMarks.h"
#include "town/ItemNames.h"
#include "town/ShopExtras.h"

namespace {

using namespace BuildType;
using namespace items;

constexpr Item goldFacility = policeBox;
constexpr int itsGold = 80;

class CatalogueBuying : public CatalogueFixture {
protected:
    // The cursor counts only in build mode; outside it the hand is empty, whatever item the cursor
    // still names.
    static std::optional<Item> inHand() {
        return game().placement.buildMode ? std::optional(game().placement.cursor.getItem()) : std::nullopt;
    }
};

TEST_F(CatalogueBuying, AShopGoesIntoTheHandAndIsPaidOnTheMap) {
    open(BuildMenu::shops);
    EXPECT_FALSE(isCovered(ramenShop));
    // The second tap comes while the first is taking effect, and must neither buy again nor
    // disturb the item in the hand.
    play("tap" + buttonOf(ramenShop) + "; tap" + buttonOf(ramenShop) + "; wait 0.5");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(inHand(), ramenShop);
    EXPECT_EQ(money(), 6000);
    EXPECT_FALSE(isNewIcon(shop, 0, false));

    // Now the price is due: 6000 - 1000 = 5000.
    press("btn_decision_on.png");
    EXPECT_EQ(tilesOf(ramenShop), std::vector{freeTile});
    EXPECT_EQ(money(), 5000);
    EXPECT_EQ(missing(), std::vector<std::string>{});
}

TEST_F(CatalogueBuying, TheThirdShopIsCoveredUntilTheIncomeSuffices) {
    // With two of them standing the next costs 3600, which is 1000 more than the money set here.
    put(ramenShop, 9);
    put(ramenShop, 10);
    setMoney(2600);
    open(BuildMenu::shops);
    scrollTo(ramenShop);
    EXPECT_EQ(count("3600"), 1);
    // `sounds` comes first, so that a button sound found afterwards can only stem from this tap.
    play("sounds; tap" + buttonOf(ramenShop));
    EXPECT_EQ(inHand(), std::nullopt);
    EXPECT_FALSE(isIn("BTN_SEF", namesOf("sounds")));

    // The town earns the missing 1000 by itself, and the cover has to stay on in each frame below
    // the price. The limit of 36000 frames, ten minutes at 60 a second, ends the test if no income
    // comes.
    for (int frame = 0; money() < 3600; ++frame) {
        ASSERT_TRUE(isCovered(ramenShop)) << money();
        ASSERT_LT(frame, 60 * 600);
        session->step();
    }
    // The cover is compared after one more step, in which the window can take note of the new sum.
    play("step");
    EXPECT_FALSE(isCovered(ramenShop));
    setMoney(0);
    play("step");
    EXPECT_TRUE(isCovered(ramenShop));
}

TEST_F(CatalogueBuying, OfTwoEntriesTappedAtOnceTheFirstIsTaken) {
    open(BuildMenu::materials);
    const Item first = meadowGround, second = dirtPath;
    // Both points are read before a finger goes down. The fingers then press in the same frame and
    // lift one after the other with no step between, so the order alone decides.
    const std::string a = buttonOf(first), b = buttonOf(second);
    play("down 0" + a + "; down 1" + b + "; step; up 0" + a + "; up 1" + b + "; wait 0.5");
    EXPECT_EQ(inHand(), first);
}

TEST_F(CatalogueBuying, NothingIsBoughtByADragOrWhileTheWindowCloses) {
    open(BuildMenu::shops);
    // The finger goes down and up within the list, yet 130 points apart: it scrolls and takes
    // nothing.
    play("drag 280 80 150 80 0.5; wait 1");
    EXPECT_LT(offset(), -100);
    EXPECT_EQ(inHand(), std::nullopt);

    scrollTo(ramenShop);
    // After a single step the window is still closing, so its button can be found and pressed.
    play("tap btn_close.png; step");
    const std::string button = buttonOf(ramenShop);
    play("down 0" + button + "; up 0" + button + "; wait 0.5");
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(inHand(), std::nullopt);
}

TEST_F(CatalogueBuying, GoldOpensAnItemOnceAndThenItCostsMoney) {
    // Three times the price, so that a second charge would show: 240 - 80 leaves 160, while two
    // would leave 80.
    game().addGold(3 * itsGold);
    setMoney(TrillionNumber("1000000000"));
    open(BuildMenu::facilities);
    const std::string button = buttonOf(goldFacility);
    press(button);
    press("btn_close.png");  // the dialog's
    EXPECT_EQ(count("small_dialog.png"), 0);
    EXPECT_EQ(game().getMyGold(), 3 * itsGold);

    press(button);
    press("100 100");  // beside the dialog nothing happens
    // The second tap hits the same spot at once, and must neither charge again nor fall through to
    // the entry below.
    play("tap UI/btn_opne.png; tap UI/btn_opne.png; wait 0.4");
    EXPECT_EQ(game().getMyGold(), 2 * itsGold);
    EXPECT_EQ(money(), 1'000'000'000);
    EXPECT_EQ(count("small_dialog.png"), 0);
    EXPECT_EQ(inHand(), std::nullopt);

    // The item is open now, so the same button skips the dialog and puts it into the hand without
    // touching the gold.
    press(button);
    EXPECT_EQ(inHand(), goldFacility);
    EXPECT_EQ(game().getMyGold(), 2 * itsGold);
}

TEST_F(CatalogueBuying, AShopWithoutRoomTellsWhyAndLeavesTheWindowOpen) {
    // Shops fill the tiles from 63 downwards until the game reports that no more fit. The huge sum
    // set next rules out a lack of money as the reason for the cover.
    for (int tile = 63; !game().isOverTile(0); --tile) put(ramenShop, tile);
    setMoney(TrillionNumber("1" + std::string(30, '0')));
    open(BuildMenu::shops, 0);
    scrollTo(ramenShop);
    EXPECT_TRUE(isCovered(ramenShop));
    press(buttonOf(ramenShop));
    EXPECT_EQ(count(LocalizedString("FULL_SHOP", {0})), 1);

    // Here a tap beside the dialog closes it. The one that follows at once must not close the
    // window as well.
    play("tap 100 100; tap 100 100; wait 0.4");
    EXPECT_EQ(count("small_dialog.png"), 0);
    EXPECT_TRUE(isOpen());
    EXPECT_EQ(inHand(), std::nullopt);
}

TEST_F(CatalogueBuying, ATutorialLetsOnlyItsOwnItemBeBought) {
    open(BuildMenu::materials);
    // Set after the window is open, since the lesson would restrict the way there too. Another
    // tab, the close button and a foreign item are then tried, and none may end the purchase.
    game().currentTutorial = TutorialId::materials;
    change("btn_nature_off.png");
    press("btn_close.png");
    press(buttonOf(meadowGround));
    ASSERT_TRUE(isOpen());

    play("wait 0.5");
    const Item asked = straightRoad;
    scrollTo(asked);
    EXPECT_EQ(count("finger-object_under.png"), 1);
    press(buttonOf(asked));
    EXPECT_EQ(inHand(), asked);
}

TEST_F(CatalogueBuying, AnOrnamentIsBarredInTheListAndSoldAtItsTree) {
    // With everything owned, the cover can't come from an item that is still locked.
    restartWithEverything();
    const Item ornament = treeFlagString;
    open(BuildMenu::materials);
    change("btn_object_off.png");
    scrollTo(ornament);
    EXPECT_TRUE(isCovered(ornament));
    EXPECT_GT(count(LocalizedString("TREE_LIMIT")), 0);
    press(buttonOf(ornament));
    EXPECT_EQ(inHand(), std::nullopt);
    // An item barred for another reason shows its own text, so the two messages can't be mixed up.
    scrollTo(graveWaterTub);
    EXPECT_GT(count(LocalizedString("MATERIAL_LIMIT")), 0);
    close();

    // The same ornament, reached through the menu of a standing tree, is free to take.
    put(roundLeafTree, freeTile);
    tapTile(freeTile);
    press("btn_put_town_material.png");
    scrollTo(ornament);
    EXPECT_FALSE(isCovered(ornament));
    press(buttonOf(ornament));
    EXPECT_EQ(inHand(), ornament);
    EXPECT_EQ(missing(), std::vector<std::string>{});
}

TEST_F(CatalogueBuying, AShopsExtraLookIsSwitchedInPlace) {
    restartWithEverything();
    const Item look = noodleShopSign;
    open(BuildMenu::materials);
    change("btn_public_property_off.png");
    scrollTo(look);
    const float place = offset();
    // The first press turns the look on and the second off. The offset must stay the same, as a
    // list built anew would jump back to its start.
    for (const bool on : {true, false}) {
        press(buttonOf(look));
        play("wait 0.5");
        EXPECT_EQ(isUsingShopExtraLook(ramenShop.number), on);
        EXPECT_EQ(count("btn_put_check_on.png"), on);
        EXPECT_EQ(offset(), place);
    }
}

}  // namespace
