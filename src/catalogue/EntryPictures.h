#pragma once

#include "engine/node/Node.h"
#include "town/Item.h"

// Puts the item's picture on its card, at the size and place that suit it.

void addShopPicture(engine::Node& card, int shop);
void addListPicture(engine::Node& card, Item item, int variant);  // `variant`: a look for a host, or -1
void addThumbnailPicture(engine::Node& card, Item item);
