#pragma once

#include <map>
#include <memory>
#include <mutex>
#include <vector>

#include "engine/audio/Audio.h"

namespace engine {

// One started file, as a backend plays it. It is made standing still, and falls silent when it is destroyed.
class Voice {
public:
    virtual ~Voice() = default;

    virtual void setRunning(bool running) = 0;
    virtual void setVolume(float volume) = 0;
    virtual void seek(double seconds) = 0;
    virtual bool advance(double dt) = 0;  // each frame while it runs; false once it has played to its end
};

// What all backends share: ids, pauses, volumes and finish callbacks. A backend only makes voices.
class Playback : public Audio {
public:
    SoundId play(std::string_view file, bool loop, float volume) override;
    void onFinished(SoundId id, std::function<void()> callback) override;
    void stop(SoundId id) override;
    void pause(SoundId id) override;
    void resume(SoundId id) override;
    void setVolume(SoundId id, float volume) override;
    float volume(SoundId id) const override;
    void seek(SoundId id, double seconds) override;
    SoundState state(SoundId id) const override;

    void stopAll() override;
    void pauseAll() override;
    void resumeAll() override;
    void suspend(bool suspended) override;
    void advance(double dt) override;

protected:
    virtual std::unique_ptr<Voice> open(std::string_view file, bool loop) = 0;  // null when it cannot be played

private:
    struct Sound {
        std::unique_ptr<Voice> voice;
        float volume = 0;
        bool paused = false;
        std::function<void()> finished;
    };

    template <class Change>
    void change(SoundId id, Change change);
    void setPaused(Sound& sound, bool paused);
    std::vector<SoundId> advanceVoices(double dt);

    mutable std::mutex mutex_;  // pauseAll and resumeAll come from any thread
    std::map<SoundId, Sound> sounds_;
    SoundId nextId_ = 0;
    bool suspended_ = false;
};

}  // namespace engine
