/*
 * Carries out the header taps that have an action here: the name dialog, hiding and showing the
 * header, and the see-through map. A name that arrives in onClickYes goes on to the town plate.
 */
#include "foundation/LocaleManager.h"
#include "map/MainLayer.h"
#include "platform/CommonFunction.h"
#include "town/GameManager.h"
#include "ui/Dialogs.h"
#include "ui/UILayer.h"
#include "ui/header/Header.h"

void UILayer::headerBtnCallback(HeaderButton button) {
    // While a tutorial runs, the tap is dropped before even its sound.
    if (GameManager::get().currentTutorial != TutorialId::none) return;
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
    default: break;  // out of reach: see standIn::shelveButtonsWithoutScreen
    }
}

void UILayer::onClickYes(const char* text) { header->townNamePlate->rename(text); }
