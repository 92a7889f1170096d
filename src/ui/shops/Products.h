#pragma once

#include <string>

#include "town/Shop.h"

// What a shop sells: three products that are drawn one by one, and the extra one that its owner's order has chosen.

inline constexpr int extraProductSlot = maxProducts;

struct ShopProduct {
    std::string picture, name, description;
};

ShopProduct productOf(int shop, int slot);
std::string extraProductPicture(int shop, int choice);  // of the three that its owner offers
