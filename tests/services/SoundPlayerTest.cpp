/*
 * Plays music and effects through the audio manager and checks them from two sides. The names of
 * started sounds are collected through a callback, and the state and volume of each sound are read
 * from the backend by number. Since the numbers follow the order of starting, a test has to count
 * every sound begun before the one it asks about.
 */
#include <gmock/gmock.h>

#include "support/ServicesFixture.h"

using namespace engine;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Every sound lasts a second. The backend numbers them from 0 as they start.
class SoundPlayer : public ServicesFixture {
protected:
    SoundPlayer() {
        putAsset("tone", "no real sound");
        // ODD has a number where a file name belongs, null is no entry at all, and LOST names a
        // file that is not put here.
        putAsset("config/config_sound.json", R"({
            "BGM": [{"name":"DAY","file":"tone"}, {"name":"NIGHT","file":"tone"}, {"name":"ODD","file":5}, null],
            "SFX": [{"name":"TAP","file":"tone"}, {"name":"BELL","file":"tone"}, {"name":"LOST","file":"none"}]})");
        listen();
    }

    // Has to run again after a restart, before a test relies on started.
    void listen() {
        services->game.initInstance();
        player().onStarted = [this](const std::string& name) { started.push_back(name); };
    }
    AudioManager& player() { return services->audio; }
    bool sounds(SoundId id) const { return audio.state(id) == SoundState::playing; }

    std::vector<std::string> started;
};

}  // namespace

TEST_F(SoundPlayer, OnePieceOfMusicPlaysAtATime) {
    // Only the first name starts a sound. The second DAY is already playing, and the other three
    // must neither start anything nor stop it.
    for (const char* name : {"DAY", "DAY", "ODD", "TAP", ""}) player().playBgm(name);
    EXPECT_TRUE(sounds(0));
    player().pauseBgm();
    EXPECT_FALSE(sounds(0));
    player().playBgm("DAY");
    EXPECT_TRUE(sounds(0));

    player().playBgm("NIGHT");
    // A sound lasts one second, so music still playing after three has been repeated.
    pass(3);
    EXPECT_FALSE(sounds(0));
    EXPECT_TRUE(sounds(1));
    EXPECT_THAT(started, ElementsAre("DAY", "NIGHT"));
}

TEST_F(SoundPlayer, TwentyEffectsPlayAtOnceAndARefusedOneTakesNoPlace) {
    // Had the refused ones taken places, fewer than twenty TAPs could start below.
    for (int i = 0; i < 25; ++i) player().playSfx("LOST");
    for (int i = 0; i < 25; ++i) player().playSfx("TAP");
    EXPECT_EQ(started.size(), 20u);
    pass(1.1);
    player().playSfx("BELL");
    EXPECT_EQ(started.back(), "BELL");
}

TEST_F(SoundPlayer, AnEffectPlayedSparinglyRestsForAMomentAndLeavesOthersAlone) {
    for (int frame = 0; frame < 60; ++frame, step()) {
        player().playSfxSparingly("TAP");
        player().playSfxSparingly("TAP");
    }
    // Two calls a frame for 60 frames give seven starts, which fits a rest of nine frames: 0, 9,
    // 18 and so on to 54. The plain playSfx() below comes six frames after the last start and is
    // heard all the same.
    EXPECT_EQ(started.size(), 7u);
    started.clear();
    player().playSfxSparingly("BELL");
    player().playSfx("TAP");
    EXPECT_THAT(started, ElementsAre("BELL", "TAP"));
}

TEST_F(SoundPlayer, AWindowThatIsShownAgainHasItsMusicButSavedUpNoEffects) {
    stage().setSeen(false);
    for (int i = 0; i < 25; ++i) player().playSfx("TAP");
    for (const char* name : {"DAY", "NIGHT"}) player().playBgm(name);
    player().playSfx("BELL", true);
    pass(2);
    stage().setSeen(true);
    EXPECT_THAT(started, ElementsAre("DAY", "NIGHT", "BELL"));
    // Sound 0 is DAY, replaced by NIGHT as sound 1, and sound 2 is BELL. The TAPs got no numbers,
    // and the one below starts at once, so they hold no places either.
    EXPECT_THAT((std::array{sounds(0), sounds(1), sounds(2)}), ElementsAre(false, true, true));
    player().playSfx("TAP");
    EXPECT_EQ(started.back(), "TAP");
}

TEST_F(SoundPlayer, ANameStopsItsOldestEffectAndNoNameStopsAll) {
    for (const char* name : {"BELL", "TAP", "TAP"}) player().playSfx(name, true);
    player().stopSfx("TAP");
    // BELL is 0 and the TAPs are 1 and 2, so the older TAP falls silent.
    EXPECT_THAT((std::array{sounds(0), sounds(1), sounds(2)}), ElementsAre(true, false, true));
    player().stopSfx("");
    EXPECT_FALSE(sounds(0) || sounds(2));
}

TEST_F(SoundPlayer, SwitchesAndSavedVolumesOutliveTheRun) {
    player().playBgm("DAY");
    player().playSfx("TAP", true);
    player().setBgmVolume(0.5f, true);
    // With false the volume holds for this run only; the 0.5 saved before it is what returns after
    // the restart.
    player().setBgmVolume(0.25f, false);
    EXPECT_EQ(audio.volume(0), 0.25f);
    player().setSfx(false);
    EXPECT_FALSE(sounds(1));

    restart();
    EXPECT_FALSE(sounds(0));
    listen();
    started.clear();
    player().playSfx("TAP");
    EXPECT_THAT(started, IsEmpty());
    player().playBgm("DAY");
    // DAY and TAP were 0 and 1, and the muted TAP got no number, so this DAY is 2.
    EXPECT_EQ(audio.volume(2), 0.5f);
}

TEST_F(SoundPlayer, OnePieceFadesIntoTheNext) {
    player().playBgm("DAY");
    player().playBgm("NIGHT", 1, 1);
    pass(0.5);
    // Halfway through a fade of one second both pieces are near half volume. The tolerance leaves
    // room for the fade moving on in steps.
    EXPECT_NEAR(audio.volume(0), 0.5, 0.11);
    EXPECT_NEAR(audio.volume(1), 0.5, 0.11);
    pass(0.8);
    EXPECT_FALSE(sounds(0));
    EXPECT_EQ(audio.volume(1), 1);
}
