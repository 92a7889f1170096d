/*
 * Plays two tones through both kinds of audio and watches their ends, pauses and loudness. The
 * fixture's play gives a sound a letter that is added to a shared string when it finishes, so the
 * string tells which sounds ended and in what order. Silent audio moves in time by advance alone,
 * which allows exact steps. SDL's audio runs by itself on a device without a listener, so its
 * tests wait until the mixed samples show what they expect.
 */
#include <SDL_mixer.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cmath>
#include <thread>

#include "engine/audio/sdl/SdlAudio.h"
#include "engine/audio/silent/SilentAudio.h"
#include "engine/files/Files.h"
#include "support/engine/TempFolder.h"
#include "support/engine/TestsFolder.h"

using namespace engine;

namespace {

// Both are one even tone: "short" for 0.25 s, "long" for 8 s.
constexpr const char *shortTone = "short.ogg", *longTone = "long.ogg";

struct AudioTest : testing::Test {
    SoundId play(const char* file, bool loop, char name, float volume = 1) {
        const SoundId id = audio->play(file, loop, volume);
        audio->onFinished(id, [this, name] { finished += name; });
        return id;
    }

    TempFolder folder;
    Files files{testFile("engine/audio"), folder.path()};
    std::unique_ptr<Audio> audio;
    std::string finished;
};

struct SilentAudioTest : AudioTest {
    SilentAudioTest() { audio = std::make_unique<SilentAudio>(); }
};

// Listens to what the mixer gives to a device that nobody hears.
struct SdlAudioTest : AudioTest {
    void SetUp() override {
        // SDL reads the variable when it opens the audio, so it has to be set first.
        setenv("SDL_AUDIODRIVER", "dummy", 1);
        audio = makeSdlAudio("tests");
        ASSERT_TRUE(audio);
        Mix_SetPostMix(listen, this);
    }
    // Closes the audio while heard still exists. Left to the base class, that would happen after
    // heard is gone, with the mixer still writing to it.
    void TearDown() override { audio.reset(); }

    // Called by the mixer on its own thread with the finished mix. The size is in bytes, two to a
    // sample. The peak is that of the latest buffer, whereas quietest keeps the lowest peak of a
    // wave and never rises by itself. A rest shorter than a wave is left out, as it might miss the
    // crest.
    static void listen(void* test, Uint8* bytes, int size) {
        constexpr int wave = 512;  // samples of both sides, a little more than one wave of the tones
        auto& [peak, quietest] = static_cast<SdlAudioTest*>(test)->heard;
        const auto* samples = reinterpret_cast<const Sint16*>(bytes);
        peak = *std::max_element(samples, samples + size / 2);
        for (int i = 0; i + wave <= size / 2; i += wave)
            quietest = std::min<int>(quietest, *std::max_element(samples + i, samples + i + wave));
    }
    // Waits in steps of a millisecond, for 20 seconds at least before giving up. The audio is
    // advanced in between, as it would be by a running game.
    bool soon(const std::function<bool()>& reached) {
        for (int waited = 0; waited < 20'000 && !reached(); ++waited) {
            usleep(1000);
            audio->advance(0.001);
        }
        return reached();
    }
    // The tones are half as loud as can be. Half the volume takes 10 decibels off.
    bool soonHeardAt(float volume) {
        // Half of the largest sample, 32768, is 16384. Volume 0.5 gives 0.5 to the power of 5/3,
        // about 0.31, so a peak near 5160 is awaited, give or take 819.
        return soon([&] { return std::abs(heard.peak / 16384.f - std::pow(volume, 5 / 3.f)) < 0.05f; });
    }

    // Atomic, since the mixer's thread writes them while the test reads.
    struct {
        std::atomic<int> peak = 0, quietest = 0;
    } heard;
};

}  // namespace

TEST_F(SilentAudioTest, ASoundEndsAfterItsRealLengthButNeverALoopOrAStoppedOne) {
    const SoundId once = play(shortTone, false, 'o'), loop = play(shortTone, true, 'l');
    audio->stop(play(shortTone, false, 's'));
    // 0.24 s is just short of the tone's 0.25 s, and 0.02 s more passes it.
    audio->advance(0.24);
    EXPECT_EQ(audio->state(once), SoundState::playing);
    audio->advance(0.02);
    EXPECT_EQ(audio->state(once), SoundState::over);
    audio->advance(100);
    EXPECT_EQ(finished, "o");
    EXPECT_EQ(audio->state(loop), SoundState::playing);
    EXPECT_EQ(audio->play("missing.ogg", false, 1), noSound);
}

