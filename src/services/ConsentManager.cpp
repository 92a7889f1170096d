/*
 * Holds the consent as one integer, read from the store when the manager is built and written back
 * by setUserConsent. requestUserConsent chooses the path: an unanswered player in a listed country
 * gets true and the caller must show the dialog, while in other cases the device is told at once.
 * Storing and telling are separate steps, so an answer from the dialog needs setUserConsent and
 * then updateUserConsent.
 */
#include "services/ConsentManager.h"

#include <algorithm>

#include "engine/store/Store.h"
#include "foundation/LocaleManager.h"
#include "platform/CommonFunction.h"

namespace {

constexpr auto consentKey = "KEY_USER_CONSENT";

constexpr std::string_view privacyRegion[] = {"AT", "BE", "BG", "HR", "CY", "CZ", "DK", "EE", "FI", "FR", "DE",
                                              "GR", "HU", "IE", "IT", "LV", "LT", "LU", "MT", "NL", "PL", "PT",
                                              "RO", "SK", "SI", "ES", "SE", "GB", "IS", "LI", "NO", "US"};

CommonFunction& bridge() { return CommonFunction::get(); }

}  // namespace

ConsentManager::ConsentManager() : consent(engine::Store::get().integer(consentKey, unsettled)) {}

// Both entry points come through here, and the flag keeps the device from being initialised twice.
void ConsentManager::prepareDevice() {
    if (!devicePrepared_) bridge().initUserConsent();
    devicePrepared_ = true;
}

void ConsentManager::grantAppTrackingPermission(const std::function<void(bool)>& done) {
    prepareDevice();
    bridge().grantAppTrackingPermission(done);
}

bool ConsentManager::getAppTracking() const { return bridge().checkAppTrackingPermission(); }

bool ConsentManager::isPrivacyRegion() const {
    return !bridge().isChinaRelease() && std::ranges::count(privacyRegion, bridge().getCountryCode()) > 0;
}

bool ConsentManager::requestUserConsent() {
    prepareDevice();
    if (consent == unsettled) {
        if (isPrivacyRegion()) return true;
        // Outside the listed countries -1 becomes 1 and is stored, so a later start inside one no
        // longer asks.
        setUserConsent(true);
    }
    updateUserConsent();
    return false;
}

void ConsentManager::showUserConsentDialog() {
    const std::string message = LocalizedString("TEXT_CONSENT_WHY") + "\n" + LocalizedString("TEXT_CONSENT_ASK") +
                                "\n" + LocalizedString("TEXT_CONSENT_DESC");
    bridge().showUserConsentDialog(LocalizedString("TEXT_NOTICE"), message, LocalizedString("TEXT_CONSENT_YES"),
                                   LocalizedString("TEXT_CONSENT_NO"));
}

void ConsentManager::setUserConsent(bool given) {
    consent = given;
    engine::Store::get().write(consentKey, consent);
}

// Since getUserConsent counts -1 as given, the answer has to be settled before this call.
void ConsentManager::updateUserConsent() { bridge().setUserConsent(getUserConsent()); }
