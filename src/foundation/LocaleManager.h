#pragma once

#include <initializer_list>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/NameTable.h"
#include "engine/core/Ref.h"
#include "engine/core/Service.h"
#include "engine/files/Value.h"
#include "foundation/Language.h"

namespace engine {
class Frame;
class Sprite;
}  // namespace engine

// The language in force (the player's choice, else the device's) and its texts.
class LocaleManager : public engine::Service<LocaleManager> {
public:
    using Path = std::initializer_list<int>;  // into nested arrays

    LocaleManager();

    // Where there is no such text: the default, or the key itself when the default is empty.
    std::string getString(std::string_view key, std::string_view defaultValue = "") const;
    std::string getString(std::string_view key, Path indices, std::string_view defaultValue = "") const;
    int getStringArraySize(std::string_view key, Path indices = {}) const;     // 0 where there is no array
    const engine::Value& find(std::string_view key, Path indices = {}) const;  // null when missing

    // Saves the choice; false when nothing changes. Screens switch through town/GameLanguage.h.
    bool setLanguage(Language chosen);
    Language getLanguage() const { return language; }
    bool isSpecified() const { return specified; }  // the run began with a saved choice
    static Language deviceLanguage();
    std::string getLanguageString() const;  // its name, in itself

    enum class Region { other, japan, china };
    static Region getRegion();  // of the device
    std::string getRegionString() const;

    // The frame, or image file, that a text names; null where there is no such text.
    std::shared_ptr<const engine::Frame> getSpriteFrame(std::string_view key, bool fromFrame) const;
    engine::Ref<engine::Sprite> getSprite(std::string_view key, bool fromFrame) const;

private:
    void loadDocument();

    bool specified = false;
    Language language = Language::english;
    engine::Value document_;
    engine::NameTable<const engine::Value*> members_;
    const engine::Value missing_;
};

std::string LocalizedString(std::string_view key, std::string_view defaultValue = "");
std::string LocalizedString(std::string_view key, LocaleManager::Path indices, std::string_view defaultValue = "");
