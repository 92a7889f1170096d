#pragma once

#include "engine/node/Node.h"

namespace engine {

// Base of what the player operates. It is hit by its box under the whole transform, whatever its opacity.
class Widget : public Node {
public:
    Widget() { anchor = {0.5f, 0.5f}; }

    bool swallows = true;      // false: what lies below gets the touch too
    bool takesTouches = true;  // false: touches pass it by; its look, and what stands in it, stay as they are

    bool touchable() const override { return takesTouches; }
    virtual bool hits(Vec2 world) const { return covers(world); }

protected:
    bool accepts(const Touch& touch) const { return touchable() && hits(touch.position); }
    Take taken() const { return swallows ? Take::swallow : Take::share; }

    // Calls a copy, for a handler may replace itself. A widget that has left the scene calls none: their owner may
    // be gone.
    template <class Handler, class... Args>
    void notify(const Handler& handler, Args&&... args) {
        if (handler && !hasLeft_) Handler{handler}(std::forward<Args>(args)...);
    }

    void entered() override { hasLeft_ = false; }
    void left() override { hasLeft_ = true; }

private:
    bool hasLeft_ = false;
};

// The front-most node that would keep a touch there to itself; null where there is none.
Node* takerAt(Vec2 point, Node& screen);

// Whether a finger on the middle of that node would come to it, past all that the screen shows in front.
bool isReached(const Node& node, Node& screen);

}  // namespace engine
