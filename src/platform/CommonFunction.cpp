/*
 * Passes the game's wishes to the device and the device's reports to the game. On the way down, a
 * method hands its name and arguments to callDevice or one of the ask helpers, and a missing
 * answer is replaced by a default. On the way up, the static functions go through forward, which
 * reads one of the atomic receivers and calls it. Those receivers are the state that both
 * directions share, so set them before starting anything that reports back.
 */
#include "platform/CommonFunction.h"

#include "engine/core/Settings.h"
#include "platform/DeviceCalls.h"

namespace {

std::string attributionKey() { return engine::Settings::get().text("attribution.key"); }
// An empty key switches off startAttribution and notifyAttributionBackground.
bool hasAttribution() { return !attributionKey().empty(); }

// Tries flag, text and integer in this order; whatever is none of them is signed as a float.
std::string_view signatureOfValue(const engine::Value& value) {
    if (value.flag()) return signatureOf<bool>();
    if (value.text()) return signatureOf<std::string>();
    return value.integer() ? signatureOf<int>() : signatureOf<float>();
}

// Like callDevice, for arguments whose types are known only now.
template <class Result>
engine::Value callWithValues(std::string_view method, const engine::Value::List& arguments) {
    Device* device = Device::getInstance();
    // The empty value makes askAdNetwork answer false.
    if (!device) return {};
    // One part for each argument, in the order of the list, then the result after the bracket. A
    // flag and a text thus give "(", the bool part, the string part, ")" and the part of Result.
    std::string signature = "(";
    for (const engine::Value& argument : arguments) signature += signatureOfValue(argument);
    return device->call({std::string(method), signature.append(")").append(signatureOf<Result>()), arguments});
}

}  // namespace

// Receivers and natives

void CommonFunction::setCommonCallback(CommonCallback callback) {
    // Stored before the device is told, so that a report which comes at once finds its receiver.
    // The device is told true for a null receiver as well; it is forward that then drops the
    // reports.
    common_ = callback;
    callDevice("setCommonCallback", true);
}

// The device's name for this has no "Ads" in it, and neither has the one for videos.
void CommonFunction::setAdsInterstitialCallback(AdCallback callback) {
    interstitial_ = callback;
    callDevice("setInterstitialCallback", true);
}

void CommonFunction::setAdsVideoCallback(AdCallback callback) {
    video_ = callback;
    callDevice("setVideoCallback", true);
}

void CommonFunction::setNetworkCallback(NetworkCallback callback) {
    network_ = callback;
    callDevice("setNetworkCallback", true);
}

// Nothing is sent to the device here: BasicDevice reports a name through onClickYes without being
// told of a receiver.
void CommonFunction::setDialogCallback(DialogCallback callback) { dialog_ = callback; }

// The receiver is named by a pointer to member, so one body serves all four callback types. It
// runs the callback on the thread that reports.
template <class Callback, class... Arguments>
void CommonFunction::forward(std::atomic<Callback> CommonFunction::*receiver, const Arguments&... arguments) {
    CommonFunction* bridge = getInstance();
    // A report that comes while there is no bridge is dropped.
    if (!bridge) return;
    // Loaded once into a local, so the pointer that is tested is the one that is called, even if
    // another thread sets a new receiver in between.
    if (const Callback callback = bridge->*receiver) callback(arguments...);
}

void CommonFunction::onCommonCallback(Text key, Text value) { forward(&CommonFunction::common_, key, value); }
void CommonFunction::onAdsInterstitial(AdEvent event) { forward(&CommonFunction::interstitial_, event); }
void CommonFunction::onAdsVideo(AdEvent event) { forward(&CommonFunction::video_, event); }
// The pointer is passed on without a copy. BasicDevice takes it from a string that belongs to its
// handler, so a receiver that posts to another thread has to copy the text first.
void CommonFunction::onClickYes(const char* text) { forward(&CommonFunction::dialog_, text); }
void CommonFunction::onNetworkConnection(bool reachable, Text address) {
    forward(&CommonFunction::network_, reachable, address);
}

// The app and the machine

