#pragma once

#include <chrono>

union SDL_Event;

namespace engine {

// Whether a window is minimised where the desktop does not tell, as on Wayland: it was asked to go, and the focus left
// it at once. It is back with the focus or the pointer, and whoever touches it sees it, too.
class Absence {
public:
    using Time = std::chrono::steady_clock::time_point;

    void ask(Time now) { asked_ = now; }
    void hear(const SDL_Event& event, Time now);
    bool lasts() const { return away_; }

private:
    Time asked_;
    bool away_ = false;
};

}  // namespace engine
