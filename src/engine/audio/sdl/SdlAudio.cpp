/*
 * Plays sounds through SDL_mixer in one of two ways, which open() picks by the file's length and
 * by what is already decoded. A decoded file plays on a channel of its own, marked in taken_, and
 * its data is shared through chunks_. Other files go through the mixer's single music stream, and
 * heard_ points to the voice that has it. Voices hold references to taken_ and heard_, so all must
 * be gone before those are. Both kinds rely on Playback to advance them just while they run.
 */
#include "engine/audio/sdl/SdlAudio.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <array>
#include <cmath>

#include "engine/audio/OggLength.h"
#include "engine/audio/Playback.h"
#include "engine/core/NameTable.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

constexpr int sampleRate = 44100, speakers = 2, bufferSamples = 1024;
// Counts both speakers together: 2 times 2 bytes make 4.
constexpr int bytesPerSample = speakers * sizeof(Sint16);
constexpr int channelCount = 32;
constexpr double longestDecoded = 7;  // seconds
constexpr int forever = -1;

using Chunk = std::shared_ptr<Mix_Chunk>;

// Half the volume sounds half as loud, which is 10 decibels less. Only 0 is silent.
int mixerVolume(float volume) {
    constexpr double hearing = 5 / 3.;
    return int(std::ceil(std::pow(volume, hearing) * MIX_MAX_VOLUME));
}

// A decoded file on a channel that is its own for as long as it lives.
class ChunkVoice : public Voice {
public:
    // rest_ copies the chunk's header but points into the same samples, so chunk_ must be held for
    // as long as the voice lives.
    ChunkVoice(Chunk chunk, bool loop, int channel, bool& taken)
        : chunk_(std::move(chunk)), rest_(*chunk_), loop_(loop), channel_(channel), taken_(taken) {
        taken_ = true;
    }
    ~ChunkVoice() override {
        // The channel has to stop before rest_, which it plays from, is destroyed; then it can be
        // given away.
        Mix_HaltChannel(channel_);
        taken_ = false;
    }

    void setRunning(bool running) override {
        running_ = running;
        if (!running) return Mix_Pause(channel_);
        if (started_) return Mix_Resume(channel_);
        started_ = true;
        // The mixer repeats just what it was given. After a seek that is a part of the file, so it
        // is played once, and advance then starts the loop over from 0.
        Mix_PlayChannel(channel_, &rest_, loop_ && rest_.alen == chunk_->alen ? forever : 0);
    }

    void setVolume(float volume) override { Mix_Volume(channel_, mixerVolume(volume)); }

    // The mixer cannot seek in a chunk: it is given the rest as one of its own.
    void seek(double seconds) override {
        Mix_HaltChannel(channel_);
        // Rounds down to whole samples so that the speakers are not swapped: 0.5 s skips 22050
        // samples, or 88200 bytes. A time beyond the end skips everything.
        const auto skipped = Uint32(std::min<double>(std::floor(seconds * sampleRate) * bytesPerSample, chunk_->alen));
        rest_.abuf = chunk_->abuf + skipped;
        rest_.alen = chunk_->alen - skipped;
        // Makes setRunning play the new rest instead of resuming. If the voice is paused, the
        // channel stays halted until it runs again.
        started_ = false;
        setRunning(running_);
    }

    bool advance(double) override {
        if (Mix_Playing(channel_)) return true;
        if (loop_) seek(0);
        return loop_;
    }

private:
    Chunk chunk_;
    Mix_Chunk rest_;
    bool loop_, running_ = false, started_ = false;
    int channel_;
    bool& taken_;
};

// A file that is read while it plays. The mixer has one such stream: a voice that has lost it keeps time, and takes it
// back when it is free.
class StreamVoice : public Voice {
public:
    StreamVoice(Mix_Music* music, bool loop, double length, StreamVoice*& heard)
        : music_(music), loop_(loop), length_(length), heard_(heard) {}
    ~StreamVoice() override {
        if (isHeard()) heard_ = nullptr;
        Mix_FreeMusic(music_);
    }

    void setRunning(bool running) override {
        running_ = running;
        // The first start takes the stream even from a voice that is being heard. A later resume
        // does not: a voice that has lost the stream waits for advance to get it back.
        if (running && !started_) return takeStream();
        if (isHeard()) running ? Mix_ResumeMusic() : Mix_PauseMusic();
    }

    void setVolume(float volume) override {
        volume_ = mixerVolume(volume);
        if (isHeard()) Mix_VolumeMusic(volume_);
    }

