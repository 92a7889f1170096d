#include "ui/room/CloudSave.h"

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "services/Game.h"
#include "ui/settings/SettingControls.h"

using namespace engine;

// It is there from the start, so that no greeting takes the player out of the room before he has seen it.
void CloudSaveResult::init(bool success, const std::string& error) {
    constexpr double delay = 0.3;
    setScale(0);
    run(sequence(wait(delay), scaleTo(popSeconds, 1)), popTag);
    addBackdrop();
    Sprite* frame = add(Sprite::frame("data_bk_frame.png"));
    addCloseButton(*frame, [this] { close(); });
    addTitle(*frame, LocalizedString(success ? "CLOUD_SAVE_SUCCESS_TITLE" : "CLOUD_SAVE_FAIL_TITLE"));
    addHelp(*frame);
    if (!success) {
        const std::string words = fillIn(LocalizedString("CLOUD_SAVE_FAIL_TEXT"), plainForMarkup(error));
        return void(addTextBlock(*frame, words, 20, {45, 80, 470, 175}));
    }
    std::string words = fillIn(LocalizedString("CLOUD_SAVE_SUCCESS_TEXT3"), "");
    if (const std::string& kept = DataManager::get().keptRecord(); !kept.empty())
        words += "\n" + fillIn(LocalizedString("CLOUD_SAVE_KEPT"), kept);
    addTextBlock(*frame, words, 20, {45, 135, 470, 120})->setTextColor({hex("00aeff")});
    addPlace(*frame);
}

// Only where the copy is a file that the player can take along.
void CloudSaveResult::addPlace(Node& frame) {
    addTextBlock(frame, plainForMarkup(Game::get().getGameCenterAccountInfo("folder")), 17, {45, 80, 470, 50});
}

void CloudSaveResult::addHelp(Node& frame) {
    Node* title = frame.add(makeText(LocalizedString("CLOUD_HELP_TITLE"), 18), {frame.size().w - 30, 44});
    title->anchor.x = 1;
    frame.add(makeLinkButton(Link::cloudHelp), {title->bounds().x - 8, 44})->anchor.x = 1;
}
