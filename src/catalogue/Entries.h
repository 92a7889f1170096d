#pragma once

#include "engine/sprite/Sprite.h"
#include "town/Item.h"

// The cards that offer one item each. Load the item's sheets first.

// Hears the cards' buttons.
class EntryListener {
public:
    virtual void buy(Item item) = 0;
    virtual void toggleBookmark(Item item) = 0;
    virtual void toggleExtraLook(Item item) = 0;  // of the shop that the item dresses

protected:
    ~EntryListener() = default;
};

// Where a card is shown.
struct EntrySetting {
    bool riverOnly = false;  // the menu was opened for a river
    bool onHost = false;     // it was opened for a placed item that takes these: none lacks its base
    int variant = -1;        // the look that suits that item
};

engine::Ref<engine::Sprite> makeShopEntry(int shop, EntryListener& listener);
engine::Ref<engine::Sprite> makeListEntry(Item item, const EntrySetting& setting, EntryListener& listener);
engine::Ref<engine::Sprite> makeThumbnailEntry(Item item, const EntrySetting& setting, EntryListener& listener);
