/*
 * Sums sounds into two channels and then finishes them in a fixed order. The echo comes first, so
 * that the fade at the end silences it too, and loudness last, so that it measures what is really
 * heard. A loop wraps whatever passes its end round to the start and gets no fade, as that would
 * leave a gap at the seam.
 */
#include "sounds/Mix.h"

#include <algorithm>
#include <cmath>

namespace art::sounds {
namespace {

constexpr double loopDecibels = -24, effectDecibels = -19;  // of one side
constexpr double effectHeardOver = 0.2;                     // seconds
constexpr double highestPeak = 0.75;                        // the encoder overshoots, and sounds play together
constexpr double roomSeconds = 1.7;                         // until its echo has fallen by 60 dB

// Eight delays that feed one another: the echo thickens, and dulls as it fades.
class Room {
public:
    Room() {
        // Prime numbers of samples, so that the echoes of different walls seldom fall together.
        for (const size_t length : {1031, 1327, 1523, 1871, 2053, 2399, 2687, 3067}) {
            // Each wall loses its share of the 60 dB for the time it delays, 0.6 dB for 0.017
            // seconds, so long and short ones fade at the same rate.
            walls_.push_back({Samples(length), gainOf(-60 * double(length) / sampleRate / roomSeconds)});
        }
    }

    std::array<double, 2> answer(double sample) {
        constexpr double floor = 1e-12;  // numbers that fade further become very slow
        // Subtracting the low part keeps deep rumble out of the echo.
        const double input = sample - rumble_.pass(sample + floor) + floor;
        std::array<double, 2> sides{};
        double sum = 0;
        for (size_t i = 0; i < walls_.size(); ++i) {
            Wall& wall = walls_[i];
            wall.echo = wall.dullness.pass(wall.delay[wall.at]) * wall.gain;
            sum += wall.echo;
            // Even walls go left and odd ones right. On each side two walls count as negative and
            // two as positive.
            sides[i % 2] += i & 2 ? wall.echo : -wall.echo;
        }
        for (Wall& wall : walls_) {
            // Taking a quarter of the sum from each of eight echoes mixes them without changing
            // their total energy: eight echoes of 1 become eight of -1. Only the walls' gain and
            // dullness make them fade. All echoes must be read before the first is written, hence
            // the second loop.
            wall.delay[wall.at] = float(input + wall.echo - sum / 4);
            if (++wall.at == wall.delay.size()) wall.at = 0;
        }
        return sides;
    }

private:
    struct Wall {
        Samples delay;
        double gain, echo = 0;
        size_t at = 0;
        LowPass dullness{5000};
    };

    std::vector<Wall> walls_;
    LowPass rumble_{250};
};

}  // namespace

Mix::Mix(double seconds, bool loop) : loop_(loop) { sides_.fill(Samples(samplesIn(seconds))); }

void Mix::add(const Samples& sound, double at, double gain, double pan) {
    // The squares of both factors add up to the same at any pan: 1 and 1 in the middle, 0 and 2 at
    // the far right.
    const auto left = float(gain * std::sqrt(1 - pan)), right = float(gain * std::sqrt(1 + pan));
    size_t place = samplesIn(at);
    for (const float sample : sound) {
        if (place >= length() && !loop_) return;
        if (place >= length()) place %= length();
        sides_[0][place] += sample * left;
        sides_[1][place++] += sample * right;
    }
}

void Mix::finish(double room, double decibels) {
    addRoom(room);
    if (!loop_) fadeOut();
    setLoudness(decibels);
}

void Mix::addRoom(double amount) {
    constexpr double wettest = 0.3;
    Room room;
    const auto answerAt = [&](size_t i) { return room.answer((sides_[0][i] + sides_[1][i]) / 2); };
    // A loop begins in the echo of its own end.
    const size_t leadIn = loop_ ? std::min(length(), samplesIn(2 * roomSeconds)) : 0;
    // Only fills the delays; the answers are dropped. It must run before the next loop, which
    // writes the echo into the sides.
    for (size_t i = length() - leadIn; i < length(); ++i) answerAt(i);
    for (size_t i = 0; i < length(); ++i) {
        const auto echo = answerAt(i);
        for (const size_t side : {0, 1}) sides_[side][i] += float(echo[side] * amount * wettest);
    }
}

void Mix::fadeOut() {
    // Half a second, but at most a quarter of a short sound. Counting from the end, the last
    // sample is multiplied by 0.
    const size_t count = std::min(length() / 4, samplesIn(0.5));
    for (Samples& side : sides_) {
        for (size_t i = 0; i < count; ++i) {
            side[length() - 1 - i] *= float(0.5 - 0.5 * std::cos(fullTurn / 2 * double(i) / double(count)));
        }
    }
}

void Mix::setLoudness(double decibels) {
    const double heardOver = loop_ ? double(length()) / sampleRate : effectHeardOver;
    double energy = 0, peak = 0;
    for (const Samples& side : sides_) {
        energy += std::pow(loudness(side, heardOver), 2) / 2;
        for (const float sample : side) peak = std::max<double>(peak, std::abs(sample));
    }
    const double wanted = gainOf((loop_ ? loopDecibels : effectDecibels) + decibels);
    // The peak limit wins over the wanted loudness: with a peak of 1.5 the gain is at most 0.5.
    const auto gain = float(std::min(wanted / std::sqrt(energy), highestPeak / peak));
    for (Samples& side : sides_) {
        for (float& sample : side) sample *= gain;
    }
}

}  // namespace art::sounds