    void seek(double seconds) override {
        // Kept even when the voice is not heard, as takeStream starts from here.
        time_ = seconds;
        if (isHeard()) Mix_SetMusicPosition(seconds);
    }

    bool advance(double dt) override {
        // Counted while heard as well, so the place is known if the stream is lost. A loop wraps
        // round: at length 30, 29.99 plus 0.02 gives 0.01.
        time_ = loop_ ? std::fmod(time_ + dt, length_) : time_ + dt;
        // While the voice is heard the mixer says when it ends; otherwise the counted time does.
        if (isHeard()) return Mix_PlayingMusic();
        if (time_ >= length_) return false;
        // A paused voice does not keep the stream from one that runs.
        if (!heard_ || !heard_->running_) takeStream();
        return true;
    }

private:
    bool isHeard() const { return heard_ == this; }

    void takeStream() {
        started_ = true;
        heard_ = this;
        Mix_HaltMusic();
        Mix_VolumeMusic(volume_);
        // Used for its start position, with a fade of 0 ms. For music a count of 1 plays once,
        // whereas for a channel that is 0.
        Mix_FadeInMusicPos(music_, loop_ ? forever : 1, 0, time_);
    }

    Mix_Music* music_;
    bool loop_, running_ = false, started_ = false;
    double length_, time_ = 0;
    int volume_ = 0;
    StreamVoice*& heard_;
};

// The length of a file that is too long to keep decoded.
std::optional<double> streamedLength(const std::string& path, bool loop) {
    constexpr double unknownLoop = 3600;
    const double length = oggLength(path).value_or(loop ? unknownLoop : 0);
    return length > longestDecoded ? std::optional(length) : std::nullopt;
}

class SdlAudio : public Playback {
public:
    SdlAudio() { Mix_AllocateChannels(channelCount); }
    ~SdlAudio() override {
        // Must come first: the voices' destructors use the mixer, taken_ and heard_, which would
        // be gone by the time Playback destroyed its sounds.
        stopAll();
        chunks_.clear();
        Mix_CloseAudio();
        Mix_Quit();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }

    void preload(std::string_view file) override {
        const std::string path = Files::get().fullPath(file);
        // Decodes Ogg files short enough to be kept. Long ones and other formats are left until
        // they are played.
        if (oggLength(path) && !streamedLength(path, false)) decoded(path);
    }

    // Voices still playing share ownership of their chunk, so its samples stay until they end.
    void uncacheAll() override { chunks_.clear(); }

private:
    std::unique_ptr<Voice> open(std::string_view file, bool loop) override {
        if (!Files::get().exists(file)) return nullptr;
        const std::string path = Files::get().fullPath(file);
        // A file already in chunks_ is played from there without being measured, even as a loop.
        if (const auto length = chunks_.contains(path) ? std::nullopt : streamedLength(path, loop)) {
            Mix_Music* music = Mix_LoadMUS(path.c_str());
            return music ? std::make_unique<StreamVoice>(music, loop, *length, heard_) : nullptr;
        }
        const Chunk chunk = decoded(path);
        const auto channel = std::ranges::find(taken_, false);
        if (!chunk || channel == taken_.end()) return nullptr;
        // The place in taken_ is also the mixer's channel number, and the voice marks and clears
        // that entry itself.
        return std::make_unique<ChunkVoice>(chunk, loop, int(channel - taken_.begin()), *channel);
    }

    Chunk decoded(const std::string& path) {
        const auto [entry, isNew] = chunks_.try_emplace(path);
        // A failed load stays in the table as null, so the file is not tried again until
        // uncacheAll.
        if (isNew) entry->second = Chunk(Mix_LoadWAV(path.c_str()), Mix_FreeChunk);
        return entry->second;
    }

    NameTable<Chunk> chunks_;
    std::array<bool, channelCount> taken_{};
    StreamVoice* heard_ = nullptr;
};

}  // namespace

std::unique_ptr<Audio> makeSdlAudio(const std::string& program) {
    SDL_SetHint(SDL_HINT_APP_NAME, program.c_str());
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) return nullptr;
    // With no change of format permitted, decoded samples have the very layout that
    // ChunkVoice::seek calculates with.
    constexpr int noOtherFormat = 0;
    if (Mix_OpenAudioDevice(sampleRate, AUDIO_S16SYS, speakers, bufferSamples, nullptr, noOtherFormat) == 0) {
        return std::make_unique<SdlAudio>();
    }
    // Undoes the start above. After a success SdlAudio's destructor does this instead.
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    return nullptr;
}

}  // namespace engine
