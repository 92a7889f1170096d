/*
 * Keeps three sprites on the overlay node: a veil over the map, a marker on the chosen tile and
 * the picture of the item in hand. takeInHand shows them and goes on to setChoiceBuild, which
 * reads its build from game.placement.cursor, so that must be filled in first. setChoiceBuild
 * dresses and places the picture and ends by moving the marker to the build's tile. The
 * constructor calls reset, so nothing shows until takeInHand.
 */
#include "map/Cursor.h"

#include "engine/action/Actions.h"
#include "kit/Dialogs.h"
#include "map/ItemPosition.h"
#include "sprites/BuildSprites.h"
#include "sprites/night/Night.h"
#include "sprites/night/NightOverlay.h"
#include "sprites/scenery/Scenery.h"
#include "sprites/sheets/Sheets.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr int cursorZ = 10;
constexpr uint8_t resting = 225, ebb = 190;  // any fainter, and the veil swallows item and marker
constexpr float leastMenuDistance = 100;

}  // namespace

Cursor::Cursor(Node& overlayNode, const TileLayout& layout, Size mapSize)
    : layout_(layout),
      buildBlackout_(overlayNode.add(Sprite::file("UI/bg_blackout.png"), mapSize.middle(), cursorZ)),
      cursorTarget_(overlayNode.add(Sprite::frame("ground_target.png"), cursorZ)),
      cursorSprite_(overlayNode.add(make<Sprite>(), cursorZ)) {
    buildBlackout_->scale = {mapSize.w, mapSize.h};
    buildBlackout_->opacity = dimOpacity;
    // With a zero anchor the position is the marker's own corner, so mark can set it straight to
    // the tile's corner.
    cursorTarget_->anchor = {};
    reset();
}

void Cursor::mark(int tile) {
    cursorTarget_->position = layout_.corner(tile);
    cursorTarget_->opacity = 255;
    // The old pulse must end first, or two loops would pull at the same opacity.
    cursorTarget_->stopAll();
    cursorTarget_->run(forever(sequence(fadeTo(1, ebb), wait(0.4), fadeTo(1, 255), wait(0.4))));
}

void Cursor::takeInHand() {
    buildBlackout_->visible = cursorTarget_->visible = cursorSprite_->visible = true;
    cursorSprite_->opacity = resting;
    setChoiceBuild();
}

void Cursor::setChoiceBuild() {
    GameManager& game = GameManager::get();
    Build& build = game.placement.cursor;
    Sprite& sprite = *cursorSprite_;
    addBuildPlist(build.getType(), build.getNum(), false);
    sprite.stopAll();
    sprite.mirrored = false;
    setBuildSpriteFrame(&sprite, build.getType(), build.getNum(), build.getTurn());
    setBuildSpriteWithLight(&sprite, -1);

    // Read before the steps below and given back after them, to the children too, so a held item
    // stays at 255 and a resting one at 225.
    const uint8_t opacity = sprite.opacity;
    const int sceneryCode = setRiverSpAnimation(&sprite, -1);
    // setShopPosition may multiply the scale it finds, so without this the item could grow or
    // shrink with every call.
    sprite.setScale(1);
    setShopPosition(sprite, -1, layout_);
    // Adds to the position, so it has to follow setShopPosition, which overwrites it.
    applySceneryAdjustment(sprite, sceneryCode, build.getTurn());
    setOpacity(opacity);
    keepDaylight(sprite);
    mark(build.getLocation());
}

void Cursor::setHeld(bool held) { setOpacity(held ? 255 : resting); }

void Cursor::setOpacity(uint8_t opacity) {
    cursorSprite_->opacity = opacity;
    for (const Ref<Node>& child : cursorSprite_->children()) child->opacity = opacity;
}

void Cursor::hop() { cursorSprite_->run(sequence(moveBy(0.1, {0, 30}), moveBy(0.1, {0, -30}))); }

void Cursor::fadeAway(double seconds) {
    cursorTarget_->stopAll();
    cursorTarget_->run(fadeOut(seconds));
    cursorSprite_->run(fadeOut(seconds));
    // Children have an opacity of their own and must fade by themselves.
    for (const Ref<Node>& child : cursorSprite_->children()) child->run(fadeOut(seconds));
}

void Cursor::reset() {
    buildBlackout_->visible = cursorTarget_->visible = cursorSprite_->visible = false;
    cursorTarget_->stopAll();
    cursorSprite_->stopAll();
    cursorSprite_->clear();
    cursorSprite_->setPicture(nullptr);
}

Vec2 Cursor::markerTip() const { return cursorTarget_->toWorld({cursorTarget_->middle().x, 0}); }

Vec2 Cursor::aboveItem() const {
    // Sideways it goes by the width alone: the buttons stand there however the item faces.
    const Rect item = cursorSprite_->bounds();
    // Both heights are in the overlay's space. An item 120 wide gives 60 sideways, which is raised
    // to 100; one 300 wide gives 150.
    const float height = item.top() - cursorTarget_->position.y;
    return cursorTarget_->toWorld({std::max(item.w / 2, leastMenuDistance), std::max(height, leastMenuDistance)});
}
