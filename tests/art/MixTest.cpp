/*
 * Measures how loud the effects of a played scene are, alone and over the music. A test plays
 * commands, `heard` rebuilds the effect's track from the logged start times, and expectBearable
 * adds the music and checks peak and loudness. Tracks hold two values for each moment, so an index
 * counts single values and not moments. Each test sends `sounds` just before the part it measures,
 * so that earlier starts stay out of the log.
 */
#include <SDL.h>

#include <cmath>

#include "art/DecodedSound.h"
#include "ui/HudFixture.h"

using namespace engine;

namespace {

constexpr int sampleRate = 44100;

// Left and right by turns, from -1 to 1.
using Track = std::vector<float>;

// Rounds down before doubling, so the place is even and falls on a left sample: 0.4 s gives 2 *
// 17640 = 35280.
size_t placeOf(double seconds) { return 2 * size_t(seconds * sampleRate); }

// `other` starts again when it ends, as looped music does, and the sum keeps the length of the
// first track.
Track sumOf(Track sum, const Track& other) {
    for (size_t i = 0; i < sum.size(); ++i) sum[i] += other[i % other.size()];
    return sum;
}

float peakOf(const Track& track) { return std::max(std::ranges::max(track), -std::ranges::min(track)); }

// A filter of the second order: what it makes of a sample and of the two before it.
struct Filter {
    // The b weigh the input and the a the earlier output; the weight of the present output is
    // taken as 1.
    double b0, b1, b2, a1, a2;
    double x1 = 0, x2 = 0, y1 = 0, y2 = 0;

    double pass(double x) {
        const double y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
        // std::exchange hands back the old value, so x1 moves on to x2 while x takes its place.
        x2 = std::exchange(x1, x);
        y2 = std::exchange(y1, y);
        return y;
    }
};

// In LUFS, of each stretch of that length. The two filters weigh the pitches as the ear does.
std::vector<double> loudness(const Track& track, double seconds) {
    // Running sums: entry n is the energy of the first n moments of both sides. The difference of
    // two entries then gives any stretch without adding it up again.
    std::vector<double> energyUpTo(track.size() / 2 + 1);
    for (const size_t side : {0, 1}) {
        // Made anew for each side, as the filters remember samples and the left must not leak into
        // the right.
        Filter head{1.53084, -2.65098, 1.16908, -1.66366, 0.712595}, low{1, -2, 1, -1.98917, 0.989199};
        double energy = 0;
        for (size_t i = 0; 2 * i < track.size(); ++i) {
            energy += std::pow(low.pass(head.pass(track[2 * i + side])), 2);
            energyUpTo[i + 1] += energy;
        }
    }
    const size_t length = placeOf(seconds) / 2;
    std::vector<double> levels;
    // A stretch of 0.4 s spans 17640 moments and a new one ends every 2205, so they overlap. The
    // 1e-9 keeps the logarithm finite: silence comes to about -90.7. A track shorter than the
    // stretch gives no level at all.
    for (size_t end = length; end < energyUpTo.size(); end += sampleRate / 20)
        levels.push_back(-0.691 +
                         10 * std::log10((energyUpTo[end] - energyUpTo[end - length]) / double(length) + 1e-9));
    return levels;
}

// What a player hears: all effects that the game starts, over the music.
class MixTest : public HudFixture {
protected:
    void SetUp() override {
        // SDL reads the driver's name when audio is initialised, so it has to be set before.
        setenv("SDL_AUDIODRIVER", "dummy", 1);
        ASSERT_EQ(SDL_InitSubSystem(SDL_INIT_AUDIO), 0);
        // Mix_LoadWAV converts to the format of the open device. decodedSound and placeOf rely on
        // these 16 bits, two channels and this rate.
        ASSERT_EQ(Mix_OpenAudioDevice(sampleRate, AUDIO_S16SYS, 2, 1024, nullptr, 0), 0);
    }
    void TearDown() override {
        Mix_CloseAudio();
        Mix_Quit();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }

    // That effect, whenever it started since the last `sounds`.
    Track heard(const std::string& name, const std::string& file) {
        const Track effect = decodedSound(file);
        const Value reply = play("sounds");
        std::vector<size_t> starts;
        for (const Value& sound : reply["sounds"].list())
            if (sound["name"].text() == name) starts.push_back(placeOf(*sound["time"].number()));
        // Runs from the first start to the end of the last copy. Starts at 1 s and 1.5 s lie 44100
        // values apart, so an effect of 20000 values makes a mix of 64100. Without a start the mix
        // is empty, which expectBearable refuses by its length.
        Track mix(starts.empty() ? 0 : starts.back() - starts.front() + effect.size());
        for (const size_t start : starts)
            for (size_t i = 0; i < effect.size(); ++i) mix[start - starts.front() + i] += effect[i];
        return mix;
    }

    static void expectBearable(const Track& effects) {
        constexpr double moment = 0.4, stretch = 1.5;
        // Also makes sure that loudness returns at least one level, since the maximum of an empty
        // list is undefined.
        ASSERT_GT(effects.size(), placeOf(stretch));
        const Track all = sumOf(effects, decodedSound("sounds/area_bgm4.ogg"));
        EXPECT_LT(peakOf(all), 1) << "it clips";
        EXPECT_LT(std::ranges::max(loudness(all, moment)), -15);
        EXPECT_LT(std::ranges::max(loudness(effects, stretch)), -20) << "it drowns the music, which has -27";
    }
};

}  // namespace

TEST_F(MixTest, AHeldLevelUpIsNoBlast) {
    launchWithShop(1);
    // Ten to the 30th, so that money does not end the level-ups while the button is held.
    game().wallet.money = TrillionNumber("1" + std::string(30, '0'));
    hud().createLvupMenu(true);
    play("wait 0.25; sounds; hold 130 80 3");
    expectBearable(heard("LVUP_SEF", "sounds/lvup_sef.ogg"));
}

TEST_F(MixTest, FireworksLeaveTheMusicToBeHeard) {
    launchTown();
    game().eventId = SeasonEventId::summer2021;
    play("night 1; step 2; tap btn_fireworks_off.png; wait 3; sounds; wait 60");
    expectBearable(heard("FIREWORKS_SEF2", "sounds/fireworks_sef2.ogg"));
}
