/*
 * Builds addresses and judges them by their spelling alone, without opening or resolving one. The
 * builders encode text or join a host and a path; the checks compare schemes, cut out the host and
 * look for blanks. isOnDomain relies on isWebAddress having found a scheme before it cuts.
 */
#include "platform/Address.h"

#include <algorithm>

#include "engine/core/Settings.h"

namespace {

// Plain ASCII ranges, so the bytes of an accented letter do not count as letters.
bool isLetterOrDigit(char c) { return (c >= '0' && c <= '9') || (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z'); }

// Read as unsigned, bytes above 0x7f pass; as negative chars they would fall under the blank.
bool isOneWord(std::string_view address) {
    return std::ranges::none_of(address, [](unsigned char c) { return c <= ' ' || c == 0x7f; });
}

}  // namespace

std::string percentEncoded(std::string_view value) {
    constexpr std::string_view digits = "0123456789ABCDEF", plainMarks = "-._~";
    std::string encoded;
    // Unsigned, because the value indexes the digits: a blank is 0x20, so 32 / 16 = 2 and 32 % 16
    // = 0 give "%20".
    for (const unsigned char c : value) {
        if (isLetterOrDigit(c) || plainMarks.find(c) != plainMarks.npos) {
            encoded += char(c);
        } else {
            encoded += {'%', digits[c / 16], digits[c % 16]};
        }
    }
    return encoded;
}

// "%" is not among the marks, so escapes already there are not encoded twice: "a%20$b" becomes
// "a%20%24b".
std::string withoutShellMarks(std::string_view address) {
    constexpr std::string_view marks = "\"'`$()\\<>{}|^";
    std::string safe;
    for (const char c : address) safe += marks.find(c) == marks.npos ? std::string(1, c) : percentEncoded({&c, 1});
    return safe;
}

std::string httpsAddress(std::string_view host, std::string_view path) {
    return std::string("https://").append(host).append(path);
}

std::string addressOn(std::string_view hostSetting, std::string_view path) {
    return httpsAddress(engine::Settings::get().text(hostSetting), path);
}

bool isWebAddress(std::string_view address) {
    for (const std::string_view scheme : {"http://", "https://"}) {
        if (!address.starts_with(scheme) || address.size() == scheme.size()) continue;
        return isLetterOrDigit(address[scheme.size()]) && isOneWord(address);
    }
    return false;
}

bool isOnDomain(std::string_view address, std::string_view domain) {
    if (!isWebAddress(address) || domain.empty()) return false;
    std::string_view host = address.substr(address.find("//") + 2);
    // The path goes first, since it may hold an "@" or ":" of its own; then the user part, then
    // the port. Without an "@", npos + 1 is 0 and the host stays whole.
    host = host.substr(0, host.find_first_of("/\\?#"));
    host = host.substr(host.rfind('@') + 1);
    host = host.substr(0, host.find(':'));
    // The added dot keeps a longer name that merely ends in the same letters from matching.
    return host == domain || host.ends_with("." + std::string(domain));
}

bool isStoreAddress(std::string_view address) { return address.starts_with("market://") && isOneWord(address); }

bool isPlaceholderAddress(std::string_view address) {
    const size_t slashes = address.find("://");
    // Mail addresses come this way, as "mailto:" has no slashes.
    if (slashes == address.npos) return address.empty() || address.ends_with(".example");
    if (!address.starts_with("http")) return false;
    address.remove_prefix(slashes + 3);
    const std::string_view host = address.substr(0, address.find_first_of("/:?#"));
    return host.empty() || host.ends_with(".example");
}

bool isMailAddress(std::string_view address) { return address.starts_with("mailto:") && isOneWord(address); }
