// How materials are laid, and what the family says to two special items.

#include "catalogue/MenuLayer.h"
#include "kit/Dialogs.h"
#include "kit/Guide.h"
#include "kit/Speakers.h"
#include "kit/Tutorial.h"
#include "map/AreaMap.h"
#include "map/ChoiceButtons.h"
#include "map/MainLayer.h"
#include "map/tutorials/Pointers.h"
#include "town/GameManager.h"
#include "town/ItemNames.h"
#include "town/Tutorials.h"

using namespace engine;
using namespace items;

namespace {

// Each number serves both to ask whether the lesson has been seen and as the id of its step, so
// the two uses must stay the same.
constexpr int usagiTutorial = 14, tofuTutorial = 17;

// All buttons are dark but the one that is pointed at, if any.
void showPlacingPage(Node& overlay, AreaMap& map, ChoiceButtons& buttons, std::string_view instruction,
                     std::optional<Choice> pointed) {
    veilMap(map, 0);
    addInstruction(overlay, instruction);
    // An empty `pointed` equals none of the three choices, so all of the buttons are shaded.
    for (Choice choice : {Choice::decide, Choice::cancel, Choice::rotate})
        choice == pointed ? pointAt(overlay, buttons.button(choice)) : shade(buttons.button(choice));
}

// For the item in hand, which stays where it is.
std::optional<int> nearestRoom(const TileLayout& layout) {
    // isFreePlace takes no tile and judges the item where it is now, so the search moves the item
    // from tile to tile and puts it back at the end.
    GameManager& game = GameManager::get();
    const int from = game.getBuildingLocation();
    std::vector<int> tiles;
    for (int tile = 0; tile < layout.grid.tileCount(); ++tile) {
        game.setBuildingLocation(tile, true);
        // The location is read back because the game need not have taken the tile it was given;
        // without this comparison a tile could be listed on the strength of another one's room.
        if (game.getBuildingLocation() == tile && game.isFreePlace()) tiles.push_back(tile);
    }
    // This has to come before the return for an empty list, or the item would be left on the last
    // tile tried.
    game.setBuildingLocation(from, true);
    if (tiles.empty()) return {};
    // Of equally near tiles the lowest number wins, as the list is in rising order and min keeps
    // the first: distances of 120, 80 and 80 give the second tile. The list must not be empty
    // here, for min has no answer then.
    return std::ranges::min(tiles, {}, [&](int tile) { return (layout.centre(tile) - layout.centre(from)).length(); });
}

}  // namespace

void MainLayer::materialTutor() {
    const auto buy = [this](Node&) { menuLayer_->showTutorFinger(); };
    const auto showTile = [this](Node& overlay) {
        showPlacingPage(overlay, *map_, *choiceButtons_, "tx_townmaterial_01.png", {});
        // The finger is placed once, at the tile chosen when the page opens, and then bobs there;
        // it does not follow a later choice.
        Sprite* finger = addFinger(overlay, Finger::left, map_->tileToPos(choiceTile_), {});
        finger->position += Vec2{35, 10 - finger->middle().y};
        bob(*finger, {0, -35});
    };
    // Builds one page for each instruction. The closure keeps only a view of the name, so the text
    // must outlive the page, as the literals below do.
    const auto decide = [this](std::string_view instruction) -> TutorialPage {
        const auto point = [=, this](Node& overlay) {
            showPlacingPage(overlay, *map_, *choiceButtons_, instruction, Choice::decide);
            // Checked in every frame and not just at the start, since the choice may come to lie
            // on a refused tile at any time during the page.
            overlay.every(0, [this](float) { keepChoicePlaceable(); });
        };
        return {.extra = point, .until = {Cue::itemPlaced}};
    };
    const auto cancel = [this](Node& overlay) {
        showPlacingPage(overlay, *map_, *choiceButtons_, "tx_townmaterial_05.png", Choice::cancel);
    };

    // The three pages made by `decide` each wait for an itemPlaced of their own, so the player
    // lays three pieces in a row within one build mode. The page with `cancel` then waits until
    // that mode is left.
    Tutorial::get().step({.id = TutorialId::materials,
                          .textKey = "TUTORIAL_MATERIAL",
                          .pages = {{.guide = father, .text = 0, .dim = true},
                                    {.guide = father, .text = 1, .dim = true},
                                    {.guide = fatherLaughs, .text = 2, .dim = true},
                                    {.extra = buy, .until = {Cue::buildModeEntered}},
                                    {.extra = showTile},
                                    decide("tx_townmaterial_02.png"),
                                    decide("tx_townmaterial_03.png"),
                                    decide("tx_townmaterial_04.png"),
                                    {.extra = cancel, .until = {Cue::buildModeLeft}},
                                    {.guide = fatherLaughs, .text = 3, .dim = true},
                                    {.guide = fatherLaughs, .text = 4, .dim = true},
                                    {.guide = fatherLaughs, .cat = "cat_tx_01.png", .dim = true}}},
                         *parent());
}

// The finger points at a button that must act: a road that is refused moves on, and without room its page is passed.
void MainLayer::keepChoicePlaceable() {
    // Nothing is moved while the player is still selecting, nor when the present place will do.
    // The search below tries every tile, so this test also spares most frames that work.
    if (gesture_.selecting || GameManager::get().canMove()) return;
    const std::optional<int> tile = nearestRoom(map_->layout);
    // The cue is reported although nothing was placed, because that is what the page waits for. If
    // there is no room at all, the next `decide` page meets the same state and is passed in its
    // turn. The cast gives both branches the type void, which the conditional needs.
    tile ? void(moveChoice(*tile)) : Tutorial::get().report(Cue::itemPlaced);
}

// Meant for an item that has just been placed. A running tutorial is not interrupted, and the
// explanation is then skipped without being marked as seen here, so a later placing can still
// bring it.
void MainLayer::explainIfSpecial(Item placed) {
    const GameManager& game = GameManager::get();
    if (game.currentTutorial != TutorialId::none) return;
    if (placed == rabbitGoddessStatue && !getTutor(usagiTutorial)) showUsagiTutor();
    if (placed == tofuCatHouse && !getTutor(tofuTutorial)) showTofuTutor();
}

// The text numbers are given page by page and are no running count: the first page with the cat
// takes the place of 3, and the words go on with 4.
void MainLayer::showUsagiTutor() {
    Tutorial::get().step({.id = usagiTutorial,
                          .textKey = "TUTORIAL_USAGI",
                          .pages = {{.guide = fatherWonders, .text = 0},
                                    {.guide = mother, .text = 1},
                                    {.guide = fatherExplains, .text = 2},
                                    {.guide = fatherExplains, .cat = "cat_tx_06.png"},
                                    {.guide = motherSmiles, .text = 4},
                                    {.guide = mother, .text = 5},
                                    {.guide = fatherWonders, .text = 6},
                                    {.guide = fatherWonders, .cat = "cat_tx_06.png"}}},
                         *parent());
}

void MainLayer::showTofuTutor() {
    Tutorial::get().step({.id = tofuTutorial,
                          .textKey = "TUTORIAL_TOFU",
                          .pages = {{.guide = fatherExplains, .text = 0},
                                    {.guide = mother, .text = 1},
                                    {.guide = fatherLaughs, .text = 2},
                                    {.guide = fatherLaughs, .cat = "cat_tx_04.png"}}},
                         *parent());
}
