/*
 * Builds the town's UI layer and the break panel and drives them from one repeating update. That
 * update adds up idle time, which a finished touch, the wheel or the closing of the panel sets
 * back to zero.
 */
#include "app/MainScene.h"

#include "ads/AdsManager.h"
#include "ads/BreakTimePanel.h"
#include "app/SceneSheets.h"
#include "app/Scenery.h"
#include "engine/scene/Stage.h"
#include "map/MainLayer.h"
#include "platform/CommonFunction.h"
#include "platform/dialog/DeviceDialog.h"
#include "town/GameManager.h"
#include "ui/UILayer.h"

using namespace engine;

namespace {

constexpr float breakTimeSeconds = 180;

}  // namespace

void MainScene::fadeIn() { Stage::get().scenes.replace(make<MainScene>(), sceneFadeSeconds); }

bool MainScene::init() {
    loadMainSheets();
    uiLayer = add(make<UILayer>());

    // Hears every touch and passes it on.
    add(make<Node>(), 10)
        ->listen({.began = [](const Touch&) { return Take::share; }, .ended = [this](const Touch&) { idleTime = 0; }});
    waitAdsPanel = add(make<BreakTimePanel>(), 10);
    waitAdsPanel->onClose = [this] { idleTime = 0; };

    every(0, [this](float dt) { update(dt); });
    return true;
}

void MainScene::update(float dt) {
    const bool seen = Stage::get().seen();
    uiLayer->greetings.playerLooks = seen && !waitAdsPanel->visible && !DeviceDialog::isShown();
    uiLayer->process(dt);
    // Time hidden from the player does not count as idle. The 180 seconds must pass in view, and
    // an open panel is not opened again.
    if (seen) idleTime += dt;
    const AdsManager& ads = AdsManager::get();
    const bool mayHaveAds = !ads.isRemovedAds() && !ads.isSkipAds();  // the panel is there for one
    if (idleTime > breakTimeSeconds && !waitAdsPanel->visible && mayHaveAds) waitAdsPanel->open();
}

void MainScene::keyReleased(Key key) {
    // Back does nothing during a tutorial. At home it goes to backHome(); elsewhere it cancels the
    // menus, unless something covers them.
    if (key != Key::back || GameManager::get().currentTutorial != TutorialId::none) return;
    if (uiLayer->isHome()) return CommonFunction::get().backHome();
    if (!uiLayer->isCovered()) uiLayer->mainLayer->cancelAllMenu();
}
