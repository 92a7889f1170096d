#include "ui/share/ShareScreen.h"

#include "engine/action/Actions.h"
#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "kit/HudArea.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "town/Season.h"
#include "ui/share/Sharing.h"

using namespace engine;

namespace {

void grow(Node& node, Vec2 scale = {1, 1}) {
    node.setScale(0);
    node.run(scaleTo(0.3, scale.x, scale.y));
}

}  // namespace

void ShareScreen::init() {
    position = -Game::SCREEN_CENTER;  // all of it is placed from the screen's edges
    GameManager::get().shareMode = true;
    add(makeButton("btn_screenshot.png", [this] { shutterBtnCallback(); }),
        {Game::SCREEN_SIZE.w - 60, Game::SCREEN_SIZE.h - 60});
    addBackButton(*this, [this] { leave(); });
}

void ShareScreen::shutterBtnCallback() {
    if (!settled()) return;
    playButtonSound();
    addSceenshotEffect();
    // The way back does not depend on the device ever telling how the share went.
    shareScreenshot(*this, prepareTownShare,
                    [this](bool captured) { captured ? void(addBackButton(*this, [this] { leave(); })) : leave(); });
}

// In the summer of 2021, a town with one of its items is taken as an old photograph.
void ShareScreen::addSceenshotEffect() {
    clear();
    const GameManager& game = GameManager::get();
    if (isInEvent() != SeasonEventId::summer2021 || game.counts.set21Count < 1) return;

    Sprite* frame = add(Sprite::file("UI/vintage_ef.png"), Game::SCREEN_CENTER);
    const float high = Game::SCREEN_SIZE.h / frame->size().h, wide = Game::SCREEN_SIZE.w / frame->size().w;
    grow(*frame, {std::max(high, wide), high});  // a wide screen shows both of its sides, too

    Sprite* logo = add(Sprite::frame(inLanguage("small_logo.png")));
    logo->position = {logo->middle().x + 50, Game::SCREEN_SAFE_TOP - logo->middle().y};
    grow(*logo);

    const LocalTime today = Clock::get().local();
    SmartText* date =
        add(makeText(fillIn("%d %d.%d", today.year, today.month, today.day), 23), {hudArea().right() - 30, 50});
    date->setTextColor({black});
    date->anchor.x = 1;
    grow(*date);
}

Dialog::Leave ShareScreen::closing() {
    leave();
    return Leave::ignore;
}

void ShareScreen::leave() {
    if (!settled()) return;
    playButtonSound();
    GameManager::get().shareMode = false;
    for (const Ref<Node>& child : children()) child->run(scaleTo(popSeconds, 0));
    mover().run(sequence(wait(0.3), call([this] { closeAtOnce(); })), popTag);
}