void CommonFunction::setAppSession(bool active) { callDevice("setAppSession", active); }
bool CommonFunction::getAppSession() { return askFlag("getAppSession"); }
std::string CommonFunction::getPackageName() { return askText("getPackageName"); }
std::string CommonFunction::getPackageVersion() { return askText("getPackageVersion"); }
std::string CommonFunction::getOSVersion() { return askText("getOSVersion"); }
std::string CommonFunction::getModelName() { return askText("getModelName"); }
int CommonFunction::getMemorySize() { return int(callDevice<int>("getMemorySize").integer().value_or(0)); }
std::string CommonFunction::getADID() { return askText("getADID"); }
std::string CommonFunction::getCountryCode() { return askText("getCountryCode"); }

// The country is asked for only when the language is "zh": with "CN" the result is "sh", with "TW"
// it stays "zh".
std::string CommonFunction::getCurrentLanguage() {
    const std::string language = askText("getCurrentLanguage");
    if (language != "zh") return language;
    const std::string country = askText("getCurrentCountry");
    for (const char* simplified : {"CN", "SG", "MY"}) {
        // Searches within the text, so a country code with something before or after it is found
        // too. Capitals are required.
        if (country.find(simplified) != country.npos) return "sh";
    }
    return language;
}

// Asked for as int64_t, so that neither the signature nor the result narrows the time to an int.
int64_t CommonFunction::getCurrentTime() { return callDevice<int64_t>("getCurrentTime").integer().value_or(0); }
bool CommonFunction::isAppInstalled(Text app) { return askFlag("isAppInstalled", app); }
bool CommonFunction::isTablet() { return askFlag("isTablet"); }
bool CommonFunction::isChinaRelease() { return askFlag("isChinaRelease"); }
bool CommonFunction::isGoogleApiAvailable() { return askFlag("isGoogleApiAvailable"); }
// A number and not a flag, in spite of the name. Only its low 8 bits are kept, so 256 would arrive
// as 0.
uint8_t CommonFunction::isInHalloween() { return uint8_t(callDevice<int>("isInHalloween").integer().value_or(0)); }
std::string CommonFunction::getSavedDataJsonString() { return askText("getSavedDataJsonString"); }
void CommonFunction::openURL(Text address) { callDevice("openURL", address); }
void CommonFunction::backHome() { callDevice("backHome"); }

bool CommonFunction::checkPermissionReadExternal() { return askFlag("checkPermissionReadExternal"); }
void CommonFunction::grantPermissionReadExternal() { callDevice("grantPermissionReadExternal"); }
bool CommonFunction::checkExpansionFiles() { return askFlag("checkExpansionFiles"); }
void CommonFunction::downloadExpansionFiles() { callDevice("downloadExpansionFiles"); }

void CommonFunction::initLoadingIndicator() { callDevice("initLoadingIndicator"); }
void CommonFunction::showLoadingIndicator(Text message) { callDevice("showLoadingIndicator", message); }
void CommonFunction::hideLoadingIndicator() { callDevice("hideLoadingIndicator"); }
void CommonFunction::initNetworkTools() { callDevice("initNetworkTools"); }
// Returns nothing: the result comes through onNetworkConnection, so setNetworkCallback has to be
// called first or it is lost.
void CommonFunction::checkNetworkConnection(Text address) { callDevice("checkNetworkConnection", address); }

// Notifications

bool CommonFunction::checkNotificationPermission() {
    // Here a missing answer counts as yes, so askFlag, which would make it a no, cannot be used.
    // The same holds for registerNotification.
    return callDevice<bool>("checkNotificationPermission").flag().value_or(true);
}

bool CommonFunction::registerNotification() { return callDevice<bool>("registerNotification").flag().value_or(true); }
void CommonFunction::unregisterNotification() { callDevice("unregisterNotification"); }

// The device reads arguments by position, and their types go into the signature, so a change of
// order or type here must be made on the device's side as well.
void CommonFunction::scheduleNotification(Text key, Text message, int delaySeconds, int badge, bool repeats,
                                          int intervalSeconds) {
    callDevice("scheduleNotification", key, message, delaySeconds, badge, repeats, intervalSeconds);
}

bool CommonFunction::isNotificationScheduled(Text key) { return askFlag("isNotificationScheduled", key); }
std::string CommonFunction::getScheduledNotifications() { return askText("getScheduledNotifications"); }
void CommonFunction::cancelNotification(Text key) { callDevice("cancelNotification", key); }
void CommonFunction::cancelAllNotifications() { callDevice("cancelAllNotifications"); }

