/*
 * Collects nodes by walking the running scene from the front; one whose world transform has
 * collapsed, for example scaled to nothing, counts as not visible.
 */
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
        // False lets the walk go on to the nodes behind.
        return false;
    });
    return nodes;
}

bool isReached(const Node& node) { return engine::isReached(node, *Stage::get().scenes.running()); }
