// Build mode: the item in hand looks for its place and is put down, copy after copy.

#include "engine/action/Actions.h"
#include "kit/Dialogs.h"
#include "kit/Motions.h"
#include "kit/Tutorial.h"
#include "map/AreaMap.h"
#include "map/ChoiceButtons.h"
#include "map/Effects.h"
#include "map/MainLayer.h"
#include "map/MoveMenu.h"
#include "map/TileMenu.h"
#include "map/crowd/Population.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"
#include "town/Gimmicks.h"
#include "town/Prices.h"

using namespace engine;

namespace {

// The controls stay hidden for raisingSeconds while a building rises, and the tutorial hears of it
// after settlingSeconds. closingSeconds is how long the menu's mode lasts on after leaving.
constexpr double raisingSeconds = 1.05, settlingSeconds = 1.2, closingSeconds = 0.3;
constexpr int newsOfFirstFacility[] = {10, 9, 11, 13, 15, 12};  // by its number

}  // namespace

void MainLayer::enterBuildMode() {
    GameManager& game = GameManager::get();
    resetChoice();
    menuMode = MenuMode::placing;
    transparentMode(false);
    AudioManager::get().stopSfx();
    playButtonSound();

    map_->crowd.hideAll();
    // The chosen tile is only a wish: GameManager settles where the item starts, and choiceTile_
    // is then read back from it.
    game.setBuildingStartLocation(choiceTile_);
    choiceTile_ = game.getBuildingLocation();
    map_->cursor.takeInHand();
    map_->buildings.resetTileBuildPosition(choiceTile_);
    choiceButtons_ = controlsNode_->add(make<ChoiceButtons>([this](Choice choice) { choiceBtnCallback(choice); }));
    changeBuildMenuPos();
    Tutorial::get().report(Cue::buildModeEntered);
}

// Answers false, with nothing changed, for a tile outside the grid. True does not mean that the
// item may stand there; setNextTile() asks isFreePlace() for that. Outside build mode only the
// marker moves.
bool MainLayer::moveChoice(int tile) {
    GameManager& game = GameManager::get();
    if (!map_->layout.grid.contains(tile)) return false;
    choiceTile_ = tile;
    if (!game.placement.buildMode) {
        map_->cursor.mark(tile);
        return true;
    }
    // Taken before the move, as the tile that the item leaves must be laid out again too.
    const int before = game.getBuildingLocation();
    game.setBuildingLocation(tile, false);
    showMovedFrom(before);
    changeBuildMenuPos();
    return true;
}

void MainLayer::showMovedFrom(int before) {
    map_->cursor.setChoiceBuild();
    map_->buildings.resetTileBuildPosition(before);
    map_->buildings.resetTileBuildPosition(GameManager::get().getBuildingLocation());
}

// Beside the copy just placed if there is room, else behind it or before it.
void MainLayer::setNextTile() {
    GameManager& game = GameManager::get();
    const int held = game.placement.touchingPos, width = map_->layout.grid.width;
    const int from = game.placement.cursor.getTileNum(held);  // the finger may have gone on past the edge
    const int aside = game.getBuildingWidth(), behind = game.getBuildingHight() * width;
    for (int step : {aside, -aside}) {
        // Tiles are numbered row by row, so a step aside can run into the next row. On a grid 20
        // wide, 45 + 2 = 47 stays in row 2, but 59 + 1 = 60 is in row 3 and is passed over. In the
        // first row a negative tile also divides to 0, and is left for moveChoice() to refuse.
        const bool sameRow = (from + step) / width == from / width;
        // Each try really moves the item, so one that finds no free place leaves it there for the
        // next, which still counts from the old tile.
        if (sameRow && moveChoice(from + step) && game.isFreePlace()) return;
    }
    for (int step : {behind, -behind}) {
        if (moveChoice(from + step) && game.isFreePlace()) return;
    }
    // No neighbour is free: the item returns to where it was placed, and isStranded records
    // whether it is blocked there.
    moveChoice(from);
    game.placement.isStranded = !game.isFreePlace();
}

void MainLayer::changeBuildMenuPos() {
    if (!GameManager::get().placement.buildMode) return;  // they are closing
    // At most one of the two rows exists, since resetChoice() clears both before either is made.
    if (choiceButtons_) choiceButtons_->layOut(menuPlace());
    if (moveMenu_) moveMenu_->layOut(menuPlace());
}

// The second part is the tile under the finger, not the item's own location, as that is what the
// row has to keep clear of.
RowPlace MainLayer::menuPlace() const { return {map_->cursor.aboveItem(), map_->boxOf(choiceTile_)}; }

