/*
 * Fills the settings page by placing shared controls at fixed spots in two columns. Handlers for
 * sharing and cloud saving live here; plain links keep the default one of makeLinkButton(). The
 * language and the kind of release decide which buttons appear. Nothing is kept between calls, so
 * the caller has to clear the frame and call again when the language changes, which onLanguage is
 * there for.
 */
#include "ui/settings/RoomSettings.h"

#include "engine/sprite/Sprite.h"
#include "foundation/DataManager.h"
#include "foundation/LocaleManager.h"
#include "platform/CommonFunction.h"
#include "services/Game.h"
#include "ui/settings/SettingControls.h"
#include "ui/share/Sharing.h"

using namespace engine;

namespace {

constexpr float leftColumn = 100, rightColumn = 580, indent = 30;
constexpr float lastHeadingY = 150, lastButtonY = 95;
constexpr auto sharedPicture = "share/share_ja.png";

void shareTheGame() {
    // The picture has to be prepared before the share dialog opens; promoteTheGame() keeps the
    // same order.
    prepareTownShare(sharedPicture);
    CommonFunction::get().showGameShare();
}

void promoteTheGame() {
    prepareTownShare(sharedPicture);
    follow(Link::promotionPage);
}

void saveToCloud() {
    Game& game = Game::get();
    // Without a sign-in this call starts one and saves nothing. The result of a save comes to the
    // data storage listener, not back to here.
    game.isSignedInGameCenter() ? DataManager::get().saveToCloud() : game.signInGameCenter();
}

// `y` is the heading's; the button lies 230 to the right and 55 below. For the mail at 300 that is
// {330, 245}.
void addBlock(Node& frame, std::string_view heading, const Ref<SmartButton>& button, float y) {
    Node* title = frame.add(Sprite::frame(inLanguage(heading)), {leftColumn, y});
    title->anchor.x = 0;
    title->setScale(1.2f);
    frame.add(button, {leftColumn + 230, y - 55});
}

// From left to right.
void addRow(Node& frame, float y, const std::vector<Ref<SmartButton>>& buttons) {
    // Each button's own width moves the next one on: the first starts at 610, and if it is 100
    // wide the second starts at 730.
    float x = rightColumn + indent;
    for (const Ref<SmartButton>& button : buttons) {
        frame.add(button, {x, y})->anchor.x = 0;
        x += button->size().w + 20;
    }
}

void addSocialRow(Node& frame) {
    addHeading(frame, "SNS", 28, {rightColumn, 495});
    std::vector buttons{makeLinkButton(Link::officialPage)};
    // In Simplified Chinese the official page stands alone in the row, which closes up since
    // addRow() takes any number.
    if (!isSimplifiedChinese()) {
        buttons.push_back(makeButton("btn_twitter.png", withButtonSound(shareTheGame)));
        // Its own handler replaces the default, which would follow the link without preparing the
        // picture.
        buttons.push_back(makeLinkButton(Link::promotionPage, withButtonSound(promoteTheGame)));
    }
    addRow(frame, 428, buttons);
}

void addCloudSave(Node& frame) {
    addHeading(frame, LocalizedString("CLOUD_SAVE_TITLE"), 28, {rightColumn, lastHeadingY});
    addRow(
        frame, lastButtonY,
        {makeOnOffButton(inLanguage("btn_data_save"), withButtonSound(saveToCloud)), makeLinkButton(Link::cloudHelp)});
}

void addTownViewer(Node& frame) {
    addHeading(frame, LocalizedString("SEE_STREET"), 28, {rightColumn, lastHeadingY});
    addRow(frame, lastButtonY, {makeLinkButton(Link::otherTowns)});
}

}  // namespace

void addRoomSettings(Node& frame, const std::function<void()>& onLanguage) {
    addVolumeSliders(frame, {leftColumn, 475}, {"missing_plist/soundbar_bg.png", "missing_plist/soundbar.png", 80});
    addBlock(frame, "mail.png", makeLinkButton(Link::mail), 300);
    addBlock(frame, "review.png", makeLinkButton(Link::review), lastHeadingY);

    addSocialRow(frame);
    addHeading(frame, LocalizedString("CHOICE_LANGUAGE"), 28, {rightColumn, 340});
    addLanguageButtons(frame, {rightColumn + indent, 312}, onLanguage);
    // Both use the same heading and row at the lower right, so exactly one of them may be added.
    CommonFunction::get().isChinaRelease() ? addTownViewer(frame) : addCloudSave(frame);
}
