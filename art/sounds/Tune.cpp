/*
 * Arranges one tune as a mix. Band reads the passages, sizes the mix by the form, and walks
 * through the form letter by letter: each letter selects a passage and the parts that play over
 * it. The parts count their steps from the passage's start; sound finds or makes the samples for a
 * key, and place sets them into the mix at start_ plus the step. So passage_ must be set before
 * the parts play, and start_ moves on only after the last of them.
 */
#include "sounds/Tune.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <ranges>
#include <stdexcept>
#include <tuple>

#include "core/Strings.h"
#include "sounds/Instruments.h"
#include "sounds/Score.h"

namespace art::sounds {
namespace {

// Parts take chord tones at or above these keys, so the bass stays within the octave from 38 to
// 49.
constexpr int lowestBassKey = 38, lowestChordKey = 53, lowestPadKey = 55;
constexpr double strumSeconds = 0.011;
constexpr double room = 0.75;
constexpr double belowEffects = -5;  // decibels: a tune is heard for hours

// Where a player sits, and how loud.
struct Seat {
    double gain, pan;
};
constexpr Seat melodySeat{1, 0.12}, harmonySeat{0.42, 0.45}, chordSeat{0.4, -0.45}, bassSeat{0.52, 0};
constexpr double padGain = 0.11;

// How one letter of a tune's form is played.
struct Section {
    const char* passage;           // the column that holds it
    const char *melody, *harmony;  // the columns that name their instruments
    bool pad;
    // Scales the gain of each drum; 0 leaves them out.
    double drums;
    int shortestNote = 1;  // a breather keeps only the melody's long notes
};
// clang-format off
const std::map<char, Section> sections = {
    {'a', {"verse",  "lead",   nullptr,  false, 0.6}},
    {'A', {"verse",  "lead",   "second", true,  1}},
    {'v', {"verse",  "second", nullptr,  false, 0.8}},
    {'b', {"bridge", "second", nullptr,  true,  0.7}},
    {'B', {"bridge", "lead",   "second", true,  1}},
    {'c', {"third",  "second", nullptr,  false, 0.5}},
    {'C', {"third",  "lead",   "second", true,  0.9}},
    {'r', {"verse",  nullptr,  "second", true,  0, 2}},
    {'q', {"third",  nullptr,  nullptr,  true,  0}},
};

struct Drum {
    const char* instrument;
    std::vector<double> hertz;
    Seat seat;
};
const std::map<char, Drum> drums = {
    {'k', {"thump",  {110, 55}, {0.3, 0}}},
    {'t', {"drum",   {92},      {0.55, -0.1}}},
    {'l', {"bongo",  {230},     {0.22, -0.3}}},
    {'h', {"bongo",  {345},     {0.2, 0.3}}},
    {'w', {"block",  {980},     {0.17, 0.5}}},
    {'b', {"brush",  {3200},    {0.17, -0.2}}},
    {'s', {"shaker", {6500},    {0.12, 0.55}}},
    {'j', {"sleigh", {6200},    {0.18, 0.4}}},
    {'c', {"coin",   {1750},    {0.14, -0.5}}},
};
// clang-format on

template <class T>
const T& lookUp(const std::map<char, T>& table, char sign, const char* what) {
    if (!table.contains(sign)) throw std::runtime_error(std::string("no ") + what + " is written " + sign);
    return table.at(sign);
}

const Section& sectionOf(char letter) { return lookUp(sections, letter, "section"); }

class Band {
public:
    // The members are initialized in the order of their declaration, and that order counts:
    // readPassages needs the bar and the transposition, formSteps needs the passages. At 4 beats a
    // bar has 8 steps; at tempo 120 a step lasts 0.25 seconds.
    Band(const Row& tune, const Row& style)
        : tune_(tune),
          style_(style),
          barSteps_(2 * style.positive("beats")),
          transposition_(tune.number("transpose")),
          stepSeconds_(30. / tune.positive("tempo")),
          swing_(style.number("swing") / 100.),
          passages_(readPassages()),
          chance_(hashOf(tune["key"])),
          mix_(formSteps() * stepSeconds_, true) {}

    // Moves the mix out, so a Band performs once, as a temporary.
    Mix perform() && {
        checkForm();
        for (const char letter : tune_["form"]) {
            const Section& section = sectionOf(letter);
            passage_ = &passageOf(section);
            if (section.melody) playMelody(tune_[section.melody]);
            if (section.harmony) playHarmony(section);
            if (section.pad) playPad();
            playBass();
            playChords(!section.melody && !section.harmony);
            if (section.drums > 0 && style_.has("drums")) playDrums(section.drums);
            start_ += passageSteps();
        }
        mix_.finish(room, belowEffects);
        return std::move(mix_);
    }

private:
    std::map<std::string, Passage> readPassages() const {
        std::map<std::string, Passage> passages;
        // A passage the tune lacks is left out here and becomes an error only when the form calls
        // for it.
        for (const std::string name : {"verse", "bridge", "third"})
            if (tune_.has(name))
                passages.try_emplace(name, tune_[name], tune_[name + "_chords"], barSteps_, transposition_);
        return passages;
    }

