#include "engine/sprite/Clip.h"

#include "engine/draw/DrawList.h"

namespace engine {

bool Clip::init(const Ref<Node>& stencil, float alphaThreshold) {
    if (!stencil) return false;
    // Below a hidden part it is in the scene, but drawn only when asked for.
    Node* backstage = addPart(make<Node>());
    backstage->visible = false;
    stencil_ = backstage->add(stencil);
    alphaThreshold_ = alphaThreshold;
    return true;
}

void Clip::drawWithChildren(DrawList& list, const Transform& world) const {
    list.pushStencil(alphaThreshold_, [&] { stencil_->paint(list, world); });
    Node::drawWithChildren(list, world);
    list.popClip();
}

}  // namespace engine
