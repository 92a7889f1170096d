#pragma once

#include <span>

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

struct ShopCategory {
    int category;
    int shop;
    int area;  // 0 for shops that belong to no area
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
extern const std::span<const SheetRow> PLIST_DATA;

// The filters of the catalogue's four material tabs, sorted by category, then number.
extern const std::span<const CategoryRow> GROUND_CATEGORY;
extern const std::span<const CategoryRow> NATURE_CATEGORY;
extern const std::span<const CategoryRow> PROPERTY_CATEGORY;
extern const std::span<const CategoryRow> OBJECT_CATEGORY;

// The filters of its shop tab.
extern const std::span<const ShopCategory> SHOP_CATEGORY;

// Items that are listed on the tab of another type.
extern const std::span<const ChangedType> CHANGE_TYPE;

// All that cover more than one tile.
extern const std::span<const LargeItem> LARGE_ITEMS;
