#include "engine/window/FullScreen.h"

#include <SDL_video.h>

#include "engine/window/XWindow.h"

namespace engine {
namespace {

bool isAskedFor(SDL_Window* window) { return SDL_GetWindowFlags(window) & SDL_WINDOW_FULLSCREEN; }

PixelRect screenOf(SDL_Window* window) {
    SDL_Rect bounds{};
    SDL_GetDisplayBounds(SDL_GetWindowDisplayIndex(window), &bounds);
    return {bounds.x, bounds.y, bounds.w, bounds.h};
}

void putAt(SDL_Window* window, const PixelRect& place) {
    SDL_SetWindowSize(window, place.width, place.height);
    SDL_SetWindowPosition(window, place.x, place.y);
}

}  // namespace

bool isInFullScreen(SDL_Window* window) {
    const XWindow x(window);
    if (!x) return isAskedFor(window);
    if (x.desktopHasFullScreen()) {
        if (x.isInFullScreen()) return true;
        if (!isAskedFor(window)) return false;  // else some desktops only fail to say so, once it was minimised
    }
    return x.size() == screenOf(window).size();
}

bool desktopHasFullScreen(SDL_Window* window) {
    const XWindow x(window);
    return !x || x.desktopHasFullScreen();
}

void enterFullScreen(SDL_Window* window) {
    SDL_SetWindowFullscreen(window, 0);  // SDL does nothing that it takes for done
    if (desktopHasFullScreen(window)) {
        SDL_SetWindowFullscreen(window, SDL_WINDOW_FULLSCREEN_DESKTOP);
        return;
    }
    XWindow(window).moveByPicture();
    putAt(window, screenOf(window));
}

void leaveFullScreen(SDL_Window* window, const PixelRect& back) {
    const XWindow x(window);
    const bool isManaged = !x || x.desktopHasFullScreen();
    if (!x || isAskedFor(window))
        SDL_SetWindowFullscreen(window, 0);
    else if (isManaged)
        x.leaveFullScreen();
    if (!isManaged) putAt(window, back);
}

bool stepBackTo(SDL_Window* window, const PixelRect& place) {
    const XWindow x(window);
    if (!x) return false;
    const PixelSize real = x.size();
    PixelRect believed;
    SDL_GetWindowPosition(window, &believed.x, &believed.y);
    SDL_GetWindowSize(window, &believed.width, &believed.height);
    if (believed.size() != real) {
        SDL_SetWindowSize(window, real.width, real.height - 1);  // SDL hears only of changes
        return true;
    }
    if (believed == place) return false;
    putAt(window, place);
    return true;
}

}  // namespace engine
