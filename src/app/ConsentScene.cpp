/*
 * Listens for the answer only while on the stage: it asks on entering, and the result is stored
 * and passed on before the scene pops.
 */
#include "app/ConsentScene.h"

#include "app/Scenery.h"
#include "engine/scene/Stage.h"
#include "services/ConsentManager.h"
#include "services/Game.h"

bool ConsentScene::init() {
    add(makeScenery("UI/bg_01.png"));
    return true;
}

void ConsentScene::entered() {
    Game::get().setUserConsentListener(this);
    // The listener is already set, so even an immediate answer arrives.
    ConsentManager::get().showUserConsentDialog();
}

void ConsentScene::left() { Game::get().setUserConsentListener(nullptr); }

void ConsentScene::onUserConsentResult(bool consented) {
    ConsentManager::get().setUserConsent(consented);
    ConsentManager::get().updateUserConsent();
    engine::Stage::get().scenes.pop();
}
