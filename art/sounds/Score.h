#pragma once

#include <string_view>
#include <vector>

namespace art::sounds {

// The notation of data/sounds/README.md. Time counts in steps (eighth notes), pitch in keys (60 is the middle C).
// What cannot be read throws std::runtime_error.

struct ScoreNote {
    char sign;
    int sharps = 0;
    int step = 0, steps = 1;
};

// A sign a step: "-" holds the note before it, "." rests; "#" and blanks take no time.
std::vector<ScoreNote> readSteps(std::string_view text);
int stepCount(std::string_view text);

// "c" to "b" from the middle C, "C" to "B" above them.
int keyOf(const ScoreNote& note);
// "c5", "f#4".
int keyNamed(std::string_view name);

class Chord {
public:
    Chord(std::string_view name, int transposition);  // "C", "Am", "G7", "Bb", "Dsus"

    bool has(int key) const;
    // The first root, third or fifth (0, 1, 2) at or above that key.
    int toneFrom(int lowest, size_t which) const;
    // The chord's keys counted upwards from that key, from 0.
    int keyAbove(int lowest, int index) const;
    int size() const { return int(intervals_.size()); }

private:
    int root_;
    std::vector<int> intervals_;
};

// One stretch of a tune.
struct Passage {
    Passage(std::string_view melody, std::string_view chords, int barSteps, int transposition);

    std::vector<ScoreNote> melody;
    std::vector<Chord> chords;  // one for every step
};

}  // namespace art::sounds
