#pragma once

#include <chrono>

#include "engine/window/Window.h"

struct SDL_Window;

namespace engine {

// Notes where a window stands on the desktop, whoever put it there, and leads it into the full screen and back.
class PlaceKeeper {
public:
    // As the window was left, where that still fits.
    static WindowPlace firstPlace(const Window::Options& options);
    static PixelRect openingOf(const WindowPlace& place);  // as SDL wants it for a new window

    PlaceKeeper(SDL_Window* window, const WindowPlace& place) : window_(window), place_(place) {}

    void putOnScreen();  // in two steps, one before each of the first frames
    void switchFullScreen();

    // What changes is let come to rest: on the way to the full screen or out of it, what the desktop tells of the place
    // is half old, half new.
    void change();
    bool isAtRest() const;
    void follow();            // in each frame in which the window can be seen
    void mendMistakenSize();  // after the desktop has had it painted anew
    const WindowPlace& place() const { return place_; }
    void lookAgain();  // not every change of the desktop's is heard of

private:
    // Of the player's, which the desktop has not answered yet.
    struct Wish {
        bool fullScreen;
        bool stoodOtherwise;  // then or since then
        std::chrono::steady_clock::time_point since;
    };

    bool awaitsDesktop();
    void note();
    void notePlace();
    void beginWayBack();
    bool isOnWayBackTo(const PixelRect& place, int steps);

    SDL_Window* window_;
    WindowPlace place_;
    bool isUnseen_ = true;  // so far its place is that of an earlier run, maybe with other borders than here
    bool isShown_ = false, hasGrown_ = false;
    std::chrono::steady_clock::time_point changed_;
    bool isNoted_ = false;  // since then
    std::optional<Wish> wish_;
    int stepsBack_ = 0;                 // from the full screen, still to be tried
    bool wasTiledOrMaximised_ = false;  // before the full screen: then SDL leads it to an older place
};

}  // namespace engine
