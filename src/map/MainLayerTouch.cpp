// Taps, holds and drags on the map. The view hears the same fingers afterwards, and scrolls or zooms by them.

#include "kit/Dialogs.h"
#include "kit/Tutorial.h"
#include "map/AreaMap.h"
#include "map/MainLayer.h"
#include "town/GameManager.h"
#include "town/Tiles.h"

using namespace engine;

namespace {

constexpr float holdSeconds = 0.5f;

}  // namespace

void MainLayer::listenToMap() {
    const auto began = [this](const Touch& touch) {
        if (transparent_ || GameManager::get().shareMode) return Take::no;
        fingerCameDown(map_->posToTile(touch.position));
        return Take::share;
    };
    map_->view->content().listen({
        .began = began,
        .moved = [this](const Touch& touch) { fingerMoved(map_->posToTile(touch.position)); },
        .ended = [this](const Touch& touch) { fingerLifted(map_->posToTile(touch.position)); },
        .cancelled = [this](const Touch&) { fingerLifted(-1); },
    });
    map_->view->onWheelZoom = [this] { noteZoom(); };
}

void MainLayer::fingerCameDown(int tile) {
    map_->view->takesSecondClick = true;
    if (++gesture_.fingers > 1 || map_->view->dragging()) return dropGesture();  // the first may be on a figure
    gesture_.followed = true;

    GameManager& game = GameManager::get();
    if (!game.placement.buildMode) {
        gesture_.holdTile = tile;
    } else if (!Tutorial::get().mayAct(Control::mapCursor)) {
        return;
    } else if (game.isTouchBuilding(tile)) {
        gesture_.selecting = true;
        game.setTouchingPos(tile);
        choiceTile_ = tile;
        map_->cursor.setHeld(true);
        map_->view->setCanMove(false);
    } else {
        closeBuildMenuIfItIsOpened();
        map_->view->takesSecondClick = game.placement.buildMode;  // else it has set a building down
    }
}

void MainLayer::fingerMoved(int tile) {
    if (!gesture_.followed) return;
    if (gesture_.selecting) {
        if (tile != choiceTile_) moveChoice(tile);
    } else if (tile != gesture_.holdTile) {
        dropGesture();
    }
}

void MainLayer::fingerLifted(int tile) {
    gesture_.fingers = std::max(gesture_.fingers - 1, 0);
    const bool tapped = tile == gesture_.holdTile && !map_->view->moved;
    const bool chooses = gesture_.followed && (gesture_.selecting || tapped);
    dropGesture();
    if (!chooses) return;

    const GameManager& game = GameManager::get();
    if (!Tutorial::get().mayAct(Control::mapTile, isBuiltTile(tile) ? TileUse::built : TileUse::free)) return;
    if (game.placement.buildMode) {
        if (tile != choiceTile_) moveChoice(tile);
    } else if (isHome() && moveChoice(tile)) {
        isBuiltTile(tile) ? createMoveMenu() : createBuildMenu();
        playButtonSound();
    }
}

void MainLayer::countHold(float dt) {
    if (gesture_.holdTile < 0) return;
    if (map_->view->moved || map_->view->pinching()) return dropGesture();
    gesture_.holdTimer += dt;
    if (gesture_.holdTimer > holdSeconds && isHome() && Tutorial::get().mayAct(Control::mapCursor)) enterLongPress();
}

// A finger that rests takes up the marker, and can then slide it to the very tile that it means.
void MainLayer::enterLongPress() {
    moveChoice(std::exchange(gesture_.holdTile, -1));
    map_->cursor.target().visible = true;
    map_->view->setCanMove(false);
    gesture_.selecting = true;
}

// The fingers that are down choose nothing any more.
void MainLayer::dropGesture() {
    if (gesture_.selecting && GameManager::get().placement.buildMode) map_->cursor.setHeld(false);
    if (gesture_.selecting && menuMode == MenuMode::none) map_->cursor.target().visible = false;
    gesture_ = {.fingers = gesture_.fingers, .pinched = gesture_.pinched};
}

// The view is asked, for fingers that came down on figures are heard by it alone.
void MainLayer::watchPinch() {
    if (!map_->view->pinching() && std::exchange(gesture_.pinched, false)) noteZoom();
}

void MainLayer::noteZoom() {
    if (pinchTutorState == 1) pinchTutorState = 2;
}
