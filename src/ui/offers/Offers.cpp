#include "ui/offers/Offers.h"

#include "ads/AdsManager.h"
#include "ads/VideoDialogs.h"
#include "foundation/DataManager.h"
#include "foundation/Moments.h"
#include "foundation/SaveKeys.h"
#include "services/Game.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr float pollSeconds = 5;
constexpr int moneyPause = 300, circusPause = 420, pearlPause = 600;
constexpr int helpZ = 10;

// Without ads the offers come all the same, and bring gifts.
bool isDue(const VideoAniSprite& offer, const char* timeKey, int pause) {
    const AdsManager& ads = AdsManager::get();
    if (offer.isShown() || secondsSince(timeKey) < pause) return false;
    return ads.isSkipAds() || ads.isVideoReady() || ads.isInterstitialReady();
}

}  // namespace

Offers::Offers(Node& hud) : hud_(hud), play_(hud), main_(makeOffer()), circus_(makeOffer()) {
    add(main_);
    add(circus_);
}

Ref<VideoAniSprite> Offers::makeOffer() {
    const auto help = [this] {
        playButtonSound();
        if (!coversTown()) help_ = &Dialog::showOver<VideoHelpDialog>(hud_, Game::SCREEN_CENTER, helpZ);
    };
    return make<VideoAniSprite>(VideoAniSprite::Exits{[this](VideoType type) { watch(type); }, help});
}

void Offers::poll(float dt) {
    if ((pollTimer_ += dt) < pollSeconds) return;
    pollTimer_ = 0;
    const GameManager& game = GameManager::get();
    if (play_.isUnderWay()) return;
    if (game.nowArea == pearlIsland) {
        if (isDue(*main_, saveKey::pearlVideoTime, pearlPause)) main_->showVideoAniButton(VideoType::pearl);
        return;
    }
    if (isDue(*main_, saveKey::videoTime, moneyPause)) main_->showVideoAniButton(VideoAniSprite::nextMoneyOffer());
    if (game.progress.townLv >= 1 && isDue(*circus_, saveKey::circusVideoTime, circusPause))
        circus_->showVideoAniButton(VideoType::circus);
}

void Offers::process(bool mayShow) {
    visible = mayShow;
    if (main_->isDetailOpen()) circus_->closeDialog();
    circus_->visible = !main_->isDetailOpen();
    main_->visible = !circus_->isDetailOpen();
}

void Offers::closeDetail() {
    main_->returnToTown();
    circus_->returnToTown();
}

void Offers::hideVideoButtons() {
    if (isDetailOpen()) play_.drop();
    main_->hideVideoButton();
    circus_->hideVideoButton();
}

void Offers::watch(VideoType type) {
    play_.start(lookOf(type).placement, [this, type] {
        DataManager& data = DataManager::get();
        data.saveData(saveKey::videosSeen, std::max<int64_t>(data.loadData(saveKey::videosSeen, int64_t(0)), 0) + 1);
        pendingReward = VideoReward(type);
        (type == VideoType::circus ? circus_ : main_)->closeDialog();
    });
}

ScreenVideo Offers::videoFor(VideoReward reward, const char* placement) {
    return {.play = [=, this] { play_.start(placement, [=, this] { pendingReward = reward; }); },
            .isUnderWay = [=, this] { return play_.isUnderWay() || pendingReward == reward; }};
}
