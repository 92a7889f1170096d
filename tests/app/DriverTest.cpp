/*
 * Checks the commands that drive the game from text: their errors, their settings and how they
 * find what to tap. Each test launches its own session, some with options for the device's country
 * and language.
 */
#include "driver/Commands.h"
#include "support/GameFixture.h"
#include "town/GameLanguage.h"

namespace {

using DriverTest = GameFixture;

TEST_F(DriverTest, AnswersAnErrorToWhatItCannotDo) {
    launch();
    for (const char* line : {"dance", "tap", "tap 1", "tap nothing.png", "wait soon", "wait -1", "step 1 2", "town",
                             "look \"open", "ad wobbled", "http /a 200 /no/such/file", "shot /no/such/folder/a.png"})
        EXPECT_TRUE(obey(*session, line)["error"].text()) << line;
    // Empty lines and remarks answer null, which differs from both a result and an error.
    for (const char* line : {"", "  ", "# tap"}) EXPECT_TRUE(obey(*session, line).isNull()) << line;
}

TEST_F(DriverTest, PlaysTheGalleryInsteadOfTheGame) {
    launch("--scene gallery");
    EXPECT_GT(play("wait 2; look")["nodes"].list().size(), 50u);
    // The gallery must not run the game's start, so no consent has been saved.
    EXPECT_EQ(saved("KEY_USER_CONSENT"), "(none)");
}

TEST_F(DriverTest, SetsTheSettingsOfTheDeviceInTheFormThatTheGameReads) {
    launch("--device country=DE");
    play("set KEY_USER_CONSENT 0; set KEY_AUDIO_BGM 0; restart");
    passSplash();
    EXPECT_EQ(count("frame_m.png"), 1);
    EXPECT_TRUE(namesOf("sounds").empty());
}

TEST_F(DriverTest, ASettledTownSpeaksTheLanguageOfTheDevice) {
    // Japanese files lie at the root, hence the empty folder; German has none of its own and falls
    // back to English.
    for (const auto& [language, folder] : {std::pair{"en", "en/"}, {"ja", ""}, {"de", "en/"}}) {
        launchTown(std::string("--device language=") + language);
        EXPECT_EQ(getLanguageFile(), folder) << language;
    }
}

TEST_F(DriverTest, AButtonAndItsCaptionAreOneThingToTap) {
    launch("--device country=DE --device language=en");
    play("wait 0.2");
    // Numbers count from 0, so 1 asks for a second match. Were the caption counted beside its
    // button, there would be one.
    EXPECT_TRUE(obey(*session, "tap Yes 1")["error"].text());
    play("tap Yes; step");
    EXPECT_EQ(saved("KEY_USER_CONSENT"), "1");
}

}  // namespace
