#pragma once

#include "foundation/TrillionNumber.h"

// Products, missions and looks of a shop, and what they do to its income. A `shop` is a shop id (ShopIds.h).

int getProduct(int shop);
int getShopExtraNum(int shop);
void resetShopExtra(int shop, int choice);
bool isShopUnlockedExtra(int shop);
void unlockShopExtra(int shop);
int choiceMissionOf(int shop);    // in which its owner has let choose the extra product
int extraProductPrice(int shop);  // in gold
bool canBuyShopExtra(int shop);
void buyShopExtra(int shop);
bool isUsingShopExtraLook(int shop);
void setShopExtraLook(int shop);  // toggles
float getShopIncrease(int shop);  // the factor of its products and missions
TrillionNumber getShopIncreaseGain(int shop, int step);
float getShopGainTime(int shop);
int getShopSize(int shop);
void addShop(int shop, bool add);  // counts a copy in the area on show, or one less
int getShopNum(int shop);          // copies in the area on show; -1: of all shops
int getOtherShopNum(int shop);
