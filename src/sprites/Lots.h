#pragma once

#include <iterator>

// What is drawn by lot while a sprite is made.

bool happens(int percent);
int drawBelow(size_t count);
int drawBetween(int least, int most);
double drawFraction();  // from 0 to under 1

// From `least` to `most`, the small counts more often: before each further run the limit is drawn anew.
int drawRuns(int least, int most);

template <class List>
auto drawFrom(const List& list) {
    return *(std::begin(list) + drawBelow(std::size(list)));
}