    // A tune is heard for hours, and a part that follows itself tires soonest: also where the loop begins anew.
    void checkForm() const {
        const std::string& form = tune_["form"];
        for (size_t i = 0; i < form.size(); ++i) {
            const bool last = i + 1 == form.size();
            const Section &section = sectionOf(form[i]), &next = sectionOf(form[last ? 0 : i + 1]);
            // Passages are compared, not letters: a and A both play the verse, so aAb fails, and
            // abA fails at the loop. A form of one letter follows itself too.
            if (&passageOf(section) == &passageOf(next))
                throw std::runtime_error(std::string("its ") + section.passage + " follows itself" +
                                         (last ? " where the loop begins anew" : ""));
        }
    }

    const Passage& passageOf(const Section& section) const {
        if (!passages_.contains(section.passage)) throw std::runtime_error(std::string("it has no ") + section.passage);
        return passages_.at(section.passage);
    }

    int passageSteps() const { return int(passage_->chords.size()); }
    const Chord& chordAt(int step) const { return passage_->chords[size_t(step)]; }

    int formSteps() const {
        size_t steps = 0;
        for (const char letter : tune_["form"]) steps += passageOf(sectionOf(letter)).chords.size();
        return int(steps);
    }

    // The pattern over and over, to the end of the passage.
    std::vector<ScoreNote> repeated(const std::string& pattern) const {
        const int steps = stepCount(pattern);
        // A length of 0 would also keep the loop below from ever ending.
        if (steps == 0 || steps % barSteps_ != 0) style_.fail("a pattern fills whole bars: " + pattern);
        std::vector<ScoreNote> notes;
        for (int start = 0; start < passageSteps(); start += steps) {
            for (ScoreNote note : readSteps(pattern)) {
                note.step += start;
                // In a passage of 32 steps, a pattern of 24 plays once in full, then only its
                // first 8 steps. A note that begins in time keeps its length, even past the end.
                if (note.step < passageSteps()) notes.push_back(note);
            }
        }
        return notes;
    }

    void playMelody(const std::string& instrument) {
        // The melody is kept as written and moved here; the chords take the transposition in when
        // they are read.
        for (const ScoreNote& note : passage_->melody)
            sound(instrument, keyOf(note) + transposition_, note, melodySeat);
    }

    // Each note until the next one begins.
    std::vector<ScoreNote> held(std::vector<ScoreNote> notes) const {
        // Going backwards, each note learns where the next begins: starts at 0, 4 and 6 in 8 steps
        // give lengths of 4, 2 and 2.
        int end = passageSteps();
        for (ScoreNote& note : std::views::reverse(notes)) {
            note.steps = end - note.step;
            end = note.step;
        }
        return notes;
    }

    // The chord's nearest tone that lies a third or more below, under the notes that the ear dwells on.
    void playHarmony(const Section& section) {
        for (const ScoreNote& note : section.melody ? passage_->melody : held(passage_->melody)) {
            const int melodyKey = keyOf(note) + transposition_;
            const Chord& chord = chordAt(note.step);
            if (note.steps < section.shortestNote || !chord.has(melodyKey)) continue;
            if (!section.melody) {
                // Here the harmony's instrument carries the melody itself, hence the higher gain.
                sound(tune_[section.harmony], melodyKey, note, {0.6, harmonySeat.pan});
            } else if (note.steps > 1 || note.step % 2 == 0) {
                // On a C chord, 72 in the melody leads past 69 and 68 to 67. Short notes off the
                // beat go without.
                int key = melodyKey - 3;
                while (!chord.has(key)) --key;
                sound(tune_[section.harmony], key, note, harmonySeat);
            }
        }
    }

    // A key is held for as long as the chords keep it.
    void playPad() {
        for (int key = lowestPadKey; key < lowestPadKey + 12; ++key) {
            for (int step = 0; step < passageSteps(); ++step) {
                // One run of steps makes one note. From C to Am, keys 60 and 64 sound on without a
                // new attack, while 55 ends and 57 begins. The step that ends a run lacks the key,
                // so the outer loop may pass over it.
                const int first = step;
                while (step < passageSteps() && chordAt(step).has(key)) ++step;
                const Seat seat{padGain, key % 2 ? 0.6 : -0.6};
                if (step > first) sound("strings", key, {.step = first, .steps = step - first}, seat);
            }
        }
    }

