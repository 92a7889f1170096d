#include "kit/Dialogs.h"
#include "kit/Tutorial.h"
#include "map/MainLayer.h"
#include "map/gimmicks/GoodGimmick.h"
#include "missions/Draws.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"
#include "town/ShopLevels.h"
#include "town/Tutorials.h"
#include "ui/UILayer.h"
#include "ui/header/Header.h"
#include "ui/offers/Offers.h"

// The player has chosen on the area map, perhaps the area on show.
void UILayer::areaBtnCallback(int area) {
    closeBtnCallback(Container::area);
    changeArea(area);
    if (isFirstEnter(area)) showStory();
    if (area == pearlIsland) arriveOnIsland();
}

void UILayer::changeArea(int area) {
    mainLayer->cancelAllMenu();
    hideGoodGimmicks();
    if (area != GameManager::get().nowArea) moveToArea(area);
    AudioManager::get().stopSfx();
    playButtonSound();
}

// The new map gives back the old area's background and shop sheets as it is built.
void UILayer::moveToArea(int area) {
    GameManager& game = GameManager::get();
    const bool overseas = area == pearlIsland || game.nowArea == pearlIsland;
    for (const Container ofOldArea : {Container::lvup, Container::gacha, Container::areaBonus})
        if (Dialog* dialog = dialogs.shown(ofOldArea)) dialog->closeAtOnce();

    if (overseas) offers->hideVideoButtons();  // else they come along
    game.changeArea(area);
    mainLayer->changeArea();
    game.setBGM();
    header->showArea();
    if (overseas) createFooter();
}

// The note on pearl materials is only for those who had the island's tutorial before it told of them.
void UILayer::arriveOnIsland() {
    GameManager& game = GameManager::get();
    Tutorial::get().report(Cue::islandReached);
    if (getTutor(TutorialId::pearlMaterial)) return;
    if (getTutor(TutorialId::pearlIsland) && game.currentTutorial == TutorialId::none)
        return stepTutorial(TutorialId::pearlMaterial);
    const int running = game.currentTutorial;
    endTutor(TutorialId::pearlMaterial);
    game.currentTutorial = running;
}

void UILayer::switchNight() {
    mainLayer->cancelAllMenu();
    GameManager::get().setNight();
    mainLayer->checkNight();
    mainLayer->transparentMode(false);
}
