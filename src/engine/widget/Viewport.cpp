/*
 * Holds its children in one content box, clips their drawing to its own size, and ticks from
 * entering the scene until leaving it.
 */
#include "engine/widget/Viewport.h"

#include "engine/draw/DrawList.h"

namespace engine {

Viewport::Viewport(Size size, Ref<Box> content) : size_(size), content_(content ? content : make<Box>(size)) {
    // A box passed in may stand elsewhere; offset() has to start at zero.
    content_->position = {};
    addPart(content_);
}

void Viewport::drawWithChildren(DrawList& list, const Transform& world) const {
    list.pushClip(world.bounds({{}, size_}));
    Node::drawWithChildren(list, world);
    list.popClip();
}

void Viewport::entered() {
    Widget::entered();
    ticker_ = every(0, [this](float dt) { tick(dt); });
}

void Viewport::left() {
    Widget::left();
    cancel(ticker_);
}

}  // namespace engine
