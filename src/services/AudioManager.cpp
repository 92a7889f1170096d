/*
 * Turns names into files and plays them on two channels, music and effects, each with its own
 * switch, volume and list of running sounds. A call to play passes fileToPlay, which checks the
 * switches and the table, and then start, which records the sound; stop takes it off the list
 * again. Fades and rests run on the stage's scheduler under names made from the sound's id or the
 * effect's name. Switches are stored at once, volumes only on request. The table has to be loaded
 * before anything can be heard.
 */
#include "services/AudioManager.h"

#include <algorithm>

#include "engine/action/Actions.h"
#include "engine/core/Format.h"
#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "engine/scene/Stage.h"
#include "engine/store/Store.h"

using namespace engine;

namespace {

constexpr auto audioKey = "KEY_AUDIO", volumeKey = "KEY_AUDIO_VOLUME";
constexpr size_t mostEffects = 20;
// A fade no longer than 0.09 s is shorter than one step, so its first step goes straight to the
// end.
constexpr float fadeStepSeconds = 0.1f, shortestFade = 0.09f;

// A name for each sound lets two pieces fade at once, and lets stop cancel the right timer.
std::string fadeTimerOf(SoundId id) { return fillIn("audio_fade_%d", id); }

void addFiles(NameTable<std::string>& files, const Value& entries) {
    for (const Value& entry : entries.list()) {
        const auto name = entry["name"].text(), file = entry["file"].text();
        // An entry that lacks either text is left out, and the rest still load.
        if (name && file) files.emplace(*name, *file);
    }
}

}  // namespace

AudioManager::Channel::Channel(const char* switchKey, const char* volumeKey)
    : switchKey(switchKey),
      volumeKey(volumeKey),
      on(Store::get().flag(switchKey, true)),
      volume(float(Store::get().real(volumeKey, 1))) {}

void AudioManager::Channel::preload(std::string_view name) const {
    for (const auto& [known, file] : files) {
        if (name.empty() || name == known) Audio::get().preload(file);
    }
}

// Answers a copy of the ids, because callers stop sounds while walking through them, and stop
// erases from the playing list.
std::vector<SoundId> AudioManager::Channel::named(std::string_view name) const {
    std::vector<SoundId> ids;
    for (const Sound& sound : playing) {
        if (sound.name == name) return {sound.id};
        if (name.empty()) ids.push_back(sound.id);
    }
    return ids;
}

AudioManager::AudioManager()
    : audioOn(Store::get().flag(audioKey, true)),
      volume(float(Store::get().real(volumeKey, 1))),
      bgm_("KEY_AUDIO_BGM", "KEY_AUDIO_BGM_VOLUME"),
      sfx_("KEY_AUDIO_SFX", "KEY_AUDIO_SFX_VOLUME") {}

AudioManager::~AudioManager() {
    stopAll();
    Audio::get().uncacheAll();
}

bool AudioManager::loadConfigFile(std::string_view path) {
    const Value root = parseJson(Files::get().read(path)).value_or(Value());
    // A file that cannot be parsed becomes an empty value and ends here too, with the tables
    // unchanged.
    if (!root.isObject()) return false;
    addFiles(bgm_.files, root["BGM"]);
    addFiles(sfx_.files, root["SFX"]);
    return true;
}

void AudioManager::preloadAll() {
    preloadBgm();
    preloadSfx();
}

void AudioManager::preloadBgm(std::string_view name) { bgm_.preload(name); }

void AudioManager::preloadSfx(std::string_view name) { sfx_.preload(name); }

// The pointer leads into the channel's table, so it is good only as long as that entry stays. Null
// means that there is nothing to play.
const std::string* AudioManager::fileToPlay(const Channel& channel, std::string_view name) const {
    if (!audioOn || !channel.on || name.empty()) return nullptr;
    const auto entry = channel.files.find(name);
    return entry == channel.files.end() || entry->second.empty() ? nullptr : &entry->second;
}