TEST_F(SilentAudioTest, TheEndOfASuspensionLeavesTheGamesPausesAlone) {
    const SoundId paused = play(longTone, false, 'p');
    // Leaves half a second to play. The ten suspended seconds must not count: 0.4 s afterwards is
    // too little, 0.2 s more is enough.
    audio->seek(play(longTone, false, 'r'), 7.5);
    audio->pause(paused);
    audio->suspend(true);
    audio->advance(10);
    audio->suspend(false);
    audio->advance(0.4);
    EXPECT_EQ(finished, "");
    audio->advance(0.2);
    EXPECT_EQ(finished, "r");
    audio->advance(10);
    EXPECT_EQ(audio->state(paused), SoundState::paused);
    // From another thread, as resuming has to work there too. The paused tone had played nothing
    // yet, so it needs its full 8 s.
    std::thread([&] { audio->resumeAll(); }).join();
    audio->advance(8.1);
    EXPECT_EQ(finished, "rp");
}

TEST_F(SilentAudioTest, AFinishCallbackMayStopAndStartSounds) {
    // Both short tones are due within the same advance. The callback stops the second before its
    // end is told, so no letter is added, and the long tone it starts counts from the end of the
    // step, 9 s, and not from 0.25 s.
    audio->onFinished(audio->play(shortTone, false, 1), [&] {
        audio->stopAll();
        play(longTone, false, 'n');
    });
    play(shortTone, false, 's');
    audio->advance(9);
    EXPECT_EQ(finished, "");
    const auto started = static_cast<SilentAudio&>(*audio).takeStarted();
    ASSERT_EQ(started.size(), 3u);
    EXPECT_EQ(std::pair(started[2].file, started[2].time), std::pair(std::string(longTone), 9.));
}

TEST_F(SdlAudioTest, ShortAndLongFilesObeyVolumePauseSeekAndStop) {
    for (const auto& [file, nearEnd] : {std::pair(shortTone, 0.2), std::pair(longTone, 7.9)}) {
        SCOPED_TRACE(file);
        const SoundId loop = play(file, true, 'l', 0.5f);
        EXPECT_TRUE(soonHeardAt(0.5f));
        // A sound that is playing must survive the emptying of the cache: it is paused, moved and
        // heard again below.
        audio->uncacheAll();
        std::thread([&] { audio->pauseAll(); }).join();
        EXPECT_TRUE(soonHeardAt(0));
        audio->setVolume(loop, 1);
        audio->seek(loop, nearEnd);
        audio->resume(loop);
        EXPECT_TRUE(soonHeardAt(1));
        audio->stop(loop);
        EXPECT_TRUE(soonHeardAt(0));

        finished.clear();
        audio->seek(play(file, false, 'o'), nearEnd);
        EXPECT_TRUE(soon([&] { return finished == "o"; }));
    }
}

TEST_F(SdlAudioTest, ALoopReturnsToItsStartWithoutAGap) {
    for (const auto& [file, nearEnd] : {std::pair(shortTone, 0.), std::pair(longTone, 7.8)}) {
        const SoundId loop = play(file, true, 'l');
        if (nearEnd > 0) audio->seek(loop, nearEnd);
        ASSERT_TRUE(soonHeardAt(1));
        // Quietest only ever sinks, so it is raised to the present peak before the watch begins.
        heard.quietest = heard.peak.load();
        // Half a second takes in the end of the short tone, which returns every 0.25 s, and that
        // of the long one, started 0.2 s before it.
        usleep(500'000);
        EXPECT_GT(heard.quietest, 15000) << file;
        audio->stop(loop);
    }
}

TEST_F(SdlAudioTest, MusicThatWasDrownedOutComesBack) {
    play(longTone, true, 'a', 0.3f);
    const SoundId second = play(longTone, true, 'b', 1);
    // Two pieces of music do not add up: the second is heard at its own volume, and stopping it
    // brings back the first.
    EXPECT_TRUE(soonHeardAt(1));
    audio->stop(second);
    EXPECT_TRUE(soonHeardAt(0.3f));
}

TEST_F(AudioTest, ThereIsNoSdlAudioWithoutADevice) {
    setenv("SDL_AUDIODRIVER", "none", 1);
    EXPECT_FALSE(makeSdlAudio("tests"));
}
