#pragma once

#include "engine/draw/DrawList.h"
#include "engine/node/Node.h"

namespace engine {

// Shows nothing, but tells the display that all before it is ground: it seldom changes, and slides with this node.
class GroundLine : public Node {
protected:
    void draw(DrawList& list, const Transform& world) const override { list.endGround(world.apply({})); }
};

}  // namespace engine
