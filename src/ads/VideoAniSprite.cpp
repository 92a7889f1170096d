/*
 * Runs one offer in the town from its arrival to its leaving. trigger_ is the animated picture and
 * detail_ the speech frame beside it; whether they are null is the whole state, and both are
 * children of this node. A tap opens the frame, and from there closeDialog sends the offer away or
 * returnToTown puts it back. What differs between offers comes from lookOf(type_), so type_ is set
 * before anything is placed.
 */
#include "ads/VideoAniSprite.h"

#include "ads/VideoDialogs.h"
#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "foundation/Moments.h"
#include "kit/Motions.h"
#include "services/AudioManager.h"
#include "services/Game.h"

using namespace engine;

VideoType VideoAniSprite::nextMoneyOffer() {
    constexpr auto key = "video_type";
    // The key holds the type handed out last, with 0 (balloon) as the default, so the offers go
    // band, balloon, band and 1, 0, 1 is saved.
    const VideoType type = DataManager::get().loadData(key, 0) == 0 ? VideoType::band : VideoType::balloon;
    DataManager::get().saveData(key, int(type));
    return type;
}

void VideoAniSprite::showVideoAniButton(VideoType type) {
    if (isShown()) return;
    type_ = type;
    const VideoLook& look = lookOf(type);
    const std::string pattern = localizedName(look.frames);

    trigger_ = add(Sprite::frame(fillIn(pattern, 1)), placeInTown());
    trigger_->setScale(look.scale);
    trigger_->opacity = 0;
    trigger_->run(fadeIn(1));
    trigger_->run(forever(numberedFrames(pattern, 1, look.frameCount, 0.3)));
    // An invisible button over the picture takes the taps, while the sprite below plays the
    // frames.
    trigger_->add(makeButton(fillIn(pattern, 1), [this] { aniBtnCallback(); }), trigger_->middle())->opacity = 0;
    AudioManager::get().playSfx(look.sound);
}

Vec2 VideoAniSprite::placeInTown() const {
    const VideoLook& look = lookOf(type_);
    // On a screen of 640 by 960 the band stands at 160 - 30 = 130 and 240 + 20 = 260.
    return Vec2{Game::SCREEN_SIZE.w * look.share.x, Game::SCREEN_SIZE.h * look.share.y} + look.offset;
}

void VideoAniSprite::aniBtnCallback() {
    if (busy() || isDetailOpen()) return;
    AudioManager::get().playSfx(lookOf(type_).sound);
    showDetail();
}

void VideoAniSprite::showDetail() {
    const auto close = [this] {
        AudioManager::get().playSfx("CLOSE_SEF");
        closeDialog();
    };
    detail_ = add(makeOfferFrame(type_, {close, [this] { exits_.watch(type_); }, exits_.help}));
    // Frame and offer go to opposite sides of the centre. With a trigger 200 wide the band's frame
    // moves 60 to the right, the circus's 100 to the left.
    const float side = type_ == VideoType::circus ? -1 : 1, share = type_ == VideoType::band ? 0.3f : 0.5f;
    detail_->position = Game::SCREEN_CENTER + Vec2{side * share * trigger_->size().w, 0};
    showAfter(*detail_, 0.4);

    const Vec2 beside = Game::SCREEN_CENTER + Vec2{-side * detail_->middle().x, type_ == VideoType::pearl ? 50 : 0};
    trigger_->run(together(moveTo(0.3, beside), scaleTo(0.3, lookOf(type_).scaleInDialog)));
}

void VideoAniSprite::closeDialog() {
    if (!isDetailOpen()) return;
    std::exchange(detail_, nullptr)->remove();
    trigger_->run(moveTo(0.8, {Game::SCREEN_SIZE.w + trigger_->bounds().w, Game::SCREEN_CENTER.y + 50}));
    // The wait outlasts the slide of 0.8 seconds, so the picture is past the right edge before it
    // is removed.
    run(sequence(wait(1), call([this] { hideVideoButton(); })));
    saveMoment(lookOf(type_).timeKey);
}

void VideoAniSprite::returnToTown() {
    if (!isDetailOpen()) return;
    std::exchange(detail_, nullptr)->remove();
    trigger_->run(together(moveTo(0.3, placeInTown()), scaleTo(0.3, lookOf(type_).scale)));
}

void VideoAniSprite::hideVideoButton() {
    // This also cancels the delayed call of closeDialog, which could otherwise take away an offer
    // shown in the meantime.
    stopAll();
    clear();
    trigger_ = detail_ = nullptr;
}
