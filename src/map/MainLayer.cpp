/*
 * Builds the map of the current area and keeps it in step with the town. createMainNode() makes an
 * AreaMap, hooks this layer to its view and fills it with people; changeArea() takes all of that
 * down and runs the same method again. process() is the repeated step: it enters build mode once
 * GameManager has turned it on, runs the crowd outside of it, then serves holds, pinches,
 * hindrances and the open catalogue. The other methods mostly pass one change, such as nightfall,
 * rain or a new level, on to the map's buildings, ground, crowd and cursor.
 */
#include "map/MainLayer.h"

#include "catalogue/MenuLayer.h"
#include "kit/Dialogs.h"
#include "kit/Tutorial.h"
#include "map/AreaMap.h"
#include "map/Background.h"
#include "map/Effects.h"
#include "map/MoveMenu.h"
#include "map/crowd/Population.h"
#include "map/gimmicks/Ghost.h"
#include "map/gimmicks/PearlShells.h"
#include "town/GameManager.h"
#include "town/Shop.h"
#include "town/ShopLevels.h"
#include "town/Tutorials.h"

using namespace engine;

namespace {

constexpr int controlsZ = 5;
// What showCombineEffect() answers, however many builds were consumed.
constexpr float combineSeconds = 1.4f;

}  // namespace

// Both are defaulted here and not in the header, where AreaMap and MenuLayer are only declared: a
// unique_ptr needs the complete type to delete what it holds.
MainLayer::MainLayer() = default;
MainLayer::~MainLayer() = default;

bool MainLayer::init() {
    menuLayer_ = std::make_unique<MenuLayer>();
    // Needed before createMainNode(), which already hangs the level-up sign on it.
    controlsNode_ = make<Node>();
    createMainNode();
    return true;
}

// The header must have a parent by now, for the controls are hung on that.
void MainLayer::setHeaderLayer(Node& header) { header.parent()->add(controlsNode_, controlsZ); }

void MainLayer::resumeTutorials() {
    if (!getTutor(TutorialId::firstShop)) nextTutor();
    if (needsDisplayTutorial()) GameManager::get().pendingTutorial = TutorialId::displayMode;
}

void MainLayer::createMainNode() {
    map_ = std::make_unique<AreaMap>(*this, GameManager::get().nowArea);
    map_->view->onMove = [this] { viewMoved(); };
    listenToMap();
    putShopLvupSign_ = controlsNode_->add(makeShade(Sprite::frame(inLanguage("btn_put_shop_lvup.png"))->picture()));
    putShopLvupSign_->visible = false;
    map_->crowd.addPeople(populationSize());
    map_->crowd.addHindrances(badGimmickSfxOn);
    map_->crowd.resetPeople();
    if (GameManager::get().nowArea == pearlIsland) addPearlShells(*map_);
    if (getTutor(TutorialId::pearlIsland)) showCombineHints();
}

void MainLayer::viewMoved() {
    zoomedOut = map_->view->zoom() <= map_->view->minZoom;
    // Once set, this outlasts the pinch until watchPinch() takes it, and dropGesture() carries it
    // over. A pinch that stays at the smallest zoom does not count.
    gesture_.pinched |= map_->view->pinching() && !zoomedOut;
    changeBuildMenuPos();
}

void MainLayer::process(float dt) {
    GameManager& game = GameManager::get();
    if (game.placement.buildMode) {
        // With either of these modes the item in hand is new and not yet shown. enterBuildMode()
        // sets placing, so this happens once; a building lifted by createMoveMenu() comes with
        // moveMenu and is passed over.
        if (menuMode == MenuMode::none || menuMode == MenuMode::buildMenu) enterBuildMode();
        if (game.shareMode) cancelAllMenu();
    } else {
        map_->crowd.process();
        if (haunting_.drawsGhost(dt)) showObake(*map_);
    }
    countHold(dt);
    watchPinch();

    checkBadGimmick();
    if (menuLayer_->isOpen()) menuLayer_->process(dt);
    if (game.hud.extraLookShop >= 0) changeShopLook();
    // The pinch tutorial frees the view while it waits for a zoom, even where the tutorial's rules
    // would hold it.
    map_->view->setTutorBlock(!Tutorial::get().mayAct(Control::mapView) && pinchTutorState != 1);
}

void MainLayer::showGains(const std::vector<int>& earners) {
    for (const int index : earners)
        if (hudShown) showShopGain(*map_, index);
}

