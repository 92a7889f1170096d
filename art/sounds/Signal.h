#pragma once

#include <cstddef>
#include <cstdint>
#include <numbers>
#include <vector>

namespace art::sounds {

inline constexpr int sampleRate = 44100;
inline constexpr double fullTurn = 2 * std::numbers::pi;

using Samples = std::vector<float>;

size_t samplesIn(double seconds);
double hertzOf(int key);  // 60 is the middle C
double gainOf(double decibels);

// From -1 to 1, the same on every machine.
class Chance {
public:
    explicit Chance(uint64_t seed) : state_(seed) {}

    double next() {
        state_ = state_ * 6364136223846793005u + 1442695040888963407u;
        return int32_t(state_ >> 32) / 0x1p31;
    }

private:
    uint64_t state_;
};

// Passes what lies below its frequency, gently.
class LowPass {
public:
    explicit LowPass(double hertz);

    double pass(double sample) { return level_ += rate_ * (sample - level_); }

private:
    double rate_, level_ = 0;
};

// Passes what lies round its frequency, which may move while it works.
class BandPass {
public:
    void tune(double hertz, double sharpness);

    double pass(double sample) {
        const double band = (band_ + slope_ * (sample - low_)) * scale_;
        low_ += 2 * slope_ * band;
        band_ = 2 * band - band_;
        return band * width_;
    }

private:
    double slope_ = 0, width_ = 0, scale_ = 0, band_ = 0, low_ = 0;
};

// The root mean square of the loudest stretch of that length, with the bass counted as little as the ear counts it.
double loudness(const Samples& samples, double seconds);

}  // namespace art::sounds
