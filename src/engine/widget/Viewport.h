#pragma once

#include "engine/widget/Box.h"
#include "engine/widget/Widget.h"

namespace engine {

// Shows a part of something larger. Children are added to, found in and cleared from its content; outside its box
// they are neither drawn nor touched.
class Viewport : public Widget {
public:
    Size size() const override { return size_; }
    Size contentSize() const { return content_->extent; }
    Vec2 offset() const { return content_->position; }  // of the content's lower left corner
    Node& content() const { return *content_; }

protected:
    explicit Viewport(Size size, Ref<Box> content = nullptr);

    virtual void tick(float dt) = 0;  // each frame in the scene

    Node& holder() const override { return *content_; }
    void drawWithChildren(DrawList& list, const Transform& world) const override;
    bool clipsTouch(Vec2 world) const override { return !covers(world); }
    void entered() override;
    void left() override;

    Size size_;
    const Ref<Box> content_;

private:
    Timer ticker_;
};

}  // namespace engine
