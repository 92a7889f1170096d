// The two menus that a tap opens: to build on a free tile, and to move, raise or remove what stands on one.

#include "catalogue/MenuLayer.h"
#include "engine/action/Actions.h"
#include "kit/Dialogs.h"
#include "kit/LvupDialog.h"
#include "kit/Tutorial.h"
#include "map/AreaMap.h"
#include "map/ChoiceButtons.h"
#include "map/Effects.h"
#include "map/MainLayer.h"
#include "map/MoveMenu.h"
#include "map/TileMenu.h"
#include "map/crowd/Population.h"
#include "map/tables/MaterialMenus.h"
#include "services/AudioManager.h"
#include "town/BuildsByIndex.h"
#include "town/GameManager.h"
#include "town/Shop.h"
#include "town/ShopLevels.h"
#include "town/Tutorials.h"

using namespace engine;

namespace {

// The step to a new design costs gold, and is asked about first.
bool needsConsent(int level) { return bringsNewDesign(level + 1); }

}  // namespace

void MainLayer::createBuildMenu() {
    // Clears what an earlier menu left, and sets menuMode to none, so the new mode has to be set
    // after it. It keeps choiceTile_, which the marker needs next.
    resetChoice();
    menuMode = MenuMode::buildMenu;
    map_->cursor.mark(choiceTile_);
    map_->cursor.target().visible = true;
    tileMenu_ = make<TileMenu>(map_->cursor.target(), [this](int kind) { menuBtnCallback(kind); });
    controlsNode_->add(tileMenu_);
    tileMenu_->after(popSeconds, [] { Tutorial::get().report(Cue::buildMenuOpened); });
}

void MainLayer::menuBtnCallback(int kind) {
    GameManager& game = GameManager::get();
    // A closing menu stays on screen for popSeconds with menuMode already none, and its taps end
    // here.
    if (menuMode != MenuMode::buildMenu || !Tutorial::get().mayAct(Control::buildMenu, kind)) return;
    if (kind == TileMenu::cover) return closeBuildMenu();
    playButtonSound();
    if (kind == BuildMenu::shops && game.isOverTile(-1)) return menuLayer_->createFullShopDialog(*controlsNode_);
    if (menuLayer_->isOpen()) return;
    // Started ahead of the catalogue, so that the cue below comes after the tutorial has begun.
    if (kind == BuildMenu::materials && !getTutor(TutorialId::materials)) materialTutor();
    menuLayer_->createMenu(kind, *parent(), false);
    Tutorial::get().report(Cue::catalogueOpened);
}

void MainLayer::closeBuildMenu() {
    AudioManager::get().playSfx("CLOSE_SEF");
    menuMode = MenuMode::none;
    tileMenu_->close(map_->cursor.markerTip());
    // The wait is an action of this node. If another menu is opened meanwhile, the stopAll() in
    // its resetChoice() ends the wait, which would otherwise clear the new menu away.
    run(sequence(wait(popSeconds), call([this] { resetChoice(); })));
}

void MainLayer::createMoveMenu() {
    GameManager& game = GameManager::get();
    resetChoice();
    // With this value process() takes build mode as already entered and does not start placing.
    menuMode = MenuMode::moveMenu;
    AudioManager::get().stopSfx();

    map_->crowd.hideAll();
    // Puts the building on the chosen tile into placement.cursor. What follows depends on that:
    // its figure is removed from originPlace, the cursor shows it, and MoveMenu chooses its
    // buttons by it.
    game.getTouchBuild(choiceTile_, true, false);
    const Build& lifted = game.placement.cursor;
    map_->buildings.remove(game.placement.originPlace);
    map_->cursor.takeInHand();
    map_->cursor.hop();

    moveMenu_ = controlsNode_->add(make<MoveMenu>([this](MoveAction action) { moveBtnCallback(action); }));
    moveMenu_->open(map_->cursor.markerTip(), menuPlace());
    moveMenu_->after(2 * popSeconds, [] { Tutorial::get().report(Cue::moveMenuOpened); });
    if (lifted.getType() != BuildType::shop) return;
    const int level = getShopLv(lifted.getNum());
    moveMenu_->showShopLevel(level);
    // Holding the button raises the level again and again, but only up to a step that must be
    // asked about. If level 5 brought a new design, a shop at level 4 would not repeat.
    moveMenu_->repeatLevelUpWhileHeld(!needsConsent(level));
}

