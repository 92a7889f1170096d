// What a day and a return bring: the day's board, a season's calendar, the money of the time away, a season's banner.
// Greetings says when each of them comes.

#include "foundation/CheckingManager.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "foundation/Today.h"
#include "map/MainLayer.h"
#include "missions/DailyMissions.h"
#include "town/GameManager.h"
#include "town/OfflineMoney.h"
#include "town/Season.h"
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

// Once after each return from the background.
void UILayer::checkReturnToGame() {
    if (!std::exchange(CheckingManager::get().outGameCheck, false)) return;
    DataManager::get().saveData(saveKey::returned, false);
    putOfflineMoneyAside();
    mainLayer->badGimmickSfxOn = false;
}

// The hindrances keep quiet until the player has been greeted.
void UILayer::hearHindrances() {
    const bool greeted = isHome() && GameManager::get().currentTutorial == TutorialId::none;
    if (!mainLayer->badGimmickSfxOn && greeted) mainLayer->playBadGimmickSfx(true);
}

// The day begins in the frame that pays its gift, so that no end of the game parts them.
void UILayer::showLoginBonus() {
    DataManager::get().saveData(saveKey::loginDay, todayText());
    addDaily();
    askForSeason();
    header->showArea();  // the wheel is free again
    dialogs.open<DailyBoard>(Container::login);
}

void UILayer::checkEventLogin() {
    const std::optional<SeasonLogin> login = takeSeasonLogin();
    if (login) dialogs.show<SeasonBoard>(Container::login, *login, [this, login] { presentGift(*login); });
}

void UILayer::presentGift(const SeasonLogin& login) {
    if (const std::optional<Item> item = login.gift.item) {
        if (login.calendar > Calendar::june && isMaterialType(item->type)) return flashGift(*item, *item);
        return showNewMaterialDialog(item->type, item->number);
    }
    if (login.gift.gold > 0 && login.calendar != Calendar::spring) showGoldDialog(login.gift.gold);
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
    dialogs.open<OfflineDialog>(Container::offline, offers->videoFor(VideoReward::offlineMoney, "movOutGame"));
}

void UILayer::createinforDialog() { dialogs.open<EventInfo>(Container::eventInfo); }

void UILayer::createFortune() {
    showHud(false);
    const Fortune::Exits exits{.share = [this](int card) { shareFortune(card); },
                               .gift = [this](Item shop) { showNewMaterialDialog(shop.type, shop.number); }};
    dialogs.show<Fortune>(Container::fortune, exits).onClosing = [this] { showHud(true); };
}

void UILayer::createLuckyDraw(bool open) {
    dialogs.show<LuckyDraw>(Container::luckyDraw, open, offers->videoFor(VideoReward::luckyDraw, "movRoulette"));
}
