#pragma once

#include <string_view>

#include "catalogue/Entries.h"
#include "foundation/widgets/SmartButton.h"

// What the cards of shops, facilities and materials have in common.

void addEntryName(engine::Node& card, Item item);
// Left-aligned and shrunk into the box; the caller places it.
engine::Node* addDescription(engine::Node& card, std::string_view text, float fontSize, engine::Size box);
void addNewMark(engine::Node& card);

SmartButton* addBuyButton(engine::Node& card, Item item, EntryListener& listener);
void addPrice(engine::Node& button, Item item, bool shrinkWhenLong);
// During a tutorial, if the item is the one that it asks for.
void addTutorialFinger(engine::Node& card, const engine::Node& button, Item item);
bool isAllowedByTutorial(Item item);

engine::Node* addBuyCover(engine::Node& button);  // darkens it
void showWhileUnaffordable(engine::Node& cover, Item item);
