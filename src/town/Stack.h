#pragma once

#include "town/Build.h"

struct StackRule;

// What lies under an item that is about to be placed, as far as its kind cares: how much, and on which base.
class Stack {
public:
    explicit Stack(Item item);

    bool add(const Build& under);  // from the bottom up; false when there is no room left
    bool lacksBase() const;
    void seat(Build& build) const;  // takes from the base what its kind takes: facing, or size and place too
    bool followsAnchor() const;     // it hangs on the anchor tile of whatever it is put on

private:
    int weightOf(const Build& under) const;

    Item item_;
    const StackRule* rule_ = nullptr;
    const Build* base_ = nullptr;
    int height_ = 0;
};
