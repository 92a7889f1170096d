/*
 * Covers the ways a player gets things: buying with money, gold or tickets, and combining what
 * stands on the pearl island into something new. The buying tests drive a whole placement through
 * buy() and then look at the purse, which may change only when something is really obtained. The
 * combining tests set out materials and pearls, combine, and check what was used up and what
 * remains. Several restart the game to see that the result was saved.
 */
#include <gmock/gmock.h>

#include "missions/ItemTexts.h"
#include "missions/Recipes.h"
#include "missions/Unlocks.h"
#include "support/TownFixture.h"
#include "town/Catalogue.h"
#include "town/GameLanguage.h"
#include "town/ItemNames.h"
#include "town/ItemTable.h"
#include "town/Layout.h"
#include "town/Prices.h"
#include "town/ShopExtras.h"
#include "town/tables/CombineTables.h"

using namespace BuildType;
using namespace items;
using testing::ElementsAre;

namespace {

class ShoppingTest : public TownFixture {
protected:
    ShoppingTest() { startInEmpty(4); }

    // Goes through a purchase in the order of the game: item in hand, tile, then the attempt to
    // build. The answer is kept before cancelBuilding() ends the placement; what was built stays.
    static bool buy(Item item, int tile) {
        game().buyShop(item.number, item.type);
        game().setBuildingLocation(tile, true);
        const bool built = game().canBuild();
        game().cancelBuilding();
        return built;
    }
};

TEST_F(ShoppingTest, OnlyWhatIsBuiltIsPaidFor) {
    EXPECT_TRUE(buy(roundLeafTree, 0));
    EXPECT_EQ(game().getMyMoney(), 1000);
    EXPECT_FALSE(buy(roundLeafTree, 1)) << "too dear";
    // The first ramen shop costs 1000, just what is left, so only the occupied tile can refuse it.
    EXPECT_FALSE(buy(ramenShop, 0)) << "taken";
    EXPECT_TRUE(buy(terraceGrass, 1));
    EXPECT_EQ(game().getMyMoney(), 400);
    EXPECT_EQ(game().getBuildPileSize(), 2);

    game().changeArea(pearlIsland);
    game().addGold(400);
    EXPECT_FALSE(canBuyBuild(facility, 5, true));
    EXPECT_EQ(game().getMyGold(), 400);
}

TEST_F(ShoppingTest, GoldIsAskedOnlyForTheFirstCopy) {
    // One short of the price of 80, so the next single gold decides. The second copy is bought
    // with no gold at all, after a restart, so the first purchase must have been saved.
    game().addGold(79);
    EXPECT_FALSE(buy(policeBox, 0));
    game().addGold(1);
    EXPECT_TRUE(buy(policeBox, 0));
    restart();
    EXPECT_TRUE(buy(policeBox, 1));
    EXPECT_EQ(game().getMyGold(), 0);
    EXPECT_EQ(game().getMyMoney(), 5000);
}

TEST_F(ShoppingTest, TheMaterialShopSellsSetsForGoldOrTickets) {
    const auto firstWhere = [](int field, const char* text) {
        // Ends at 99 when no row matches.
        int index = 0;
        while (index < 99 && getLockedMaterialData(property, index, field).find(text) == std::string::npos) ++index;
        return index;
    };
    const auto priceOf = [](int index) {
        // stoi stops at the first character that is no digit, so a "t" after the number does no
        // harm.
        return std::stoi(getLockedMaterialData(property, index, LockedField::price));
    };
    const int set = firstWhere(LockedField::icon, "icon"), forTickets = firstWhere(LockedField::price, "t");
    const int hidden = getHideLockedMaterialSize(property);

    game().addGold(priceOf(set));
    EXPECT_FALSE(canBuyLockedMaterial(property, forTickets, true));
    EXPECT_TRUE(canBuyLockedMaterial(property, set, true));
    EXPECT_EQ(game().getMyGold(), 0);
    // A set opens more than the row that was bought: the one after it comes along.
    EXPECT_TRUE(isUnlockedMaterial(property, set + 1));
    EXPECT_LT(getHideLockedMaterialSize(property), hidden);

    game().addTicket(priceOf(forTickets));
    EXPECT_TRUE(canBuyLockedMaterial(property, forTickets, true));
    EXPECT_EQ(game().getMyTicket(), 0);

    game().addGold(1000);
    EXPECT_FALSE(isBuySPCase(1));
    canBuyLockedMaterial(property, 31, true);
    EXPECT_TRUE(isBuySPCase(1));
    canBuyLockedMaterial(property, 82, true);
    EXPECT_TRUE(isUsingShopExtraLook(fishMarket.number));
    EXPECT_EQ(game().hud.extraLookShop, 1);
    restart();
    EXPECT_TRUE(isUsingShopExtraLook(fishMarket.number));
}

TEST_F(ShoppingTest, EveryItemIsCalledByItsName) {
    setLanguage(LanguagePage::english, false);
    for (const ListedItem& listed : readItemTable()) {
        // Area shops share their numbers between areas, so the name is right only while the player
        // is in the listed area.
        if (listed.area > 0) game().changeArea(listed.area);
        EXPECT_EQ(getBuildName(listed.item.type, listed.item.number), listed.name);
    }
}

TEST_F(ShoppingTest, BookmarksToggle) {
    for (int number : {7, 8, 7}) bookmarking(nature, number);
    EXPECT_FALSE(isBookmarked(nature, 7));
    EXPECT_TRUE(isBookmarked(nature, 8));
    EXPECT_FALSE(isBookmarked(object, 8));
}

class CombineTest : public TownFixture {
protected:
    CombineTest() { startInEmpty(pearlIsland); }