SoundId AudioManager::start(Channel& channel, std::string_view name, const std::string& file, bool loop) {
    // Holds off pauseAll and resumeAll on other threads until the sound is both started and, if
    // need be, paused. onStarted is called under this lock too, so it must not start a sound or
    // call those two.
    const std::lock_guard lock(pausing_);
    // During a pause a single effect is dropped, as it would come too late afterwards. A loop is
    // started and paused at once, so that it is there when all resumes.
    if (allPaused_ && !loop) return noSound;
    const SoundId id = Audio::get().play(file, loop, channel.volume);
    if (id == noSound) return id;  // it would hold its place for ever
    if (allPaused_) Audio::get().pause(id);
    channel.playing.push_back({std::string(name), id});
    if (onStarted) onStarted(std::string(name));
    return id;
}

void AudioManager::stop(Channel& channel, SoundId id) {
    Audio::get().stop(id);
    // The fade's timer would otherwise go on for a sound that is gone.
    Stage::get().scheduler.cancel(fadeTimerOf(id));
    std::erase_if(channel.playing, [id](const Sound& sound) { return sound.id == id; });
}

void AudioManager::playBgm(std::string_view name, float fadeInSeconds, float fadeOutSeconds) {
    const std::string* file = fileToPlay(bgm_, name);
    if (!file) return;

    Audio& audio = Audio::get();
    // Only the newest piece counts as the current one. If it is already fading out, it is started
    // afresh instead.
    if (!bgm_.playing.empty() && bgm_.playing.back().name == name && !bgm_.playing.back().fadingOut) {
        const SoundId id = bgm_.playing.back().id;
        // Keeps pauseAll from coming between the check and the resume, which would make music
        // sound during the pause.
        const std::lock_guard lock(pausing_);
        if (allPaused_ || audio.state(id) == SoundState::playing) return;
        // A current piece that is not sounding, for instance after pauseBgm, begins again from its
        // start.
        audio.seek(id, 0);
        audio.resume(id);
        return;
    }

    // With a fade the old piece stays in the list and sounds on beside the new one, which becomes
    // the last entry and so the current piece.
    stopBgm(fadeOutSeconds);
    const SoundId id = start(bgm_, name, *file, true);
    if (id == noSound || fadeInSeconds <= 0) return;
    // Silenced before the first step of the fade, since start has set the channel's volume.
    audio.setVolume(id, 0);
    fade(id, fadeInSeconds, false);
}

void AudioManager::stopBgm(float fadeOutSeconds) {
    if (bgm_.playing.empty()) return;
    Sound& current = bgm_.playing.back();
    if (fadeOutSeconds <= 0) return stop(bgm_, current.id);
    current.fadingOut = true;
    fade(current.id, fadeOutSeconds, true);
}

// Music only. A paused piece holds its fade.
void AudioManager::fade(SoundId id, float seconds, bool out) {
    Stage::get().scheduler.every(fadeTimerOf(id), fadeStepSeconds, [=, this](float dt) {
        Audio& audio = Audio::get();
        if (audio.state(id) != SoundState::playing) return;
        const float now = audio.volume(id), goal = out ? 0 : 1;
        if (now != goal && seconds > shortestFade) {
            // The rate is that of a full way between 0 and 1 in the given time. Fading out over 2
            // s from 0.5 takes off 0.05 at each step of 0.1 s, so it is silent after about 1 s.
            audio.setVolume(id, std::clamp(now + (out ? -dt : dt) / seconds, 0.f, 1.f));
        } else if (out) {
            // Also cancels this timer. A fade that has reached 0 comes here at its next step.
            stop(bgm_, id);
        } else {
            audio.setVolume(id, goal);
            Stage::get().scheduler.cancel(fadeTimerOf(id));
        }
    });
}

void AudioManager::pauseBgm() {
    if (!bgm_.playing.empty()) Audio::get().pause(bgm_.playing.back().id);
}

void AudioManager::resumeBgm() {
    if (!bgm_.playing.empty()) Audio::get().resume(bgm_.playing.back().id);
}

