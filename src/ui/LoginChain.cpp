// A return to the town: the day's board, a season's calendar, the money of the time away, a season's banner.
// After each screen `checkEventLogin` is asked again, and decides from the save what is still to come.

#include "engine/core/Clock.h"
#include "foundation/CheckingManager.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "foundation/Today.h"
#include "map/MainLayer.h"
#include "missions/LuckyWheel.h"
#include "platform/CommonFunction.h"
#include "town/GameManager.h"
#include "town/OfflineMoney.h"
#include "ui/UILayer.h"
#include "ui/events/EventInfo.h"
#include "ui/events/Fortune.h"
#include "ui/events/LuckyDraw.h"
#include "ui/header/Header.h"
#include "ui/login/DailyBoard.h"
#include "ui/login/GiftFlash.h"
#include "ui/login/OfflineDialog.h"
#include "ui/login/SeasonBoard.h"
#include "ui/offers/Offers.h"

namespace {

bool inTutorial() { return GameManager::get().currentTutorial != TutorialId::none; }

// Until the board has opened.
bool isNewDay() { return DataManager::get().loadData(saveKey::loginDay, "") != todayText(); }

// True once after each return from the background.
bool takeReturn() {
    if (!std::exchange(CheckingManager::get().outGameCheck, false)) return false;
    DataManager::get().saveData(CheckingManager::outGameCheckKey, false);
    putOfflineMoneyAside();
    return true;
}

}  // namespace

// The town shows for a second before the board.
void UILayer::checkLoginAtStart() {
    if (inTutorial()) return;
    if (!isNewDay()) return checkEventLogin();
    dialogs[Container::login].visible = true;
    after(1, [this] { showLoginBonus(); });
}

void UILayer::checkReturnToGame() {
    if (!CheckingManager::get().outGameCheck) return;
    for (Container greeting : {Container::login, Container::offline, Container::reward})
        if (dialogs[greeting].visible) return;

    if (inTutorial()) return void(takeReturn());
    isNewDay() ? showLoginBonus() : checkEventLogin();
}

void UILayer::showLoginBonus() {
    header->showArea();  // the wheel is free again
    dialogs.open<DailyBoard>(Container::login).onClosed = [this] { checkEventLogin(); };
}

// In China the calendar opens over the offline money, and in its years nothing follows.
void UILayer::checkEventLogin() {
    const bool china = CommonFunction::get().isChinaRelease();
    if (china) createOutGameCheck();
    if (const std::optional<SeasonLogin> login = takeSeasonLogin()) return showSeasonBoard(*login);
    mainLayer->playBadGimmickSfx(true);
    if (!china) createOutGameCheck();
}

void UILayer::showSeasonBoard(const SeasonLogin& login) {
    SeasonBoard& board = dialogs.show<SeasonBoard>(Container::login, login, [this, login] { presentGift(login); });
    board.onClosed = [this] {
        if (!dialogs[Container::reward].visible) checkEventLogin();
    };
}

void UILayer::presentGift(const SeasonLogin& login) {
    if (const std::optional<Item> item = login.gift.item) {
        if (login.calendar > Calendar::june && isMaterialType(item->type)) return flashGift(*item, *item);
        return showNewMaterialDialog(item->type, item->number);
    }
    if (login.gift.gold == 0 || login.calendar == Calendar::spring) return;
    showGoldDialog(login.gift.gold);
    if (Dialog* dialog = dialogs.shown(Container::reward)) dialog->onClosed = [this] { checkEventLogin(); };
}

// Each piece shines by itself; then one dialog names them.
void UILayer::flashGift(Item gift, Item piece) {
    dialogs.open<GiftFlash>(Container::reward, piece, [this, gift, piece] {
        const std::optional<Item> second = secondPieceOf(gift);
        if (!second) return showNewMaterialDialog(gift.type, gift.number);
        if (piece == gift) return flashGift(gift, *second);
        showNewMaterialDialog(gift.type, gift.number, second->type, second->number);
    });
}

void UILayer::createOutGameCheck() {
    if (!takeReturn()) return void(eventChanged_ = true);
    const auto goOn = [this] {
        eventChanged_ = true;
        createNewInfor();
    };
    if (!(pendingOfflineMoney() > 0)) return goOn();
    const ScreenVideo video = offers->videoFor(VideoReward::offlineMoney, "movOutGame");
    dialogs.open<OfflineDialog>(Container::offline, video).onClosing = goOn;
}

void UILayer::showEventInfoIfDue() {
    if (!inTutorial() && isHome() && std::exchange(eventChanged_, false)) createinforDialog(0);
}

void UILayer::createinforDialog(int page) {
    if (!EventInfo::isDue(page)) return createFortune();
    dialogs.open<EventInfo>(Container::eventInfo, page).onClosed = [this] { createFortune(); };
}

void UILayer::createFortune() {
    if (!Fortune::isDue()) return;
    showHud(false);
    const Fortune::Exits exits{.share = [this](int card) { shareFortune(card); },
                               .gift = [this](Item shop) { showNewMaterialDialog(shop.type, shop.number); }};
    dialogs.show<Fortune>(Container::fortune, exits).onClosing = [this] { showHud(true); };
}

void UILayer::createLuckyDraw(bool open) {
    dialogs.show<LuckyDraw>(Container::luckyDraw, open, offers->videoFor(VideoReward::luckyDraw, "movRoulette"));
}
