#pragma once

#include <map>

#include "land/Patterns.h"

namespace art {

struct Ground {
    std::optional<Color> base;  // none for what lies on another ground
    std::vector<Pattern> layers;
};

// By the number of the ground item.
std::map<int, Ground> makeGrounds();

}  // namespace art
