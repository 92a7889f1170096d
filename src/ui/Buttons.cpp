#include "foundation/LocaleManager.h"
#include "kit/Dialogs.h"
#include "kit/Tutorial.h"
#include "map/MainLayer.h"
#include "platform/CommonFunction.h"
#include "town/GameManager.h"
#include "ui/UILayer.h"
#include "ui/header/Header.h"

void UILayer::headerBtnCallback(HeaderButton button) {
    if (!Tutorial::get().mayAct(Control::headerButton, button)) return;
    playButtonSound();
    switch (button) {
    case HeaderButton::name:
        CommonFunction::get().showNameDialog("", "Name", "OK", "Cancel", LocalizedString("NAME_LIMIT"));
        break;
    case HeaderButton::hide:
        header->setShown(!header->visible);
        mainLayer->hudShown = header->visible;
        break;
    case HeaderButton::display: mainLayer->transparentMode(!mainLayer->isTransparent()); break;
    case HeaderButton::luckyDraw:
        GameManager::get().getTutor(TutorialId::luckyDraw) ? createLuckyDraw(true)
                                                           : stepTutorial(TutorialId::luckyDraw);
        break;
    case HeaderButton::townBonus: showTownBonusDetail(); break;
    default: break;  // out of reach: see standIn::shelveButtonsWithoutScreen
    }
}

// Doors whose screens have not been made yet.
void UILayer::createFooter() {}
void UILayer::showPlayerStatus() {}
