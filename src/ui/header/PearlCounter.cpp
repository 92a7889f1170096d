/*
 * Keeps the pearl figure and the fever countdown up to date. Both remember the number last written
 * and leave the label alone until it changes. The fever sign is rebuilt by showSign when the
 * language changes.
 */
#include "ui/header/PearlCounter.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "town/GameLanguage.h"
#include "town/GameManager.h"

using namespace engine;

namespace {

constexpr NumberStrip timeStrip{"UI/num/num_perl.png", {20, 27}, '.'};  // its "/" is a colon

}  // namespace

bool PearlCounter::init() {
    setFrame("pearl_amount.png");
    label_ = add(moneyStrip.make(), middle() + Vec2{20, 0});
    process();
    return true;
}

void PearlCounter::process() {
    const int pearls = GameManager::get().getMyPearl();
    // shown_ starts at -1, so even a count of 0 is written the first time.
    if (pearls == shown_) return;
    shown_ = pearls;
    label_->setText(std::to_string(pearls));
    label_->setScale(std::min(1.f, (size().w - 56) / label_->size().w));
}

bool PearlFeverTimer::init() {
    visible = false;
    label_ = add(timeStrip.make("0/00"));
    // As a child of the label, the sign moves along with the time.
    sign_ = label_->add(make<Sprite>());
    showSign();
    return true;
}

void PearlFeverTimer::showSign() {
    const std::string stem = isEnglish() ? "en/speed_" : "speed_";
    // Without this the endless flashing of the former language would run on beside the new one.
    sign_->stopAll();
    sign_->setFrame(stem + "01.png");
    sign_->position = {label_->size().w / 2, sign_->size().h / 2 + 32};
    sign_->run(forever(frames({stem + "01.png", stem + "02.png"}, 0.3)));
}

void PearlFeverTimer::show(std::optional<int> secondsLeft) {
    visible = secondsLeft.has_value();
    if (!secondsLeft || *secondsLeft == shown_) return;
    shown_ = *secondsLeft;
    // 125 seconds become "2/05".
    label_->setText(fillIn("%d/%02d", shown_ / 60, shown_ % 60));
}
