/*
 * Carries out device calls by comparing the method name. Three questions return their answer
 * directly; the commands do their work and then run on to facts.answer, like any name not listed
 * here. What a dialog or a network try finds out comes back through the static functions of
 * CommonFunction, not as the return value of call.
 */
#include "platform/BasicDevice.h"

#include "engine/core/Clock.h"
#include "engine/files/Json.h"
#include "engine/net/Http.h"
#include "engine/store/Store.h"
#include "platform/CommonFunction.h"
#include "platform/dialog/DeviceDialog.h"
#include "platform/dialog/DeviceWords.h"

using namespace engine;

namespace {

// Answers under its key, "1" for yes. A yes also opens the link, if there is one.
void ask(DeviceDialog::Content question, const std::string& link = "") {
    // Copied out, because the question is moved away below while the two handlers still need the
    // key.
    const std::string key = question.key;
    question.onNo = [key] { CommonFunction::onCommonCallback(key, "0"); };
    question.onYes = [key, link](const std::string&) {
        // The link is opened before the answer is reported.
        if (!link.empty()) CommonFunction::get().openURL(link);
        CommonFunction::onCommonCallback(key, "1");
    };
    DeviceDialog::show(std::move(question));
}

// The game asks with the same three English words in every language.
void askName(const DeviceCall& call) {
    // Swaps a text for the device's own word only if it is exactly the English one: "OK" becomes
    // words.ok, any other text stays.
    const auto translated = [&](size_t argument, std::string_view english, const char* own) {
        return call.text(argument) == english ? own : call.text(argument);
    };
    const DeviceWords& words = deviceWords();
    // With an empty title, argument 1 serves as the title; otherwise it is not shown. There is no
    // onNo, so a cancel reports nothing.
    DeviceDialog::show({.key = "name",
                        .title = call.text(0).empty() ? translated(1, "Name", words.name) : call.text(0),
                        .message = call.text(4),
                        .asksText = true,
                        .text = CommonFunction::get().presentName,
                        .yes = translated(2, "OK", words.ok),
                        .no = translated(3, "Cancel", words.cancel),
                        .onYes = [](const std::string& name) { CommonFunction::onClickYes(name.c_str()); }});
}

}  // namespace

Value BasicDevice::call(const DeviceCall& call) {
    const std::string& method = call.method;
    if (method == "getCurrentTime") return Clock::get().now();
    if (method == "getSavedDataJsonString") return toJson(Store::get().entries());
    if (method == "getAppSession") return inSession_;

    if (method == "setAppSession") {
        // An argument that is not a flag counts as false.
        inSession_ = call.arguments.at(0).flag().value_or(false);
    } else if (method == "showUserConsentDialog") {
        ask({.key = "UserConsent",
             .title = call.text(0),
             .message = call.text(1),
             .yes = call.text(2),
             .no = call.text(3)});
    } else if (method == "showAlert") {
        // Here "no" is argument 3 and "yes" is 4, the reverse of the consent dialog above.
        ask({.key = call.text(0),
             .title = call.text(1),
             .message = call.text(2),
             .yes = call.text(4),
             .no = call.text(3)},
            call.text(5));
    } else if (method == "showNameDialog") {
        askName(call);
    } else if (method == "checkNetworkConnection") {
        Http::get().send({.url = call.text(0), .atOnce = true}, [](const HttpAnswer& answer) {
            CommonFunction::onNetworkConnection(answer.success, answer.url);
        });
    }
    // Commands handled above end here too, so their return value is whatever the facts say to that
    // name.
    return facts.answer(method);
}
