#pragma once

#include <array>

#include "sounds/Signal.h"

namespace art::sounds {

// A stereo recording of fixed length. In a loop, what rings past the end goes on at the start, so there is no seam.
class Mix {
public:
    Mix(double seconds, bool loop);

    void add(const Samples& sound, double at, double gain, double pan);  // pan: -1 is left, 1 right
    // Adds the room, brings the whole to the loudness that all sounds share, plus `decibels`, and ends it softly.
    void finish(double room, double decibels);

    const std::array<Samples, 2>& sides() const { return sides_; }
    size_t length() const { return sides_[0].size(); }

private:
    void addRoom(double amount);
    void fadeOut();
    void setLoudness(double decibels);

    std::array<Samples, 2> sides_;
    bool loop_;
};

}  // namespace art::sounds
