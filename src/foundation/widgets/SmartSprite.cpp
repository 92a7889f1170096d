/*
 * Makes sprites from a file, a frame, a frame's name or an image, and tells whether a point in
 * world space touches one. Apart from the empty sprite, what is made passes through
 * createWithSpriteFrame, where a missing frame becomes null. hitTest tries the bounds first, and
 * the picture's mesh only if asked to.
 */
#include "foundation/widgets/SmartSprite.h"

#include "engine/sprite/Pictures.h"

using namespace engine;

Ref<SmartSprite> SmartSprite::create() { return make<SmartSprite>(); }

Ref<SmartSprite> SmartSprite::create(std::string_view file) {
    return createWithSpriteFrame(Pictures::get().file(file));
}

Ref<SmartSprite> SmartSprite::create(std::string_view file, const Rect& part) {
    const FrameRef whole = Pictures::get().file(file);
    return createWithSpriteFrame(whole ? whole->part(part) : nullptr);
}

Ref<SmartSprite> SmartSprite::create(FrameRef polygon) { return createWithSpriteFrame(std::move(polygon)); }

Ref<SmartSprite> SmartSprite::createWithSpriteFrame(FrameRef frame) {
    if (!frame) return nullptr;
    return make<SmartSprite>(std::move(frame));
}

Ref<SmartSprite> SmartSprite::createWithSpriteFrameName(std::string_view name) {
    return createWithSpriteFrame(Pictures::get().frame(name));
}

Ref<SmartSprite> SmartSprite::createWithTexture(ImageRef texture) {
    return createWithSpriteFrame(texture ? Frame::fromImage(std::move(texture)) : nullptr);
}

Ref<SmartSprite> SmartSprite::createWithTexture(ImageRef texture, const Rect& part, bool rotated) {
    if (!texture) return nullptr;
    const FrameRef whole = Frame::fromImage(rotated ? imageTurnedLeft(texture) : texture);
    // What lay at its top then lies on the left.
    const Rect turned(whole->size.w - part.top(), part.x, part.h, part.w);
    // With a turned image 200 wide, the part {10, 20, 30, 40} reaches up to 60 and becomes {140,
    // 10, 40, 30}.
    return createWithSpriteFrame(whole->part(rotated ? turned : part));
}

bool SmartSprite::isPointInTriangle(Vec2 point, Vec2 a, Vec2 b, Vec2 c) { return triangleContains(a, b, c, point); }

bool SmartSprite::hitTest(Vec2 world) const {
    const Transform toScreen = worldTransform();
    // The bounds lie in the parent's space, so the point is brought there; a collapsed transform
    // could not be undone below.
    if (toScreen.collapsed() || !bounds().contains(parent() ? parent()->toLocal(world) : world)) return false;
    // With ignoreTransparent, a sprite without a picture is never hit.
    return !ignoreTransparent || (picture() && picture()->mesh.contains(toScreen.undo(world)));
}
