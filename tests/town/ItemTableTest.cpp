/*
 * Holds the item table against the rules of the game: the number of items, their prices, their
 * tiles and their categories. Each of the last three tests walks the whole list and leaves a trace
 * with the item's name, so that a failure tells which line is at odds. Shops are often treated
 * apart, since some of their answers depend on the area that is open, and that area has to be
 * changed before the question is asked.
 */
#include "town/ItemTable.h"

#include "catalogue/CategoryTicks.h"
#include "missions/ItemTexts.h"
#include "missions/NewMarks.h"
#include "support/TownFixture.h"
#include "town/ItemTraits.h"
#include "town/Prices.h"
#include "town/ShopExtras.h"
#include "town/tables/CombineTables.h"

// The columns that tell a reader what the rules do, and those from which the catalogue is filled.
namespace {

using ItemTable = TownFixture;

// The number after the word in "gold 100, then money 3000"; 0 without it.
int64_t amountOf(const std::string& word, const std::string& price) {
    // The word and the space after it are searched together. For gold in "gold 100, then money
    // 3000" the reading starts at that space, which atoll skips, and stops at the comma with 100.
    const size_t at = price.find(word + " ");
    return at == price.npos ? 0 : std::atoll(&price[at + word.size()]);
}

int pearlsFor(Item item) {
    // Shop numbers from 1000 on index the table of needs, so 1003 is entry 3. Anything outside the
    // table falls through to the facility and then to the materials, and an item found nowhere
    // costs no pearls.
    const int islandShop = item.type == BuildType::shop ? item.number - 1000 : -1;
    if (islandShop >= 0 && islandShop < std::ssize(PEARL_SHOP_NEED)) return PEARL_SHOP_NEED[islandShop].pearls;
    if (item == PEARL_FACILITY_DATA[0]) return PEARL_FACILITY_NEED[0].pearls;
    const auto row = std::ranges::find(PEARL_MATERIAL_DATA, item, &MaterialRecipe::item);
    return row == PEARL_MATERIAL_DATA.end() ? 0 : row->recipe.pearls;
}

// An older game would drop an item that it does not know, and must be told not to open such a save.
TEST_F(ItemTable, ANewItemNeedsANewFormatOfTheSave) {
    EXPECT_EQ(readItemTable().size(), 1033u) << "raise Store::saveFormat, then change this number";
}

TEST_F(ItemTable, TellsThePricesThatTheGameAsks) {
    for (const ListedItem& listed : readItemTable()) {
        SCOPED_TRACE(listed.name + ": " + listed.price);
        const auto [type, number] = listed.item;
        // Pearls are compared for shops too; the money and gold below only for the other types.
        EXPECT_EQ(amountOf("pearls", listed.price), pearlsFor(listed.item));
        if (type == BuildType::shop) continue;
        EXPECT_EQ(getBuildPrice(type, number), TrillionNumber(std::to_string(amountOf("money", listed.price))));
        // Numbers from 1000 to 1999 take their price from the table of locked materials. For the
        // rest a negative answer means that no gold is asked, which the list shows as 0.
        if (number / 1000 != 1) {
            EXPECT_EQ(amountOf("gold", listed.price), std::max(0, getBuildGoldIfCan(type, number)));
        } else if (!listed.price.starts_with("with set")) {
            // The price is a text whose last letter gives the currency: 5t means 5 tickets, a
            // plain 5 means 5 gold. The conversion stops at the letter.
            const std::string asked = getLockedMaterialData(type, number - 1000, LockedField::price);
            EXPECT_EQ(amountOf(asked.ends_with('t') ? "tickets" : "gold", listed.price), std::stoi(asked));
        }
    }
}

TEST_F(ItemTable, GivesEveryItemItsTilesAndEveryShopItsShareOfTheLimit) {
    for (const ListedItem& listed : readItemTable()) {
        SCOPED_TRACE(listed.name);
        const auto [type, number] = listed.item;
        // Area 9 is used for items that are not tied to one area, since a build has to be made for
        // some area.
        const int area = listed.area > 0 ? listed.area : 9;
        const Build build(area, type, number, 0);
        EXPECT_EQ(std::pair(build.getWidth(), build.getHeight()), std::pair(listed.width, listed.depth));
        if (type != BuildType::shop) continue;
        // Unlike the build above, getShopSize is not told the area, so the right one must be open
        // before it is asked.
        game().changeArea(area);
        EXPECT_EQ(getShopSize(number), listed.width * listed.depth);
    }
}

TEST_F(ItemTable, FilesEveryItemUnderACategoryThatThePlayerCanChoose) {
    for (const ListedItem& listed : readItemTable()) {
        SCOPED_TRACE(listed.name + ": " + listed.category);
        const auto [type, number] = listed.item;
        // Facilities are left out, as they have no category to check.
        if (type == BuildType::facility) continue;
        if (type == BuildType::shop) {
            if (listed.area > 0) game().changeArea(listed.area);
            EXPECT_EQ(std::to_string(getShopSubType(number)), listed.category);
            continue;
        }
        const char letter = listed.category.front();
        // The first letter can send an item to another tab than that of its type: an object filed
        // under N is looked for among nature. Any other letter keeps the item's own type.
        const int tab = letter == 'N' ? BuildType::nature : letter == 'P' ? BuildType::property : type;
        // The category must be one of the tab's ticks, from 0 to count - 1; a negative answer
        // means that the item has none.
        EXPECT_GE(categoryOn(tab, listed.item), 0);
        EXPECT_LT(categoryOn(tab, listed.item), CategoryTicks(tab).count());
    }
}

}  // namespace
