#include "kit/Tutorial.h"
#include "map/MainLayer.h"
#include "services/AudioManager.h"
#include "town/GameManager.h"
#include "ui/UILayer.h"
#include "ui/events/GhostBook.h"
#include "ui/footer/Footer.h"
#include "ui/header/Header.h"
#include "ui/room/RoomLayer.h"

void UILayer::openRoom() {
    AudioManager::get().stopSfx();
    mainLayer->cancelAllMenu();
    GameManager::get().setRoom(true);
    room->showRoom();
    footer->showBackButton([this] { closeRoom(); });
    header->showArea();
}

// The map is made anew at once: with the night and the designs chosen in the room, and without the sheets of the old.
void UILayer::closeRoom() {
    if (!Tutorial::get().mayAct(Control::closeDialog, engine::none)) return;
    GameManager::get().setRoom(false);
    GameManager::get().setBGM();
    room->leave();
    header->showArea();
    createFooter();
    mainLayer->checkNight();
    mainLayer->transparentMode(false);
    AudioManager::get().playSfx("CLOSE_SEF");
}

void UILayer::showPiggyBankMoney() {
    if (const auto pig = std::exchange(room->pigCollected, std::nullopt)) addMoneyAnimation(*pig);
}

void UILayer::createObakeBook() {
    if (dialogs[Container::ghostBook].visible || GameManager::get().currentTutorial != TutorialId::none) return;
    dialogs.open<GhostBook>(Container::ghostBook);
}
