/*
 * Reads melodies, keys and chords from short texts and turns them into key numbers, counted in
 * semitones with middle C at 60. A melody is a row of steps, and a passage sets a chord beside
 * each step after checking that the bars of both texts match. Text that it cannot read is refused
 * with an exception that quotes it.
 */
#include "sounds/Score.h"

#include <algorithm>
#include <cctype>
#include <map>
#include <stdexcept>
#include <string>

#include "core/Strings.h"

namespace art::sounds {
namespace {

constexpr int middleC = 60, octave = 12;

// Semitones above the root, found by what is left of a chord's name once the root is taken off;
// nothing left means the first kind.
const std::map<std::string_view, std::vector<int>> chordKinds = {
    {"", {0, 4, 7}},       {"m", {0, 3, 7}},        {"sus", {0, 5, 7}},  {"7", {0, 4, 7, 10}},
    {"m7", {0, 3, 7, 10}}, {"maj7", {0, 4, 7, 11}}, {"open", {0, 2, 7}},
};

[[noreturn]] void refuse(std::string_view what, std::string_view text) {
    throw std::runtime_error(std::string(what) + ": \"" + std::string(text) + '"');
}

int semitoneOf(char letter) {
    // The position in the text is the semitone: c is 0, e 4, f 5, b 11. The blanks stand for the
    // keys between, so a blank has to be refused even though it is found.
    const size_t semitone = std::string_view("c d ef g a b").find(char(std::tolower(letter)));
    if (semitone == std::string_view::npos || letter == ' ') refuse("no note", {&letter, 1});
    return int(semitone);
}

// Takes the letter, with its sharp or flat, off the front.
int takeSemitone(std::string_view& name) {
    // An empty name is passed on as a blank and so refused before anything is cut off.
    const int plain = semitoneOf(name.empty() ? ' ' : name[0]);
    name.remove_prefix(1);
    // Gives 1, -1 or 0. The sum may leave the octave: "cb" is -1 and "b#" is 12.
    const int shift = name.starts_with('#') - name.starts_with('b');
    if (shift != 0) name.remove_prefix(1);
    return plain + shift;
}

// The remainder of a negative number is negative here, so -1 needs the added octave to become 11.
int withinOctave(int semitones) { return (semitones % octave + octave) % octave; }

}  // namespace

// A dot is a rest, a dash lengthens the note before it, and a sharp raises it without taking time;
// blanks are skipped. In "c-.e#" the c lasts from step 0 through 1, and the raised e starts at
// step 3.
std::vector<ScoreNote> readSteps(std::string_view text) {
    std::vector<ScoreNote> notes;
    int step = 0;
    for (const char sign : text) {
        if (sign == ' ') continue;
        // A note still sounds if it ends just where the next step begins. After a rest it doesn't,
        // so "c.-" is refused.
        const bool sounding = !notes.empty() && notes.back().step + notes.back().steps == step;
        if ((sign == '-' || sign == '#') && !sounding) refuse("a sign follows no note", text);
        if (sign == '#') {
            ++notes.back().sharps;
            continue;
        }
        if (sign == '-') ++notes.back().steps;
        if (sign != '-' && sign != '.') notes.push_back({.sign = sign, .step = step});
        ++step;
    }
    return notes;
}

// Must count the same signs that move readSteps() on by a step.
int stepCount(std::string_view text) {
    return int(std::ranges::count_if(text, [](char sign) { return sign != ' ' && sign != '#'; }));
}

// A capital letter is an octave higher: "c" is 60, "C" 72.
int keyOf(const ScoreNote& note) {
    return middleC + semitoneOf(note.sign) + note.sharps + (std::isupper(note.sign) ? octave : 0);
}

// Exactly one digit must follow the letter and its sharp or flat: "a4" is 60 + 9 = 69, "c3" is 48.
int keyNamed(std::string_view name) {
    const int semitone = takeSemitone(name);
    if (name.size() != 1 || !std::isdigit(name[0])) refuse("no octave", name);
    return middleC + semitone + (name[0] - '4') * octave;
}

// Taking the root shortens the name, so the body sees only the kind: "F#m7" leaves 6 and "m7".
Chord::Chord(std::string_view name, int transposition) : root_(takeSemitone(name) + transposition) {
    const auto kind = chordKinds.find(name);
    if (kind == chordKinds.end()) refuse("no kind of chord", name);
    intervals_ = kind->second;
}

bool Chord::has(int key) const { return std::ranges::count(intervals_, withinOctave(key - root_)) > 0; }

// The chosen tone of the chord at or above lowest, less than an octave up: for the tone e, 60
// gives 64 and 65 gives 76.
int Chord::toneFrom(int lowest, size_t which) const {
    return lowest + withinOctave(root_ + intervals_.at(which) - lowest);
}

// Index 0 is the first key of the chord from lowest up, and a negative index counts as 0. In C
// major from 60, index 3 passes 60, 64 and 67 and gives 72.
int Chord::keyAbove(int lowest, int index) const {
    for (int key = lowest;; ++key) {
        if (has(key) && index-- <= 0) return key;
    }
}

Passage::Passage(std::string_view melodyText, std::string_view chordText, int barSteps, int transposition)
    : melody(readSteps(melodyText)) {
    const auto bars = split(melodyText, " "), barChords = split(chordText, " ");
    if (bars.size() != barChords.size()) refuse("every bar needs its chords", chordText);
    for (size_t bar = 0; bar < bars.size(); ++bar) {
        if (stepCount(bars[bar]) != barSteps) refuse("a bar has " + std::to_string(barSteps) + " steps", bars[bar]);
        const auto names = split(barChords[bar], "/");
        for (int step = 0; step < barSteps; ++step) {
            // Spreads the chords of a bar over its steps as evenly as whole steps allow: three
            // chords in eight steps get 3, 3 and 2.
            chords.emplace_back(names[size_t(step) * names.size() / size_t(barSteps)], transposition);
        }
    }
}

}  // namespace art::sounds
