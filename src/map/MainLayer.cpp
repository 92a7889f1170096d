#include "map/MainLayer.h"

#include "engine/sprite/Sprite.h"
#include "services/Game.h"
#include "town/GameManager.h"

using namespace engine;

// A placeholder that lets the HUD link until the map is written.
bool MainLayer::init() {
    add(Sprite::file("1_Area_bg/Erea_04/bg_center_02.jpeg"), Game::SCREEN_CENTER)->setScale(3);
    return true;
}

void MainLayer::setHeaderLayer(Node&) {}
void MainLayer::process(float) { GameManager::get().collectIncome(); }
void MainLayer::changeArea() {}
void MainLayer::checkNight() {}
void MainLayer::transparentMode(bool) {}
void MainLayer::playLvUpEffect(int) {}
bool MainLayer::isHome() const { return true; }
void MainLayer::cancelAllMenu() {}
