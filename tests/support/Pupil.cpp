/*
 * Plays through tutorials by looking at the visible nodes and tapping what they ask for.
 * `obeyOnce` waits, then picks its action from a fixed order of checks, with the pointing finger
 * before gifts and boards and a plain tap last. `finishTutorial` and `findTheWayHome` repeat it
 * until the game's state shows that they are done or the tries run out.
 */
#include "support/Pupil.h"

#include "driver/Finder.h"
#include "engine/core/Format.h"
#include "kit/Dialogs.h"
#include "kit/Tutorial.h"
#include "services/Game.h"
#include "town/BuildsByIndex.h"
#include "town/GameManager.h"
#include "town/Tutorials.h"
#include "ui/UILayer.h"

using namespace engine;

namespace {

// The most tries in a row, so that a tutorial that hangs ends the loop.
constexpr int patience = 120;

Vec2 middleOf(const Node& node) { return node.toWorld(node.middle()); }

// Of the buttons that a touch would reach, the one nearest to the finger's tip. A finger from above misses what is
// beside it.
const Node* buttonAt(Vec2 tip, bool fromAbove) {
    const Node* nearest = nullptr;
    // Buttons 70 or more away do not count. From then on it holds the best distance so far, and on
    // a tie the first one found stays.
    float least = 70;
    for (const Node* node : visibleNodes()) {
        if (!dynamic_cast<const Button*>(node) || !node->touchable() ||
            node->describe().picture == "UI/bg_blackout.png")
            continue;
        const Rect box = node->worldBounds();
        if (fromAbove && (tip.x < box.x || tip.x > box.right())) continue;
        // Distance to the closest point of the box, 0 if the tip is inside. With a box of x 100 to
        // 200 and y 50 to 90, a tip at (230, 130) is measured from (200, 90): 50.
        const float distance =
            (Vec2{std::clamp(tip.x, box.x, box.right()), std::clamp(tip.y, box.y, box.top())} - tip).length();
        if (distance >= least || !isReached(*node)) continue;
        least = distance;
        nearest = node;
    }
    return nearest;
}

}  // namespace

int Pupil::tutorial() { return game().currentTutorial; }

int Pupil::page() { return Tutorial::get().page; }

std::optional<Vec2> Pupil::placePointedAt() {
    // The way from the middle of each finger picture to its tip, with y growing upwards. A
    // `finger-object_l.png` centred at (300, 200) points at (265, 245).
    constexpr std::pair<const char*, Vec2> tips[] = {
        {"finger-object_under.png", {0, -60}}, {"finger-object_l.png", {-35, 45}}, {"finger-object_r.png", {35, 45}}};
    for (const auto& [finger, toTip] : tips) {
        for (const Node* node : visibleNodes(finger)) {
            EXPECT_TRUE((Rect{{}, Game::SCREEN_SIZE}.contains(middleOf(*node))));
            const Vec2 tip = middleOf(*node) + toTip;
            // Only the finger from above has no sideways offset, which is how it is told apart
            // here. Where no button is near, the tip itself is tapped.
            const Node* button = buttonAt(tip, toTip.x == 0);
            return button ? middleOf(*button) : tip;
        }
    }
    return {};
}

void Pupil::obeyOnce() {
    play("wait 1.1");
    if (beforeObeying) beforeObeying();
    if (count(inLanguage("tx_scaling.png")) > 0) return void(play("wheel 568 320 2; wait 0.3"));
    if (const std::string unlock = inLanguage("UI/btn_opne.png"); tutorial() != TutorialId::none && count(unlock) > 0)
        return void(play("tap " + unlock));
    if (const std::optional<Vec2> place = placePointedAt()) {
        const int before = page();
        play(fillIn("tap %f %f; wait 0.4", place->x, place->y));
        // If the tap did not turn the page, the checks below get their chance in the same round.
        if (page() != before) return;
    } else if (count(inLanguage("tx_remove_select.png")) > 0) {
        return void(play(fillIn("tap tile %d; wait 0.5", getBuildLocation(0))));  // the ruins blink
    }
    for (const std::string& wayOn : {inLanguage("btn_recieve.png"), std::string("btn_close.png")}) {
        const std::vector<Node*> buttons = visibleNodes(wayOn);
        // A covered button is passed over, and during tutorials other than `displayMode` these
        // buttons are left alone.
        if (!buttons.empty() && isReached(*buttons[0]) &&
            (tutorial() == TutorialId::none || tutorial() == TutorialId::displayMode))
            return void(play("tap " + wayOn));
    }
    const bool leftByArrow = hud().dialogs[Container::lvup].visible || hud().dialogs[Container::screenshot].visible;
    if (tutorial() == TutorialId::none && leftByArrow) return void(play("tap btn_back.png"));
    play("tap 20 420");
}

bool Pupil::finishTutorial() {
    // Kept from the start, as `tutorial()` changes when this one ends. If none was running, the
    // answer is false.
    const int running = tutorial();
    for (int tries = 0; tries < patience && tutorial() == running; ++tries) obeyOnce();
    return running != TutorialId::none && getTutor(running);
}

bool Pupil::findTheWayHome() {
    const auto isHome = [this] {
        play("wait 0.5");
        return hud().isHome() && tutorial() == TutorialId::none;
    };
    // Each question waits half a second first, so a dialog or tutorial that comes late is still
    // noticed.
    for (int tries = 0; tries < patience && !isHome(); ++tries) obeyOnce();
    return isHome();
}
