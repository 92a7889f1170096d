#include "foundation/widgets/SmartSprite.h"

#include "engine/sprite/Pictures.h"

using namespace engine;

Ref<SmartSprite> SmartSprite::create() { return make<SmartSprite>(); }

Ref<SmartSprite> SmartSprite::create(std::string_view file) {
    return createWithSpriteFrame(Pictures::get().file(file));
}

Ref<SmartSprite> SmartSprite::createWithSpriteFrame(FrameRef frame) {
    if (!frame) return nullptr;
    return make<SmartSprite>(std::move(frame));
}

Ref<SmartSprite> SmartSprite::createWithSpriteFrameName(std::string_view name) {
    return createWithSpriteFrame(Pictures::get().frame(name));
}

bool SmartSprite::hitTest(Vec2 world) const {
    const Transform toScreen = worldTransform();
    if (toScreen.collapsed() || !bounds().contains(parent() ? parent()->toLocal(world) : world)) return false;
    return !ignoreTransparent || (picture() && picture()->mesh.contains(toScreen.undo(world)));
}
