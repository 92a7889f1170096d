#pragma once

#include <cstdint>
#include <vector>

#include "engine/core/Geometry.h"

namespace engine {

// Triangles in the coordinates of an untrimmed picture, origin lower left; three indices each.
struct Mesh {
    std::vector<Vec2> vertices;
    std::vector<uint16_t> indices;

    bool empty() const { return indices.empty(); }
};

}  // namespace engine
