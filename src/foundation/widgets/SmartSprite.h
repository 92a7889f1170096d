#pragma once

#include "engine/sprite/Sprite.h"

// A sprite that can tell whether a point lies on its shape: diamond tiles overlap with their corners.
class SmartSprite : public engine::Sprite {
public:
    using Sprite::Sprite;

    static engine::Ref<SmartSprite> create();
    // These answer null when there is no such picture.
    static engine::Ref<SmartSprite> create(std::string_view file);
    static engine::Ref<SmartSprite> createWithSpriteFrame(engine::FrameRef frame);
    static engine::Ref<SmartSprite> createWithSpriteFrameName(std::string_view name);

    void setIgnoreTransparent(bool on) { ignoreTransparent = on; }
    bool hitTest(engine::Vec2 world) const;  // hidden or not
    bool transparentHitTest(engine::Vec2 world) const { return hitTest(world); }

private:
    bool ignoreTransparent = false;
};
