/*
 * Checks which language the texts come from and what a lookup returns when there is no such text.
 * The fixture puts in four small text files whose CODE names the file itself, so one lookup shows
 * which language is in use. Tests change the device's locale or the stored choice and restart,
 * because the language is chosen at the start, or they call setLanguage() while running.
 */
#include <gmock/gmock.h>

#include "engine/core/Log.h"
#include "engine/sprite/Sprite.h"
#include "support/ServicesFixture.h"

using engine::MissingLog;

namespace {

class LocalizedText : public ServicesFixture {
protected:
    LocalizedText() {
        for (const std::string code : {"en", "ja", "zh", "sh"}) {
            putAsset("locale/localized_" + code + ".json",
                     R"({"CODE":")" + code + R"(","NESTED":[["a","b"],["c"]],"NUMBER":5})");
        }
        restart();
    }
};

}  // namespace

TEST_F(LocalizedText, TheFirstStartSpeaksTheLanguageOfTheDevice) {
    // China, Malaysia and Singapore get "sh"; Taiwan and Chinese without a country get "zh". A
    // language without a file, the C locale and an empty one fall back to "en".
    const struct {
        const char *locale, *code;
    } cases[] = {{"fr_FR.UTF-8", "en"}, {"ja_JP.UTF-8", "ja"}, {"zh_CN", "sh"},   {"zh_MY", "sh"}, {"zh_SG", "sh"},
                 {"zh_TW", "zh"},       {"zh", "zh"},          {"C.UTF-8", "en"}, {"", "en"}};
    for (const auto& c : cases) {
        device.facts.setLocale(c.locale);
        restart();
        EXPECT_EQ(LocalizedString("CODE"), c.code) << c.locale;
    }
}

TEST_F(LocalizedText, AChoiceIsSavedAndWinsOverTheDevice) {
    EXPECT_FALSE(services->locale.setLanguage(Language(5)));
    EXPECT_TRUE(services->locale.setLanguage(Language::japanese)) << "the device's own language can be chosen too";
    EXPECT_TRUE(services->locale.setLanguage(Language::simplifiedChinese));
    EXPECT_EQ(LocalizedString("CODE"), "sh");

    restart();
    EXPECT_EQ(LocalizedString("CODE"), "sh");
    // The choice is stored twice, as a number and as a name with a slash at its end. Both forms
    // are checked.
    EXPECT_EQ(services->data.loadData("KEY_LANGUAGE", -1), 2);
    EXPECT_EQ(services->data.loadData("language_name", ""), "sh/");
    // Choosing the language already in use returns false, just as an unknown one does.
    EXPECT_FALSE(services->locale.setLanguage(Language::simplifiedChinese));

    // A stored number that stands for no language must not break the start; English is used.
    services->data.saveData("KEY_LANGUAGE", 77);
    restart();
    EXPECT_EQ(services->locale.getLanguage(), Language::english);
}

TEST_F(LocalizedText, WhatIsNoTextGivesTheDefaultOrTheKey) {
    // The numbers are a path through nested lists: {0, 1} is the second entry of the first list,
    // "b". A path that leads outside, stops at a list or goes into a plain text finds nothing.
    EXPECT_EQ(LocalizedString("NESTED", {0, 1}), "b");
    EXPECT_EQ(LocalizedString("NESTED", {1, 0}), "c");
    EXPECT_EQ(LocalizedString("NESTED", {1, 1}), "NESTED");
    EXPECT_EQ(LocalizedString("NESTED", {-1, 0}, "default"), "default");
    EXPECT_EQ(LocalizedString("NESTED", {0}), "NESTED");
    EXPECT_EQ(LocalizedString("CODE", {0}), "CODE");
    EXPECT_EQ(LocalizedString("NUMBER"), "NUMBER");
    EXPECT_EQ(LocalizedString("MISSING", "default"), "default");
    // Only lookups without a default are logged; the two that gave one are absent.
    EXPECT_THAT(MissingLog::get().lines,
                testing::UnorderedElementsAre("missing text: NESTED[1][1]", "missing text: NESTED[0]",
                                              "missing text: CODE[0]", "missing text: NUMBER"));
    EXPECT_EQ(services->locale.getStringArraySize("NESTED"), 2);
    EXPECT_EQ(services->locale.getStringArraySize("NESTED", {1}), 1);
    EXPECT_EQ(services->locale.getStringArraySize("CODE"), 0);

    // This file is cut off in the middle, so no text can be read from it and the key is shown.
    putAsset("locale/localized_en.json", R"({"CODE":"en)");
    services->locale.setLanguage(Language::english);
    EXPECT_EQ(LocalizedString("CODE"), "CODE");
}

TEST_F(LocalizedText, TextsNameTheLanguageTheRegionAndPictures) {
    putAsset("locale/localized_zh.json",
             R"({"TEXT_LANGUAGES":["en","ja","zh","sh"],"TEXT_REGIONS":["-","jp","cn"],"SKY":"UI/bg_01.png"})");
    LocaleManager& locale = services->locale;
    locale.setLanguage(Language::traditionalChinese);
    EXPECT_EQ(locale.getLanguageString(), "zh");
    // The country is compared with its case: "CN" gives "cn", but "cn" is not recognised and gets
    // the first entry, "-".
    for (const auto& [country, region] : {std::pair{"JP", "jp"}, {"CN", "cn"}, {"cn", "-"}}) {
        device.facts.country = country;
        EXPECT_EQ(locale.getRegionString(), region);
    }
    EXPECT_EQ(locale.getSprite("SKY", false)->describe().picture, "UI/bg_01.png");
    EXPECT_FALSE(locale.getSprite("MISSING", false));
}
