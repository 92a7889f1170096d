/*
 * Dresses a new or a given sprite as an item. The conditions are gathered in a Look; where motion
 * is wanted, animate tries the item's row, and its false answer leads to the still picture.
 * animate expects a bare sprite, so redress strips a used one before trying.
 */
#include "sprites/BuildSprites.h"

#include "engine/core/Format.h"
#include "engine/sprite/Pictures.h"
#include "sprites/ShopSprite.h"
#include "sprites/animations/AnimationRows.h"
#include "sprites/frames/StillFrame.h"
#include "sprites/frames/StillParts.h"
#include "sprites/night/NightLook.h"
#include "town/BuildsByIndex.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/StackOrder.h"

using namespace engine;
using namespace items;

namespace {

// Without a picture the sprite keeps the one it has.
void showStill(Sprite& sprite, const Look& look, bool small = false) {
    const StillFrame still = stillFrameOf(look);
    const bool isSmallShop = small && look.item.type == BuildType::shop;
    const FrameRef picture = Pictures::get().frame(isSmallShop ? "small/" + still.name : still.name);
    // The mirroring and the still parts belong to the new picture, so they are skipped along with
    // it.
    if (!picture) return;
    sprite.setPicture(picture);
    sprite.mirrored = still.mirrored;
    addStillParts(sprite, look);
}

void redress(Sprite& sprite, const Look& look) {
    // If no picture is found after this, the sprite is left with its old one, without children or
    // actions.
    strip(sprite);
    if (!animate(sprite, look)) showStill(sprite, look);
}

}  // namespace

void setBuildSpriteFrame(Sprite* sprite, int type, int num, bool turn, int level, bool small) {
    sprite->clear();
    Look look = Look::of({type, num}, turn, level);
    look.extras = false;
    showStill(*sprite, look, small);
}

Ref<Sprite> setBuildSpriteWithAnimation(int type, int num, bool turn, int level, bool small, bool noExtras) {
    const auto sprite = make<Sprite>();
    Look look = Look::of({type, num}, turn);
    // For shops noExtras has no effect: a shop asked for with noExtras true still gets its extras.
    look.extras = !noExtras || type == BuildType::shop;
    if (!animate(*sprite, look)) setBuildSpriteFrame(sprite, type, num, turn, level, small);
    return sprite;
}

void setShopSpriteWithAnimation(Sprite* sprite, int shop, bool turn, int level) {
    Look look = Look::of({BuildType::shop, shop}, turn, level);
    look.extras = false;
    redress(*sprite, look);
}

Ref<Sprite> makeShopSprite(const ShopVariant& variant) {
    Look look = Look::of({BuildType::shop, variant.shop}, true, variant.design);
    // Look::of has filled in the present area and night; the variant's own values must replace
    // them, or the shop would follow the map on show.
    look.area = variant.area;
    look.night = variant.night;
    const auto sprite = make<Sprite>();
    redress(*sprite, look);
    return sprite;
}

void setGroundSpriteWithAnimation(Sprite* sprite, int type, int num, bool turn) {
    redress(*sprite, Look::of({type, num}, turn));
}

void setBuildSpriteFrameSameTile(Sprite* sprite, int index) {
    GameManager& game = GameManager::get();
    // The size is tested first, so buildAt is not called for an index past the end of the pile.
    if (index >= game.getBuildPileSize() || game.buildAt(index).getItem() != morningGloryPot) return;
    sprite->setFrame(getNumberOfSameMaterial(index, false) == 1 ? "mat_morningglory_02.png"
                                                                : "mat_morningglory_01.png");
    sprite->clear();
    darken(*sprite, Look::of(morningGloryPot, getBuildTurn(index)));
}

void setMenuSpSprite(Sprite* sprite, int type, int num, int variant) {
    if (num != firstCombinedNumber || (type != BuildType::property && type != BuildType::object)) return;
    strip(*sprite);
    // A property with variant 3 gets mat_pearl_01_tree_03.png, an object mat_pearl_02_tree_03.png.
    sprite->setFrame(fillIn("mat_pearl_0%d_tree_0%d.png", type == BuildType::property ? 1 : 2, variant));
}
