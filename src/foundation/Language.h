#pragma once

#include <array>
#include <string_view>

// The values are saved.
enum class Language { english = 0, traditionalChinese = 1, simplifiedChinese = 2, japanese = 10 };

struct LanguageInfo {
    Language language;
    std::string_view code;    // of the strings file, and as the device reports it
    std::string_view folder;  // in front of the pictures that carry words
    std::string_view font;
    int lineSpace;
};

// In the order of "TEXT_LANGUAGES".
inline constexpr std::array<LanguageInfo, 4> languages{{
    {Language::english, "en", "en/", "fonts/Boku2-Bold.otf", 3},
    {Language::japanese, "ja", "", "fonts/Boku2-Bold.otf", 3},
    {Language::traditionalChinese, "zh", "zh/", "fonts/SourceHanSansSC-Regular.otf", -5},
    {Language::simplifiedChinese, "sh", "sh/", "fonts/SourceHanSansSC-Regular.otf", -5},
}};

// The language with that value in that column; English when there is none.
template <class Column, class Wanted>
constexpr const LanguageInfo& languageWith(Column LanguageInfo::*column, const Wanted& wanted) {
    for (const LanguageInfo& info : languages) {
        if (info.*column == wanted) return info;
    }
    return languages.front();
}

constexpr const LanguageInfo& infoOf(Language language) { return languageWith(&LanguageInfo::language, language); }
