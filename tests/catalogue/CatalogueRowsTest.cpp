/*
 * Checks which items the catalogue offers and in what order, by calling the row functions without
 * any window. A test sets levels, locks, prizes or bookmarks in the running game and then asks for
 * the rows, which are built from that state at each call. Most comparisons are by number; two
 * tests walk the whole item table instead, so that an item without a row is named in the failure.
 */
#include <gmock/gmock.h>

#include <set>

#include "catalogue/CategoryTicks.h"
#include "catalogue/Rows.h"
#include "driver/Owning.h"
#include "missions/SpecialItems.h"
#include "missions/StandingItems.h"
#include "missions/Unlocks.h"
#include "support/TownFixture.h"
#include "town/Catalogue.h"
#include "town/ItemNames.h"
#include "town/ItemTable.h"
#include "town/Prices.h"
#include "town/ShopManager.h"
#include "town/Stack.h"
#include "town/tables/SpecialItemTables.h"

namespace {

using namespace BuildType;
using namespace items;
using Numbers = std::vector<int>;

// Keeps order and repeats but drops the type, so a list with guests of another type is better
// compared as Rows.
Numbers numbersOf(const Rows& rows) {
    Numbers numbers;
    for (const Item item : rows) numbers.push_back(item.number);
    return numbers;
}

class CatalogueRows : public TownFixture {
protected:
    void openShopsUpTo(int last) {
        // Each shop is preceded by a level-up of the one before it, so shop 0 is where the chain
        // begins: for `last` = 4 it levels 0 to 3 and unlocks 1 to 4.
        for (int id = 1; id <= last; ++id) {
            shops().lvup(id - 1);
            unlockShop(id);
        }
    }

    void winAllPrizes() {
        // Filled by the size of the group's table and not of the array, so that no flag is set
        // without a prize behind it.
        for (int group = 0; group < Collection::groupCount; ++group)
            std::fill_n(game().collection.spItemOwned[group].begin(), SP_ITEM_DATA[group].size(), true);
    }

