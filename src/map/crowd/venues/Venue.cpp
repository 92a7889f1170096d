/*
 * Gathers what a rule needs to know about one placed item and makes figures on the map or on the
 * item's sprite. It refers to the entry in the game's list of builds instead of copying it, so it
 * must not outlive a change to that list.
 */
#include "map/crowd/venues/Venue.h"

#include "map/Buildings.h"
#include "sprites/Look.h"
#include "town/GameManager.h"

using namespace engine;

// Members are set in the order of their declaration: `centre` needs `streets` and `tile`, and
// `along` and `front` need `turned`.
Venue::Venue(Crowd& crowd, int index)
    : crowd(crowd),
      streets(crowd.streets),
      build(GameManager::get().builds[index]),
      tile(build.getLocation()),
      turned(build.getTurn()),
      along(turned ? Direction::nextRow : Direction::nextColumn),
      front(turned ? Direction::previousColumn : Direction::previousRow),
      centre(streets.centre(tile)),
      z(streets.z(build)),
      index_(index) {}

Sprite& Venue::sprite() const { return *crowd.buildings.find(index_)->body; }

bool Venue::isTopmost() const {
    const Build* top = streets.itemOn(tile);
    // Compares kinds, not places in the list, so another item of the same kind on top counts as
    // this one.
    return !top || top->getItem() == build.getItem();
}

bool Venue::isOn(int otherTile, Item item) const {
    const auto matches = [&](const Build& other) { return other.getItem() == item && other.covers(otherTile, false); };
    return otherTile >= 0 && std::ranges::any_of(GameManager::get().builds, matches);
}

// For a turned item {40, 10} becomes {-40, 10}; the height stays.
Vec2 Venue::offset(Vec2 unturned) const { return centre + Vec2{turned ? -unturned.x : unturned.x, unturned.y}; }

People& Venue::onMap(int depth) const { return crowd.addCompanion(crowd.mapNode, depth); }

People& Venue::onTop(int depth) const {
    People& figure = onMap(depth);
    figure.tag = Buildings::riderTag;
    return figure;
}

People& Venue::onItem(int depth) const {
    People& figure = crowd.addCompanion(sprite(), depth);
    // Undoes the scale of the low-resolution sheets.
    figure.setScale(1 / lowResScale());
    return figure;
}
