#pragma once

#include <span>

#include "engine/sprite/Sprite.h"
#include "map/crowd/Crowd.h"

// One placed item, as the rule for its figures sees it.
class Venue {
public:
    Venue(Crowd& crowd, int index);

    Crowd& crowd;
    const Streets& streets;
    Build& build;
    const int tile;
    const bool turned;
    const int along, front;     // directions: its long side, and out of its door
    const engine::Vec2 centre;  // of its tile
    const int z;

    engine::Sprite& sprite() const;  // a flat item has none
    bool isTopmost() const;          // for a flat item: nothing stands on it
    bool isOn(int otherTile, Item item) const;
    engine::Vec2 offset(engine::Vec2 unturned) const;  // from the centre, mirrored with the item

    // New figures.
    People& onMap(int depth) const;
    People& onTop(int depth) const;       // on the map too, but carried by the item
    People& onItem(int depth = 3) const;  // it keeps its size and its points whichever sheets are in use

private:
    const int index_;
};

struct VenueRule {
    ItemList items;
    void (*populate)(const Venue&);
};

std::span<const VenueRule> creatureRules();
std::span<const VenueRule> visitorRules();
std::span<const VenueRule> vehicleRules();