void MainLayer::moveBtnCallback(MoveAction action) {
    GameManager& game = GameManager::get();
    if (!game.placement.buildMode) return;
    switch (action) {
    case MoveAction::levelUp: return levelUpLifted();
    case MoveAction::rotate: return rotateChoice();
    case MoveAction::takeAway:
        // The people and the effect are worked out from the item in hand, so both come before
        // leaveBuildMode() lets go of it.
        map_->crowd.removePeople(peopleLeavingWith(game.placement.cursor.getItem(), int(map_->crowd.walkers.size())));
        playBuildEffect(*map_, false, game.placement.cursor);
        AudioManager::get().playSfx("CLOSE_SEF");
        return leaveBuildMode();
    case MoveAction::putBack:
        // Where it may not stand the press does nothing, and the building stays in hand.
        if (game.canMove()) setLiftedDown();
        return;
    // The menu is chosen by the item in hand, so it is opened before that is set down.
    case MoveAction::materials: openMaterialMenu(); return setLiftedDown();
    case MoveAction::light:
        setBuildLight(-1);
        map_->cursor.setChoiceBuild();
        return moveMenu_->showLight(getBuildLight(-1));
    }
}

void MainLayer::levelUpLifted() {
    GameManager& game = GameManager::get();
    const int shop = game.getBuildingNum();
    if (!canLvup(shop)) return;
    const bool asksFirst = needsConsent(getShopLv(shop));
    // Switched off before the question appears, or a finger still on the button would go on asking
    // for levels behind the dialog. playLvUpEffect() switches it on again once the new design has
    // come.
    moveMenu_->repeatLevelUpWhileHeld(!asksFirst);
    if (asksFirst) {
        playButtonSound();
        return createLvupDialog(shop, *controlsNode_);
    }
    // The level rises first, because the effect reads it to choose the flash and the design.
    lvup(shop);
    playLvUpEffect(shop);
    AudioManager::get().playSfxSparingly("LVUP_SEF");
}

void MainLayer::openMaterialMenu() {
    // A number from 0 up names a special menu, opened with its variant. A negative one leads to
    // the common material menu, and riverMaterials among them only sets its last argument.
    const auto [number, variant] = materialMenuOf(GameManager::get().placement.cursor);
    if (number >= 0) return menuLayer_->createSPMenu(number, *parent(), variant);
    menuLayer_->createMenu(BuildMenu::materials, *parent(), number == MaterialMenu::riverMaterials);
}

// Where it is held, or else where and as it stood: it is never lost.
void MainLayer::setLiftedDown() {
    GameManager& game = GameManager::get();
    // A successful canBuild() has already put the building down where it is held; putBackLifted()
    // is for a refusal.
    if (!game.canBuild()) game.putBackLifted();
    // Read before leaveBuildMode() drops what the cursor holds. enterBuildMode() starts the next
    // item from this tile.
    choiceTile_ = game.placement.cursor.getTileNum(game.placement.touchingPos);  // its ornaments begin there
    AudioManager::get().playSfx("BUILD_SEF");
    leaveBuildMode();
}

void MainLayer::closeBuildMenuIfItIsOpened() {
    if (!Tutorial::get().mayAct(Control::leaveMapMenu)) return;
    // menuMode stays moveMenu while the buttons close, so it does not tell by itself that a
    // building is still lifted.
    if (menuMode == MenuMode::moveMenu && GameManager::get().placement.isMoving) setLiftedDown();
}

void MainLayer::cancelAllMenu() {
    if (!Tutorial::get().mayAct(Control::leaveMapMenu)) return;
    // menuMode has one value, so at most one of the three cases below applies. The gesture goes
    // first, since dropGesture() looks at the mode that is about to end.
    dropGesture();
    if (menuMode == MenuMode::placing) cancelPlacing();
    closeBuildMenuIfItIsOpened();
    if (menuMode == MenuMode::buildMenu) closeBuildMenu();
    menuLayer_->leaveMenu();
}
