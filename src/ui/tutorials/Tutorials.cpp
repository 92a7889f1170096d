// Which tutorial starts when.

#include "town/Tutorials.h"
#include "map/MainLayer.h"
#include "map/gimmicks/GoodGimmick.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"
#include "ui/UILayer.h"
#include "ui/tutorials/Scripts.h"

namespace {

struct Lesson {
    int id;
    // A function and not a finished script, so that the script is built anew at each step with the
    // layer at hand.
    TutorialScript (*script)(UILayer&);
};

constexpr Lesson lessons[] = {
    {TutorialId::levelUp, nextTutor},
    {TutorialId::goodGimmick, goodGimmickTutor},
    {TutorialId::gold, goldTutor},
    {TutorialId::townMissions, townMissionTutor},
    {TutorialId::seeTheTown, seeTownTutor},
    {TutorialId::displayMode, showTransDialog},
    {TutorialId::materialShop, materialyaTutor},
    {TutorialId::pearlIsland, pearlIslandTutor},
    {TutorialId::share, shareTutor},
    {TutorialId::luckyDraw, luckyDrawTutor},
    {TutorialId::pearlMaterial, pearlMaterialTutor},
    {TutorialId::rankMissions, rankMissionTutor},
    {TutorialId::shopMissions, shopMissionTutor},
    {TutorialId::screenshot, show3rdScreenShotTutor},
};

// The father pays for the first facility.
void giveFacilityGold(UILayer& hud) {
    constexpr int gold = 80, flyingPieces = 10;
    AudioManager::get().playSfx("RECEIVED_SEF");
    hud.addGoldAnimation({310, 300}, flyingPieces);
    GameManager::get().addGold(gold);
}

}  // namespace

void UILayer::stepTutorial(int id) {
    // The bad gimmick's lesson is the map layer's own and not in the table; an id found in neither
    // place does nothing.
    if (id == TutorialId::badGimmick) return mainLayer->badGimmickTutor();
    const auto lesson = std::ranges::find(lessons, id, &Lesson::id);
    if (lesson != std::end(lessons)) Tutorial::get().step(lesson->script(*this), *this);
}

// What an earlier run has left unfinished.
void UILayer::resumeTutorials() {
    GameManager& game = GameManager::get();
    // The level-up lesson goes straight into `currentTutorial`, and followTutorial starts it while
    // the page is still 0. The island lesson only waits in `pendingTutorial` for
    // startPendingTutorial.
    if (getTutor(TutorialId::firstShop) && !getTutor(TutorialId::levelUp)) game.currentTutorial = TutorialId::levelUp;
    if (game.progress.townLv >= islandTownLevel && !getTutor(TutorialId::pearlIsland))
        game.pendingTutorial = TutorialId::pearlIsland;
}

void UILayer::followTutorial() {
    Tutorial& tutorial = Tutorial::get();
    if (GameManager::get().currentTutorial == TutorialId::levelUp && tutorial.page == 0)
        stepTutorial(TutorialId::levelUp);
    // Reported on every call while the gimmick is away, so a page that starts waiting later still
    // gets it.
    if (!happyGimmick->gimmickShown()) tutorial.report(Cue::happyGimmickGone);
    // Reading the flag clears it, so the gold is given once for each time it is set.
    if (std::exchange(mainLayer->tutorGoldGiftPending, false)) after(0.2, [this] { giveFacilityGold(*this); });
    if (tutorial.pageOf(TutorialId::levelUp) == 0 || mainLayer->pinchTutorState != 2) return;
    // Set back before the report, so one pinch counts once.
    mainLayer->pinchTutorState = 0;
    tutorial.report(Cue::zoomed);
}

void UILayer::startPendingTutorial() {
    GameManager& game = GameManager::get();
    const int id = game.pendingTutorial;
    if (id == TutorialId::none || game.currentTutorial != TutorialId::none || !isHome()) return;
    if (game.nowArea == pearlIsland && id != TutorialId::pearlIsland) return;
    // Cleared only after the checks above, so a lesson that cannot start yet stays pending for a
    // later call; one already had is dropped here.
    game.pendingTutorial = TutorialId::none;
    if (getTutor(id)) return;
    hideGoodGimmicks();  // they would stand before what the lesson points at, and come back after it
    stepTutorial(id);
}

void UILayer::hideGoodGimmicks() {
    for (GoodGimmick* gimmick : {happyGimmick, santaGimmick}) gimmick->hideGoodGimmick();
}
