/*
 * Turns a row's text into a stereo sound: the text is split into layers, each layer into an
 * instrument, its pitches and options, and the notes are added to one mix, which is then finished.
 * Chance is seeded from the text of the layer, so the same row sounds the same each time, and
 * editing one layer leaves the strays of the others alone.
 */
#include "sounds/Effect.h"

#include <algorithm>
#include <cctype>
#include <map>
#include <stdexcept>

#include "core/Strings.h"
#include "sounds/Instruments.h"
#include "sounds/Score.h"

namespace art::sounds {
namespace {

// One instrument's share of an effect; data/sounds/README.md tells the options.
struct Layer {
    const Instrument* instrument = nullptr;
    // The outer list holds the notes in turn, each inner one the hertz that a note glides through.
    std::vector<std::vector<double>> pitches;
    double at = 0, hold = 0.1, step = 0.1, times = 1, gain = 1, fade = 1, loose = 0;
};

// Pointers to members let readLayer() write an option straight into its field by name.
const std::map<std::string_view, double Layer::*> options = {
    {"at", &Layer::at},     {"hold", &Layer::hold}, {"step", &Layer::step},   {"times", &Layer::times},
    {"gain", &Layer::gain}, {"fade", &Layer::fade}, {"loose", &Layer::loose},
};

double numberFrom(const std::string& text) {
    const auto number = numberIn<double>(text);
    if (!number) throw std::runtime_error("\"" + text + "\" is no number");
    return *number;
}

// A pitch that starts with a digit is in hertz, any other is a key: "440>c5" glides from 440 hertz
// to the key c5.
std::vector<double> readGlide(std::string_view text) {
    std::vector<double> hertz;
    for (const std::string& pitch : split(text, ">")) {
        hertz.push_back(std::isdigit(pitch[0]) ? numberFrom(pitch) : hertzOf(keyNamed(pitch)));
    }
    return hertz;
}

// After the instrument, "c5,e5>g5 times=2" gives two pitches played twice round, so four notes:
// c5, the glide, c5, the glide.
Layer readLayer(const std::string& text) {
    const auto words = split(text, " ");
    if (words.size() < 2) throw std::runtime_error("a layer needs an instrument and its pitches: " + text);
    Layer layer{&instrumentNamed(words[0])};
    for (const std::string& glide : split(words[1], ",")) layer.pitches.push_back(readGlide(glide));
    for (size_t i = 2; i < words.size(); ++i) {
        const auto parts = split(words[i], "=");
        if (parts.size() != 2 || !options.contains(parts[0])) throw std::runtime_error("no option: " + words[i]);
        layer.*options.at(parts[0]) = numberFrom(parts[1]);
    }
    return layer;
}

void addLayer(Mix& mix, const Layer& layer, uint64_t seed) {
    Chance chance(seed);
    // With loose at 0 every stray is 0, and the notes come exactly on time, in tune and from the
    // middle.
    const auto stray = [&](double most) { return layer.loose * most * chance.next(); };
    double gain = layer.gain;
    // A fraction in times is cut off. With a gain of 1 and a fade of 0.5, the notes get 1, 0.5,
    // 0.25 and so on.
    for (size_t i = 0; i < size_t(layer.times) * layer.pitches.size(); ++i, gain *= layer.fade) {
        Note note{layer.pitches[i % layer.pitches.size()], layer.hold, seed + i};
        // One factor for the whole glide, so its intervals stay true.
        const double detuning = 1 + stray(0.15);
        for (double& hertz : note.hertz) hertz *= detuning;
        const double at = layer.at + (double(i) + stray(0.5)) * layer.step;
        const double strength = 1 + stray(0.6);
        // Mix::add() takes the root of 1 - pan and 1 + pan, so pan must stay between -1 and 1.
        mix.add(play(*layer.instrument, note), at, gain * strength, std::clamp(stray(0.8), -1., 1.));
    }
}

}  // namespace

Mix playEffect(const Row& effect, double seconds, bool loop) {
    constexpr double room = 0.35;
    Mix mix(seconds, loop);
    for (const std::string& layer : split(effect["layers"], " | ")) addLayer(mix, readLayer(layer), hashOf(layer));
    mix.finish(room, effect.number("level"));
    return mix;
}

}  // namespace art::sounds
