/*
 * Opens the settings, the share screen, the area reset and the notices, and handles the way out to
 * other towns. Sharing starts from the share screen or from a fortune card, and the social
 * listener reports its end to endShare, which counts the mission and puts the share screen away.
 * The notices use the HUD's overlayTag, the others a dialog container.
 */
#include "foundation/LocaleManager.h"
#include "map/MainLayer.h"
#include "missions/Achievements.h"
#include "services/Game.h"
#include "town/GameManager.h"
#include "town/Season.h"
#include "town/Tutorials.h"
#include "ui/UILayer.h"
#include "ui/areas/AreaReset.h"
#include "ui/events/Fortune.h"
#include "ui/notices/NoticeLayer.h"
#include "ui/settings/Links.h"
#include "ui/settings/SettingsWindow.h"
#include "ui/share/ShareScreen.h"
#include "ui/share/Sharing.h"
#include "ui/weather/Weather.h"

namespace {

constexpr int noticesZ = 15;
constexpr int shareMission = 83;

}  // namespace

void UILayer::createSetting(int page) {
    const auto otherTowns = [this] { seetownBtnCallback(); };
    // A page of 0 or more is shown even when the settings are already up; a negative one only
    // opens them when they are not.
    if (page >= 0) {
        dialogs.show<SettingsWindow>(Container::setting, SettingsWindow::Tab(page), otherTowns);
    } else if (!dialogs[Container::setting].visible) {
        dialogs.open<SettingsWindow>(Container::setting, SettingsWindow::settings, otherTowns);
    }
}

void UILayer::seetownBtnCallback() {
    // A link that leads nowhere counts as explained, so no tutorial starts for it.
    const bool explained = getTutor(TutorialId::seeTheTown) || leadsNowhere(Link::otherTowns);
    explained ? follow(Link::otherTowns) : stepTutorial(TutorialId::seeTheTown);
}

void UILayer::createShare(int type) {
    if (type != 0 || dialogs[Container::screenshot].visible) return;
    // At most one tutorial steps per call, and the share screen still opens after it.
    if (!getTutor(TutorialId::share)) {
        stepTutorial(TutorialId::share);
    } else if (!getTutor(TutorialId::screenshot) && isInEvent() == SeasonEventId::summer2021) {
        stepTutorial(TutorialId::screenshot);
    }

    mainLayer->cancelAllMenu();
    showHud(false);
    dialogs.show<ShareScreen>(Container::screenshot).onClosed = [this] { showHud(true); };
}

void UILayer::shareFortune(int card) {
    Fortune* fortune = dialogs.shown<Fortune>(Container::fortune);
    playButtonSound();
    // Hidden before the screenshot is asked for. The second callback ignores its flag, so the
    // button comes back whatever the outcome.
    fortune->showShareButton(false);
    shareScreenshot(
        *fortune, [card](const std::string& file) { prepareFortuneShare(card, file); },
        [fortune](bool) { fortune->showShareButton(true); });
}

void UILayer::onSocialShareSuccess() { endShare(true); }

// Where simplified Chinese is spoken, the apps that are shared with do not tell of a success.
void UILayer::onSocialShareFailed() { endShare(LocaleManager::deviceLanguage() == Language::simplifiedChinese); }

void UILayer::endShare(bool counts) {
    if (counts) missionAdd(shareMission, -1, 1);
    // A share of a fortune card may end here with no share screen up. An uncounted share sends the
    // screen away too.
    if (auto* screen = dialogs.shown<ShareScreen>(Container::screenshot))
        screen->after(0.3, [screen] { screen->leave(); });
}

void UILayer::createClearMenu() {
    if (dialogs[Container::clear].visible) return;
    dialogs.show<AreaReset>(Container::clear, [this] {
        GameManager::get().resetStage(-1);
        mainLayer->changeArea();
        // What stood there may have had a tune of its own, and so has the snow that ends with it.
        weather->checkWeather(mainLayer->zoomedOut);
        GameManager::get().setBGM();
    });
}

void UILayer::openNotices() {
    if (!child(overlayTag))
        Dialog::openOver<NoticeLayer>(*this, Game::SCREEN_CENTER, noticesZ, notices).tag = overlayTag;
}
