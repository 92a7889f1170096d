// The ways in which the map and the menus ask for an item's sprite.
#include "engine/core/Format.h"
#include "engine/sprite/Pictures.h"
#include "sprites/Part.h"
#include "sprites/frames/StillFrame.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr Item morningGlory{BuildType::nature, 2030};

void strip(Sprite& sprite) {
    sprite.stopAll();
    sprite.clear();
}

}  // namespace

void GameManager::setBuildSpriteFrame(Sprite* sprite, int type, int num, bool turn, int level, bool small) {
    sprite->clear();
    const Look look = Look::of({type, num}, turn, level);
    const StillFrame still = stillFrameOf(look);
    const FrameRef picture = Pictures::get().frame((small && type == BuildType::shop ? "small/" : "") + still.name);
    if (!picture) return;
    sprite->setPicture(picture);
    sprite->mirrored = still.mirrored;
    darken(*sprite, look);
}

Ref<Sprite> GameManager::setBuildSpriteWithAnimation(int type, int num, bool turn, int level, bool small, bool) {
    const auto sprite = make<Sprite>();
    setBuildSpriteFrame(sprite, type, num, turn, level, small);
    return sprite;
}

void GameManager::setShopSpriteWithAnimation(Sprite* sprite, int shop, bool turn, int level) {
    strip(*sprite);
    setBuildSpriteFrame(sprite, BuildType::shop, shop, turn, level);
}

void GameManager::setGroundSpriteWithAnimation(Sprite* sprite, int type, int num, bool turn) {
    strip(*sprite);
    setBuildSpriteFrame(sprite, type, num, turn);
}

void GameManager::setBuildSpriteFrameSameTile(Sprite* sprite, int index) {
    if (index >= getBuildPileSize() || buildAt(index).getItem() != morningGlory) return;
    sprite->setFrame(getNumberOfSameMaterial(index, false) == 1 ? "mat_morningglory_02.png"
                                                                : "mat_morningglory_01.png");
    sprite->clear();
    darken(*sprite, Look::of(morningGlory, getBuildTurn(index)));
}

void GameManager::setMenuSpSprite(Sprite* sprite, int type, int num, int variant) {
    if (num != firstCombinedNumber || (type != BuildType::property && type != BuildType::object)) return;
    strip(*sprite);
    sprite->setFrame(format("mat_pearl_0%d_tree_0%d.png", type == BuildType::property ? 1 : 2, variant));
}
