#pragma once

#include <map>
#include <memory>
#include <vector>

#include "town/Item.h"

// What must hold in a town whatever the player does. A breach fails the test.
class TownWatch {
public:
    struct Snapshot;

    TownWatch();
    ~TownWatch();

    void check();  // all that has changed since the last time; after every frame of the town

    void expectEverythingShown() const;  // on an idle map

private:
    void expectSameBuildings(const Snapshot& before, const Snapshot& after);

    std::unique_ptr<const Snapshot> last_;
    std::map<int, std::vector<Item>> owned_;  // by area, as it was last seen
};
