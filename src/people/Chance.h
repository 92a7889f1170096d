#pragma once

#include "engine/core/Random.h"

// The ways in which figures throw dice.

inline int dice(int sides) { return engine::Random::get().below(sides); }  // 0 to sides - 1
inline bool chance(int percent) { return dice(100) < percent; }
inline double fraction() { return engine::Random::get().rand() / 2147483648.0; }  // from 0 to below 1

template <class List>
auto oneOf(const List& list) {
    return *(std::begin(list) + dice(int(std::size(list))));
}
