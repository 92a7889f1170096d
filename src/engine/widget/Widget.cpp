#include "engine/widget/Widget.h"

namespace engine {
namespace {

// `sought` also counts where it would share the touch.
Node* frontMostTaker(Vec2 point, Node& screen, const Node* sought) {
    Node* taker = nullptr;
    const auto takes = [&](Node& each) {
        if (!each.touchable()) return false;
        const auto* widget = dynamic_cast<Widget*>(&each);
        const bool hit = widget ? widget->hits(point) : each.covers(point);
        if (hit && (&each == sought || !widget || widget->swallows)) taker = &each;
        return taker != nullptr;
    };
    screen.visitFromFront(takes, &point);
    return taker;
}

}  // namespace

Node* takerAt(Vec2 point, Node& screen) { return frontMostTaker(point, screen, nullptr); }

bool isReached(const Node& node, Node& screen) {
    const Node* taker = frontMostTaker(node.toWorld(node.middle()), screen, &node);
    return taker && taker->isWithin(node);  // a list watches the touches of what stands in it
}

}  // namespace engine
