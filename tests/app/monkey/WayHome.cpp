/*
 * Brings random play back to the idle map and checks there that nothing has been left behind.
 * goHome repeats takeAStepHome until its own test for home holds or the steps run out. A step goes
 * on with a running lesson, or takes a control found by wayOut, or else taps a free point.
 * expectTheMapToAnswer works the other way round: it taps tile after tile until one of them ends
 * the idle state.
 */
#include "app/monkey/Monkey.h"
#include "driver/Finder.h"
#include "engine/scene/Stage.h"
#include "map/AreaMap.h"
#include "map/MainLayer.h"
#include "platform/dialog/DialogButton.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "ui/UILayer.h"
#include "ui/footer/Footer.h"
#include "ui/offers/Offers.h"

using namespace engine;

void Monkey::goHome() {
    constexpr int patience = 200;  // enough for the opening and the first lessons
    if (thumb_) restThumb();
    // The frames run inside the test, so the state is read after the last step has had time to
    // work. A control that wayOut still finds means not home, even on an idle map.
    const auto isHome = [this] {
        frames(40);
        noteWhatShows();
        if (Stage::get().scenes.fading()) return false;
        return isIdle() && !hud().offers->isDetailOpen() && hud().isHome() && !wayOut() &&
               !std::ranges::any_of(controlsInReach(), [](Node* node) { return isBackdrop(*node); });
    };
    for (int steps = 0; !isHome(); ++steps) {
        // The assertion leaves goHome at once, so the checks after the loop run only when home was
        // reached.
        ASSERT_LT(steps, patience) << "stuck in tutorial " << tutorial() << " on page " << page();
        if (HasFailure()) return;
        play("ad closed; ad interstitial closed");  // no ad plays for ever
        takeAStepHome();
    }
    EXPECT_EQ(count("UI/bg_blackout.png") + count("ground_target.png") + count("btn_decision_on.png"), 0);
    watch_.expectEverythingShown();
}

void Monkey::takeAStepHome() {
    const bool inLesson = !inTown() || tutorial() != TutorialId::none;
    constexpr void (Monkey::*tries[])() = {&Monkey::tapMap, &Monkey::drag, &Monkey::spinWheel};
    // If oneIn(4) holds one time in four, a lesson gets a stray try in 1/4 of the steps and is
    // followed in 3/4 * 3/4 = 9/16. The other 3/16 go on to the ways out below, which frees a
    // lesson that waits behind a dialog.
    if (inLesson && oneIn(4)) return (this->*oneOf(tries))();  // for another tile, or for what is out of view
    if (inLesson && !oneIn(4)) return followTheLesson();
    if (const std::optional<Vec2> exit = wayOut()) return tap(*exit);
    if (!inTown()) return;

    // Beside the menu and a lifted building, or on a backdrop, which may close or turn a page.
    const Controls controls = controlsInReach();
    Vec2 point = anywhere();
    // Holds `point` by reference, so the same test serves for each new draw in the loop.
    const auto isTaken = [&](const Node* node) { return !isBackdrop(*node) && node->covers(point); };
    while (std::ranges::any_of(controls, isTaken) ||
           (game().placement.isMoving && game().isTouchBuilding(map().posToTile(point))))
        point = anywhere();
    tap(point);
}

std::optional<Vec2> Monkey::wayOut() {
    Controls answers;  // to a question of the device
    // False lets the visit go on, so that all the answers are gathered before one is drawn.
    Stage::get().scenes.running()->visitFromFront([&](Node& node) {
        if (dynamic_cast<DialogButton*>(&node)) answers.push_back(&node);
        return false;
    });
    if (!answers.empty()) return middleOf(*oneOf(answers));

    const Pictures waysOut[] = {{"btn_recive.png", "btn_stop_off.png"},  // where nothing else goes on
                                {"btn_close.png", "btn_cancel_on.png", "btn_hide_close.png", "btn_display_on.png"},
                                {"btn_recieve.png"},
                                {"btn_back.png"}};
    // The rows are ranks: a later one counts only when no control of the earlier ones can be
    // reached.
    for (const Pictures& pictures : waysOut) {
        for (const Node* control : controlsInReach(pictures)) {
            // In the town such a footer button leads away from home. Were it a way out, goHome
            // could not end while the button shows.
            const bool leadsToAreaMap = inTown() && !game().inRoom && control->isWithin(*hud().footer);
            if (!leadsToAreaMap && isReached(*control)) return middleOf(*control);
        }
    }
    return {};
}

void Monkey::expectTheMapToAnswer() {
    map().view->setCenter(-1);
    for (int tile = 0; tile < map().layout.grid.tileCount(); ++tile) {
        const Vec2 point = map().tileToPos(tile);
        if (map().layout.grid.isDisabled(tile) || !Rect{{}, Game::SCREEN_SIZE}.contains(point)) continue;
        const auto takesTheTap = [&](Node& node) {
            const bool listens = dynamic_cast<FigureSprite*>(&node) || dynamic_cast<Button*>(&node);
            return listens && node.touchable() && node.covers(point);
        };
        // A figure or button of the HUD over the tile would take the tap in the map's place, so
        // the tile is passed over.
        if (hud().visitFromFront(takesTheTap)) continue;
        tap(point);
        // Leaving home or the idle state is the answer. A tap without effect just leads to the
        // next tile, and the failure comes after the last one.
        if (!hud().isHome() || !isIdle()) return;  // else a figure has taken the tap
    }
    ADD_FAILURE() << "the map does not answer";
}
