// What a video, or the gift in its place, brings.

#include "map/MainLayer.h"
#include "missions/Achievements.h"
#include "missions/EventPresents.h"
#include "missions/LuckyWheel.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "town/ShopUnlocks.h"
#include "ui/UILayer.h"
#include "ui/events/EventMenuLayer.h"
#include "ui/header/Header.h"
#include "ui/login/OfflineDialog.h"
#include "ui/offers/Offers.h"

namespace {

// The first list goes to missionAdd and the second to newMissionAdd, so a number can't simply be
// moved from one to the other.
constexpr int videoMissions[] = {49, 50}, newerVideoMissions[] = {2, 4, 5};

}  // namespace

void UILayer::payVideoReward() {
    // The pending reward is emptied before anything is paid, so a second call for the same video
    // finds none and returns without paying or counting a mission.
    const VideoReward reward = std::exchange(offers->pendingReward, VideoReward::none);
    if (reward == VideoReward::none) return;
    give(reward);

    for (int mission : videoMissions) missionAdd(mission, -1, 1);
    for (int mission : newerVideoMissions) newMissionAdd(mission);
    checkShopUnlock();
}

void UILayer::give(VideoReward reward) {
    GameManager& game = GameManager::get();
    switch (reward) {
    case VideoReward::none: return;
    case VideoReward::gold: game.addGold(videoGold); return addGoldAnimation(Game::SCREEN_CENTER, videoGold);
    // The cast drops the result of videoAddMoney, which lets a function without a result return
    // the call.
    case VideoReward::money: return void(game.videoAddMoney(videoIncomeSeconds, true));
    case VideoReward::pearlFever: return game.pearlFeverTime();
    case VideoReward::gainFever: game.gainFeverTime(); return mainLayer->addCircusPeople(true);
    case VideoReward::luckyDraw:
        grantVideoSpin();
        header->showArea();
        return createLuckyDraw(false);
    case VideoReward::offlineMoney:
        // The doubling is done by the dialog itself. Once it is gone nothing is paid here, though
        // the missions still count the video.
        if (auto* dialog = dialogs.shown<OfflineDialog>(Container::offline)) dialog->payTwice();
        return;
    case VideoReward::eventTickets:
        grantVideoTickets();
        // The tickets are already granted; the menu, if open, just shows them.
        if (auto* menu = child<EventMenuLayer>(overlayTag)) menu->showVideoTickets();
        return;
    }
}

void UILayer::updateOffers(float dt) {
    const GameManager& game = GameManager::get();
    const bool freePlay = game.currentTutorial == TutorialId::none;
    if (freePlay) offers->poll(dt);
    // Unlike poll, this runs during a tutorial or in a room too, but is then told false.
    offers->process(freePlay && !game.inRoom);
    if (offers->visible && offers->isDetailOpen()) mainLayer->cancelAllMenu();
}
