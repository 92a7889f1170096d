#include "driver/Finder.h"

#include "engine/scene/Stage.h"
#include "engine/widget/Widget.h"

using namespace engine;

std::vector<Node*> visibleNodes(std::string_view name) {
    std::vector<Node*> nodes;
    Stage::get().scenes.running()->visitFromFront([&](Node& node) {
        const auto [picture, text] = node.describe();
        const bool wanted = name.empty() || picture == name || text == name;
        if (wanted && !node.worldTransform().collapsed()) nodes.push_back(&node);
        return false;
    });
    return nodes;
}

bool isReached(const Node& node) {
    const Vec2 point = node.toWorld(node.middle());
    const Node* taker = nullptr;
    const auto takes = [&](Node& each) {
        const auto* widget = dynamic_cast<Widget*>(&each);
        const bool hit = each.touchable() && (widget ? widget->hits(point) : each.covers(point));
        if (hit && (&each == &node || !widget || widget->swallows)) taker = &each;
        return taker != nullptr;
    };
    Stage::get().scenes.running()->visitFromFront(takes, &point);
    return taker && taker->isWithin(node);  // a list watches the touches of what stands in it
}
