#include "engine/picture/Mesh.h"

namespace engine {

Mesh Mesh::rectangle(Size size) { return {{{0, 0}, {size.w, 0}, {size.w, size.h}, {0, size.h}}, {0, 1, 2, 0, 2, 3}}; }

bool Mesh::contains(Vec2 point) const {
    for (size_t i = 0; i + 2 < indices.size(); i += 3) {
        const size_t a = indices[i], b = indices[i + 1], c = indices[i + 2];
        if (std::max({a, b, c}) >= vertices.size()) continue;
        if (triangleContains(vertices[a], vertices[b], vertices[c], point)) return true;
    }
    return false;
}

bool triangleContains(Vec2 a, Vec2 b, Vec2 c, Vec2 point) {
    const float s = a.y * c.x - a.x * c.y + (c.y - a.y) * point.x + (a.x - c.x) * point.y;
    const float t = a.x * b.y - a.y * b.x + (a.y - b.y) * point.x + (b.x - a.x) * point.y;
    const float area = -b.y * c.x + a.y * (c.x - b.x) + a.x * (b.y - c.y) + b.x * c.y;
    // Each weight is held against the winding by itself, so that edges count as inside in clockwise triangles too.
    if (area < 0) return s <= 0 && t <= 0 && s + t >= area;
    return area > 0 && s >= 0 && t >= 0 && s + t <= area;
}

}  // namespace engine
