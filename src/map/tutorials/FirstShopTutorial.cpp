// The first thing that a new player does: a ruin makes way for a shop.

#include "catalogue/MenuLayer.h"
#include "engine/action/Actions.h"
#include "foundation/LocaleManager.h"
#include "kit/Dialogs.h"
#include "kit/Guide.h"
#include "kit/Speakers.h"
#include "kit/Tutorial.h"
#include "map/AreaMap.h"
#include "map/ChoiceButtons.h"
#include "map/MainLayer.h"
#include "map/MoveMenu.h"
#include "map/TileMenu.h"
#include "map/tutorials/Pointers.h"
#include "town/BuildsByIndex.h"
#include "town/GameManager.h"
#include "town/TutorialPurchases.h"
#include "town/Tutorials.h"

using namespace engine;

namespace {

constexpr auto textKey = "TUTORIAL_LVUP";
// Counted from one, the third page of the list in nextTutor is the one where the ruin is chosen,
// and the eighth, admire, closes it. Both numbers must move along when pages are added or taken
// out.
constexpr int firstGuidedPage = 3, lastPage = 8;
constexpr int belowBuildingsZ = 100;

// Each body fades to 125 and back to full without end, so the page has to stop it. The tag lets
// the page end stop this action alone and leave others on the same body running.
void blinkBuildings(AreaMap& map) {
    constexpr int blinkTag = 7101;
    for (int index = 0; index < GameManager::get().getBuildPileSize(); ++index) {
        const Buildings::Standing* standing = map.buildings.find(index);
        // Not every index has a body on the map; those without one are passed over.
        if (!standing) continue;
        standing->body->run(forever(sequence(fadeTo(0.5, 125), fadeIn(0.3))), blinkTag);
        Tutorial::get().atPageEnd([body = standing->body] {
            body->stop(blinkTag);
            // The fade may be cut off halfway, so the opacity is put back by hand.
            body->opacity = 255;
        });
    }
}

// The newest shop stands out above the veil, and the words make way for it.
void admireShop(Node& overlay, AreaMap& map) {
    const GameManager& game = GameManager::get();
    const Guide guide = addGuide(overlay, fatherExplains, LocalizedString(textKey, {2}));
    // The pile is searched from its end, so the first shop met is the one with the highest index.
    int index = game.getBuildPileSize() - 1;
    while (index >= 0 && getBuildType(index) != BuildType::shop) --index;
    if (index < 0) return;
    const Sprite& body = *map.buildings.find(index)->body;
    Sprite* copy = overlay.add(make<Sprite>(body.picture()), body.worldBounds().middle());
    // The copy hangs in the overlay and not in the map, so the map's zoom has to be multiplied in:
    // a body of scale 0.5 at zoom 2 needs a copy of scale 1.
    copy->scale = body.scale * map.view->zoom();
    copy->mirrored = body.mirrored;

    // The words move only if the shop reaches below the top of their frame and past its left edge.
    // They rise until the frame's lower edge meets the shop's top: with the frame at 100 and the
    // shop's top at 260, both go up by 160. The rectangles are copies, so moving the frame does
    // not alter the distance used for the text.
    const Rect shop = copy->bounds(), frame = guide.frame->bounds();
    if (shop.y >= frame.top() || shop.right() <= frame.x) return;
    guide.frame->position.y += shop.top() - frame.y;
    guide.text->position.y += shop.top() - frame.y;
}

// Runs that were broken off may have used up the room for shops.
int skipWithoutRoom(int page) {
    const int shop = tutorialPurchase(TutorialId::firstShop)->number;
    // Only the page where the ruin is chosen is diverted; any other number comes back as it was,
    // so a run that is already further on keeps its place.
    return page == firstGuidedPage && GameManager::get().isOverTile(shop) ? lastPage : page;
}

// While levelUp is still to be done, it becomes the current tutorial at once. Lessons that wait
// for TutorialId::none, such as badGimmickTutor, therefore cannot slip in between.
void handOverToHud() {
    GameManager& game = GameManager::get();
    if (!getTutor(TutorialId::levelUp)) game.currentTutorial = TutorialId::levelUp;
}

}  // namespace

// The lambdas reach the menus through `this` when their page opens, not when the list is built.
// That matters because the menus of later pages belong to steps that the player has yet to take:
// removeIt uses the move menu, and its page comes after the one that waits for
// Cue::moveMenuOpened.
void MainLayer::nextTutor() {
    const auto chooseRuin = [this](Node& overlay) {
        veilMap(*map_, belowBuildingsZ);
        blinkBuildings(*map_);
        addInstruction(overlay, "tx_remove_select.png");
    };
    const auto removeIt = [this](Node& overlay) {
        shade(moveMenu_->button(MoveAction::rotate));
        shade(moveMenu_->button(MoveAction::putBack));
        pointAt(overlay, moveMenu_->button(MoveAction::takeAway), true);
        addInstruction(overlay, "tx_remove_select.png");
    };
    const auto chooseTile = [this](Node& overlay) {
        pointAtTile(overlay, *map_, choiceTile_);
        addInstruction(overlay, "tx_shopopen.png");
    };
    const auto openShops = [this](Node& overlay) {
        pointAt(overlay, tileMenu_->button(BuildMenu::shops), true);
        // Once the menu has been open, the overlay stays hidden even if the menu closes again,
        // since `&=` never turns false back into true.
        overlay.every(0, [this, &overlay](float) { overlay.visible &= !menuLayer_->isOpen(); });
    };
    const auto decide = [this](Node& overlay) {
        pointAt(overlay, choiceButtons_->button(Choice::decide), true);
        // Here the value is assigned anew in every frame, so the finger comes back when build mode
        // does.
        overlay.every(0, [&overlay](float) { overlay.visible = GameManager::get().placement.buildMode; });
    };
    const auto admire = [this](Node& overlay) { admireShop(overlay, *map_); };

    Tutorial::get().step({.id = TutorialId::firstShop,
                          .textKey = textKey,
                          .pages = {{.guide = fatherWorries, .text = 0, .dim = true},
                                    {.guide = father, .text = 1, .dim = true},
                                    {.extra = chooseRuin, .until = {Cue::moveMenuOpened}},
                                    {.dim = true, .extra = removeIt, .until = {Cue::buildModeLeft}},
                                    {.dim = true, .extra = chooseTile, .until = {Cue::buildMenuOpened}},
                                    {.dim = true, .extra = openShops, .until = {Cue::buildModeEntered}},
                                    {.dim = true, .extra = decide, .until = {Cue::itemRaised}},
                                    {.dim = true, .extra = admire}},
                          .correct = skipWithoutRoom,
                          .ended = handOverToHud},
                         *parent());
}
