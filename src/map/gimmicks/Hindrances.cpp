// A bad gimmick strikes the area from time to time, and lasts until its figures are tapped away or a facility bans it.

#include "map/AreaMap.h"
#include "map/MainLayer.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"
#include "town/Gimmicks.h"
#include "town/Tutorials.h"
#include "town/tables/SoundTables.h"

using namespace engine;

namespace {

// Unless another one waits already.
void askForTutorial(int id) {
    int& pending = GameManager::get().pendingTutorial;
    if (pending == TutorialId::none) pending = id;
}

}  // namespace

bool MainLayer::hasFreeTile() const { return !map_->crowd.streets.freeTiles().empty(); }

void MainLayer::checkBadGimmick() {
    if (std::exchange(map_->crowd.lastHindranceGone, false)) hideBadGimmick();

    countLastingGimmicks();
    if (isGimmickDue() && hasFreeTile()) showBadGimmick();
}

void MainLayer::showBadGimmick() {
    if (getGimmickNum() >= 0) return;
    if (!getTutor(TutorialId::badGimmick)) return askForTutorial(TutorialId::badGimmick);
    stampGimmickTime();
    randGimmick();
    if (needsDisplayTutorial()) askForTutorial(TutorialId::displayMode);
    map_->crowd.addHindrances(badGimmickSfxOn);
}

bool MainLayer::needsDisplayTutorial() { return getGimmickNum() >= 0 && !getTutor(TutorialId::displayMode); }

void MainLayer::hideBadGimmick() {
    if (getGimmickNum() >= 0) endBadGimmick();
}

// On a full map nothing would be left to tap.
void MainLayer::checkBadGimmickAfterPlacing(bool wasHindered) {
    map_->crowd.streets.survey();
    const bool banned = wasHindered && getGimmickNum() < 0;
    if (banned || !hasFreeTile()) endBadGimmick();
}

void MainLayer::endBadGimmick() {
    transparentMode(false);
    map_->crowd.clearGimmick();
    cancelGimmick();
    map_->crowd.setPeopleEmo(false);
    stampGimmickTime();
}

void MainLayer::playBadGimmickSfx(bool on) {
    badGimmickSfxOn = on;
    const int kind = getGimmickNum();
    if (on && kind >= 0) AudioManager::get().playSfx(BAD_GIMMICK_SEF[kind]);
}
