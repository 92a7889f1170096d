/*
 * Picks each random move by weight and answers the questions that the moves ask about the running
 * scene. moveAtRandom makes one move, lets frames pass, notes the screens that show and then
 * answers the device. controlsInReach finds the buttons a finger could get at, and inTown and
 * isIdle decide which moves are allowed. These queries look at the scene afresh on each call,
 * while the names that were met gather in met_ until whatWasMet lists them.
 */
#include "app/monkey/Monkey.h"

#include <cxxabi.h>

#include "app/MainScene.h"
#include "engine/core/Format.h"
#include "engine/scene/Stage.h"
#include "kit/Backdrop.h"
#include "map/MainLayer.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "town/Tutorials.h"
#include "ui/UILayer.h"

using namespace engine;

namespace {

// The demangled name is allocated with malloc, hence the free. Of "engine::Dialog" only "Dialog"
// stays; without a colon rfind gives npos, and adding one wraps to 0, which keeps the whole name.
std::string classOf(const Node& node) {
    const std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(typeid(node).name(), {}, {}, {}), std::free);
    const std::string_view whole = name.get();
    return std::string(whole.substr(whole.rfind(':') + 1));
}

}  // namespace

void Monkey::moveAtRandom() {
    // Weights are relative to each other. A move whose condition fails weighs nothing, so the
    // others share its part.
    struct Move {
        int weight;
        void (Monkey::*make)();
        bool (*when)() = [] { return true; };
    };
    // Also true before the town is reached, because the opening is played by followTheLesson as
    // well.
    constexpr auto inLesson = [] { return !inTown() || tutorial() != TutorialId::none; };
    // clang-format off
    constexpr Move moves[] = {
        {120, &Monkey::tapControl},
        { 40, &Monkey::tapMap},
        { 20, &Monkey::tapTwice},
        { 20, &Monkey::pressTwo},
        { 20, &Monkey::drag},
        { 16, &Monkey::carry, inTown},
        {  6, &Monkey::pinch},
        {  6, &Monkey::holdControl},
        { 12, &Monkey::restThumb},
        {  4, &Monkey::spinWheel},

        { 20, &Monkey::goShopping, isIdle},
        { 10, &Monkey::raiseAShop, isIdle},
        {  3, &Monkey::buyACuriosity, isIdle},
        { 10, &Monkey::workOnABuilding, isIdle},
        { 50, &Monkey::runAnErrand, isIdle},
        {120, &Monkey::followTheLesson, inLesson},
        { 10, &Monkey::takeAStepHome},

        {  3, &Monkey::lookAway},
        {  1, &Monkey::sleepOverIt},
        {  1, &Monkey::waitForASeason},
        {  2, &Monkey::startAgain},
        {  1, &Monkey::doze},
        {  8, &Monkey::hearFromAds},
        {  5, &Monkey::travel, isIdle},
        {  2, &Monkey::switchNight, isIdle},
        {  2, &Monkey::meetTrouble, isIdle},
        {  1, &Monkey::prosper, inTown},
    };
    // clang-format on
    const auto weightOf = [](const Move& move) { return move.when() ? move.weight : 0; };
    int total = 0;
    for (const Move& move : moves) total += weightOf(move);
    // Each weight is taken off the lot until it drops below zero. A lot of 130 leaves 10 after the
    // first move's 120, and the second move's 40 brings it to -30, so the map is tapped. Nothing
    // happens between summing and searching, so the conditions still hold and some move is found.
    int lot = below(total);
    (this->*std::ranges::find_if(moves, [&](const Move& move) { return (lot -= weightOf(move)) < 0; })->make)();
    frames(oneIn(2) ? 20 : below(25));
    noteWhatShows();
    answerTheDevice();
}

void Monkey::noteWhatShows() {
    // Returning false keeps the visit going, so windows behind others are noted too.
    Stage::get().scenes.running()->visitFromFront([&](Node& node) {
        if (dynamic_cast<Dialog*>(&node)) met_.insert(classOf(node));
        // A backdrop belongs to the screen that holds it, so the name of its parent is the one
        // worth keeping.
        if (isBackdrop(node)) met_.insert(classOf(*node.parent()));
        return false;
    });
    if (tutorial() != TutorialId::none) met_.insert(fillIn("tutorial%d.%d", tutorial(), page()));
}

std::string Monkey::whatWasMet() const {
    std::string all;
    for (const std::string& name : met_) all += name + ' ';
    // Only tutorials that the start left open are asked about; those settled beforehand would say
    // nothing about this run.
    for (const int id : tutorialsToCome_)
        if (getTutor(id)) all += fillIn("finished%d ", id);
    return all;
}

bool Monkey::inTown() { return dynamic_cast<MainScene*>(Stage::get().scenes.running()); }

// Being in town has to be tested first, since the tests after it rely on the hud and the game.
bool Monkey::isIdle() { return inTown() && !hud().isCovered() && !game().inRoom && tutorial() == TutorialId::none; }

AreaMap& Monkey::map() { return hud().mainLayer->map(); }

bool Monkey::isBackdrop(const Node& node) { return dynamic_cast<const Backdrop*>(&node); }

// Lists touchable buttons from front to back and stops after the first backdrop, as that one would
// catch the touches meant for anything behind it. The backdrop itself is included, wherever its
// middle lies.
Monkey::Controls Monkey::controlsInReach() {
    Controls controls;
    Stage::get().scenes.running()->visitFromFront([&](Node& node) {
        if (!node.touchable() || !dynamic_cast<Button*>(&node) || node.worldTransform().collapsed()) return false;
        if (isBackdrop(node) || Rect{{}, Game::SCREEN_SIZE}.contains(middleOf(node))) controls.push_back(&node);
        return isBackdrop(node);
    });
    return controls;
}

Monkey::Controls Monkey::controlsInReach(Pictures pictures) {
    Controls controls = controlsInReach();
    std::erase_if(controls, [&](const Node* node) {
        const std::string own = node->describe().picture;
        // With "btn_yes.png" a picture such as "UI/btn_yes.png" matches as well.
        return std::ranges::none_of(pictures, [&](std::string_view picture) { return own.ends_with(picture); });
    });
    return controls;
}
