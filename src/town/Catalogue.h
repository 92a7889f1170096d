#pragma once

#include <string>

#include "town/Item.h"

// What the catalogue says of an item; what needs no town to be answered is in ItemTraits.h.

std::string getBuildName(int type, int num);
// The area tells apart the shops 18 and 19. Empty for an unknown shop.
std::string shopName(int id, int area);

int getHideLockedMaterialSize(int type);
bool ownsMaterial(Item item);     // it has been opened, bought, won or combined
bool isBuySPCase(int stackCase);  // the player owns something of that group to put on another item
bool isBookmarked(int type, int num);
void bookmarking(int type, int num);  // toggles
