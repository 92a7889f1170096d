#pragma once

#include "town/Item.h"

// The "new" badges of the catalogue and the material shop. Everything is new until it has been shown or bought.
// With `clear`, the answer is the one from before the change.

int getBaseMaterialCount(int type);  // the numbers below 1000 that the catalogue may list
bool isNewIcon(int type, int number, bool clear);
bool isNewMaterial(int menu);  // a BuildMenu, or a material type + 1
int getShopSubType(int id);    // its category, or -1
bool isNewShop(int category);
bool isTabNew(int type, bool clear);  // a category of that tab has become new since the tab was last on show
bool addNewSub(int type, int category, int mode);  // 1 marks, 0 clears, -1 asks; category -1 asks about any
void markCategoryNew(Item item);
bool isNewLockIcon(int type, int index, bool clear);
bool isNewLockMaterial(int type);  // -1: of any type
int getNewLockIcon(int type);      // the first new row's place in the material shop's list, or -1
