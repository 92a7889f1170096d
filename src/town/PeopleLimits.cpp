/*
 * Keeps two tallies in GameManager, one of figures for each slot and one of seats taken for each
 * tile.
 */
#include "town/PeopleLimits.h"

#include "town/GameManager.h"

void addPeopleLimit(int slot) { ++GameManager::get().peopleLimits[slot]; }

bool isOverLimit(int slot) {
    // Slots 0 to 4 are full with one figure, later ones with two.
    constexpr int firstSlotForTwo = 5;
    return GameManager::get().peopleLimits[slot] >= (slot < firstSlotForTwo ? 1 : 2);
}

void resetPeopleLimit() { GameManager::get().peopleLimits = {}; }

void addActionPeopleTile(int tile, bool add) {
    GameManager& game = GameManager::get();
    if (add) return game.actionPeopleTiles.push_back(tile);
    // A tile is listed once for each figure on it, so only one entry goes.
    const auto held = std::ranges::find(game.actionPeopleTiles, tile);
    if (held != game.actionPeopleTiles.end()) game.actionPeopleTiles.erase(held);
}

int getActionPeopleTile(int tile) { return int(std::ranges::count(GameManager::get().actionPeopleTiles, tile)); }
