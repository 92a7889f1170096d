/*
 * Turns values into the texts of the store and back. The overloads for numbers pass through those
 * for text, where the cipher is applied with the key taken at construction. The reading side is
 * lenient: it takes the number a text begins with and falls back when there is none.
 */
#include "foundation/DataManager.h"

#include <charconv>
#include <cmath>

#include "engine/core/Settings.h"
#include "engine/store/Store.h"
#include "foundation/DataEncryptor.h"

using namespace engine;

namespace {

// Stored saves and cloud copies are enciphered with this, so it has to be the default.
constexpr std::string_view shippedSaveKey = "Moss+bell/Qr";
// A float printed with the digits of a double would show its rounding: 0.1f gives "0.1" with 7
// digits, but "0.1000000014901161" with 16.
constexpr int floatDigits = 7, doubleDigits = 16;

std::string keyOfSettings() {
    const std::string key = Settings::get().text("save.key");
    return key.empty() ? std::string(shippedSaveKey) : key;
}

std::string textOf(double value, int digits) {
    char text[32];
    return {text, std::to_chars(text, text + sizeof text, value, std::chars_format::general, digits).ptr};
}

// The number at the start of the text, behind any blanks.
template <class Number>
Number leadingNumber(std::string_view text, Number fallback) {
    text.remove_prefix(std::min(text.find_first_not_of(" \t\n\v\f\r"), text.size()));
    // from_chars takes no plus sign. "+5" reads as 5, while "+-5" keeps its plus and gives the
    // fallback.
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
    Number number = fallback;
    // When nothing can be read, or the number is out of range, it stays at the fallback. What
    // follows the number is ignored: "12abc" gives 12.
    std::from_chars(text.data(), text.data() + text.size(), number);
    // from_chars also accepts "inf" and "nan".
    return std::isfinite(number) ? number : fallback;
}

}  // namespace

DataManager::DataManager() : saveKey_(keyOfSettings()) {}

// Each enciphered value has one vote, and plain numbers have none. Three that decipher against two
// that do not leave 1, which is readable; so are a tie and an empty save.
bool DataManager::canRead(const Value& save) {
    const std::string key = keyOfSettings();
    int balance = 0;
    for (const auto& [name, value] : save.members()) {
        const std::string_view text = value.text().value_or("");
        if (DataEncryptor::isEnciphered(text)) balance += DataEncryptor::decrypt(text, key).empty() ? -1 : 1;
    }
    return balance >= 0;
}

void DataManager::saveData(std::string_view key, std::string_view value, bool encrypt) {
    Store::get().write(key, encrypt ? DataEncryptor::encrypt(value, saveKey_) : std::string(value));
}

void DataManager::saveData(std::string_view key, float value, bool encrypt) {
    saveData(key, textOf(value, floatDigits), encrypt);
}

void DataManager::saveData(std::string_view key, double value, bool encrypt) {
    saveData(key, textOf(value, doubleDigits), encrypt);
}

std::string DataManager::loadData(std::string_view key, std::string_view defaultValue, bool encrypted) const {
    std::string text = Store::get().text(key, defaultValue);
    // The default comes back in plain text, so it must not be deciphered.
    return encrypted && text != defaultValue ? DataEncryptor::decrypt(text, saveKey_) : text;
}

float DataManager::loadData(std::string_view key, float defaultValue, bool encrypted) const {
    return leadingNumber(loadData(key, textOf(defaultValue, floatDigits), encrypted), 0.f);
}

double DataManager::loadData(std::string_view key, double defaultValue, bool encrypted) const {
    return leadingNumber(loadData(key, textOf(defaultValue, doubleDigits), encrypted), 0.0);
}

bool DataManager::hasData(std::string_view key) const { return Store::get().has(key); }

long long DataManager::wholeNumberOf(std::string_view text) { return leadingNumber(text, -1LL); }
