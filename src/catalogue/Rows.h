#pragma once

#include <vector>

#include "town/Item.h"

class CategoryTicks;

// What the catalogue lists, in its order.

using Rows = std::vector<Item>;

Rows shopRows(int category);  // 0: all; else 1 + a shop's sub type
bool isShopLocked(int shop);  // it is listed by the hint how to open it

Rows facilityRows(bool riverOnly);

struct MaterialFilter {
    const CategoryTicks& ticks;  // they name the tab as well
    bool riverOnly = false;
    bool bookmarkedOnly = false;
};

Rows materialRows(const MaterialFilter& filter);

// What the player has to put on a placed item, or beside it. Items for which that differs have kinds of their own.
Rows specialRows(int kind);     // nothing for an unknown kind
int specialKindFor(Item host);  // -1: none, or one that the map finds
bool hasSpecialRows(Item host);
