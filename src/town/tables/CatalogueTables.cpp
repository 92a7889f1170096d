/*
 * Turns one list of item lines into the catalogue's tables while the game is compiled. Each
 * function below filters or groups the same lines for one kind of table, and its array is sized
 * from those lines too. The results are kept in constants here, and the public spans only point
 * into them.
 */
#include "town/tables/CatalogueTables.h"

#include <algorithm>
#include <array>
#include <tuple>

namespace {

struct ItemLine {
    Item item;
    int area;  // of an area's own shop, or 0
    int width, height;
    int sheetRow;  // -1 for items on sheets of their own
    int sheet;
    int menuType;
    int category;
};

// Written by tools/ItemLines.cmake.
constexpr ItemLine itemLines[] = {
#include "ItemLines.inc"
};

// The highest sheetRow sets the size, so the last row always has an item. An item numbered 2034
// gives base 2000 and offset 34. Items that share a row must share their thousand, type and sheet,
// since each line overwrites these.
constexpr auto sheetRows() {
    std::array<SheetRow, std::ranges::max(itemLines, {}, &ItemLine::sheetRow).sheetRow + 1> rows{};
    for (const ItemLine& line : itemLines) {
        if (line.sheetRow < 0) continue;
        SheetRow& row = rows.at(line.sheetRow);
        row.base = line.item.number / 1000 * 1000;
        row.type = line.item.type;
        row.sheet = line.sheet;
        row.offsets.push_back(line.item.number - row.base);
    }
    // An item that fills several sheets names only its last row.
    for (int i = static_cast<int>(rows.size()) - 2; i >= 0; --i) {
        // Going from the end down lets a gap of several rows fill up: if rows 3 and 4 are empty
        // and row 5 is on sheet 7, row 4 gets sheet 6 and row 3 sheet 5.
        if (!rows[i].offsets.empty()) continue;
        rows[i] = rows[i + 1];
        --rows[i].sheet;
    }
    return rows;
}

template <int menuType>
constexpr auto categoryRows() {
    constexpr auto isListed = [](const ItemLine& line) { return line.menuType == menuType; };
    std::array<CategoryRow, std::ranges::count_if(itemLines, isListed)> rows{};
    auto next = rows.begin();
    for (const ItemLine& line : itemLines) {
        if (isListed(line)) *next++ = {line.category, line.item};
    }
    // The type settles the order of items with the same category and number, which std::sort alone
    // would leave open.
    std::sort(rows.begin(), rows.end(), [](const CategoryRow& a, const CategoryRow& b) {
        return std::tie(a.category, a.item.number, a.item.type) < std::tie(b.category, b.item.number, b.item.type);
    });
    return rows;
}

constexpr auto shopCategories() {
    constexpr auto isShop = [](const ItemLine& line) { return line.item.type == BuildType::shop; };
    std::array<ShopCategory, std::ranges::count_if(itemLines, isShop)> rows{};
    auto next = rows.begin();
    for (const ItemLine& line : itemLines) {
        if (isShop(line)) *next++ = {line.category, line.item.number, line.area};
    }
    return rows;
}

constexpr auto changedTypes() {
    constexpr auto isChanged = [](const ItemLine& line) { return line.menuType != line.item.type; };
    std::array<ChangedType, std::ranges::count_if(itemLines, isChanged)> rows{};
    auto next = rows.begin();
    // Each tab that can list an item of another type must be named here. The array's size counts
    // all changed items, so one on a tab not named would leave a blank row at the end.
    for (const int menuType : {BuildType::property, BuildType::nature}) {
        for (const ItemLine& line : itemLines) {
            if (isChanged(line) && line.menuType == menuType) *next++ = {menuType, line.item};
        }
    }
    return rows;
}

constexpr auto largeItems() {
    constexpr auto isLarge = [](const ItemLine& line) { return line.width * line.height > 1; };
    std::array<LargeItem, std::ranges::count_if(itemLines, isLarge)> rows{};
    auto next = rows.begin();
    for (const ItemLine& line : itemLines) {
        // Footprint takes the height first, ItemLine the width: an item 2 wide and 1 high becomes
        // {1, 2}.
        if (isLarge(line)) *next++ = {line.item, line.area, {line.height, line.width}};
    }
    return rows;
}

constexpr auto sheets = sheetRows();
constexpr auto shops = shopCategories();
constexpr auto changed = changedTypes();
constexpr auto large = largeItems();
template <int menuType>
constexpr auto tab = categoryRows<menuType>();

}  // namespace

// The extern declarations in the header make these constants visible to other files; constexpr
// alone would keep them private to this one.
constexpr std::span<const SheetRow> PLIST_DATA = sheets;
constexpr std::span<const CategoryRow> GROUND_CATEGORY = tab<BuildType::ground>;
constexpr std::span<const CategoryRow> NATURE_CATEGORY = tab<BuildType::nature>;
constexpr std::span<const CategoryRow> PROPERTY_CATEGORY = tab<BuildType::property>;
constexpr std::span<const CategoryRow> OBJECT_CATEGORY = tab<BuildType::object>;
constexpr std::span<const ShopCategory> SHOP_CATEGORY = shops;
constexpr std::span<const ChangedType> CHANGE_TYPE = changed;
constexpr std::span<const LargeItem> LARGE_ITEMS = large;
