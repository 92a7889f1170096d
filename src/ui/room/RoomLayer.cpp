/*
 * Runs one visit to the room after another: showRoom() builds the picture and a node for windows,
 * leave() fades them out, and hideRoom() takes everything down. The windows hang on the parent,
 * not on this layer, so clearing the layer does not remove them and each exit has to do it by
 * hand. While a fade runs, roomReady_ keeps the book and the records from opening. The layer also
 * listens for the result of cloud saves as long as it is entered.
 */
#include "ui/room/RoomLayer.h"

#include "engine/action/Actions.h"
#include "missions/Achievements.h"
#include "services/AudioManager.h"
#include "services/Game.h"
#include "town/Ids.h"
#include "town/Tutorials.h"
#include "ui/room/CloudSave.h"
#include "ui/room/Encyclopedia.h"
#include "ui/room/RoomNotes.h"
#include "ui/room/RoomPicture.h"
#include "ui/room/RoomWindow.h"

using namespace engine;

namespace {

constexpr int windowsZ = 15, noteZ = 20;
constexpr int visitMission = 46;

}  // namespace

void RoomLayer::entered() {
    Game::get().setGameCenterListener(&ranking_);
    DataManager::get().setDataStorageListener(this);
}

void RoomLayer::left() {
    Game::get().setGameCenterListener(nullptr);
    // Another listener may have taken the place since entered(), and must not be cut off here.
    if (DataManager& data = DataManager::get(); data.getDataStorageListener() == this)
        data.setDataStorageListener(nullptr);
}

void RoomLayer::showRoom() {
    if (visible) hideRoom();  // the last visit is still fading
    visible = true;
    ranking_.postScore();
    missionAdd(visitMission, -1, 1);
    AudioManager::get().playBgm("ROOM_BGM");

    picture_ = add(make<RoomPicture>(RoomPicture::Exits{
        .book = [this] { bookBtnCallback(); },
        .records = [this] { recordsBtnCallback(); },
        .gift = [this](int gift) { Dialog::openOver<GiftNote>(*this, Game::SCREEN_CENTER, noteZ, gift); },
        .pig = [this](Vec2 at) { pigCollected = at; }}));
    windows_ = parent()->add(make<Node>(), Game::SCREEN_CENTER, windowsZ);
    if (!getTutor(TutorialId::roomAtNight)) nightModeTutor();

    picture_->fadeEffect(true, fadeSeconds);
    run(sequence(wait(fadeSeconds), call([this] { roomReady_ = true; })));
}

void RoomLayer::leave() {
    roomReady_ = false;
    for (const Ref<Node>& child : children())
        if (child.get() != picture_) child->remove();
    windows_->clear();
    picture_->fadeEffect(false, fadeSeconds);
    // Leaving during the fade-in drops its waiting call, which would otherwise set roomReady_
    // again while the room fades out.
    stopAll();
    run(sequence(wait(fadeSeconds), call([this] { hideRoom(); })));
}

void RoomLayer::hideRoom() {
    // Also drops a hide that leave() has scheduled, so that it cannot tear down a visit that
    // showRoom() is just beginning.
    stopAll();
    clear();
    windows_->remove();
    visible = roomReady_ = false;
}

// One window at a time, also under two fingers.
void RoomLayer::bookBtnCallback() {
    playButtonSound();
    if (roomReady_ && windows_->childCount() == 0) Dialog::openOver<Encyclopedia>(*windows_, {}, 0);
}

void RoomLayer::recordsBtnCallback() {
    if (!roomReady_ || windows_->childCount() > 0) return;
    playButtonSound();
    Dialog::openOver<RoomWindow>(*windows_, {}, 0, ranking_, [this] { picture_->showLanguage(); });
}

void RoomLayer::nightModeTutor() {
    endTutor(TutorialId::roomAtNight);
    Dialog::openOver<NightNote>(*this, Game::SCREEN_CENTER, noteZ);
}

void RoomLayer::onDataSaved(bool success, const std::string& text) {
    // The answer may come after the visit, when windows_ is gone; `visible` tells. Order 1 puts it
    // above a window, which opens at 0.
    if (visible) Dialog::showOver<CloudSaveResult>(*windows_, {}, 1, success, text);
}
