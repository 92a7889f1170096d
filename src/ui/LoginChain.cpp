#include "foundation/CheckingManager.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "foundation/Today.h"
#include "town/GameManager.h"
#include "ui/StandIns.h"
#include "ui/UILayer.h"
#include "ui/header/Header.h"

void UILayer::checkReturnToGame() {
    bool& hasReturned = CheckingManager::get().outGameCheck;
    if (!hasReturned) return;
    for (Container greeting : {Container::login, Container::offline, Container::reward})
        if (dialogs[greeting].visible) return;

    checkNewDay();
    standIn::payOfflineMoney();
    hasReturned = false;
    DataManager::get().saveData(CheckingManager::outGameCheckKey, false);
}

void UILayer::checkNewDay() {
    GameManager& game = GameManager::get();
    const std::string today = todayText();
    if (game.currentTutorial != TutorialId::none || DataManager::get().loadData(saveKey::loginDay, "") == today) return;
    game.addDaily();
    DataManager::get().saveData(saveKey::loginDay, today);
    header->showArea();  // the lucky draw is free again
}

// Doors whose screens have not been made yet.
void UILayer::showLoginBonus() {}
void UILayer::checkEventLogin() {}
void UILayer::createinforDialog(int) {}
void UILayer::createLuckyDraw(bool) {}
