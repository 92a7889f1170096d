/*
 * Turns each link into an address and carries out what a click on it does. Both leadsNowhere() and
 * follow() look the address up through addressOf(), at the time of the call, so a change of
 * language counts at once. Mail, review and the search for other towns have steps of their own
 * instead of simply opening a page.
 */
#include "ui/settings/Links.h"

#include "engine/core/Format.h"
#include "engine/core/Settings.h"
#include "foundation/LocaleManager.h"
#include "platform/Address.h"
#include "platform/CommonFunction.h"
#include "services/Game.h"
#include "town/GameLanguage.h"

using namespace engine;

namespace {

// For the review and the other towns this address merely answers leadsNowhere(); follow() reaches
// them by other calls.
std::string addressOf(Link link) {
    const Settings& settings = Settings::get();
    const bool china = isSimplifiedChinese();
    switch (link) {
    case Link::mail: return settings.text("support.mail");
    case Link::officialPage: return settings.text(china ? "social.page_china" : "social.page");
    case Link::promotionPage: return LocalizedString("URL_SOCIAL_MEDIA_PROMOTION_PAGE");
    case Link::review: return addressOn("store.host", "");
    case Link::otherTowns: return settings.text(china ? "social.search_china" : "social.search");
    case Link::cloudHelp: return addressOn("server.host", china ? "/app/code_chs.php" : "/app/code_android.php");
    }
    // Every link returns above; this satisfies the function's return type for a value outside the
    // enum.
    return "";
}

void writeSupportMail() {
    CommonFunction& bridge = CommonFunction::get();
    const std::string subject = fillIn("%s Android v%s", LocalizedString("TEXT_APP_NAME"), bridge.getPackageVersion());
    const std::string body = fillIn("%s\nOS: Android %s\nDevice: %s\n", LocalizedString("TEXT_HELP_MAIL_ENTER_CONTENT"),
                                    bridge.getOSVersion(), bridge.getModelName());
    // The mail opens with the device's details filled in below the prompt, so that the player need
    // not look them up.
    bridge.showGameShareMail(addressOf(Link::mail), subject, body);
}

void searchOtherTowns() {
    Game::get().trackEventAppsFlyer("townbutton", "townbutton");
    showTwitterWithSearch();
}

// Where no page explains it, the copy is a file that the player can take along; or it is told why there is none.
void explainCloudFolder() {
    const std::string folder = Game::get().getGameCenterAccountInfo("folder");
    // An answer that begins with a slash is a path, and is put into the help text. Any other
    // answer is shown to the player as it is.
    const std::string words = folder.starts_with('/') ? fillIn(LocalizedString("CLOUD_SAVE_HELP"), folder) : folder;
    CommonFunction::get().showAlert("CloudHelp", LocalizedString("CLOUD_SAVE_TITLE"), words, "",
                                    LocalizedString("TEXT_OK"), "");
}

}  // namespace

bool isSimplifiedChinese() { return getLanguageFile() == "sh/"; }

bool leadsNowhere(Link link) { return isPlaceholderAddress(addressOf(link)); }

void follow(Link link) {
    CommonFunction& bridge = CommonFunction::get();
    switch (link) {
    case Link::mail: return writeSupportMail();
    case Link::officialPage: return bridge.openURL(addressOf(link));
    case Link::promotionPage: return bridge.showFB(addressOf(link));
    case Link::review: return Game::get().review();
    case Link::otherTowns: return searchOtherTowns();
    // The one link with an answer of its own for a placeholder address: an alert in place of the
    // page.
    case Link::cloudHelp: return leadsNowhere(link) ? explainCloudFolder() : bridge.openURL(addressOf(link));
    }
}
