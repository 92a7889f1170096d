/*
 * Works out where a node lies from its plain fields whenever asked, and stores nothing. The world
 * transform multiplies the local ones up through the parents, so its cost grows with depth.
 */
#include <numbers>

#include "engine/node/Node.h"

namespace engine {

Transform Node::transform() const {
    const float scaleX = mirrored ? -scale.x : scale.x;
    Transform result{scaleX, 0, 0, scale.y, position.x, position.y};
    if (rotation != 0) {
        const float angle = rotation * (std::numbers::pi_v<float> / 180);
        const float sine = std::sin(angle), cosine = std::cos(angle);
        result = {cosine * scaleX, -sine * scaleX, sine * scale.y, cosine * scale.y, position.x, position.y};
    }
    if (anchor == Vec2{}) return result;
    const Size box = size();
    // Moves the origin so that the anchor lands on position: with anchor (0.5, 0.5) and a box of
    // 100 by 40, the corner is where (-50, -20) was mapped.
    const Vec2 corner = result.apply({-anchor.x * box.w, -anchor.y * box.h});
    result.tx = corner.x;
    result.ty = corner.y;
    return result;
}

Transform Node::worldTransform() const { return parent_ ? parent_->worldTransform() * transform() : transform(); }

Rect Node::bounds() const { return transform().bounds({{}, size()}); }

Rect Node::worldBounds() const { return worldTransform().bounds({{}, size()}); }

Vec2 Node::toWorld(Vec2 local) const { return worldTransform().apply(local); }

Vec2 Node::toLocal(Vec2 world) const { return worldTransform().undo(world); }

bool Node::covers(Vec2 world) const {
    const Transform toWorld = worldTransform();
    // A collapsed transform has no inverse, so it is ruled out before undo().
    return !toWorld.collapsed() && Rect({}, size()).contains(toWorld.undo(world));
}

}  // namespace engine
