#pragma once

#include <iterator>

#include "engine/core/Random.h"

// The ways in which the game throws dice.

inline int dice(int sides) { return engine::Random::get().below(sides); }  // 0 to sides - 1
inline int diceBetween(int least, int most) { return least + dice(most - least + 1); }
inline bool happens(int percent) { return percent >= 100 || dice(100) < percent; }
inline double fraction() { return engine::Random::get().rand() / 2147483648.0; }  // from 0 to below 1

// From `least` to `most`, the small counts more often: before each further run the limit is thrown anew.
inline int diceRuns(int least, int most) {
    int runs = 0;
    while (runs < diceBetween(least, most)) ++runs;
    return runs;
}

template <class List>
auto oneOf(const List& list) {
    return *(std::begin(list) + dice(int(std::size(list))));
}
