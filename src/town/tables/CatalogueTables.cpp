#include "town/tables/CatalogueTables.h"

#include <algorithm>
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

constexpr auto sheetRows() {
    std::array<SheetRow, 277> rows{};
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
    std::sort(rows.begin(), rows.end(), [](const CategoryRow& a, const CategoryRow& b) {
        return std::tie(a.category, a.item.number, a.item.type) < std::tie(b.category, b.item.number, b.item.type);
    });
    return rows;
}

constexpr auto changedTypes() {
    constexpr auto isChanged = [](const ItemLine& line) { return line.menuType != line.item.type; };
    std::array<ChangedType, std::ranges::count_if(itemLines, isChanged)> rows{};
    auto next = rows.begin();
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
        if (isLarge(line)) *next++ = {line.item, line.area, {line.height, line.width}};
    }
    return rows;
}

}  // namespace

constexpr std::array<SheetRow, 277> PLIST_DATA = sheetRows();
constexpr std::array<CategoryRow, 141> GROUND_CATEGORY = categoryRows<BuildType::ground>();
constexpr std::array<CategoryRow, 189> NATURE_CATEGORY = categoryRows<BuildType::nature>();
constexpr std::array<CategoryRow, 403> PROPERTY_CATEGORY = categoryRows<BuildType::property>();
constexpr std::array<CategoryRow, 198> OBJECT_CATEGORY = categoryRows<BuildType::object>();
constexpr std::array<ChangedType, 3> CHANGE_TYPE = changedTypes();
constexpr std::array<LargeItem, 92> LARGE_ITEMS = largeItems();
