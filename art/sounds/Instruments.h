#pragma once

#include <string_view>
#include <variant>
#include <vector>

#include "sounds/Signal.h"

namespace art::sounds {

// Times are seconds. A decay is the time in which a level falls to about a third.

struct Partial {
    double ratio, gain, decay;
};

// A bar, bell or skin: rings out, however short the note.
struct Struck {
    std::vector<Partial> partials;
};

// A string: high overtones die first, and the hand stops it after the note.
struct Plucked {
    double place;     // along the string
    double dullness;  // how steeply the overtones fall off
    double decay, damping, release;
};

struct Envelope {
    double attack, decay, release;  // a decay of 0 holds the level
    double flutterHertz = 0, flutterDepth = 0;
};

// A pipe, reed or bow. It follows a glide, as do the next two.
struct Blown {
    Envelope envelope;
    std::vector<double> overtones;
    double vibrato = 0;  // semitones
    double breath = 0;
};

// A throat, and the two resonances of a mouth that moves through the given shapes.
struct Sung {
    Envelope envelope;
    std::vector<double> jaw, tongue;  // hertz
    double vibrato = 0, breath = 0;
};

// Noise round the pitch.
struct Rustle {
    Envelope envelope;
    double sharpness;
};

using Instrument = std::variant<Struck, Plucked, Blown, Sung, Rustle>;

// Throws std::runtime_error for an unknown name.
const Instrument& instrumentNamed(std::string_view name);

struct Note {
    std::vector<double> hertz;  // several: a glide through them
    double seconds = 0;
    uint64_t seed = 0;  // of its noise
};

// All instruments come out equally loud, and begin and end in silence.
Samples play(const Instrument& instrument, const Note& note);

}  // namespace art::sounds
