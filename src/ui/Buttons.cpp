// Which button of the footer and of the header leads where.

#include "foundation/LocaleManager.h"
#include "kit/Dialogs.h"
#include "kit/Tutorial.h"
#include "map/MainLayer.h"
#include "missions/ShopMissions.h"
#include "platform/CommonFunction.h"
#include "town/GameManager.h"
#include "town/Tutorials.h"
#include "ui/UILayer.h"
#include "ui/footer/Footer.h"
#include "ui/header/Header.h"
#include "ui/status/StatusPage.h"

using namespace engine;

namespace {

// The footer's dialogs wait this long after the press, while the button hops. Presses on the
// footer or header within these 0.3 seconds are dropped, because menuDue_ is still set.
constexpr double hopSeconds = 0.3;
constexpr int usualPage = -1;  // the menu chooses

}  // namespace

// The room keeps its way out, whatever happens meanwhile.
void UILayer::createFooter() {
    if (!GameManager::get().inRoom) footer->rebuild();
}

// Both guards come before the sound and the hop, so a refused press leaves no trace. Most cases
// hand a lambda to openAfterHop; the others act at once.
void UILayer::menuBtnCallback(FooterButton button) {
    Tutorial& tutorial = Tutorial::get();
    if (menuDue_ || !tutorial.mayAct(Control::footerButton, button)) return;
    playButtonSound();
    footer->hop(button);
    switch (button) {
    case FooterButton::toggle:
        tutorial.report(Cue::fanToggled);
        // The cue is reported even when the footer has no fan to move.
        if (Fan* fan = footer->fan()) fan->menuAnimation();
        break;
    case FooterButton::levelUp:
        // The lambda runs last although it is written first: the map's menus are cancelled and the
        // cue is reported during the hop, before the level-up menu exists.
        openAfterHop([this] { createLvupMenu(true); });
        mainLayer->cancelAllMenu();
        tutorial.report(Cue::levelUpButtonPressed);
        break;
    case FooterButton::areas:
        mainLayer->closeBuildMenuIfItIsOpened();
        tutorial.report(Cue::areaButtonPressed);
        openAfterHop([this] { createAreaMenu(false); });
        break;
    case FooterButton::room: openRoom(); break;
    case FooterButton::share:
        mainLayer->cancelAllMenu();
        openAfterHop([this] { createShare(0); });
        break;
    case FooterButton::materialShop:
        openMaterialShop();
        if (!getTutor(TutorialId::materialShop)) stepTutorial(TutorialId::materialShop);
        break;
    case FooterButton::combine: openAfterHop([this] { createCombine(true, RecipeKind::shop); }); break;
    case FooterButton::settings: openAfterHop([this] { createSetting(usualPage); }); break;
    case FooterButton::notices: openNotices(); break;
    case FooterButton::achievements: openAfterHop([this] { createAchMenu(0, true); }); break;
    case FooterButton::present: openEventMenu(); break;
    }
}

// Meanwhile nothing takes a touch, so that nothing else opens first.
void UILayer::openAfterHop(std::function<void()> open) {
    // This flag is tested by both button callbacks, so the header is held back as well as the
    // footer.
    menuDue_ = true;
    Node* shield = add(makeBackdrop(0), Tutorial::overlayZ);
    // The function is moved into the delayed callback because this call has long returned when it
    // runs.
    after(hopSeconds, [this, shield, open = std::move(open)] {
        shield->remove();
        // The flag is cleared before open() runs. If open() led to another openAfterHop, clearing
        // it afterwards would wipe out the new wait.
        menuDue_ = false;
        open();
    });
}

void UILayer::headerBtnCallback(HeaderButton button) {
    if (menuDue_ || !Tutorial::get().mayAct(Control::headerButton, button)) return;
    playButtonSound();
    switch (button) {
    case HeaderButton::name:
        // The call below does not carry the current name, so it is put into presentName first.
        CommonFunction::get().presentName = header->townNamePlate->givenName();
        CommonFunction::get().showNameDialog("", "Name", "OK", "Cancel", LocalizedString("NAME_LIMIT"));
        break;
    case HeaderButton::player:
        // The first lessons point at the status page, whatever waits.
        if (getMiniMission() < 0 || Tutorial::get().pageOf(TutorialId::levelUp) > 0) return showPlayerStatus();
        // Reached only with a mini mission of 0 or more while the level-up lesson is on no page
        // above 0; otherwise the status page has opened instead.
        header->miniMissionPanel->showMiniMission(false);
        break;
    case HeaderButton::hide:
        if (GameManager::get().inRoom) return;  // the room covers this button, and its way out is in the header
        header->setShown(!header->visible);
        // Read back after setShown, so the map follows the state the header has really taken.
        mainLayer->hudShown = header->visible;
        break;
    case HeaderButton::missions:
        createTownAchMenu(usualPage, true);
        Tutorial::get().report(Cue::missionsButtonPressed);
        break;
    // The choice may not last: updateDisplayButton ends the mode in any frame in which the button
    // is not offered.
    case HeaderButton::display: mainLayer->transparentMode(!mainLayer->isTransparent()); break;
    case HeaderButton::removeAll: createClearMenu(); break;
    case HeaderButton::luckyDraw:
        // Until its lesson is done, the button starts the lesson instead of opening the draw.
        getTutor(TutorialId::luckyDraw) ? createLuckyDraw(true) : stepTutorial(TutorialId::luckyDraw);
        break;
    case HeaderButton::townBonus: showTownBonusDetail(); break;
    case HeaderButton::ghostBook: createObakeBook(); break;
    }
}

// A press while the status page is still popping open or shut is ignored.
void UILayer::showPlayerStatus() {
    if (!dialogs[Container::status].busy()) dialogs.open<StatusPage>(Container::status);
}
