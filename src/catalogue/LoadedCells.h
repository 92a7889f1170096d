#pragma once

#include <map>
#include <span>

#include "catalogue/Rows.h"

// Nearly every item has a sheet of its own, so a list keeps only those of the last few cells that it has shown.
class LoadedCells {
public:
    void load(int cell, std::span<const Item> items, size_t capacity);  // beyond it, the farthest cell goes
    void releaseBut(const LoadedCells& successor);                      // all that the other one does not need

private:
    bool needsSheetOf(Item item) const;
    void releaseUnneeded(const Rows& items) const;

    std::map<int, Rows> cells_;
};
