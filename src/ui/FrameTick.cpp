#include <utility>

#include "map/MainLayer.h"
#include "map/gimmicks/GoodGimmick.h"
#include "missions/EventPresents.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"
#include "ui/StandIns.h"
#include "ui/UILayer.h"
#include "ui/footer/Footer.h"
#include "ui/header/Header.h"
#include "ui/shops/ShopPanel.h"

// The town lives for a frame, then the screen catches up with it.
void UILayer::process(float dt) {
    GameManager& game = GameManager::get();
    standIn::runTutorials(*this);
    mainLayer->process(dt);
    game.process(dt);

    checkReturnToGame();
    payVideoReward();
    levelUpPendingShop();
    countPiggyBank();
    updateHeader(dt);
    footer->process();
    footer->infoButton->show(notices.isLoaded(), notices.isNewNotice());
    showGoodGimmicksIfDue();
    raiseTownLevelIfDue();
    praiseTownNameIfDue();
    showEventInfoIfDue();
    updateOffers(dt);
}

void UILayer::levelUpPendingShop() {
    GameManager& game = GameManager::get();
    const int shop = std::exchange(game.hud.pendingLevelUpShop, -1);
    if (shop < 0 || !game.canLvup(shop)) return;
    game.lvup(shop);
    mainLayer->playLvUpEffect(shop);
    AudioManager::get().playSfx("LVUP_SEF");
    if (auto* panel = dialogs.shown<ShopPanel>(Container::lvup)) panel->showUpgraded(shop);
}

void UILayer::updateHeader(float dt) {
    GameManager& game = GameManager::get();
    HudFlags& hud = game.hud;
    if (std::exchange(hud.headerChanged, false)) showLanguage();
    if (hud.eventDataArrived) footer->infoButton->showSeason();
    // The season's answer reloads the stage, which forgets what had changed in the wallet.
    if (std::exchange(hud.eventDataArrived, false)) {
        header->money->showWallet();
        eventChanged_ = true;
    }

    header->money->process(dt);
    header->pearls->process();
    header->pearlFeverTimer->show(game.updateFevers().pearlSecondsLeft);
    updateDisplayButton();
    header->removeAllButton->visible = game.removeAllAvailable() && mainLayer->menuMode == MenuMode::moveMenu;
}

void UILayer::showLanguage() {
    notices.loadInfoJson();
    header->showArea();
    const bool fanWasOpen = footer->fan() && footer->fan()->isOpen();
    createFooter();
    if (fanWasOpen && footer->fan()) footer->fan()->menuAnimation();
}

void UILayer::showGoodGimmicksIfDue() {
    const GameManager& game = GameManager::get();
    if (std::exchange(santaGimmick->gimmickEnded, false)) footer->presentButton->shake(canChangeTicket());
    if (game.currentTutorial != TutorialId::none || game.nowArea == pearlIsland) return;
    const bool greeting = dialogs[Container::login].visible || dialogs[Container::reward].visible;
    if (!greeting && happyGimmick->isDue()) happyGimmick->showGoodGimmick();
    if (game.isInEvent() == SeasonEventId::christmas2021 && santaGimmick->isDue()) santaGimmick->showGoodGimmick();
}

// A see-through map takes no touches, so it never outlasts the button that ends it.
void UILayer::updateDisplayButton() {
    GameManager& game = GameManager::get();
    const bool offered = game.getGimmickNum() >= 0 && game.getTutor(TutorialId::displayMode);
    if (std::exchange(game.hud.gimmickChanged, false) || !offered) mainLayer->transparentMode(false);
    header->displayButton->visible = offered;
    header->showDisplayMode(mainLayer->isTransparent());
}
