#include "engine/window/Pace.h"

#include <algorithm>
#include <cstdlib>

namespace engine {
namespace {

using namespace std::chrono_literals;

constexpr auto attentionSpan = 1500ms, pictureGapAtRest = 190ms;

}  // namespace

// A little quicker than a screen of the usual rate, so that it is the swap that waits, and nothing sleeps.
void Pace::setScreen(int refreshRate, bool synced) {
    rate_ = synced && std::abs(refreshRate - usualRate) <= 1 ? refreshRate + 2 : usualRate;
}

void Pace::attend(Time now) { attendedUntil_ = now + attentionSpan; }

Pace::Time Pace::nextFrame(Time now) {
    due_ = std::max(due_ + std::chrono::nanoseconds(1s) / rate_, now);
    shows_ = due_ < attendedUntil_ || due_ - lastPicture_ >= pictureGapAtRest;
    if (shows_) lastPicture_ = due_;
    return due_;
}

void Pace::showFrame() {
    shows_ = true;
    lastPicture_ = due_;
}

}  // namespace engine
