#pragma once

#include <vector>

// The one order in which every list shows the shops.
std::vector<int> commonShopsInOrder();  // each newer one behind the shop that it belongs to
std::vector<int> openShopsInOrder();    // those, the area's two, then the combined ones

// The number, from 1, under which a common shop, old or new, has its pictures and texts.
int commonShopNumber(int shop);
