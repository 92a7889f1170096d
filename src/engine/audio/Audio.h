#pragma once

#include <functional>
#include <string_view>

#include "engine/core/Service.h"

namespace engine {

using SoundId = int;
inline constexpr SoundId noSound = -1;

enum class SoundState { playing, paused, over };

// Plays sound files. Main thread only, but for pauseAll and resumeAll.
class Audio : public Service<Audio> {
public:
    virtual ~Audio() = default;

    // noSound for a missing file. While suspended only loops begin, to be heard afterwards.
    virtual SoundId play(std::string_view file, bool loop, float volume) = 0;
    // Called when the sound has played to its end: never for a loop, never after a stop.
    virtual void onFinished(SoundId id, std::function<void()> callback) = 0;
    virtual void stop(SoundId id) = 0;
    virtual void pause(SoundId id) = 0;
    virtual void resume(SoundId id) = 0;
    virtual void setVolume(SoundId id, float volume) = 0;
    virtual float volume(SoundId id) const = 0;
    virtual void seek(SoundId id, double seconds) = 0;
    virtual SoundState state(SoundId id) const = 0;

    virtual void stopAll() = 0;
    virtual void pauseAll() = 0;
    virtual void resumeAll() = 0;
    virtual void preload(std::string_view file) = 0;
    virtual void uncacheAll() = 0;

    // For the stage: silence while the loop stands still, whatever the game has paused; and the frame's step.
    virtual void suspend(bool suspended) = 0;
    virtual void advance(double dt) = 0;
};

}  // namespace engine
