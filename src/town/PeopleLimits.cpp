#include "town/GameManager.h"

void GameManager::addPeopleLimit(int slot) { ++peopleLimits_[slot]; }

bool GameManager::isOverLimit(int slot) const {
    constexpr int firstSlotForTwo = 5;
    return peopleLimits_[slot] >= (slot < firstSlotForTwo ? 1 : 2);
}

void GameManager::resetPeopleLimit() { peopleLimits_ = {}; }

void GameManager::addActionPeopleTile(int tile, bool add) {
    if (add) return actionPeopleTiles_.push_back(tile);
    const auto held = std::ranges::find(actionPeopleTiles_, tile);
    if (held != actionPeopleTiles_.end()) actionPeopleTiles_.erase(held);
}

int GameManager::getActionPeopleTile(int tile) const { return int(std::ranges::count(actionPeopleTiles_, tile)); }
