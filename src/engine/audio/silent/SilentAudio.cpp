/*
 * Makes no sound but counts time as if it did, so sounds end and their finish callbacks come as
 * with a real device. It also keeps a list of what was started and when, which takeStarted hands
 * out.
 */
#include "engine/audio/silent/SilentAudio.h"

#include <utility>

#include "engine/audio/OggLength.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

constexpr double lengthOfOtherFormats = 1;
constexpr size_t mostRemembered = 100'000;  // a game without a sound device never asks

class SilentVoice : public Voice {
public:
    SilentVoice(double length, bool loop) : length_(length), loop_(loop) {}

    void setRunning(bool) override {}
    void setVolume(float) override {}
    void seek(double seconds) override { time_ = seconds; }
    bool advance(double dt) override {
        time_ += dt;
        return loop_ || time_ < length_;
    }

private:
    double length_, time_ = 0;
    bool loop_;
};

}  // namespace

// Leaves the list empty, so there is room for mostRemembered entries again.
std::vector<SilentAudio::Started> SilentAudio::takeStarted() { return std::exchange(started_, {}); }

void SilentAudio::advance(double dt) {
    // Moved on first, so a sound started by a finish callback is recorded with the time of this
    // frame.
    time_ += dt;
    Playback::advance(dt);
}

std::unique_ptr<Voice> SilentAudio::open(std::string_view file, bool loop) {
    const Files& files = Files::get();
    if (!files.exists(file)) return nullptr;
    if (started_.size() < mostRemembered) started_.push_back({std::string(file), time_, loop});
    return std::make_unique<SilentVoice>(oggLength(files.fullPath(file)).value_or(lengthOfOtherFormats), loop);
}

}  // namespace engine
