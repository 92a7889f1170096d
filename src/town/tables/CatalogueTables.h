#pragma once

#include <array>

#include "town/Item.h"
#include "town/tables/ShortList.h"

// These tables follow from data/items.tsv when the game is compiled, as the pictures do.

struct SheetRow {
    int base;  // the items' numbers are base + offset
    int type;
    int sheet;
    ShortList<int, 8> offsets;

    constexpr bool holds(Item item) const { return item.type == type && offsets.contains(item.number - base); }
};

struct CategoryRow {
    int category;
    Item item;
};

struct ChangedType {
    int menuType;
    Item item;
};

struct Footprint {
    int height, width;  // unturned, in tiles

    constexpr int size() const { return height * width; }
};

struct LargeItem {
    Item item;
    int area;  // of an area's own shop, or 0
    Footprint footprint;
};

// One row for each sprite sheet of building items. Of several rows that hold an item the last one counts.
extern const std::array<SheetRow, 277> PLIST_DATA;

// The filters of the catalogue's four material tabs, sorted by category, then number.
extern const std::array<CategoryRow, 141> GROUND_CATEGORY;
extern const std::array<CategoryRow, 189> NATURE_CATEGORY;
extern const std::array<CategoryRow, 403> PROPERTY_CATEGORY;
extern const std::array<CategoryRow, 198> OBJECT_CATEGORY;

// Items that are listed on the tab of another type.
extern const std::array<ChangedType, 3> CHANGE_TYPE;

// All that cover more than one tile.
extern const std::array<LargeItem, 92> LARGE_ITEMS;
