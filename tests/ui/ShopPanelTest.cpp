/*
 * Exercises the shop panel, its page of upgrade cards and its page of products with paid draws.
 * The fixture launches a town with chosen shops at a chosen level, and the tests set money or gold
 * directly and play taps, drags and waits. Helpers find the panel's row among the visible nodes,
 * scroll a card to the left edge and read the list from the names on the screen, all of which need
 * the panel to be open. Many checks rest on exact balances and on times just before and after a
 * change.
 */
#include <gmock/gmock.h>

#include "engine/core/Format.h"
#include "engine/sprite/Pictures.h"
#include "kit/Tutorial.h"
#include "map/MainLayer.h"
#include "town/Catalogue.h"
#include "town/GameLanguage.h"
#include "town/ItemNames.h"
#include "town/ShopExtras.h"
#include "town/ShopLevels.h"
#include "town/ShopManager.h"
#include "ui/HudFixture.h"
#include "ui/shops/Products.h"
#include "ui/shops/ShopRow.h"

using namespace engine;
using namespace items;
using testing::IsEmpty;

namespace {

class ShopPanelTest : public HudFixture {
protected:
    // Nothing stands, so nothing is earned meanwhile.
    void launchWith(std::span<const int> shops, int level = 1) {
        launchTown();
        setLanguage(LanguagePage::english, false);
        for (const int shop : shops) {
            // A pearl shop also has to be entered among the combined shops, where it is kept as
            // its distance from firstPearlShop and not as its id.
            if (isPearlShop(shop)) game().collection.combinedShops.append({shop - firstPearlShop});
            raise(shop, level);
        }
    }
    void launchWithFirstShop(int level = 1) { launchWith(std::array{0}, level); }
    // Upgrades one level at a time, so a shop already at or above the level stays as it is.
    static void raise(int shop, int level) {
        while (getShopLv(shop) < level) ShopManager::get().lvup(shop);
    }
    // Adds the difference, which is negative when there is too much: from 170 to 30 it adds -140.
    static void setGold(int gold) { game().addGold(gold - game().getMyGold()); }

    void open() {
        hud().createLvupMenu(true);
        play("wait 0.25");
    }
    void switchTab() { play("tap btn_tab_off.png; step"); }
    bool isDrawing() { return hud().dialogs[Container::gacha].visible; }

    // Searches anew at each call, so it finds the current row after a tab switch or a reopening.
    // With the panel closed it throws, so callers need no null check.
    static ShopRow& row() {
        for (Node* node : visibleNodes())
            if (auto* found = dynamic_cast<ShopRow*>(node)) return *found;
        throw std::runtime_error("the panel is not open");
    }
    // A card whose left edge lies at 600 gets the offset -600 and so comes to the left edge of the
    // view.
    static Node& bringIntoView(int shop) {
        row().setOffset({-row().leftOf(shop), 0});
        return *row().frameOf(shop);
    }
    static bool isCovered(Node& card) {
        return card.visitFromFront([](Node& part) { return part.color == black; });
    }

