#include "ui/settings/Links.h"

#include "engine/core/Format.h"
#include "engine/core/Settings.h"
#include "foundation/LocaleManager.h"
#include "platform/Address.h"
#include "platform/CommonFunction.h"
#include "services/Game.h"
#include "town/GameManager.h"

using namespace engine;

bool isSimplifiedChinese() { return GameManager::get().getLanguageFile() == "sh/"; }

void writeSupportMail() {
    CommonFunction& bridge = CommonFunction::get();
    const std::string subject = format("%s Android v%s", LocalizedString("TEXT_APP_NAME"), bridge.getPackageVersion());
    const std::string body = format("%s\nOS: Android %s\nDevice: %s\n", LocalizedString("TEXT_HELP_MAIL_ENTER_CONTENT"),
                                    bridge.getOSVersion(), bridge.getModelName());
    bridge.showGameShareMail(Settings::get().text("support.mail"), subject, body);
}

void openOfficialPage() {
    CommonFunction::get().openURL(Settings::get().text(isSimplifiedChinese() ? "social.page_china" : "social.page"));
}

void openPromotionPage() { CommonFunction::get().showFB(LocalizedString("URL_SOCIAL_MEDIA_PROMOTION_PAGE")); }

void openCloudHelp() {
    const char* page = isSimplifiedChinese() ? "/app/code_chs.php" : "/app/code_android.php";
    CommonFunction::get().openURL(addressOn("server.host", page));
}

void searchOtherTowns() {
    Game::get().trackEventAppsFlyer("townbutton", "townbutton");
    GameManager::get().showTwitterWithSearch();
}
