#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "town/tables/CatalogueTables.h"

// Which files hold the pictures of an item, in the graphics set of this run.

using SheetPaths = std::vector<std::string>;

// A shop has a sheet for each combination of these.
struct ShopVariant {
    int shop, area, design;
    bool night, extraLook;

    static ShopVariant onShow(int shop);
};

SheetPaths sheetsOf(const ShopVariant& variant);  // none for an unknown shop
SheetPaths sheetsOf(const SheetRow& row, bool night);
bool isShopSheet(std::string_view path);
