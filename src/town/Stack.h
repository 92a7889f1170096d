#pragma once

#include <span>

#include "town/Build.h"

struct StackRule;

// Which items share a tile: how many, and on which bases. Stack.cpp has one row for each kind.

bool mayStandOn(Item upper, Item lower);
bool areOfOneKind(Item item, Item other);   // small things that stand side by side
bool standsAmongItsLike(Item item);         // there is room for another beside it
std::span<const Item> basesFor(Item item);  // it hangs on one of them alone; empty: it stands by itself

// What lies under an item that is about to be placed, as far as its kind cares.
class Stack {
public:
    explicit Stack(Item item);

    bool add(const Build& under);  // from the bottom up; false when there is no room left
    bool lacksBase() const;

private:
    int weightOf(const Build& under) const;

    Item item_;
    const StackRule* rule_ = nullptr;
    const Build* base_ = nullptr;
    int height_ = 0;
};

// What an ornament hangs on, or null. `below` is what was there before it: nothing that comes later takes it over.
const Build* hostAt(const Build& ornament, std::span<const Build> below);    // when it is put on its tile now
const Build* hostOf(const Build& ornament, std::span<const Build> below);    // since it was put there
const Build* savedHostOf(const Build& cover, std::span<const Build> below);  // the same, but a save tells no sizes

// Snow, posters, charms, garlands and birdhouses are covers: they lie on the whole of their host, and have its place,
// footprint and facing for as long. This does nothing to other items.
bool isCover(Item item);
void layOn(Build& cover, const Build* host);  // null: it has one tile of its own
