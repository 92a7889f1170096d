#include "engine/window/Endings.h"

#include <dlfcn.h>

#include <csignal>
#include <cstdlib>
#include <utility>

#include "engine/core/Log.h"

namespace engine {

void quitOnHangUp() {
    const auto before = std::signal(SIGHUP, [](int) { std::raise(SIGTERM); });
    if (before == SIG_IGN) std::signal(SIGHUP, SIG_IGN);  // it was started to outlive its terminal
    // Nor may a write to a display or a log that has gone be the end.
    std::signal(SIGPIPE, [](int) {});
}

DisplayWatch::DisplayWatch(std::function<void()> lastDuty)
    : lastDuty_(std::move(lastDuty)), before_(setHandler(displayLost)) {
    present_ = this;
}

DisplayWatch::~DisplayWatch() {
    setHandler(before_);
    present_ = nullptr;
}

// Looked up, not linked: where SDL has not loaded the library, it reports a lost display as a wish to quit.
DisplayWatch::Handler DisplayWatch::setHandler(Handler handler) {
    void* library = dlopen("libX11.so.6", RTLD_LAZY | RTLD_NOLOAD);
    if (!library) return nullptr;
    const auto set = reinterpret_cast<Handler (*)(Handler)>(dlsym(library, "XSetIOErrorHandler"));
    const Handler before = set ? set(handler) : nullptr;
    dlclose(library);
    return before;
}

int DisplayWatch::displayLost(void*) {
    if (DisplayWatch* watch = std::exchange(present_, nullptr)) watch->lastDuty_();
    logLine("The display has gone: the game ends.");
    std::_Exit(EXIT_SUCCESS);
}

}  // namespace engine
