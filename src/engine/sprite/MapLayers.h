#pragma once

#include "engine/draw/DrawList.h"
#include "engine/node/Node.h"

namespace engine {

// For what lies beneath all else and seldom changes but for sliding as a whole: a display may keep it as one picture.
class GroundLayer : public Node {
protected:
    void drawWithChildren(DrawList& list, const Transform& world) const override {
        list.ground(world.apply({}), [&] { Node::drawWithChildren(list, world); });
    }
};

// For what floats over a map: it may change while the map beneath stays as it is.
class OverlayLayer : public Node {
protected:
    void drawWithChildren(DrawList& list, const Transform& world) const override {
        list.endMap();
        Node::drawWithChildren(list, world);
    }
};

}  // namespace engine
