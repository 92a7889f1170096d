#pragma once

#include <string_view>

#include "engine/node/Node.h"

// The frames that `pattern` names with the numbers `first` to `last`, once.
engine::Action numberedFrames(std::string_view pattern, int first, int last, double delay);

// Hides the node, and shows it again after that time.
void showAfter(engine::Node& node, double seconds);

// Takes the node, if there is one, out of the tree, and forgets it.
template <class T>
void clearAway(engine::Ref<T>& node) {
    if (node) node->remove();
    node = nullptr;
}

// Everything below the node fades out: opacity does not pass to children.
void fadeAll(engine::Node& node, double seconds);
