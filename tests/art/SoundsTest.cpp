/*
 * Checks the samples of every music and effect entry in the sound configuration: level, peaks, and
 * how they begin and end. The fixture opens the audio first, because decodedSound needs an open
 * mixer, and then each test loops over one list of the configuration. Measurements are taken on
 * the left channel alone.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <span>

#include "art/DecodedSound.h"
#include "engine/audio/sdl/SdlAudio.h"
#include "engine/files/Json.h"

using namespace engine;

namespace {

using Samples = std::span<const float>;

// The made sounds, decoded as the game decodes them.
struct SoundsTest : testing::Test {
    void SetUp() override {
        setenv("SDL_AUDIODRIVER", "dummy", 1);
        audio = makeSdlAudio("tests");
        ASSERT_TRUE(audio);
        // With an empty list the loops of the tests would pass without having checked a single
        // sound.
        ASSERT_FALSE(config["BGM"].list().empty());
        ASSERT_FALSE(config["SFX"].list().empty());
    }

    // From -1 to 1.
    std::vector<float> leftSide(const Value& entry) const {
        // A sound that can't be read gives an empty side. Both tests assert against that before
        // they measure, as the helpers below need samples.
        const std::vector<float> both = decodedSound(std::string(entry["file"].text().value_or("")));
        std::vector<float> side(both.size() / 2);
        for (size_t i = 0; i < side.size(); ++i) side[i] = both[2 * i];
        return side;
    }

    Value config = parseJson(readFile(assetsFolder() + "artworks/config/config_sound.json")).value_or(Value());
    std::unique_ptr<Audio> audio;
};

// The mean of the squares, with full scale at 0: a steady 0.1 gives -20. Needs at least one
// sample.
double decibels(Samples samples) {
    double energy = 0;
    for (const float sample : samples) energy += sample * sample;
    return 10 * std::log10(energy / double(samples.size()));
}

float peak(Samples samples) { return std::max(std::ranges::max(samples), -std::ranges::min(samples)); }

// The stretches overlap by half, so a quiet spot across the border of two is caught by the one
// between. When not even one stretch fits, the result stays 0.
double quietest(Samples samples, size_t stretch) {
    double least = 0;
    for (size_t i = 0; i + stretch <= samples.size(); i += stretch / 2)
        least = std::min(least, decibels(samples.subspan(i, stretch)));
    return least;
}

// The largest jump between neighbours: 0.1, 0.3, -0.2 gives 0.5.
float steepestStep(Samples samples) {
    float steepest = 0;
    for (size_t i = 1; i < samples.size(); ++i) steepest = std::max(steepest, std::abs(samples[i] - samples[i - 1]));
    return steepest;
}

}  // namespace

TEST_F(SoundsTest, MusicIsEvenlyLoudAndLoopsWithoutGapOrClick) {
    // 2205 samples are 50 ms at 44100 a second, and a passage lasts 8 seconds.
    constexpr size_t moment = 2205, passage = 8 * 44100;
    constexpr float encoderNoise = 0.005f;
    for (const Value& entry : config["BGM"].list()) {
        SCOPED_TRACE(toJson(entry));
        const std::vector<float> side = leftSide(entry);
        ASSERT_GT(side.size(), moment);
        const Samples end = Samples(side).last(moment);
        EXPECT_NEAR(decibels(side), entry["name"].text() == "RAIN_BGM" ? -36 : -29.5, 1.5);
        EXPECT_GT(quietest(side, passage), decibels(side) - 6.5) << "it seems to be over";
        EXPECT_LT(peak(side), 0.9f);
        // An end that had faded to silence would be heard as a gap at each turn of the loop.
        EXPECT_GT(decibels(end), -60);
        // In a loop the first sample follows the last. That jump may be no steeper than those the
        // ear has just heard in the last 50 ms, apart from the encoder's noise, or it would click.
        EXPECT_LT(std::abs(side.front() - side.back()), steepestStep(end) + encoderNoise);
    }
}

TEST_F(SoundsTest, EffectsAreHeardAndBeginAndEndInSilence) {
    constexpr size_t longestDecoded = 7 * 44100;
    for (const Value& entry : config["SFX"].list()) {
        SCOPED_TRACE(toJson(entry));
        const std::vector<float> side = leftSide(entry);
        ASSERT_FALSE(side.empty());
        EXPECT_LE(side.size(), longestDecoded) << "it would be streamed, in the place of the music";
        EXPECT_GT(peak(side), 0.01f);
        EXPECT_LT(peak(side), 0.9f);
        // Starting or stopping far from zero is a jump in itself, and would click.
        EXPECT_LT(peak(std::array{side.front(), side.back()}), 0.02f);
    }
}
