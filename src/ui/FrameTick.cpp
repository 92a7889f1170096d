/*
 * Advances the town and its map by one frame, then brings header, footer, news, gimmicks and
 * offers into line with the result. Requests raised elsewhere wait as flags in the town's HUD
 * state; each is taken and reset in one step, so it is answered once. The rest is worked out
 * afresh in each frame from the current state, such as which buttons are visible or lead back. A
 * running tutorial holds back new gimmicks and news.
 */
#include <utility>

#include "map/MainLayer.h"
#include "map/gimmicks/GoodGimmick.h"
#include "missions/EventPresents.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"
#include "town/Gimmicks.h"
#include "town/GoodGimmicks.h"
#include "town/Season.h"
#include "town/ShopLevels.h"
#include "town/Tutorials.h"
#include "ui/UILayer.h"
#include "ui/footer/Footer.h"
#include "ui/header/Header.h"
#include "ui/news/NewsTicker.h"
#include "ui/offers/Offers.h"
#include "ui/room/RoomLayer.h"
#include "ui/shops/ShopPanel.h"
#include "ui/weather/Weather.h"

// The town lives for a frame, then the screen catches up with it.
void UILayer::process(float dt) {
    mainLayer->process(dt);
    const TownFrame frame = GameManager::get().passTime(dt);
    mainLayer->showGains(frame.earners);
    showFevers(frame.fevers);

    checkReturnToGame();
    payVideoReward();
    levelUpPendingShop();
    showPiggyBankMoney();
    updateHeader(dt);
    offerWaysBack();
    weather->checkWeather(mainLayer->zoomedOut);
    updateNews();
    footer->process();
    footer->infoButton->show(notices.isLoaded(), notices.isNewNotice());
    showGoodGimmicksIfDue();
    greetings.process(dt);
    hearHindrances();
    followTutorial();
    updateOffers(dt);
    startPendingTutorial();
}

void UILayer::levelUpPendingShop() {
    GameManager& game = GameManager::get();
    // -1 stands for no request, as shop 0 is a valid one. The request is cleared before canLvup is
    // asked, so one that cannot be met is dropped and not tried again in the next frame.
    const int shop = std::exchange(game.hud.pendingLevelUpShop, -1);
    if (shop < 0 || !canLvup(shop)) return;
    lvup(shop);
    mainLayer->playLvUpEffect(shop);
    AudioManager::get().playSfx("LVUP_SEF");
    // The panel is refreshed only if it is open; the level-up itself does not depend on it.
    if (auto* panel = dialogs.shown<ShopPanel>(Container::lvup)) panel->showUpgraded(shop);
}

void UILayer::updateHeader(float dt) {
    GameManager& game = GameManager::get();
    HudFlags& hud = game.hud;
    // Both flags are handled before header->process, so the header works with the new language and
    // season in the same frame.
    if (std::exchange(hud.headerChanged, false)) showLanguage();
    if (std::exchange(hud.eventDataArrived, false)) showSeason();

    header->process(dt);
    updateDisplayButton();
    header->removeAllButton->visible = game.removeAllAvailable() && mainLayer->menuMode == MenuMode::moveMenu;
}

// Escape puts back what is in hand before it folds the fan or shows the controls again.
void UILayer::offerWaysBack() {
    const bool handFree = !GameManager::get().placement.buildMode;
    header->hideButton->isWayOut = handFree && !header->visible;
    if (const Fan* fan = footer->fan()) fan->menuToggle->isWayOut = handFree && fan->isOpen();
}

void UILayer::showLanguage() {
    notices.loadInfoJson();
    header->showArea();
    news->forgetEntries();  // the rules have queued them again
    // Read before createFooter, which may replace the fan. The fan is looked up again afterwards,
    // since the footer may then have none.
    const bool fanWasOpen = footer->fan() && footer->fan()->isOpen();
    createFooter();
    if (fanWasOpen && footer->fan()) footer->fan()->menuAnimation();
}

// It may have ended, too.
void UILayer::showSeason() {
    GameManager& game = GameManager::get();
    // Away from home the music is left as it is.
    if (isHome()) game.setBGM();
    if (isInEvent() != SeasonEventId::christmas2021) santaGimmick->hideGoodGimmick();
    header->money->showWallet();  // the stage has been reloaded, which forgets what had changed in the wallet
    footer->infoButton->showSeason();
    mainLayer->eventFunction();
}

void UILayer::showFevers(const FeverTick& tick) {
    header->pearlFeverTimer->show(tick.pearlSecondsLeft);
    // The timer is set in each frame, but the circus people change only in the tick that reports
    // the end of the fever.
    if (tick.gainFeverEnded) mainLayer->addCircusPeople(false);
}

void UILayer::updateNews() {
    header->arrangeLeftColumn();
    // The corner is read after the left column has been arranged, so the ticker follows this
    // frame's layout.
    news->resetNewsPos(header->newsCorner().y);
    const bool inTheWay = room->visible || (offers->visible && offers->isDetailOpen());  // of gifts, or of words
    news->visible = !dialogs[Container::login].visible && !inTheWay;
    // Place and visibility are kept up during a tutorial; only new entries and attention marks
    // wait for its end.
    if (GameManager::get().currentTutorial != TutorialId::none) return;
    news->takeNews();
    header->updateAttentionMarks();
}

void UILayer::showGoodGimmicksIfDue() {
    const GameManager& game = GameManager::get();
    // Taken before the tutorial check, so the present button answers the end of the gimmick even
    // during a lesson or on the island.
    if (std::exchange(santaGimmick->gimmickEnded, false)) footer->presentButton->shake(canChangeTicket());
    if (game.currentTutorial != TutorialId::none || game.nowArea == pearlIsland) return;
    const bool greeting = dialogs[Container::login].visible || dialogs[Container::reward].visible;
    // Only the happy picture waits for the login and reward dialogs to go; Santa may come while
    // they are open.
    if (!greeting && isHappyPictureDue()) happyGimmick->showGoodGimmick();
    if (isSantaDue()) santaGimmick->showGoodGimmick();
}

// A see-through map takes no touches, so it never outlasts the button that ends it.
void UILayer::updateDisplayButton() {
    GameManager& game = GameManager::get();
    // The gimmick number counts from 0, so a negative one means there is nothing to look at.
    const bool offered = !room->visible && getGimmickNum() >= 0 && getTutor(TutorialId::displayMode);
    // The exchange must stand first. After !offered it would be skipped while the button is away,
    // and the stale flag would end the mode later, once the button was offered again.
    if (std::exchange(game.hud.gimmickChanged, false) || !offered) mainLayer->transparentMode(false);
    header->displayButton->visible = offered;
    // Comes after the mode may have been ended above, so the button shows the state that holds
    // now.
    header->showDisplayMode(mainLayer->isTransparent());
}
