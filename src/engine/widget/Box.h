#pragma once

#include "engine/node/Node.h"

namespace engine {

// A plain node that has a size: the content of a list, a page.
class Box : public Node {
public:
    explicit Box(Size extent = {}) : extent(extent) {}

    Size extent;

    Size size() const override { return extent; }
};

}  // namespace engine
