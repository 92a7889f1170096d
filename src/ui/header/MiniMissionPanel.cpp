/*
 * Shows the current mini mission in a panel that grows out of the portrait, and plays the reward
 * when the player takes it. Opening asks for the mission, and a negative number leaves the panel
 * shut. The receive button starts the confetti, whose end closes the panel, while the money
 * counter sends out its flying pieces.
 */
#include "ui/header/MiniMissionPanel.h"

#include "engine/action/Actions.h"
#include "foundation/LocaleManager.h"
#include "kit/Dialogs.h"
#include "kit/Motions.h"
#include "missions/ShopMissions.h"
#include "services/AudioManager.h"
#include "town/GameLanguage.h"
#include "town/ShopGoals.h"
#include "ui/header/MoneyCounter.h"

using namespace engine;

namespace {

constexpr int confettiZ = 10;

std::string textOf(int mission) {
    if (mission < firstLateMiniMission) return LocalizedString("MINI_MISSION", {mission});
    // Late missions have a text of their own and count from 0 again: number firstLateMiniMission
    // is written as 0.
    return LocalizedString("NEW_SP_MINI_MISSION", {mission - firstLateMiniMission});
}

}  // namespace

bool MiniMissionPanel::init(const Node& portrait, MoneyCounter& money) {
    portrait_ = portrait.bounds();
    money_ = &money;
    setFrame("mini_mission.png");
    position = portrait_.middle();
    opacity = 220;
    setScale(0);
    keepTaps(*this);

    text_ = add(makeText("", 15), {10, size().h - 40});
    text_->anchor = {0, 0.5};
    text_->fitInto({270, 22});
    receiveButton_ = add(makeOnOffButton(inLanguage("btn_receive"), [this] { receiveBtnCallback(); }));
    receiveButton_->position = {middle().x, receiveButton_->middle().y + 10};
    return true;
}

void MiniMissionPanel::showMiniMission(bool close) {
    if (busy()) return;
    // An open panel closes even when `close` is false, so the same call serves as a switch.
    if (close || open_) {
        open_ = false;
        run(together(scaleTo(popSeconds, 0), moveTo(popSeconds, portrait_.middle())));
        return;
    }
    mission_ = getMiniMission();
    if (mission_ < 0) return;
    open_ = true;
    receiveButton_->setEnabled(true);
    showLanguage();
    run(together(scaleTo(popSeconds, 1), moveTo(popSeconds, {portrait_.x + middle().x, portrait_.y - middle().y})));
}

void MiniMissionPanel::showLanguage() {
    text_->setFont(getTextFile());
    if (mission_ >= 0) text_->setText(textOf(mission_));
    showOnOff(*receiveButton_, inLanguage("btn_receive"));
}

void MiniMissionPanel::receiveBtnCallback() {
    AudioManager::get().playSfx("RECEIVED_SEF");
    // Stays off until the next opening, so a second tap cannot start the reward again during the
    // confetti.
    receiveButton_->setEnabled(false);

    const Vec2 from = position + Vec2{0, 10};
    // The burst hangs on the parent, since the panel itself shrinks to nothing before the burst
    // has faded.
    Node* burst = parent()->add(Sprite::frame("confetti_01.png"), from, confettiZ);
    const Action confetti = numberedFrames("confetti_%02d.png", 1, 10, 0.15);
    burst->run(sequence(confetti, call([this] { showMiniMission(true); }), fadeOut(0.3), removeSelf()));
    money_->addMoneyAnimation(from);
    money_->addGoldAnimation(*parent(), from, getMiniMissionBonus());
}
