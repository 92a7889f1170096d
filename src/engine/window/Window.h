#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/draw/Display.h"
#include "engine/input/Event.h"
#include "engine/scene/View.h"
#include "engine/window/WindowPlace.h"

namespace engine {

// A window on the desktop. The view's shape is fixed when it opens; it is painted as large as fits, in the window's own
// pixels, with black bars where the shapes differ. F11 and Alt+Enter switch to the full screen and back.
class Window : public Display {
public:
    struct Options {
        std::string name;     // of the view; the title until one is set
        std::string program;  // the class by which the desktop knows the window
        Size design;
        std::optional<PixelSize> size;
        bool fullScreen = false;
        std::optional<WindowPlace> place;  // as it was left; without any of the three it suits the screen
    };
    // What has happened since the last poll, and how the window stands now.
    struct News {
        std::vector<Event> events;
        bool minimised = false, closed = false;
        bool fingersLost = false;  // those of before: the desktop took them for a gesture of its own
    };

    // Null, with the reason in one line of the log, when there is no display or no GL.
    static std::unique_ptr<Window> open(const Options& options);

    virtual const View& view() const = 0;
    virtual void setTitle(const std::string& title) = 0;
    virtual void setIcon(const Pixels& icon) = 0;

    // Waits until the next frame is due; the first call puts the window on the screen.
    // The mouse is finger 0, fingers on a touch screen count from 1.
    virtual News poll() = 0;
    virtual void minimise() = 0;
    // A graphics card may have forgotten all that it held, as some do while the computer sleeps.
    virtual void loadAnew() = 0;
    virtual const WindowPlace& place() = 0;
};

}  // namespace engine
