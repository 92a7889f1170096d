#include "engine/widget/Widget.h"

namespace engine {

bool isReached(const Node& node, Node& screen) {
    const Vec2 point = node.toWorld(node.middle());
    const Node* taker = nullptr;
    const auto takes = [&](Node& each) {
        const auto* widget = dynamic_cast<Widget*>(&each);
        const bool hit = each.touchable() && (widget ? widget->hits(point) : each.covers(point));
        if (hit && (&each == &node || !widget || widget->swallows)) taker = &each;
        return taker != nullptr;
    };
    screen.visitFromFront(takes, &point);
    return taker && taker->isWithin(node);  // a list watches the touches of what stands in it
}

}  // namespace engine