void AudioManager::playSfx(std::string_view name, bool loop) {
    const std::string* file = fileToPlay(sfx_, name);
    // Looping effects take up places as well. With 20 in the list a new one is dropped, and no
    // older one makes room.
    if (!file || sfx_.playing.size() >= mostEffects) return;
    const SoundId id = start(sfx_, name, *file, loop);
    // Gives the place in the list back when the effect ends by itself.
    if (id != noSound) Audio::get().onFinished(id, [this, id] { stop(sfx_, id); });
}

void AudioManager::playSfxSparingly(std::string_view name) {
    constexpr double restSeconds = 0.15;
    const std::string key(name);
    // Calls for one name at 0, 0.05 and 0.1 s sound once; one at 0.2 s sounds again. The name
    // rests even if playSfx found nothing to play.
    if (!resting_.insert(key).second) return;
    playSfx(name);
    Stage::get().scheduler.after("audio_rest_" + key, restSeconds, [this, key] { resting_.erase(key); });
}

void AudioManager::stopSfx(std::string_view name) {
    for (const SoundId id : sfx_.named(name)) stop(sfx_, id);
}

void AudioManager::pauseSfx(std::string_view name) {
    for (const SoundId id : sfx_.named(name)) Audio::get().pause(id);
}

void AudioManager::resumeSfx(std::string_view name) {
    for (const SoundId id : sfx_.named(name)) Audio::get().resume(id);
}

Action AudioManager::playBgmWithAction(std::string name, float fadeInSeconds, float fadeOutSeconds) {
    // The manager is looked up when the step runs, not when the sequence is built, and the
    // arguments are kept as copies.
    return call([=] { get().playBgm(name, fadeInSeconds, fadeOutSeconds); });
}

Action AudioManager::stopBgmWithAction(float fadeOutSeconds) {
    return call([=] { get().stopBgm(fadeOutSeconds); });
}

Action AudioManager::playSfxWithAction(std::string name, bool loop) {
    return call([=] { get().playSfx(name, loop); });
}

Action AudioManager::stopSfxWithAction(std::string name) {
    return call([=] { get().stopSfx(name); });
}

void AudioManager::pauseAll() {
    const std::lock_guard lock(pausing_);
    // Flag and player change under one lock, so start sees either both or neither.
    allPaused_ = true;
    Audio::get().pauseAll();
}

void AudioManager::resumeAll() {
    const std::lock_guard lock(pausing_);
    allPaused_ = false;
    Audio::get().resumeAll();
}

void AudioManager::stopAll() {
    // Goes through the whole list, because older pieces may still be fading out beside the current
    // one.
    for (const SoundId id : bgm_.named("")) stop(bgm_, id);
    stopSfx();
}

void AudioManager::setAudio(bool on) {
    if (audioOn == on) return;
    audioOn = on;
    // Both channels take on the new value and store it, so a music switch set differently before
    // is overwritten.
    setBgm(on);
    setSfx(on);
    Store::get().write(audioKey, on);
}

void AudioManager::setBgm(bool on) { setSwitch(bgm_, on); }

void AudioManager::setSfx(bool on) { setSwitch(sfx_, on); }

void AudioManager::setSwitch(Channel& channel, bool on) {
    if (channel.on == on) return;
    channel.on = on;
    Store::get().write(channel.switchKey, on);
    // Switching on starts nothing by itself; music comes back with the next playBgm.
    if (on) return;
    for (const SoundId id : channel.named("")) stop(channel, id);
}

void AudioManager::setVolume(float value, bool save) {
    volume = value;
    // The common volume is no factor on top of the others but replaces them: with music at 0.3 and
    // effects at 0.8, a call with 0.5 sets both to 0.5.
    setBgmVolume(value, save);
    setSfxVolume(value, save);
    if (save) Store::get().write(volumeKey, value);
}

void AudioManager::setChannelVolume(Channel& channel, float value, bool save) {
    channel.volume = value;
    // Reaches the sounds already running; later ones get the volume in start. A running fade goes
    // on from the new value.
    for (const Sound& sound : channel.playing) Audio::get().setVolume(sound.id, value);
    if (save) Store::get().write(channel.volumeKey, value);
}
