#pragma once

#include <string>

#include "engine/audio/Playback.h"

namespace engine {

// Plays nothing, but keeps time by frames, so that sounds end when they would.
class SilentAudio : public Playback {
public:
    struct Started {
        std::string file;
        double time = 0;  // the sum of all frames' steps
        bool loop = false;
    };

    // The files started since the last call.
    std::vector<Started> takeStarted();

    void preload(std::string_view) override {}
    void uncacheAll() override {}
    void advance(double dt) override;

private:
    std::unique_ptr<Voice> open(std::string_view file, bool loop) override;

    std::vector<Started> started_;
    double time_ = 0;
};

}  // namespace engine
