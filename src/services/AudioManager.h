#pragma once

#include <functional>
#include <mutex>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "engine/action/Action.h"
#include "engine/audio/Audio.h"
#include "engine/core/NameTable.h"
#include "engine/core/Service.h"

// Plays music and effects by name, and keeps the player's switches and volumes. An unknown name plays nothing.
class AudioManager : public engine::Service<AudioManager> {
public:
    AudioManager();
    ~AudioManager();

    bool loadConfigFile(std::string_view path);  // the table of names and files
    void preloadAll();
    void preloadBgm(std::string_view name = "");  // "" for all
    void preloadSfx(std::string_view name = "");

    // A piece that is playing already goes on.
    void playBgm(std::string_view name, float fadeInSeconds = 0, float fadeOutSeconds = 0);
    void stopBgm(float fadeOutSeconds = 0);
    void pauseBgm();
    void resumeBgm();

    void playSfx(std::string_view name, bool loop = false);
    // For what may happen in every frame, or several times in one: it sounds once, and again after a moment.
    void playSfxSparingly(std::string_view name);
    // The oldest effect of that name; every effect for "".
    void stopSfx(std::string_view name = "");
    void pauseSfx(std::string_view name = "");
    void resumeSfx(std::string_view name = "");

    // The same calls as steps of a sequence.
    static engine::Action playBgmWithAction(std::string name, float fadeInSeconds = 0, float fadeOutSeconds = 0);
    static engine::Action stopBgmWithAction(float fadeOutSeconds = 0);
    static engine::Action playSfxWithAction(std::string name, bool loop = false);
    static engine::Action stopSfxWithAction(std::string name = "");

    void pauseAll();  // these two from any thread; between them nothing new is heard either
    void resumeAll();
    void stopAll();

    void setAudio(bool on);
    void setBgm(bool on);
    void setSfx(bool on);
    bool getAudio() const { return audioOn; }
    bool getBgm() const { return bgm_.on; }
    bool getSfx() const { return sfx_.on; }

    void setVolume(float value, bool save);
    void setBgmVolume(float value, bool save) { setChannelVolume(bgm_, value, save); }
    void setSfxVolume(float value, bool save) { setChannelVolume(sfx_, value, save); }
    float getVolume() const { return volume; }
    float getBgmVolume() const { return bgm_.volume; }
    float getSfxVolume() const { return sfx_.volume; }

    // Hears the name of every sound that starts.
    std::function<void(const std::string& name)> onStarted;

private:
    struct Sound {
        std::string name;
        engine::SoundId id;
        bool fadingOut = false;
    };

    // Music, or effects.
    struct Channel {
        Channel(const char* switchKey, const char* volumeKey);

        const char *switchKey, *volumeKey;
        bool on;
        float volume;
        engine::NameTable<std::string> files;
        std::vector<Sound> playing;  // oldest first

        void preload(std::string_view name) const;
        std::vector<engine::SoundId> named(std::string_view name) const;
    };

    const std::string* fileToPlay(const Channel& channel, std::string_view name) const;
    engine::SoundId start(Channel& channel, std::string_view name, const std::string& file, bool loop);
    void stop(Channel& channel, engine::SoundId id);
    void fade(engine::SoundId id, float seconds, bool out);
    void setSwitch(Channel& channel, bool on);
    void setChannelVolume(Channel& channel, float value, bool save);

    bool audioOn;
    float volume;
    Channel bgm_, sfx_;
    std::set<std::string, std::less<>> resting_;  // effects that have just been played sparingly
    std::mutex pausing_;
    bool allPaused_ = false;
};
