#include "ui/UILayer.h"

#include "engine/sprite/Sprite.h"
#include "services/Game.h"
#include "town/GameManager.h"

using namespace engine;

bool UILayer::init() {
    add(Sprite::file("1_Area_bg/Erea_04/bg_center_02.jpeg"), Game::SCREEN_CENTER)->setScale(3);
    GameManager::get().setBGM();
    return true;
}

void UILayer::process(float dt) { GameManager::get().process(dt); }
