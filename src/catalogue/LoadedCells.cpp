/*
 * Loads the sheets of the cells being shown and releases those no longer needed. Items can share a
 * sheet, so before a release the cells that stay are asked whether one of their items uses it.
 */
#include "catalogue/LoadedCells.h"

#include "sprites/sheets/Sheets.h"
#include "town/tables/CatalogueTables.h"

namespace {

bool shareSheet(Item a, Item b) {
    return a == b || std::ranges::any_of(PLIST_DATA, [&](const SheetRow& row) { return row.holds(a) && row.holds(b); });
}

}  // namespace

void LoadedCells::load(int cell, std::span<const Item> items, size_t capacity) {
    cells_[cell].assign(items.begin(), items.end());
    if (cells_.size() > capacity) {
        const int first = cells_.begin()->first, last = cells_.rbegin()->first;
        // With cells 2 to 6 kept and 5 just loaded, 5 - 2 > 6 - 5, so cell 2 goes. It is extracted
        // first, or its own items would hold on to their sheets.
        releaseUnneeded(cells_.extract(cell - first > last - cell ? first : last).mapped());
    }
    for (const Item item : items) addBuildPlist(item.type, item.number, false);
}

void LoadedCells::releaseBut(const LoadedCells& successor) {
    // Asks the successor, since this object's own cells are all about to go.
    for (const auto& [cell, items] : cells_) successor.releaseUnneeded(items);
    cells_.clear();
}

bool LoadedCells::needsSheetOf(Item item) const {
    const auto sharesIt = [&](Item other) { return shareSheet(item, other); };
    return std::ranges::any_of(cells_, [&](const auto& cell) { return std::ranges::any_of(cell.second, sharesIt); });
}

void LoadedCells::releaseUnneeded(const Rows& items) const {
    for (const Item item : items) {
        if (!needsSheetOf(item)) addBuildPlist(item.type, item.number, true);
    }
}
