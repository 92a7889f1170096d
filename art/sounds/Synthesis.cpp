/*
 * Synthesizes one note on one instrument, as samples. The function play picks the voice for the
 * kind of instrument; the voices add up fading partials, run a gliding wave or filter seeded
 * noise, and shape then lays the envelope over the sum. The envelope comes last, so breath and
 * tone rise and fall together. Finally play divides by the measured loudness, so that a caller's
 * gain means the same whatever the instrument.
 */
#include <algorithm>
#include <cmath>
#include <complex>

#include "sounds/Instruments.h"

namespace art::sounds {
namespace {

constexpr double highestHertz = 12000;
constexpr double decaysUntilSilent = 8;
constexpr double strikeSeconds = 0.002;
constexpr double vibratoHertz = 5.4, vibratoOnset = 0.35;
constexpr size_t samplesPerTuning = 16;

double timeOf(size_t sample) { return double(sample) / sampleRate; }

// The value at that share of the way through the points, rounding each corner.
double along(const std::vector<double>& points, double share) {
    // The points must not be empty. Halfway from 110 to 55 gives 82.5, but a quarter of the way
    // only 101.4, as the curve starts flat. A share beyond 1 stays at the last point.
    const double place = std::min(share, 1.) * double(points.size() - 1);
    const auto index = size_t(place);
    if (index + 1 >= points.size()) return points.back();
    const double part = place - double(index);
    return std::lerp(points[index], points[index + 1], part * part * (3 - 2 * part));
}

// Rise and fall are quarter waves: where one note's release lies over the next one's attack, their power stays even.
void shape(Samples& samples, const Envelope& envelope) {
    // The release is counted back from the end, so the samples must already include its time.
    const double end = timeOf(samples.size());
    const auto ramp = [](double share) { return share < 1 ? std::sin(share * fullTurn / 4) : 1; };
    for (size_t i = 0; i < samples.size(); ++i) {
        const double time = timeOf(i);
        double level = ramp(time / envelope.attack) * ramp((end - time) / envelope.release);
        if (envelope.decay > 0) level *= std::exp(-time / envelope.decay);
        if (envelope.flutterDepth > 0) {
            level *= 1 - envelope.flutterDepth * (0.5 - 0.5 * std::cos(fullTurn * envelope.flutterHertz * time));
        }
        samples[i] *= float(level);
    }
}

void addPartial(Samples& samples, double hertz, const Partial& partial) {
    if (hertz * partial.ratio > highestHertz) return;
    // Each multiplication turns the wave by one sample and shrinks it, to 1/e after the decay
    // time. Starting on the real axis, it begins at 0 without a click.
    const auto step = std::polar(std::exp(-timeOf(1) / partial.decay), fullTurn * hertz * partial.ratio / sampleRate);
    std::complex<double> wave = partial.gain;
    const size_t count = std::min(samples.size(), samplesIn(partial.decay * decaysUntilSilent));
    for (size_t i = 0; i < count; ++i, wave *= step) samples[i] += float(wave.imag());
}

// One wave with those overtones, gliding through the note's pitches.
Samples tone(const Note& note, double release, const std::vector<double>& overtones, double vibrato) {
    Samples samples(samplesIn(note.seconds + release));
    // Overtones above 12000 hertz are left out, judged by the highest pitch of the glide: at 440
    // hertz 27 remain at most.
    const size_t count = std::min(overtones.size(), size_t(highestHertz / std::ranges::max(note.hertz)));
    std::complex<double> wave = 1, step;
    for (size_t i = 0; i < samples.size(); ++i, wave *= step) {
        if (i % samplesPerTuning == 0) {
            const double time = timeOf(i);
            // The bend counts in semitones and grows to its full depth over 0.35 seconds.
            const double bend = vibrato * std::min(1., time / vibratoOnset) * std::sin(fullTurn * vibratoHertz * time);
            step =
                std::polar(1., fullTurn * along(note.hertz, time / note.seconds) * std::exp2(bend / 12) / sampleRate);
        }
        // Each overtone follows from the two below it.
        double below = 0, sine = wave.imag(), sum = 0;
        for (size_t n = 0; n < count; ++n) {
            sum += overtones[n] * sine;
            // sin((n+1)x) = 2 cos(x) sin(nx) - sin((n-1)x), which holds only while the wave keeps
            // a length of 1.
            const double above = 2 * wave.real() * sine - below;
            below = sine;
            sine = above;
        }
        samples[i] = float(sum);
    }
    return samples;
}

void addNoise(Samples& samples, double gain, uint64_t seed) {
    Chance chance(seed);
    for (float& sample : samples) sample += float(gain * chance.next());
}

// Adds to what is there, so that bands can be stacked. The source must be no shorter than the
// samples.
void addBand(Samples& samples, const Samples& source, const std::vector<double>& hertz, double sharpness) {
    BandPass band;
    for (size_t i = 0; i < samples.size(); ++i) {
        if (i % samplesPerTuning == 0) band.tune(along(hertz, double(i) / double(samples.size())), sharpness);
        samples[i] += float(band.pass(source[i]));
    }
}

Samples voice(const Struck& struck, const Note& note) {
    const double longest = std::ranges::max(struck.partials, {}, &Partial::decay).decay;
    // The note's own seconds do not count: with a longest decay of 0.5 seconds the sound lasts 3.
    Samples samples(samplesIn(longest * decaysUntilSilent * 0.75));
    for (const Partial& partial : struck.partials) addPartial(samples, note.hertz[0], partial);
    shape(samples, {strikeSeconds, 0, longest});
    return samples;
}

Samples voice(const Plucked& string, const Note& note) {
    constexpr int overtoneCount = 18;
    Samples samples(samplesIn(note.seconds + string.release));
    for (int n = 1; n <= overtoneCount; ++n) {
        // Plucked at its middle, a place of 0.5, the string loses its even overtones: the sine is
        // 0 there.
        const double gain = std::sin(fullTurn / 2 * n * string.place) / std::pow(n, string.dullness);
        // Higher overtones die sooner, more so on high notes: at 400 hertz and a damping of 0.5
        // the third lasts half as long as the first.
        const double decay = string.decay / (1 + string.damping * (n - 1) * std::sqrt(note.hertz[0] / 400));
        addPartial(samples, note.hertz[0], {double(n), gain, decay});
    }
    shape(samples, {2 * strikeSeconds, 0, string.release});
    return samples;
}

Samples voice(const Blown& pipe, const Note& note) {
    Samples samples = tone(note, pipe.envelope.release, pipe.overtones, pipe.vibrato);
    Samples air(samples.size());
    addNoise(air, pipe.breath, note.seed);
    // The breath is heard around the octave above the note.
    if (pipe.breath > 0) addBand(samples, air, {2 * note.hertz[0]}, 1.5);
    shape(samples, pipe.envelope);
    return samples;
}

Samples voice(const Sung& throat, const Note& note) {
    std::vector<double> overtones;
    // Overtones of 1/n make a sawtooth, rich enough for the two bands below to have something to
    // pick out.
    for (int n = 1; n <= 30; ++n) overtones.push_back(1. / n);
    Samples source = tone(note, throat.envelope.release, overtones, throat.vibrato);
    addNoise(source, throat.breath, note.seed);
    Samples samples(source.size());
    addBand(samples, source, throat.jaw, 4);
    addBand(samples, source, throat.tongue, 6);
    shape(samples, throat.envelope);
    return samples;
}

Samples voice(const Rustle& rustle, const Note& note) {
    Samples noise(samplesIn(note.seconds + rustle.envelope.release)), wide(noise.size()), samples(noise.size());
    addNoise(noise, 1, note.seed);
    addBand(wide, noise, note.hertz, 1);  // one band alone leaves a hiss
    addBand(samples, wide, note.hertz, rustle.sharpness);
    shape(samples, rustle.envelope);
    return samples;
}

}  // namespace

Samples play(const Instrument& instrument, const Note& note) {
    constexpr double heardOver = 0.3;
    Samples samples = std::visit([&](const auto& kind) { return voice(kind, note); }, instrument);
    const double level = loudness(samples, heardOver);
    // Silence has no level to divide by, so it comes back empty.
    if (level == 0) return {};
    for (float& sample : samples) sample /= float(level);
    return samples;
}

}  // namespace art::sounds
