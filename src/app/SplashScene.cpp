/*
 * Shows the title picture, settles tracking permission and consent, then starts the services and
 * goes on to the opening or the main scene. Callbacks and waits chain the steps, so each waits for
 * the one before.
 */
#include "app/SplashScene.h"

#include "app/ConsentScene.h"
#include "app/MainScene.h"
#include "app/OpeningScene.h"
#include "app/Scenery.h"
#include "engine/scene/Stage.h"
#include "foundation/SaveKeys.h"
#include "services/ConsentManager.h"
#include "services/Game.h"
#include "town/GameManager.h"

using namespace engine;

bool SplashScene::init() {
    Game::get().initInstance();
    add(makeTitlePicture());
    return true;
}

void SplashScene::entered() {
    ConsentManager::get().grantAppTrackingPermission([this](bool) {
        // Returning here keeps startGame() back; the next entered() asks again.
        if (ConsentManager::get().requestUserConsent()) return Stage::get().scenes.push(make<ConsentScene>());
        after(1.0, [this] { startGame(); });
    });
}

void SplashScene::startGame() {
    Game::get().initComponent();
    after(0.3, [seenOpening = DataManager::get().loadData(saveKey::openingSeen, false)] {
        GameManager::get().start();
        if (seenOpening) return MainScene::fadeIn();
        Stage::get().scenes.replace(make<OpeningScene>(), sceneFadeSeconds);
    });
}
