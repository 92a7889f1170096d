#pragma once

#include "engine/picture/Pixels.h"

struct SDL_Window;
struct _XDisplay;

namespace engine {

// A window as the X server and its desktop know it: SDL believes its own requests, and misses some of what others do.
class XWindow {
public:
    explicit XWindow(SDL_Window* window);
    explicit operator bool() const { return display_; }  // else it is none of X, and there is nothing to ask

    PixelRect place() const;          // of its picture, on the whole desktop
    PixelRect screens() const;        // all together
    PixelRect roomOnScreens() const;  // without panels
    // Whether there is a window manager that shows windows in full screen, and whether it says so of this one.
    bool desktopHasFullScreen() const;
    bool isInFullScreen() const;
    bool isMaximised() const;      // in one direction at least: it belongs where the desktop has put it
    void leaveFullScreen() const;  // to where the desktop remembers it
    // From now on a move says where the picture goes, not the corner of a title bar above it.
    void moveByPicture() const;

private:
    _XDisplay* display_ = nullptr;
    unsigned long id_ = 0;
};

}  // namespace engine
