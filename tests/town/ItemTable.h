#pragma once

#include <string>
#include <vector>

#include "town/Item.h"

// A line of data/items.tsv, from which the pictures and texts are made: the rules must agree with it.
struct ListedItem {
    Item item;
    int area;  // 0 for all but the shops of one area
    int width, depth;
    std::string name, frame, category, price;
    bool swapped;  // drawn for a game that shows the `l` frame, or the mirror image, unturned

    bool existsIn(int someArea) const { return area == 0 || area == someArea; }
};

std::vector<ListedItem> readItemTable();
