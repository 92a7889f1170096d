#pragma once

#include <functional>

namespace engine {

// From now on a closed terminal asks the program to quit, as SIGTERM does.
void quitOnHangUp();

// The X library ends the process from inside whichever call finds the display gone. While this object lives,
// `lastDuty` is done first, and the end is a clean one.
class DisplayWatch {
public:
    explicit DisplayWatch(std::function<void()> lastDuty);
    ~DisplayWatch();
    DisplayWatch(const DisplayWatch&) = delete;
    DisplayWatch& operator=(const DisplayWatch&) = delete;

private:
    using Handler = int (*)(void* display);
    static Handler setHandler(Handler handler);
    static int displayLost(void* display);

    static inline DisplayWatch* present_ = nullptr;  // the library's handler takes no argument of ours
    std::function<void()> lastDuty_;
    Handler before_;
};

}  // namespace engine