void MainLayer::changeShopLook() {
    // The request is taken and set back to -1 in one step, so process() answers it once.
    map_->buildings.refreshShop(std::exchange(GameManager::get().hud.extraLookShop, -1));
}

void MainLayer::changeArea() {
    // Comes first, as it resets the cursor of the map that is about to go.
    resetChoice();
    controlsNode_->clear();
    menuLayer_->closeMenu();
    map_->crowd.clear();
    map_->view->remove();
    // The area is read from the old map, since nowArea already names the new one.
    removeBg(map_->layout.grid.area);
    // Frees the old map before the next is built; assigning the new one directly would have both
    // alive for a while.
    map_ = nullptr;
    createMainNode();
    gesture_ = {};
    choiceTile_ = -1;
    transparent_ = false;
    zoomedOut = true;
}

void MainLayer::checkNight() {
    map_->background.checkNight();
    map_->ground.checkNight();
    resetPeople();
}

void MainLayer::resetPeople() {
    map_->buildings.reloadShop();
    // The reload makes the shops anew, while transparent_ still holds, so it is applied again.
    if (transparent_) map_->buildings.setTransparent(true);
    map_->crowd.resetPeople();
}

// In build mode they come when it ends. The items start over too, as their figures keep time with them.
void MainLayer::eventFunction() {
    if (!GameManager::get().placement.buildMode) resetPeople();
}

void MainLayer::changeRain(bool raining) { map_->crowd.changeRain(raining); }

void MainLayer::addCircusPeople(bool add) { map_->crowd.addCircusPeople(add); }

void MainLayer::transparentMode(bool on) {
    if (std::exchange(transparent_, on) == on) return;
    map_->buildings.setTransparent(on);
    if (on) cancelAllMenu();
}

// The level must have risen before this call, for it is read here. Each standing copy of the shop
// flashes, and a level with a new design also redraws them.
void MainLayer::playLvUpEffect(int shop) {
    const GameManager& game = GameManager::get();
    const Item item{BuildType::shop, shop};
    const int level = getShopLv(shop);
    const bool newDesign = bringsNewDesign(level);
    for (int index = 0; index < game.getBuildPileSize(); ++index) {
        if (game.builds[index].getItem() != item) continue;
        playShopFlash(*map_, index);
        if (newDesign) playBuildEffect(*map_, true, game.builds[index]);
    }
    if (newDesign) map_->buildings.refreshShop(shop);
    if (!game.placement.buildMode) return;

    if (game.placement.cursor.getItem() == item) {
        if (newDesign) map_->cursor.setChoiceBuild();
        if (moveMenu_) moveMenu_->showShopLevel(level);
        if (moveMenu_ && newDesign) moveMenu_->repeatLevelUpWhileHeld(true);  // the question is answered
    }
    playCursorFlash(*map_, level);
}

void MainLayer::showCombineHints() {
    if (GameManager::get().nowArea == pearlIsland) map_->ground.flash(*map_->overlayNode, 1 / map_->view->minZoom);
}

float MainLayer::showCombineEffect(const std::vector<ConsumedBuild>& consumed) {
    playCombineFlash(*map_);
    for (const auto& [flat, tile] : consumed) {
        playBuildEffect(*map_, true, tile, 0.2);
        if (flat) map_->ground.strip(tile);
    }
    resetPeople();  // all items are shown anew, for what was used may have lain under others
    return combineSeconds;
}

// The cells are counted row by row from the anchor. On a grid 20 wide with the anchor at 45, size
// 4 has two cells per row and covers 45, 46, 65 and 66. Size 2 covers 45 and 46, or 45 and 65 when
// turned, as one cell per row makes a column.
bool MainLayer::isBuildTile(int tile, int anchor, int size, bool turned) const {
    const bool lengthwise = (size == 2 || size == 6) && !turned;
    const int perRow = lengthwise ? size : size == 4 ? 2 : size == 9 ? 3 : 1;
    for (int cell = 0; cell < size; ++cell) {
        if (anchor + cell / perRow * map_->layout.grid.width + cell % perRow == tile) return true;
    }
    return false;
}

bool MainLayer::isHome() const {
    // Build mode is asked for by itself, because GameManager can have turned it on while menuMode
    // is still none, until the next process() enters it.
    return menuMode == MenuMode::none && !menuLayer_->isOpen() && !GameManager::get().placement.buildMode;
}
