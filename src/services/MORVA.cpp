/*
 * Posts a form that describes the device and applies the first usable answer. logIn builds the
 * headers and the form, and onHttpRequestCompleted stores the id that comes back, which deviceForm
 * adds to later forms. inFlight_ holds back a second request while one is running, and applied_
 * makes later answers have no effect.
 */
#include "services/MORVA.h"

#include "engine/core/Format.h"
#include "engine/core/Settings.h"
#include "engine/files/Json.h"
#include "engine/net/Http.h"
#include "engine/store/Cipher.h"
#include "platform/Address.h"
#include "platform/CommonFunction.h"
#include "services/AdSetup.h"
#include "services/PlainNumber.h"

using namespace engine;

namespace {

constexpr auto deviceIdKey = "device_id";
constexpr int statusOk = 200;

std::string deviceForm() {
    CommonFunction& bridge = CommonFunction::get();
    // Free text is percent-encoded, so an & in a model name cannot start a new field. Any language
    // but "ja" is sent as "en".
    const std::string form =
        fillIn("pn=%s&pv=%s&ov=%s&lang=%s&model=%s&json=1&fa=%s", percentEncoded(bridge.getPackageName()),
               percentEncoded(bridge.getPackageVersion()), percentEncoded(bridge.getOSVersion()),
               bridge.getCurrentLanguage() == "ja" ? "ja" : "en", percentEncoded(bridge.getModelName()),
               percentEncoded(bridge.getADID()));
    const int64_t id = loadPlainNumber(deviceIdKey);
    // Only a positive id is added: with 42 stored, the form ends in "&id=42".
    return id > 0 ? fillIn("%s&id=%ld", form, id) : form;
}

// Builds an HTTP Basic header from user and password joined by a colon; if either is missing the
// list stays empty, which logIn takes as having no credentials.
std::vector<std::string> credentialHeaders() {
    const std::string user = Settings::get().text("login.user"), password = Settings::get().text("login.password");
    if (user.empty() || password.empty()) return {};
    return {"Authorization: Basic " + toBase64(user + ":" + password)};
}

}  // namespace

void MORVA::logIn() {
    if (inFlight_) return;
    inFlight_ = true;

    // Without credentials the request gets no host either: it fails like any other, and never leaves the machine.
    constexpr auto path = "/morva/post/post_android.php";
    const std::vector<std::string> headers = credentialHeaders();
    Http::get().send({.url = headers.empty() ? httpsAddress("", path) : addressOn("server.host", path),
                      .method = HttpRequest::Method::post,
                      .headers = headers,
                      .body = deviceForm(),
                      .tag = "MORVA"},
                     [this](const HttpAnswer& answer) { onHttpRequestCompleted(answer); });
}

void MORVA::onHttpRequestCompleted(const HttpAnswer& answer) {
    // Cleared before any return, so a later logIn can try again after a failure.
    inFlight_ = false;
    if (applied_ || answer.status != statusOk) return;
    const Value root = parseJsonAnswer(answer.body).value_or(Value());
    if (!root.isObject()) return;

    // An answer without a whole number here leaves the stored id as it was.
    if (const auto id = root["USERID"].integer()) savePlainNumber(deviceIdKey, *id);
    for (const auto& [name, value] : root.members()) {
        // The member counts, not its value.
        if (name == "DIALOGAD" && AdSetup::getInstance()) AdSetup::get().setHasDialogAds(true);
    }
    // Reached only with a JSON object, so an unusable answer does not shut out a later good one.
    applied_ = true;
}
