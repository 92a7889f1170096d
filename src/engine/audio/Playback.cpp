/*
 * Keeps the sounds in a map by id and passes each call on to the sound's voice, under one mutex.
 * Calls for an id that is not in the map do nothing. A sound's own pause and the suspension of all
 * are stored apart, and setPaused joins them. Each frame, advance removes the sounds that have
 * ended and calls their callbacks with the mutex released, so that these may call back into this
 * class.
 */
#include "engine/audio/Playback.h"

#include <algorithm>

#include "engine/core/Log.h"

namespace engine {

// Holds the mutex while `change` runs, so what is passed in must not call a method that locks
// again. Inside the body the name means the parameter, not this method.
template <class Change>
void Playback::change(SoundId id, Change change) {
    const std::lock_guard lock(mutex_);
    if (const auto found = sounds_.find(id); found != sounds_.end()) change(found->second);
}

// The caller must hold the mutex. A resume during suspension changes just the flag, and the voice
// runs once the suspension ends.
void Playback::setPaused(Sound& sound, bool paused) {
    sound.paused = paused;
    sound.voice->setRunning(!paused && !suspended_);
}

SoundId Playback::play(std::string_view file, bool loop, float volume) {
    if (suspended_ && !loop) return noSound;  // else all of that time would be heard at once in the end
    auto voice = open(file, loop);
    if (!voice) {
        logMissing("sound", file);
        return noSound;
    }
    const SoundId id = nextId_++;
    {
        // Released before setVolume and change, which lock the same mutex and would otherwise
        // block for ever.
        const std::lock_guard lock(mutex_);
        sounds_[id].voice = std::move(voice);
    }
    setVolume(id, volume);
    // Starts the voice, after its volume is set. Passing the sound's own flag keeps a pauseAll
    // that another thread made since the sound was added.
    change(id, [&](Sound& sound) { setPaused(sound, sound.paused); });
    return id;
}

void Playback::onFinished(SoundId id, std::function<void()> callback) {
    change(id, [&](Sound& sound) { sound.finished = std::move(callback); });
}

void Playback::stop(SoundId id) {
    const std::lock_guard lock(mutex_);
    // Destroying the voice silences it, and the finish callback goes with it uncalled.
    sounds_.erase(id);
}

void Playback::pause(SoundId id) {
    change(id, [&](Sound& sound) { setPaused(sound, true); });
}

void Playback::resume(SoundId id) {
    change(id, [&](Sound& sound) { setPaused(sound, false); });
}

void Playback::setVolume(SoundId id, float volume) {
    change(id, [&](Sound& sound) {
        sound.volume = volume > 0 ? std::min(volume, 1.f) : 0;
        sound.voice->setVolume(sound.volume);
    });
}

float Playback::volume(SoundId id) const {
    const std::lock_guard lock(mutex_);
    const auto found = sounds_.find(id);
    return found == sounds_.end() ? 0 : found->second.volume;
}

void Playback::seek(SoundId id, double seconds) {
    change(id, [&](Sound& sound) { sound.voice->seek(std::max(0., seconds)); });
}

SoundState Playback::state(SoundId id) const {
    const std::lock_guard lock(mutex_);
    const auto found = sounds_.find(id);
    if (found == sounds_.end()) return SoundState::over;
    return found->second.paused ? SoundState::paused : SoundState::playing;
}

void Playback::stopAll() {
    const std::lock_guard lock(mutex_);
    sounds_.clear();
}

void Playback::pauseAll() {
    const std::lock_guard lock(mutex_);
    for (auto& [id, sound] : sounds_) setPaused(sound, true);
}

void Playback::resumeAll() {
    const std::lock_guard lock(mutex_);
    for (auto& [id, sound] : sounds_) setPaused(sound, false);
}

void Playback::suspend(bool suspended) {
    const std::lock_guard lock(mutex_);
    suspended_ = suspended;
    // Applies each sound's own flag again, so what was paused before the suspension stays paused
    // after it.
    for (auto& [id, sound] : sounds_) setPaused(sound, sound.paused);
}

// Only collects the ids: erasing here would upset the loop over the map. Voices that are paused or
// suspended are not advanced, so their time stands still.
std::vector<SoundId> Playback::advanceVoices(double dt) {
    const std::lock_guard lock(mutex_);
    std::vector<SoundId> ended;
    for (auto& [id, sound] : sounds_) {
        if (!suspended_ && !sound.paused && !sound.voice->advance(dt)) ended.push_back(id);
    }
    return ended;
}

void Playback::advance(double dt) {
    // Each is looked up afresh: a callback may stop a sound that ended in the same frame.
    for (const SoundId id : advanceVoices(dt)) {
        std::function<void()> finished;
        // Taken out first because stop destroys the sound. If an earlier callback has already
        // stopped this id, nothing is found and `finished` stays empty.
        change(id, [&](Sound& sound) { finished = std::move(sound.finished); });
        stop(id);
        if (finished) finished();
    }
}

}  // namespace engine
