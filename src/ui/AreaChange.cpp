#include "engine/core/Format.h"
#include "engine/sprite/Pictures.h"
#include "map/MainLayer.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"
#include "ui/Dialogs.h"
#include "ui/StandIns.h"
#include "ui/UILayer.h"
#include "ui/header/Header.h"

using namespace engine;

namespace {

void removeBg(int area) {
    const auto drop = [area](std::string_view piece) {
        Pictures::get().dropFile(format("1_Area_bg/Erea_%02d/bg_%s.jpeg", area, piece));
    };
    for (const char* row : {"down", "center", "up"})
        for (int column = 1; column <= 3; ++column) drop(format("%s_%02d", row, column));
    drop("left");
    drop("right");
}

}  // namespace

void UILayer::changeArea(int area) {
    GameManager& game = GameManager::get();
    mainLayer->cancelAllMenu();
    if (const int old = game.nowArea; area != old) {
        setDisplayMode(false);
        game.changeArea(area);
        mainLayer->changeArea();
        game.setBGM();
        game.removePlistWithType(BuildType::shop);
        removeBg(old);
        header->showArea();
    }
    AudioManager::get().stopSfx();
    playButtonSound();
    standIn::skipStoryOfArea();
}

void UILayer::switchNight() {
    mainLayer->cancelAllMenu();
    GameManager::get().setNight();
    mainLayer->checkNight();
    setDisplayMode(false);
}