    // By the names on the screen, turning the wheel to the end.
    std::vector<int> shopsAsListed() {
        // Keyed by the place within the scrolled content, which does not change as the wheel
        // turns. A name seen at several stops therefore lands on one key, rounded to absorb small
        // float differences, and the map yields the shops from left to right.
        std::map<float, int> byPlace;
        for (bool more = true; more; play("wheel 568 200 -2; wait 0.15")) {
            // Read before the names are gathered, so the stop at 100 percent is still listed
            // before the loop ends.
            more = row().percent() < 100;
            for (const int shop : allShopIds)
                for (const Node* name : visibleNodes(getBuildName(BuildType::shop, shop)))
                    byPlace[std::round(row().content().toLocal(name->toWorld({})).x)] = shop;
        }
        std::vector<int> shops;
        for (const auto& [x, shop] : byPlace) shops.push_back(shop);
        return shops;
    }
};

TEST_F(ShopPanelTest, BothPagesListInOneOrderAndCoverWhatCannotBePaid) {
    // The ids do not simply ascend: 2000 stands between 1 and 2, and 1007 comes before 1002.
    const std::vector order{0, 1, 2000, 2, 2001, 2005, 3, 2002, 4, 2003, 5, 2004, 18, 1007, 1002};
    launchWith(order);
    open();
    EXPECT_EQ(shopsAsListed(), order);

    for (const int affordable : {2, 4}) {
        // The money equals the price of one shop exactly. That card must stay uncovered, as only a
        // price above the balance covers it.
        game().wallet.money = getLvupPrice(affordable);
        for (const int shop : order) {
            Node& card = bringIntoView(shop);
            play("step 2");
            EXPECT_EQ(isCovered(card), getLvupPrice(shop) > game().getMyMoney()) << shop;
        }
    }
    switchTab();
    EXPECT_EQ(shopsAsListed(), order);
}

TEST_F(ShopPanelTest, TapsAllCountAndAHeldButtonStopsAtTheUpgrade) {
    launchWithFirstShop();
    // The prices of the four upgrades from level 1 to 5. The fifth tap finds nothing left and must
    // change nothing.
    game().wallet.money = 200 + 272 + 346 + 422;
    open();
    for (int taps = 0; taps < 5; ++taps) play("tap btn_charge.png");
    EXPECT_EQ(getShopLv(ramenShop.number), 5);
    EXPECT_EQ(game().getMyMoney().toNumString(), "0");

    // Far more money than the upgrades need, so that the held button can only be stopped by the
    // level and not by the price.
    game().wallet.money = TrillionNumber("1" + std::string(30, '0'));
    setGold(30);
    play("down 0 130 80; wait 1.2");
    const int level = getShopLv(ramenShop.number);
    // By now the held button has reached its full pace of one level in each step, yet it may ring
    // twice at most in ten steps.
    play("sounds; step 10");
    EXPECT_EQ(getShopLv(ramenShop.number), level + 10);
    EXPECT_LE(namesOf("sounds").size(), 2u) << "it rings in every frame";
    play("wait 2; up 0 130 80; step 2");
    EXPECT_EQ(getShopLv(ramenShop.number), 99);
    EXPECT_FALSE(game().lvupDialogOpen);

    // The step from 99 to 100 is paid in gold and confirmed in a dialog of its own: the 30 set
    // above become 0.
    play("tap en/missing_plist/btn_upgrade.png; wait 0.25; tap en/missing_plist/btn_yes.png; wait 0.3");
    EXPECT_EQ(game().getMyGold(), 0);
    EXPECT_EQ(count("100") + count("star2.png") + count("btn_charge.png"), 3);
}

TEST_F(ShopPanelTest, TheListKeepsItsPlaceThroughTabsUpgradesAndClosing) {
    launchWith(allShopIds, 99);
    setGold(30);
    open();
    // The long wait lets the list come to rest, since the place is later compared for exact
    // equality.
    play("drag 900 250 200 250 0.3; wait 3");
    const float place = row().offset().x;
    ASSERT_LT(place, -600);

    switchTab();
    // Scrolls the other page only; the first must come back where it was left.
    play("wheel 568 200 -2; wait 0.2");
    switchTab();
    EXPECT_EQ(row().offset().x, place);
    play("tap en/missing_plist/btn_upgrade.png 2; wait 0.25; tap en/missing_plist/btn_yes.png; wait 0.3");
    EXPECT_EQ(count("star2.png"), 1);
    EXPECT_EQ(row().offset().x, place);
    play("tap btn_back.png; wait 0.25");
    open();
    EXPECT_EQ(row().offset().x, place);
}

TEST_F(ShopPanelTest, EveryShopHasItsPicturesWhateverTheMapDropsAndGivesThemBack) {
    launchWith(allShopIds, 100);
    for (const int shop : allShopIds)
        for (int product = 0; product < maxProducts; ++product) ShopManager::get().unlockProduct(shop);
    // Noted before the panel opens and compared after it closes, so any sheet the panel loads has
    // to be released again.
    const auto sheets = Pictures::get().sheets();
    open();
    for (int page = 0; page < 2; ++page) {
        for (const int shop : allShopIds) {
            bringIntoView(shop);
            // Resets the people on the map while each card is in view. A picture the panel
            // borrowed from the map without holding it itself would then turn up in missing().
            hud().mainLayer->resetPeople();
            play("step");
        }
        switchTab();
    }
    play("tap btn_back.png; wait 0.25");
    EXPECT_THAT(missing(), IsEmpty());
    EXPECT_EQ(Pictures::get().sheets(), sheets);
}

TEST_F(ShopPanelTest, EveryProductHasAPictureAndTextsOfItsOwn) {
    launchWithFirstShop();
    std::set<std::string> pictures;
    const auto expectWhole = [&](int shop, int slot) {
        const auto [picture, name, description] = productOf(shop, slot);
        // The picture must exist and must not have been used by an earlier product, in whatever
        // shop or area, because the set is shared by all calls.
        EXPECT_TRUE(Pictures::get().find(picture) && pictures.insert(picture).second) << picture;
        // Asks for a lower-case letter, which an empty text or a bare key in capitals such as
        // AREA_NAME would lack.
        for (const std::string& text : {name, description})
            EXPECT_THAT(text, testing::ContainsRegex("[a-z]")) << picture;
    };
    for (int area = 1; area <= areaTotal; ++area) {
        game().nowArea = area;
        // Products of area shops are checked in each area but the pearl island, those of other
        // shops in area 1 alone. Visiting the latter again would offer the same pictures twice and
        // fail the uniqueness check.
        for (const int shop : allShopIds)
            for (int slot = 0; slot < maxProducts; ++slot)
                if (isAreaShop(shop) ? area != pearlIsland : area == 1) expectWhole(shop, slot);
    }
    for (const int shop : {0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 2001, 2002, 2003, 2004, 2005}) {
        for (int choice = 0; choice < 3; ++choice) {
            resetShopExtra(shop, choice);
            expectWhole(shop, extraProductSlot);
        }
    }
}

TEST_F(ShopPanelTest, ADrawIsPaidOnceTakesItsTimeAndSurvivesACrash) {
    launchWithFirstShop();
    setGold(170);
    open();
    switchTab();
    // Untouched, the draw ends between 7.4 and 7.6 seconds. The two taps in the next draw cut it
    // to less than four.
    play("tap en/btn_lottery.png; wait 7.4");
    EXPECT_TRUE(isDrawing());
    play("wait 0.2");
    EXPECT_FALSE(isDrawing());
    EXPECT_EQ(count("shop_01_product_1.png"), 1);

    play("tap en/btn_lottery.png; wait 1; tap 500 300; wait 1; tap 500 300; wait 1.6");
    EXPECT_TRUE(isDrawing());
    play("wait 0.2");
    EXPECT_FALSE(isDrawing());

    // Killed in the middle of the third draw. The product must be there after the restart and the
    // price taken once: 170 less three times 50 is 20.
    play("tap en/btn_lottery.png; wait 2; kill");
    passSplash();
    EXPECT_EQ(getProduct(ramenShop.number), 3);
    EXPECT_EQ(game().getMyGold(), 20);
}

TEST_F(ShopPanelTest, WhoClicksThroughADrawPaysForNoOther) {
    launchWithFirstShop();
    setGold(150);
    open();
    switchTab();
    // The place is kept as coordinates, so the clicks still land there while the draw covers the
    // button.
    const Vec2 button = visibleNodes("en/btn_lottery.png").at(0)->worldBounds().middle();
    const std::string click = fillIn("tap %f %f", button.x, button.y);
    play(click + "; wait 1; " + click + "; wait 1; " + click + "; wait 0.9; " + click);
    while (isDrawing()) play("step");
    // A click this soon after the draw must still be ignored, leaving 100. The one 0.3 seconds
    // later buys the next draw and leaves 50.
    play("wait 0.2; " + click);
    EXPECT_EQ(game().getMyGold(), 100);
    play("wait 0.3; " + click);
    EXPECT_EQ(game().getMyGold(), 50);
}

TEST_F(ShopPanelTest, TheDrawnProductFliesToItsEmptyPlace) {
    const std::array shops{0, 1, 2, 3, 4, 5, 6};
    for (const int drawn : {3, 6}) {  // the last one cannot come to the left edge
        launchWith(shops);
        // The other shops get all their products and the chosen one only its first, so it alone
        // has room and the draw must fill its slot 1, counted from 0.
        for (const int shop : shops)
            for (int left = shop == drawn ? 1 : maxProducts; left > 0; --left) ShopManager::get().unlockProduct(shop);
        setGold(50);
        open();
        switchTab();
        const std::string picture = productOf(drawn, 1).picture;
        play("tap en/btn_lottery.png; step; tap 500 300; wait 2.7");
        ASSERT_EQ(count(picture), 1);
        Vec2 last;
        // Keeps the last place of the flying picture, so that the next check can tell whether it
        // ends near its slot or jumps there.
        for (; isDrawing(); play("step")) last = visibleNodes(picture).front()->worldBounds().middle();
        EXPECT_LT((visibleNodes(picture).at(0)->worldBounds().middle() - last).length(), 25);
    }
}

TEST_F(ShopPanelTest, AnExtraProductIsPaidOnce) {
    launchWithFirstShop();
    resetShopExtra(ramenShop.number, 1);
    // One short of the price of 50, so the extra product must stay locked. Later a double tap with
    // 120 must leave 70, not 20.
    setGold(49);
    open();
    switchTab();
    play("tap shop_01_product_b.png; wait 0.25; tap 640 230; step; tap btn_close.png");
    EXPECT_FALSE(isShopUnlockedExtra(ramenShop.number));

    setGold(120);
    play("wait 0.25; tap shop_01_product_b.png; wait 0.25; tap 640 230; tap 640 230; wait 0.3");
    EXPECT_EQ(game().getMyGold(), 70);
    EXPECT_EQ(count("en/add_shop_product.png") + count("small_dialog.png"), 0);
    play("tap shop_01_product_b.png; wait 0.25");
    EXPECT_EQ(count("money.png") - count("btn_goldbuy.png"), 1);
}

TEST_F(ShopPanelTest, InTheFirstLessonOnlyTheFirstCardAnswersUntilLevelFive) {
    launchWith(std::array{0, 1});
    game().wallet.money = 1000000;
    const TutorialPage onThePanel{.until = {Cue::shopPassedLevelFour}};
    Tutorial::get().step({.id = TutorialId::levelUp, .pages = {onThePanel, {}}}, hud());
    open();
    // The second card and the tab must not answer. Three taps on the first card bring it from
    // level 1 to 4, which is not enough to turn the page; the fourth does.
    play("tap 340 80; tap btn_tab_off.png; tap 130 80; tap 130 80; tap 130 80");
    EXPECT_EQ(getShopLv(fishMarket.number), 1);
    EXPECT_EQ(count("finger-object_under.png"), 1);
    EXPECT_EQ(Tutorial::get().page, 1);
    play("tap 130 80");
    EXPECT_EQ(Tutorial::get().page, 2);
}

TEST_F(ShopPanelTest, LeadsThroughItsPagesOfTheGoldTutorialAndOpensNothingThatCouldNotBeClosed) {
    launchWithFirstShop();
    ShopManager::get().unlockProduct(ramenShop.number);
    setGold(50);
    TutorialScript script{.id = TutorialId::gold, .pages = std::vector<TutorialPage>(9)};
    // The vector counts from 0 and the tutorial's pages from 1, so these two are pages 4 and 8.
    script.pages[3] = {.dim = true, .until = {Cue::goodsTabOpened}};
    script.pages[7] = {.dim = true, .until = {Cue::drawEnded}};
    // Sends pages 1 to 3 on to 4, and 5 on to 8. Opening the panel thus starts at page 4, the
    // goods tab leads to 5 and so to 8, and the end of the draw leads to 9.
    script.correct = [](int page) { return page < 4 ? 4 : page == 5 ? 8 : page; };
    Tutorial::get().step(script, hud());
    open();
    play("tap missing_plist/description_page/btn_bonus_detail.png; tap btn_back.png; wait 0.3");
    EXPECT_EQ(count("finger-object_under.png") + count("en/UI/btn_tab_product_off.png"), 2);

    switchTab();
    // While the lesson waits for the draw, neither a product's dialog nor the other tab may open.
    play("tap shop_01_product_1.png; tap btn_tab_off.png; wait 0.3");
    EXPECT_EQ(count("small_dialog.png"), 0);
    EXPECT_EQ(count("finger-object_under.png"), 1);
    play("tap en/btn_lottery.png; step");
    EXPECT_EQ(count("finger-object_under.png"), 0);
    play("tap 500 300; wait 2.9");
    EXPECT_EQ(Tutorial::get().page, 9);
}

}  // namespace
