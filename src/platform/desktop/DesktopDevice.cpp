/*
 * Carries out the game's device calls on a Linux desktop by starting programs, opening dialogs and
 * saving pictures. The constructor gathers the facts; after that call picks the action by method
 * name, tries notify for what it does not know and leaves the rest to BasicDevice. Web and mail
 * addresses all pass through open, which decides what may be launched. Sharing takes two calls:
 * setGameShareInfo stores the picture's path, and showGameShare reads it.
 */
#include "platform/desktop/DesktopDevice.h"

#include <sys/utsname.h>
#include <unistd.h>

#include <algorithm>
#include <cstdlib>

#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/core/Settings.h"
#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "platform/Address.h"
#include "platform/CommonFunction.h"
#include "platform/desktop/DesktopDialogs.h"
#include "platform/desktop/Folders.h"
#include "platform/dialog/DeviceWords.h"

using namespace engine;

namespace {

constexpr long bytesPerMegabyte = 1 << 20;

std::string_view userLocale() {
    // The order is that of POSIX, where LC_ALL overrules the others. A variable that is set but
    // empty counts as unset.
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* locale = std::getenv(variable);
        if (locale && *locale) return locale;
    }
    return "";
}

// Named after the time, so that no earlier picture is lost.
std::string newPictureName() {
    const LocalTime t = Clock::get().local();
    // Zero padding makes the names sort by time.
    return fillIn("vantreel-%d%02d%02d-%02d%02d%02d.png", t.year, t.month, t.day, t.hour, t.minute, t.second);
}

bool invitesNowhere(const DeviceCall& alert) {
    // The sixth argument is the alert's link, so showAlert must come with at least six. An alert
    // without a link is still shown.
    const std::string link = alert.text(5);
    return !link.empty() && isPlaceholderAddress(link);
}

// Only their networks would use the player's consent.
bool hasAds() { return !Settings::get().text("ads.key").empty(); }

}  // namespace

DesktopDevice::DesktopDevice(Launcher launch) : launch_(launch), notifications_(launch) {
    facts.setLocale(userLocale());
    // For example, 4,194,304 pages of 4,096 bytes are 17,179,869,184 bytes, which gives 16,384.
    facts.memory = int(sysconf(_SC_PHYS_PAGES) * sysconf(_SC_PAGESIZE) / bytesPerMegabyte);
    if (utsname system; uname(&system) == 0) {
        facts.os = system.release;
        facts.model = fillIn("%s %s", &system.sysname[0], &system.machine[0]);
    }
    // Comes last, so that a setting overrules what the system said.
    facts.applySettings();
}

Value DesktopDevice::call(const DeviceCall& call) {
    const std::string& method = call.method;
    if (method == "showAlert" && invitesNowhere(call)) return {};
    if (method == "showUserConsentDialog" && !hasAds()) {
        // The game still gets its answer, at once and without a dialog, so it need not wait for
        // one.
        CommonFunction::onCommonCallback("UserConsent", "0");
        return {};
    }
    if (method == "openURL" || method == "showFB") {
        open(call.text(0));
    } else if (method == "showTwitterWithSearch") {
        search("social.search", call.text(0));
    } else if (method == "showWeiboWithSearch") {
        search("social.search_china", call.text(0));
    } else if (method == "showGameShareMail") {
        writeMail(call.text(0), call.text(1), call.text(2));
    } else if (method == "setGameShareInfo") {
        // Only the path is kept; the picture is read when the player shares.
        sharedPicture_ = call.text(3);
    } else if (method == "showGameShare") {
        share();
    } else if (method == "backHome") {
        if (minimise) minimise();
    } else {
        // Null means that notify had no result, not that it did nothing: scheduling and cancelling
        // also go on to BasicDevice.
        const Value answer = notify(call);
        return answer.isNull() ? BasicDevice::call(call) : answer;
    }
    return {};
}

// Addresses come from servers and translations too: any other scheme could start a program or read a file.
void DesktopDevice::open(const std::string& address) {
    if (isPlaceholderAddress(address)) return sayThereIsNoAddress();
    if (isWebAddress(address) || isMailAddress(address)) launch_({"xdg-open", withoutShellMarks(address)});
}

void DesktopDevice::search(std::string_view addressSetting, const std::string& words) {
    const std::string start = Settings::get().text(addressSetting);
    // Without a setting, open gets the empty address; the words alone must not pass for one.
    open(start.empty() ? start : start + percentEncoded(words));
}

void DesktopDevice::writeMail(const std::string& address, const std::string& subject, const std::string& body) {
    if (isPlaceholderAddress(address)) return sayThereIsNoAddress();
    // The two sides are encoded separately so that the '@' between them stays as it is. The last
    // one divides, as a domain cannot contain any.
    const size_t at = address.rfind('@');
    const std::string to = at == address.npos
                               ? percentEncoded(address)
                               : percentEncoded(address.substr(0, at)) + "@" + percentEncoded(address.substr(at + 1));
    // Encoding keeps a '&' or a line break in the subject or body from ending its field.
    open(fillIn("mailto:%s?subject=%s&body=%s", to, percentEncoded(subject), percentEncoded(body)));
}

// A desktop has no share sheet: the picture is saved, and the player is shown where.
void DesktopDevice::share() {
    // If nothing can be read, no file is written and the dialog reports the failure.
    const std::string picture = Files::get().read(sharedPicture_), folder = pictureFolder(), name = newPictureName();
    if (!folder.starts_with('/')) return sayHowSharingWent(false, deviceWords().needsFullPath + folder);
    // On a line of its own, the name is not broken.
    sayHowSharingWent(!picture.empty() && writeFile(folder + name, picture), folder + "\n" + name);
}

Value DesktopDevice::notify(const DeviceCall& call) {
    const std::string& method = call.method;
    const auto seconds = [&](size_t i) { return std::chrono::seconds(call.arguments.at(i).integer().value_or(0)); };
    if (method == "scheduleNotification") {
        // An interval of 0 means once. With a delay of 60, a true flag and an interval of 3600,
        // the message appears after a minute and then hourly; with a false flag the sixth argument
        // is ignored.
        const bool repeats = call.arguments.at(4).flag().value_or(false);
        notifications_.schedule(call.text(0), call.text(1), seconds(2), repeats ? seconds(5) : std::chrono::seconds(0));
    }
    if (method == "cancelNotification") notifications_.cancel(call.text(0));
    if (method == "cancelAllNotifications") notifications_.cancelAll();
    // A notification shown for the last time is no longer among the keys.
    if (method == "isNotificationScheduled") return std::ranges::count(notifications_.keys(), call.text(0)) > 0;
    if (method != "getScheduledNotifications") return {};
    const std::vector<std::string> keys = notifications_.keys();
    // The game gets the keys as JSON text, not as a list value.
    return toJson(Value::List(keys.begin(), keys.end()));
}
