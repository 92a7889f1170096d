#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/draw/Display.h"
#include "engine/input/Event.h"
#include "engine/scene/View.h"

namespace engine {

// A window on the desktop. It shows the view's frame as large as fits, with black bars where the shapes differ;
// F11 and Alt+Enter switch to the full screen and back.
class Window : public Display {
public:
    struct Options {
        std::string title;
        View view;
        bool fullScreen = false;
    };
    // What has happened since the last poll, and how the window stands now.
    struct News {
        std::vector<Event> events;
        bool minimised = false, closed = false;
    };

    // Null, with the reason in one line of the log, when there is no display or no GL.
    static std::unique_ptr<Window> open(const Options& options);

    // The mouse is finger 0, fingers on a touch screen count from 1. While minimised it waits a little for news,
    // so a loop of poll() and show() never spins: show() waits for the screen's next turn.
    virtual News poll() = 0;
    virtual void minimise() = 0;
};

}  // namespace engine
