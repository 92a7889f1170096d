#pragma once

#include <vector>

#include "town/Build.h"

struct StackRule;

// What lies under an item that is about to be placed, as far as its kind cares: how much, and on which base.
class Stack {
public:
    explicit Stack(Item item);

    bool add(const Build& under);  // from the bottom up; false when there is no room left
    bool lacksBase() const;
    void seat(Build& build) const;  // takes from the base what its kind takes

private:
    int weightOf(const Build& under) const;

    Item item_;
    const StackRule* rule_ = nullptr;
    const Build* base_ = nullptr;
    int height_ = 0;
};

// Snow, posters, charms and garlands are covers: they lie on the whole of another item, and have its place, footprint
// and facing for as long. These do nothing to other items.
bool isCover(Item item);
void takeOff(Build& cover);                                    // it has one tile of its own
void layDown(Build& cover, const std::vector<Build>& builds);  // on what stands on its tile, if that takes it