    // The distance from the start of the table is the recipe's index, so the item must have a row
    // in it.
    static int recipeOf(Item item) { return int(rowOf(item, PEARL_MATERIAL_DATA) - PEARL_MATERIAL_DATA.data()); }
};

TEST_F(CombineTest, ShopsMustBeBuiltOutAndTheFirstOnesGo) {
    for (int tile : {5, 1, 3}) place(bakery, tile);
    raiseShop(bakery.number, 499);
    game().addPearl(150);
    // Pearls and copies are already enough here; only the level, 499 instead of 500, stands in the
    // way.
    EXPECT_FALSE(game().canCombine(RecipeKind::shop, 0));
    raiseShop(bakery.number, 500);
    ASSERT_TRUE(game().canCombine(RecipeKind::shop, 0));

    const auto consumed = game().combine(RecipeKind::shop, 0);
    // Used in the order they were placed, 5 and then 1, not by tile number; the bakery on 3 is
    // left. The recipe takes 100 of the 150 pearls.
    EXPECT_THAT(consumed, ElementsAre(testing::FieldsAre(false, 5), testing::FieldsAre(false, 1)));
    EXPECT_EQ(getShopNum(bakery.number), 1);
    restart();
    EXPECT_THAT(loadLayout(pearlIsland), ElementsAre(BuildRecord{bakery, 3}));
    EXPECT_EQ(game().getMyPearl(), 50);
    EXPECT_TRUE(game().isCombined(RecipeKind::shop, 0));
}

TEST_F(CombineTest, TheMuseumCanBeBuiltOnceItIsCombined) {
    game().addPearl(PEARL_FACILITY_NEED[0].pearls);
    game().combine(RecipeKind::facility, 0);
    restart();
    EXPECT_TRUE(isUnlocked(pearlMuseum));
}

TEST_F(CombineTest, WhatCarriesSomethingIsUsedLast) {
    const int recipe = 3;  // two ruins and four birches
    game().addPearl(200);
    for (int tile : {7, 8}) place(ruinedShop, tile);
    // One birch more than needed. The one on tile 2 would be second in line, but it carries the
    // garland, so 1, 3, 4 and 5 are used and it stays.
    for (int tile : {1, 2, 3, 4, 5}) place(whiteBirchTree, tile);
    place(christmasGarlandSet, 2);
    ASSERT_TRUE(game().canCombine(RecipeKind::shop, recipe));
    game().combine(RecipeKind::shop, recipe);
    EXPECT_THAT(loadLayout(pearlIsland),
                ElementsAre(BuildRecord{whiteBirchTree, 2}, BuildRecord{christmasGarlandSet, 2}));

    for (int tile : {7, 8}) place(ruinedShop, tile);
    // With the birch left on tile 2 there are now exactly four, so the carrier has to go as well
    // and the garland must remain on its own.
    for (int tile : {1, 3, 4}) place(whiteBirchTree, tile);
    game().combine(RecipeKind::shop, recipe);
    EXPECT_THAT(loadLayout(pearlIsland), ElementsAre(BuildRecord{christmasGarlandSet, 2})) << "it is not lost";
}

TEST_F(CombineTest, TheReadyMarkAndTheButtonAgreeOnSubstitutes) {
    // Entered directly, so that no pearls or materials are used for it.
    game().collection.combinedMaterials.append({bluePearlCarpet.type, bluePearlCarpet.number});
    game().addPearl(150);
    place(blueCarpet, 1);
    place(clearGlassFloor, 2);
    EXPECT_TRUE(game().collection.newCombineMarks[RecipeKind::material]);
    // The red and the blue balloon together must pass for two of a kind, and the boarded-up shop
    // for a ruin.
    for (int tile = 3; const Item item : {boardedUpShop, redAdBalloon, blueAdBalloon}) place(item, tile++);
    EXPECT_TRUE(game().canCombine(RecipeKind::shop, 1)) << "a ruin and two balloons";
    ASSERT_TRUE(game().canCombine(RecipeKind::material, recipeOf(redPearlCarpet)));
    EXPECT_EQ(game().combine(RecipeKind::material, recipeOf(redPearlCarpet)).size(), 2u);
    EXPECT_FALSE(game().collection.newCombineMarks[RecipeKind::material]);
}

TEST_F(CombineTest, ASetComesWholeAndLosesItsMark) {
    const int recipe = recipeOf(coralBorder);
    game().addPearl(400);
    place(brickFlowerBorder, 1);
    place(bambooPandaFloor, 2);
    EXPECT_TRUE(game().isNewCombineShop(RecipeKind::material, recipe, false));
    game().combine(RecipeKind::material, recipe);
    EXPECT_EQ(getCombinedNumbers(property, false).size(), 4u);
    EXPECT_FALSE(game().isNewCombineShop(RecipeKind::material, recipe, false));

    EXPECT_FALSE(game().isNewCombineShop(RecipeKind::shop, 29, false));
    EXPECT_TRUE(game().isNewCombineShop(RecipeKind::shop, 34, true));
    // Asking with true uses the mark up: 34 was new a moment ago, yet after these calls the
    // question for -1, which names no single recipe, finds nothing until 30 is unlocked.
    for (int added = 41; added < pearlShopCount; ++added) game().isNewCombineShop(RecipeKind::shop, added, true);
    EXPECT_FALSE(game().isNewCombineShop(RecipeKind::shop, -1, false)) << "the others are locked";
    unlockCombineShop(30);
    EXPECT_TRUE(game().isNewCombineShop(RecipeKind::shop, -1, false));
    EXPECT_EQ(game().getUnlockCombineNumber(), std::ssize(LOCK_COMBINE) - 1);
}

}  // namespace