// Sharing

void CommonFunction::initGameShare() { callDevice("initGameShare"); }

void CommonFunction::setGameShareInfo(Text text, Text page, Text hashtag, Text imageFile) {
    callDevice("setGameShareInfo", text, page, hashtag, imageFile);
}

// Carries no content, so setGameShareInfo has to come before it.
void CommonFunction::showGameShare() { callDevice("showGameShare"); }

void CommonFunction::showGameShareMail(Text address, Text subject, Text body) {
    callDevice("showGameShareMail", address, subject, body);
}

void CommonFunction::showFB(Text page) { callDevice("showFB", page); }
void CommonFunction::showTwitterWithSearch(Text hashtag) { callDevice("showTwitterWithSearch", hashtag); }
void CommonFunction::showWeiboWithSearch(Text hashtag) { callDevice("showWeiboWithSearch", hashtag); }

// Consent and dialogs

void CommonFunction::initUserConsent() { callDevice("initUserConsent"); }
void CommonFunction::setUserConsent(bool consent) { callDevice("setUserConsent", consent); }

void CommonFunction::showUserConsentDialog(Text title, Text message, Text yes, Text no) {
    callDevice("showUserConsentDialog", title, message, yes, no);
}

// cancel comes before ok, unlike in the two other dialogs, and BasicDevice reads them by position.
// An empty link opens nothing.
void CommonFunction::showAlert(Text key, Text title, Text message, Text cancel, Text ok, Text link) {
    callDevice("showAlert", key, title, message, cancel, ok, link);
}

// The name shown at first is no argument: BasicDevice takes it from presentName, which has to be
// set before this call.
void CommonFunction::showNameDialog(Text title, Text message, Text ok, Text cancel, Text note) {
    callDevice("showNameDialog", title, message, ok, cancel, note);
}

// Store review and attribution

void CommonFunction::configurePlugins(Text configuration) { callDevice("configurePlugins", configuration); }
void CommonFunction::initReview() { callDevice("initReview"); }
void CommonFunction::showReview(bool force) { callDevice("showReview", force); }
// The key is sent along here; notifyAttributionBackground merely checks that there is one.
void CommonFunction::startAttribution() {
    if (hasAttribution()) callDevice("startAttribution", attributionKey());
}
void CommonFunction::notifyAttributionBackground() {
    if (hasAttribution()) callDevice("notifyAttributionBackground");
}

// Not tied to the key, unlike the two above: the event goes to the device in either case.
void CommonFunction::trackAttributionEvent(Text name, Text parametersJson) {
    callDevice("trackAttributionEvent", name, parametersJson);
}

void CommonFunction::logEvent(Text name) { callDevice("logEvent", name); }
void CommonFunction::logAchieveLevelEvent(Text level) { callDevice("logAchieveLevelEvent", level); }

// Called by the device, and hands the finds back to it through the two setters. Source and
// campaign are tested separately, so one may be set without the other; with `found` false both are
// ignored.
void CommonFunction::onDeepLink(bool found, Text mediaSource, Text campaign) {
    CommonFunction* bridge = getInstance();
    if (!bridge || !found) return;
    if (!mediaSource.empty()) bridge->setDeepLinkSource(mediaSource);
    if (!campaign.empty()) bridge->setDeepLinkCampaign(campaign);
}

void CommonFunction::setDeepLinkSource(Text mediaSource) { callDevice("setDeepLinkSource", mediaSource); }
void CommonFunction::setDeepLinkCampaign(Text campaign) { callDevice("setDeepLinkCampaign", campaign); }

// Ad networks

void CommonFunction::tellAdNetwork(std::string_view method, const engine::Value::List& arguments) {
    callWithValues<void>(method, arguments);
}

// No device, or an answer that is not a flag, counts as false.
bool CommonFunction::askAdNetwork(std::string_view method, const engine::Value::List& arguments) {
    return callWithValues<bool>(method, arguments).flag().value_or(false);
}

void CommonFunction::createAppLovinVideo() { callDevice("createAppLovinVideo"); }
void CommonFunction::showAdMobTestSuite(Text appId) { callDevice("showAdMobTestSuite", appId); }
void CommonFunction::showYomobTestView() { callDevice("showYomobTestView"); }
