/*
 * Reads and writes the fields of DeviceFacts through one table, whose rows tie a setting name and
 * a device method to a member. set and applySettings find a row by name and convert text to the
 * member's type, while answer finds it by method and wraps the member in a Value. applySettings
 * must come after setLocale, or the locale would overwrite a language or country from the
 * settings.
 */
#include "platform/DeviceFacts.h"

#include <charconv>
#include <variant>

#include "engine/core/Settings.h"

using namespace engine;

namespace {

struct Fact {
    std::string_view name, method;
    std::variant<std::string DeviceFacts::*, int DeviceFacts::*, bool DeviceFacts::*> member;
};

// A name may stand in two rows when two methods ask for the same fact. Both must then point to the
// same member, since set stops at the first.
constexpr Fact facts[] = {
    {"language", "getCurrentLanguage", &DeviceFacts::language},
    {"country", "getCountryCode", &DeviceFacts::country},
    {"country", "getCurrentCountry", &DeviceFacts::country},
    {"package", "getPackageName", &DeviceFacts::package},
    {"version", "getPackageVersion", &DeviceFacts::version},
    {"os", "getOSVersion", &DeviceFacts::os},
    {"model", "getModelName", &DeviceFacts::model},
    {"adid", "getADID", &DeviceFacts::adid},
    {"memory", "getMemorySize", &DeviceFacts::memory},
    {"tablet", "isTablet", &DeviceFacts::tablet},
    {"china", "isChinaRelease", &DeviceFacts::china},
    {"notifications", "checkNotificationPermission", &DeviceFacts::notifications},
    {"notifications", "registerNotification", &DeviceFacts::notifications},
};

bool parse(std::string_view text, std::string& value) {
    value = text;
    return true;
}

// The whole text must be a number that fits an int: "4096" passes, while "4096MB" stops before the
// end and fails. A failure leaves value as it was.
bool parse(std::string_view text, int& value) {
    int number = 0;
    const auto [end, error] = std::from_chars(text.begin(), text.end(), number);
    if (error != std::errc() || end != text.end()) return false;
    value = number;
    return true;
}

bool parse(std::string_view text, bool& value) {
    if (text != "0" && text != "1") return false;
    value = text == "1";
    return true;
}

}  // namespace

void DeviceFacts::setLocale(std::string_view locale) {
    // Encoding and modifier go first: "sr_RS@latin" becomes "sr_RS", then "sr" and "RS". Without a
    // '_', as in "de", the whole text is the language.
    locale = locale.substr(0, locale.find_first_of(".@"));
    const size_t joint = locale.find('_');
    const bool named = !locale.empty() && locale != "C" && locale != "POSIX";
    language = named ? locale.substr(0, joint) : "en";
    country = joint == locale.npos ? "" : locale.substr(joint + 1);
}

bool DeviceFacts::set(std::string_view name, std::string_view value) {
    for (const Fact& fact : facts) {
        if (fact.name == name) return std::visit([&](auto member) { return parse(value, this->*member); }, fact.member);
    }
    return false;
}

void DeviceFacts::applySettings() {
    for (const Fact& fact : facts) {
        const std::string value = Settings::get().text(std::string("device.").append(fact.name));
        // A value that does not fit is dropped, and the fact keeps what it had.
        if (!value.empty()) set(fact.name, value);
    }
}

Value DeviceFacts::answer(std::string_view method) const {
    for (const Fact& fact : facts) {
        if (fact.method == method) return std::visit([this](auto member) { return Value(this->*member); }, fact.member);
    }
    return {};
}
