#pragma once

#include "engine/node/Node.h"

namespace engine {

// Its children show only where the stencil is: its shapes, or its pixels with an alpha above the threshold.
// The stencil stands in this node's space and runs its actions, but is not drawn. Touches are not clipped.
class Clip : public Node {
public:
    bool init(const Ref<Node>& stencil, float alphaThreshold = 0);

    Node* stencil() const { return stencil_; }

protected:
    void drawWithChildren(DrawList& list, const Transform& world) const override;

private:
    Ref<Node> stencil_;
    float alphaThreshold_ = 0;
};

}  // namespace engine
