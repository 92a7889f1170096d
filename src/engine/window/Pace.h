#pragma once

#include <chrono>

namespace engine {

// When the next frame is due, and whether it is worth a picture. Frames always come about 60 a second, for a game
// counts some things by them; but a window that nobody attends to shows only a few of them.
class Pace {
public:
    using Time = std::chrono::steady_clock::time_point;

    void setScreen(int refreshRate, bool synced);
    void attend(Time now);  // the window has the focus, or has just been used

    // Answers the time to sleep until. A late frame is not caught up with.
    Time nextFrame(Time now);
    void showFrame();  // the present one, for its picture is gone from the screen
    bool showsFrame() const { return shows_; }

private:
    static constexpr int usualRate = 60;

    int rate_ = usualRate;
    Time due_, attendedUntil_, lastPicture_;
    bool shows_ = true;
};

}  // namespace engine
