/*
 * Sets up two hidden footer buttons and changes their look on request. Both share setUp, and their
 * show, showSeason and shake calls may be repeated, since each first clears or overwrites what the
 * last one left.
 */
#include "ui/footer/CornerButtons.h"

#include "engine/action/Actions.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "kit/Dialogs.h"
#include "town/Ids.h"
#include "town/Season.h"

using namespace engine;

namespace {

constexpr auto presentFrame = "btn_present.png";

void setUp(SmartButton& button, std::string_view picture, std::function<void()> onPress) {
    button.setPictures(picture);
    // With the anchor on the lower edge, position.y is the button's bottom.
    button.anchor = {0.5f, 0};
    button.visible = false;
    button.onClick = [onPress = std::move(onPress)](Button&) { onPress(); };
}

}  // namespace

bool NoticeButton::init(std::function<void()> onPress) {
    setUp(*this, "btn_info.png", std::move(onPress));
    noticeBadge_ = addAttentionMark(*this, {size().w, size().h}, 1, -5);
    return true;
}

void NoticeButton::show(bool listLoaded, bool unread) {
    visible = listLoaded;
    noticeBadge_->visible = unread;
}

void NoticeButton::showSeason() {
    // The old balloon goes first, so repeated calls never stack two, and none outlasts the season.
    if (balloon_) std::exchange(balloon_, nullptr)->remove();
    if (isInEvent() != SeasonEventId::firstAnniversary) return;
    setPictures("btn_twitter_1th_event.png");
    if (DataManager::get().loadData(saveKey::anniversarySeen, false)) return;
    balloon_ = add(Sprite::frame(inLanguage("balloon_1th_event.png")));
    balloon_->position = {middle().x, size().h + balloon_->middle().y + 4};
    bob(*balloon_, {0, 10}, 0.5);
}

bool PresentButton::init(std::function<void()> onPress) {
    setUp(*this, presentFrame, std::move(onPress));
    opacity = 0;  // a button cannot play frames
    // The child stands in for the button's own picture, which is transparent, and shake animates
    // this child.
    presentPicture_ = add(Sprite::frame(presentFrame), middle());
    return true;
}

void PresentButton::shake(bool on) {
    // Stopping may leave either animation frame on show, so the plain picture is put back before a
    // new loop starts.
    presentPicture_->stopAll();
    presentPicture_->setFrame(presentFrame);
    if (on)
        presentPicture_->run(forever(engine::frames({"btn_present_update_01.png", "btn_present_update_02.png"}, 0.5)));
}
