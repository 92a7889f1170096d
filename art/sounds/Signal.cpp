/*
 * Converts seconds, keys and decibels into sample counts, hertz and factors, sets up the two
 * filters, and measures how loud a sound is heard.
 */
#include "sounds/Signal.h"

#include <algorithm>
#include <cmath>

namespace art::sounds {

size_t samplesIn(double seconds) { return size_t(std::llround(std::max(0., seconds) * sampleRate)); }

double hertzOf(int key) { return 440 * std::exp2((key - 69) / 12.); }

double gainOf(double decibels) { return std::pow(10, decibels / 20); }

LowPass::LowPass(double hertz) : rate_(1 - std::exp(-fullTurn * hertz / sampleRate)) {}

void BandPass::tune(double hertz, double sharpness) {
    // The cap at 0.45 of the sample rate keeps the tangent finite; at 0.5 it would run to
    // infinity.
    slope_ = std::tan(fullTurn / 2 * std::min(hertz / sampleRate, 0.45));
    width_ = 1 / sharpness;
    scale_ = 1 / (1 + slope_ * (slope_ + width_));
}

double loudness(const Samples& samples, double seconds) {
    constexpr double trebleBoost = 0.6;
    LowPass bass(80), belowTreble(1500);
    // With 10 samples and a stretch of 4, indices 0 to 6 are kept, and the sum up to sample 10
    // less the sum up to 6 covers the last four.
    const size_t stretch = samplesIn(seconds);
    // Up to each sample at which a stretch can begin: for a whole tune, that is the first alone.
    std::vector<double> energyUpTo(samples.size() - std::min(samples.size(), stretch) + 1);
    double energy = 0, loudest = 0;
    for (size_t i = 1; i <= samples.size(); ++i) {
        const double sample = samples[i - 1];
        const double heard = sample - bass.pass(sample) + trebleBoost * (sample - belowTreble.pass(sample));
        energy += heard * heard;
        if (i < energyUpTo.size()) energyUpTo[i] = energy;
        loudest = std::max(loudest, energy - energyUpTo[i - std::min(i, stretch)]);
    }
    // A sound shorter than the stretch is still divided by all of it, so it counts as quieter.
    return std::sqrt(loudest / double(stretch));
}

}  // namespace art::sounds
