#pragma once

#include <string_view>
#include <vector>

#include "engine/node/Node.h"

// The visible nodes of the running scene, front-most first; with a name, those that have that picture or text.
std::vector<engine::Node*> visibleNodes(std::string_view name = "");

// No control in front of it would swallow a touch on its middle.
bool isReached(const engine::Node& node);
