/*
 * Settles the language and answers every request for a text from its strings file. The constructor
 * takes the saved choice or the device's language, and loadDocument parses the file and indexes
 * its top level in members_. Lookups for strings, array sizes and pictures all go through find,
 * which follows those pointers into document_. setLanguage saves a new choice and loads again,
 * after which references that find gave out earlier no longer hold.
 */
#include "foundation/LocaleManager.h"

#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "engine/sprite/Pictures.h"
#include "engine/sprite/Sprite.h"
#include "engine/text/Fonts.h"
#include "foundation/DataManager.h"
#include "foundation/SaveKeys.h"
#include "platform/CommonFunction.h"

using namespace engine;

namespace {

// A damaged number also reads as -1, so it counts as no choice.
constexpr int noChoice = -1;

std::string stringsFileOf(Language language) { return fillIn("locale/localized_%s.json", infoOf(language).code); }

// As the tables of the texts name it: "NEWS[4]".
std::string entryName(std::string_view key, LocaleManager::Path indices) {
    std::string name(key);
    for (const int index : indices) name += fillIn("[%d]", index);
    return name;
}

}  // namespace

LocaleManager::LocaleManager() {
    const int saved = DataManager::get().loadData(saveKey::language, noChoice);
    specified = saved != noChoice;
    // A saved number that no language has, such as 5, becomes English here but still counts as a
    // choice.
    language = specified ? infoOf(Language(saved)).language : deviceLanguage();
    loadDocument();
}

Language LocaleManager::deviceLanguage() {
    return languageWith(&LanguageInfo::code, CommonFunction::get().getCurrentLanguage()).language;
}

void LocaleManager::loadDocument() {
    const Files& files = Files::get();
    // Only the texts fall back to Japanese when the file is missing; the font and the codes below
    // still follow the language itself.
    const std::string file = stringsFileOf(files.exists(stringsFileOf(language)) ? language : Language::japanese);
    document_ = parseJson(files.read(file)).value_or(Value());
    Fonts::get().setLanguage(infoOf(language).code);
    CommonFunction::get().gameLanguage = infoOf(language).code;
    CommonFunction::get().gameFont = infoOf(language).font;
    // These pointers led into the document just replaced, so the table is rebuilt before anyone
    // looks up a text.
    members_.clear();
    for (const auto& [key, value] : document_.members()) members_.emplace(key, &value);
}

bool LocaleManager::setLanguage(Language chosen) {
    // infoOf answers English for an unknown value, so only a known one comes back unchanged.
    const bool known = infoOf(chosen).language == chosen;
    // A language taken from the device is not saved yet, so choosing that same one still goes
    // through.
    if (!known || (specified && chosen == language)) return false;
    language = chosen;
    DataManager::get().saveData(saveKey::language, int(language));
    DataManager::get().saveData(saveKey::languageFolder, infoOf(language).folder);
    loadDocument();
    return true;
}

const Value& LocaleManager::find(std::string_view key, Path indices) const {
    const auto member = members_.find(key);
    const Value* value = member == members_.end() ? &missing_ : member->second;
    // Each index goes one array deeper: {4, 1} takes entry 4 of the key's array, then entry 1 of
    // that.
    for (const int index : indices) value = &value->at(size_t(index));
    return *value;
}

std::string LocaleManager::getString(std::string_view key, std::string_view defaultValue) const {
    return getString(key, Path{}, defaultValue);
}

std::string LocaleManager::getString(std::string_view key, Path indices, std::string_view defaultValue) const {
    const std::optional<std::string_view> text = find(key, indices).text();
    // Logged only without a default, because then the player sees the bare key.
    if (!text && defaultValue.empty()) logMissing("text", entryName(key, indices));
    return std::string(text.value_or(defaultValue.empty() ? key : defaultValue));
}

int LocaleManager::getStringArraySize(std::string_view key, Path indices) const {
    return int(find(key, indices).list().size());
}

std::string LocaleManager::getLanguageString() const {
    // The index is the place in the table, not the saved value: Japanese is saved as 10 but stands
    // at 1.
    return getString("TEXT_LANGUAGES", {int(&infoOf(language) - languages.data())});
}

LocaleManager::Region LocaleManager::getRegion() {
    const std::string country = CommonFunction::get().getCountryCode();
    return country == "JP" ? Region::japan : country == "CN" ? Region::china : Region::other;
}

// The numbers of Region are places in "TEXT_REGIONS": other 0, japan 1, china 2. Reordering either
// one would mix up the names.
std::string LocaleManager::getRegionString() const { return getString("TEXT_REGIONS", {int(getRegion())}); }

FrameRef LocaleManager::getSpriteFrame(std::string_view key, bool fromFrame) const {
    const std::optional<std::string_view> name = find(key).text();
    if (!name) return nullptr;
    return fromFrame ? Pictures::get().frame(*name) : Pictures::get().file(*name);
}

Ref<Sprite> LocaleManager::getSprite(std::string_view key, bool fromFrame) const {
    // The text is tested here as well, since a null frame alone would still produce a sprite.
    return find(key).text() ? make<Sprite>(getSpriteFrame(key, fromFrame)) : nullptr;
}

std::string LocalizedString(std::string_view key, std::string_view defaultValue) {
    return LocaleManager::get().getString(key, defaultValue);
}

std::string LocalizedString(std::string_view key, LocaleManager::Path indices, std::string_view defaultValue) {
    return LocaleManager::get().getString(key, indices, defaultValue);
}
