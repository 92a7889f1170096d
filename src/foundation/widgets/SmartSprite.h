#pragma once

#include "engine/sprite/Sprite.h"

// A sprite that can tell whether a point lies on its shape: diamond tiles overlap with their corners.
class SmartSprite : public engine::Sprite {
public:
    using Sprite::Sprite;

    static engine::Ref<SmartSprite> create();
    // These answer null when there is no such picture.
    static engine::Ref<SmartSprite> create(std::string_view file);
    static engine::Ref<SmartSprite> create(std::string_view file, const engine::Rect& part);  // as for Sprite::file
    static engine::Ref<SmartSprite> create(engine::FrameRef polygon);                         // its mesh is the shape
    static engine::Ref<SmartSprite> createWithSpriteFrame(engine::FrameRef frame);
    static engine::Ref<SmartSprite> createWithSpriteFrameName(std::string_view name);
    static engine::Ref<SmartSprite> createWithTexture(engine::ImageRef texture);
    // A rotated part lies there turned clockwise by a quarter, and is shown upright.
    static engine::Ref<SmartSprite> createWithTexture(engine::ImageRef texture, const engine::Rect& part, bool rotated);

    void setIgnoreTransparent(bool on) { ignoreTransparent = on; }
    bool hitTest(engine::Vec2 world) const;  // hidden or not
    bool transparentHitTest(engine::Vec2 world) const { return hitTest(world); }
    static bool isPointInTriangle(engine::Vec2 point, engine::Vec2 a, engine::Vec2 b, engine::Vec2 c);

private:
    bool ignoreTransparent = false;
};