    static Rows materials(int tab, bool riverOnly = false, bool bookmarkedOnly = false) {
        // The ticks are made anew for each call, so a toggle between two calls shows in the
        // second.
        return materialRows({CategoryTicks(tab), riverOnly, bookmarkedOnly});
    }
};

TEST_F(CatalogueRows, ShopsRunUpToTheFirstLockedOneAndGoOnWithThoseOfTheArea) {
    startInEmpty(firstArea);
    openShopsUpTo(4);
    game().collection.combinedShops.append({7});
    game().collection.combinedShops.append({2});
    // Shop 5 is still locked and stands here all the same: the run takes in the first locked shop
    // and ends there. Numbers from 2000 on stand among the others and not at the end.
    const Numbers common{0, 1, 2000, 2, 2001, 2005, 3, 2002, 4, 2003, 5, 2004};
    EXPECT_FALSE(isShopLocked(4));
    EXPECT_TRUE(isShopLocked(5));

    // The combined shops 7 and 2 come last, as 1007 and 1002, in the order in which they were
    // added. Before them stand the area's own: 18 in areas 4 and 13, with 19 from level 1 in the
    // one and from 23 in the other, and none in area 10.
    const struct {
        int area, townLevel;
        Numbers rest;
    } cases[] = {{4, 0, {18, 1007, 1002}},
                 {4, 1, {18, 19, 1007, 1002}},
                 {10, 23, {1007, 1002}},
                 {13, 22, {18, 1007, 1002}},
                 {13, 23, {18, 19, 1007, 1002}}};
    for (const auto& [area, townLevel, rest] : cases) {
        game().changeArea(area);
        game().progress.townLv = townLevel;
        Numbers expected = common;
        expected.insert(expected.end(), rest.begin(), rest.end());
        Numbers listed = numbersOf(shopRows(0));
        std::erase_if(listed, [](int id) { return isNewCommonShop(id) && id > tofuShop.number; });  // added since
        EXPECT_EQ(listed, expected) << "area " << area << ", level " << townLevel;
    }

    // During this lesson the whole list shrinks to the one shop it asks for.
    game().currentTutorial = TutorialId::firstShop;
    EXPECT_EQ(numbersOf(shopRows(0)), Numbers{0});
}

TEST_F(CatalogueRows, EveryShopIsInExactlyOneCategory) {
    startInEmpty(firstArea);
    openShopsUpTo(17);
    // A multiset keeps repeats, so a shop in two categories breaks the comparison just as one in
    // none does.
    std::multiset<Item> found;
    for (int category = 1; category <= 6; ++category) {
        for (const Item item : shopRows(category)) found.insert(item);
    }
    const Rows all = shopRows(0);
    EXPECT_EQ(all.size(), size_t(commonShopCount + newShopCount + 1));
    EXPECT_EQ(found, std::multiset(all.begin(), all.end()));
}

TEST_F(CatalogueRows, LaterMaterialsStandAmongTheFirstOnes) {
    setTownLevel(23);
    // True when the numbers occur one right after another in this order; a later item put between
    // them breaks it.
    const auto stand = [](int tab, const Numbers& inARow) {
        const Numbers listed = numbersOf(materials(tab));
        return !std::ranges::search(listed, inARow).empty();
    };
    EXPECT_TRUE(stand(ground, {0, 1, 2, 3, 4, 5, 15, 16, 17, 18, 19, 6, 7}));
    EXPECT_TRUE(stand(ground, {13, 14, 20, 21, 40, 22, 23, 24, 25, 26}));
    EXPECT_EQ(materials(nature).front(), greenLawn);
    EXPECT_TRUE(stand(nature, {12, 24, 25, 13}));

    constexpr ItemRange gifts = giantFireworksBall.to(giantSnowMonkey);
    // Pairs of a town level and the gifts listed by then. Level 2 brings none, so both 1 and 2
    // expect one. The last object is a gift as soon as there is any, which shows that they stand
    // at the end.
    for (const auto& [level, count] : {std::pair{0, 0}, {1, 1}, {2, 1}, {3, 2}, {23, 12}}) {
        game().progress.townLv = level;
        const Rows objects = materials(object);
        EXPECT_EQ(std::ranges::count_if(objects, [&](Item item) { return gifts.contains(item); }), count);
        EXPECT_EQ(gifts.contains(objects.back()), count > 0) << "level " << level;
    }
}

TEST_F(CatalogueRows, NothingThatIsSoldForMoneyIsLeftOut) {
    setTownLevel(23);
    for (const ListedItem& listed : readItemTable()) {
        const Item item = listed.item;
        // Numbers from firstLockedNumber on are left out here, as are types that are no materials.
        if (!isMaterialType(item.type) || item.number >= firstLockedNumber) continue;
        // Exactly one: a row given twice fails like a missing one.
        EXPECT_EQ(std::ranges::count(materials(item.type), item), 1) << listed.name << " has no row in PriceTables.cpp";
    }
}

TEST_F(CatalogueRows, TwoPrizesMoveBehindTheirRelativeOnceItIsBought) {
    winAllPrizes();
    const auto copiesOf = [](int number) { return std::ranges::count(materials(nature), Item{nature, number}); };
    // The prize is listed before its relative is bought and must not be doubled afterwards, when
    // it moves.
    EXPECT_EQ(copiesOf(2087), 1);
    unlockMaterial(nature, 13);
    EXPECT_EQ(copiesOf(2087), 1);
    const Numbers plants = numbersOf(materials(nature));
    // The bought plant 13 is listed as 1013, with both prizes right behind it.
    EXPECT_FALSE(std::ranges::search(plants, Numbers{1013, 2087, 2088}).empty());

    bookmarking(nature, 2088);
    EXPECT_EQ(numbersOf(materials(nature, false, true)), Numbers{2088});
    bookmarking(nature, 1013);
    // The narrowed list keeps the order of the full one: 2088 was bookmarked first and still comes
    // second.
    EXPECT_EQ(numbersOf(materials(nature, false, true)), (Numbers{1013, 2088}));
}

TEST_F(CatalogueRows, AGuestFromAnotherTypeIsListedWithItsSetAndByItsOwnBookmark) {
    winAllPrizes();
    const Item pumpkin = giantJackOLantern;
    const Rows rows = materials(property);
    const auto guest = std::ranges::find(rows, pumpkin);
    ASSERT_NE(guest, rows.end());
    // The pumpkin and the stack stand between sets 1 and 2, so the guest closes the first set. The
    // looks at guest[-1] and guest[2] need a neighbour on both sides.
    EXPECT_EQ(guest[1], (jackOLanternStack));
    EXPECT_EQ(getSetNumber(property, guest[-1].number), 1);
    EXPECT_EQ(getSetNumber(property, guest[2].number), 2);
    EXPECT_FALSE(isIn(pumpkin, materials(object)));

    // The bookmark is set under the pumpkin's own type, though the list that shows it is that of
    // the properties.
    bookmarking(pumpkin.type, pumpkin.number);
    EXPECT_EQ(materials(property, false, true), Rows{pumpkin});
}

TEST_F(CatalogueRows, ARiverIsOfferedOnlyWhatMayStandOnIt) {
    setTownLevel(23);
    const Rows rows = materials(property, true);
    // Without this the loop below would pass on an empty list, and the next line shows that
    // something has been left out.
    EXPECT_FALSE(rows.empty());
    EXPECT_LT(rows.size(), materials(property).size());
    for (const Item item : rows) EXPECT_TRUE(game().canBuildInRiver(item.type, item.number)) << item.number;
}

TEST_F(CatalogueRows, TicksAreSavedAndNarrowTheList) {
    setTownLevel(23);
    const size_t everything = materials(nature).size();
    // Takes category 1 out, and the second call further down puts it back.
    CategoryTicks(nature).toggle(1);
    EXPECT_FALSE(CategoryTicks(nature).areAllTicked());
    EXPECT_TRUE(CategoryTicks(ground).areAllTicked());
    for (const Item item : materials(nature)) EXPECT_NE(getBuildCategory(item.type, item.number), 1);

    CategoryTicks(nature).toggle(1);
    EXPECT_TRUE(CategoryTicks(nature).areAllTicked());
    EXPECT_EQ(materials(nature).size(), everything);

    // With the last tick gone the list is empty, and the restart shows that this was saved. From
    // there one toggle of `all` ticks everything again.
    for (const int category : {0, 1, 2}) CategoryTicks(nature).toggle(category);
    restart();
    EXPECT_EQ(materials(nature), Rows{});
    CategoryTicks(nature).toggle(CategoryTicks::all);
    EXPECT_EQ(materials(nature).size(), everything);
}

TEST_F(CatalogueRows, AHostIsOfferedWhatThePlayerHasForIt) {
    // What a new player has nothing for gives an empty list and no error, and the same goes for
    // -1.
    for (const int kind : {-1, 32, 40, 42, 53, 54}) EXPECT_EQ(specialRows(kind), Rows{}) << kind;
    EXPECT_EQ(specialRows(11), (Rows{chilledVegetableBasket, chilledWatermelon}));

    game().addGold(1000);
    // Kinds 40 and 53 were empty above. Each gains its single item from one acquisition, so the
    // lists follow what the player has.
    canBuyBuild(object, 103, true);
    EXPECT_EQ(specialRows(40), (Rows{waysideStoneElder}));
    unlockMaterial(property, 90);
    EXPECT_EQ(specialRows(53), (Rows{whiteFloatingLantern}));

    winAllPrizes();
    game().collection.combinedMaterials.append({pearlTreeOrnaments.type, pearlTreeOrnaments.number});
    // Neither the order nor further items matter here, so more prizes for this host leave the test
    // valid.
    EXPECT_THAT(numbersOf(specialRows(34)), testing::IsSupersetOf({2107, 2054, 2057, 2058, 2046, 2060, 3000}));
    EXPECT_EQ(specialRows(32).front(), (seaWall));
}

TEST_F(CatalogueRows, EveryOrnamentIsOfferedForSomethingThatCarriesIt) {
    combineEverything();
    ownEverything();
    restart();
    std::set<Item> offered;
    // Gathers the offers of all hosts in a set, as an ornament may suit several. The bound must
    // stay above the highest kind in use, or the ornaments of the kinds beyond it would be
    // reported as missing.
    for (int kind = 0; kind < 100; ++kind) {
        for (const Item item : specialRows(kind)) offered.insert(item);
    }
    for (const ListedItem& listed : readItemTable()) {
        // Items without a base are no ornaments, so no host has to offer them.
        if (basesFor(listed.item).empty()) continue;
        EXPECT_TRUE(offered.contains(listed.item)) << listed.name << " has no row in SpecialRows.cpp";
    }
}

}  // namespace
