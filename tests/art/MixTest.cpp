#include <SDL_mixer.h>

#include <cmath>

#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "ui/HudFixture.h"

using namespace engine;

namespace {

constexpr int sampleRate = 44100;

// Left and right by turns, from -1 to 1.
using Track = std::vector<float>;

size_t placeOf(double seconds) { return 2 * size_t(seconds * sampleRate); }

Track sumOf(Track sum, const Track& other) {
    for (size_t i = 0; i < sum.size(); ++i) sum[i] += other[i % other.size()];
    return sum;
}

float peakOf(const Track& track) { return std::max(std::ranges::max(track), -std::ranges::min(track)); }

// A filter of the second order: what it makes of a sample and of the two before it.
struct Filter {
    double b0, b1, b2, a1, a2;
    double x1 = 0, x2 = 0, y1 = 0, y2 = 0;

    double pass(double x) {
        const double y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
        x2 = std::exchange(x1, x);
        y2 = std::exchange(y1, y);
        return y;
    }
};

// In LUFS, of each stretch of that length. The two filters weigh the pitches as the ear does.
std::vector<double> loudness(const Track& track, double seconds) {
    std::vector<double> energyUpTo(track.size() / 2 + 1);
    for (const size_t side : {0, 1}) {
        Filter head{1.53084, -2.65098, 1.16908, -1.66366, 0.712595}, low{1, -2, 1, -1.98917, 0.989199};
        double energy = 0;
        for (size_t i = 0; 2 * i < track.size(); ++i) {
            energy += std::pow(low.pass(head.pass(track[2 * i + side])), 2);
            energyUpTo[i + 1] += energy;
        }
    }
    const size_t length = placeOf(seconds) / 2;
    std::vector<double> levels;
    for (size_t end = length; end < energyUpTo.size(); end += sampleRate / 20)
        levels.push_back(-0.691 +
                         10 * std::log10((energyUpTo[end] - energyUpTo[end - length]) / double(length) + 1e-9));
    return levels;
}

// What a player hears who does much at once: all effects that the game starts, over the music.
class MixTest : public HudFixture {
protected:
    void SetUp() override {
        setenv("SDL_AUDIODRIVER", "dummy", 1);
        ASSERT_EQ(SDL_InitSubSystem(SDL_INIT_AUDIO), 0);
        ASSERT_EQ(Mix_OpenAudioDevice(sampleRate, AUDIO_S16SYS, 2, 1024, nullptr, 0), 0);
        const Value config = parseJson(readFile(artworks + "config/config_sound.json")).value_or(Value());
        for (const char* kind : {"BGM", "SFX"})
            for (const Value& entry : config[kind].list()) files[*entry["name"].text()] = *entry["file"].text();
    }
    void TearDown() override {
        Mix_CloseAudio();
        Mix_Quit();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }

    const Track& trackOf(const std::string& name) {
        Track& track = tracks[name];
        if (!track.empty()) return track;
        const std::shared_ptr<Mix_Chunk> chunk(Mix_LoadWAV((artworks + files[name]).c_str()), Mix_FreeChunk);
        if (!chunk) throw std::runtime_error("no sound " + name);
        const auto* samples = reinterpret_cast<const Sint16*>(chunk->abuf);
        for (size_t i = 0; i < chunk->alen / sizeof(Sint16); ++i) track.push_back(samples[i] / 32768.f);
        return track;
    }

    Track effectsOf(const std::string& script) {
        play("sounds");
        play(script);
        const Value reply = play("sounds");
        const Value::List& started = reply["sounds"].list();
        if (started.empty()) throw std::runtime_error("nothing was heard");
        const double first = started.front()["time"].number().value_or(0),
                     last = started.back()["time"].number().value_or(0);
        Track mix(placeOf(last - first + 2));
        for (const Value& entry : started) {
            const std::string name(*entry["name"].text());
            if (name.find("_BGM") != std::string::npos) continue;
            const Track& track = trackOf(name);
            const size_t place = placeOf(entry["time"].number().value_or(0) - first);
            for (size_t i = 0; i < track.size() && place + i < mix.size(); ++i) mix[place + i] += track[i];
        }
        return mix;
    }

    void expectToleratedOverTheMusic(const Track& effects) {
        const Track all = sumOf(effects, trackOf("AREA_BGM4"));
        EXPECT_LT(peakOf(all), 1) << "it clips";
        EXPECT_LT(std::ranges::max(loudness(all, 0.4)), -15);
        std::cerr << "peak " << 20 * std::log10(peakOf(all)) << " M " << std::ranges::max(loudness(all, 0.4))
                  << " effects " << std::ranges::max(loudness(effects, 0.4)) << " 3s "
                  << std::ranges::max(loudness(effects, 1.9)) << "\n";
    }

    const std::string artworks = assetsFolder() + "artworks/";
    std::map<std::string, std::string> files;
    std::map<std::string, Track> tracks;
};

}  // namespace

TEST_F(MixTest, AHeldLevelUpIsNoBlast) {
    launchWithShop(1);
    game().wallet.money = TrillionNumber("1" + std::string(30, '0'));
    hud().createLvupMenu(true);
    play("wait 0.25");
    expectToleratedOverTheMusic(effectsOf("down 0 130 80; wait 2.4; up 0 130 80"));
}

TEST_F(MixTest, FireworksLeaveTheMusicToBeHeard) {
    launchTown();
    game().eventId = SeasonEventId::summer2021;
    play("night 1; step 2; tap btn_fireworks_off.png; wait 3");
    expectToleratedOverTheMusic(effectsOf("wait 60"));
}

TEST_F(MixTest, NewsThatComeTogetherSoundOnce) {
    launchTown();
    for (int id : {9, 10, 11, 12}) game().addNews(id);
    expectToleratedOverTheMusic(effectsOf("wait 1"));
}
