/*
 * Helpers that make a frame animation and start timed appearing and fading.
 */
#include "kit/Motions.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"

using namespace engine;

Action numberedFrames(std::string_view pattern, int first, int last, double delay) {
    std::vector<std::string> names;
    // Both ends count: 1 to 3 gives three names, and `first` above `last` gives none.
    for (int number = first; number <= last; ++number) names.push_back(fillIn(pattern, number));
    return frames(names, delay);
}

void showAfter(Node& node, double seconds) {
    node.visible = false;
    node.run(sequence(wait(seconds), show()));
}

void fadeAll(Node& node, double seconds) {
    for (const Ref<Node>& child : node.children()) {
        // Reaches only the children present now.
        child->run(fadeOut(seconds));
        fadeAll(*child, seconds);
    }
}
