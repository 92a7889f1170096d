// Before the first real hindrance: tapping troublemakers away, and the facility that keeps them out.

#include "catalogue/MenuLayer.h"
#include "engine/action/Actions.h"
#include "kit/Dialogs.h"
#include "kit/Guide.h"
#include "kit/Speakers.h"
#include "kit/Tutorial.h"
#include "map/AreaMap.h"
#include "map/ChoiceButtons.h"
#include "map/MainLayer.h"
#include "map/TileMenu.h"
#include "map/tutorials/Pointers.h"
#include "map/tutorials/PracticeFigures.h"
#include "town/GameManager.h"
#include "town/Gimmicks.h"
#include "town/Prices.h"
#include "town/TutorialPurchases.h"

using namespace engine;

namespace {

constexpr double zoomSeconds = 0.8;

// A result above zero means that the lesson has to provide gold. The purchase is dereferenced
// unchecked, so the table must hold an entry for this tutorial.
bool facilityCostsGold() {
    const Item facility = *tutorialPurchase(TutorialId::badGimmick);
    return getBuildGoldIfCan(facility.type, facility.number) > 0;
}

}  // namespace

// Goes on only when no other tutorial is running and a tile is free, which the figures and the
// facility both need. A map that is already at its smallest zoom goes straight to the lesson;
// otherwise the lesson waits for the zoom to finish.
void MainLayer::badGimmickTutor() {
    GameManager& game = GameManager::get();
    if (game.currentTutorial != TutorialId::none || !hasFreeTile()) return;
    SmartScrollView& view = *map_->view;
    if (view.zoom() <= view.minZoom) return runBadGimmickTutor();

    game.currentTutorial = TutorialId::badGimmick;  // locks all controls meanwhile
    view.setZoom(view.minZoom, zoomSeconds);
    // The tween lasts as long as the zoom and sets the centre again in each frame, because the
    // zoom changes what the view shows. The closing call fixes the final zoom and centre before
    // the lesson starts: the finger in `strike` is placed once from a position on the screen, and
    // a map still in motion would slide away under it.
    view.run(sequence(tween(zoomSeconds, [&view](Node&, float) { view.setCenter(0.1f); }), call([this, &view] {
                          view.setZoom(view.minZoom);
                          view.setCenter(-1);
                          runBadGimmickTutor();
                      })));
}

void MainLayer::runBadGimmickTutor() {
    // Shared by the page lambdas, which keep it alive after this method has returned. The figures'
    // click handlers hold a bare pointer to this object, so it must last as long as they can be
    // tapped.
    const auto figures = std::make_shared<PracticeFigures>();
    const auto strike = [this, figures](Node& overlay) {
        stampGimmickTime();
        // The figures must stand before firstPlace is asked, since that reads the front of their
        // list.
        figures->addTo(*map_);
        setGimmick(practiceKind);
        Sprite* finger = addFinger(overlay, Finger::left, figures->firstPlace(), {});
        // The same offset from the figure's middle as in PracticeFigures::aim: 35 to the right,
        // and down by half the finger's height.
        finger->position += Vec2{35, -finger->middle().y};
    };
    const auto chase = [figures](Node& overlay) { figures->pointAtNext(overlay); };
    // The tile of the last figure tapped was free when the figure was put there, so it can serve
    // as the building site. It is read when the page opens, after the chase has ended.
    const auto chooseTile = [this, figures](Node& overlay) { pointAtTile(overlay, *map_, figures->lastTile()); };
    const auto openFacilities = [this](Node& overlay) { pointAt(overlay, tileMenu_->button(BuildMenu::facilities)); };
    // A facility without a price in gold leaves the gift off.
    const auto giveGold = [this](Node&) { tutorGoldGiftPending = facilityCostsGold(); };
    const auto buy = [this](Node&) { menuLayer_->showTutorFinger(); };
    const auto decide = [this](Node& overlay) {
        pointAt(overlay, choiceButtons_->button(Choice::decide));
        shade(choiceButtons_->button(Choice::cancel));
        shade(choiceButtons_->button(Choice::rotate));
    };

    // The third page ends with the cue that PracticeFigures reports when its list runs empty; the
    // other cues follow the player through menu, catalogue and placing. What `strike` starts with
    // setGimmick on the first page is called off in `ended`.
    Tutorial::get().step({.id = TutorialId::badGimmick,
                          .textKey = "TUTORIAL_BADGIMMICK",
                          .pages = {{.guide = fatherWorries, .text = 0, .extra = strike},
                                    {.guide = fatherWorries, .text = 1},
                                    {.extra = chase, .until = {Cue::troublemakersGone}},
                                    {.guide = fatherWorries, .text = 2},
                                    {.guide = father, .text = 3},
                                    {.dim = true, .extra = chooseTile, .until = {Cue::buildMenuOpened}},
                                    {.extra = openFacilities, .until = {Cue::catalogueOpened}},
                                    {.guide = fatherExplains, .text = 4, .extra = giveGold},
                                    {.extra = buy, .until = {Cue::buildModeEntered}},
                                    {.extra = decide, .until = {Cue::itemPlaced}},
                                    {.guide = fatherExplains, .text = 5},
                                    {.guide = fatherExplains, .text = 6},
                                    {.guide = fatherExplains, .cat = "cat_tx_02.png"}},
                          .ended = [] { cancelGimmick(); }},
                         *parent());
}
