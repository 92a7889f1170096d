#pragma once

#include "foundation/TrillionNumber.h"

// What the player raises of a shop: its level, and with it its design. A `shop` is a shop id (ShopIds.h).

int getShopLv(int shop);
int getBookShopLv(int slot);
TrillionNumber getLvupPrice(int shop);
bool canLvup(int shop);
void lvup(int shop);                      // pays; does nothing when the player cannot
int getShopDesignLv(int shop, int area);  // 1 to 3; area -1: the one on show
void setShopDesignLv(int shop, int area, int design);