void MainLayer::choiceBtnCallback(Choice choice) {
    if (!GameManager::get().placement.buildMode || !Tutorial::get().mayAct(Control::choiceButton, choice)) return;
    if (choice == Choice::rotate) return rotateChoice();
    if (choice == Choice::cancel) return cancelPlacing();
    playButtonSound();
    canBuild();
}

void MainLayer::cancelPlacing() {
    if (!GameManager::get().placement.buildMode) return;
    playButtonSound();
    leaveBuildMode();
}

// Its buttons stay where they are, or the next tap on the same spot would press another one.
void MainLayer::rotateChoice() {
    GameManager& game = GameManager::get();
    const int before = game.getBuildingLocation();
    AudioManager::get().playSfx("ROUND_SEF");
    game.setBuildingTurn();
    // Turning can change the location, so the chosen tile follows the item.
    choiceTile_ = game.getBuildingLocation();
    showMovedFrom(before);
}

void MainLayer::canBuild() {
    GameManager& game = GameManager::get();
    const Item item = game.placement.cursor.getItem();
    // Both are asked before the item is placed. Afterwards the new copy would count as standing,
    // and isFirst could not be true.
    const bool isFirst = game.countStanding(item) == 0, wasHindered = getGimmickNum() >= 0;
    // A refusal leaves the item in hand and the mode as it is.
    if (!game.canBuild()) return;

    map_->buildings.addNewest(game.placement.newest);
    map_->crowd.addPeople(peopleBroughtBy(item, isFirst));  // first: the animation may end build mode
    checkBadGimmickAfterPlacing(wasHindered);
    playBuildAnimation();
    AudioManager::get().playSfx("BUILD_SEF");
    // Facility 2 brings news 11, while numbers past the end of the table, from 6 up, bring none.
    if (isFirst && item.type == BuildType::facility && item.number < std::ssize(newsOfFirstFacility))
        game.addNews(newsOfFirstFacility[item.number]);

    Tutorial::get().report(Cue::itemPlaced);
    after(settlingSeconds, [] { Tutorial::get().report(Cue::itemRaised); });
    explainIfSpecial(item);
}

void MainLayer::playBuildAnimation() {
    GameManager& game = GameManager::get();
    const Build& placed = game.builds[game.placement.newest];
    // The item in hand moves on first, so the effects below play on the copy while the next one
    // already waits at its new place.
    setNextTile();
    if (placed.isFlat() || placed.isRiver()) {
        playBuildEffect(*map_, true, placed);
    } else {
        playRaising(*map_, game.placement.newest);
        const auto showControls = [this](bool shown) {
            choiceButtons_->visible = map_->cursor.target().visible = shown;
        };
        showControls(false);
        // Leaving the mode stops this action, so the controls do not come back during closing, and
        // choiceButtons_ is not touched once resetChoice() has cleared it.
        run(sequence(wait(raisingSeconds), call([showControls] { showControls(true); })));
    }
    const bool noRoom = placed.getType() == BuildType::shop && game.isOverTile(placed.getNum());
    const bool oneWasAsked =
        game.currentTutorial == TutorialId::firstShop || game.currentTutorial == TutorialId::badGimmick;
    // Placing goes on copy after copy until the shop has no room left, a tutorial has got the one
    // building it asked for, or the next copy cannot be paid.
    if (noRoom || oneWasAsked || !canBuyBuild(placed.getType(), placed.getNum(), false)) cancelPlacing();
}

// Whatever is still in hand is dropped. The mode lasts until its buttons have gone.
void MainLayer::leaveBuildMode() {
    // Must come before cancelBuilding(), as it lets go of the held cursor only while build mode is
    // on.
    dropGesture();
    GameManager::get().cancelBuilding();
    if (choiceButtons_) choiceButtons_->close(map_->cursor.aboveItem());
    if (moveMenu_) moveMenu_->close(map_->cursor.aboveItem());
    map_->cursor.fadeAway(popSeconds);
    // Ends the wait that would show the controls again. It has to stand before the run() below, or
    // it would stop that too.
    stopAll();
    run(sequence(wait(closingSeconds), call([this] { resetChoice(); })));
    // The crowd was hidden when the item was taken in hand, and returns here.
    resetPeople();
    Tutorial::get().report(Cue::buildModeLeft);
}

// Ends choosing at once, without animation. It leaves choiceTile_ and the placement in GameManager
// alone, so a caller can open a menu on the same tile.
void MainLayer::resetChoice() {
    clearAway(tileMenu_);
    clearAway(moveMenu_);
    clearAway(choiceButtons_);
    stopAll();
    map_->cursor.reset();
    menuMode = MenuMode::none;
}
