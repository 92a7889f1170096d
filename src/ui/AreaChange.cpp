#include "kit/Dialogs.h"
#include "map/MainLayer.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"
#include "ui/StandIns.h"
#include "ui/UILayer.h"
#include "ui/header/Header.h"

void UILayer::changeArea(int area) {
    GameManager& game = GameManager::get();
    mainLayer->cancelAllMenu();
    if (area != game.nowArea) {
        game.changeArea(area);
        mainLayer->changeArea();
        game.setBGM();
        header->showArea();
    }
    AudioManager::get().stopSfx();
    playButtonSound();
    standIn::skipStoryOfArea();
}

void UILayer::switchNight() {
    mainLayer->cancelAllMenu();
    GameManager::get().setNight();
    mainLayer->checkNight();
    mainLayer->transparentMode(false);
}