    void playBass() {
        for (const ScoreNote& note : repeated(style_["bass"])) {
            const Chord& chord = chordAt(note.step);
            // A chord that comes within the bar is announced by its root.
            const int barRoot = chordAt(note.step - note.step % barSteps_).toneFrom(lowestBassKey, 0);
            // Signs 1, 3 and 5 become 0, 1 and 2: root, third and fifth. Roots are compared, not
            // chords, so a change from C to C7 keeps the pattern.
            const size_t tone = barRoot == chord.toneFrom(lowestBassKey, 0) ? size_t(note.sign - '1') / 2 : 0;
            sound("bass", chord.toneFrom(lowestBassKey, tone), note, bassSeat);
        }
    }

    // Alone they are fuller: small speakers leave the bass out, and would have next to nothing to play. But who strums
    // often does it softly then, or it would be no quiet stretch.
    void playChords(bool alone) {
        const std::string& instrument = tune_["backing"];
        const std::vector<ScoreNote> strokes = repeated(style_["chords"]);
        const Seat seat{chordSeat.gain * (alone ? 1.25 : 1), chordSeat.pan};
        // Four times as many strokes halve the gain of each: 0.74 at one stroke in 4 steps, 0.37
        // at one a step.
        const double strumGain = alone ? 0.37 * std::sqrt(double(passageSteps()) / double(strokes.size())) : 0.65;
        const int octaves = alone ? 2 : 1;
        for (ScoreNote note : strokes) {
            const Chord& chord = chordAt(note.step);
            if (note.sign != 'x') {
                note.steps += 1;  // the notes of a broken chord run into each other
                sound(instrument, chord.keyAbove(lowestChordKey, note.sign - '1'), note, seat);
                continue;
            }
            // A C chord strums 55, 60 and 64, and alone also 67, 72 and 76, the last 0.055 seconds
            // late.
            for (int string = 0; string < octaves * chord.size(); ++string) {
                const int key = chord.keyAbove(lowestChordKey + 2, string);
                sound(instrument, key, note, {seat.gain * strumGain, seat.pan}, string * strumSeconds);
            }
        }
    }

    void playDrums(double gain) {
        // Each line is a pattern of its own over the same steps, so drums can strike together.
        for (const std::string& line : split(style_["drums"], " | ")) {
            for (const ScoreNote& note : repeated(line)) {
                const Drum& drum = lookUp(drums, note.sign, "drum");
                const Samples hit = play(instrumentNamed(drum.instrument), {drum.hertz, 0.08, uint64_t(note.step)});
                place(hit, note.step, {drum.seat.gain * gain, drum.seat.pan}, 0);
            }
        }
    }

    // A "+" behind the instrument plays an octave higher, and softer for it.
    void sound(std::string instrument, int key, const ScoreNote& note, Seat seat, double delay = 0) {
        if (instrument.ends_with('+')) {
            instrument.pop_back();
            key += 12;
            seat.gain *= 0.8;
        }
        constexpr double breathSeconds = 0.04;
        // Two steps at tempo 120 give 0.5 seconds less the breath: 0.46.
        const double seconds = timeOf(note.step + note.steps) - timeOf(note.step) - breathSeconds;
        // Swing makes a note's length depend on whether it begins on an even or an odd step, so
        // that is part of the key. An empty entry means not yet made.
        Samples& samples = played_[{instrument, key, note.steps, note.step % 2}];
        if (samples.empty()) samples = play(instrumentNamed(instrument), {{hertzOf(key)}, seconds, uint64_t(key)});
        place(samples, note.step, seat, delay);
    }

    // Like a player: stronger on the beat, and never quite even.
    void place(const Samples& samples, int step, Seat seat, double delay) {
        const double stress = step % barSteps_ == 0 ? 1 : step % 2 == 0 ? 0.9 : 0.78;
        // Between 0 and 0.008 seconds, so a note may be late but never early. The draws follow one
        // sequence: another one anywhere changes those that come after it.
        const double late = 0.004 * (1 + chance_.next());
        const double gain = seat.gain * stress * (1 + 0.08 * chance_.next());
        mix_.add(samples, timeOf(start_ + step) + delay + late, gain, seat.pan);
    }

    // With a swing of 0.2 and steps of 0.25 seconds, step 1 sounds at 0.3 instead of 0.25.
    double timeOf(int step) const { return (step + (step % 2 ? swing_ : 0)) * stepSeconds_; }

    // Both rows must outlive the Band.
    const Row &tune_, &style_;
    int barSteps_, transposition_;
    double stepSeconds_, swing_;
    std::map<std::string, Passage> passages_;
    Chance chance_;
    Mix mix_;
    std::map<std::tuple<std::string, int, int, int>, Samples> played_;
    const Passage* passage_ = nullptr;
    int start_ = 0;  // the step at which that passage begins
};

}  // namespace

Mix playTune(const Row& tune, const Row& style) { return Band(tune, style).perform(); }

}  // namespace art::sounds
