#pragma once

#include <functional>
#include <map>
#include <vector>

#include "town/Item.h"

// What must hold in a town whatever the player does. A breach fails the test.
class TownWatch {
public:
    // Runs one frame, or something that is no purchase (a journey, a restart), and checks all that it has changed.
    void during(const std::function<void()>& change);
    void allowRemoval() { mayRemove_ = true; }  // of the lifted building, in the next change

    void expectEverythingShown() const;  // on an idle map

private:
    std::map<int, std::vector<Item>> owned_;  // by area, as it was last seen
    bool mayRemove_ = false;
};
