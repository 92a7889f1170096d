#pragma once

#include <cstdint>
#include <vector>

#include "engine/core/Geometry.h"

namespace engine {

// Triangles in the coordinates of an untrimmed picture, origin lower left; three indices each.
struct Mesh {
    std::vector<Vec2> vertices;
    std::vector<uint16_t> indices;

    static Mesh rectangle(Size size);

    bool empty() const { return indices.empty(); }
    bool contains(Vec2 point) const;  // some whole triangle does
};

bool triangleContains(Vec2 a, Vec2 b, Vec2 c, Vec2 point);

}  // namespace engine
